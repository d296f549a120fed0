/*
 * Slides the panels over the treasure map in and out, checks each second whether the walk goes on,
 * and runs the opening of a chest. OnStart puts the panels outside, lets them in, subscribes to
 * the events and sends OpenChest out as a callback in TriggerOpenChest; whoever takes that event
 * decides whether a chest opens. The opening holds the input mask through _triggerChestOpen, and
 * ends in an event on which ZOrvaneTreasureLogic pays the reward.
 */
namespace Orvane;

/// <summary>The screen over the treasure map: the way on and the way home, the time that is left, and the chests that open.</summary>
public sealed class ZMainOrvaneTreasureDialog : ZMainDialogBase
{
    private const float EdgeDistance = 300, SlideSeconds = 0.75f, LeftSeconds = 0.65f;
    private const float BeforeOpening = 0.35f;

    private bool _triggerChestOpen, _isReturn;

    [Authored] public RectNode top { get; set; } = null!;
    [Authored] public RectNode bottom { get; set; } = null!;
    [Authored] public RectNode left { get; set; } = null!;
    [Authored] public RectNode right { get; set; } = null!;
    [Authored] public CanvasGroup timeGroup { get; set; } = null!;
    /// <summary>While there are steps to go: the time for them, and the way into the next.</summary>
    [Authored] public SceneObject timeDesc { get; set; } = null!;
    [Authored] public SceneObject playButton { get; set; } = null!;
    /// <summary>Afterwards: why there are none, and the way home.</summary>
    [Authored] public SceneObject eventEnd { get; set; } = null!;
    [Authored] public Label endLabel { get; set; } = null!;
    [Authored] public SceneObject homeButton { get; set; } = null!;
    [Authored] public ZRewardBubble bubble { get; set; } = null!;

    /// <summary>A chest that opens keeps the mask.</summary>
    public override void SetMask(bool enable)
    {
        // Turning the mask on passes at any time, but a request to lift it is dropped while a
        // chest opens. Whoever ends the opening must therefore clear _triggerChestOpen before
        // calling SetMask(false).
        if (enable || !_triggerChestOpen)
            base.SetMask(enable);
    }

    /// <summary>Leads home, where the back key would otherwise open the settings.</summary>
    public override void OnBackKey()
    {
        // A missing mask counts as an inactive one, so the key works then too.
        if (fullScreenMask is not { Active: true })
            OnReturn();
    }

    public void OnReturn()
    {
        if (_isReturn)
            return;
        // It is not set back, so one dialog sends ReturnOrvane once, however often the button and
        // the back key are pressed.
        _isReturn = true;
        GetEventComp().Send<ReturnOrvane>();
    }

    public void OnHelp() => ZUIManager.Instance.PushDialogIfNotExist("Main_Orvane_Treasure_Help_Dialog");

    public void PlayAppear() => Slide(Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.Zero, 1);

    public void PlayDisappear() =>
        Slide(new(-EdgeDistance, 0), new(EdgeDistance, 0), new(0, EdgeDistance), new(0, -EdgeDistance), 0);

    protected override void OnStart()
    {
        left.AnchoredPosition = new(-EdgeDistance, 0);
        right.AnchoredPosition = new(EdgeDistance, 0);
        top.AnchoredPosition = new(0, EdgeDistance);
        bottom.AnchoredPosition = new(0, -EdgeDistance);
        timeGroup.Alpha = 0;
        PlayAppear();
        UpdateOneSecond();
        CommonUtils.Repeat(Object, 1, UpdateOneSecond);

        var events = GetEventComp();
        events.Listen<MainDialogPlayAppear>(_ => PlayAppear());
        events.Listen<MainDialogPlayDisappear>(_ => PlayDisappear());
        events.Listen<PreViewChestReward>(e =>
            bubble.Show(e.chestIndex, e.chestPosition, ZOrvaneTreasureHelper.GetChestReward(e.chestIndex, true)));
        events.Send(TriggerOpenChest.Create(OpenChest));
    }

    private void UpdateOneSecond()
    {
        // The level is the step to be played next, so with 15 steps it is 16 that means done,
        // while 15 still leaves one to play.
        var isDone = ZOrvaneTreasureHelper.OrvaneTreasureData.level > ZOrvaneTreasureHelper.LastStep;
        var isOver = isDone || !ZOrvaneTreasureHelper.IsTreasureEventOpen();
        // The reason is written only while eventEnd is still hidden, so this has to come before
        // the line that shows it. Later ticks leave the text alone.
        if (isOver && !eventEnd.Active)
            ZLocalizeLabel.SetText(endLabel, isDone ? "TID_UI_TREASURE_DONE" : "TID_UI_TREASURE_EVENT_OVER");
        eventEnd.Active = homeButton.Active = isOver;
        timeDesc.Active = playButton.Active = !isOver;
    }

    private void OpenChest(ZChestPoint point)
    {
        _triggerChestOpen = true;
        SetMask(true);
        this.Delay(BeforeOpening, () =>
        {
            // Runs 0.35 seconds after the mask went on. The reward follows only when
            // ZChest.OpenSeconds have passed as well, so that the lid is seen moving first.
            point.chest.Open();
            GetEventComp().Send(PlayAudio.Create("ui_level_chest"));
            this.Delay(ZChest.OpenSeconds, () =>
            {
                _triggerChestOpen = false;
                SetMask(false);
                GetEventComp().Send(GameEvents.OpenChest.Create(point.chestIndex));
                // Else its treasure would be seen vanishing.
                this.Delay(ZCommonRewardFullScreenDialog.CoverSeconds, point.Init);
            });
        });
    }

    private void Slide(Vector2 leftTo, Vector2 rightTo, Vector2 topTo, Vector2 bottomTo, float alpha)
    {
        Slide(left, leftTo, LeftSeconds);
        Slide(right, rightTo, SlideSeconds);
        Slide(top, topTo, SlideSeconds);
        Slide(bottom, bottomTo, SlideSeconds);
        // A fade still under way is stopped first, or appearing right after disappearing would
        // leave two tweens pulling at the same alpha.
        Tween.KillTarget(timeGroup);
        timeGroup.FadeTo(alpha, SlideSeconds);
    }

    private static void Slide(RectNode panel, Vector2 to, float seconds)
    {
        Tween.KillTarget(panel);
        panel.AnchoredTo(to, seconds);
    }
}
