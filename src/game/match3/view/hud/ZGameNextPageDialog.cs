namespace ZMatch3;

/// <summary>Says that a page is won and the next one comes, and goes by itself.</summary>
public sealed class ZGameNextPageDialog : ZGameDialogBase
{
    private const float ShownTime = 1;

    public override void OnAppearFinished()
    {
        base.OnAppearFinished();
        this.Delay(ShownTime, OnClose);
    }
}
