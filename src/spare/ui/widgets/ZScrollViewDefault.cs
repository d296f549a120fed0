namespace Orvane;

/// <summary>
/// Opens a scroll view at one of its ends, for ten frames, until the layout has settled. Who scrolls by himself switches
/// this off before it starts.
/// </summary>
public sealed class ZScrollViewDefault : Component
{
    public enum Pos
    {
        TOP = 0,
        BOTTOM = 1,
        LEFT = 2,
        RIGHT = 3,
    }

    [Authored] public Pos defaultPos { get; set; }

    public void ResetScrollView(ScrollView scrollView) => scrollView.Normalized = defaultPos switch
    {
        Pos.TOP => scrollView.Normalized with { Y = 1 },
        Pos.BOTTOM => scrollView.Normalized with { Y = 0 },
        Pos.LEFT => scrollView.Normalized with { X = 0 },
        _ => scrollView.Normalized with { X = 1 },
    };

    protected override void OnStart()
    {
        if (Object.Get<ScrollView>() is not { } view)
            return;
        view.Velocity = Vector2.Zero;
        ResetScrollView(view);
        StartRoutine(ForceResetScrollView(view));
    }

    private IEnumerator<Wait> ForceResetScrollView(ScrollView scrollView)
    {
        for (var i = 0; i < 10; i++)
        {
            ResetScrollView(scrollView);
            yield return Wait.Frame;
        }
    }
}
