namespace Orvane.Game.Tests;

/// <summary>Which levels the treasure trail borrows, and how much it eases them.</summary>
public sealed class TreasureLevelTests
{
    // From the trail's own level to the end of the game; the targets are those that the levels before have brought.
    [Theory]
    [InlineData(45)]
    [InlineData(70)]
    [InlineData(110)]
    [InlineData(200)]
    public void Every_step_has_a_level_of_its_own(int playerLevel)
    {
        using var game = GameRun.Empty();
        var known = Targets(playerLevel);
        var taken = new List<int>();
        for (var step = 1; step <= 15; step++)
            taken.Add(ZTreasureLevels.Draw(step, playerLevel, taken, known.Contains));
        Assert.Equal(15, taken.Distinct().Count());
        Assert.All(taken, level => Assert.True(level >= 15 && level % 10 != 0, $"level {level} is easy or for coins"));
    }

    [Fact]
    public void Who_knows_no_targets_walks_all_the_same()
    {
        using var game = GameRun.Empty();
        GameTables.Load();
        Assert.InRange(ZTreasureLevels.Draw(1, 45, [], _ => false), 15, 200);
    }

    // Nine levels by their share of wins: the first third for easy steps, the last for hard ones.
    [Theory]
    [InlineData(4, 101, 103)]
    [InlineData(5, 104, 106)]
    [InlineData(6, 107, 109)]
    public void The_harder_the_step_the_harder_the_level(int step, int from, int to)
    {
        using var game = GameRun.Empty();
        try
        {
            ZTableManager.Instance.LoadOneTable("level", "[" + string.Join(',', Enumerable.Range(101, 9).Select(id =>
                $$"""{"id":{{id}},"target_1":"SAND","target_2":"JAM","min_level":1,"pass_rate":"0.{{170 - id}}","target_level_1":1,"target_level_2":1}""")) + "]");
            for (var i = 0; i < 20; i++)
            {
                game.Host.Step(0.0137f);
                Assert.InRange(ZTreasureLevels.Draw(step, 50, [], _ => true), from, to);
            }
        }
        finally
        {
            ZTableManager.Instance.LoadTables("Tables/0");
        }
    }

    [Theory]
    // A level no harder than the player's own is played as it is.
    [InlineData(4, 3, 1, 0, 0, -1)]
    [InlineData(1, 4, 2, 0, 0, 0.53f)]
    [InlineData(1, 4, 3, 0, 0, 0.58f)]
    [InlineData(2, 3, 1, 2, 0, 0.65f)]
    // Each attempt after three failures is easier than the last.
    [InlineData(4, 3, 1, 3, -1, 0.6f)]
    [InlineData(4, 3, 1, 4, 0.6f, 0.5f)]
    [InlineData(4, 3, 1, 5, 0.5f, 0.45f)]
    public void Hard_levels_are_eased(int player, int level, int step, int failures, float before, float rate) =>
        Assert.Equal(rate, ZEraseTreasureLogic.GetLevelProtectRate(player, level, step, failures, before), 0.0001f);

    private static HashSet<string> Targets(int playerLevel)
    {
        GameTables.Load();
        return [.. ZTableManager.Instance.GetLevel().entries.Where(row => row.Id < playerLevel)
            .SelectMany(row => new[] { row.GetTargetByIndex(0), row.GetTargetByIndex(1) }).Where(target => target != "")];
    }
}
