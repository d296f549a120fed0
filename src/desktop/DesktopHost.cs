using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Engine;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>The game in a window of its own.</summary>
public sealed unsafe partial class DesktopHost : Host
{
    private const string FullScreenKey = "window.fullScreen";

    private readonly SDL_Window* window;
    private readonly GlSurface picture;
    private Speaker? speaker;
    private readonly EndingSignals signals;
    private readonly Notifications notifications = new();
    private readonly Pace pace = new();
    private bool fullScreen, awake = true, uncovered;
    private long last, shown;
    private Task<Texture?>? icon;
    // Asked for on other threads, where SDL must not be.
    private readonly float pixelsPerUnit = 1;
    private readonly int maxTexture = 8192;
    // Wayland keeps to itself that a window was minimised: it only tells whether anything of it is to be seen.
    private readonly bool tellsOnlySight;
    // X may tell a very short click twice.
    private readonly bool tellsTwice;

    static DesktopHost() => FreedMemory.Prepare();

    public DesktopHost(HostOptions o) : base(o)
    {
        try
        {
            // Opened after the first picture; what begins before waits for it.
            Mixer.HasDevice = true;
            // Drawn on another thread: the first picture does not wait for it.
            icon = Task.Run(ReadIcon);
            SDL_SetAppMetadata("Orvane", "1.0", "orvane");
            // A click that gives the window the focus is a click on the game as well.
            SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
            // Without a session there is no Wayland to ask, and asking prints a complaint.
            if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")))
                SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
            // Under GNOME's Wayland the window draws its own frame, and SDL isn't told that it was minimised. Under X it is.
            else if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP")?.Contains("GNOME", StringComparison.Ordinal) == true)
                SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland");
            if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
                throw new InvalidOperationException($"no window can be opened: {SDL_GetError()}");
            tellsOnlySight = SDL_GetCurrentVideoDriver() == "wayland";
            tellsTwice = SDL_GetCurrentVideoDriver() == "x11";
            if (tellsTwice)
                XErrors.Survive();
            // The first scene is drawn while the window opens, which takes as long.
            pixelsPerUnit = DisplayDensity();
            if (o.Scene.Length > 0)
                Scene.ReadAhead(o.Scene);
            // Layers with masks and soft clips need a stencil.
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            var (width, height) = FirstSize();
            // Who left the game in full screen finds it so again.
            fullScreen = KeyValueStore.GetInt(FullScreenKey) == 1;
            window = SDL_CreateWindow("Orvane", width, height,
                SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | (fullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0));
            if (window is null)
                throw new InvalidOperationException($"no window can be opened: {SDL_GetError()}");
            XErrors.Window = SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, -1);
            SDL_SetWindowMinimumSize(window, 640, 360);
            picture = new GlSurface(window);
            Painter.Album = picture.NewAlbum();
            signals = new EndingSignals(this);
            maxTexture = picture.MaxTexture;
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public bool FullScreen
    {
        get => fullScreen;
        set
        {
            if (fullScreen == value)
                return;
            fullScreen = value;
            SDL_SetWindowFullscreen(window, value);
        }
    }

    /// <summary>Draws all frames, for measurements. Else those that follow each other without a wait are drawn only as often
    /// as somebody could follow.</summary>
    public bool DrawsAll { get; set; }

    public override Vector2 Window
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new(width, height);
        }
    }

    public override void SetWindow(int width, int height)
    {
        FullScreen = false;
        SDL_SetWindowSize(window, width, height);
    }

    /// <summary>Runs the game until it quits or its window is closed.</summary>
    public void Loop()
    {
        Begin();
        last = Stopwatch.GetTimestamp();
        SDL_AddEventWatch(&GoOnWhileHeld, 0);
        while (true)
        {
            ReadEvents();
            if (Quitting)
                return;
            if (IsPaused)
            {
                // The time passes, and counts for the first frame afterwards.
                Notices.ShowDue();
                SDL_WaitEventTimeout(null, 100);
                continue;
            }
            ShowIcon();
            KeepDisplayOn();
            FollowTextField();
            Frame();
            if (Paced)
                pace.WaitForNextFrame(FrameRate);
            else
                Thread.Yield();
        }
    }

    private void Frame()
    {
        var now = Stopwatch.GetTimestamp();
        var passed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        Frame(passed);
    }

    // A system may keep all events back while somebody holds the window by its border or title, as Windows does. It only asks
    // for pictures then.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool GoOnWhileHeld(nint user, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1 && Current is DesktopHost { Quitting: false, IsPaused: false } host)
            host.Frame();
        return true;
    }

    internal override float PixelsPerUnit => pixelsPerUnit;

    internal override int MaxTexture => maxTexture;

    internal override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    internal override void OpenOutside(string pathOrAddress)
    {
        // Windows takes paths as they are, and misreads letters beyond English in the address of a file.
        var needsAddress = !OperatingSystem.IsWindows() && (File.Exists(pathOrAddress) || Directory.Exists(pathOrAddress));
        var address = needsAddress ? new Uri(Path.GetFullPath(pathOrAddress)).AbsoluteUri : pathOrAddress;
        if (!SDL_OpenURL(address))
            Log.Warning($"{pathOrAddress} can't be opened: {SDL_GetError()}");
    }

    internal override bool CanNotify => notifications.Available;
    internal override uint Notify(Notice notice) => notifications.Show(notice);
    internal override void Withdraw(uint notice) => notifications.Remove(notice);

    internal override void Print(string text, string stack, LogKind kind)
    {
        if (!Development && kind == LogKind.Info)
            return;
        Console.Error.WriteLine(stack.Length > 0 ? $"{kind}: {text}\n{stack}" : $"{kind}: {text}");
    }

    internal override void Present()
    {
        if (!Paced && !DrawsAll && !CaptureWanted && Stopwatch.GetElapsedTime(shown).TotalSeconds < 1.0 / 30)
            return;
        if (!picture.Prepare(Painter))
            return;
        try
        {
            var isNew = picture.Draw(anew: uncovered || CaptureWanted);
            pace.Count(isNew);
            if (!isNew)
                return;
        }
        catch (Exception e) when (shown > 0)
        {
            // Things and effects that fail are left out. After anything else the next picture begins on a clean surface.
            Log.ErrorOnce($"the picture can't be drawn: {e}");
            picture.Free();
            return;
        }
        if (picture.ChangedMuch)
            pace.Enliven();
        uncovered = false;
        if (CaptureWanted)
            DeliverCaptures(picture.Take);
        picture.Synchronised = Paced;
        picture.Show();
        Painter.Album?.Fill();
        // The first picture does not wait for the sound device.
        speaker ??= new Speaker(Mixer);
        shown = Stopwatch.GetTimestamp();
    }

    internal override void Close()
    {
        speaker?.Dispose();
        notifications.Dispose();
        Painter.Album?.Dispose();
        picture?.Dispose();
        if (window is not null)
            SDL_DestroyWindow(window);
        SDL_Quit();
        signals?.Dispose();
    }

    private static (int, int) FirstSize()
    {
        SDL_Rect free;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayUsableBounds(display, &free))
            return (1280, 720);
        // On Windows the window comes into the middle without its title bar, which needs room above it.
        if (OperatingSystem.IsWindows())
            free.h -= (int)(80 * SDL_GetDisplayContentScale(display));
        // Two thirds of a large display; what fits on a small one.
        var width = Math.Min(Math.Max(1280, free.w * 2 / 3), Math.Min(free.w, free.h * 16 / 9));
        return (width, width * 9 / 16);
    }

    private Texture? ReadIcon()
    {
        var file = Path.Combine(ContentFolder, "Resources", "Icon", "Item", "owl_coin.svg");
        return File.Exists(file) ? Texture.Decode(File.ReadAllBytes(file)) : null;
    }

    private void ShowIcon()
    {
        if (icon is not { IsCompletedSuccessfully: true })
            return;
        using var texture = icon.Result;
        icon = null;
        using var pixels = texture?.Picture?.PeekPixels();
        if (pixels is null)
            return;
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PIXELFORMAT_RGBA32, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, surface);
        notifications.SetIcon(surface);
        SDL_DestroySurface(surface);
    }

    // Of the whole display: the window may fill it at any time.
    private static float DisplayDensity()
    {
        var mode = SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay());
        if (mode is null)
            return 1;
        var density = Math.Clamp(Math.Min(mode->w * mode->pixel_density / Screen.Width, mode->h * mode->pixel_density / Screen.Height), 1, 2);
        // The tiles of the board's floor meet every 64 units. Between two pixels the ground would shine through there.
        return MathF.Ceiling(density * 64) / 64;
    }

    private void KeepDisplayOn()
    {
        if (awake == !KeepAwake)
            return;
        awake = !KeepAwake;
        if (KeepAwake)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }
}
