using System.Text;

namespace KavoSDK;

/// <summary>Texts by their address. One that comes with the game under the same name serves at once.</summary>
public sealed class ZTextManager : ZAssetManagerBase<ZTextManager, string>
{
    private static readonly UTF8Encoding _strict = new(false, throwOnInvalidBytes: true);

    protected override string AssetDirectory => "text_manager";

    public void GetText(string? url, Action<string?> callback) => Get(url, callback);

    /// <summary>The last part of an address without its ending.</summary>
    public static string GetFileNameWithoutExtFromUrl(string url)
    {
        var name = url[(url.LastIndexOf('/') + 1)..];
        return name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;
    }

    protected override string? Read(byte[] bytes)
    {
        try
        {
            return _strict.GetString(bytes);
        }
        catch (DecoderFallbackException)
        {
            return null;
        }
    }

    protected override string? FindOwn(string url) => Assets.Load<TextAsset>(GetFileNameWithoutExtFromUrl(url))?.Text;
}
