/*
 * Treats pictures as a material asks: soft edges, holes, a colour pass or a swirl. For neighbours
 * in the drawing order, Begin opens a layer on the canvas, the caller draws into it, and End
 * treats and closes it. Treat works on a finished surface instead, and Swirl makes a shader that
 * can also be used by itself. The edge mask and the pictures of holes are kept between calls and
 * made anew when the material, its version or, for holes, the view has changed.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The material effects that are more than a way of blending. Neighbours in the drawing order with one material
/// are treated together.</summary>
internal sealed class Effects
{
    /// <summary>
    /// Alpha is the distance to the nearest border divided by reach: 5 inside with a reach of 10
    /// gives 0.5, and outside gives 0. The top is the larger y here.
    /// </summary>
    private const string edges = """
        uniform float4 border; // top, bottom, right, left
        uniform float reach;
        half4 main(float2 p) {
            float inside = min(min(border.x - p.y, p.y - border.y), min(border.z - p.x, p.x - border.w));
            return half4(clamp(inside / reach, 0, 1));
        }
        """;

    /// <summary>
    /// The turn falls with the square of the share: the full angle in the middle, a quarter of it
    /// halfway out, none from the radius on. The 0.001 keeps a radius of 0 from dividing by zero.
    /// </summary>
    private const string swirl = """
        uniform shader picture;
        uniform float2 middle;
        uniform float radius;
        uniform float angle;
        half4 main(float2 p) {
            float2 d = p - middle;
            float share = clamp(1 - length(d) / max(radius, 0.001), 0, 1);
            float turn = angle * share * share;
            return picture.eval(middle + float2(d.x * cos(turn) - d.y * sin(turn), d.x * sin(turn) + d.y * cos(turn)));
        }
        """;

    /// <summary>
    /// Keeps as much of the layer as the mask has alpha.
    /// </summary>
    private readonly SKPaint mask = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint layer = new();
    /// <summary>
    /// Compiled at the first use and then shared by all instances.
    /// </summary>
    private static SKRuntimeEffect? edgesEffect, swirlEffect;
    private (Material Material, int Version)? masked;

    // What the last material with holes takes away, in the pixels of the surface. Soft edges are drawn once and in memory:
    // the graphics card would need six programs for them, a megabyte each, and draw them for each picture anew.
    private readonly List<(SKImage Picture, SKPointI At)> holes = [];
    /// <summary>
    /// Takes away by the alpha of a hole's picture: where that is 1, nothing of the layer is left.
    /// </summary>
    private readonly SKPaint eraser = new() { BlendMode = SKBlendMode.DstOut, Color = SKColors.White };
    private (Material Material, int Version, Matrix3x2 View)? cut;

    /// <summary>False when the material needs no treatment; else <see cref="End"/> must follow.</summary>
    public bool Begin(Pen pen, Material material)
    {
        // These are only ways of blending, which the pen notes with each thing.
        if (material.Effect is "normal" or "add")
            return false;
        pen.NoteForAll((material, material.Version));
        switch (material.Effect)
        {
            // FadeEdges relies on both conditions: it reads the first border, and its shader
            // divides by a reach made from _FadeEnable. If one fails, no layer is opened and the
            // things are drawn plainly.
            case "edges" when material.Get("_FadeEnable", 0) > 0 && material.Get("_Border").Length > 0:
                pen.Canvas.SaveLayer();
                return true;
            case "holes":
                pen.Canvas.SaveLayer();
                return true;
            case "colour":
                // The filter takes effect when End restores the layer, which is why End has no
                // case for it.
                layer.ColorFilter?.Dispose();
                layer.ColorFilter = ColorPass(material);
                pen.Canvas.SaveLayer(layer);
                return true;
            default:
                return false;
        }
    }

    public void End(Pen pen, Material material)
    {
        // What follows is drawn without it.
        pen.NoteForAll(material);
        try
        {
            if (material.Effect == "edges")
                FadeEdges(pen, material);
            else if (material.Effect == "holes")
                CutHoles(pen, material);
        }
        catch (Exception e)
        {
            // What it should have changed is seen as it is.
            Log.ErrorOnce($"the effect \"{material.Effect}\" can't be drawn: {e}");
        }
        // Stands outside the try, so the layer from Begin is closed even if the effect failed.
        // Otherwise the caller's next Restore would close this layer instead of its own.
        pen.Canvas.Restore();
    }

    private void FadeEdges(Pen pen, Material material)
    {
        if (masked != (material, material.Version))
        {
            mask.Shader?.Dispose();
            mask.Shader = EdgeShader(material);
            masked = (material, material.Version);
        }
        // The border is in the units of the view, so the matrix of the last thing drawn must not
        // count. The Restore in End takes back both this matrix and the clip.
        pen.Canvas.SetMatrix(Pen.ToSkia(pen.View));
        // Further inside nothing fades.
        var (border, reach) = (material.Get("_Border")[0], EdgeReach(material));
        // Leaves out the inner part, where the mask would be 1 and change nothing. With borders at
        // 100 and -100 and a reach of 10, that is -90 to 90 both ways.
        pen.Canvas.ClipRect(new(border.W + reach, border.Y + reach, border.Z - reach, border.X - reach), SKClipOperation.Difference);
        pen.Canvas.DrawPaint(mask);
    }

    private void CutHoles(Pen pen, Material material)
    {
        // Leaves only the view in TotalMatrix, from which DrawHoles reckons the pixels.
        pen.MoveTo(Matrix3x2.Identity);
        // The view belongs to the key because the pictures are made in pixels of the surface, and
        // would lie wrong once it changes.
        if (cut != (material, material.Version, pen.View))
        {
            cut = (material, material.Version, pen.View);
            DrawHoles(pen.Canvas.TotalMatrix, material);
        }
        pen.Canvas.ResetMatrix();
        foreach (var (picture, at) in holes)
            pen.Canvas.DrawImage(picture, at, SKSamplingOptions.Default, eraser);
    }

    private void DrawHoles(in SKMatrix place, Material material)
    {
        foreach (var (picture, _) in holes)
            picture.Dispose();
        holes.Clear();
        // Taken away as one shape, so that nothing is left where they meet.
        using var rects = new SKPathBuilder();
        var corner = material.Get("_Radius", 0);
        foreach (var hole in material.Get("_RectArr"))
            if (hole is { Z: > 0, W: > 0 })
                rects.AddRoundRect(ToSkia(hole), corner, corner);
        DrawHole(place, rects, material.Get("_Fade", 0));

        foreach (var light in material.Get("_Spotlight"))
        {
            using var oval = new SKPathBuilder();
            oval.AddOval(ToSkia(light));
            // A path is drawn with one blur, so each light is a picture of its own. A Z of 80
            // gives a fade of 20.
            DrawHole(place, oval, light.Z / 4);
        }
    }

    /// <summary>
    /// Draws one soft shape into a surface no larger than it needs and adds it to the holes. The
    /// room around it is twice the fade, which is four times the blur's sigma: a fade of 8 leaves
    /// 16 around a sigma of 4.
    /// </summary>
    private void DrawHole(in SKMatrix place, SKPathBuilder shape, float fade)
    {
        using var path = shape.Detach();
        // As far as the soft edge reaches, within the canvas.
        var room = SKRect.Intersect(SKRect.Inflate(path.Bounds, fade * 2, fade * 2), new(-Screen.Width / 2f, -Screen.Height / 2f, Screen.Width / 2f, Screen.Height / 2f));
        var pixels = SKRectI.Ceiling(place.MapRect(room), outwards: true);
        if (path.IsEmpty || pixels is not { Width: > 0, Height: > 0 })
            return;
        using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
        // The view places the shape, then this shift brings the corner of the cutout to 0, 0.
        // CutHoles puts it back with the location kept beside the picture.
        surface.Canvas.Translate(-pixels.Left, -pixels.Top);
        surface.Canvas.Concat(place);
        using var edge = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, fade / 2);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = edge };
        surface.Canvas.DrawPath(path, paint);
        holes.Add((surface.Snapshot(), pixels.Location));
    }

    private static SKRect ToSkia(Vector4 place) => Pen.ToSkia(new(place.X, place.Y, place.Z, place.W));

    /// <summary>Draws the finished picture anew through a material.</summary>
    public void Treat(SKSurface surface, Material material, SKRectI place)
    {
        // The snapshot holds the pixels as they were, so the surface can be drawn on from its own
        // picture.
        using var picture = surface.Snapshot(place);
        using var paint = new SKPaint();
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.Translate(place.Left, place.Top);
        switch (material.Effect)
        {
            case "colour":
                using (paint.ColorFilter = ColorPass(material))
                    canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
                break;
            case "swirl":
                using (paint.Shader = Swirl(picture, material, SKRect.Create(place.Width, place.Height)))
                    canvas.DrawRect(SKRect.Create(place.Width, place.Height), paint);
                break;
        }
        canvas.Restore();
    }

    /// <summary>A picture turned about the middle of its place.</summary>
    public static SKShader Swirl(SKImage picture, Material material, SKRect place)
    {
        swirlEffect ??= SKRuntimeEffect.CreateShader(swirl, out _);
        // Maps the picture's pixels onto the place, so the shader's middle and radius are in the
        // units of the place and not of the picture.
        var stretch = SKMatrix.CreateScaleTranslation(place.Width / picture.Width, place.Height / picture.Height, place.Left, place.Top);
        using var whole = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), stretch);
        // The radius is a share of the height: a _Radius of 0.5 at a height of 400 gives 200.
        using var uniforms = new SKRuntimeEffectUniforms(swirlEffect)
        {
            ["middle"] = new SKPoint(place.MidX, place.MidY),
            ["radius"] = material.Get("_Radius", 0) * place.Height,
            ["angle"] = material.Get("_Angle", 0),
        };
        using var children = new SKRuntimeEffectChildren(swirlEffect) { ["picture"] = whole };
        return swirlEffect.ToShader(uniforms, children);
    }

    private static float EdgeReach(Material material) => 10 * material.Get("_FadeEnable", 0);

    private static SKShader EdgeShader(Material material)
    {
        edgesEffect ??= SKRuntimeEffect.CreateShader(edges, out _);
        var border = material.Get("_Border")[0];
        using var uniforms = new SKRuntimeEffectUniforms(edgesEffect)
        {
            ["border"] = new[] { border.X, border.Y, border.Z, border.W },
            ["reach"] = EdgeReach(material),
        };
        return edgesEffect.ToShader(uniforms);
    }

    // Brightness b, saturation s, contrast c: v = colour × b; w = mix(grey of v, v, s); mix(0.5, w, c).
    private static SKColorFilter ColorPass(Material material)
    {
        var (b, s, c) = (material.Get("_Brightness", 1), material.Get("_Saturation", 1), material.Get("_Contrast", 1));
        // The three steps are multiplied out into one matrix. With s = 0 and the others 1, own is
        // 0 and pure red becomes 0.2126 in all three channels. With c = 0.5 and the others 1,
        // middle is 0.25, and the range from 0 to 1 shrinks to 0.25 to 0.75.
        var grey = new Vector3(0.2126f, 0.7152f, 0.0722f) * (b * (1 - s) * c);
        var own = b * s * c;
        var middle = 0.5f * (1 - c);
        return SKColorFilter.CreateColorMatrix(
        [
            grey.X + own, grey.Y, grey.Z, 0, middle,
            grey.X, grey.Y + own, grey.Z, 0, middle,
            grey.X, grey.Y, grey.Z + own, 0, middle,
            0, 0, 0, 1, 0,
        ]);
    }
}
