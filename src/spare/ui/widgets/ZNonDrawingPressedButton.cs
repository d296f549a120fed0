namespace Orvane;

/// <summary>A button that tells of the press itself, before release and click.</summary>
public sealed class ZNonDrawingPressedButton : Button
{
    public Action? pressedCallback { get; set; }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        pressedCallback?.Invoke();
    }
}
