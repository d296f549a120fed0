/*
 * Joins the treasure trail to the rest of the game by events: it starts a new walk, announces it,
 * brings the player to the map and home again, and pays the chests. Enter and Return do not touch
 * the map themselves but send ShowTreasureScene and HideTreasureScene, which come back here to
 * Show and Hide. Rewards go through Pay, whether a chest is opened on the map or was left over
 * from the walk before. Those left over wait in _lateRewards until the next Announce.
 */
namespace Orvane;

/// <summary>The treasure trail: the way to its map and back, and what its chests pay.</summary>
public sealed class ZOrvaneTreasureLogic : ZLogicBase
{
    public const string BACKGROUND_MAP_PATH = "Maps/OrvaneTreasure";
    private const float FadeSeconds = 0.2f;

    private ZOrvaneTreasureSceneView? _backGround;
    private bool _isEntering;

    // Paid for chests that an ended walk has left behind, and not shown yet.
    private Dictionary<int, int>? _lateRewards;

    protected override void registerEvents()
    {
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.Event_Treasure, true);
        var events = GetEventComp();
        events.Listen<EventOpen>(e =>
        {
            if (e.isNew && ZEventHelper.IsThisTypeEvent(e.eventId, ZOrvaneTreasureHelper.EVENT_TYPE))
                BeginWalk();
        });
        events.Listen<EventClose>(_ => NotifyTreasureReward());
        events.Listen<UserDataLoaded>(_ => NotifyTreasureReward());
        events.Listen<TryPopDialog>(e =>
        {
            // The trigger is answered even when there is nothing to tell; it then gets null.
            if (e.eventType == ZPopDialogLogic.PopEvent.treasure_start)
                e.trigger(Announce());
        });
        events.Listen<ClickOrvaneTreasureIcon>(_ => Enter());
        events.Listen<ReturnOrvane>(_ => Return());
        events.Listen<ShowTreasureScene>(_ => Show());
        events.Listen<HideTreasureScene>(e => Hide(e.destroy));
        events.Listen<ClickOrvaneTreasureLevelPoint>(e => OnPoint(e.level));
        events.Listen<OpenChest>(e => Open(e.chestIndex));
    }

    /// <summary>The badge of the trail's button at home: a chest waits.</summary>
    private static void NotifyTreasureReward() => ZMenuButtonManager.Instance.SetNotify(
        ZMenuButtonManager.MenuButtonId.Event_Treasure, ZOrvaneTreasureHelper.IsAnyChestWaiting());

    private void BeginWalk()
    {
        // Pay reads the level, the claims and the rate of the old walk, so this loop has to run
        // before Open() starts the new one.
        for (var chest = 1; chest <= ZOrvaneTreasureHelper.ChestCount; chest++)
        {
            foreach (var (itemId, count) in Pay(chest) ?? [])
            {
                _lateRewards ??= [];
                // Chests may hold the same item, so counts are added up: 50 from one and 30 from
                // another are shown as 80.
                _lateRewards[itemId] = _lateRewards.GetValueOrDefault(itemId) + count;
            }
        }
        ZOrvaneTreasureHelper.OrvaneTreasureData.Open();
        NotifyTreasureReward();
    }

    private ZGameDialogBase? Announce()
    {
        if (_lateRewards is { } rewards)
        {
            // Cleared before the dialog shows, so that the call made on its closing goes on to the
            // trail and does not show the same rewards again.
            _lateRewards = null;
            var late = ZCommonRewardFullScreenDialog.Show(rewards, "TID_UI_TREASURE_LATE");
            // The invitation to the new trail comes after it.
            late.ClosedEvent += () => Announce();
            return late;
        }
        var trail = ZOrvaneTreasureHelper.OrvaneTreasureData;
        if (!ZOrvaneTreasureHelper.IsTreasureEventRunning() || trail.isPopStart)
            return null;
        // When openTime is 1, false is passed, and OK in the dialog leads straight to the map.
        // Otherwise OK only closes it, and the button at home plays its appearance.
        return ZMainTreasureOpenDialog.Announce(trail.openTime != 1);
    }

    // What is seen there is made while the fade still closes.
    private void Enter()
    {
        if (_isEntering)
            return;
        // Further clicks are ignored until the second callback of the fade clears this.
        _isEntering = true;
        // Both are requested ahead, so that loading can go on while the fade closes. Show later
        // asks for the map by the same path.
        Assets.LoadAsync<Template>(BACKGROUND_MAP_PATH);
        Assets.LoadAsync<Template>("Dialogs/Main_Orvane_Treasure_Dialog");
        GetEventComp().Send(LoadingFade.Create(LoadingFade.LoadType.EnterTreasure, () =>
        {
            ZUIManager.Instance.ClearDialogs();
            GetEventComp().Send<PauseMusic>();
            GetEventComp().Send<ShowTreasureScene>();
            GetEventComp().Send(HideOrvane.Create(true));
        }, () =>
        {
            _isEntering = false;
            GetEventComp().Send(GameToHome.Create(GameToHome.Reason.enter_treasure));
        }));
    }

    private void Return()
    {
        if (ZUIManager.Instance.FindDialogByName("Main_Orvane_Treasure_Dialog") is { } dialog)
            dialog.Object.Active = false;
        // Home is shown before the map is told to go, because Hide fades the map out and home must
        // already be there beneath it.
        GetEventComp().Send<ShowOrvane>();
        GetEventComp().Send(HideTreasureScene.Create(true));
        GetEventComp().Send(GameToHome.Create(GameToHome.Reason.game_start));
    }

    private void Show()
    {
        // It is asked for when the leaves open.
        foreach (var music in ZAudioLogic.TreasureMusic)
            ZGameRuntime.audioManager?.GetAudioClip(music)?.Prepare();
        // A map that was only hidden, by Hide(false), is used again; one that was destroyed is
        // copied anew from its template.
        if (!_backGround.Exists())
        {
            if (Assets.Load<Template>(BACKGROUND_MAP_PATH)?.Copy(ZUIManager.Instance.Node.Parent?.Object) is not { } map)
                return;
            // First among its siblings, so that the dialogs lie over it.
            map.Node.Index = 0;
            _backGround = map.Get<ZOrvaneTreasureSceneView>();
        }
        _backGround?.Object.Active = true;
    }

    private void Hide(bool destroy)
    {
        if (!_backGround.Exists())
            return;
        var map = _backGround.Object;
        if (!destroy)
        {
            map.Active = false;
            return;
        }
        // Forgotten before the fade begins, so that a Show within these 0.2 seconds makes a new
        // map and does not take the one about to be destroyed.
        _backGround = null;
        // Home lies below it by now.
        var group = map.Add<CanvasGroup>();
        group.Whole = true;
        group.FadeTo(0, FadeSeconds);
        this.Delay(FadeSeconds, map.Destroy);
    }

    private void OnPoint(int step)
    {
        var current = ZOrvaneTreasureHelper.OrvaneTreasureData.level;
        // With step 5 as the current one, 5 starts the level, 3 says that it is passed and 8 that
        // it is locked.
        if (step == current)
            GetEventComp().Send(EraseTreasureLevel.Create(step));
        else
            CommonUtils.Prompt(step < current ? "TID_UI_LEVEL_PASSED_TIP" : "TID_UI_UNLOCK_LEVEL");
    }

    private void Open(int chest)
    {
        var rate = ZOrvaneTreasureHelper.GetRewardRateStr(ZOrvaneTreasureHelper.OrvaneTreasureData.rewardRate);
        // No dialog comes up for a chest that is not waiting or that holds nothing, but the badge
        // is brought up to date either way.
        if (Pay(chest) is { Count: > 0 } rewards)
            ZCommonRewardFullScreenDialog.Show(rewards, ZLocalizationManager.Instance.Translate("TID_CODE_TREASURE_GOT_DESC", rate));
        NotifyTreasureReward();
    }

    /// <summary>Gives what an earned chest holds, once.</summary>
    private static Dictionary<int, int>? Pay(int chest)
    {
        // The range is checked first, because IsChestWaiting uses the number as an index into the
        // chest steps and would throw for 0 or 5.
        if (chest < 1 || chest > ZOrvaneTreasureHelper.ChestCount || !ZOrvaneTreasureHelper.IsChestWaiting(chest))
            return null;
        var rewards = ZOrvaneTreasureHelper.GetChestReward(chest, false);
        ZOrvaneTreasureHelper.OrvaneTreasureData.OpenChest(chest);
        // The wallet is filled here, before any dialog shows the rewards, so the dialogs only
        // display what has already been given.
        ZWallet.Give(rewards ?? [], ResourceSlot.Other);
        return rewards;
    }
}
