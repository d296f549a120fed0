namespace ZMatch3;

/// <summary>One target of a level as dialogs show it.</summary>
public sealed class M3Target
{
    public SceneObject root { get; set; } = null!;
    public Image icon { get; set; } = null!;

    /// <summary>What one piece is worth, or the coins collected; only the display beside the board has it.</summary>
    public Label? score { get; set; }

    /// <summary>The improvement level that the level asks for; only the start dialogs have it.</summary>
    public Label? recommendLevel { get; set; }

    /// <summary>Shows the target's picture, its size times a factor. False, and no picture, for a target without one.</summary>
    public bool ShowTarget(ZLvTarget target, float scale)
    {
        var goal = ZTableManager.Instance.GetM3GoalByID(target);
        icon.Enabled = goal is { Resource.Length: > 0 };
        if (goal is null || !icon.Enabled)
            return false;
        icon.Sprite = ZEraseManager.Instance.GetTargetResource(target);
        CommonUtils.SetImageNativeSize(icon, scale);
        icon.Node.LocalScale = new(goal.ScaleX, goal.ScaleY, 1);
        return true;
    }

    /// <summary>Shows the targets of a page, one in each cell; cells that are left over are hidden.</summary>
    public static void ShowAll(M3Target[] cells, ZEraseGoal goal, float scale)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].root.Active = i < goal.targets.Length;
            if (i < goal.targets.Length)
                cells[i].ShowTarget(goal.targets[i].target, scale);
        }
    }
}
