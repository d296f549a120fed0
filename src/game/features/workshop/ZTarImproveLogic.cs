/*
 * Serves the improve feature's events: it hands out the target list, carries out improvements and
 * sets up targets for a debug level. Improve checks the player's record, pays, raises the level
 * and only then tries for a skill. A target with fewer than three skills goes to UnlockSkill, a
 * full one to AddSkillLevel. The outcome returns in an ImproveInfo through the callback, while
 * separate events announce skills won or missed. The count of failed attempts in SkillData raises
 * the odds of both kinds of attempt.
 */
namespace Orvane;

/// <summary>Improves targets against payment, and decides which skills that wins.</summary>
public sealed class ZTarImproveLogic : ZHomeFeatureLogic
{
    private static ZUserData UserData => ZGameRuntime.UserData;

    protected override string feature => ZNewFeatureHelper.Feature_Improve;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.Improve;

    /// <summary>Some target can be improved with what the player holds.</summary>
    protected override bool hasNews => UserData.m3UserData.targetUnlock.Any(static entry =>
        entry.Value < ZTarImproveHelper.Max_Level
        && Enum.TryParse<ZLvTarget>(entry.Key, out var target)
        && ZTarImproveHelper.IsTargetImproveCostEnough(target, entry.Value));

    protected override void registerEvents()
    {
        base.registerEvents();
        var bus = GetEventComp();
        bus.Listen<ShowTargetList>(e => e.callback?.Invoke(Targets()));
        bus.Listen<ImproveTarget>(e =>
        {
            var callback = e.callback;
            var info = Improve(e.targetData.target);
            // The first argument says that the level was paid for and raised. Whether a skill came
            // with it is in info.success.
            callback?.Invoke(info is not null, info);
        });
        bus.Listen<ClickMushroom>(_ => OnClickMushroom());
        bus.Listen<ItemChanged>(_ => NotifyRedPoint());
        bus.Listen<DecreaseTargetLevel>(e => UserData.m3UserData.ChangeTargetLevel(e.target.ToString(), -1));
        bus.Listen<DebugLevel>(e => OnDebugLevel(e.level));
    }

    protected override void PlayEntrance(Action done) => GetEventComp().Send(ImproveBtnPlayAnimation.Create(done));

    private static List<ImproveTargetData> Targets()
    {
        var targets = new List<ImproveTargetData>();
        // Each request gets a new list with the levels as they are now, so a receiver may sort it,
        // but its entries do not follow later changes of the record.
        foreach (var target in UserData.m3UserData.GetTargetList())
            targets.Add(new ImproveTargetData { target = target, level = UserData.m3UserData.GetTargetLevel(target.ToString()) });
        return targets;
    }

