using ZMatch3Editor;

namespace Orvane.Game.Tests.Match3;

/// <summary>The levels that come with the game.</summary>
public class LevelTests
{
    private static readonly LevelFiles files = new(GameRun.Content);

    // Also asked for before any test has run.
    public static TheoryData<string> Names
    {
        get
        {
            GameTables.Load();
            return [.. ZTableManager.Instance.GetLevel().entries.SelectMany(files.Of)];
        }
    }

    public LevelTests() => GameTables.Load();

    [Theory, MemberData(nameof(Names))]
    public void Every_level_can_be_played_and_won(string name)
    {
        var page = files.Read(name);
        Assert.Empty(ZLevelCheck.Faults(page));
        var won = false;
        for (var seed = 0; seed < 20 && !won; seed++)
        {
            ZEraseRandom.Seed(seed);
            var game = new ZBotTask(page, null, null, false);
            game.Run();
            Assert.True(game.isEnded, $"{name} never ends");
            won = game.isSuccess;
        }
        Assert.True(won, $"{name} was never won");
    }

    [Fact]
    public void Where_a_booster_is_met_both_files_ask_for_the_same()
    {
        foreach (var row in ZTableManager.Instance.GetLevel().entries)
        {
            var names = files.Of(row).ToList();
            Assert.True(names.Count == 1 || ZLevelCheck.HaveSameTargets(files.Read(names[0]), files.Read(names[1])), row.LevelFile);
        }
    }

    // The pieces of the first move stand in the file, whatever chance puts around them.
    [Theory]
    [InlineData("1", PatternName.THREE)]
    [InlineData("2", PatternName.FOUR_ONE_LINE_H)]
    [InlineData("4", PatternName.L_STYLE)]
    [InlineData("6", PatternName.SQUARE)]
    [InlineData("8", PatternName.FIVE_ONE_LINE)]
    [InlineData("14", PatternName.SQUARE)]
    public void The_first_levels_open_with_the_move_that_they_teach(string name, PatternName lesson)
    {
        // A random piece beside it may make the shape larger now and then.
        var taught = Enumerable.Range(0, 20).Count(seed =>
        {
            ZEraseRandom.Seed(seed);
            return new ZEraseMap(files.Read(name), null, true).GetAllHintMoves().Exists(hint => hint.patternName == lesson);
        });
        Assert.InRange(taught, 15, 20);
    }
}
