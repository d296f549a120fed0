namespace ZMatch3;

/// <summary>
/// Tweens of a piece's own node. Views are used again and again: these let go of a view as soon as it has left the
/// board, however long the steps around them go on.
/// </summary>
internal static class ZViewTweens
{
    /// <summary>Changes the size of the whole piece.</summary>
    public static Tween Grow(this ZEraseElementView view, Vector3 end, float duration)
    {
        var use = view.useNumber;
        Vector3? start = null;
        return Tween.Run(0f, 1f, duration, t =>
        {
            if (!view.IsUse(use))
                return;
            start ??= view.Node.LocalScale;
            view.Node.LocalScale = start.Value + (end - start.Value) * t;
        });
    }

    /// <summary>Moves the piece over the board, in board units.</summary>
    /// <param name="cell">Only while the piece belongs there: once it falls or is swapped, others move it.</param>
    public static Tween Slide(this ZEraseElementView view, Vector2 end, float duration, ZCoordinate? cell = null)
    {
        var use = view.useNumber;
        Vector3? start = null;
        return Tween.Run(0f, 1f, duration, t =>
        {
            if (!view.IsUse(use) || cell is { } home && view.element?.coordinate != home)
                return;
            start ??= view.Node.LocalPosition;
            view.Node.LocalPosition = start.Value + (new Vector3(end, start.Value.Z) - start.Value) * t;
        });
    }
}
