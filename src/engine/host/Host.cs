using System.Numerics;

namespace Orvane.Engine;

public sealed record HostOptions(string Scene, string Content, string Data, bool Development = false, string? Language = null);

public abstract class Host : IDisposable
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
