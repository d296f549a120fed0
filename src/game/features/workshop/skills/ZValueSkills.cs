namespace Orvane;

/// <summary>The plane booster needs less power.</summary>
public sealed class ZPowerSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    public int GetMaxPower() => Math.Max(1, ZGameRuntime.TableGameConfig.PlaneInitPower - Total);
}

/// <summary>More energy can be held.</summary>
public sealed class ZEnergyLimitSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    public int GetEnergyUpperLimit() => ZGameRuntime.TableGameConfig.MaxEnergy + Total;
}

/// <summary>Energy comes back faster.</summary>
public sealed class ZEnergyRecoverySkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    /// <summary>Seconds per point; without at least one second recovery would stop.</summary>
    public int GetEnergyCd() => Math.Max(1, ZGameRuntime.TableGameConfig.PerEnergyRecoverCd - Total);
}

/// <summary>Won levels pay more coins.</summary>
public sealed class ZCoinSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    public float GetCoinAdditionRate() => Total / 100f;
}

/// <summary>Coin levels pay more owl coins.</summary>
public sealed class ZOwlcoinSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    public float GetOwlcoinAdditionRate() => Total / 100f;
}

/// <summary>The seven-day bonus brings gems as well.</summary>
public sealed class ZGemSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    public int GetGemCount() => Total;
}
