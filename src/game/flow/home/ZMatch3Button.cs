/*
 * Keeps the play button in step with the player's level: it shows the number or the recycle icon,
 * and a delayed hint for levels that need one. A level change and the end of an intro both run
 * Show, which redraws the button and decides on the hint. The push of the level start dialog ends
 * the hint, hides the hand and normalizes the node named "root".
 */
using ZUIEvents;

namespace Orvane;

/// <summary>The play button. Newcomers are shown that it is one.</summary>
public sealed class ZMatch3Button : ZComponentBase
{
    [Authored] public Label goCurrentLevel { get; set; } = null!;
    /// <summary>In place of the number once every level is done.</summary>
    [Authored] public SceneObject goRecycleIcon { get; set; } = null!;
    [Authored] public SceneObject light { get; set; } = null!;
    [Authored] public ClipPlayer hintAnimation { get; set; } = null!;
    [Authored] public SceneObject hand { get; set; } = null!;

    protected override void OnStart()
    {
        GetEventComp().Listen<UserDataProps.Level>(_ => Show());
        // The hint of some levels waits for their tutorial.
        GetEventComp().Listen<EndIntro>(_ => Show());
        GetEventComp().Listen<DialogPush>(e =>
        {
            if (e.dialogName != "Game_Level_Start_Dialog")
                return;
            StopHint();
            hand.Active = false;
            if (Node.Find("root") is { } root)
                CommonUtils.Normalize(root);
        });
    }

    private void Show()
    {
        var level = ZGameRuntime.UserData.GetLevel();
        var finished = ZEraseManager.Instance.IsM3Finished();
        ZLocalizeLabel.SetText(goCurrentLevel, "TID_CODE_LEVEL", level);
        goCurrentLevel.Object.Active = !finished;
        goRecycleIcon.Active = finished;
        hand.Active = false;
        if (!ZGameTools.NeedPlayHint(level) || ZIntroHelper.isLessonOn)
        {
            StopHint();
            return;
        }
        // The player may open the level start dialog within this second. Its push event has then
        // already passed and can't stop a hint that starts later, so the dialog is looked up again
        // before playing.
        this.Delay(1, () =>
        {
            if (ZUIManager.Instance.FindDialogByName("Game_Level_Start_Dialog") is not null)
            {
                StopHint();
                return;
            }
            hintAnimation.Play("ui_match3_btn_hint");
            light.Active = true;
        });
    }

    private void StopHint()
    {
        hintAnimation.Stop();
        light.Active = false;
    }
}
