/*
 * Shows the home screen and turns clicks on its places into events or dialogs for other logic to
 * handle. OnStart puts the places and edge panels into their hidden state, plays them in and then
 * listens for the events that play them in or out again or animate single buttons. Place buttons
 * scale through one shared sequence, while each edge panel slides by its own tween. OnMatch3 leads
 * into the next level unless a tutorial starts instead.
 */
namespace Orvane;

/// <summary>The home screen: the places of the clearing, the menus at its edges and the way into the next level.</summary>
public sealed class ZMainHomeDialog : ZMainDialogBase
{
    /// <summary>
    /// The values are indexes into hudsComponents, so a change of order here needs the same change
    /// in the authored array.
    /// </summary>
    public enum HUDButton
    {
        Owl = 0,
        Tent = 1,
        MushRoom = 2,
        OrvaneDeep = 3,
    }

    /// <summary>A button that stands for a place, and what covers it until the place is open.</summary>
    public sealed class HudComponent
    {
        public ClipPlayer hudAnimation { get; set; } = null!;
        public SceneObject? lockFlag { get; set; }
    }

    private const string AppearClip = "UI_main_button_appear", IdleClip = "HudIdle";
    private const float ButtonAnimationSeconds = 3.4f, EdgeDistance = 300;

    /// <summary>
    /// Holds the sequence that is running, in or out, so that the next one can stop it before its
    /// remaining calls fire.
    /// </summary>
    private Tween? _hudTween;

    [Authored] public ClipPlayer? dailyTaskAnimation { get; set; }
    [Authored] public ClipPlayer? dailyBonusAnimation { get; set; }
    /// <summary>In the order of <see cref="HUDButton"/>.</summary>
    [Authored] public HudComponent[] hudsComponents { get; set; } = [];
    [Authored] public RectNode top { get; set; } = null!;
    [Authored] public RectNode bottom { get; set; } = null!;
    [Authored] public RectNode left { get; set; } = null!;
    [Authored] public RectNode right { get; set; } = null!;

    public void OnDailyBonus() => ZUIManager.Instance.PushDialogIfNotExist("Main_Daily_Bonus_Dialog");
    public void OnDailyTask() => ZUIManager.Instance.PushDialogIfNotExist("Main_Daily_Task_Dialog");
    public void OnTargetImprove() => GetEventComp().Send<ClickMushroom>();
    public void OnTent() => GetEventComp().Send<ClickTent>();
    public void OnOwl() => GetEventComp().Send<ClickOwl>();
    public void OnOrvaneDeep() => GetEventComp().Send<ClickOrvaneDeep>();

    /// <summary>Plays the next level. A tutorial that leads somewhere else stands in the way once.</summary>
    public void OnMatch3()
    {
        // A tutorial is tried only at the exact level that unlocks its feature. If the first one
        // doesn't start, the second is still tried, and if neither starts the level is prepared.
        var level = ZGameRuntime.UserData.GetLevel();
        if (level == ZTableManager.Instance.GetNewFeatureByID(ZNewFeatureHelper.Feature_Improve)?.UnlockLevel
                && LeadsToWorkshop(IntroName.Intro_Improve_Unlock, IntroName.Intro_Improve_Tutorial)
            || level == ZLevelChestHelper.GetLevelChestUnlockLevel()
                && LeadsToWorkshop(IntroName.Intro_Improve_Again_Tip, IntroName.Intro_Improve_Again))
            return;
        GetEventComp().Send(EraseLevelPrepare.Create(level, false));
    }

    /// <summary>
    /// Reading ahead waits until the screen has finished appearing.
    /// </summary>
    public override void OnAppearFinished()
    {
        base.OnAppearFinished();
        ReadAhead();
    }

    /// <summary>
    /// Also brings the screen back after PlayDisappear. The places wait 0.4 seconds and then pop in
    /// with no wait between them, while the panels start to slide at once.
    /// </summary>
    public void PlayAppear()
    {
        _hudTween?.Kill();
        var sequence = new Sequence().Wait(0.4f);
        foreach (var hud in hudsComponents)
            sequence.Call(() => PopIn(hud.hudAnimation));
        _hudTween = sequence.On(this).Play();
        Slide(left, Vector2.Zero, 0.65f);
        Slide(right, Vector2.Zero, 0.75f);
        Slide(top, Vector2.Zero, 0.75f);
        Slide(bottom, Vector2.Zero, 0.75f);
    }

    public void PlayDisappear()
    {
        _hudTween?.Kill();
        var sequence = new Sequence();
        foreach (var hud in hudsComponents.Reverse())
            sequence.Call(() =>
            {
                // The call runs from the sequence, by which time the button may be gone.
                if (hud.hudAnimation.Exists())
                    hud.hudAnimation.Node.ScaleTo(Vector3.Zero, 0.3f).Eased(Ease.InSine);
            });
        _hudTween = sequence.On(this).Play();
        // Each panel leaves over its own edge and ends where OnStart first puts it, 300 units out.
        Slide(left, new Vector2(-EdgeDistance, 0), 0.65f);
        Slide(right, new Vector2(EdgeDistance, 0), 0.75f);
        Slide(top, new Vector2(0, EdgeDistance), 0.75f);
        Slide(bottom, new Vector2(0, -EdgeDistance), 0.75f);
    }

