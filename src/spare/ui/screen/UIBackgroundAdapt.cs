namespace Orvane;

/// <summary>Lets a picture cover the whole canvas, cutting off what does not fit.</summary>
public sealed class UIBackgroundAdapt : Component
{
    // The picture's outermost pixels may bleed: they stay outside.
    private const float Edge = 6;

    [Authored] public Image? image { get; set; }

    public void Adapt()
    {
        if (Object.Get<Image>()?.Sprite is not { } sprite || Node is not RectNode node)
            return;
        var size = new Vector2(sprite.Texture.Width - Edge, sprite.Texture.Height - Edge);
        node.Size = size;
        node.LocalScale = Vector3.One;
        if (Object.Above<Canvas>()?.Node is not RectNode canvas)
            return;
        node.LocalScale = new Vector3(Math.Max(canvas.Size.X / size.X, canvas.Size.Y / size.Y));
    }

    protected override void OnStart()
    {
        image ??= Object.Get<Image>();
        if (image is null)
            return;
        if (image.Sprite is not null)
            Adapt();
        else
            Object.Get<ZImageConverter>()?.SetCallBack(Adapt);
    }
}
