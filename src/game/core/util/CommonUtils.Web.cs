namespace Orvane;

// Pictures from an address.
public static partial class CommonUtils
{
    private const int LargestPicture = 4 * 1024 * 1024;
    private static readonly TimeSpan _longestDownload = TimeSpan.FromSeconds(20);

    private sealed class WebPictures
    {
        /// <summary>The latest request of each image. An older answer is dropped.</summary>
        public readonly Dictionary<Image, int> _imageMap = [];
        public readonly Dictionary<string, Sprite> _wwwSpriteMap = [];
        public int spriteId;
    }

    private static readonly PerRun<WebPictures> _web = new(static () => new WebPictures());

    /// <summary>Shows the picture at an address, of the game's own or a web one, once it is there.</summary>
    /// <param name="owner">Runs the download, which ends with it.</param>
    /// <param name="withCache">Keeps the picture for the next who asks for it.</param>
    public static void OverrideSpriteByURL(Component? owner, Image? img, string? url, bool withCache)
    {
        if (!img.Exists())
            return;
        ClearImageMap(img);
        if (string.IsNullOrEmpty(url))
            return;
        if (withCache && _web.Value._wwwSpriteMap.TryGetValue(url, out var kept))
        {
            img.OverrideSprite = kept;
            return;
        }
        var request = _web.Value._imageMap[img] = ++_web.Value.spriteId;
        ZResourceManager.Instance.CreateAsync<Sprite>(url, false, sprite =>
        {
            if (sprite is not null)
                Show(img, sprite, request);
            else if (owner.Exists() && owner.Object.ActiveInTree)
                owner.StartRoutine(Download(img, url, withCache, request));
        });
    }

    /// <summary>Forgets what an image is waiting for.</summary>
    public static void ClearImageMap(Image comp) => _web.Value._imageMap.Remove(comp);

    // Unless another picture was asked for meanwhile, or none.
    private static void Show(Image img, Sprite sprite, int request)
    {
        if (_web.Value._imageMap.GetValueOrDefault(img) != request)
            return;
        ClearImageMap(img);
        if (img.Exists())
            img.OverrideSprite = sprite;
    }

    private static IEnumerator<Wait> Download(Image img, string url, bool withCache, int request)
    {
        var download = Fetch(url);
        while (!download.IsCompleted)
            yield return Wait.Frame;

        if (download.Result is not { } bytes || Texture.Decode(bytes) is not { } texture)
            yield break;
        var sprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f), 1);
        if (withCache)
            _web.Value._wwwSpriteMap[url] = sprite;
        Show(img, sprite, request);
    }

    // Only the web, never a file of this machine; and neither for ever nor without bounds.
    private static async Task<byte[]?> Fetch(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return null;
        try
        {
            using var client = new HttpClient { Timeout = _longestDownload, MaxResponseContentBufferSize = LargestPicture };
            return await client.GetByteArrayAsync(address).ConfigureAwait(false);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            return null;
        }
    }
}
