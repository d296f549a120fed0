namespace Orvane.Engine;

// The systems of a frame, and the calls that a window or a test makes.
public abstract partial class Host
{
    private readonly List<Action<Texture>> captures = [];
    // Made when first asked for: a window is being opened while other threads load what it draws with.
    private Painter? painter;

    internal World World { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal AssetStore Assets { get; }
    internal Pointer Pointer { get; } = new();
    internal Layouts Layouts { get; } = new();
    internal Painter Painter => painter ??= new();
    internal Gui Gui { get; } = new();
    internal AudioMixer Mixer { get; } = new();
    internal NoticeList Notices { get; }

    /// <summary>Builds the first scene. A host calls it once, before its first frame.</summary>
    internal void Begin()
    {
        if (Options.Scene.Length > 0 && !Scene.Show(Options.Scene))
            throw new FileNotFoundException($"the first scene \"{Options.Scene}\" can't be shown");
    }

    /// <summary>One picture, and all that happens until then; <paramref name="seconds"/> have passed since the last one.</summary>
    internal void Frame(double seconds)
    {
        var real = seconds;
        // Whoever slows the game down is obeyed at once.
        for (var left = Clock.FramesForPicture; left > 0; left = Math.Min(left - 1, Clock.FramesForPicture))
        {
            Frame(seconds, real / left, isShown: left == 1);
            real -= real / left;
        }
    }

    private void Frame(double seconds, double real, bool isShown)
    {
        Clock.Advance(seconds, real);
        Painter.ForgetLines();
        Log.Deliver();
        Assets.FinishLoads();
        Mixer.Frame(real);
        Pointer.Frame();

        World.RunStarts();
        for (var i = 0; i < Clock.DueSteps; i++)
            World.Run(Hook.FixedStep);
        World.Run(Hook.Frame);
        World.Routines.Run();
        Tweens.Run();
        World.Run(Hook.Animate);
        World.Run(Hook.LateFrame);

        // Nothing is drawn before it has started.
        World.RunStarts();
        Layouts.Arrange();
        if (Development)
            Gui.Frame(World);
        if (isShown)
            Present();

        World.Routines.RunFrameEnd();
        World.RemoveDoomed();
        Store.SaveWhenDue();
    }

    /// <summary>The window was minimised or is closing, or is back. No frame runs while paused.</summary>
    internal void SetPaused(bool on)
    {
        if (paused == on)
            return;
        paused = on;
        if (on)
            Notices.Clicked = false;
        Mixer.Pause(on);
        World.Tell(on ? Hook.Pause : Hook.Resume);
        // The game may be gone before another frame comes.
        if (on)
            Store.Save();
    }

    internal bool IsPaused => paused;

    /// <summary>Drawing phase: shows the picture, by <see cref="Painter.Draw"/> onto the host's surface, and gives it to
    /// those who asked (<see cref="DeliverCaptures"/>).</summary>
    internal abstract void Present();

    internal bool CaptureWanted => captures.Count > 0;

    /// <summary>Everybody gets a picture of their own, made by <paramref name="take"/>: they may dispose it.</summary>
    internal void DeliverCaptures(Func<Texture> take)
    {
        if (captures.Count == 0)
            return;
        Action<Texture>[] asked = [.. captures];
        captures.Clear();
        foreach (var done in asked)
        {
            try
            {
                done(take());
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }

    /// <summary>Pixels of the display for one canvas unit: vector art becomes textures at this density (1 to 2).</summary>
    internal virtual float PixelsPerUnit => 1;
    internal virtual int MaxTexture => 8192;
    internal virtual string Clipboard { get; set; } = "";
    internal virtual DateTime WallClock => DateTime.UtcNow;

    /// <summary>Milliseconds since the machine started, time asleep included.</summary>
    internal virtual long Uptime => BootClock.Milliseconds;

    /// <summary>Frames wait for background loads, so that a run goes the same way each time.</summary>
    internal virtual bool WaitsForLoads => false;

    /// <summary>Hands a file or address to the system.</summary>
    internal virtual void OpenOutside(string pathOrAddress) { }

    /// <summary>The system shows notifications.</summary>
    internal virtual bool CanNotify => false;

    /// <summary>Shows one and answers its id, or 0.</summary>
    internal virtual uint Notify(Notice notice) => 0;

    /// <summary>Takes one off the screen, if it is still there.</summary>
    internal virtual void Withdraw(uint notice) { }

    /// <summary>Shows a line of the log to a developer; called on any thread.</summary>
    internal virtual void Print(string text, string stack, LogKind kind) { }
}
