namespace Orvane;

/// <summary>A pot on the stump of the mushroom ring, which slides in and out.</summary>
public sealed class ZMushroomChest : ZComponentBase
{
    private const float SlideSeconds = 0.417f, SlideWay = 370;

    [Authored] public RectNode root { get; set; } = null!;
    [Authored] public CanvasGroup canvasGroup { get; set; } = null!;
    [Authored] public ZChest chest { get; set; } = null!;
    /// <summary>Tells what the pot holds.</summary>
    [Authored] public Button button { get; set; } = null!;
    /// <summary>The light on a pot that can be opened.</summary>
    [Authored] public SceneObject canOpenFx { get; set; } = null!;

    public void Init(int kind, ZChest.Look look)
    {
        chest.kind = kind;
        if (chest.look != look)
            chest.look = look;
        canOpenFx.Active = look == ZChest.Look.Ready;
    }

    /// <summary>Comes from the right or the left, and can be touched from now on.</summary>
    public void SlideIn(bool fromRight) => Slide(fromRight ? SlideWay : -SlideWay, 0, true);

    public void SlideOut(bool toLeft) => Slide(0, toLeft ? -SlideWay : SlideWay, false);

    private void Slide(float from, float to, bool appears)
    {
        Tween.KillTarget(root);
        Tween.KillTarget(canvasGroup);
        var y = root.AnchoredPosition.Y;
        root.AnchoredPosition = new Vector2(from, y);
        root.AnchoredTo(new Vector2(to, y), SlideSeconds);
        canvasGroup.Alpha = appears ? 0 : 1;
        canvasGroup.FadeTo(appears ? 1 : 0, SlideSeconds);
        button.Interactable = appears;
    }
}
