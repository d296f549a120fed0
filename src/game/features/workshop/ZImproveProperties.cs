namespace Orvane;

/// <summary>One line about a target: what it scores, or a skill.</summary>
public sealed class ZProperty : ZComponentBase
{
    [Authored] public Label propertyName { get; set; } = null!;
    [Authored] public Label propertyValue { get; set; } = null!;
    /// <summary>Plays when the line has got better.</summary>
    [Authored] public SceneObject effect { get; set; } = null!;
}

/// <summary>What a target is worth and what it has learned: a line for its score, then one for each place of a skill.</summary>
public sealed class ZImproveProperties : ZComponentBase
{
    private const string DoubleSpace = "\u3000\u3000";

    private Action<string>? _update;

    [Authored] public ZProperty[] properties { get; set; } = [];
    /// <summary>Of the numbers.</summary>
    [Authored] public string scoreColor { get; set; } = "#ffb500";
    /// <summary>Of places that have no skill yet.</summary>
    [Authored] public string lockedColor { get; set; } = "#9f9e9d";

    /// <param name="skillList">In the order in which they were learned.</param>
    /// <param name="showOverrideCount">Skills that add up over all targets tell how far they have come.</param>
    public void Init(ZLvTarget target, int level, List<SkillInfoItem>? skillList, bool showOverrideCount)
    {
        ZLocalizationManager.Instance.LanguageChangeEvent -= _update;
        _update = _ => Show(target, level, skillList, showOverrideCount);
        ZLocalizationManager.Instance.LanguageChangeEvent += _update;
        Show(target, level, skillList, showOverrideCount);
    }

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= _update;
        base.OnDestroy();
    }

    private void Show(ZLvTarget target, int level, List<SkillInfoItem>? skillList, bool showOverrideCount)
    {
        if (ZTableManager.Instance.GetM3GoalByID(target) is not { } goal)
            return;
        ShowScore(properties[0], goal, Number(ZTarImproveHelper.GetTargetScore(target, level)));
        for (var k = 0; k + 1 < properties.Length; k++)
        {
            if (k >= (skillList?.Count ?? 0))
                ShowLocked(properties[k + 1], ZTarImproveHelper.SKILL_UNLOCK_LEVELS[k]);
            else if (ZTableManager.Instance.GetSkillByID(skillList![k].skillType) is { } row)
                ShowSkill(properties[k + 1], skillList[k], row, showOverrideCount);
        }
    }

    private static void ShowScore(ZProperty line, ZTableM3Goal.Entry goal, string score)
    {
        line.propertyName.Text = Title(CommonUtils.Localization("TID_UI_IMPROVE_BASE_PROP"));
        line.propertyValue.Object.Active = true;
        line.propertyValue.Text = DoubleSpace + (goal.Id == ZLvTarget.COIN
            ? Translate("TID_UI_IMPROVE_OWL_COIN_DESC", score)
            : Translate(goal.TargetType switch
            {
                0 => "TID_UI_IMPROVE_SCORE_ERASE_DESC",
                1 => "TID_UI_IMPROVE_SCORE_COLLECT_DESC",
                _ => "TID_UI_IMPROVE_SCORE_GEN_DESC",
            }, CommonUtils.Localization(goal.Title), score));
    }

    private void ShowSkill(ZProperty line, SkillInfoItem skill, ZTableSkill.Entry row, bool showOverrideCount)
    {
        var addsUp = row.OverrideCount > 1;
        var level = skill.level < ZTarImproveHelper.Max_Skill_Level ? Translate("TID_CODE_IMPROVE_LEVEL", skill.level) : "Max";
        line.propertyName.Text = Title(CommonUtils.Localization(row.Title)) + (addsUp ? " " + level : "");

        var numbers = skill.param1 <= 0 ? [Number(skill.overrideCount * row.Param)]
            : skill.param2 > 0 ? new object[] { Number(skill.param1), Number(skill.param2) } : [Number(skill.param1)];
        var desc = Translate(string.IsNullOrEmpty(skill.descTid) ? row.Desc : skill.descTid, numbers);
        if (showOverrideCount && addsUp)
            desc += Translate("TID_CODE_OVERRIDE_COUNT", skill.overrideCount, row.OverrideCount);
        line.propertyValue.Object.Active = true;
        line.propertyValue.Text = DoubleSpace + desc;
    }

    private void ShowLocked(ZProperty line, int unlockLevel)
    {
        var tip = unlockLevel < 2 ? CommonUtils.Localization("TID_UI_SKILL_LOCKED_TIP") : Translate("TID_CODE_SKILL_LOCKED_TIP", unlockLevel + 1);
        line.propertyName.Text = $"<color={lockedColor}>{Title(CommonUtils.Localization("TID_UI_SKILL_LOCKED"))} <size=26>{tip}</size></color>";
        line.propertyValue.Object.Active = false;
    }

    private string Number(int value) => $"<color={scoreColor}>{value}</color>";

    private static string Title(string title) => Translate("TID_CODE_SKILL_TITLE_MARK", title);

    private static string Translate(string id, params object[] values) => ZLocalizationManager.Instance.Translate(id, values);
}
