/*
 * Scales the node as soon as its sprite has a picture: at start if it is there already, otherwise
 * when the converter calls back.
 */
namespace ZMatch3;

/// <summary>Lets a picture in the world cover the whole canvas, cutting off what does not fit.</summary>
public sealed class ZEraseMapBackground : Component
{
    private SpriteView? _spriteRenderer;

    protected override void OnStart()
    {
        _spriteRenderer ??= Object.Get<SpriteView>();
        if (_spriteRenderer is null)
            return;
        if (_spriteRenderer.Sprite is not null)
            Fit();
        else
            Object.Get<ZSpriteRenderConverter>()?.SetCallBack(Fit);
    }

    private void Fit()
    {
        if (Scene.Find("Canvas")?.Node is not RectNode canvas || _spriteRenderer is not { Sprite: { } sprite })
            return;
        var corners = canvas.Corners;
        var screen = corners[2] - corners[0];
        var size = sprite.Size / sprite.Density;
        // The larger ratio leaves no edge bare: a 20 by 10 canvas over a 10 by 10 picture gives 2,
        // which cuts off half the height.
        Node.LocalScale = new(Math.Max(screen.X / size.X, screen.Y / size.Y));
    }
}
