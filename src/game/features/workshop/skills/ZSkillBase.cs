namespace Orvane;

/// <summary>
/// One kind of skill with all the levels the player holds of it. The kinds that compute something have classes of their
/// own; for the others holding them is all there is.
/// </summary>
public class ZSkillBase
{
    public SkillType skillType;

    /// <summary>The levels that count, never more than the skill's row allows.</summary>
    public int overrideCount;

    public ZTableSkill.Entry cfg;

    public ZSkillBase(ZTableSkill.Entry cfg, int overrideCount)
    {
        this.cfg = cfg;
        skillType = cfg.Id;
        this.overrideCount = Math.Min(cfg.OverrideCount, overrideCount);
    }

    /// <summary>What all held levels give together.</summary>
    protected int Total => cfg.Param * overrideCount;

    public void AddOverrideCount(int level) => overrideCount = Math.Min(cfg.OverrideCount, overrideCount + level);

    public static ZSkillBase Create(ZTableSkill.Entry cfg, int overrideCount) => cfg.Id switch
    {
        SkillType.PreBooster => new ZPreBoosterSkill(cfg, overrideCount),
        SkillType.PreMove => new ZPreMoveSkill(cfg, overrideCount),
        SkillType.PreTime => new ZPreTimeSkill(cfg, overrideCount),
        SkillType.ExtraFragment => new ZExtraFragmentSkill(cfg, overrideCount),
        SkillType.Power => new ZPowerSkill(cfg, overrideCount),
        SkillType.EnergyLimit => new ZEnergyLimitSkill(cfg, overrideCount),
        SkillType.Coin => new ZCoinSkill(cfg, overrideCount),
        SkillType.Gem => new ZGemSkill(cfg, overrideCount),
        SkillType.OwlCoin => new ZOwlcoinSkill(cfg, overrideCount),
        SkillType.EnergyRecovery => new ZEnergyRecoverySkill(cfg, overrideCount),
        SkillType.ImproveSquare => new ZImproveSquareSkill(cfg, overrideCount),
        SkillType.ImproveBomb => new ZImproveBombSkill(cfg, overrideCount),
        _ => new ZSkillBase(cfg, overrideCount),
    };
}
