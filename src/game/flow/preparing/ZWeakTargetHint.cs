namespace Orvane;

/// <summary>A target that is too weak for a level.</summary>
public sealed record CheckTargetLevelResult(ZLvTarget target, int needLevel);

/// <summary>After a lost level: which target would make it easier, and the way to the workshop and back.</summary>
public static class ZWeakTargetHint
{
    private const string Marked = "<color=#1d8a78ff>{0}</color>";

    /// <summary>The player has lost his current level, and has not had enough of such hints.</summary>
    public static bool IsDue(int levelId)
    {
        var user = ZGameRuntime.UserData;
        return levelId >= user.GetLevel() && user.m3UserData.IsLevelFailed(levelId) && !user.m3UserData.showUpgradeTip;
    }

    /// <summary>
    /// The first target below the level that the row recommends. One that the player hasn't unlocked yet can't be
    /// improved either. None at all for a level with a target whose improvement doesn't count.
    /// </summary>
    public static CheckTargetLevelResult? CheckTargetLevel(ZTableLevel.Entry level)
    {
        const int free = 0, limited = 1;
        var user = ZGameRuntime.UserData.m3UserData;
        CheckTargetLevelResult? weak = null;
        for (var i = 0; i < level.TargetCount; i++)
        {
            var name = level.GetTargetByIndex(i);
            if (CommonUtils.IsConfigStringNull(name) || !Enum.TryParse<ZLvTarget>(name, true, out var id)
                || ZTableManager.Instance.GetM3GoalByID(id) is not { } goal)
                continue;
            if (goal.IsLimit == free)
                return null;
            var target = goal.Id.ToString();
            if (weak is null && goal.IsLimit == limited && user.IsTargetUnlocked(target) && user.GetTargetLevel(target) < level.GetTargetLevelByIndex(i))
                weak = new(goal.Id, level.GetTargetLevelByIndex(i));
        }
        return weak;
    }

    public static void Show(CheckTargetLevelResult weak, int levelId, Action play)
    {
        var answered = false;
        var before = ZUIManager.Instance.GetTop();
        ZCommonMessageDialog dialog = null!;
        dialog = ZCommonMessageDialog.Show(true, true, index =>
        {
            if (answered)
                return;
            answered = true;
            if (index == ZCommonMessageDialog.CLOSE_INDEX)
            {
                dialog.OnClose();
                return;
            }
            dialog.closeSound = ButtonSound.None;
            if (index == 0)
            {
                GoToWorkshop(weak.target, levelId, before, dialog.OnClose);
                return;
            }
            dialog.OnClose();
            play();
        }, false);
        var target = CommonUtils.Localization(ZTableManager.Instance.GetM3GoalByID(weak.target)!.Title);
        ZLocalizeLabel.SetText(dialog.titleLabel, "TID_UI_TARGET_IMPROVE_LEVEL_LOW_TITLE");
        ZLocalizeLabel.SetText(dialog.messageLabel, "TID_CODE_TARGET_IMPROVE_LEVEL_LOW",
            [string.Format(Marked, target), string.Format(Marked, "Lv" + weak.needLevel)]);
        ZLocalizeLabel.SetText(dialog.buttonLeftLabel, "TID_UI_GO_TO_IMPROVE");
        ZLocalizeLabel.SetText(dialog.buttonRightLabel, "TID_UI_GO_TO_LEVEL");
        OfferSilence(dialog);
    }

    private static void OfferSilence(ZCommonMessageDialog dialog)
    {
        if (dialog is not { tipRoot: { } root, check: { } mark, tipCheck: { } box })
            return;
        root.Active = true;
        mark.Active = false;
        ZLocalizeLabel.SetText(dialog.tipDesc, "TID_NOT_SHOW_TIP");
        // Box and words stand in the middle together.
        var words = (RectNode)dialog.tipDesc.Node;
        words.Size = words.Size with { X = dialog.tipDesc.PreferredWidth };
        box.Click.Add(() =>
        {
            mark.Active = !mark.Active;
            ZGameRuntime.UserData.m3UserData.showUpgradeTip = mark.Active;
            dialog.PlaySound(mark.Active ? "ui_switch_on" : "ui_switch_off");
        });
    }

    // Whoever leaves the workshop stands before the level again, unless something else wants him first.
    private static void GoToWorkshop(ZLvTarget target, int levelId, ZGameDialogBase? before, Action closeHint)
    {
        var workshop = (ZMainTarImproveDialog)ZUIManager.Instance.PushDialog("Main_Improve_Dialog", closeHint);
        workshop.Init(target, false);
        // He may leave again before it has opened.
        workshop.DisappearEvent += closeHint;
        workshop.ClosedEvent += () =>
        {
            if (before is null || ZUIManager.Instance.GetTop() != before)
                return;
            ZEventManager.Instance.Send(EraseLevelPrepare.Create(levelId, false));
            // He has just done what he could; another weak target can wait for the next loss.
            if (ZUIManager.Instance.GetTop() is ZGameLevelStartDialog start)
                start.isHinted = true;
        };
    }
}
