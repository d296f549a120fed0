using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A part of a texture, ready to be shown: with its pivot, its density and the borders that don't stretch.</summary>
public sealed class Sprite : ILiving
{
    private SKLattice? lattice;

    /// <param name="part">In units of the texture, from its lower left.</param>
    /// <param name="pivot">Shares of the size, from the lower left.</param>
    /// <param name="density">Pixels for one unit of the world.</param>
    /// <param name="border">Left, bottom, right, top.</param>
    public Sprite(Texture texture, Rect part, Vector2 pivot, float density, Vector4 border = default)
    {
        (Texture, Part, Pivot, Border) = (texture, part, pivot, border);
        Density = density > 0 ? density : 1;
        Size = new(part.Width, part.Height);
    }

    public Texture Texture { get; }
    public Vector2 Size { get; }
    public float Density { get; }
    public Vector4 Border { get; }
    public bool Removed => Texture.Removed;

    internal Rect Part { get; }
    internal Vector2 Pivot { get; }
    internal bool IsWhole => Part.X == 0 && Part.Y == 0 && Part.Width == Texture.Width && Part.Height == Texture.Height;

    /// <summary>Its place around its pivot, in units of the world.</summary>
    internal Rect Shape => new(-Pivot.X * Size.X / Density, -Pivot.Y * Size.Y / Density, Size.X / Density, Size.Y / Density);

    /// <summary>Its pixels in the picture, y down.</summary>
    internal SKRect Source
    {
        get
        {
            var dots = Texture.Density;
            var top = Texture.Height - Part.Y - Part.Height;
            return new(Part.X * dots.X, top * dots.Y, (Part.X + Part.Width) * dots.X, (top + Part.Height) * dots.Y);
        }
    }

    /// <summary>How its pixels divide into borders and a middle that stretches.</summary>
    internal SKLattice Lattice
    {
        get
        {
            if (lattice is { } known)
                return known;
            var dots = Texture.Density;
            var source = SKRectI.Round(Source);
            return (lattice = new SKLattice
            {
                Bounds = source,
                XDivs = Cuts(source.Left, source.Right, Border.X * dots.X, Border.Z * dots.X),
                YDivs = Cuts(source.Top, source.Bottom, Border.W * dots.Y, Border.Y * dots.Y),
            }).Value;
        }
    }

    internal static object? Import(AssetFile file)
    {
        if (Texture.Import(file) is not Texture texture)
            return null;
        var settings = file.Picture;
        return new Sprite(texture, new(0, 0, texture.Width, texture.Height), settings.Pivot, settings.Density, settings.Border);
    }

    // Where the stretching middle begins and ends. Borders that leave none keep one pixel of it.
    private static int[] Cuts(int from, int to, float before, float after)
    {
        var first = Math.Clamp(from + (int)MathF.Round(before), from, to - 1);
        var second = Math.Max(to - (int)MathF.Round(after), first + 1);
        return second < to ? [first, second] : [first];
    }
}
