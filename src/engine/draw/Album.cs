using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Shared pages for small pictures. To a graphics card a change of the picture costs more than drawing it, and a
/// board has hundreds of pieces in dozens of pictures. A picture is drawn from its own pixels until it has its place.</summary>
/// <param name="card">Where the pages lie; without one, in memory.</param>
internal sealed class Album(GRContext? card = null) : IDisposable
{
    private const int Side = 1024, Largest = 272, MostPages = 12;
    // Many pictures at once are cheaper than one by one.
    private const int FramesBetween = 10;

    private readonly List<Page> pages = [];
    private readonly List<Texture> wanted = [];
    private int wait;

    internal sealed class Page(SKSurface surface)
    {
        public readonly SKSurface Surface = surface;
        public SKImage Picture = null!;
        public int X, Y, RowHeight;
        public bool Dropped;
    }

    /// <summary>Where a texture's pixels lie on a page.</summary>
    internal sealed record Place(Page Page, int X, int Y);

    /// <summary>None as long as the texture has no place, or if it is too large for one.</summary>
    public Place? Find(Texture texture)
    {
        if (texture.Place is { Page.Dropped: false } place)
            return place;
        if (texture.Picture is { Width: <= Largest, Height: <= Largest } && !texture.AwaitsPlace)
        {
            texture.AwaitsPlace = true;
            wanted.Add(texture);
        }
        return null;
    }

    /// <summary>Between two frames: gives their places to the pictures that were seen.</summary>
    public void Fill()
    {
        if (wanted.Count == 0 || wait++ < FramesBetween)
            return;
        wait = 0;
        var changed = new HashSet<Page>();
        foreach (var texture in wanted)
        {
            texture.AwaitsPlace = false;
            if (texture.Picture is { } picture)
                changed.Add((texture.Place = Take(picture)).Page);
        }
        wanted.Clear();
        foreach (var page in changed)
            if (!page.Dropped)
                page.Picture = page.Surface.Snapshot();
    }

    public void Dispose()
    {
        // Pictures outlive the album: the next one may be asked for them.
        foreach (var texture in wanted)
            texture.AwaitsPlace = false;
        wanted.Clear();
        Drop();
    }

    private Place Take(SKImage picture)
    {
        // The edge is repeated around it, as if the picture went on: sampling reaches half a pixel beyond.
        var (width, height) = (picture.Width + 2, picture.Height + 2);
        var page = pages.Count > 0 ? pages[^1] : null;
        if (page is not null && page.X + width > Side)
            (page.X, page.Y, page.RowHeight) = (0, page.Y + page.RowHeight, 0);
        if (page is null || page.Y + height > Side)
        {
            // Much of what lies in so many pages is long out of use.
            if (pages.Count == MostPages)
                Drop();
            pages.Add(page = NewPage());
        }
        // As long as somebody has its picture, the page would be copied before it changes.
        page.Picture?.Dispose();
        var place = new Place(page, page.X + 1, page.Y + 1);
        using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(place.X, place.Y));
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
        page.Surface.Canvas.DrawRect(page.X, page.Y, width, height, paint);
        page.X += width;
        page.RowHeight = Math.Max(page.RowHeight, height);
        return place;
    }

    private Page NewPage()
    {
        var size = new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        return new Page((card is null ? null : SKSurface.Create(card, true, size)) ?? SKSurface.Create(size));
    }

    private void Drop()
    {
        foreach (var page in pages)
        {
            page.Dropped = true;
            page.Picture?.Dispose();
            page.Surface.Dispose();
        }
        pages.Clear();
    }
}
