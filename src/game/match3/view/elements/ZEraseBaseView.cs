namespace ZMatch3;

/// <summary>Something on the board that fades as a whole.</summary>
public class ZEraseBaseView : Component
{
    // From here on a view counts as opaque.
    private const float OPAQUE = 0.98f;

    // Those there at the first fade.
    private Renderer[]? renders;

    public virtual void SetAlpha(float alpha)
    {
        renders ??= [.. Object.Below<Renderer>(inactive: true)];
        foreach (var render in renders)
            render.Fade = alpha >= OPAQUE ? 1 : alpha;
    }

    /// <summary>The board begins to disappear.</summary>
    public virtual void OnDisappear(float duration) { }
}
