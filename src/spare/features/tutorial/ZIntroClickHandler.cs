namespace Orvane;

/// <summary>A click on this object, which needs no button, ends these tutorial steps.</summary>
public sealed class ZIntroClickHandler : ZComponentBase, IPointerClick
{
    [Authored] public List<string> bindIntroSteps { get; set; } = [];

    public void OnPointerClick(PointerEvent e)
    {
        if (ZIntroHelper.currentStep is { } step && bindIntroSteps.Contains(step.stepName))
            GetEventComp().Send(IntroTargetClicked.Create(step));
    }
}
