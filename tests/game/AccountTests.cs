/*
 * Sets up a local and a server save with chosen version counts and checks which of them the
 * account manager picks. The manager answers through events: one names the copy to load, the other
 * asks the player and carries the callback for the answer. The constructor puts a fresh user into
 * the shared runtime, and the empty game must exist before it loads the tables.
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

    /// <summary>
    /// The counts are this device's own, the same device's as the server knows it, and another
    /// device's that the local save lacks. In the last row 6 is ahead of 5 here and 3 is ahead of
    /// nothing there, so neither copy contains the other.
    /// </summary>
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
        // Until the player has answered, no load may have been announced.
        if (choose is not null)
            Assert.Equal(["ask"], seen);
        choose?.Invoke(ZUserVersionMap.RecordMergeResult.UseLocal);
        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Fact]
    public void A_copy_that_was_cut_short_is_refused()
    {
        var accounts = ZAccountManager.Instance;
        var save = (JsonObject)ZGameRuntime.UserData.ToJson().DeepClone();
        save.Remove("_completeEnd");
        Assert.False(accounts.ParseServerFile(save, "me"));
        Assert.Null(accounts.userDataServer);
        // No file at all is not a damaged one: it is accepted and gives a save that carries the id
        // asked for.
        Assert.True(accounts.ParseServerFile(null, "me"));
        Assert.Equal("me", accounts.userDataServer?.GetUserId());
    }
}
