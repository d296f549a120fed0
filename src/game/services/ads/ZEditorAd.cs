namespace Orvane;

/// <summary>
/// Stands for an ad. A video counts down, then offers the reward: leaving early brings none. An ad between two levels
/// closes then.
/// </summary>
public sealed class ZEditorAd : ZGameDialogBase
{
    private const int Seconds = 5;

    private IAdListener? _listener;

    [Authored] public Button rvClose { get; set; } = null!;
    [Authored] public Button rvReward { get; set; } = null!;
    [Authored] public Label words { get; set; } = null!;
    [Authored] public Label countDown { get; set; } = null!;

    public void Init(AdType type, IAdListener listener)
    {
        _listener = listener;
        rvReward.Object.Active = false;
        if (type == AdType.INTERSTITIAL)
            ZLocalizeLabel.SetText(words, "TID_UI_AD_BETWEEN_LEVELS");
        StartRoutine(CountDown(type));
    }

    public void OnRvReward()
    {
        if (isClosing)
            return;
        _listener?.OnReward();
        OnClose();
    }

    public void OnRvClose() => OnClose();

    public override void OnClose()
    {
        if (isClosing)
            return;
        var listener = _listener;
        _listener = null;
        // At once: the game can be heard again while it pays.
        listener?.OnClosed();
        ZUIManager.Instance.PopDialog(this);
    }

    // Cleared away with all dialogs, it still has to answer.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        _listener?.OnClosed();
        _listener = null;
    }

    private IEnumerator<Wait> CountDown(AdType type)
    {
        // It silences the game, but not the click that led here.
        yield return Wait.Frame;
        _listener?.OnOpened();
        for (var left = Seconds; left > 0; left--)
        {
            countDown.Text = left.ToString();
            yield return Wait.Seconds(1);
        }
        countDown.Object.Active = false;
        if (type == AdType.REWARDVIDEO)
            rvReward.Object.Active = true;
        else
            OnClose();
    }
}
