namespace Orvane;

/// <summary>The camera that shows the interface and the board.</summary>
public sealed class ZUICamera : Singleton<ZUICamera>
{
    public Camera? UICamera => Object.Get<Camera>();
}
