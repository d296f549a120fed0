namespace Orvane;

/// <summary>The same as <see cref="ZImageConverter"/> for a picture in the world.</summary>
public sealed class ZSpriteRenderConverter : Component
{
    private SpriteView? _spriteRenderer;
    private Action? _convertCallBack;

    [Authored] public string imagePath { get; set; } = "";

    /// <summary>Comes with the picture; set it before the component starts.</summary>
    public void SetCallBack(Action callback) => _convertCallBack = callback;

    protected override void OnStart()
    {
        if (Object.Get<SpriteView>() is not { } view || ZRawImageManager.Instance.GetSprite(imagePath) is not { } sprite)
            return;
        _spriteRenderer = view;
        view.Sprite = sprite;
        _convertCallBack?.Invoke();
    }

    protected override void OnDestroy()
    {
        if (_spriteRenderer is null)
            return;
        _spriteRenderer.Sprite = null;
        ZRawImageManager.Instance?.PutSprite(imagePath);
    }
}
