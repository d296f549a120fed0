using System.Diagnostics;
using Orvane.Desktop;

namespace Orvane.Benchmarks;

/// <summary>What the processor does while nobody touches the game.</summary>
internal static class RestBench
{
    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        // A newcomer begins with a level: the settings pause it.
        yield return new("paused level, share of a core", ShareOfCore("Main", folder, () => ZUIManager.Instance.PushDialog("Main_Setting_Dialog")), 3, "%");
        // The woods come to rest first, and a minute later the game draws less often.
        yield return new("home, left alone for a while, share of a core", ShareOfCore("Main", folder, GoHome, 105), 60, "%");
        yield return new("level editor, share of a core", ShareOfCore("Editor", folder), 2, "%");
    }

    private static double ShareOfCore(string scene, TrialFolder folder, Action? begin = null, double after = 16)
    {
        using var host = new DesktopHost(new HostOptions(scene, ContentFolder.Find(), folder.Path));
        host.SetWindow(1280, 720);
        var holder = new SceneObject("sleeper");
        Scene.Keep(holder);
        var sleeper = holder.Add<Sleeper>();
        (sleeper.Begin, sleeper.MeasureAt) = (begin, after);
        host.Loop();
        return sleeper.Share * 100;
    }

    private static void GoHome()
    {
        // Who has seen everything: nothing is announced, and no hand points at the next level.
        var user = ZGameRuntime.UserData;
        user.SetFinishedLevel(199);
        user.SetLevel(200);
        foreach (var feature in ZTableManager.Instance.GetNewFeature().entries)
            user.AddPoppedFeature(feature.Id);
        user.introData.DebugFinishAllIntro();
        ZEventManager.Instance.Send(ExitMatch.Create(ZGameMode.NORMAL, false));
    }
}

/// <summary>Waits until everything has come to rest, then measures for some seconds.</summary>
internal sealed class Sleeper : Component
{
    private const double BeginAt = 12, Seconds = 6;
    private TimeSpan before;
    private double begun;

    public Action? Begin { get; set; }
    public double MeasureAt { get; set; }
    public double Share { get; private set; }

    protected override void OnFrame()
    {
        if (Clock.RealTime > BeginAt)
        {
            Begin?.Invoke();
            Begin = null;
        }
        if (begun == 0 && Clock.RealTime > MeasureAt)
            (begun, before) = (Clock.RealTime, Process.GetCurrentProcess().TotalProcessorTime);
        if (Clock.RealTime < MeasureAt + Seconds)
            return;
        Share = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / (Clock.RealTime - begun);
        Host.Current.Quit();
    }
}
