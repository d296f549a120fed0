namespace Orvane.Engine;

public sealed class SpriteView : Renderer
{
    public Sprite? Sprite { get; set; }
}
