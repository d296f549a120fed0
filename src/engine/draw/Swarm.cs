using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Many small copies of parts of one picture, for one call to Skia, which takes whole arrays: so there are some
/// of each size, used by everybody in turn.</summary>
internal sealed class Swarm
{
    private const int Least = 16;
    private static readonly Swarm?[] sizes = new Swarm?[32];

    public readonly SKRect[] Parts;
    public readonly SKRotationScaleMatrix[] Places;
    public readonly SKColor[] Colors;

    private Swarm(int size) => (Parts, Places, Colors) = (new SKRect[size], new SKRotationScaleMatrix[size], new SKColor[size]);

    /// <summary>With room for so many; those beyond are of no size and draw nothing.</summary>
    public static Swarm For(int count)
    {
        var size = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(Least, count));
        var swarm = sizes[BitOperations.Log2((uint)size)] ??= new(size);
        Array.Clear(swarm.Places, count, size - count);
        return swarm;
    }
}
