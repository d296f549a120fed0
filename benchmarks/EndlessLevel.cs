namespace Orvane.Benchmarks;

/// <summary>A level that goes on for as long as it is measured: a plain board that fills itself from above.</summary>
internal static class EndlessLevel
{
    private const int Size = 9;

    /// <param name="shares">How often each colour falls, compared with the others; fewer colours make longer chains.</param>
    public static ZEraseMapData Make(params int[] shares)
    {
        var page = new ZEraseMapData { width = Size, height = Size, limit = int.MaxValue };
        page.layers.Add(new() { layer = nameof(ZElementLayer.OBJECT), elements = [.. Enumerable.Repeat(nameof(ZElementName.RANDOM), Size * Size)] });
        page.creators.Add(new()
        {
            elements = [.. shares.Select((share, i) => new ZEraseMapData.KeyValue { k = (ZElementName.NORMAL_A + i).ToString(), v = share })],
        });
        page.genPositions.AddRange(Enumerable.Range(0, Size).Select(x => new ZEraseMapData.GenPos { x = x, y = Size - 1 }));
        page.targets.Add(new() { name = nameof(ZLvTarget.NORMAL_A), count = 100_000_000 });
        return page;
    }
}
