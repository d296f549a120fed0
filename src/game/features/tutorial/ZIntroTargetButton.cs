namespace Orvane;

/// <summary>A click on this button ends these tutorial steps.</summary>
public sealed class ZIntroTargetButton : ZComponentBase
{
    private Handlers? oldBtnClick;

    [Authored] public List<string> bindIntroSteps { get; set; } = [];

    /// <summary>The button acts before the tutorial hears of the click.</summary>
    [Authored] public bool afterButtonClick { get; set; } = true;

    /// <summary>Takes over the click of the button.</summary>
    [Authored] public bool addClick { get; set; } = true;

    public void OnClick()
    {
        if (afterButtonClick)
            oldBtnClick?.Invoke();
        if (ZIntroHelper.currentStep is { } step && bindIntroSteps.Contains(step.stepName))
            GetEventComp().Send(IntroTargetClicked.Create(step));
        if (!afterButtonClick)
            oldBtnClick?.Invoke();
    }

    protected override void OnStart()
    {
        if (!addClick || Object.Get<Button>() is not { } button)
            return;
        oldBtnClick = button.Click;
        button.Click = new();
        button.Click.Add(OnClick);
    }
}
