namespace ZMatch3;

/// <summary>Where the places of a path lie.</summary>
public enum Space
{
    World,

    /// <summary>Below the node's parent.</summary>
    Self,
}

/// <summary>
/// The motions of the board's effects. Each answers a tween that the caller eases, delays and strings together; a path
/// begins where the node is when it is made.
/// </summary>
public static class ZEraseTweenExtension
{
    public static Tween DOLocalMove(this Node tr, Vector2 endValue, float duration) => tr.LocalMoveTo(endValue, duration);

    public static Tween DOMove(this Node tr, Vector2 endValue, float duration) => tr.MoveTo(endValue, duration);

    /// <summary>Along a curve with one control point.</summary>
    public static Tween DoBezier(this Node tr, Vector3 controlPos, Vector3 endPos, float duration, Space relativeTo)
    {
        var start = PlaceOf(tr, relativeTo);
        return Tween.Run(0f, 1f, duration, t =>
        {
            var u = 1 - t;
            Put(tr, u * u * start + 2 * t * u * controlPos + t * t * endPos, relativeTo);
        }).On(tr);
    }

    /// <summary>Along a curve with two control points.</summary>
    public static Tween DoBezier(this Node tr, Vector3 controlPos1, Vector3 controlPos2, Vector3 endPos, float duration, Space relativeTo)
    {
        var start = PlaceOf(tr, relativeTo);
        return Tween.Run(0f, 1f, duration, t =>
        {
            var u = 1 - t;
            Put(tr, u * u * u * start + 3 * t * u * u * controlPos1 + 3 * t * t * u * controlPos2 + t * t * t * endPos, relativeTo);
        }).On(tr);
    }

    /// <summary>To a piece that may itself be moving. Once that has left the board the node stays where it is.</summary>
    public static Tween DoElementChase(this Node tr, ZEraseElement target, float duration)
    {
        var start = tr.LocalPosition;
        return Tween.Run(0f, 1f, duration, t =>
        {
            if (target.currentCell is not null && target.elementView is { } view)
                tr.LocalPosition = Vector3.Lerp(start, view.Node.LocalPosition, t);
        }).On(tr);
    }

    /// <summary>Stays on a piece that may be moving, as long as it is on the board.</summary>
    public static Tween DoFollow(this Node tr, ZEraseElement? target, float duration) => Tween.Run(0f, 1f, duration, _ =>
    {
        if (target is { currentCell: not null, elementView: { } view })
            tr.LocalPosition = view.Node.LocalPosition;
    }).On(tr);

    private static Vector3 PlaceOf(Node tr, Space space) => space == Space.Self ? tr.LocalPosition : tr.Position;

    private static void Put(Node tr, Vector3 place, Space space)
    {
        if (space == Space.Self)
            tr.LocalPosition = place;
        else
            tr.Position = place;
    }
}
