using System.Runtime.CompilerServices;

namespace Orvane.Game.Tests;

/// <summary>
/// The real game, started for one test: without a window, on the game's content, with a data folder of its own.
/// <code>
/// using var game = new GameRun();
/// game.Until(() => Scene.Find("Main_Home_Dialog") is not null);
/// game.Tap("setting");
/// Assert.Empty(game.Errors);
/// </code>
/// </summary>
public sealed class GameRun : IDisposable
{
    private readonly TempFolder? _folder;

    /// <param name="scene">The first scene; none gives an empty one, for tests of single things.</param>
    /// <param name="content">Other content than the game's own.</param>
    /// <param name="data">The data folder of an earlier run, to go on with; it is left to the caller.</param>
    /// <param name="language">The machine's language, two letters.</param>
    public GameRun(string scene = "Splash", string? content = null, string? data = null, bool development = false, string language = "en")
    {
        _folder = data is null ? new TempFolder() : null;
        Data = data ?? _folder!.Path;
        // No test asks the world for anything; one that wants an answer gives it.
        NTP.ZNtpTimeManager.Reach = static (server, _) => throw new IOException(server + " is not asked in tests");
        Log.Written += Listen;
        // A test that failed before it had its game has left it running.
        HeadlessHost.Existing?.Dispose();
        Host = new HeadlessHost(new HostOptions(scene, content ?? Content, Data, development, language));
        // The same boards each time, whatever ran before and when.
        ZEraseRandom.Seed(1);
    }

    /// <summary>An empty scene in which a test makes its own objects.</summary>
    public static GameRun Empty(bool development = false) => new("", development: development);

    /// <summary>The folder "content" of the project.</summary>
    public static string Content { get; } = ContentFolder.Find();

    public HeadlessHost Host { get; }
    public string Data { get; }

    /// <summary>What the game has reported as gone wrong.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Runs frames until something holds; it must within the given number of them (60 a second).</summary>
    public void Until(Func<bool> condition, int frames = 3600, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var i = 0; !condition(); i++)
        {
            if (i == frames)
                throw new TimeoutException($"After {frames} frames still not: {what}\n{string.Join("\n", Errors)}");
            Host.Step();
        }
    }

    /// <summary>Lets time pass in long frames, while nobody looks.</summary>
    public void Wait(float seconds)
    {
        const float frame = 0.1f;
        for (var time = 0f; time < seconds; time += frame)
            Host.Step(frame);
    }

    /// <summary>Waits for an object of the name and taps it as a player would.</summary>
    public void Tap(string name, int frames = 600)
    {
        Until(() => Scene.Find(name) is not null, frames, $"an object \"{name}\" to tap");
        Host.Tap(name);
    }

    public void Dispose()
    {
        Host.Dispose();
        _folder?.Dispose();
    }

    private void Listen(string text, string stack, LogKind kind)
    {
        if (kind > LogKind.Warning)
            Errors.Add(text);
    }
}
