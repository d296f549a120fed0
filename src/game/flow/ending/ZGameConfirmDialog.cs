namespace Orvane;

/// <summary>Asks whether to give up a level, and tells what has been gathered in it.</summary>
public class ZGameConfirmDialog : ZGameDialogBase
{
    private Action? onYes, onNo;
    private ZEraseRuntimeData? runtime;
    private bool showFailedTip = true;

    [Authored] public SceneObject normalRoot { get; set; } = null!;
    [Authored] public Label score { get; set; } = null!;
    [Authored] public SceneObject coinRoot { get; set; } = null!;
    [Authored] public Label coinCount { get; set; } = null!;
    [Authored] public Label desc { get; set; } = null!;
    [Authored] public Label yesLabel { get; set; } = null!;
    [Authored] public Label noLabel { get; set; } = null!;

    /// <summary>Makes room for the warning of a treasure level.</summary>
    [Authored] public SceneObject content { get; set; } = null!;
    [Authored] public SceneObject? orvaneTreasureRoot { get; set; }

    /// <summary>Either action follows when the dialog has closed.</summary>
    /// <param name="yes">What happens, as the button names it.</param>
    public virtual void Init(string confirmDesc, string yes, string no, Action? onYes, Action? onNo)
    {
        (this.onYes, this.onNo) = (onYes, onNo);
        ZLocalizeLabel.SetText(desc, confirmDesc);
        ZLocalizeLabel.SetText(yesLabel, yes);
        ZLocalizeLabel.SetText(noLabel, no);
        runtime = ZEraseManager.Instance.eraseController?.eraseRuntime;
        if (runtime?.goal is not { } goal)
            return;
        coinRoot.Active = goal.IsCoinGoal;
        normalRoot.Active = !goal.IsCoinGoal;
        if (goal.IsCoinGoal)
            coinCount.Text = $"x{(int)goal.targets.First(t => t.target == ZLvTarget.COIN).current}";
        else
            score.Text = $"<color=#db2323>{goal.levelScore}</color> / {goal.targetLevelScore}";
    }

    public virtual void OnYes()
    {
        if (runtime?.gameMode == ZGameMode.TREASURE && showFailedTip && ZOrvaneTreasureHelper.IsNeedFailedTip())
        {
            // A second yes, while the warning is there, means it.
            showFailedTip = false;
            ZOrvaneTreasureLevelFailed.Show(orvaneTreasureRoot, content, () => showFailedTip = true);
            return;
        }
        Leave(onYes);
    }

    public virtual void OnNo() => Leave(onNo);

    private void Leave(Action? choice)
    {
        if (!isClosing)
            ZUIManager.Instance.PopDialog(this, choice);
    }
}
