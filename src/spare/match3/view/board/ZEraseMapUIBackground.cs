/*
 * Sizes a picture to cover the whole canvas undistorted, then puts the optional marked point back
 * over the same spot. OnStart adapts at once if the sprite is there, and otherwise leaves Adapt
 * with the image converter as its callback.
 */
namespace ZMatch3;

/// <summary>
/// The same as <see cref="ZEraseMapBackground"/> for a picture of the interface. A marked point stays at its place in
/// the picture.
/// </summary>
public sealed class ZEraseMapUIBackground : Component
{
    private Image? _image;

    [Authored] public Node? refPoint { get; set; }

    protected override void OnStart()
    {
        _image ??= Object.Get<Image>();
        if (_image is null)
            return;
        if (_image.Sprite is not null)
            Adapt();
        else
            Object.Get<ZImageConverter>()?.SetCallBack(Adapt);
    }

    private void Adapt()
    {
        if (_image?.Sprite is not { } sprite || Node is not RectNode node || Scene.Find("Canvas")?.Node is not RectNode canvas)
            return;
        var mark = refPoint is null ? default : node.ToLocal(refPoint.Position);
        // Taken before the resize, as a fraction of the old size counted from a corner: a mark at
        // the centre gives 0.5.
        var share = (new Vector2(mark.X, mark.Y) + node.Size / 2) / node.Size;

        // The cast keeps the division from dropping the fraction.
        var aspect = (float)sprite.Texture.Width / sprite.Texture.Height;
        var screen = canvas.Size;
        node.AnchoredPosition = Vector2.Zero;
        // A 2:1 picture on a 1000 by 1000 canvas becomes 2000 by 1000, so it overhangs at the
        // sides and leaves no gap.
        node.Size = aspect > screen.X / screen.Y ? new(aspect * screen.Y, screen.Y) : new(screen.X, screen.X / aspect);

        if (refPoint is null)
            return;
        var place = node.ToWorld(new(share * node.Size - node.Size / 2, 0));
        // Only X and Y follow the picture; the point keeps its depth.
        refPoint.Position = place with { Z = refPoint.Position.Z };
    }
}
