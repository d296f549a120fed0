using System.Diagnostics;
using System.Globalization;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestPipelineStartup(typeof(Orvane.Game.Tests.KilledWhileSavingTests.Saver))]

namespace Orvane.Game.Tests;

/// <summary>
/// The game dies in the middle of its saving. Small processes of this very program save the records of many players at
/// the same time, as fast as they can, until they are killed: each of those saves is cut at a moment of its own.
/// </summary>
public class KilledWhileSavingTests
{
    private const string SavesTo = "ORVANE_TEST_SAVES_TO";
    private const int Kills = 3;
    private const int Players = 20;

    [Fact]
    public void The_last_finished_save_is_always_there()
    {
        using var run = new PlayerRun();
        run.Logic.SaveToLocal();
        for (var kill = 1; kill <= Kills; kill++)
        {
            var files = Enumerable.Range(0, Players).Select(player => $"{run.SaveFile}-{kill}-{player}").ToArray();
            foreach (var file in files)
                File.Copy(run.SaveFile, file);
            var told = SaveUntilKilled(files);

            for (var player = 0; player < Players; player++)
            {
                var record = new ZUserData();
                record.FromJson(new ZSaveFile(files[player]).Read(save => new ZUserData().FromJson(save)));
                // One more save may have been done and not told.
                Assert.InRange(record.GetCoins(), told[player], told[player] + 1);
            }
        }
        Assert.Empty(run.Game.Errors);
    }

    /// <summary>Answers the last save that each player was told of.</summary>
    private static long[] SaveUntilKilled(string[] files)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, "-noLogo") { RedirectStandardOutput = true };
        start.Environment[SavesTo] = string.Join(Path.PathSeparator, files);
        using var game = Process.Start(start)!;
        var told = new long[files.Length];
        while (game.StandardOutput.ReadLine()?.Split(' ') is [var player, var coins])
        {
            told[int.Parse(player, CultureInfo.InvariantCulture)] = long.Parse(coins, CultureInfo.InvariantCulture);
            // By then each has a backup too.
            if (told.Min() == 2)
                game.Kill();
        }
        game.WaitForExit();
        Assert.True(told.Min() >= 2, "the saving process ended by itself");
        return told;
    }

    /// <summary>What runs in place of the tests in a process that is there to be killed.</summary>
    public sealed class Saver : ITestPipelineStartup
    {
        public ValueTask StartAsync(IMessageSink diagnosticMessageSink)
        {
            if (Environment.GetEnvironmentVariable(SavesTo)?.Split(Path.PathSeparator) is { } files)
            {
                var players = files.Select((file, player) => new Thread(() => SaveForEver(new ZSaveFile(file), player))).ToArray();
                foreach (var player in players)
                    player.Start();
                foreach (var player in players)
                    player.Join();
            }
            return default;
        }

        public ValueTask StopAsync() => default;

        private static void SaveForEver(ZSaveFile file, int player)
        {
            var save = file.Read(static _ => { })!;
            for (var coins = 1L; ; coins++)
            {
                save["_coins"] = coins.ToString(CultureInfo.InvariantCulture);
                file.Write(save);
                Console.Out.Write($"{player} {coins}\n");
            }
        }
    }
}
