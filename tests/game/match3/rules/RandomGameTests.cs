/*
 * Plays seeded random games through RandomGame.Play and checks that no seed reports a fault and
 * that two runs of a seed leave equal traces.
 */
namespace Orvane.Game.Tests;

/// <summary>Random moves on random boards with everything that can stand on one.</summary>
public class RandomGameTests
{
    private const int Games = 200;

    public RandomGameTests() => GameTables.Load();

    [Fact]
    public void Every_chain_ends_and_leaves_the_board_in_order()
    {
        for (var seed = 0; seed < Games; seed++)
        {
            // Null means that the game passed; otherwise the message shows the fault above the
            // drawn board.
            var fault = RandomGame.Play(seed, out var game);
            Assert.True(fault is null, $"{fault}\n{Boards.Draw(game.eraseMap)}");
        }
    }

    [Fact]
    public void The_same_seed_and_moves_give_the_same_board_tick_for_tick()
    {
        for (var seed = 1000; seed < 1005; seed++)
        {
            RandomGame.Play(seed, out var first);
            RandomGame.Play(seed, out var second);
            Assert.Equal(first.trace, second.trace);
        }
    }
}
