using System.Numerics;

namespace Orvane.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

public readonly record struct Touch(Vector2 Position, TouchPhase Phase);

public enum Key { Escape, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12 }

public static class Input
{
    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();
    public static bool OverControl => throw new NotImplementedException();
    public static SceneObject? Selected => throw new NotImplementedException();
    public static bool Pressed(Key key) => throw new NotImplementedException();
}
