using System.Diagnostics;
using Orvane.Desktop;

namespace Orvane.Benchmarks;

/// <summary>How long the player waits: for the first picture, and for the home screen after the loading screen's own time.
/// Only the first run in a process tells the truth.</summary>
internal static class StartBench
{
    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        using var host = new DesktopHost(new HostOptions("Splash", ContentFolder.Find(), folder.Path));
        host.SetWindow(1280, 720);
        double firstPicture = 0, home = 0;
        var loading = 0L;
        host.Capture(picture =>
        {
            picture.Dispose();
            firstPicture = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        });
        InitTask.onProgressEvent += _ => loading = loading == 0 ? Stopwatch.GetTimestamp() : loading;
        ZEventManager.Instance.Listen<LoadingFinish>(_ =>
        {
            // A newcomer would begin with a level. Who listens last hears first.
            ZEventManager.Instance.Listen<GameStart>(_ => ZGameRuntime.UserData.SetLevel(12));
            ZEventManager.Instance.Listen<GameToHomeDone>(_ =>
            {
                home = Stopwatch.GetElapsedTime(loading).TotalSeconds;
                host.Quit();
            });
        });
        host.Loop();
        return [new("first picture", firstPicture, 0.5, "s"), new("home screen, after the fixed wait", home, 2.5, "s")];
    }
}
