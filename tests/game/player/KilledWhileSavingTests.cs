using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Orvane.Game.Tests;

/// <summary>
/// The game dies in the middle of its saving, again and again. Small processes of this very program save a player's
/// record when asked to, and are killed during one of the saves.
/// </summary>
public class KilledWhileSavingTests
{
    private const string SavesTo = "ORVANE_TEST_SAVES_TO";
    private const int Kills = 50;
    private const int AtOnce = 8;

    [Fact]
    public void The_last_finished_save_is_always_there()
    {
        using var run = new PlayerRun();
        run.Logic.SaveToLocal();
        var files = Enumerable.Range(0, Kills).Select(number => $"{run.SaveFile}-{number}").ToArray();
        var told = new long[Kills];
        Parallel.For(0, Kills, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, number =>
        {
            File.Copy(run.SaveFile, files[number]);
            told[number] = SaveUntilKilled(files[number], number);
        });

        for (var number = 0; number < Kills; number++)
        {
            var record = new ZUserData();
            record.FromJson(new ZSaveFile(files[number]).Read(save => new ZUserData().FromJson(save)));
            // One more save may have been done and not told.
            Assert.InRange(record.GetCoins(), told[number], told[number] + 1);
        }
        Assert.Empty(run.Game.Errors);
    }

    private static long SaveUntilKilled(string file, int number)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment[SavesTo] = file;
        using var game = Process.Start(start)!;
        var told = 0L;
        try
        {
            // The second save tells how long one takes; the third is cut, each time at a later moment.
            Save();
            var time = Stopwatch.StartNew();
            Save();
            var moment = time.Elapsed * number / Kills;
            time.Restart();
            game.StandardInput.WriteLine();
            while (time.Elapsed < moment)
                Thread.SpinWait(10);
        }
        finally
        {
            game.Kill();
        }
        while (game.StandardOutput.ReadLine() is { Length: > 0 } line)
            told = long.Parse(line, CultureInfo.InvariantCulture);
        game.WaitForExit();
        return told;

        void Save()
        {
            game.StandardInput.WriteLine();
            told = long.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        }
    }

    // Runs before the tests' own start, and never gives way to it in a process that is there to be killed.
    [ModuleInitializer]
    internal static void SaveWhenAsked()
    {
        if (Environment.GetEnvironmentVariable(SavesTo) is not { } path)
            return;
        var file = new ZSaveFile(path);
        var save = file.Read(static _ => { })!;
        for (var coins = 1L; Console.In.ReadLine() is not null; coins++)
        {
            save["_coins"] = coins.ToString(CultureInfo.InvariantCulture);
            file.Write(save);
            Console.Out.Write(coins.ToString(CultureInfo.InvariantCulture) + "\n");
        }
        Environment.Exit(0);
    }
}
