using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Draws pictures, shapes and texts onto a surface, in the space of a node: y up, its origin at 0. Nothing here
/// allocates once the colours in use are known.</summary>
internal sealed class Pen
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    // Skia's y runs down.
    private static readonly Matrix3x2 flip = Matrix3x2.CreateScale(1, -1);

    private readonly SKPaint paint = new();
    private readonly SKPaint letters = new() { IsAntialias = true };
    // A thick closed line leaves the middle of a small hole empty, as in an 8. A dash longer than any letter is an open one.
    private readonly SKPaint rim = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
        PathEffect = SKPathEffect.CreateDash([1000, 0], 0),
    };
    private readonly SKPaint veil = new();
    private readonly Dictionary<uint, SKColorFilter> tints = [];
    private Matrix3x2 place;
    // What the canvas can show, in pixels.
    private SKRect room;
    private float scale = 1;
    private bool turned;

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>For whoever draws bands, one after the other.</summary>
    public Ribbon Ribbon { get; } = new();

    /// <summary>For surfaces on the graphics card.</summary>
    public Album? Album { get; set; }

    /// <summary>From the world to the pixels of the surface.</summary>
    public Matrix3x2 View { get; private set; }

    /// <summary>Factor of everything's alpha from here on.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>Light is added to what lies below, instead of covering it.</summary>
    public bool Adds
    {
        set => paint.BlendMode = letters.BlendMode = rim.BlendMode = value ? SKBlendMode.Plus : SKBlendMode.SrcOver;
    }

    public void Begin(SKCanvas canvas, in Matrix3x2 view)
    {
        (Canvas, View, Fade, Adds, room) = (canvas, view, 1, false, canvas.DeviceClipBounds);
    }

    /// <summary>Keeps what is drawn where, for whoever wants to know.</summary>
    public Sketch? Sketch { get; set; }

    /// <summary>All that is drawn afterwards depends on this too. What the pen draws is noted by itself.</summary>
    public void NoteForAll<T>(T what)
    {
        // Where the pen stands is of no matter: what was drawn last may be moving.
        Sketch?.Next();
        Note(what);
        Sketch?.ReachAll();
        BeginThing();
    }

    /// <summary>Moves the pen into the space of a node.</summary>
    public void MoveTo(in Matrix3x2 place)
    {
        var m = flip * place * View;
        this.place = m;
        BeginThing();
        Canvas.SetMatrix(ToSkia(m));
        scale = MathF.Sqrt(MathF.Abs(m.GetDeterminant()));
        turned = m.M12 * m.M12 + m.M21 * m.M21 > 1e-6f * (m.M11 * m.M11 + m.M22 * m.M22);
        // Straight edges fall on whole pixels, so that tiles show no seams; only turned ones need smoothing.
        paint.IsAntialias = turned;
    }

    /// <summary>What is drawn until the canvas is restored fades together.</summary>
    public void BeginLayer(float fade)
    {
        NoteForAll(fade);
        veil.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Clamp(fade, 0, 1) * 255));
        veil.BlendMode = SKBlendMode.SrcOver;
        Canvas.SaveLayer(veil);
    }

    /// <summary>Cuts what follows.</summary>
    public void Clip(Rect place)
    {
        NoteForAll((this.place, place));
        Canvas.ClipRect(ToSkia(place));
    }

    public void Fill(Rect place, Color color)
    {
        if (!Shows(ToSkia(place), color, 0))
            return;
        Color(paint, color);
        Canvas.DrawRect(ToSkia(place), paint);
    }

    /// <summary>With round corners.</summary>
    public void Round(Rect place, float radius, Color color)
    {
        if (!Shows(ToSkia(place), color, radius))
            return;
        Color(paint, color);
        paint.IsAntialias = true;
        Canvas.DrawRoundRect(ToSkia(place), radius, radius, paint);
        paint.IsAntialias = turned;
    }

    public void Picture(Sprite sprite, Rect place, Color color) => Picture(sprite, sprite.Source, ToSkia(place), color);

    /// <param name="source">Pixels of the sprite's picture.</param>
    /// <param name="place">y down.</param>
    public void Picture(Sprite sprite, SKRect source, SKRect place, Color color)
    {
        if (sprite.Texture.Picture is not { } picture || source.Width <= 0 || source.Height <= 0)
            return;
        if (!sprite.Texture.Content.Contains(source) && !Trim(ref source, ref place, sprite.Texture.Content))
            return;
        if (!Shows(place, color, (picture, source)))
            return;
        Tint(color);
        // Most pictures end in nothing, and smoothing that costs a third of the drawing.
        if (turned)
            paint.IsAntialias = !sprite.IsWhole || !sprite.Texture.EndsClear;
        var sampling = Sampling(place.Width / source.Width);
        if (sampling == smooth && Album?.Find(sprite.Texture) is { } shared)
        {
            picture = shared.Page.Picture;
            source.Offset(shared.X, shared.Y);
        }
        Canvas.DrawImage(picture, source, place, sampling, paint);
    }

    // Clear pixels cost as much as others.
    private static bool Trim(ref SKRect source, ref SKRect place, SKRect content)
    {
        var (x, y) = (place.Width / source.Width, place.Height / source.Height);
        var seen = SKRect.Intersect(source, content);
        if (seen.Width <= 0 || seen.Height <= 0)
            return false;
        place = SKRect.Create(place.Left + (seen.Left - source.Left) * x, place.Top + (seen.Top - source.Top) * y, seen.Width * x, seen.Height * y);
        source = seen;
        return true;
    }

    /// <summary>Corners and edges keep their size, the middle stretches.</summary>
    public void Sliced(Sprite sprite, Rect place, Color color)
    {
        if (sprite.Texture.Picture is not { } picture || place.Width <= 0 || place.Height <= 0)
            return;
        if (!Shows(ToSkia(place), color, sprite))
            return;
        Tint(color);
        // Skia counts the fixed parts in pixels of the picture.
        var dots = sprite.Texture.Density;
        Canvas.Save();
        Canvas.Scale(1 / dots.X, 1 / dots.Y);
        var target = ToSkia(place);
        Canvas.DrawImageLattice(picture, sprite.Lattice, new(target.Left * dots.X, target.Top * dots.Y, target.Right * dots.X, target.Bottom * dots.Y),
            SKFilterMode.Linear, paint);
        Canvas.Restore();
    }

    /// <param name="origin">Where the shader's own space begins.</param>
    public void Shaded(SKShader shader, Rect place, Vector2 origin, Color color)
    {
        if (!Shows(ToSkia(place), color, (shader, origin)))
            return;
        paint.Shader = shader;
        Tint(color);
        Canvas.Save();
        Canvas.Translate(origin.X, -origin.Y);
        Canvas.DrawRect(ToSkia(place with { X = place.X - origin.X, Y = place.Y - origin.Y }), paint);
        Canvas.Restore();
        paint.Shader = null;
    }

    /// <summary>Cuts what follows to a share of the turn around the middle, clockwise from the top.</summary>
    public void ClipPie(Rect place, float share)
    {
        NoteForAll((this.place, place, share));
        var around = ToSkia(place);
        var reach = around.Width + around.Height;
        var circle = SKRect.Create(around.MidX - reach, around.MidY - reach, reach * 2, reach * 2);
        using var shape = new SKPathBuilder();
        shape.MoveTo(around.MidX, around.MidY);
        shape.ArcTo(circle, -90, share * 360, false);
        shape.Close();
        using var pie = shape.Detach();
        Canvas.ClipPath(pie, SKClipOperation.Intersect, true);
    }

    /// <summary>Triangles whose texture points are pixels of the picture in <paramref name="shader"/>.</summary>
    /// <param name="around">All of them.</param>
    public void Mesh(SKVertices shape, Rect around, SKShader shader, Color color)
    {
        if (!Shows(ToSkia(around), color, shape))
            return;
        paint.Shader = shader;
        Tint(color);
        Canvas.DrawVertices(shape, SKBlendMode.Dst, paint);
        paint.Shader = null;
    }

    /// <summary>Triangles with colours of their own, y down.</summary>
    /// <param name="count">How many of the points are in use.</param>
    public void Mesh(SKPoint[] points, SKColor[] colors, int count, ushort[] triangles)
    {
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < count; i++)
        {
            Note((points[i], colors[i]));
            (least, most) = (Vector2.Min(least, points[i]), Vector2.Max(most, points[i]));
        }
        if (!Shows(new(least.X, least.Y, most.X, most.Y), Engine.Color.White, count))
            return;
        Tint(Engine.Color.White);
        // Skia's shorter call leaves them to the garbage collector, to which a megabyte of them looks like a few bytes.
        using var shape = SKVertices.CreateCopy(SKVertexMode.Triangles, points, null!, colors, triangles);
        Canvas.DrawVertices(shape, SKBlendMode.Dst, paint);
    }

    /// <summary>y down.</summary>
    public void Swarm(SKImage picture, Swarm swarm)
    {
        var seen = false;
        for (var i = 0; i < swarm.Count; i++)
            seen |= Shows(swarm.PlaceOf(i), Engine.Color.White, (picture, swarm.Places[i], swarm.Colors[i]));
        if (!seen)
            return;
        Tint(Engine.Color.White);
        Canvas.DrawAtlas(picture, swarm.Parts, swarm.Places, swarm.Colors, SKBlendMode.Modulate, smooth, paint);
    }

    /// <param name="at">Where the text's origin lies, y down.</param>
    /// <param name="outline">Width outside the letters; 0: none.</param>
    /// <param name="drop">How far the outline stands out below.</param>
    /// <param name="passing">The alpha is on its way: nobody will see what shows through in between.</param>
    public void Text(TextLayout text, Vector2 at, Color color, float outline, Color outlineColor, float drop, bool passing)
    {
        var fade = Fade * color.A;
        if (fade <= 0)
            return;
        var reach = outline + drop + 2;
        var around = SKRect.Create(at.X + text.Left - reach, at.Y - reach, text.Width + reach * 2, text.Height + reach * 2);
        foreach (var part in text.Parts)
            Note((part.Letters, part.Color));
        // Some letters reach out of their line.
        if (!Shows(SKRect.Inflate(around, 8, 8), color, (at, outline, outlineColor, passing)))
            return;
        var layered = outline > 0 && fade < 0.996f && !passing;
        if (layered)
        {
            // Half transparent letters would show their own outline through.
            veil.Color = new SKColor(255, 255, 255, (byte)(Math.Clamp(fade, 0, 1) * 255 + 0.5f));
            veil.BlendMode = letters.BlendMode;
            Canvas.SaveLayer(around, veil);
            fade = 1;
        }
        if (outline > 0)
        {
            rim.Color = outlineColor.ToSkia(passing ? fade * fade : fade);
            rim.StrokeWidth = outline * 2;
            foreach (var part in text.Parts)
            {
                if (drop > 0)
                    Canvas.DrawText(part.Letters, at.X, at.Y + drop, rim);
                Canvas.DrawText(part.Letters, at.X, at.Y, rim);
            }
        }
        foreach (var part in text.Parts)
        {
            letters.Color = part.Color is { } own ? own.ToSkia(fade) : (color with { A = 1 }).ToSkia(fade);
            Canvas.DrawText(part.Letters, at.X, at.Y, letters);
        }
        if (layered)
            Canvas.Restore();
    }

    public static SKRect ToSkia(Rect r) => new(r.X, -r.Y - r.Height, r.X + r.Width, -r.Y);

    public static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    private void BeginThing()
    {
        Sketch?.Next();
        Note(place);
    }

    private void Note<T>(T what) => Sketch?.Note(what);

    /// <summary>Notes what is about to be drawn; false if the canvas shows nothing of it.</summary>
    private bool Shows<T>(SKRect at, Color color, T what)
    {
        // Turned rectangles stand in larger upright ones; smooth edges reach a little further.
        var (width, height) = (at.Width / 2, at.Height / 2);
        var middle = Vector2.Transform(new(at.Left + width, at.Top + height), place);
        var x = MathF.Abs(place.M11) * width + MathF.Abs(place.M21) * height + 2;
        var y = MathF.Abs(place.M12) * width + MathF.Abs(place.M22) * height + 2;
        var pixels = new SKRect(middle.X - x, middle.Y - y, middle.X + x, middle.Y + y);
        if (Sketch is not null)
        {
            Sketch.Note((at, color.ToSkia(Fade), paint.BlendMode, what));
            Sketch.Reach(pixels);
        }
        return room.IntersectsWith(pixels);
    }

    private void Color(SKPaint target, Color color)
    {
        target.Color = color.ToSkia(Fade);
        target.ColorFilter = null;
    }

    private void Tint(Color color)
    {
        var tint = color.ToSkia(Fade);
        paint.Color = new SKColor(255, 255, 255, tint.Alpha);
        var key = (uint)tint | 0xff000000;
        paint.ColorFilter = key == 0xffffffff ? null : TintFilter(key);
    }

    private SKColorFilter TintFilter(uint key)
    {
        if (tints.TryGetValue(key, out var filter))
            return filter;
        // Colours that fade into each other are soon out of use.
        if (tints.Count >= 512)
        {
            foreach (var old in tints.Values)
                old.Dispose();
            tints.Clear();
        }
        return tints[key] = SKColorFilter.CreateBlendMode(new SKColor(key), SKBlendMode.Modulate);
    }

    private SKSamplingOptions Sampling(float stretch) => scale * stretch < 0.6f ? shrunk : smooth;
}
