/*
 * Holds triangles in node space and turns them into Skia vertices and a shader only when drawn.
 * SetShape and SetUv just store their arrays and drop what was built; the next Draw builds it
 * again, as it does for another sprite. The arrays are kept, not copied, so a change inside them
 * shows only after another call of a setter.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Triangles that show a sprite.</summary>
public sealed class MeshView : Renderer
{
    private Vector2[] vertices = [], uv = [];
    private int[] triangles = [];
    private SKVertices? shape;
    private SKShader? shader;
    private Sprite? shaped;
    private Rect bounds;

    public Sprite? Sprite { get; set; }

    /// <param name="vertices">In the space of the node.</param>
    /// <param name="triangles">Indexes of three vertices each.</param>
    public void SetShape(Vector2[] vertices, int[] triangles)
    {
        (this.vertices, this.triangles) = (vertices, triangles);
        // Starts inside out, so the first vertex sets both corners: (-1, 0) and (3, 2) give x -1,
        // y 0, width 4, height 2.
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var v in vertices)
            (least, most) = (Vector2.Min(least, v), Vector2.Max(most, v));
        bounds = vertices.Length == 0 ? default : new(least.X, least.Y, most.X - least.X, most.Y - least.Y);
        Forget();
    }

    /// <summary>A point of the sprite for each vertex, from (0, 0) at its lower left to (1, 1).</summary>
    public void SetUv(Vector2[] uv)
    {
        this.uv = uv;
        Forget();
    }

    internal override Rect LocalBounds => bounds;

    internal override void Draw(Pen pen)
    {
        var sprite = Material?.Sprite ?? Sprite;
        if (triangles.Length == 0 || sprite?.Texture.Picture is not { } picture)
            return;
        if (shape is null || shaped != sprite)
        {
            // Frees the Skia objects made for the previous sprite before their fields are
            // overwritten.
            Forget();
            shaped = sprite;
            shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            shape = Build(sprite.Source);
        }
        pen.Mesh(shape, bounds, shader!, Shade);
    }

    internal override void Freed() => Forget();

    private SKVertices Build(SKRect source)
    {
        var points = new SKPoint[vertices.Length];
        var pixels = new SKPoint[vertices.Length];
        for (var i = 0; i < points.Length; i++)
        {
            // Node space has y up, Skia has y down.
            points[i] = new(vertices[i].X, -vertices[i].Y);
            // Vertices beyond the end of uv take the sprite's lower left corner.
            var at = i < uv.Length ? uv[i] : default;
            // Pixels count from the top: in a source from 0 to 64, v = 0.25 lands at 48.
            pixels[i] = new(source.Left + at.X * source.Width, source.Bottom - at.Y * source.Height);
        }
        return SKVertices.CreateCopy(SKVertexMode.Triangles, points, pixels, null!, Array.ConvertAll(triangles, i => (ushort)i));
    }

    private void Forget()
    {
        shape?.Dispose();
        shader?.Dispose();
        (shape, shader, shaped) = (null, null, null);
    }
}
