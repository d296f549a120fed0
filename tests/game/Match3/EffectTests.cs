namespace Orvane.Game.Tests.Match3;

/// <summary>Boards played with all their effects.</summary>
public class EffectTests
{
    // The longest effects, those of a felled nest among them, are over by then.
    private const float Aftermath = 3.2f;

    /// <summary>Random moves on boards with everything that can stand on one; whatever the frame rate, each piece ends with its one view on its cell.</summary>
    [Theory]
    [InlineData(30, 100)]
    [InlineData(60, 200)]
    [InlineData(144, 300)]
    public void After_each_chain_the_screen_shows_the_board(int frameRate, int seed)
    {
        for (var game = seed; game < seed + 4; game++)
        {
            using var board = new PlayedBoard(frameRate, () => RandomPages.Make(game), game);
            var random = new Random(game);
            for (var move = 0; move < 4 && board.Won == null && !board.IsBonusOffered; move++)
            {
                board.Play(Aftermath);
                BoardViews.AssertAtRest(board.Map, board.Board);
                Assert.Empty(board.Game.Errors);
                var hints = board.Map.GetAllHintMoves();
                var hint = hints[random.Next(hints.Count)];
                Assert.True(hint.cos.Count == 1 && hint.patternName == PatternName.NONE ? board.Flow.DoubleTap(hint.cos[0]) : board.Flow.Swap(hint.from, hint.to));
                board.Settle();
            }
        }
    }
}
