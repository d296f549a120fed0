using System.Security.Cryptography;
using System.Text;

namespace KavoSDK;

/// <summary>
/// Things from the web, kept in memory and on disk. A few are loaded at a time, what was asked for last before the rest;
/// who asks is answered once, with none when there is nothing to be had.
/// </summary>
public abstract class ZAssetManagerBase<T, TAsset> : Singleton<T> where T : ZAssetManagerBase<T, TAsset>, new() where TAsset : class
{
    private const float LongestDownload = 20;

    private readonly Dictionary<string, TAsset> _assets = [];
    private readonly Dictionary<string, List<Action<TAsset?>>> _callers = [];
    // The last one is the next.
    private readonly List<string> _queuedRequests = [];
    private int _executingRequests;

    public int MaxConcurrentRequests { get; set; } = 1;

    /// <summary>The folder of the stored files, in the player's.</summary>
    protected abstract string AssetDirectory { get; }

    /// <summary>None when the bytes are something else.</summary>
    protected abstract TAsset? Read(byte[] bytes);

    /// <summary>The game's own files need no way to the web.</summary>
    protected abstract TAsset? FindOwn(string url);

    public static string GetCorrectUrl(string? url) => url?.Trim() ?? "";

    /// <summary>The name under which an address is stored.</summary>
    public static string GetMd5Hash(string url) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(GetCorrectUrl(url))));

    public string GetFilePath(string fileName) => Path.Combine(Files.Data, AssetDirectory, fileName);

    protected void Get(string? address, Action<TAsset?> callback)
    {
        var url = GetCorrectUrl(address);
        var asset = url == "" ? null : Find(url);
        if (url == "" || asset is not null)
        {
            callback(asset);
            return;
        }
        if (_callers.TryGetValue(url, out var callers))
        {
            callers.Add(callback);
            if (_queuedRequests.Remove(url))
                _queuedRequests.Add(url);
            return;
        }
        _callers[url] = [callback];
        _queuedRequests.Add(url);
    }

    protected override void OnFrame()
    {
        if (_queuedRequests.Count == 0 || _executingRequests >= MaxConcurrentRequests)
            return;
        var url = _queuedRequests[^1];
        _queuedRequests.RemoveAt(_queuedRequests.Count - 1);
        StartRoutine(Download(url));
    }

    private TAsset? Find(string url)
    {
        if (_assets.TryGetValue(url, out var asset))
            return asset;
        asset = FindOwn(url) ?? ReadStored(GetFilePath(GetMd5Hash(url)));
        if (asset is not null)
            _assets[url] = asset;
        return asset;
    }

    /// <summary>A file that can't be used makes way for a new one.</summary>
    private TAsset? ReadStored(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            if (Read(File.ReadAllBytes(path)) is { } asset)
                return asset;
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.ErrorOnce($"{path} can't be read: {e.Message}");
        }
        return null;
    }

    private IEnumerator<Wait> Download(string url)
    {
        _executingRequests++;
        using var stop = new CancellationTokenSource();
        var download = Fetch(url, stop.Token);
        var end = Clock.RealTime + LongestDownload;
        while (!download.IsCompleted && Clock.RealTime < end)
            yield return Wait.Frame;
        stop.Cancel();
        _executingRequests--;

        var asset = download.IsCompletedSuccessfully ? Read(download.Result) : null;
        if (asset is not null)
        {
            _assets[url] = asset;
            Store(GetFilePath(GetMd5Hash(url)), download.Result);
        }
        else
        {
            Log.Info($"{url} can't be loaded: {download.Exception?.InnerException?.Message ?? (download.IsCompleted ? "not what it should be" : "no answer")}");
        }
        _callers.Remove(url, out var callers);
        foreach (var callback in callers!)
            Answer(callback, asset);
    }

    // Only the web, never a file of this machine.
    private static Task<byte[]> Fetch(string url, CancellationToken stop) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? ZWebTransport.Fetch(address, stop) : Task.FromException<byte[]>(new NotSupportedException("no address of the web"));

    private static void Store(string path, byte[] bytes)
    {
        try
        {
            Files.Replace(path, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.ErrorOnce($"{path} can't be stored: {e.Message}");
        }
    }

    /// <summary>Whoever fails with his answer doesn't keep the others from theirs.</summary>
    private static void Answer(Action<TAsset?> callback, TAsset? asset)
    {
        try
        {
            callback(asset);
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }
}
