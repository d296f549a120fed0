/*
 * Fetches a sprite by path from ZRawImageManager, sets it on the image of the same object and
 * gives it back on destruction. InitImage runs at the start or earlier if called.
 */
namespace Orvane;

/// <summary>Gives an image its picture when it is first needed, and returns it when the image goes.</summary>
public sealed class ZImageConverter : Component
{
    /// <summary>
    /// Set only once a sprite was received, so OnDestroy returns nothing that was not taken.
    /// </summary>
    private Image? _image;
    private Action? _convertCallBack;
    private bool _inited;

    [Authored] public string imagePath { get; set; } = "";
    [Authored] public ImageKind originalType { get; set; }
    /// <summary>Left, bottom, right, top.</summary>
    [Authored] public Vector4 originalBorder { get; set; }

    /// <summary>
    /// Must be set before InitImage succeeds; a later callback is not called.
    /// </summary>
    public void SetCallBack(Action callback) => _convertCallBack = callback;

    public void InitImage()
    {
        if (_inited)
            return;
        // Set before the attempt, so a failed one is not repeated.
        _inited = true;
        var image = Object.Get<Image>();
        if (image is null)
            return;
        var border = originalType == ImageKind.Simple ? default : originalBorder;
        if (ZRawImageManager.Instance.GetSprite(imagePath, border) is not { } sprite)
            return;
        _image = image;
        image.Sprite = image.OverrideSprite = sprite;
        _convertCallBack?.Invoke();
    }

    protected override void OnStart() => InitImage();

    protected override void OnDestroy()
    {
        if (_image is null)
            return;
        _image.Sprite = _image.OverrideSprite = null;
        // Returned by path, so imagePath must not change after loading.
        ZRawImageManager.Instance?.PutSprite(imagePath);
    }
}
