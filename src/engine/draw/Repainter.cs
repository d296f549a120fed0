using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Draws the pictures of a window, one after the other. Once little moves, it keeps the last one and draws only the
/// part that has changed; once nothing does, nothing.</summary>
/// <param name="card">Where the kept one lies; without one, in memory.</param>
internal sealed class Repainter(Painter painter, int width, int height, GRContext? card = null) : IDisposable
{
    // A picture more in memory, and two looks at each scene, pay only where they last.
    private const int CalmAfter = 10;

    // Shows nothing: what is drawn on it is only noted.
    private readonly SKNoDrawCanvas nowhere = new(0, 0);
    private readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private readonly List<SKRect> changes = [];
    private Sketch last = new(), next = new();
    private SKSurface? kept;
    private int calmPictures;

    /// <summary>A share of the picture, in so many parts, each of which is a look at the whole scene.</summary>
    public (float Share, int Parts) Little { get; init; } = (0.4f, 4);

    /// <summary>No part of the last picture was taken from the one before.</summary>
    public bool DrewAll { get; private set; }

    /// <summary>So much has changed since the last picture that drawing in parts isn't worth it.</summary>
    public bool ChangedMuch => calmPictures == 0;

    /// <summary>False if the canvas shows this very picture already.</summary>
    /// <param name="anew">Draws all of it, whatever the canvas shows.</param>
    public bool Draw(SKCanvas canvas, bool anew)
    {
        painter.Draw(kept is null ? canvas : nowhere, width, height, next);
        next.Compare(last, changes);
        (last, next) = (next, last);
        DrewAll = true;
        calmPictures = IsLittle() ? calmPictures + 1 : 0;
        if (kept is null)
        {
            if (calmPictures >= CalmAfter)
            {
                var size = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
                kept = card is null ? SKSurface.Create(size) : SKSurface.Create(card, true, size);
                if (kept is not null)
                    painter.Draw(kept.Canvas, width, height);
            }
            return true;
        }
        if (changes.Count == 0 && !anew)
            return false;
        if (ChangedMuch)
        {
            kept.Dispose();
            kept = null;
            painter.Draw(canvas, width, height);
            return true;
        }
        DrewAll = anew;
        if (anew)
            painter.Draw(kept.Canvas, width, height);
        else
            foreach (var part in changes)
                DrawPart(kept.Canvas, part);
        canvas.DrawSurface(kept, 0, 0, copy);
        return true;
    }

    private void DrawPart(SKCanvas canvas, SKRect part)
    {
        canvas.Save();
        canvas.ClipRect(SKRectI.Ceiling(part, outwards: true));
        painter.Draw(canvas, width, height);
        canvas.Restore();
    }

    private bool IsLittle()
    {
        var pixels = 0f;
        foreach (var part in changes)
        {
            var seen = SKRect.Intersect(part, new(0, 0, width, height));
            pixels += seen.Width * seen.Height;
        }
        return changes.Count <= Little.Parts && pixels < Little.Share * width * height;
    }

    public void Dispose()
    {
        kept?.Dispose();
        nowhere.Dispose();
        copy.Dispose();
    }
}
