/*
 * Runs the batch over three level files: an untouched one, one whose first target is raised to
 * 9000, and one that is cut-off JSON. Update is polled until it returns true, and only then is the
 * report complete enough to read.
 */
using ZMatch3Editor;

namespace Orvane.Game.Tests;

public class LevelBatchTests
{
    [Fact]
    public void All_levels_are_judged_one_after_the_other_and_the_report_names_what_can_not_be_won()
    {
        GameTables.Load();
        using var folder = new TempFolder();
        var levels = Path.Combine(GameRun.Content, "Resources", "Levels");
        File.Copy(Path.Combine(levels, "3.json"), Path.Combine(folder.Path, "3.json"));
        var hopeless = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(levels, "4.json")));
        hopeless.targets[0].count = 9000;
        folder.Write("4.json", hopeless.ToJson());
        folder.Write("5.json", "{");

        var done = 0;
        using var batch = new LevelBatch(new(), folder.Path, Path.Combine(folder.Path, "batch.txt"));
        batch.Start(4, () => done++);
        while (!batch.Update())
            Thread.Sleep(2);
        var report = File.ReadAllLines(batch.Report);
        // A counter instead of a flag, so a callback that comes twice is noticed.
        Assert.Equal(1, done);
        Assert.StartsWith("fileName: 4 not pass score", report[0]);
        Assert.StartsWith("5.json: ", report[1]);
        Assert.Contains("4: 0% won", report);
    }
}
