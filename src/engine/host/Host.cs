using System.Numerics;

namespace Orvane.Engine;

/// <summary>Where the game runs: the scene, its data folder and the machine's language if it isn't to be asked.</summary>
public sealed record HostOptions(string Scene, string Content, string Data, bool Development = false, string? Language = null);

/// <summary>One running game. A host owns the scene and everything that takes part in a frame; it only decides when
/// frames come and where pictures and sound go.</summary>
public abstract partial class Host : IDisposable
{
    public static Host Current => throw new NotImplementedException();
    public static int Run => throw new NotImplementedException();
    public bool Development => throw new NotImplementedException();
    public int FrameRate { get; set; }
    public bool Paced { get; set; }
    public bool KeepAwake { get; set; }
    public void Quit() => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
    public void Capture(Action<Texture> done) => throw new NotImplementedException();
    public void Line(Vector2 from, Vector2 to, Color color) => throw new NotImplementedException();
}
