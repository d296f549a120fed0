/*
 * Draws a sprite, or a plain colour without one, into the rectangle of its node. Draw picks the
 * sprite and then one of four ways by Kind; a kind whose needs aren't met ends in DrawPlain, which
 * the clockwise fill uses too. Rectangles have y up with their origin at the lower left, while
 * sprite sources count y down from the top, so the code converts between the two. The tiling
 * shader is kept from one drawing to the next and belongs to this object.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

public enum FillWay { Right, Left, Up, Down, Clockwise }

/// <summary>A picture stretched over its rectangle; without a sprite a plain one.</summary>
public class Image : Graphic
{
    /// <summary>
    /// Native memory: disposed when another sprite is tiled and when the component is freed.
    /// </summary>
    private SKShader? tile;
    private Sprite? tiled;

    /// <summary>
    /// Graphics start untouchable; a picture catches touches unless told otherwise.
    /// </summary>
    public Image() => Touchable = true;

    public Sprite? Sprite { get; set; }

    /// <summary>Shown in place of <see cref="Sprite"/> as long as it is set.</summary>
    public Sprite? OverrideSprite { get; set; }

    public ImageKind Kind { get; set; }

    /// <summary>The share that a filled image shows, towards the side that <see cref="FillWay"/> names.</summary>
    public float Fill { get; set; } = 1;

    public FillWay FillWay { get; set; }

    /// <summary>For an opaque picture that fills the canvas: what lies below it is not drawn.</summary>
    public bool Covers { get; set; }

    internal override void Draw(Pen pen)
    {
        var place = Place;
        // The material's sprite wins over the override, and that over the own one.
        var sprite = Material?.Sprite ?? OverrideSprite ?? Sprite;
        switch (Kind)
        {
            case ImageKind.Filled:
                DrawFilled(pen, sprite, place);
                break;
            // A sprite without a border has nothing to keep unstretched and falls through to the
            // plain way.
            case ImageKind.Sliced when sprite is not null && sprite.Border != default:
                pen.Sliced(sprite, place, Shade);
                break;
            case ImageKind.Tiled when sprite?.Texture.Picture is { } picture:
                DrawTiled(pen, sprite, picture, place);
                break;
            default:
                DrawPlain(pen, sprite, place);
                break;
        }
    }

    internal override void Freed() => tile?.Dispose();

    private void DrawPlain(Pen pen, Sprite? sprite, Rect place)
    {
        if (sprite is null)
            pen.Fill(place, Shade);
        else if (Material is { Effect: "swirl" } swirl && sprite.Texture.Picture is { } picture)
        {
            using var turned = Effects.Swirl(picture, swirl, SKRect.Create(place.Width, place.Height));
            pen.Shaded(turned, place, new(place.X, place.Y + place.Height), Shade);
        }
        else
            pen.Picture(sprite, place, Shade);
    }

    private void DrawFilled(Pen pen, Sprite? sprite, Rect place)
    {
        var fill = Math.Clamp(Fill, 0, 1);
        if (fill <= 0)
            return;
        if (FillWay == FillWay.Clockwise)
        {
            pen.Canvas.Save();
            // At 1 the whole picture shows, so no pie is cut.
            if (fill < 1)
                pen.ClipPie(place, fill);
            DrawPlain(pen, sprite, place);
            pen.Canvas.Restore();
            return;
        }
        var (width, height) = (place.Width * fill, place.Height * fill);
        // The part grows from the opposite side: with X 0, width 200 and a fill of 0.25, Left
        // gives X 150 and width 50. The last case is Down, which hangs from the upper edge.
        var part = FillWay switch
        {
            FillWay.Right => place with { Width = width },
            FillWay.Left => new(place.X + place.Width - width, place.Y, width, place.Height),
            FillWay.Up => place with { Height = height },
            _ => new(place.X, place.Y + place.Height - height, place.Width, height),
        };
        if (sprite is null)
        {
            pen.Fill(part, Shade);
            return;
        }
        var all = sprite.Source;
        // Where the part begins within the whole, as shares from the left and from the top. Up
        // with a fill of 0.25 gives y = 0.75: the lowest quarter of the source, so the picture is
        // uncovered, not squeezed.
        var (x, y) = ((part.X - place.X) / place.Width, (place.Y + place.Height - part.Y - part.Height) / place.Height);
        pen.Picture(sprite, SKRect.Create(all.Left + x * all.Width, all.Top + y * all.Height,
            all.Width * part.Width / place.Width, all.Height * part.Height / place.Height), Pen.ToSkia(part), Shade);
    }

    private void DrawTiled(Pen pen, Sprite sprite, SKImage picture, Rect place)
    {
        if (tile is null || tiled != sprite)
        {
            tile?.Dispose();
            tiled = sprite;
            var dots = sprite.Texture.Density;
            var smooth = new SKSamplingOptions(SKFilterMode.Linear);
            // Turns pixels into units: at a density of 2, a picture 64 pixels wide repeats every
            // 32 units.
            var size = SKMatrix.CreateScale(1 / dots.X, 1 / dots.Y);
            if (sprite.IsWhole)
                tile = picture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, smooth, size);
            else
            {
                // Repeating the whole texture would show its other sprites too, so the sprite's
                // own part is cut out, at whole pixels.
                using var part = picture.Subset(SKRectI.Round(sprite.Source));
                tile = part.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, smooth, size);
            }
        }
        // The first tile lies in the upper left corner.
        pen.Shaded(tile, place, new Vector2(place.X, place.Y + place.Height), Shade);
    }
}
