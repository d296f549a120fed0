/*
 * Checks the suffixes that ZCoinSounds hands out as time passes between coins.
 */
namespace Orvane.Game.Tests;

public sealed class CoinSoundTests
{
    [Fact]
    public void Coins_climb_while_they_come_quickly_and_those_of_one_moment_are_one()
    {
        using var game = GameRun.Empty();
        var coins = new ZCoinSounds();
        string After(float seconds)
        {
            if (seconds > 0)
                game.Host.Play(seconds);
            return coins.Next()["m3_target_collect".Length..];
        }
        // Gaps of 0.1, 0.2 and 1.4 seconds climb, a gap of 0 repeats the suffix and _6 is the
        // ceiling; after 1.6 seconds it starts over.
        Assert.Equal(["", "", "_2", "_3", "_3", "_4", "_5", "_6", "_6"], new[] { 0, 0, 0.1f, 1.4f, 0, 0.2f, 0.2f, 0.2f, 0.2f }.Select(After));
        Assert.Equal("", After(1.6f));
    }
}
