using System.Diagnostics;
using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>Lets the bot play levels many times and tells how hard they are.</summary>
public sealed class BotRun(LevelFiles files, TextWriter output, TextWriter? progress = null)
{
    /// <summary>Plays a level, or "all". False when one breaks a rule for level files or never ends.</summary>
    public bool Play(string level, int games, int seed)
    {
        var rows = ZTableManager.Instance.GetLevel().entries.Where(row => level == "all" || row.Id.ToString() == level).ToList();
        if (rows.Count == 0)
            throw new ArgumentException($"there is no level {level}");
        output.WriteLine($"{"level",-14}{"won",7}{"moves left",12}{"shuffles",10}{"ms a game",11}");
        var isSound = true;
        foreach (var row in rows)
        {
            var names = files.Of(row).ToList();
            if (names.Count == 0)
                isSound = Fault(row.LevelFile, "there is no such file");
            foreach (var name in names)
                isSound &= PlayFile(name, games, seed);
            if (names.Count > 1 && !ZLevelCheck.HaveSameTargets(files.Read(names[0]), files.Read(names[1])))
                isSound = Fault(names[1], $"must ask for the same as {names[0]}");
        }
        return isSound;
    }

    private bool PlayFile(string name, int games, int seed)
    {
        ZEraseMapData page;
        try
        {
            page = files.Read(name);
        }
        catch (JsonException e)
        {
            return Fault(name, e.Message);
        }
        var faults = ZLevelCheck.Faults(page);
        foreach (var fault in faults)
            Fault(name, fault);
        if (faults.Count > 0)
            return false;

        int won = 0, shuffles = 0, endless = 0;
        var left = 0f;
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < games; i++)
        {
            ZEraseRandom.Seed(seed + i);
            SharedRandom.Seed(seed + i);
            var game = new ZBotTask(page, null, null, false);
            game.Run();
            won += game.isSuccess ? 1 : 0;
            left += game.isSuccess ? Math.Max(0, game.leftMoveOrTime) : 0;
            shuffles += game.shuffCount;
            endless += game.isEndless ? 1 : 0;
            progress?.Write($"\r{name}: {i + 1} of {games} ");
        }
        progress?.Write("\r" + new string(' ', name.Length + 30) + "\r");
        output.WriteLine($"{name,-14}{100f * won / games,6:F0}%{left / Math.Max(1, won),12:F1}{shuffles / (float)games,10:F2}{watch.Elapsed.TotalMilliseconds / games,11:F0}");
        return endless == 0 || Fault(name, $"{endless} games never ended");
    }

    private bool Fault(string name, string fault)
    {
        output.WriteLine($"{name}: {fault}");
        return false;
    }
}
