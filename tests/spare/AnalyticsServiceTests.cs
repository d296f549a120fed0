/*
 * Sends one fixed list of reports through two tracking providers and compares what arrives at the
 * services behind them. Names and Levels stand in for those services and write each call as a line
 * into a shared list, so the expected lists show both what is passed on and what is dropped. The
 * constructor supplies the tables, user data and device id that the reports draw on. Separate
 * tests cover the switch for analytics, steps that are reported once, and the grouping of players
 * by level.
 */
namespace Orvane.Spare.Tests;

/// <summary>What the game reports, as two services of different kinds get it.</summary>
public sealed class AnalyticsServiceTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly List<string> _heard = [];

    public AnalyticsServiceTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameRuntime.UserData = new ZUserData();
        // This is the id that the first provider hands on, seen as "id device" in its list.
        KeyValueStore.Set("velmora_orvane_uuid", "device");
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_service_gets_what_it_can_use()
    {
        // A switch shared by the whole game, so each test that depends on it sets it for itself.
        ZQualityHelper.enableAnalytics = true;
        ReportAll(new ZTrackingProviderGameAnalytics(new Names(_heard)));
        // This service takes bare names: label, parameters and value are dropped, and progress,
        // level and pauses leave no line. An error is joined from its two parts.
        Assert.Equal(["init", "refresh", "id device", "build " + ZGameConfig.AppVersion, "1 0", "2 production", "a", "b", "c", "d", "error [slot]--text"], _heard);
        // Both services write into the same list, so it is emptied between them.
        _heard.Clear();
        ReportAll(new ZTrackingProviderUMeng(new Levels(_heard), "key"));
        // Here labels, parameters and values arrive, but the error leaves no line. A failed level
        // gives two lines, an event and the level's own failure.
        Assert.Equal(["start key", "a", "b label", "c 1", "d 1 5", "start level7", "Level_Failed level7", "fail level7", "finish level7", "level 8", "paused", "resumed"], _heard);
    }

    [Fact]
    public void A_small_machine_is_spared_the_first_and_a_newcomers_step_stays_for_later()
    {
        ZQualityHelper.enableAnalytics = false;
        ReportAll(new ZTrackingProviderGameAnalytics(new Names(_heard)));
        // With the switch off not even the start gets through to this service.
        Assert.Empty(_heard);
        // No provider has been added, so the step isn't taken and doesn't count as reported. That
        // is why the same step succeeds once there is one, and is refused the time after.
        Assert.False(ZTrackingManager.Instance.LogFunnelEvent("step"));
        ZTrackingManager.Instance.AddProvider(new ZTrackingProviderUMeng(new Levels(_heard), ""));
        Assert.True(ZTrackingManager.Instance.LogFunnelEvent("step"));
        Assert.False(ZTrackingManager.Instance.LogFunnelEvent("step"));
    }

    [Fact]
    public void Players_are_told_apart_by_how_far_they_came()
    {
        var last = ZTableManager.Instance.GetLevel().entries[^1].Id;
        // Levels are grouped by whole fifties: 49 / 50 = 0, 50 / 50 = 1, 120 / 50 = 2. The last
        // level of the table stands apart as 99, whatever its number.
        Assert.Equal(["0", "1", "2", "99"], new[] { 49, 50, 120, last }.Select(static level => ZTrackingProviderGameAnalytics.GetLevelStep(level, 50)));
    }

    /// <summary>
    /// Both providers get the same calls in the same order, so their lists differ only by what each
    /// one passes on. A call added here changes the expected lists above.
    /// </summary>
    private static void ReportAll(ZTrackingProvider service)
    {
        var param = new Dictionary<string, string> { ["x"] = "y" };
        service.Init();
        service.LogEvent("a");
        service.LogEvent("b", "label");
        service.LogEvent("c", param);
        service.LogEvent("d", param, 5);
        service.LogErrorEvent("slot", "text");
        foreach (var state in new[] { ProgressState.Start, ProgressState.Failed, ProgressState.Complete })
            service.LogProgression(state, 7, false, 0);
        service.LevelUp(8);
        service.Pause(true);
        service.Pause(false);
    }

    private sealed class Names(List<string> heard) : IDesignEvents
    {
        public string Name => "names";
        public void Init() => heard.Add("init");
        public void RefreshRemoteConfig() => heard.Add("refresh");
        public void SetCustomId(string id) => heard.Add("id " + id);
        public void SetBuild(string version) => heard.Add("build " + version);
        public void SetCustomDimension(int number, string value) => heard.Add($"{number} {value}");
        public void AddDesignEvent(string name) => heard.Add(name);
        public void AddErrorEvent(string message) => heard.Add("error " + message);
    }

    /// <summary>
    /// Writes the number of parameters and not their content, so "c 1" means one entry and "d 1 5"
    /// one entry with the value 5.
    /// </summary>
    private sealed class Levels(List<string> heard) : ILevelEvents
    {
        public string Name => "levels";
        public void Start(string appKey, string channel) => heard.Add("start " + appKey);
        public void Event(string name) => heard.Add(name);
        public void Event(string name, string label) => heard.Add($"{name} {label}");
        public void Event(string name, Dictionary<string, string> param) => heard.Add($"{name} {param.Count}");
        public void Event(string name, Dictionary<string, string> param, int value) => heard.Add($"{name} {param.Count} {value}");
        public void SetUserLevel(int level) => heard.Add("level " + level);
        public void StartLevel(string label) => heard.Add("start " + label);
        public void FailLevel(string label) => heard.Add("fail " + label);
        public void FinishLevel(string label) => heard.Add("finish " + label);
        public void Pause() => heard.Add("paused");
        public void Resume() => heard.Add("resumed");
    }
}