    // One level more, if it can be paid. What it costs follows the record, whatever the dialog shows.
    private ImproveInfo? Improve(ZLvTarget target)
    {
        var name = target.ToString();
        // Read once before anything changes: below, level remains the old level, and level + 1 is
        // both the price row and the level reached.
        var level = UserData.m3UserData.GetTargetLevel(name);
        // Everything is checked before the first payment, so a refusal costs nothing.
        if (!UserData.m3UserData.IsTargetUnlocked(name)
            || level >= ZTarImproveHelper.Max_Level
            || !ZTarImproveHelper.IsTargetImproveCostEnough(target, level))
            return null;

        foreach (var (itemId, count) in ZTarImproveHelper.GetFragmentCostDic(level, target, sort: false))
            ZWallet.Pay(itemId, count, ResourceSlot.Improve);
        // The row exists, because IsTargetImproveCostEnough is false without one.
        var coins = ZTableManager.Instance.GetImproveCostByID(level + 1)!.Coin;
        if (coins > 0)
            ZWallet.Pay(ZUserData.ItemType.COIN, coins, ResourceSlot.Improve);

        UserData.m3UserData.ChangeTargetLevel(name, 1);
        var info = new ImproveInfo();
        // This split also keeps SkillCount between 0 and 2 for UnlockSkill, which uses it as an
        // index into the three unlock levels.
        if (SkillCount(target) >= ZTarImproveHelper.Max_Skill_Count)
        {
            info.isAddSkillLevel = true;
            AddSkillLevel(target, info);
        }
        else
        {
            info.isUnlockSkill = true;
            info.success = UnlockSkill(target, level + 1, info);
        }
        // The daily task counts the improvement whether or not a skill was won.
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.improve, 1));
        return info;
    }

    private static int SkillCount(ZLvTarget target) =>
        ZSkillHelper.SkillData.SkillDic.TryGetValue(target.ToString(), out var skills) ? skills.Count : 0;

    private bool UnlockSkill(ZLvTarget target, int level, ImproveInfo improveInfo)
    {
        // The number of skills held picks the level to pass. With one skill that is 4, so level 6
        // gives 2 and doubles the rate step. Level 4 gives 0: no attempt is made and no failure is
        // sent.
        var above = level - ZTarImproveHelper.SKILL_UNLOCK_LEVELS[SkillCount(target)];
        if (above <= 0 || ZTableManager.Instance.GetM3GoalByID(target) is not { } goal)
            return false;
        if (!IsAttemptLucky(target, level, goal.SkillRateStep * above))
        {
            GetEventComp().Send(UnlockSkillFailed.Create(target));
            return false;
        }
        improveInfo.skillType = NextSkill();
        GetEventComp().Send(UnlockSkillSuccess.Create(target, improveInfo.skillType));
        return true;
    }

    private static bool IsAttemptLucky(ZLvTarget target, int level, float rate)
    {
        const int Succeeds = 1;
        const int Random = 2;
        // A row for this attempt can settle the result in advance: 1 succeeds, 2 leaves it to
        // chance, and other values fail. Attempts without a row are left to chance.
        var attempt = ZTableManager.Instance.GetImproveTimesByID(ZSkillHelper.SkillData.improveOperationCount + 1)?.Success ?? Random;
        if (attempt != Random)
            return attempt == Succeeds;
        // The first skill a player can win at all.
        if (target == ZLvTarget.BALLOON && level == 2)
            return true;
        // The rate counts for at most 0.5, and each failure adds 0.05. A rate of 0.7 after two
        // failures gives 0.5 + 0.1 = 0.6; after five failures no draw is needed.
        var failed = ZSkillHelper.SkillData.GetUnlockSkillFailedCount(target);
        return failed >= ZTarImproveHelper.Skill_Unlock_Protects
            || SharedRandom.Range(0f, 1f) < Math.Min(0.5f, rate) + 0.05f * failed;
    }

    // The first skills come in an authored order, the later ones by weight.
    private static SkillType NextSkill()
    {
        var row = ZTableManager.Instance.GetSkillOpenByID(ZSkillHelper.SkillData.improveTimes + 1);
        // A row that names no known skill is logged, and the choice falls through to the weighted
        // draw.
        if (row is not null)
        {
            if (Enum.TryParse<SkillType>(row.Skill, ignoreCase: true, out var authored) && ZTableManager.Instance.GetSkillByID(authored) is not null)
                return authored;
            Log.Error($"skill_open {row.Id}: no such skill: {row.Skill}");
        }
        var skills = ZTableManager.Instance.GetSkill().entries.Where(skill => ZSkillHelper.IsSkillCanUnlock(skill.Id)).ToArray();
        // Skills that would still bring something are preferred. If none is left, the whole list
        // stays, so that the draw still has candidates.
        if (Array.FindAll(skills, skill => skill.Weight > 0 && !IsHeldInFull(skill)) is { Length: > 0 } useful)
            skills = useful;
        return CommonUtils.RandomElementByWeight(skills, Array.ConvertAll(skills, skill => skill.Weight)).Id;
    }

    /// <summary>One more of it would do nothing.</summary>
    private static bool IsHeldInFull(ZTableSkill.Entry skill) => ZSkillHelper.GetSkill(skill.Id)?.overrideCount >= skill.OverrideCount;

    /// <summary>
    /// Success stays false unless a skill is really raised. The index reported is the place in the
    /// target's own skill list, not among the candidates.
    /// </summary>
    private void AddSkillLevel(ZLvTarget target, ImproveInfo improveInfo)
    {
        var skills = ZSkillHelper.SkillData.SkillDic[target.ToString()];
        var candidates = new List<(int Index, SkillType Type)>();
        for (var i = 0; i < skills.Count; i++)
        {
            // Skipped are skills at the top level, those without a table row, those that count
            // only once and those already held in full.
            if (skills[i].level < ZTarImproveHelper.Max_Skill_Level
                && Enum.TryParse<SkillType>(skills[i].skillType, out var type)
                && ZTableManager.Instance.GetSkillByID(type) is { OverrideCount: > 1 } skill && !IsHeldInFull(skill))
                candidates.Add((i, type));
        }
        // With nothing left to raise, neither a success nor a failure is sent.
        if (candidates.Count == 0)
            return;
        var (index, skillType) = CommonUtils.RandomElement(candidates);
        // The first failures give no chance: two make 0, three 0.15 and five 0.45. From nine on
        // the rate is above 1 and the draw cannot miss.
        var rate = (ZSkillHelper.SkillData.GetUnlockSkillFailedCount(target) - 2) * 0.15f;
        if (rate <= 0 || SharedRandom.Range(0f, 1f) >= rate)
        {
            GetEventComp().Send(AddSkillLevelFailed.Create(target));
            return;
        }
        improveInfo.skillType = skillType;
        improveInfo.skillIndex = index;
        improveInfo.success = true;
        GetEventComp().Send(AddSkillLevelSuccess.Create(target, index, skillType));
    }

    private void OnClickMushroom()
    {
        // A hidden button means that the feature is not open to the player, so he is told about
        // the unlock level instead.
        if (IsButtonVisible())
            ZUIManager.Instance.PushDialogIfNotExist("Main_Improve_Dialog");
        else
            ZNewFeatureHelper.PromptUnlockLevel(feature);
    }

    // The targets that a player who has come this far would know.
    private static void OnDebugLevel(int level)
    {
        var known = new HashSet<string>();
        foreach (var row in ZTableManager.Instance.GetLevel().entries)
        {
            // Only levels below the given one count: for 5, the rows 1 to 4. A target found in
            // several levels enters the set once.
            for (var i = 0; row.Id < level && i < row.TargetCount; i++)
            {
                if (Enum.TryParse<ZLvTarget>(row.GetTargetByIndex(i), ignoreCase: true, out var target)
                    && ZTableManager.Instance.GetM3GoalByID(target) is { CanImprove: > 0 })
                    known.Add(target.ToString());
            }
        }
        var progress = UserData.m3UserData;
        // Copied to an array first, because the loop removes entries from the dictionary whose
        // keys are being read.
        foreach (var target in progress.targetUnlock.Keys.Except(known).ToArray())
            progress.targetUnlock.Remove(target);
        foreach (var target in known)
            progress.UnlockTarget(target);
        // Sent once, after both loops, so listeners see the finished set of targets.
        UserData.NotifyDataChange();
    }
}
