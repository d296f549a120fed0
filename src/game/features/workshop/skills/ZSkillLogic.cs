/*
 * Turns skill events into changes of both the record and the shared skill objects in ZSkillHelper.
 * A gain is recorded and then added to the acting skill as one level, while a removal, a clear or
 * loaded user data rebuilds the skills from the record. Both paths end by recomputing the energy
 * limit and recovery time.
 */
namespace Orvane;

/// <summary>Records what improving targets brings, and keeps the player's acting skills in step with the record.</summary>
public sealed class ZSkillLogic : ZLogicBase
{
    private static ZSkillData SkillData => ZSkillHelper.SkillData;

    protected override void registerEvents()
    {
        ZSkillHelper.Init();

        var bus = GetEventComp();
        bus.Listen<UserDataLoaded>(_ => Rebuild());
        bus.Listen<UnlockSkillSuccess>(e =>
        {
            SkillData.UnlockSkillSuccess(e.target.ToString(), e.skillType.ToString());
            ZSkillHelper.UnlockSkill(e.skillType, 1);
            SkillChanged();
        });
        bus.Listen<AddSkillLevelSuccess>(e =>
        {
            SkillData.AddSkillLevelSuccess(e.target.ToString(), e.skillIndex);
            ZSkillHelper.UnlockSkill(e.skillType, 1);
            SkillChanged();
        });
        bus.Listen<UnlockSkillFailed>(e => SkillData.UnlockSkillFailed(e.target.ToString()));
        bus.Listen<AddSkillLevelFailed>(e => SkillData.AddSkillLevelFailed(e.target.ToString()));
        bus.Listen<RemoveSkill>(e =>
        {
            SkillData.RemoveLastSkill(e.target.ToString());
            // Subtracting a level would miscount, as levels above the row's cap are dropped: with
            // a cap of 5 and 6 recorded, losing one still leaves 5.
            Rebuild();
        });
        bus.Listen<TargetLevelClear>(_ =>
        {
            SkillData.ClearSkill();
            SkillData.improveTimes = 0;
            Rebuild();
        });
        bus.Listen<DebugAddSkill>(e => OnDebugAddSkill(e.skillType));
    }

    private void OnDebugAddSkill(SkillType skillType)
    {
        foreach (var target in ZGameRuntime.UserData.m3UserData.targetUnlock.Keys)
        {
            // The first target for which AddSkill returns true ends the search.
            if (SkillData.AddSkill(target, skillType.ToString()))
                break;
        }
        SkillData.Save();
        Rebuild();
        GetEventComp().Send<UpdateImproveUI>();
    }

    private static void Rebuild()
    {
        ZSkillHelper.UpdateSkillDic();
        SkillChanged();
    }

    private static void SkillChanged()
    {
        var energy = ZGameRuntime.UserData.energyData;
        // Without the skill the helper returns the table's value, so a lost skill's bonus is
        // undone here too.
        energy.maxValue = ZSkillHelper.GetMaxEnergy();
        energy.recoverCd = ZSkillHelper.GetEnergyCd();
    }
}
