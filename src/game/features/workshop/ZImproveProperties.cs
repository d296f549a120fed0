namespace Orvane;

/// <summary>One line about a target: what it scores, or a skill.</summary>
public sealed class ZProperty : ZComponentBase
{
    [Authored] public Label propertyName { get; set; } = null!;
    [Authored] public Label propertyValue { get; set; } = null!;
    /// <summary>The picture of the skill, or a lock.</summary>
    [Authored] public Image? icon { get; set; }
    /// <summary>Plays when the line has got better.</summary>
    [Authored] public SceneObject effect { get; set; } = null!;
}

/// <summary>What a target is worth and what it has learned: a line for its score, then one for each place of a skill.</summary>
public sealed class ZImproveProperties : ZComponentBase
{
    private Action<string>? _update;

    [Authored] public ZProperty[] properties { get; set; } = [];
    /// <summary>The score alone, large.</summary>
    [Authored] public Label scoreLabel { get; set; } = null!;
    [Authored] public Sprite lockIcon { get; set; } = null!;
    /// <summary>Of numbers in the texts.</summary>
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
        ShowScore(goal, ZTarImproveHelper.GetTargetScore(target, level));
        for (var k = 0; k + 1 < properties.Length; k++)
        {
            if (k >= (skillList?.Count ?? 0))
                ShowLocked(properties[k + 1], level, ZTarImproveHelper.SKILL_UNLOCK_LEVELS[k]);
            else if (ZTableManager.Instance.GetSkillByID(skillList![k].skillType) is { } row)
                ShowSkill(properties[k + 1], skillList[k], row, showOverrideCount);
        }
    }

    private void ShowScore(ZTableM3Goal.Entry goal, int score)
    {
        var isCoin = goal.Id == ZLvTarget.COIN;
        scoreLabel.Text = isCoin ? $"{score}%" : score.ToString();
        Write(properties[0].propertyName, Title("TID_UI_IMPROVE_BASE_PROP"));
        Write(properties[0].propertyValue, isCoin ? Translate("TID_UI_IMPROVE_OWL_COIN_DESC", score) : Translate(goal.TargetType switch
        {
            0 => "TID_UI_IMPROVE_SCORE_ERASE_DESC",
            1 => "TID_UI_IMPROVE_SCORE_COLLECT_DESC",
            _ => "TID_UI_IMPROVE_SCORE_GEN_DESC",
        }, CommonUtils.Localization(goal.Title), score));
    }

    private void ShowSkill(ZProperty line, SkillInfoItem skill, ZTableSkill.Entry row, bool showOverrideCount)
    {
        var name = Title(row.Title);
        if (row.OverrideCount > 1)
            name += skill.level < ZTarImproveHelper.Max_Skill_Level ? Translate("TID_CODE_IMPROVE_LEVEL", skill.level) : " Max";
        if (row.OverrideCount > 1 && showOverrideCount)
            name += $"<size=24>{Translate("TID_CODE_OVERRIDE_COUNT", skill.overrideCount, row.OverrideCount)}</size>";
        Write(line.propertyName, name);

        var numbers = skill.param1 <= 0 ? [Number(skill.overrideCount * row.Param)]
            : skill.param2 > 0 ? new object[] { Number(skill.param1), Number(skill.param2) } : [Number(skill.param1)];
        line.propertyValue.Object.Active = true;
        Write(line.propertyValue, Translate(string.IsNullOrEmpty(skill.descTid) ? row.Desc : skill.descTid, numbers));
        ShowIcon(line, Assets.Load<Sprite>(row.Icon), 1);
    }

    private void ShowLocked(ZProperty line, int level, int unlockLevel)
    {
        var tip = level >= unlockLevel ? CommonUtils.Localization("TID_UI_SKILL_LOCKED_TIP") : Translate("TID_CODE_SKILL_LOCKED_TIP", unlockLevel + 1);
        Write(line.propertyName, $"<color={lockedColor}>{Title("TID_UI_SKILL_LOCKED")}<size=26>{tip}</size></color>");
        line.propertyValue.Object.Active = false;
        ShowIcon(line, lockIcon, 0.6f);
    }

    private static void ShowIcon(ZProperty line, Sprite? picture, float alpha)
    {
        if (line.icon is not { } icon)
            return;
        icon.Sprite = picture;
        icon.Color = icon.Color with { A = alpha };
    }

    // A line that is too long for its place is written smaller.
    private static void Write(Label label, string text) => ZLocalizeLabel.SetText(label, text);

    private string Number(int value) => $"<color={scoreColor}>{value}</color>";

    private static string Title(string id) => Translate("TID_CODE_SKILL_TITLE_MARK", CommonUtils.Localization(id));

    private static string Translate(string id, params object[] values) => ZLocalizationManager.Instance.Translate(id, values);
}
