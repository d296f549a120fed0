namespace Orvane.Engine;

public sealed class TrailView : Renderer
{
    public float Time { get; set; }
    public float Width { get; set; }
    public void Clear() => throw new NotImplementedException();
}
