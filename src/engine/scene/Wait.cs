namespace Orvane.Engine;

internal enum WaitKind { Frame, FrameEnd, Seconds, RealSeconds, Inner, Load }

/// <summary>What a routine waits for.</summary>
public sealed class Wait
{
    /// <summary>Until the routines' turn in the next frame.</summary>
    public static readonly Wait Frame = new(WaitKind.Frame);

    /// <summary>Until the picture of this frame is drawn; from there until that of the next.</summary>
    public static readonly Wait FrameEnd = new(WaitKind.FrameEnd);

    private Wait(WaitKind kind) => Kind = kind;

    internal WaitKind Kind { get; }
    internal float Length { get; private init; }
    internal IEnumerator<Wait>? Inner { get; private init; }
    internal LoadRequest? Load { get; private init; }

    /// <summary>Until the first later frame that far on in game time.</summary>
    public static Wait Seconds(float s) => new(WaitKind.Seconds) { Length = s };

    /// <summary>The same in real time, also while the game time stands.</summary>
    public static Wait RealSeconds(float s) => new(WaitKind.RealSeconds) { Length = s };

    /// <summary>Until the inner routine has ended, which runs as a part of this one.</summary>
    public static Wait For(IEnumerator<Wait> inner) => new(WaitKind.Inner) { Inner = inner };
    public static Wait For(LoadRequest load) => new(WaitKind.Load) { Load = load };
}
