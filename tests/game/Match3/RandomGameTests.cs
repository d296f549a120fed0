/*
 * Plays 300 made-up boards from start to end and fails with the seed, the move count and a drawing
 * of the first one that goes wrong.
 */
namespace Orvane.Game.Tests.Match3;

public class RandomGameTests
{
    private const int Games = 300;

    [Fact]
    public void Boards_with_everything_on_them_are_played_to_their_end()
    {
        RuleTables.Load();
        var errors = new List<string>();
        void Listen(string text, string stack, LogKind kind)
        {
            if (kind > LogKind.Warning)
                errors.Add(text + stack);
        }
        Log.Written += Listen;
        for (var seed = 0; seed < Games; seed++)
        {
            ZEraseRandom.Seed(seed);
            var game = new RandomGame(RandomPages.Make(seed), seed);
            // A fault that the game reports itself comes first; otherwise the earliest logged
            // message above a warning counts.
            var fault = game.Play() ?? errors.FirstOrDefault();
            Assert.True(fault == null, $"game {seed}, move {game.moves}: {fault}\n{Boards.Draw(game.eraseMap)}");
        }
        Log.Written -= Listen;
    }
}
