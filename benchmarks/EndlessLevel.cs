namespace Orvane.Benchmarks;

/// <summary>A level that goes on for as long as it is measured: a plain board that fills itself from above.</summary>
internal static class EndlessLevel
{
    private const int Size = 9;

    // Fewer colours make longer chains.
    public static ZEraseMapData Make(int colours)
    {
        var page = new ZEraseMapData { width = Size, height = Size, limit = int.MaxValue };
        page.layers.Add(new() { layer = nameof(ZElementLayer.OBJECT), elements = [.. Enumerable.Repeat(nameof(ZElementName.RANDOM), Size * Size)] });
        page.creators.Add(new()
        {
            elements = [.. Enumerable.Range(0, colours).Select(i => new ZEraseMapData.KeyValue { k = (ZElementName.NORMAL_A + i).ToString(), v = 1 })],
        });
        page.genPositions.AddRange(Enumerable.Range(0, Size).Select(x => new ZEraseMapData.GenPos { x = x, y = Size - 1 }));
        page.targets.Add(new() { name = nameof(ZLvTarget.NORMAL_A), count = 100_000_000 });
        return page;
    }
}
