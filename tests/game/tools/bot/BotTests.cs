/*
 * Whole games are played by bots on the shipped levels, on several threads through BotBatch and as
 * a full verdict through BotRun. The results must depend on level, seed and game number alone,
 * never on the number of threads, which is why outputs of different thread counts are compared as
 * text. Other tests cover how a batch ends early, by Dispose or by an exception, and how
 * LevelFiles turns a word into levels. The constructor loads the tables before each test.
 */
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>Games without a screen, many at once, and what they say about levels.</summary>
public class BotTests
{
    private static readonly ZSegmentConfig timing = new();

    public BotTests() => GameTables.Load();

    [Fact]
    public void Every_level_comes_out_the_same_on_one_thread_and_on_all()
    {
        var files = new LevelFiles(GameRun.Content);
        var levels = files.Choose(["all"]).ConvertAll(level => (level.Name, level.Number, Page: files.Read(level.Name)));

        string[] Play(int threads)
        {
            using var batch = new BotBatch<string>(levels.Count, threads, files.Timing, (i, cancel) =>
            {
                var (name, number, page) = levels[i];
                // The index serves as the game's number and also decides whether it is played
                // carelessly, so a game is the same whichever thread takes it.
                var game = JudgedGame.Play(page, number, isCareless: i % 2 == 0, seed: 7, number: i, cancel);
                return $"{name}: {game} {string.Join(' ', game.Scored)}";
            });
            return batch.Wait();
        }

        // At least four threads are asked for, so that a machine with fewer cores still plays
        // games side by side.
        Assert.Equal(Play(1), Play(Math.Max(4, BotThreads.All)));
    }

    [Fact]
    public void A_batch_that_is_broken_off_leaves_no_thread_behind()
    {
        var inside = 0;
        var batch = new BotBatch<int>(1000, 3, timing, (_, cancel) =>
        {
            Interlocked.Increment(ref inside);
            // The game ends only when it is cancelled, so the three threads stay inside until
            // Dispose. A Dispose that didn't cancel would never get them back.
            cancel.WaitHandle.WaitOne();
            Interlocked.Decrement(ref inside);
            return 0;
        });
        SpinWait.SpinUntil(() => Volatile.Read(ref inside) == 3, 5000);
        Assert.False(batch.IsFinished);

        batch.Dispose();

        Assert.True(batch.IsFinished);
        // Dispose has to wait for the threads, not just signal them, or this count could still be
        // above 0.
        Assert.Equal(0, inside);
        // Each thread was in its first game, so at most three of the 1000 can count as done.
        Assert.InRange(batch.Done, 0, 3);
    }

    [Fact]
    public void An_error_in_one_game_comes_out_where_the_results_are_awaited()
    {
        using var batch = new BotBatch<int>(50, 2, timing, (game, _) => game == 20 ? throw new InvalidOperationException("board 20") : game);

        // Assert.Throws wants the exact type, so Wait must rethrow the game's own exception and
        // not wrap it in an AggregateException.
        Assert.Equal("board 20", Assert.Throws<InvalidOperationException>(() => batch.Wait()).Message);
    }

    [Fact]
    public void Judging_says_the_same_for_the_same_seed_and_names_what_is_wrong()
    {
        using var folder = new TempFolder();
        // Forty more of the first target put the goal out of the bot's reach, and the verdict has
        // to say so.
        var file = Change(folder, "22", page => page.targets[0].count += 40);

        string Judge(int threads)
        {
            var output = new StringWriter();
            new BotRun(new(GameRun.Content), output, threads: threads).Play([file], games: 10, seed: 3);
            return output.ToString();
        }

        var verdict = Judge(1);
        Assert.Contains("no game reached more than", verdict);
        Assert.Equal(verdict, Judge(4));
    }

    [Fact]
    public void A_level_without_end_is_stopped_counted_and_named()
    {
        using var folder = new TempFolder();
        var file = Change(folder, "2", page =>
        {
            // With this limit the moves don't run out, and 9999 stones aren't to be had, so
            // neither a win nor a loss ends the game.
            page.limit = int.MaxValue;
            page.targets = [new() { name = nameof(ZLvTarget.STONE), count = 9999 }];
        });
        var output = new StringWriter();

        Assert.False(new BotRun(new(GameRun.Content), output).Play([file], games: 1, seed: 1));
        // The first 2 is the level's name, the second the number of games, which is 2 for games:
        // 1.
        Assert.Contains("2: 2 games never ended", output.ToString());
    }

    /// <summary>A level of the game made worse, as a file of its own.</summary>
    private static string Change(TempFolder folder, string name, Action<ZEraseMapData> change)
    {
        var page = new LevelFiles(GameRun.Content).Read(name);
        change(page);
        folder.Write(name + ".json", page.ToJson());
        return Path.Combine(folder.Path, name + ".json");
    }

    [Theory]
    [InlineData("7", 7, 7)]
    [InlineData("61-64", 61, 64)]
    [InlineData("all", 1, 0)] // to the last row
    public void Levels_are_chosen_by_number_range_or_all(string word, int first, int last)
    {
        // Several files can share a number, as 45 and 45_booster do, so the numbers are made
        // distinct. The count at the end then shows that none is left out: 61 to 64 must give 4.
        var levels = new LevelFiles(GameRun.Content).Choose([word]).Select(level => level.Number).Distinct().ToList();
        last = last > 0 ? last : GameTables.Loaded.GetLevel().entries[^1].Id;
        Assert.Equal(first, levels[0]);
        Assert.Equal(last, levels[^1]);
        Assert.Equal(last - first + 1, levels.Count);
    }

    /// <summary>
    /// Below the first level, not a number, a range that runs backwards, and a file that isn't
    /// there. The message must repeat the word, so that the user sees which of several was meant.
    /// </summary>
    [Theory]
    [InlineData("0")]
    [InlineData("many")]
    [InlineData("70-61")]
    [InlineData("no/such/63.json")]
    public void What_names_no_level_is_told(string word) =>
        Assert.Contains(word, Assert.Throws<ArgumentException>(() => new LevelFiles(GameRun.Content).Choose([word])).Message);
}
