using Orvane.Engine;

namespace Orvane.Desktop;

public sealed class DesktopHost : Host
{
    public DesktopHost(HostOptions o) : base(o) => throw new NotImplementedException();
    public void Loop() => throw new NotImplementedException();
    public void SetWindow(int width, int height) => throw new NotImplementedException();
    public bool FullScreen { get; set; }
    internal override void Present() { }
}
