/*
 * Checks URLList, which holds several addresses under a name and keeps one of them in use. Next
 * moves on and tells the callback, while Save and Load carry the choice from one list to another
 * of the same name.
 */
namespace Orvane.Spare.Tests;

/// <summary>Several addresses of one server, of which one is in use.</summary>
public sealed class ServerListTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly List<string> _changes = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void After_the_last_address_comes_the_first()
    {
        var list = new URLList("server", ["a", "b", "c"], _changes.Add);
        list.SetUrl("b");
        Assert.True(list.Next());
        Assert.True(list.Next());
        // Only the moves made by Next are reported, not SetUrl("b"). From "b" they lead to "c" and
        // then round to "a".
        Assert.Equal((3, "c a"), (list.RetryCount, string.Join(' ', _changes)));
        // An address outside the list has no successor, so Next returns false.
        list.SetUrl("elsewhere");
        Assert.False(list.Next());
    }

    [Theory]
    [InlineData("b", "b")]
    [InlineData("gone", "a")]
    [InlineData("", "a")]
    public void The_stored_choice_counts_while_there_is_such_an_address(string stored, string used)
    {
        // A list with the same name stores its only address, which the second list then loads.
        // "gone" and the empty text are not among its addresses, so it falls back to "a".
        var former = new URLList("server", [stored], null);
        former.Save();
        var list = new URLList("server", ["a", "b"], null);
        list.Load();
        Assert.Equal(used, list.Url);
    }

    [Fact]
    public void The_games_own_server_has_one_address()
    {
        Assert.False(ZGameConfig.MainServerList.Next());
        Assert.Equal((1, ZGameConfig.MainServer), (ZGameConfig.MainServerList.RetryCount, ZGameConfig.MainServerList.Url));
    }
}
