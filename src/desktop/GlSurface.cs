using System.Diagnostics;
using Orvane.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>The window's picture, drawn by Skia in SDL's OpenGL context. Everything here lives and dies on the main
/// thread: what the graphics card holds can't be left to the garbage collector.</summary>
internal sealed unsafe class GlSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;
    // Pictures beyond this are uploaded anew when they are seen again.
    private const long CacheBytes = 384L << 20;

    // What a scene has drawn is of no use to the next one.
    private const long UnusedAfter = 10_000;
    private const double SecondsBetweenPurges = 2;

    // A window can lose its picture without a word while the machine sleeps, or some time after it woke up. A frame that comes
    // so late draws all of it anew; so do later ones, each after twice the time.
    private static readonly TimeSpan sleep = TimeSpan.FromSeconds(1);

    // So long after a scene has come to rest, all of it is drawn once more: then the last one's pictures can go.
    private static readonly TimeSpan rest = TimeSpan.FromMilliseconds(UnusedAfter * 1.2);

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private Repainter? repainter;
    private int swapInterval = -1;
    private long purged;
    // All of the picture is drawn once the last time is longer ago than this.
    private TimeSpan wholeAfter = rest;
    // By the calendar: other clocks may sleep too.
    private DateTime wholeAt = DateTime.UtcNow, askedAt = DateTime.UtcNow;

    public GlSurface(SDL_Window* window)
    {
        this.window = window;
        gl = SDL_GL_CreateContext(window);
        if (gl is null)
            throw new InvalidOperationException($"OpenGL is needed: {SDL_GetError()}");
        // By itself Skia finds OpenGL only under X11 on Linux, and not under Wayland.
        using var api = GRGlInterface.Create() ?? GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));
        context = GRContext.CreateGl(api) ?? throw new InvalidOperationException("this machine's OpenGL is too old; a newer graphics driver may help");
        context.SetResourceCacheLimit(CacheBytes);
        MaxTexture = context.MaxTextureSize;
    }

    public int MaxTexture { get; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    public SKSurface Surface => surface!;
    public bool ChangedMuch => repainter!.ChangedMuch;

    /// <summary>Waits for the display with each picture, where there is one to wait for.</summary>
    public bool Synchronised
    {
        set
        {
            var wanted = value ? 1 : 0;
            if (swapInterval == wanted)
                return;
            swapInterval = wanted;
            SDL_GL_SetSwapInterval(wanted);
        }
    }

    public Album NewAlbum() => new(context);

    /// <summary>Follows the window's size; false while there is nothing to draw on.</summary>
    public bool Prepare(Painter painter)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width <= 0 || height <= 0)
            return false;
        if (surface is not null && width == Width && height == Height)
            return true;
        Free();
        (Width, Height) = (width, height);
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        repainter = new Repainter(painter, width, height, context);
        return surface is not null;
    }

    /// <summary>False if the window shows this very picture already.</summary>
    /// <param name="anew">Draws it whatever the window shows.</param>
    public bool Draw(bool anew)
    {
        var now = DateTime.UtcNow;
        // Somebody may set the calendar back.
        if ((now - askedAt).Duration() > sleep)
            wholeAfter = sleep;
        askedAt = now;
        var isOverdue = (now - wholeAt).Duration() > wholeAfter;
        if (!repainter!.Draw(Surface.Canvas, anew || isOverdue))
            return false;
        if (repainter.DrewAll)
            (wholeAt, wholeAfter) = (now, isOverdue ? wholeAfter * 2 : rest);
        return true;
    }

    public void Show()
    {
        context.Flush(true);
        // What is in sight was used just now only if all of it was drawn.
        if (repainter!.DrewAll && Stopwatch.GetElapsedTime(purged).TotalSeconds > SecondsBetweenPurges)
        {
            purged = Stopwatch.GetTimestamp();
            context.PurgeUnusedResources(UnusedAfter);
            // Here Skia keeps what it has unpacked: that is uploaded by now.
            SKGraphics.PurgeResourceCache();
            FreedMemory.GiveBack();
        }
        SDL_GL_SwapWindow(window);
    }

    /// <summary>The canvas as it was drawn, without the bars beside it.</summary>
    public Texture Take()
    {
        var place = Painter.PlaceOn(Width, Height);
        var info = new SKImageInfo(place.Width, place.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        Surface.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, place.Left, place.Top);
        return new Texture(SKImage.FromBitmap(bitmap));
    }

    public void Dispose()
    {
        Free();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    /// <summary>Whatever was being drawn is given up.</summary>
    public void Free()
    {
        repainter?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        (repainter, surface, target) = (null, null, null);
        // Skia keeps what was begun until then, also of pictures that nobody will see.
        context.Flush();
    }
}
