/*
 * Draws the material's sprite or else its own; with neither, the bounds are the default and
 * nothing is drawn.
 */
namespace Orvane.Engine;

public sealed class SpriteView : Renderer
{
    public Sprite? Sprite { get; set; }

    internal override Rect LocalBounds => Shown?.Shape ?? default;

    private Sprite? Shown => Material?.Sprite ?? Sprite;

    internal override void Draw(Pen pen)
    {
        if (Shown is { } sprite)
            pen.Picture(sprite, sprite.Shape, Shade);
    }
}
