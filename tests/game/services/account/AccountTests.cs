/*
 * Checks how ZAccountManager decides between the save on this device and the one from the server,
 * and how the player's own choice gets back to it. The constructor makes a local save owned by
 * "me" in ZGameRuntime.UserData, and the tests set a second ZUserData against it. Decisions are
 * observed through events, so listeners must be in place before the comparison starts.
 */
using System.Text.Json.Nodes;

namespace Orvane.Game.Tests;

/// <summary>Two copies of one player's save, and which of them counts.</summary>
public sealed class AccountTests : IDisposable
{
    private readonly GameRun _game = new("");

    public AccountTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameRuntime.UserData = new ZUserData();
        ZGameRuntime.UserData.SetUserId("me");
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("another", 5, 1, 0, "load UseServer False")] // another player's save is never merged
    [InlineData("me", 5, 5, 0, "load UseLocal False")]
    [InlineData("me", 5, 5, 3, "load UseServer False")] // only the other device has gone on
    [InlineData("me", 6, 5, 3, "ask, load UseLocal True")] // both have: the player decides
    public void The_newer_copy_counts_and_the_player_decides_between_two(string owner, int here, int knownThere, int onAnotherDevice, string expected)
    {
        var local = ZGameRuntime.UserData;
        var server = new ZUserData();
        server.SetUserId(owner);
        // A version map holds one counter per device. With 6 here against 5 there, and 3 from a
        // device unknown here, both sides hold something the other lacks, which makes a conflict;
        // 5 against 5 with that same 3 simply takes the server's copy.
        local.versionMap.FromJson(new JsonObject { [local.GetClientId()] = here });
        server.versionMap.FromJson(new JsonObject { [local.GetClientId()] = knownThere, ["another device"] = onAnotherDevice });
        var seen = new List<string>();
        ZEventManager.Instance.Listen<UserLoadRemote>(e => seen.Add($"load {e.userChoice} {e.isConflict}"));
        Action<ZUserVersionMap.RecordMergeResult>? choose = null;
        ZEventManager.Instance.Listen<UserProfilesMergeConflict>(e =>
        {
            seen.Add("ask");
            choose = e.callback;
        });

        ZAccountManager.Instance.userDataServer = server;
        ZAccountManager.Instance.DiffLocalRemoteData(default, false);
        // In a conflict nothing may be loaded until the callback is called, so "ask" has to stand
        // alone at this point.
        if (choose is not null)
            Assert.Equal(["ask"], seen);
        choose?.Invoke(ZUserVersionMap.RecordMergeResult.UseLocal);
        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Theory]
    [InlineData("panel/useLocal", ZUserVersionMap.RecordMergeResult.UseLocal)]
    [InlineData("panel/useServer", ZUserVersionMap.RecordMergeResult.UseServer)]
    [InlineData("panel/close", ZUserVersionMap.RecordMergeResult.None)] // nothing is chosen: all stays as it is
    public void The_player_is_shown_both_and_picks_one(string button, ZUserVersionMap.RecordMergeResult choice)
    {
        ZStage.Show("UI/Common/GreenButton");
        new SceneObject("logic").Add<ZLoginLogic>();
        var server = new ZUserData();
        // The level is set in the server's copy alone, so "Level 57" on the dialog's server side
        // proves that the two are not mixed up.
        server.SetLevel(57);
        var answers = new List<ZUserVersionMap.RecordMergeResult>();
        ZEventManager.Instance.Send(UserProfilesMergeConflict.Create(ZGameRuntime.UserData, server, answers.Add));
        // The dialog needs this time to open; without it GetTop may have nothing to return.
        _game.Host.Play(1);
        var dialog = ZUIManager.Instance.GetTop()!;
        Assert.Equal("Level 57", dialog.Node.Find("panel/server/level")!.Object.Get<Label>()!.Text);
        Assert.True(ZAccountManager.Instance.IsDataUnstable);
        var place = dialog.Node.Find(button)!.Position;
        // Taps are shifted by 960 and 540 from node positions, so a button at 0, 0 is tapped at
        // 960, 540.
        _game.Host.Tap(new Vector2(place.X + 960, place.Y + 540));
        _game.Host.Play(1);
        Assert.Equal([choice], answers);
        Assert.False(ZAccountManager.Instance.IsDataUnstable);
    }

    [Fact]
    public void A_copy_that_was_cut_short_is_refused()
    {
        var accounts = ZAccountManager.Instance;
        var save = (JsonObject)ZGameRuntime.UserData.ToJson().DeepClone();
        // The end mark tells a whole save from a partial one. Without it nothing is taken over,
        // whereas null counts as having no save yet and yields a new one for the given user.
        save.Remove("_completeEnd");
        Assert.False(accounts.ParseServerFile(save, "me"));
        Assert.Null(accounts.userDataServer);
        Assert.True(accounts.ParseServerFile(null, "me"));
        Assert.Equal("me", accounts.userDataServer?.GetUserId());
    }
}
