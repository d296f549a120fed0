/*
 * Builds a crowded scene in a real window and tells how long its frames take and how much they
 * allocate. Measure adds a Meter to the finished scene and then calls Loop, which returns once the
 * Meter has asked the host to quit; only then are its figures complete. The Meter goes through
 * three stages by counting frames: warming up, frames in rhythm, frames without a wait. Other
 * benchmarks add the same Meter to an object of theirs.
 */
using System.Diagnostics;
using Orvane.Desktop;
using SkiaSharp;

namespace Orvane.Benchmarks;

/// <summary>A busy picture in a real window: 600 turning sprites in 40 pictures, 80 outlined texts, 300 particles.</summary>
internal static class FrameBench
{
    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        using var host = new DesktopHost(new HostOptions("", folder.Path, folder.Path));
        host.SetWindow(1280, 720);
        BuildScene();
        var meter = new SceneObject("meter").Add<Meter>();
        host.Loop();
        return
        [
            new("median frame, at 60 a second", meter.Median, 17, "ms"),
            new("99 of 100 frames", meter.NinetyNine, 25, "ms"),
            new("work in a frame", meter.Work, 16, "ms"),
            new("memory allocated in a frame", meter.Bytes, 1024, "B"),
        ];
    }

    private static void BuildScene()
    {
        var pictures = Enumerable.Range(0, 40).Select(Picture).ToArray();
        for (var i = 0; i < 600; i++)
        {
            var piece = new SceneObject("piece");
            // Thirty columns and twenty rows: piece 37 stands in column 7 of row 1, at (-900 +
            // 434, -480 + 50) = (-466, -430).
            piece.Node.Position = new(-900 + i % 30 * 62, -480 + i / 30 * 50, 0);
            piece.Add<SpriteView>().Sprite = pictures[i % pictures.Length];
            piece.Add<Turning>();
        }
        var canvas = new SceneObject("Canvas", null, rect: true);
        ((RectNode)canvas.Node).Size = new(1920, 1080);
        canvas.Add<Canvas>();
        for (var i = 0; i < 80; i++)
        {
            var text = new SceneObject("text", canvas, rect: true);
            ((RectNode)text.Node).AnchoredPosition = new(-840 + i % 8 * 240, -480 + i / 8 * 106);
            text.Add<Label>().Text = $"Text {i} 文字";
            text.Add<Outline>();
        }
        for (var i = 0; i < 3; i++)
        {
            var sparks = new SceneObject("sparks", canvas, rect: true);
            ((RectNode)sparks.Node).AnchoredPosition = new(-600 + i * 600, 0);
            var view = sparks.Add<ParticleView>();
            (view.Rate, view.Loop, view.Lifetime, view.Speed) = (100, true, new(1, 1), new(100, 500));
        }
    }

    private static Sprite Picture(int i)
    {
        using var surface = SKSurface.Create(new SKImageInfo(104, 104));
        // Forty pictures, nine degrees of hue apart, from 0 to 351, so that no two share a colour.
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.FromHsv(i * 9, 70, 95) };
        surface.Canvas.DrawCircle(52, 52, 48, paint);
        return new Sprite(new Texture(surface.Snapshot()), new(0, 0, 104, 104), new(0.5f), 1);
    }
}

internal sealed class Turning : Component
{
    protected override void OnFrame() => Node.LocalAngle += Clock.Delta * 90;
}

/// <summary>Lets the game warm up, takes the times of some hundred frames, once in rhythm and once without a wait, and
/// ends the run.</summary>
internal sealed class Meter : Component
{
    /// <summary>
    /// With 600 frames each, 121 to 720 are taken in rhythm and 722 to 1321 without a wait.
    /// </summary>
    private const int WarmUp = 120, MostFrames = 1800;
    /// <summary>
    /// Room is made beforehand: a list that grew while the paced frames run would count as memory
    /// of the game. More than MostFrames would bring that back.
    /// </summary>
    private readonly List<double> paced = new(MostFrames), free = new(MostFrames);
    private int frame;
    private long last, bytes;

    public double Median => At(paced, 0.5);
    public double NinetyNine => At(paced, 0.99);
    public double Work => At(free, 0.5);
    public double Bytes { get; private set; }

    /// <summary>How many are measured, each time.</summary>
    public int Frames { get; set; } = 600;

    /// <summary>Memory that only the measuring allocates, as a player who looks for a move.</summary>
    public long OwnBytes { get; set; }

    protected override void OnFrame()
    {
        var now = Stopwatch.GetTimestamp();
        // In the first frame last is still 0 and the result means nothing; the warm-up drops it.
        var passed = Stopwatch.GetElapsedTime(last, now).TotalMilliseconds;
        last = now;
        frame++;
        if (frame == WarmUp)
            bytes = GC.GetTotalAllocatedBytes() - OwnBytes;
        else if (frame > WarmUp && frame <= WarmUp + Frames)
            paced.Add(passed);
        // The memory is read before the mode changes, so it covers the paced frames alone. Frame
        // 721 goes into neither list, as the change falls into its time.
        if (frame == WarmUp + Frames)
        {
            // OwnBytes is taken off at both ends, so only what was added to it between them is
            // left out.
            Bytes = (double)(GC.GetTotalAllocatedBytes() - OwnBytes - bytes) / Frames;
            ((DesktopHost)Host.Current).DrawsAll = true;
            Host.Current.Paced = false;
        }
        else if (frame > WarmUp + Frames + 1)
            free.Add(passed);
        if (free.Count == Frames)
            Host.Current.Quit();
    }

    /// <summary>
    /// Sorts a copy and cuts the index down: of 600 times, 0.99 gives 599 × 0.99 = 593.01, thus
    /// index 593. An empty list throws.
    /// </summary>
    private static double At(List<double> times, double share) => times.Order().ElementAt((int)((times.Count - 1) * share));
}
