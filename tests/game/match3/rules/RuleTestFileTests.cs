/*
 * Makes a test case of each .unit file in M3UnitTest: the level that it names must pass
 * ZLevelCheck, then ZUnitRunner runs it and must collect no faults.
 */
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>The rule tests that the game ships for its level editor.</summary>
public class RuleTestFileTests
{
    private static readonly string folder = Path.Combine(GameRun.Content, "M3UnitTest");

    public static TheoryData<string> Files => [.. Directory.GetFiles(folder, "*.unit").Select(file => Path.GetFileName(file)!).Order()];

    [Theory, MemberData(nameof(Files))]
    public void Each_passes(string file)
    {
        GameTables.Load();
        // A fixed seed, set before anything is loaded, keeps chance the same for each file.
        ZEraseRandom.Seed(1);
        var test = ZUnitTestData.FromJson(File.ReadAllText(Path.Combine(folder, file)));
        var page = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(folder, test.levelName)));
        Assert.Empty(ZLevelCheck.Faults(page));
        var runner = new ZUnitRunner(page, test);
        runner.Run();
        Assert.Empty(runner.faults);
    }
}
