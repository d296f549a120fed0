namespace KavoSDK;

/// <summary>Pictures by their address.</summary>
public sealed class ZImageManager : ZAssetManagerBase<ZImageManager, Sprite>
{
    // What each image waits for: an older answer is dropped.
    private readonly Dictionary<Image, string> _awaited = [];

    protected override string AssetDirectory => "image_manager";

    /// <summary>Shows a picture in an image, which is empty of it until it is there.</summary>
    public void GetImage(Image? image, string? url)
    {
        if (!image.Exists())
            return;
        SetImageWithNull(image);
        ReplaceImage(image, url);
    }

    /// <summary>The same, but the image keeps what it shows until then.</summary>
    public void ReplaceImage(Image? image, string? url)
    {
        if (!image.Exists())
            return;
        var awaited = _awaited[image] = GetCorrectUrl(url);
        Get(url, sprite =>
        {
            if (_awaited.GetValueOrDefault(image) != awaited)
                return;
            _awaited.Remove(image);
            if (sprite is not null && image.Exists())
                image.OverrideSprite = sprite;
        });
    }

    /// <summary>Takes the picture away: the image shows its own.</summary>
    public void SetImageWithNull(Image image)
    {
        _awaited.Remove(image);
        image.OverrideSprite = null;
    }

    /// <summary>Sees to it that a picture is there when it is needed.</summary>
    public void DownloadImage(string? url, Action<bool>? callback) => Get(url, sprite => callback?.Invoke(sprite is not null));

    public string? GetImagePathIfDownloaded(string? url) =>
        GetCorrectUrl(url) is { Length: > 0 } address && GetFilePath(GetMd5Hash(address)) is var path && File.Exists(path) ? path : null;

    protected override Sprite? Read(byte[] bytes) =>
        Texture.Decode(bytes) is { } texture ? new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f), 1) : null;

    protected override Sprite? FindOwn(string url) => url.Contains("://", StringComparison.Ordinal) ? null : Assets.Load<Sprite>(url);
}
