namespace ZMatch3;

/// <summary>
/// Tweens of a piece's own node. Views are used again and again: these let go of a view as soon as it has left the
/// board, however long the steps around them go on.
/// </summary>
internal static class ZViewTweens
{
    /// <summary>Changes the size of the whole piece.</summary>
    public static Tween Grow(this ZEraseElementView view, Vector3 end, float duration) =>
        Tween.Run(new Change(view, end, null), 0, 1, duration, static (change, t) => change.Grow(t));

    /// <summary>Moves the piece over the board, in board units.</summary>
    /// <param name="cell">Only while the piece belongs there: once it falls or is swapped, others move it.</param>
    public static Tween Slide(this ZEraseElementView view, Vector2 end, float duration, ZCoordinate? cell = null) =>
        Tween.Run(new Change(view, new(end, 0), cell), 0, 1, duration, static (change, t) => change.Slide(t));

    private sealed class Change(ZEraseElementView view, Vector3 end, ZCoordinate? cell)
    {
        private readonly int _use = view.useNumber;
        private Vector3? _start;

        public void Grow(float t)
        {
            if (!view.IsUse(_use))
                return;
            var start = _start ??= view.Node.LocalScale;
            view.Node.LocalScale = start + (end - start) * t;
        }

        public void Slide(float t)
        {
            if (!view.IsUse(_use) || cell is { } home && view.element?.coordinate != home)
                return;
            var start = _start ??= view.Node.LocalPosition;
            view.Node.LocalPosition = start + (end with { Z = start.Z } - start) * t;
        }
    }
}
