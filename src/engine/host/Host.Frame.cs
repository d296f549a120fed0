namespace Orvane.Engine;

// The systems of a frame and the calls that a window (or a test) makes.
public abstract partial class Host
{
    internal World World { get; } = new();
    internal Pointer Pointer { get; } = new();
    internal Layouts Layouts { get; } = new();
    internal Painter Painter { get; } = new();
    internal AudioMixer Mixer { get; } = new();

    private protected Host(HostOptions options) => Options = options;

    internal HostOptions Options { get; }

    /// <summary>Builds the first scene. A host calls it once, before its first frame.</summary>
    internal void Begin() => throw new NotImplementedException();

    /// <summary>One whole frame; <paramref name="seconds"/> have passed since the last one.</summary>
    internal void Frame(double seconds) => throw new NotImplementedException();

    /// <summary>The window was minimised or is closing, or is back. No frames may be run while paused.</summary>
    internal void SetPaused(bool paused) => throw new NotImplementedException();

    /// <summary>True once <see cref="Quit"/> was called: the host leaves its loop and disposes itself.</summary>
    internal bool Quitting => throw new NotImplementedException();

    /// <summary>Drawing phase: shows the picture, by <see cref="Painter.Draw"/> onto the host's surface.</summary>
    internal abstract void Present();

    /// <summary>Pixels of the display for one canvas unit: vector art becomes textures at this density (1 to 2).</summary>
    internal virtual float PixelsPerUnit => 1;
    internal virtual int MaxTexture => 8192;
    internal virtual string Clipboard { get; set; } = "";
    internal virtual DateTime UtcNow => DateTime.UtcNow;
    /// <summary>Milliseconds since the machine started, time asleep included.</summary>
    internal virtual long Uptime => Environment.TickCount64;
    /// <summary>Hands a file or address to the system.</summary>
    internal virtual void OpenOutside(string pathOrAddress) { }
}
