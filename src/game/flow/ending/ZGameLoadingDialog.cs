namespace Orvane;

/// <summary>A loading bar that fills and goes.</summary>
public sealed class ZGameLoadingDialog : ZGameDialogBase
{
    private const float LoadingTime = 2, LeastShown = 0.1f;

    [Authored] public Image? bg { get; set; }
    [Authored] public Slider slider { get; set; } = null!;

    /// <summary>Also goes when it was shown without the dialog stack.</summary>
    public override void OnClose()
    {
        if (!ZUIManager.Instance.PopDialog(this))
            OnPop(null);
    }

    protected override void OnStart() => StartRoutine(Load());

    private IEnumerator<Wait> Load()
    {
        var start = Clock.Time;
        for (var passed = 0f; passed < LoadingTime; passed = (float)(Clock.Time - start))
        {
            slider.Value = Math.Max(LeastShown, passed / LoadingTime);
            yield return Wait.Frame;
        }
        OnClose();
    }
}
