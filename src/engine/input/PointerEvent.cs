/*
 * Carries what a pointer did, as one immutable record, to scene code; each phase has its own
 * interface, so a class implements only those it handles.
 */
using System.Numerics;

namespace Orvane.Engine;

public sealed record PointerEvent(Vector2 Position, Vector2 Delta, SceneObject Target);

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}
