using GameEvents;
using UserDataProps;
using ZUIEvents;

namespace Orvane;

/// <summary>The deep woods: all levels behind the player, to play again.</summary>
public sealed class ZMainLevelListDialog : ZGameDialogBase
{
    [Authored] public ZLevelListView levelListView { get; set; } = null!;

    /// <summary>What is there only while no other dialog lies above.</summary>
    [Authored] public SceneObject tap { get; set; } = null!;

    /// <summary>The lit part of each page marker.</summary>
    [Authored] public SceneObject[] levelPoints { get; set; } = [];

    /// <summary>The steps of the tutorial that play in this list.</summary>
    [Authored] public List<string> introSteps { get; set; } = [];

    /// <summary>A page marker.</summary>
    public void OnPointButton(int index) => levelListView.JumpToIndex(index);

    public override void OnBecomeTop(bool fromPush)
    {
        tap.Active = true;
        base.OnBecomeTop(fromPush);
    }

    public override void OnLoseTop()
    {
        tap.Active = false;
        base.OnLoseTop();
    }

    public override void OnClose()
    {
        base.OnClose();
        levelListView.OnClose();
    }

    protected override void OnStart()
    {
        // The list stands still until the tutorial lets go of it.
        if (ZIntroHelper.IsOver(IntroName.Intro_Level_List_Unlock))
            introSteps = [];
        else
            ZEraseGameHelper.lastEnterLevel = -1;
        levelListView.PageChanged += ShowPoint;

        var events = GetEventComp();
        events.Listen<Level>(e =>
        {
            levelListView.Init(e.level, introSteps);
            if (introSteps.Count > 0)
                levelListView.SetScrollAble(false);
        });
        events.Listen<DialogPushFinish>(e =>
        {
            if (e.dialogName == dialogName)
                levelListView.OnAppearFinish();
        });
        events.Listen<FinishOneStepIntro>(e =>
        {
            if (introSteps.Contains(e.step))
                levelListView.SetScrollAble(true);
        });
        // Also when it was skipped.
        events.Listen<EndIntro>(_ => levelListView.SetScrollAble(true));
    }

    private void ShowPoint(int page)
    {
        var lit = levelListView.PointOfPage(page);
        for (var i = 0; i < levelPoints.Length; i++)
        {
            levelPoints[i].Active = i == lit;
            levelPoints[i].Node.Parent!.Object.Active = i < levelListView.PointCount;
        }
    }
}
