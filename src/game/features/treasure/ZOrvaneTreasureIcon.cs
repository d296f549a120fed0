/*
 * Decides when the button of the treasure trail shows at home, what it says and where a click
 * leads. Init works all of this out anew from the event table and the user data, so the listeners
 * in OnStart simply call it whenever one of these may have changed. OnButton asks the same
 * questions again at the click: it promises, announces, or sends the event on which
 * ZOrvaneTreasureLogic enters the map.
 */
using UserDataProps;

namespace Orvane;

/// <summary>The way to the treasure trail from home: a promise first, then the open trail with the time that is left.</summary>
public sealed class ZOrvaneTreasureIcon : ZComponentBase
{
    private const float AfterOpening = 0.1f, LookingAround = 3;

    [Authored] public ClipPlayer appearAnimation { get; set; } = null!;
    /// <summary>Counts to the closing while the trail is open.</summary>
    [Authored] public ZEventCountDown countdown { get; set; } = null!;
    [Authored] public SceneObject preNoticeFlag { get; set; } = null!;
    [Authored] public Label preNoticeLabel { get; set; } = null!;

    private static ZTableEvent.Entry? Row => ZTableManager.Instance.GetEventByID(ZEventHelper.GetEventIdByType(ZOrvaneTreasureHelper.EVENT_TYPE));

    public void Init()
    {
        // A promise covers the levels from half of NeedLevel up to the one before it: with a
        // NeedLevel of 20, levels 10 to 19.
        var isPromise = IsPreNotice();
        var isRunning = ZOrvaneTreasureHelper.IsTreasureEventRunning();
        // The openTime test belongs to isRunning alone, since && binds before ||. A waiting chest
        // keeps the button up even when the event has ended, so that it can still be fetched.
        Object.Active = isPromise || ZOrvaneTreasureHelper.IsTreasureEventOpen() || isRunning && ZOrvaneTreasureHelper.OrvaneTreasureData.openTime == 1
            || ZOrvaneTreasureHelper.IsAnyChestWaiting();
        countdown.Object.Active = isRunning && !isPromise;
        preNoticeFlag.Active = isPromise;
        // Row cannot be null here, because IsPreNotice is true only when it found one.
        if (isPromise)
            ZLocalizeLabel.SetText(preNoticeLabel, "TID_CODE_CHEST_OPEN_LEVEL", Row!.NeedLevel);
    }

    public void OnButton()
    {
        var trail = ZOrvaneTreasureHelper.OrvaneTreasureData;
        // The order matters: Announce sets isPopStart, so the first click on a running trail tells
        // of it and later ones fall through to the last case and enter.
        if (IsPreNotice())
            ZMainTreasureOpenDialog.Promise();
        else if (ZOrvaneTreasureHelper.IsTreasureEventRunning() && !trail.isPopStart)
            ZMainTreasureOpenDialog.Announce(false);
        else if (ZOrvaneTreasureHelper.IsTreasureEventRunning() || ZOrvaneTreasureHelper.IsAnyChestWaiting())
            GetEventComp().Send<ClickOrvaneTreasureIcon>();
    }

    protected override void OnStart()
    {
        var events = GetEventComp();
        events.Listen<TreasureOpenDialogClose>(e =>
        {
            Init();
            if (e.playAnimation)
                appearAnimation.Play("UI_main_button_appear");
        });
        events.Listen<EventClose>(e =>
        {
            if (ZEventHelper.IsThisTypeEvent(e.eventId, ZOrvaneTreasureHelper.EVENT_TYPE))
                Init();
        });
        events.Listen<EventOpen>(e =>
        {
            // The delay runs on the game runtime and not on this component, so the button may be
            // gone when it ends; hence the check before Init.
            if (ZEventHelper.IsThisTypeEvent(e.eventId, ZOrvaneTreasureHelper.EVENT_TYPE))
                ZGameRuntime.Instance.Delay(AfterOpening, () =>
                {
                    if (this.Exists())
                        Init();
                });
        });
        events.Listen<UserDataLoaded>(_ => Init());
        events.Listen<Level>(_ => Init());
        // The map is large. Who looks around at home first finds it read.
        this.Delay(LookingAround, static () =>
        {
            if (ZOrvaneTreasureHelper.IsTreasureEventOpen())
                Assets.LoadAsync<Template>(ZOrvaneTreasureLogic.BACKGROUND_MAP_PATH);
        });
    }

    /// <summary>Half of the way to the trail's level is done.</summary>
    private static bool IsPreNotice() =>
        Row is { } row && ZGameRuntime.UserData.GetLevel() is var level && level >= row.NeedLevel / 2 && level < row.NeedLevel;
}
