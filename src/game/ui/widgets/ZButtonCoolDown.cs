namespace Orvane;

/// <summary>Locks a button for a moment after each click.</summary>
public sealed class ZButtonCoolDown : Component
{
    [Authored] public float cdTime { get; set; } = 1;

    protected override void OnStart()
    {
        if (Object.Get<Button>() is { } button)
            button.Click.Add(() => StartRoutine(OnBtnClick(button)));
    }

    // Hidden in the middle of a cool-down, the button would stay locked.
    protected override void OnEnable()
    {
        if (Object.Get<Button>() is { } button)
            button.Interactable = true;
    }

    private IEnumerator<Wait> OnBtnClick(Button button)
    {
        button.Interactable = false;
        yield return Wait.Seconds(cdTime);
        button.Interactable = true;
    }
}
