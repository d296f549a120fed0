/*
 * Prepares a player with improved targets, items and two skills for three workshop dialogs.
 * Prepare is the same for all; the subclasses name the template and, where the dialog needs
 * arguments, override Fill. The record is filled before the skill and improvement logic is added
 * to the scene.
 */
namespace Orvane;

/// <summary>Targets on their way, with ingredients for some of them.</summary>
internal abstract class TargetsStage : IStageFiller
{
    public abstract string Template { get; }

    public void Prepare()
    {
        var record = SampleRecord.Advanced();
        record.SetCoins(12480);
        var progress = record.m3UserData;
        // At most fourteen targets that can be improved are unlocked; the rest stay as they were.
        foreach (var target in ZTableManager.Instance.GetM3Goal().entries.Where(goal => goal.CanImprove > 0).Take(14))
        {
            var name = target.Id.ToString();
            progress.UnlockTarget(name);
            // Levels run from 0 to 5: order 5 gives 35 % 6 = 5, and order 6 gives 0.
            progress.ChangeTargetLevel(name, target.Order * 7 % 6);
            // A target without items is passed over. Otherwise its first item is changed by 0 to
            // 11: order 2 gives 10, order 12 gives 0.
            if (ZGameTools.GetItemCfgsByTarget(target.Id, -1) is [var plain, ..])
                record.otherItemData.ModifyItem(plain.Id, target.Order * 5 % 12);
        }
        record.otherItemData.ModifyItem(ZTarImproveHelper.ITEM_ESSENCE_ID, 40);
        record.otherItemData.ModifyItem(ZBagHelper.magic_scroll_id, 2);
        record.otherItemData.ModifyItem(ZBagHelper.soap_id, 1);
        record.skillData.UnlockSkillSuccess(nameof(ZLvTarget.HONEY), nameof(SkillType.ExtraFragment));
        record.skillData.UnlockSkillSuccess(nameof(ZLvTarget.HONEY), nameof(SkillType.LineSquare));
        var logic = new SceneObject("logic");
        logic.Add<ZSkillLogic>();
        logic.Add<ZTarImproveLogic>();
    }

    /// <summary>
    /// Empty for a dialog that finds all it needs in the record, as WorkshopStage does.
    /// </summary>
    public virtual void Fill(SceneObject shown) { }
}

internal sealed class WorkshopStage : TargetsStage
{
    public override string Template => "Main_Improve_Dialog";
}

internal sealed class UseItemStage : TargetsStage
{
    public override string Template => "Main_Select_Target_Use_Item_Dialog";
    public override void Fill(SceneObject shown) => shown.Get<ZMainSelectTargetToUseItemDialog>()!.Init(ZBagHelper.soap_id);
}

internal sealed class ItemUsedStage : TargetsStage
{
    public override string Template => "Main_Use_Item_To_Target_Success_Dialog";

    public override void Fill(SceneObject shown)
    {
        var skills = ZSkillHelper.GetTargetSkillList(ZLvTarget.HONEY)!;
        var honey = new ImproveTargetData { target = ZLvTarget.HONEY, level = 5 };
        // Both sides share the same honey data at level 5 and differ only in skills: the first has
        // the whole list, the second its first entry, so the list must not be empty.
        shown.Get<ZMainUseItemToTargetSuccessDialog>()!.Init(ZBagHelper.soap_id,
            new TargetDataWithSkill { data = honey, skillList = skills }, new TargetDataWithSkill { data = honey, skillList = skills[..1] });
    }
}
