namespace Orvane.Engine;

/// <summary>Runs its handlers when it is clicked. While pressed it is drawn a little smaller.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public Handlers Click { get; set; } = new();

    /// <summary>False: it doesn't react, and looks as before.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Keeps its size while pressed. For what fills the screen: any smaller, and the edges would show.</summary>
    public bool Rigid { get; set; }

    // How it is drawn while pressed, and how long it takes to get there and back.
    private const float Small = 0.95f, DownTime = 0.06f, UpTime = 0.16f;
    private static readonly Func<float, float> release = Ease.OutBack();
    private bool down;
    private double changed = double.MinValue;

    /// <summary>Its size on screen, as a share of the whole one.</summary>
    internal float Shrink
    {
        get
        {
            var passed = (float)Math.Min(1, Clock.RealTime - changed);
            return down ? 1 - (1 - Small) * Ease.OutQuad(Math.Min(1, passed / DownTime))
                : passed < UpTime ? Small + (1 - Small) * release(passed / UpTime) : 1;
        }
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (Interactable)
            Press(true);
    }

    public virtual void OnPointerUp(PointerEvent e) => Press(false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (Interactable)
            Click.Invoke();
    }

    internal override void SwitchedOff() => (down, changed) = (false, double.MinValue);

    private void Press(bool now)
    {
        if (down == now || Rigid)
            return;
        (down, changed) = (now, Clock.RealTime);
    }
}
