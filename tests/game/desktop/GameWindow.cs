using System.Diagnostics;
using SkiaSharp;

namespace Orvane.Game.Tests;

/// <summary>
/// The game as a player has it: started by ./play, in its window. The game of the test runs unseen beside it and is the
/// model: it tells where a button lies and how it looks, and mouse and keys wait until the window shows the same.
/// </summary>
internal sealed class GameWindow : IDisposable
{
    private const int Width = 1280, Height = 720;

    // How far colours may lie apart on average, of 255. The same screen stays below 2, any other one is above 15.
    private const double Tolerance = 5;

    private readonly GameRun _model;
    private readonly Process _game;
    private readonly List<string> _log = [];
    private readonly string _picture = Path.Combine(AppContext.BaseDirectory, TestContext.Current.TestMethod!.MethodName + ".png");
    private Deed? _last;
    private bool _closed;

    /// <param name="data">The player's folder.</param>
    /// <param name="arguments">What else ./play is told.</param>
    public GameWindow(GameRun model, string data, params string[] arguments)
    {
        _model = model;
        File.Delete(_picture);
        var play = new ProcessStartInfo(Path.Combine(GameRun.Content, "../play"), [.. arguments, "--data", data]) { RedirectStandardError = true };
        // Without a desktop's session nothing can be notified, here and in the model. Some systems start a bus where none is named.
        play.Environment.Remove("XDG_RUNTIME_DIR");
        play.Environment["DBUS_SESSION_BUS_ADDRESS"] = "disabled:";
        model.Host.HasNotices = false;
        _game = Process.Start(play)!;
        _game.ErrorDataReceived += (_, line) =>
        {
            lock (_log)
                _log.Add(line.Data ?? "");
        };
        _game.BeginErrorReadLine();
    }

    private string[] Log
    {
        get
        {
            lock (_log)
                return [.. _log];
        }
    }

    /// <summary>Presses the mouse at one place of the canvas and releases it at another.</summary>
    public void Touch(Vector2 from, Vector2 to)
    {
        var (start, end) = (Pixel(from), Pixel(to));
        // A pause after each, as the game looks only once a frame where the mouse is.
        Do(SKRectI.Create(start.X - 12, start.Y - 12, 24, 24),
            [.. Move(start), "mousedown", "1", "sleep", "0.1", .. Move(new((start.X + end.X) / 2, (start.Y + end.Y) / 2)), .. Move(end), "mouseup", "1"]);
    }

    /// <summary>Presses and releases the mouse within a moment, as a tap on a touchpad does.</summary>
    public void Tap(Vector2 at)
    {
        var place = Pixel(at);
        Do(SKRectI.Create(place.X - 12, place.Y - 12, 24, 24), [.. Move(place), "click", "1"]);
    }

    /// <summary>Presses a key. The whole window must look like the model before.</summary>
    public void Press(string key) => Do(SKRectI.Create(Width, Height), "key", key);

    /// <summary>Waits until the whole window looks like the model.</summary>
    public void Compare() => Do(SKRectI.Create(Width, Height));

    /// <summary>Closes the window, and waits for the game to end by itself.</summary>
    public void Close()
    {
        Send("key", "alt+F4");
        Assert.True(_game.WaitForExit(TimeSpan.FromMinutes(1)), "The game goes on without its window");
        // Until its last line has arrived.
        _game.WaitForExit();
        Assert.Equal(0, _game.ExitCode);
        Assert.DoesNotContain(Log, IsError);
        _closed = true;
    }

    /// <summary>Whoever hasn't closed it by now has failed, and is told what was on the screen.</summary>
    public void Dispose()
    {
        if (!_closed)
        {
            var expected = Path.ChangeExtension(_picture, "expected.png");
            using var model = _model.Host.Draw(Width, Height);
            File.WriteAllBytes(expected, model.ToPng());
            Look()?.Dispose();
            TestContext.Current.TestOutputHelper!.WriteLine($"On the screen: {(File.Exists(_picture) ? _picture : "nothing")}\nExpected:      {expected}\n{string.Join("\n", Log.TakeLast(12))}");
            _game.Kill(entireProcessTree: true);
        }
        _game.Dispose();
    }

    private void Do(SKRectI place, params string[] input)
    {
        var (waited, sinceLast) = (Stopwatch.StartNew(), Stopwatch.StartNew());
        Deed next;
        while (!IsDue(next = new(place, Model(), input)))
        {
            next.Model.Dispose();
            Assert.DoesNotContain(Log, IsError);
            Assert.False(_game.HasExited, "The game has ended");
            Assert.True(waited.Elapsed.TotalMinutes < 1, $"For a minute the window has looked otherwise than expected at {place}");
            // A dialog that is still opening takes no clicks: then all looks as before the last one.
            if (sinceLast.Elapsed.TotalSeconds > 5 && _last is { } last && IsDue(last))
            {
                Send(last.Input);
                sinceLast.Restart();
            }
            // What moves again and again, as a tutorial's hand, is soon at the same point in both.
            _model.Host.Play(0.3f);
        }
        Send(input);
        _last = next;
    }

    private SKBitmap Model()
    {
        using var picture = _model.Host.Draw(Width, Height);
        return SKBitmap.FromImage(picture.Picture);
    }

    private bool IsDue(Deed deed)
    {
        using var seen = Look();
        if (seen is null)
            return false;
        var (sum, count) = (0, 0);
        for (var y = Math.Max(0, deed.Place.Top); y < Math.Min(Height, deed.Place.Bottom); y += 2)
        {
            for (var x = Math.Max(0, deed.Place.Left); x < Math.Min(Width, deed.Place.Right); x += 2)
            {
                var (a, b) = (seen.GetPixel(x, y), deed.Model.GetPixel(x, y));
                sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
                count += 3;
            }
        }
        return sum < Tolerance * count;
    }

    /// <summary>What the window shows, if it is there.</summary>
    private SKBitmap? Look() =>
        Run("scrot", "--focused", "--overwrite", _picture) && SKBitmap.Decode(_picture) is { Width: Width, Height: Height } picture ? picture : null;

    private static SKPointI Pixel(Vector2 place) => new((int)(place.X * Width / 1920), Height - (int)(place.Y * Height / 1080));

    private static string[] Move(SKPointI to) => ["mousemove", "--window", "%1", $"{to.X}", $"{to.Y}", "sleep", "0.1"];

    private static void Send(params string[] input) => Run("xdotool", ["getactivewindow", .. input]);

    private static bool Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.WaitForExit();
        return process.ExitCode == 0;
    }

    private static bool IsError(string line) => line.Split(':')[0] is nameof(LogKind.Error) or nameof(LogKind.Exception) or nameof(LogKind.Assert);

    /// <summary>Something done with mouse or keys, and the place that must look like the model before it.</summary>
    private sealed record Deed(SKRectI Place, SKBitmap Model, string[] Input);
}
