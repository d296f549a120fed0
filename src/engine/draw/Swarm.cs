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

    public int Count { get; private set; }

    private Swarm(int size) => (Parts, Places, Colors) = (new SKRect[size], new SKRotationScaleMatrix[size], new SKColor[size]);

    /// <summary>With room for so many; those beyond are of no size and draw nothing.</summary>
    public static Swarm For(int count)
    {
        var size = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(Least, count));
        var swarm = sizes[BitOperations.Log2((uint)size)] ??= new(size);
        Array.Clear(swarm.Places, count, size - count);
        swarm.Count = count;
        return swarm;
    }

    /// <summary>Where one of them shows.</summary>
    public SKRect PlaceOf(int i)
    {
        var (place, width, height) = (Places[i], Parts[i].Width, Parts[i].Height);
        var (x, y) = (place.SCos * width - place.SSin * height, place.SSin * width + place.SCos * height);
        var (middle, reach) = ((place.TX + x / 2, place.TY + y / 2), MathF.Sqrt(x * x + y * y) / 2);
        return new(middle.Item1 - reach, middle.Item2 - reach, middle.Item1 + reach, middle.Item2 + reach);
    }
}
