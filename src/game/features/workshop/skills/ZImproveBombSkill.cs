namespace Orvane;

/// <summary>A bomb may clear a larger area.</summary>
public sealed class ZImproveBombSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    private const int MissesInARow = 5;

    private readonly ZObscuredInt[] probabilities = [30, 60, 80, 100];

    private int failedTimes;

    private int Index => Math.Clamp(overrideCount - 1, 0, probabilities.Length - 1);

    /// <summary>The chance in percent.</summary>
    public int GetParam() => probabilities[Index];

    /// <summary>Asked for each bomb that goes off. After five misses in a row the next is always improved.</summary>
    public bool IsBombImproved()
    {
        if (overrideCount <= 0)
            return false;
        if (failedTimes < MissesInARow && SharedRandom.Range(0, 100) >= probabilities[Index])
        {
            failedTimes++;
            return false;
        }
        failedTimes = 0;
        return true;
    }
}
