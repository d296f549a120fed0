using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The same game without a window: frames are stepped by hand, all clocks go by them alone, and pictures are
/// drawn into memory.</summary>
public sealed class HeadlessHost : Host
{
    private double missed;
    private double uptime = 60_000;
    private uint lastNotice;
    private Vector2 window;

    public HeadlessHost(HostOptions o) : base(o)
    {
        // Home alone needs 39 MB of unpacked pictures. Skia keeps 32 by itself, and would unpack them for each drawing anew.
        SKGraphics.SetResourceCacheTotalByteLimit(128 << 20);
        SharedRandom.Seed(1);
        try
        {
            Begin();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>The game's wall clock; goes on with the steps.</summary>
    public DateTime UtcNow { get; set; } = new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>The notifications that are yet to come.</summary>
    public IReadOnlyList<Notice> PlannedNotices => Notices.Planned;

    /// <summary>Those that stand on the screen, by their ids.</summary>
    public SortedDictionary<uint, Notice> ShownNotices { get; } = [];

    /// <summary>False: the system has no notifications.</summary>
    public bool HasNotices { get; set; } = true;

    /// <summary>The size that a window would have; none before somebody asks for one.</summary>
    public override Vector2 Window => window;

    /// <summary>One frame. While paused none runs: the time passes and counts for the first one afterwards.</summary>
    public void Step(float seconds = 1f / 60)
    {
        PassTime(seconds);
        missed += seconds;
        if (IsPaused)
        {
            Notices.ShowDue();
            return;
        }
        var passed = missed;
        missed = 0;
        Frame(passed);
    }

    /// <summary>As many frames of 1/60 second as fit.</summary>
    public void Play(float seconds)
    {
        var frames = (int)(seconds * 60 + 0.001f);
        for (var i = 0; i < frames; i++)
            Step();
    }

    public Texture Draw(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Painter.Draw(surface.Canvas, width, height);
        return new Texture(surface.Snapshot());
    }

    public void Press(Vector2 at) => Pointer.Press(at);
    public void Move(Vector2 to) => Pointer.Move(to);
    public void Release() => Pointer.Release();

    /// <summary>Turns the mouse wheel over a point; up is positive.</summary>
    public void Wheel(Vector2 at, float turns) => Pointer.Wheel(at, new(0, turns));

    /// <summary>Presses and releases, with a step after each.</summary>
    public void Tap(Vector2 at)
    {
        Press(at);
        Step();
        Release();
        Step();
    }

    /// <summary>Taps the middle of the first active object of the name.</summary>
    public void Tap(string objectName)
    {
        var target = Scene.Find(objectName) ?? throw new InvalidOperationException($"no active object \"{objectName}\" to tap");
        var middle = target.Node.Position;
        if (target.Node is RectNode rect)
        {
            var r = rect.Rect;
            middle = rect.ToWorld(new Vector3(r.X + r.Width / 2, r.Y + r.Height / 2, 0));
        }
        Tap(Screen.FromWorld(middle));
    }

    /// <summary>Clicks what the immediate-mode GUI shows with a caption.</summary>
    /// <param name="field">The text field after it is meant.</param>
    /// <param name="number">Of several with this caption, counted from 0.</param>
    public void Click(string caption, bool field = false, int number = 0) =>
        Tap(Gui.Find(caption, field, number) ?? throw new InvalidOperationException($"\"{caption}\" can't be seen, or something lies over it"));

    /// <summary>The GUI shows a text, or a control with this caption.</summary>
    public bool Shows(string caption) => Gui.Find(caption) is not null;

    public void Press(Key key) => Pointer.Press(key);

    /// <summary>"\n" is Enter, "\b" Backspace.</summary>
    public void Type(string text) => Pointer.Type(text);

    public void Tab(bool back = false) => Pointer.Tab(back);

    /// <summary>The machine sleeps: its own clocks go on, the game's stand.</summary>
    public void Sleep(double seconds) => PassTime(seconds);

    /// <summary>As if the window was minimised, or is back.</summary>
    public void Pause(bool paused) => SetPaused(paused);

    /// <summary>As if a notification was clicked: the window comes back.</summary>
    public void ClickNotice()
    {
        if (ShownNotices.Count == 0)
            throw new InvalidOperationException("no notification to click");
        Notices.Clicked = true;
        SetPaused(false);
    }

    /// <summary>As if the window's cross was clicked. True when that ends the run.</summary>
    public bool ClickClose()
    {
        CloseWindow();
        return Quitting;
    }

    public override void SetWindow(int width, int height) => window = new(width, height);

    private void PassTime(double seconds)
    {
        uptime += seconds * 1000;
        UtcNow += TimeSpan.FromSeconds(seconds);
    }

    internal override DateTime WallClock => UtcNow;
    internal override long Uptime => (long)uptime;
    internal override bool WaitsForLoads => true;
    internal override bool CanNotify => HasNotices;

    internal override uint Notify(Notice notice)
    {
        ShownNotices.Add(++lastNotice, notice);
        return lastNotice;
    }

    internal override void Withdraw(uint notice) => ShownNotices.Remove(notice);

    internal override void Present()
    {
        if (CaptureWanted)
            DeliverCaptures(() => Draw(Screen.Width, Screen.Height));
    }
}
