using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>Runs every rule test of a folder.</summary>
public static class RuleTestRun
{
    /// <summary>Writes a line for each "*.unit" file, with what is wrong below it. True when all pass.</summary>
    public static bool Run(string folder, TextWriter output)
    {
        var tests = Directory.GetFiles(folder, "*.unit").Order(StringComparer.Ordinal).ToList();
        var failed = 0;
        foreach (var test in tests)
        {
            var faults = Run(test, out var description);
            output.WriteLine($"{(faults.Count == 0 ? "passed" : "FAILED")}  {Path.GetFileNameWithoutExtension(test)}: {description}");
            foreach (var fault in faults)
                output.WriteLine("        " + fault);
            failed += faults.Count > 0 ? 1 : 0;
        }
        output.WriteLine($"{tests.Count - failed} passed, {failed} failed");
        return failed == 0 && tests.Count > 0;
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
