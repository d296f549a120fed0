using System.Numerics;

namespace Orvane.Engine;

/// <summary>The mouse as one touch, and the keys. Hosts hand in what the window reports at any time, in screen points;
/// <see cref="Frame"/> makes touches and callbacks of it.</summary>
internal sealed class Pointer
{
    public void Press(Vector2 at) { }
    public void Move(Vector2 to) { }
    public void Release() { }
    /// <summary>The window lost the focus: a touch in progress is cancelled.</summary>
    public void Cancel() { }
    public void Press(Key key) { }
    /// <summary>"\n" is Enter, "\b" Backspace.</summary>
    public void Type(string text) { }
    /// <summary>First phase of each frame.</summary>
    public void Frame() { }
}
