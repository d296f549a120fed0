namespace Orvane.Engine;

public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public Handlers Click { get; set; } = null!;
    public bool Interactable { get; set; }
    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerUp(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
