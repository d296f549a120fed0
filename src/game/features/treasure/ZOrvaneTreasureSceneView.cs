namespace Orvane;

/// <summary>The map of the treasure trail. It shows the current step in its middle, and can be dragged a little beyond its ends.</summary>
public sealed class ZOrvaneTreasureSceneView : ZComponentBase
{
    private const float Slack = 139.9f;

    private bool _isInit;

    /// <summary>What the player drags.</summary>
    [Authored] public RectNode content { get; set; } = null!;
    /// <summary>In the order of the steps.</summary>
    [Authored] public RectNode[] levelPoints { get; set; } = [];

    private static float Width => ZUIManager.Instance.RectNode.Rect.Width;

    // The content hangs from the middle of the screen by its left end.
    private float Leftmost => Width / 2 - content.Size.X;
    private float Rightmost => -Width / 2;

    protected override void OnStart()
    {
        _isInit = true;
        ShowStep();
        GetEventComp().Listen<DebugOrvaneTreasureLevel>(_ => ShowStep());
    }

    protected override void OnEnable()
    {
        if (_isInit)
            ShowStep();
    }

    protected override void OnFrame()
    {
        var place = content.AnchoredPosition;
        var x = Math.Clamp(place.X, Leftmost - Slack, Rightmost + Slack);
        if (x != place.X)
            content.AnchoredPosition = place with { X = x };
    }

    private void ShowStep()
    {
        var step = Math.Min(ZOrvaneTreasureHelper.OrvaneTreasureData.level, ZOrvaneTreasureHelper.LastStep);
        if (step < 1 || levelPoints.Length < step)
            return;
        var way = content.ToLocal(levelPoints[step - 1].Position).X;
        content.AnchoredPosition = content.AnchoredPosition with { X = Math.Clamp(-way, Leftmost, Rightmost) };
    }
}