    protected override void OnCreate() => isFullScreen = true;

    protected override void OnStart()
    {
        // The hidden state has to be set before PlayAppear, which animates from wherever things
        // stand: places grow from zero and panels come in from 300 units outside.
        foreach (var hud in hudsComponents)
            hud.hudAnimation.Node.LocalScale = Vector3.Zero;
        left.AnchoredPosition = new Vector2(-EdgeDistance, 0);
        right.AnchoredPosition = new Vector2(EdgeDistance, 0);
        top.AnchoredPosition = new Vector2(0, EdgeDistance);
        bottom.AnchoredPosition = new Vector2(0, -EdgeDistance);
        PlayAppear();

        var events = GetEventComp();
        events.Listen<DailyTaskBtnPlayAnimation>(e => PlayButton(dailyTaskAnimation, e.callback));
        events.Listen<DailyBonusBtnPlayAnimation>(e => PlayButton(dailyBonusAnimation, e.callback));
        // The lock is looked up when the event comes, so the array must reach at least to index 2,
        // the MushRoom entry.
        events.Listen<ImproveBtnPlayAnimation>(e => OpenLock(hudsComponents[(int)HUDButton.MushRoom].lockFlag, e.callback));
        events.Listen<MainDialogPlayAppear>(_ => PlayAppear());
        events.Listen<MainDialogPlayDisappear>(_ => PlayDisappear());
    }

    // Who has skipped the way there has had it, as has he who found there by himself. Nobody is led to a locked door.
    private bool LeadsToWorkshop(IntroName way, IntroName lesson)
    {
        var seen = ZGameRuntime.UserData.introData;
        var started = false;
        // The answer has to arrive before Send returns. If none does, started stays false and
        // OnMatch3 goes on to the level.
        if (!seen.IsIntroFinished(way) && !seen.IsIntroFinished(lesson) && ZMenuButtonManager.Instance.GetState(ZMenuButtonManager.MenuButtonId.Improve).visible)
            GetEventComp().Send(ForceTriggerIntro.Create(way, answer => started = answer));
        return started;
    }

    // The callbacks belong to logic that goes on when this dialog has gone: the runtime root keeps them.
    private static void PlayButton(ClipPlayer? button, Action? callback)
    {
        if (button is not null)
        {
            button.Object.Active = true;
            button.Play(AppearClip);
        }
        // The callback comes after 3.4 seconds even without a button, so the logic that waits for
        // it isn't left hanging.
        ZGameRuntime.Instance.Delay(ButtonAnimationSeconds, callback);
    }

    private static void OpenLock(SceneObject? lockFlag, Action? callback)
    {
        if (lockFlag.Exists())
        {
            // Full size first, so that the shrinking is seen whatever scale the lock had before.
            lockFlag.Node.LocalScale = Vector3.One;
            lockFlag.Node.ScaleTo(Vector3.Zero, 0.5f).Eased(Ease.OutBack());
        }
        // The wait equals the 0.5 seconds of shrinking. The callback comes first, then the lock is
        // switched off, if it still exists after the wait and the callback.
        ZGameRuntime.Instance.Delay(0.5f, () =>
        {
            callback?.Invoke();
            if (lockFlag.Exists())
                lockFlag.Active = false;
        });
    }

    private static void PopIn(ClipPlayer button)
    {
        // PlayAppear calls this after its wait, when the button may no longer exist.
        if (!button.Exists())
            return;
        button.Node.ScaleTo(Vector3.One, 0.3f).Eased(Ease.OutBack()).OnDone(() =>
        {
            // Begun anew it would jump back to its first place.
            if (!button.IsPlaying)
                button.Play(IdleClip);
        });
    }

    /// <summary>The places behind this screen are full of pictures: read in the background, they open without a hitch.</summary>
    private static void ReadAhead()
    {
        // The results aren't kept here; the calls only start the loading.
        Assets.LoadAsync<Template>("Dialogs/Main_Improve_Dialog");
        Assets.LoadAsync<Template>("Dialogs/Main_Level_List_Dialog");
        Assets.LoadAsync<Template>("Dialogs/Main_Bag_Dialog");
        foreach (var itemId in ZGameRuntime.UserData.otherItemData.itemDic.Keys)
        {
            // An item in the bag without a row in the item table has no icon to load and is passed
            // over.
            if (ZTableManager.Instance.GetItemByID(itemId) is { } item)
                Assets.LoadAsync<Sprite>(item.Icon);
        }
    }

    private static void Slide(RectNode panel, Vector2 to, float seconds)
    {
        // A slide that is still running would pull the same panel the other way, as when the
        // screen goes away within 0.65 seconds of appearing. The new slide starts from where the
        // old one stopped.
        Tween.KillTarget(panel);
        panel.AnchoredTo(to, seconds);
    }
}
