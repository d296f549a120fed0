/*
 * Checks the levels in the game's content folder: the rules of ZLevelCheck, bot games, table rows
 * and the opening lessons. These tests read through one shared LevelFiles and need the tables that
 * the constructor loads. The bot test plays ten games of each level in a batch and finds the
 * results of a level by their index. The test of FindFaults builds a small broken content folder
 * of its own instead.
 */
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>The levels that come with the game.</summary>
public class LevelTests
{
    private static readonly LevelFiles files = new(GameRun.Content);

    public LevelTests() => GameTables.Load();

    [Fact]
    public void Every_level_obeys_the_rules_and_two_players_end_their_games_of_it()
    {
        const int Games = 10;
        var levels = files.Choose(["all"]).ConvertAll(level => (level.Name, level.Number, Page: files.Read(level.Name)));
        Assert.All(levels, level => Assert.Empty(ZLevelCheck.Faults(level.Page)));

        // One running number covers all games: number / 10 is the level and number % 10 its game,
        // so job 23 is game 3 of the third level. The slice below relies on the results keeping
        // this order.
        using var batch = new BotBatch<JudgedResult>(levels.Count * Games, BotThreads.All, files.Timing,
            (game, cancel) => Play(levels[game / Games], game % Games, cancel));
        var results = batch.Wait();

        for (var i = 0; i < levels.Count; i++)
        {
            var played = results[(i * Games)..((i + 1) * Games)];
            // Each of the ten games must end, but one win is enough. Without any, games 10 to 69
            // are played here one after another until the first win.
            Assert.True(played.All(game => game.IsEnded), $"{levels[i].Name} never ends");
            // The hard ones take a few games more.
            Assert.True(played.Any(game => game.IsWon) || Enumerable.Range(Games, 60).Any(game => Play(levels[i], game).IsWon), $"{levels[i].Name} was never won");
        }
    }

    /// <summary>
    /// Odd games get the careless player. The seed is fixed, so the game number is what tells the
    /// games of a level apart.
    /// </summary>
    private static JudgedResult Play((string Name, int Number, ZEraseMapData Page) level, int game, CancellationToken cancel = default) =>
        JudgedGame.Play(level.Page, level.Number, isCareless: game % 2 == 1, seed: 1, game, cancel);

    [Fact]
    public void The_check_names_broken_levels_and_files_without_a_row()
    {
        using var content = new TempFolder();
        var levels = Directory.CreateDirectory(Path.Combine(content.Path, "Resources", "Levels")).FullName;
        Directory.CreateSymbolicLink(Path.Combine(content.Path, "Resources", "Tables"), Path.Combine(GameRun.Content, "Resources", "Tables"));
        File.Copy(Path.Combine(GameRun.Content, "Resources", "Levels", "3.json"), Path.Combine(levels, "3.json"));
        // The first pebbles, before they are taught.
        File.Copy(Path.Combine(levels, "3.json"), Path.Combine(levels, "2.json"));
        content.Write("Resources/Levels/new.json", "{\"width\": 40}");
        content.Write("Resources/Levels/4.json", "{\"width\":");
        var faults = new LevelFiles(content.Path).FindFaults().ToList();
        // Of the fault in 4.json only the first 8 characters, the file name with its colon, are
        // compared; the rest describes the broken text.
        Assert.Equal(["4.json: ", "new.json has no row in the table \"level\"", "new.json: the board is 40 x 9, the editor holds 11 x 9",
            "2.json: BALLOON is new in level 2, and its row has min_level 0"],
            faults.Select(fault => fault.StartsWith('4') ? fault[..8] : fault));
    }

    [Fact]
    public void Where_a_booster_is_met_both_files_ask_for_the_same()
    {
        foreach (var row in ZTableManager.Instance.GetLevel().entries)
        {
            // A row with one file has nothing to compare and passes.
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
            // Seeded before the map is built, because building it picks the random pieces.
            ZEraseRandom.Seed(seed);
            return new ZEraseMap(files.Read(name), null, true).GetAllHintMoves().Exists(hint => hint.patternName == lesson);
        });
        Assert.InRange(taught, 15, 20);
    }
}
