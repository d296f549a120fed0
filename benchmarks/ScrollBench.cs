using System.Diagnostics;
using Orvane.Desktop;

namespace Orvane.Benchmarks;

/// <summary>The long lists of the game and the map of its trail, moved without a pause.</summary>
internal static class ScrollBench
{
    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        // The trail opens behind leaves: they hide a frame that takes longer.
        foreach (var (what, dialog, opening) in new[] { ("deep woods", "Main_Level_List_Dialog", 50), ("bag", "Main_Bag_Dialog", 50), ("treasure trail", Scroller.Trail, 400) })
        {
            using var host = new DesktopHost(new HostOptions("Main", ContentFolder.Find(), folder.Path));
            host.SetWindow(1280, 720);
            var holder = new SceneObject("scroller");
            Scene.Keep(holder);
            var scroller = holder.Add<Scroller>();
            scroller.Dialog = dialog;
            host.Loop();
            var meter = holder.Get<Meter>()!;
            yield return new($"{what}: opening", scroller.Opening, opening, "ms");
            yield return new($"{what}: median frame, at 60 a second", meter.Median, 17, "ms");
            yield return new($"{what}: 99 of 100 frames", meter.NinetyNine, 25, "ms");
            yield return new($"{what}: work in a frame, drawing included", meter.Work, 16, "ms");
            yield return new($"{what}: memory allocated in a frame", meter.Bytes, 1024, "B");
        }
    }
}

/// <summary>Opens a dialog over the home screen and scrolls it to and fro.</summary>
internal sealed class Scroller : Component
{
    /// <summary>Opens in place of the home screen, over a map of its own.</summary>
    public const string Trail = "Main_Orvane_Treasure_Dialog";

    private const int Level = 200, Speed = 1500;
    private ScrollView? view;
    private int way = 1;
    private long lastFrame;

    public string Dialog { get; set; } = "";

    /// <summary>Milliseconds.</summary>
    public double Opening { get; private set; }

    protected override void OnFrame()
    {
        if (view is null)
        {
            if (ZGameRuntime.UserData is { } user && user.GetLevel() != Level)
            {
                user.SetFinishedLevel(Level - 1);
                user.SetLevel(Level);
                foreach (var item in ZTableManager.Instance.GetItem().entries)
                    ZWallet.Give(item.Id, 10, ResourceSlot.Debug);
            }
            // Whatever else there is to tell at home lies below the list.
            if (lastFrame == 0 && (Clock.Time < 8 || ZUIManager.Instance?.FindDialogByName("Main_Home_Dialog") is null))
                return;
            if ((view = Dialog == Trail ? ShowTrail() : ShowDialog()) is null)
                return;
            view.OnBeginDrag(new(default, default, view.Object));
            view.OnEndDrag(new(default, default, view.Object));
            Object.Add<Meter>();
            return;
        }
        var place = view.Horizontal ? view.Normalized.X : 1 - view.Normalized.Y;
        way = place >= 1 ? -1 : place <= 0 ? 1 : way;
        view.Velocity = view.Horizontal ? new(-way * Speed, 0) : new(0, way * Speed);
    }

    private ScrollView ShowDialog()
    {
        var begun = Stopwatch.GetTimestamp();
        var opened = ZUIManager.Instance.PushDialog(Dialog).Object.Below<ScrollView>().First();
        Opening = Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
        return opened;
    }

    // As the player does: the longest frame on the way is what he notices.
    private ScrollView? ShowTrail()
    {
        if (lastFrame == 0)
            ZEventManager.Instance.Send<ClickOrvaneTreasureIcon>();
        else
            Opening = Math.Max(Opening, Stopwatch.GetElapsedTime(lastFrame).TotalMilliseconds);
        lastFrame = Stopwatch.GetTimestamp();
        return ZUIManager.Instance.FindDialogByName(Trail) is null ? null : Scene.Find("OrvaneTreasure")!.Below<ScrollView>().First();
    }
}
