using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Draws everything visible, back to front.</summary>
internal sealed class Painter
{
    private readonly DrawingList list = new();
    private readonly Pen pen = new();
    private readonly Effects effects = new();
    private readonly List<(Vector2 From, Vector2 To, Color Color)> lines = [];
    private readonly List<Graphic> top = [];

    /// <summary>Draws the canvas as large as it fits into a surface of this size, in the middle, bars beyond,
    /// and the lines that were asked for over it.</summary>
    /// <param name="sketch">Gets what is to be seen where, also where the canvas is cut off.</param>
    public void Draw(SKCanvas canvas, int width, int height, Sketch? sketch = null)
    {
        sketch?.Begin();
        pen.Sketch = sketch;
        canvas.ResetMatrix();
        var bars = Camera.Main?.Bars.ToSkia() ?? SKColors.Black;
        pen.NoteForAll(bars);
        canvas.Clear(bars);
        DrawScene(canvas, width, height);
        if (Camera.Main?.Effect is { } effect)
        {
            // A swirl brings pixels from elsewhere: no part can be drawn without the others.
            pen.NoteForAll((effect, effect.Effect == "swirl" ? Clock.Frame : effect.Version));
            if (canvas.Surface is { } surface)
                effects.Treat(surface, effect, PlaceOn(width, height));
        }
        DrawGui(canvas, width, height);
        DrawLines(canvas, width, height);
        sketch?.Next();
        pen.Sketch = null;
    }

    /// <summary>From now on pictures are drawn on the graphics card.</summary>
    public Album? Album { get => pen.Album; set => pen.Album = value; }

    /// <summary>The scene alone, over whatever the surface shows.</summary>
    public void DrawScene(SKCanvas canvas, int width, int height)
    {
        canvas.Save();
        BeginOn(canvas, width, height);
        list.Refresh();
        list.Draw(pen, effects);
        canvas.Restore();
    }

    private void DrawGui(SKCanvas canvas, int width, int height)
    {
        canvas.Save();
        BeginOn(canvas, width, height);
        Host.Current.Gui.Draw(pen);
        canvas.Restore();
    }

    private void BeginOn(SKCanvas canvas, int width, int height)
    {
        var place = PlaceOn(width, height);
        canvas.ResetMatrix();
        canvas.ClipRect(place);
        pen.Begin(canvas, ViewOn(place));
    }

    // From the canvas to the pixels in which it lies. The middle of an odd number of them is half a pixel.
    private static Matrix3x2 ViewOn(SKRectI place)
    {
        var scale = (float)place.Width / Screen.Width;
        return new(scale, 0, 0, -scale, place.Left + place.Width / 2f, place.Top + place.Height / 2f);
    }

    /// <summary>A line over everything, until the next frame.</summary>
    public void Line(Vector2 from, Vector2 to, Color color) => lines.Add((from, to, color));

    /// <summary>A new frame begins, drawn or not.</summary>
    public void ForgetLines() => lines.Clear();

    /// <summary>Where the canvas lies on a surface, in its pixels.</summary>
    public static SKRectI PlaceOn(int width, int height)
    {
        var scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        var (w, h) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        return SKRectI.Create((width - w) / 2, (height - h) / 2, w, h);
    }

    /// <summary>Changes the sorting layer or order of something drawn.</summary>
    public static void Resort<T>(ref T present, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(present, wanted))
            return;
        present = wanted;
        DrawingList.Sortings++;
    }

    /// <summary>The touchable graphics under a point, topmost first; with a canvas only its own.</summary>
    public List<Graphic> Hit(Vector2 screenPoint, Canvas? canvas = null)
    {
        var found = new List<Graphic>();
        list.Refresh();
        list.Hit(screenPoint, canvas, found, all: true);
        return found;
    }

    public Graphic? Topmost(Vector2 screenPoint)
    {
        top.Clear();
        list.Refresh();
        list.Hit(screenPoint, null, top, all: false);
        return top.Count > 0 ? top[0] : null;
    }

    public Box? BoxAt(Vector2 world)
    {
        list.Refresh();
        return list.BoxAt(world);
    }

    private void DrawLines(SKCanvas canvas, int width, int height)
    {
        if (lines.Count == 0)
            return;
        var view = ViewOn(PlaceOn(width, height));
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 2 };
        foreach (var (from, to, color) in lines)
        {
            pen.NoteForAll((from, to, color));
            paint.Color = color.ToSkia();
            var (start, end) = (Vector2.Transform(from, view), Vector2.Transform(to, view));
            canvas.DrawLine(start.X, start.Y, end.X, end.Y, paint);
        }
    }
}
