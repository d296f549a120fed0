namespace Orvane;

/// <summary>
/// Tells what a chest holds. It opens above the chest, or below one that stands high, and never leaves the screen. The
/// next tap, wherever it goes, closes it, unless that shows another chest's reward.
/// </summary>
public sealed class ZRewardBubble : ZComponentBase
{
    private const int Nobody = -1;
    private const float CloseSeconds = 0.333f, ItemScale = 0.85f, HighUp = 150, Edge = 944, Padding = 52, CellWidth = 140;

    private int _owner = Nobody;
    private bool _askedNow;
    private int _turn;
    private bool _closing;
    private float _panelHeight;
    private float _tailHeight;

    [Authored] public RectNode panel { get; set; } = null!;
    [Authored] public RectNode tail { get; set; } = null!;
    [Authored] public RectNode rewardGrid { get; set; } = null!;
    [Authored] public ClipPlayer bubbleAnimation { get; set; } = null!;
    /// <summary>Between the middle of the chest and the bubble's tip.</summary>
    [Authored] public float distance { get; set; } = 60;

    /// <summary>Shows the rewards of a chest, whose number is the owner, at its place in the world.</summary>
    public void Show(int owner, Vector3 place, Dictionary<int, int>? rewards)
    {
        _askedNow = true;
        if (_owner == owner && !_closing)
            return;
        _owner = owner;
        _closing = false;
        _turn++;
        CommonUtils.RemoveAllChildren(rewardGrid);
        foreach (var (itemId, count) in rewards ?? [])
            ZGameTools.ShowNormalItem(rewardGrid, itemId, count, ItemScale, ItemScale)?.Object.Get<Button>()?.Destroy();
        Object.Active = true;
        Place(place, Math.Max(1, rewards?.Count ?? 0));
        bubbleAnimation.Play("form_mid_open");
        PlayTip();
    }

    public void Close()
    {
        if (_owner == Nobody || _closing)
            return;
        _closing = true;
        bubbleAnimation.Play("form_mid_close");
        PlayTip();
        var turn = _turn;
        this.Delay(CloseSeconds, () =>
        {
            if (turn == _turn)
                Hide();
        });
    }

    protected override void OnFrame()
    {
        if (!_askedNow && Input.Touches is [{ Phase: TouchPhase.Ended or TouchPhase.Canceled }, ..])
            Close();
        _askedNow = false;
    }

    // Its dialog may be hidden and come back.
    protected override void OnDisable() => _owner = Nobody;

    private void Hide()
    {
        _closing = false;
        Object.Active = false;
    }

    private void Place(Vector3 place, int items)
    {
        if (_panelHeight == 0)
            (_panelHeight, _tailHeight) = (panel.AnchoredPosition.Y, tail.AnchoredPosition.Y);
        var up = place.Y > HighUp ? -1 : 1;
        Node.Position = place + new Vector3(0, up * distance, 0);
        var width = items * CellWidth + Padding;
        panel.Size = panel.Size with { X = width };
        var furthest = Math.Max(0, Edge - width / 2);
        panel.AnchoredPosition = new Vector2(Math.Clamp(place.X, -furthest, furthest) - place.X, up * _panelHeight);
        tail.AnchoredPosition = new Vector2(0, up * _tailHeight);
        tail.LocalScale = new Vector3(1, up, 1);
    }

    private void PlayTip() => GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
}
