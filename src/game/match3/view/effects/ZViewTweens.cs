namespace ZMatch3;

/// <summary>
/// Tweens of a piece's own node. Views are used again and again: these let go of a view as soon as it has left the
/// board, however long the steps around them go on.
/// </summary>
internal static class ZViewTweens
{
    /// <summary>Changes the size of the whole piece.</summary>
    public static Tween Grow(this ZEraseElementView view, Vector3 end, float duration) => Tween.To(view.use,
        static use => use.View.Node.LocalScale,
        static (use, scale) =>
        {
            if (!use.IsOver)
                use.View.Node.LocalScale = scale;
        }, end, duration);

    /// <summary>Moves the piece over the board, in board units.</summary>
    public static Tween Slide(this ZEraseElementView view, Vector2 end, float duration) => Tween.To(view.use,
        static use => use.View.Node.LocalPosition,
        static (use, place) =>
        {
            if (!use.IsOver)
                use.View.Node.LocalPosition = place;
        }, new(end, view.Node.LocalPosition.Z), duration);

    /// <summary>The same, but only while the piece belongs in the cell: once it falls or is swapped, others move it.</summary>
    public static Tween Slide(this ZEraseElementView view, Vector2 end, float duration, ZCoordinate cell)
    {
        var use = view.use;
        return Tween.To(view, static view => view.Node.LocalPosition, (view, place) =>
        {
            if (!use.IsOver && view.element?.coordinate == cell)
                view.Node.LocalPosition = place;
        }, new(end, view.Node.LocalPosition.Z), duration);
    }
}
