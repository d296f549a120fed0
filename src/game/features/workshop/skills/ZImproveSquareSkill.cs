namespace Orvane;

/// <summary>A square special may send extra rockets.</summary>
public sealed class ZImproveSquareSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    private const int MissesInARow = 6;

    private readonly ZObscuredInt[] probabilities = [40, 55, 70, 45, 52, 59, 67, 75];
    private readonly ZObscuredInt[] counts = [1, 1, 1, 2, 2, 2, 2, 2];

    private int failedTimes;

    private int Index => Math.Clamp(overrideCount - 1, 0, probabilities.Length - 1);

    /// <summary>The chance in percent.</summary>
    public int GetParam1() => overrideCount > 0 ? probabilities[Index] : 0;

    /// <summary>The rockets of a lucky square.</summary>
    public int GetParam2() => overrideCount > 0 ? counts[Index] : 0;

    /// <summary>The extra rockets of one square. After six misses in a row the next always has them.</summary>
    public int GetSquareCount(bool force)
    {
        if (force)
            return 1;
        if (overrideCount <= 0)
            return 0;
        if (failedTimes < MissesInARow && ZEraseRandom.Range(1, 100) >= probabilities[Index])
        {
            failedTimes++;
            return 0;
        }
        failedTimes = 0;
        return counts[Index];
    }
}
