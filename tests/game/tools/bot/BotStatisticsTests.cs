/*
 * Made-up game results go into the statistics classes, and the figures that come out are compared
 * with ones worked out by hand. Won and Lost build these results with a target score of 1000, so a
 * test states only the moves left or the score reached. The last test plays real games instead and
 * holds the editor's BotConditions against JudgedGame.
 */
using ZMatch3Editor;

namespace Orvane.Game.Tests;

public class BotStatisticsTests
{
    [Fact]
    public void Losses_are_told_by_their_streaks_and_by_what_they_lacked()
    {
        var info = new ZAIInfoNormal(new());
        info.LoadInfo([Won(4), Lost(900), Lost(700), Won(2), Lost(1000)]);
        Assert.Equal((5, 2, 40f, 3f, 1f), (info.runCount, info.winCount, info.winRate, info.leftMoveAvg, info.leftMoveDxd));
        // Counting the losses before each win and after the last gives streaks of 0, 2 and 1.
        // Their mean is 1 and their variance (1 + 1 + 0) / 3.
        Assert.Equal(2f / 3, info.consLoseDxd, 0.0001f);

        info = new(new());
        info.LoadInfo([Won(4), Won(4), Lost(900), Lost(700)]);
        // The two losses lack 100 and 300 points, 200 on average, which is 20% of 1000.
        Assert.Equal("200(20.00%)\n", info.missScoreMsg);
    }

    [Fact]
    public void A_run_without_losses_or_without_games_says_no_more_than_it_knows()
    {
        var info = new ZAIInfoNormal(new());
        info.LoadInfo([Won(3)]);
        Assert.Null(info.missScoreMsg);
        Assert.DoesNotContain(info.lines, line => line.Contains("streaks"));
        info = new(new());
        info.LoadInfo([]);
        Assert.Contains("Won: 0.00%", info.lines);
        // There is nothing to compare here: it is enough that no games at all cause no exception.
        new ZAIInfoMove(1000, 50).LoadInfo([]);
    }

    [Theory]
    [InlineData(50, 30)]
    [InlineData(100, 40)]
    [InlineData(150, 40)]
    [InlineData(-5, 30)]
    public void The_recommended_moves_let_the_wanted_share_pass(int rate, int moves)
    {
        var info = new ZAIInfoMove(1000, rate);
        // Out of 1000 moves these games used 10, 20, 30, 40, 50 and 60. At a rate of 50 the answer
        // is 30, which three of the six games kept to.
        info.LoadInfo([Won(990), Won(980), Won(970), Won(960), Won(950), Won(940)]);
        Assert.Equal(moves, info.recommondMove);
        Assert.Equal((60f, 10f, 35f), (info.moveMax, info.moveMin, info.moveAvg));
    }

    [Fact]
    public void The_editor_judges_as_the_command_line_does()
    {
        GameTables.Load();
        var page = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(GameRun.Content, "Resources", "Levels", "45.json")));
        var conditions = new BotConditions(BotConditions.LevelOf("45.json"), -1, []);
        var last = GameTables.Loaded.GetLevel().entries[^1].Id;
        // The number is read from the start of the file's name, and a name without one counts as
        // the last level of the table.
        Assert.Equal((45, 45, last), (conditions.Level, BotConditions.LevelOf("45_booster.json"), BotConditions.LevelOf("new.json")));
        for (var game = 0; game < 15; game++)
            Assert.Equal(JudgedGame.Play(page, 45, isCareless: false, seed: 1, game).IsWon, conditions.Play(page, game, false, default).isSuccess);
    }

    private static BotResult Won(float left) => new(true, true, left, 0, 0, 1000, 1000);
    private static BotResult Lost(int score) => new(false, true, 0, 0, 0, 1000, score);
}
