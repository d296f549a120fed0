/*
 * Hands events whole to an ILevelEvents service, each LogEvent overload to the Event of the same
 * shape, and turns progress states into the service's level calls. Init starts the service with
 * the key and the channel.
 */
namespace Orvane;

/// <summary>Reports events with all that they carry, and how each level ends.</summary>
public sealed class ZTrackingProviderUMeng(ILevelEvents service, string appKey) : ZTrackingProvider
{
    public override string Name => service.Name;

    public override void Init()
    {
        Log.Info($"{Name} starts");
        // With no channel the service gets an empty text instead of null.
        service.Start(appKey, ZGameRuntime.gameChannel?.channel.ToString() ?? "");
    }

    public override void LogEvent(string name) => service.Event(name);
    public override void LogEvent(string name, string label) => service.Event(name, label);
    public override void LogEvent(string name, Dictionary<string, string> param) => service.Event(name, param);
    public override void LogEvent(string name, Dictionary<string, string> param, int value) => service.Event(name, param, value);
    public override void LevelUp(int level) => service.SetUserLevel(level);

    public override void Pause(bool paused)
    {
        if (paused)
            service.Pause();
        else
            service.Resume();
    }

    /// <summary>
    /// Only the state and the level are reported; booster and shuffle count are left out.
    /// </summary>
    public override void LogProgression(ProgressState state, int level, bool useBooster, int shuffCount)
    {
        // Level 12 becomes "level12", the same for start and end, so both carry one name.
        var label = "level" + level;
        switch (state)
        {
            case ProgressState.Start:
                service.StartLevel(label);
                break;
            case ProgressState.Failed:
                // A failure is reported twice, as an event of its own and as the end of the level.
                LogEvent("Level_Failed", label);
                service.FailLevel(label);
                break;
            case ProgressState.Complete:
                service.FinishLevel(label);
                break;
        }
    }
}
