/*
 * Writes the lifecycle hooks of components into one static list, so the order of calls between
 * several objects can be compared as a single string. Take returns that string and empties the
 * list, which outlives a single test because it is static.
 */
namespace Orvane.Engine.Tests;

/// <summary>Writes down every call of its life, with the name of its object.</summary>
public class Recorder : Component
{
    public static readonly List<string> Calls = [];

    [Authored] public string Mark { get; set; } = "";
    public Action<string>? Then { get; set; }

    public static string Take()
    {
        var calls = string.Join(' ', Calls);
        Calls.Clear();
        return calls;
    }

    protected void Note(string hook)
    {
        Calls.Add($"{Object.Name}{Mark}.{hook}");
        // Runs after the entry is written, so hooks set off by the callback are listed behind the
        // one that led to them.
        Then?.Invoke(hook);
    }

    protected override void OnCreate() => Note("create");
    protected override void OnEnable() => Note("enable");
    protected override void OnStart() => Note("start");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");
    protected override void OnPause(bool paused) => Note(paused ? "pause" : "resume");
    protected override void OnQuit() => Note("quit");
}

/// <summary>The same, and what repeats.</summary>
public sealed class BusyRecorder : Recorder
{
    protected override void OnFixedStep() => Note("fixed");
    protected override void OnFrame() => Note("frame");
    protected override void OnLateFrame() => Note("late");
}
