namespace Orvane;

/// <summary>Tells that the treasure trail is open, or at which level it will be.</summary>
public sealed class ZMainTreasureOpenDialog : ZGameDialogBase
{
    private bool _isPreNotice, _needAnimation;

    [Authored] public Label descLabel { get; set; } = null!;
    [Authored] public Label okLabel { get; set; } = null!;

    /// <summary>The trail is open. That is told once in each opening.</summary>
    /// <param name="needAnimation">The player knows the trail: he stays at home, and sees its button appear.</param>
    public static ZMainTreasureOpenDialog Announce(bool needAnimation)
    {
        ZOrvaneTreasureHelper.OrvaneTreasureData.isPopStart = true;
        // It is read while the player reads.
        Assets.LoadAsync<Template>(ZOrvaneTreasureLogic.BACKGROUND_MAP_PATH);
        return Push(false, needAnimation);
    }

    /// <summary>The trail will open when the player has come further.</summary>
    public static ZMainTreasureOpenDialog Promise() => Push(true, false);

    public void Init(bool isPreNotice, bool needAnimation)
    {
        (_isPreNotice, _needAnimation) = (isPreNotice, needAnimation);
        if (!isPreNotice)
            ZLocalizeLabel.SetText(descLabel, "TID_TREASURE_START_DESC");
        else if (ZTableManager.Instance.GetEventByID(ZEventHelper.GetEventIdByType(ZOrvaneTreasureHelper.EVENT_TYPE)) is { } row)
            ZLocalizeLabel.SetText(descLabel, "TID_CODE_TREASURE_NOTICE_DESC", row.NeedLevel);
        ZLocalizeLabel.SetText(okLabel, isPreNotice || needAnimation ? "TID_UI_OK" : "TID_UI_TREASURE_GO");
    }

    public void OnOk()
    {
        if (isClosing)
            return;
        if (_isPreNotice || _needAnimation)
            OnClose();
        else
            ZUIManager.Instance.PopDialog(this, static () => ZEventManager.Instance.Send<ClickOrvaneTreasureIcon>());
    }

    protected override void OnStart() => DisappearEvent += () =>
    {
        if (!_isPreNotice)
            GetEventComp().Send(TreasureOpenDialogClose.Create(_needAnimation));
    };

    private static ZMainTreasureOpenDialog Push(bool isPreNotice, bool needAnimation)
    {
        var dialog = (ZMainTreasureOpenDialog)ZUIManager.Instance.PushDialog("Main_Orvane_Treasure_Open_Dialog");
        dialog.Init(isPreNotice, needAnimation);
        return dialog;
    }
}
