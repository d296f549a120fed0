/*
 * Counts events by their bare names through an IDesignEvents service: labels, parameters and
 * values are dropped before they reach it. Init has to come first, as it decides from the quality
 * settings whether to report and starts the service only then. Events and errors alike go through
 * Report, which lets PreAction describe the player before the first of them is sent.
 */
namespace Orvane;

/// <summary>Reports events by their names alone. Small machines are spared it.</summary>
public sealed class ZTrackingProviderGameAnalytics(IDesignEvents service) : ZTrackingProvider
{
    private const int LevelsOfStep = 50;

    private bool _initedCustomId;

    public override string Name => service.Name;

    public override void Init()
    {
        _disable = !ZQualityHelper.enableAnalytics;
        if (_disable)
            return;
        service.Init();
        service.RefreshRemoteConfig();
    }

    public override void LogEvent(string name) => Report(() => service.AddDesignEvent(name));
    public override void LogEvent(string name, string label) => LogEvent(name);
    public override void LogEvent(string name, Dictionary<string, string> param) => LogEvent(name);
    public override void LogEvent(string name, Dictionary<string, string> param, int value) => LogEvent(name);
    public override void LogErrorEvent(string slot, string error) => Report(() => service.AddErrorEvent($"[{slot}]--{error}"));

    /// <summary>How far a player has come, in steps; "99" after the last level.</summary>
    public static string GetLevelStep(int level, int step) =>
        level == ZTableManager.Instance.GetLevel().entries[^1].Id ? "99" : (level / step).ToString();

    /// <summary>
    /// The call comes as a delegate so that the switch and the player's facts are dealt with before
    /// the service is touched.
    /// </summary>
    private void Report(Action report)
    {
        if (_disable)
            return;
        PreAction();
        report();
    }

    /// <summary>Who the player is, before the first report: the record isn't there any sooner.</summary>
    private void PreAction()
    {
        if (_initedCustomId)
            return;
        // Set before the calls, so the facts are sent at most once, even if one of them throws.
        _initedCustomId = true;
        service.SetCustomId(ZPlatformUtils.Instance.GetUUID());
        service.SetBuild(ZGameConfig.AppVersion);
        // Whole division: with steps of 50, level 49 gives "0" and level 120 gives "2".
        service.SetCustomDimension(1, GetLevelStep(ZGameRuntime.UserData.GetFinishedLevel(), LevelsOfStep));
        service.SetCustomDimension(2, ZGameConfig.BuildEnv);
        // Without a channel the third dimension stays unset.
        if (ZGameRuntime.gameChannel is { } channel)
            service.SetCustomDimension(3, channel.channel.ToString());
    }
}
