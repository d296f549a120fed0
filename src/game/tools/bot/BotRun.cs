using System.Globalization;
using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>
/// Lets two players play levels many times, on all cores, and tells how good the levels are: a careful one, and a careless
/// one who makes the move that the game's own hint shows.
/// </summary>
public sealed class BotRun(LevelFiles files, TextWriter output, TextWriter? progress = null, int threads = 0)
{
    /// <summary>300 games stray by less.</summary>
    private const float Exact = 0.05f;

    private readonly int _threads = threads > 0 ? threads : BotThreads.All;

    /// <summary>Plays what the words name, as <see cref="LevelFiles.Choose"/> reads them. False when a level breaks a rule for level files or never ends.</summary>
    public bool Play(IReadOnlyList<string> words, int games, int seed)
    {
        var chosen = files.Choose(words);
        output.WriteLine($"{"level",-14}{"careful",8}{"careless",9}{"idea lasts",11}{"idle",6}{"left",6}{"lack",6}{"shuffles",9}");
        var isSound = true;
        foreach (var level in chosen)
            isSound &= Play(level, games, seed);
        return isSound;
    }

    private bool Play(LevelFiles.Choice level, int games, int seed)
    {
        ZEraseMapData page;
        try
        {
            page = ZEraseMapData.FromJson(File.ReadAllText(level.Path));
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            return Fault(level, e.Message);
        }
        var faults = ZLevelCheck.Faults(page);
        foreach (var fault in faults)
            Fault(level, fault);
        if (faults.Count > 0)
            return false;

        var verdict = Judge(level, page, games, seed);
        output.WriteLine($"{level.Name,-14}{verdict}");
        if (level.PassRate is { } told && !verdict.IsCoinLevel && Math.Abs(told - verdict.Careful) > Exact)
            output.WriteLine($"{"",-14}pass_rate says {told.ToString("F2", CultureInfo.InvariantCulture)}");
        foreach (var lack in verdict.NeverReached)
            output.WriteLine($"{"",-14}{lack}");
        return verdict.Endless == 0 || Fault(level, $"{verdict.Endless} games never ended");
    }

    /// <summary>Half of the games are those of the careless player.</summary>
    private LevelVerdict Judge(LevelFiles.Choice level, ZEraseMapData page, int games, int seed)
    {
        using var batch = new BotBatch<JudgedResult>(2 * games, _threads, files.Timing,
            (game, cancel) => JudgedGame.Play(page, level.Number, game >= games, seed, game % games, cancel));
        var results = batch.Wait(progress is null ? null : done => progress.Write($"\r{level.Name}: {done} of {batch.Count} "));
        progress?.Write("\r" + new string(' ', level.Name.Length + 30) + "\r");
        return new(page, results[..games], results[games..]);
    }

    private bool Fault(LevelFiles.Choice level, string fault)
    {
        output.WriteLine($"{level.Name}: {fault}");
        return false;
    }
}
