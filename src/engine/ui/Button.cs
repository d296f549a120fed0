namespace Orvane.Engine;

/// <summary>Runs its handlers when it is clicked. While pressed it is drawn a little smaller.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public Handlers Click { get; set; } = new();

    /// <summary>False: it doesn't react, and looks as before.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Its size on screen, as a share of the whole one.</summary>
    internal float Pressed { get; private set; } = 1;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (Interactable) Pressed = 0.95f;
    }

    public virtual void OnPointerUp(PointerEvent e) => Pressed = 1;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (Interactable) Click.Invoke();
    }

    internal override void SwitchedOff() => Pressed = 1;
}
