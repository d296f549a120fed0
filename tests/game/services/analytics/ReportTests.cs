/*
 * Checks what the tracking code records: the file of a development run, the silence of a player's
 * run, and the behaviour when a provider or the file fails. The first test plays real levels
 * through Person, with End forcing the result of each, and compares the file with the expected
 * text. The others drive ZTrackingManager directly, with two small providers, one that throws and
 * one that remembers.
 */
using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>What a development run writes down about itself.</summary>
public sealed partial class ReportTests
{
    [Fact]
    public void A_run_tells_which_levels_were_won_and_lost_and_left()
    {
        using var data = new TempFolder();
        data.Write("store.json", """{"velmora_orvane_uuid":"testdevice"}""");
        using (var person = Person.At(8, data.Path, development: true))
        {
            // A win moves on and a loss repeats the level, so from 8 on these are 8 won, 9 lost, 9
            // won, 10 won and 11 lost; the Begin after the loop leaves 11 unfinished.
            bool[] wins = [true, false, true, true, false];
            foreach (var win in wins)
                End(person, win);
            Begin(person);
            Assert.Empty(person.Game.Errors);
        }
        // The block above has ended the run, so the file is complete. In the expected text start_9
        // and start_11 occur once although both levels are begun twice, and an energy cost stands
        // only in the attempts that are won. ChanceAndTime drops whole "add" lines, which depend
        // on luck, and cuts the time from the rest: {"time":"...","event":"run" becomes
        // {"event":"run".
        Assert.Equal("""
            {"event":"run","version":"1.0.3","level":8,"device":"testdevice"}
            {"event":"complete_loading"}
            {"event":"start_8"}
            {"event":"level","state":"Start","level":8,"booster":false,"shuffles":0}
            {"event":"cost","currency":"ENERGY","item":"3","amount":5,"slot":"EnterLevel"}
            {"event":"level","state":"Complete","level":8,"booster":false,"shuffles":0}
            {"event":"end_8"}
            {"event":"start_9"}
            {"event":"level","state":"Start","level":9,"booster":false,"shuffles":0}
            {"event":"level","state":"Failed","level":9,"booster":false,"shuffles":0}
            {"event":"level","state":"Start","level":9,"booster":false,"shuffles":0}
            {"event":"cost","currency":"ENERGY","item":"3","amount":5,"slot":"EnterLevel"}
            {"event":"level","state":"Complete","level":9,"booster":false,"shuffles":0}
            {"event":"end_9"}
            {"event":"start_10"}
            {"event":"level","state":"Start","level":10,"booster":false,"shuffles":0}
            {"event":"cost","currency":"ENERGY","item":"3","amount":5,"slot":"EnterLevel"}
            {"event":"level","state":"Complete","level":10,"booster":false,"shuffles":0}
            {"event":"end_10"}
            {"event":"start_11"}
            {"event":"level","state":"Start","level":11,"booster":false,"shuffles":0}
            {"event":"level","state":"Failed","level":11,"booster":false,"shuffles":0}
            {"event":"level","state":"Start","level":11,"booster":false,"shuffles":0}
            {"event":"pause"}

            """, ChanceAndTime().Replace(File.ReadAllText(Path.Combine(data.Path, ZTrackingProviderFile.FileName)), ""));
    }

    /// <summary>
    /// A funnel step counts as told once a provider has taken it. With no provider, or with one
    /// that throws, the call returns false and the step stays open, so it can still be sent later;
    /// after a success the same step gives false again.
    /// </summary>
    [Fact]
    public void A_players_run_writes_nothing_and_keeps_a_newcomers_steps_for_later()
    {
        using var game = GameRun.Empty();
        ZTrackingManager.Instance.Init();
        Assert.False(ZTrackingManager.Instance.LogFunnelEvent("step"));
        Assert.False(File.Exists(Path.Combine(game.Data, ZTrackingProviderFile.FileName)));

        ZTrackingManager.Instance.AddProvider<Broken>();
        Assert.False(ZTrackingManager.Instance.LogFunnelEvent("step"));
        var heard = ZTrackingManager.Instance.AddProvider<Listening>().Heard;
        // Broken is still registered and throws here too, yet that must not keep the step from
        // Listening.
        Assert.True(ZTrackingManager.Instance.LogFunnelEvent("step"));
        Assert.False(ZTrackingManager.Instance.LogFunnelEvent("step"));
        Assert.Equal(["step"], heard);
    }

    [Fact]
    public void A_file_that_cant_be_written_is_told_once()
    {
        using var game = GameRun.Empty(development: true);
        // A directory with the file's name makes the writing fail without any need for special
        // file permissions.
        Directory.CreateDirectory(Path.Combine(game.Data, ZTrackingProviderFile.FileName));
        ZQualityHelper.enableAnalytics = true;
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameRuntime.UserData = new ZUserData();
        ZTrackingManager.Instance.Init();
        ZTrackingManager.Instance.LogEvent("one");
        ZTrackingManager.Instance.LogEvent("two");
        // Two events have failed by now, but one error is expected, so a lasting fault does not
        // flood the log.
        Assert.Contains("can't be written", Assert.Single(game.Errors));
    }

    /// <summary>When it was, and what a level happened to bring.</summary>
    [GeneratedRegex("""\{"time":"[^"]+","event":"add".*\n|(?<=\{)"time":"[^"]+",""")]
    private static partial Regex ChanceAndTime();

    private static void Begin(Person person)
    {
        person.PlayUntil(() => ZEraseManager.Instance.IsInM3());
        person.WaitUntil(() => person.IsReady);
    }

    /// <summary>Ends the next level with one move.</summary>
    private static void End(Person person, bool wins)
    {
        Begin(person);
        var play = ZEraseManager.Instance.eraseController!.eraseRuntime;
        // Leaves a single move: with 20 left, 19 are spent.
        play.CostMoveOrTime(play.moveLeft - 1);
        // One point below the target, so a last move that scores at all wins. For a loss the score
        // stays untouched, and the level runs out of moves short of its goal.
        if (wins)
            play.goal.levelScore = play.goal.targetLevelScore - 1;
        // The old runtime object is replaced or gone once the level is over; a missing controller
        // gives null, which also differs from it.
        person.PlayUntil(() => ZEraseManager.Instance.eraseController?.eraseRuntime != play);
    }

    private sealed class Broken : ZTrackingProvider
    {
        public override string Name => "broken";
        public override void Init() { }
        public override void LogEvent(string name) => throw new IOException("no service");
    }

    private sealed class Listening : ZTrackingProvider
    {
        public List<string> Heard { get; } = [];
        public override string Name => "listening";
        public override void Init() { }
        public override void LogEvent(string name) => Heard.Add(name);
    }
}
