using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <param name="Scene">The first scene; empty for none.</param>
/// <param name="Content">Folder with "Resources/".</param>
/// <param name="Data">The player's folder; made if it is missing.</param>
/// <param name="Development">Shows tools and lines that players never see.</param>
/// <param name="Language">Two letters, in place of the system's language.</param>
public sealed record HostOptions(string Scene, string Content, string Data, bool Development = false, string? Language = null);

/// <summary>One running game. A host owns the scene and everything that takes part in a frame; the classes derived from
/// it only decide when frames come and where picture and sound go.</summary>
public abstract partial class Host : IDisposable
{
    private static int run;
    private readonly IDisposable occupied;
    private bool paused, disposed;

    /// <summary>The one running host.</summary>
    public static Host Current => Existing ?? throw new InvalidOperationException("no host is running");

    /// <summary>1, 2, ... for each host of the process, 0 while none runs: static state that noted another number belongs
    /// to an earlier game and starts anew.</summary>
    public static int Run => Existing is null ? 0 : run;

    /// <summary>None before the first host and after the last one.</summary>
    internal static Host? Existing { get; private set; }

    internal HostOptions Options { get; }
    internal string ContentFolder { get; }
    internal string DataFolder { get; }
    internal StoreFile Store { get; }

    public bool Development => Options.Development;

    /// <summary>60 or 30.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>False while loading: frames follow each other without a wait.</summary>
    public bool Paced { get; set; } = true;

    /// <summary>The display stays on.</summary>
    public bool KeepAwake { get; set; }

    /// <summary>Asked when somebody closes the window; false keeps the game running.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>Ends the run after this frame.</summary>
    public void Quit() => Quitting = true;

    /// <summary>Somebody closes the window.</summary>
    internal void CloseWindow()
    {
        try
        {
            if (MayClose is not null && !MayClose())
                return;
        }
        catch (Exception e)
        {
            // Who can't ask can't keep anybody either.
            Log.Error(e);
        }
        Quit();
    }

    internal bool Quitting { get; private set; }

    private protected Host(HostOptions options)
    {
        if (Existing is not null)
            throw new InvalidOperationException("a host is running already");
        // Skia can't be loaded without it, and tells that with a page of attempts.
        if (OperatingSystem.IsLinux() && !NativeLibrary.TryLoad("libfontconfig.so.1", out _))
            throw new InvalidOperationException("fontconfig is needed: libfontconfig.so.1 is missing");
        Options = options;
        ContentFolder = Path.GetFullPath(options.Content);
        DataFolder = Path.GetFullPath(options.Data);
        Directory.CreateDirectory(DataFolder);
        occupied = Files.Occupy(DataFolder);

        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Existing = this;
        run++;
        Clock.Reset();
        SharedRandom.State = (ulong)Random.Shared.NextInt64();
        Log.Begin(DataFolder);
        Store = new StoreFile(DataFolder);
        Assets = new AssetStore(this);
        Notices = new NoticeList(this);
    }

    /// <summary>The size of the window, in pixels.</summary>
    public abstract Vector2 Window { get; }

    /// <summary>Shows the game in a window of this size, if it has one.</summary>
    public virtual void SetWindow(int width, int height) { }

    /// <summary>Gives the next picture that is drawn, without the bars beside the canvas.</summary>
    public void Capture(Action<Texture> done) => captures.Add(done);

    /// <summary>Shows a line over everything for one frame, in development runs.</summary>
    public void Line(Vector2 from, Vector2 to, Color color)
    {
        if (Development)
            Painter.Line(from, to, color);
    }

    /// <summary>Closes the game: everything is told, then removed.</summary>
    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        SetPaused(true);
        World.Tell(Hook.Quit);
        // A farewell may bring up something new, such as a manager that is made on first use.
        for (var i = 0; i < 10 && World.Roots.Count > 0; i++)
            World.Clear(keptToo: true);
        Tweens.Clear();
        Notices.Clear();
        Assets.Close();
        Store.Save();
        Close();
        Log.End();
        Existing = null;
        occupied.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Frees what the host itself holds; nothing of the game runs any more.</summary>
    internal virtual void Close() { }
}
