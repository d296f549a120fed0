using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The drawing list: everything visible, back to front.</summary>
internal sealed class Painter
{
    /// <summary>Draws the canvas as large as it fits into a surface of this size, in the middle, black bars beyond,
    /// and the tools' GUI over it in development runs.</summary>
    public void Draw(SKCanvas canvas, int width, int height) { }

    /// <summary>A line over everything, in the next picture only.</summary>
    public void Line(Vector2 from, Vector2 to, Color color) { }
}
