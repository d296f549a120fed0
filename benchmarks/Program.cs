/*
 * Runs the chosen benchmarks, or all without arguments, and prints a table of their rows. The
 * first process only checks names and starts itself again with --alone for each benchmark, one
 * after the other; that child measures and prints. A child returns 0 or 1, an unknown name gives
 * 2, and the parent hands on the greatest code.
 */
using System.Diagnostics;
using Orvane.Benchmarks;

// One row a promise; the exit code tells whether all are kept. Each name is measured in a process of its own: nothing that
// another has loaded counts.
var promises = new (string Name, Func<IEnumerable<Row>> Measure)[]
{
    ("start", StartBench.Measure),
    ("tables", TableBench.Measure),
    ("events", EventBench.Measure),
    ("frame", FrameBench.Measure),
    ("level", LevelBench.Measure),
    ("scroll", ScrollBench.Measure),
    ("rules", RulesBench.Measure),
    ("rest", RestBench.Measure),
};
const string Alone = "--alone";

if (args is [Alone, var one])
    return Measure(promises.Single(p => p.Name == one));

// All names are checked before the first run, so a slip in the last one costs no waiting.
foreach (var name in args)
{
    if (promises.Any(p => p.Name == name))
        continue;
    Console.Error.WriteLine($"{name} is not measured; there are: {string.Join(", ", promises.Select(p => p.Name))}");
    return 2;
}

Console.WriteLine($"{"what",-52}{"measured",14}{"promised",14}");
var state = 0;
foreach (var (name, _) in promises)
{
    if (args.Length > 0 && !args.Contains(name))
        continue;
    using var process = Process.Start(Path.ChangeExtension(typeof(Row).Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null), [Alone, name]);
    process.WaitForExit();
    state = Math.Max(state, process.ExitCode);
}
return state;

static int Measure((string Name, Func<IEnumerable<Row>> Measure) promise)
{
    var kept = true;
    foreach (var row in promise.Measure())
    {
        // No early end: the rows after a short one are still measured and shown.
        kept &= row.Kept;
        Console.WriteLine($"{promise.Name + ": " + row.What,-52}{row.Show(row.Measured),14}{row.Limit + " " + row.Show(row.Promised),14}  {(row.Kept ? "kept" : "SHORT")}");
    }
    return kept ? 0 : 1;
}
