namespace Orvane;

/// <summary>The card of a target that can be improved.</summary>
public sealed class ZImproveItem : ZComponentBase
{
    private const float IconScale = 1.125f;

    private ZMainTarImproveDialog? _improveDialog;

    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label level { get; set; } = null!;
    [Authored] public Label nameText { get; set; } = null!;
    /// <summary>Shown behind the level of the selected card.</summary>
    [Authored] public SceneObject? levelBgHighLight { get; set; }
    /// <summary>The next level can be paid.</summary>
    [Authored] public SceneObject? redPoint { get; set; }
    /// <summary>Where the frame of the selected card goes.</summary>
    [Authored] public Node? selectedRoot { get; set; }

    public ImproveTargetData? targetData { get; private set; }

    /// <param name="dialog">Its cards rest while it shows an improvement.</param>
    public void Init(ImproveTargetData targetData, ZMainTarImproveDialog? dialog)
    {
        this.targetData = targetData;
        _improveDialog = dialog;
        level.Text = $"<size=22>Lv</size> {targetData.level}";
        if (redPoint is not null)
            redPoint.Active = targetData.level < ZTarImproveHelper.Max_Level
                && ZTarImproveHelper.IsTargetImproveCostEnough(targetData.target, targetData.level);
        if (ZTableManager.Instance.GetM3GoalByID(targetData.target) is not { } goal)
            return;
        icon.Sprite = ZEraseManager.Instance.GetTargetResource(targetData.target);
        CommonUtils.SetImageNativeSize(icon, IconScale);
        icon.Node.LocalScale = new(goal.ScaleX, goal.ScaleY, 1);
        ZLocalizeLabel.SetText(nameText, goal.Title);
    }

    public void SetNotSelect()
    {
        if (levelBgHighLight is not null)
            levelBgHighLight.Active = false;
    }

    /// <summary>Moves the frame of the list onto this card.</summary>
    public void SetSelect(Node? highLightBorder)
    {
        if (highLightBorder is null || selectedRoot is null)
            return;
        highLightBorder.SetParent(selectedRoot);
        CommonUtils.Normalize(highLightBorder);
        highLightBorder.Object.Active = true;
        if (levelBgHighLight is not null)
            levelBgHighLight.Active = true;
    }

    public void OnClickTarget()
    {
        if (targetData is not null && _improveDialog is not { isImproving: true })
            GetEventComp().Send(SelectTarget.Create(targetData, this));
    }
}
