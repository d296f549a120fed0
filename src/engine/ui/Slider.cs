namespace Orvane.Engine;

/// <summary>Shows a share of 0 to 1 by the length of its bar. It takes no touch.</summary>
public sealed class Slider : Component
{
    private float value;
    private RectNode? bar;

    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    public RectNode? Bar
    {
        get => bar;
        set
        {
            bar = value;
            Show();
        }
    }

    private void Show()
    {
        if (bar is not null)
            bar.AnchorMax = bar.AnchorMax with { X = value };
    }
}
