using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>Runs every rule test of a folder.</summary>
public static class RuleTestRun
{
    /// <summary>A rule test and what was wrong with it.</summary>
    public readonly record struct Result(string Name, string Description, List<string> Faults);

    /// <summary>Runs the "*.unit" files of a folder, one after the other as they are asked for.</summary>
    public static IEnumerable<Result> Play(string folder)
    {
        foreach (var test in Directory.GetFiles(folder, "*.unit").Order(StringComparer.Ordinal))
        {
            var faults = Run(test, out var description);
            yield return new(Path.GetFileNameWithoutExtension(test), description, faults);
        }
    }

    /// <summary>Writes a line for each test, with what is wrong below it. True when all pass.</summary>
    public static bool Run(string folder, TextWriter output)
    {
        var (passed, failed) = (0, 0);
        foreach (var test in Play(folder))
        {
            output.WriteLine($"{(test.Faults.Count == 0 ? "passed" : "FAILED")}  {test.Name}: {test.Description}");
            foreach (var fault in test.Faults)
                output.WriteLine("        " + fault);
            (passed, failed) = test.Faults.Count > 0 ? (passed, failed + 1) : (passed + 1, failed);
        }
        output.WriteLine($"{passed} passed, {failed} failed");
        return failed == 0 && passed > 0;
    }

    private static List<string> Run(string file, out string description)
    {
        description = "";
        try
        {
            var test = ZUnitTestData.FromJson(File.ReadAllText(file));
            description = test.description;
            var level = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(Path.GetDirectoryName(file)!, test.levelName)));
            var runner = new ZUnitRunner(level, test);
            runner.Run();
            return runner.faults;
        }
        catch (Exception e) when (e is JsonException or IOException or ArgumentException or FormatException)
        {
            return [e.Message];
        }
    }
}
