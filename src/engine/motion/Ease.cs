namespace Orvane.Engine;

/// <summary>How a motion is spread over its time: from the share of time passed to the share of the way.</summary>
public static class Ease
{
    public static readonly Func<float, float>
        Linear = static u => u,
        InSine = static u => 1 - MathF.Cos(u * MathF.PI / 2),
        OutSine = static u => MathF.Sin(u * MathF.PI / 2),
        InOutSine = static u => (1 - MathF.Cos(u * MathF.PI)) / 2,
        InQuad = static u => u * u,
        OutQuad = static u => 1 - (1 - u) * (1 - u),
        InOutQuad = static u => u < 0.5f ? 2 * u * u : 1 - 2 * (1 - u) * (1 - u),
        OutCubic = static u => 1 - (1 - u) * (1 - u) * (1 - u);

    private static readonly Func<float, float> inBack = MakeInBack(1.70158f), outBack = MakeOutBack(1.70158f), flashOnce = MakeFlash(2);

    /// <summary>Draws back before it goes.</summary>
    public static Func<float, float> InBack(float s = 1.70158f) => s == 1.70158f ? inBack : MakeInBack(s);

    /// <summary>Goes beyond the end and comes back.</summary>
    public static Func<float, float> OutBack(float s = 1.70158f) => s == 1.70158f ? outBack : MakeOutBack(s);

    /// <summary>Equal parts, there and back in turn: an even number ends at the start value.</summary>
    public static Func<float, float> Flash(int times) => times == 2 ? flashOnce : MakeFlash(times);

    /// <summary>By the name used in content.</summary>
    internal static Func<float, float>? Named(string name) => name switch
    {
        nameof(Linear) => Linear,
        nameof(InSine) => InSine,
        nameof(OutSine) => OutSine,
        nameof(InOutSine) => InOutSine,
        nameof(InQuad) => InQuad,
        nameof(OutQuad) => OutQuad,
        nameof(InOutQuad) => InOutQuad,
        nameof(OutCubic) => OutCubic,
        nameof(InBack) => inBack,
        nameof(OutBack) => outBack,
        _ => null,
    };

    private static Func<float, float> MakeFlash(int times) => u =>
    {
        var part = u * times;
        var whole = Math.Min((int)part, times - 1);
        return whole % 2 == 0 ? part - whole : 1 - (part - whole);
    };

    private static Func<float, float> MakeInBack(float s) => u => u * u * ((s + 1) * u - s);

    private static Func<float, float> MakeOutBack(float s) => u => 1 + (u - 1) * (u - 1) * ((s + 1) * (u - 1) + s);
}
