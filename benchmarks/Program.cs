using Orvane.Benchmarks;

// One row a promise; the exit code tells whether all are kept.
var promises = new (string Name, Func<IEnumerable<Row>> Measure)[]
{
    ("start", StartBench.Measure),
    ("level", LevelBench.Measure),
    ("tables", TableBench.Measure),
    ("events", EventBench.Measure),
    ("frame", FrameBench.Measure),
    ("rules", RulesBench.Measure),
};

foreach (var name in args)
{
    if (promises.Any(p => p.Name == name)) continue;
    Console.Error.WriteLine($"{name} is not measured; there are: {string.Join(", ", promises.Select(p => p.Name))}");
    return 2;
}

Console.WriteLine($"{"what",-52}{"measured",14}{"promised",14}");
var kept = true;
foreach (var (name, measure) in promises)
{
    if (args.Length > 0 && !args.Contains(name)) continue;
    foreach (var row in measure())
    {
        kept &= row.Kept;
        Console.WriteLine($"{name + ": " + row.What,-52}{row.Show(row.Measured),14}{row.Limit + " " + row.Show(row.Promised),14}  {(row.Kept ? "kept" : "SHORT")}");
    }
}
return kept ? 0 : 1;
