using System.Numerics;

namespace Orvane.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

public readonly record struct Touch(Vector2 Position, TouchPhase Phase);

public enum Key { Escape, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12 }

/// <summary>What the player's hands do in this frame.</summary>
public static class Input
{
    /// <summary>None or one: the left mouse button.</summary>
    public static IReadOnlyList<Touch> Touches => Host.Current.Pointer.Touches;

    /// <summary>The touch lies on a touchable graphic, not on the world.</summary>
    public static bool OverControl => Host.Current.Pointer.OverControl;

    /// <summary>Object of the control pressed last.</summary>
    public static SceneObject? Selected => Host.Current.Pointer.Selected;

    /// <summary>Went down in this frame.</summary>
    public static bool Pressed(Key key) => Host.Current.Pointer.Pressed(key);
}
