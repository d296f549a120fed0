using Orvane.Desktop;
using Orvane.Engine;

using var host = new DesktopHost(new HostOptions("Splash", "content", "data"));
host.Loop();
