namespace Orvane;

/// <summary>A packed set of assets that could come with a later download.</summary>
public interface IResourceBundle
{
    /// <summary>None when the bundle holds no such asset.</summary>
    IBundleRequest? LoadAsync<T>(string resName) where T : class;
}

public interface IBundleRequest
{
    bool Done { get; }
    float Progress { get; }
    object? Asset { get; }
}

/// <summary>Where a bundle is found. The game ships with all its assets, so the one entry is empty.</summary>
public sealed record ZAssetBundleDesc(string path, string bundle, bool isRemote)
{
    public static readonly List<ZAssetBundleDesc> descs = [new("", "", false)];
}

public static class SpareBundles
{
    private static readonly PerRun<Dictionary<string, Dictionary<string, object>>> _bundles = new(static () => []);

    extension(ZResourceManager manager)
    {
        /// <summary>Assets that are kept, by bundle and name.</summary>
        public IReadOnlyDictionary<string, Dictionary<string, object>> Bundles => _bundles.Value;

        /// <summary>Keeps an asset; the first of a name stays.</summary>
        public void PutAssetInCache<T>(string path, string resName, T obj) where T : class
        {
            if (!_bundles.Value.TryGetValue(path, out var assets))
                _bundles.Value.Add(path, assets = []);
            assets.TryAdd(resName, obj);
        }

        public T? GetAssetInCache<T>(string path, string resName) where T : class =>
            _bundles.Value.GetValueOrDefault(path)?.GetValueOrDefault(resName) as T;

        public void Clear(string bundleNameOrPath) => _bundles.Value.Remove(bundleNameOrPath);

        public void Clear(string bundleNameOrPath, string resName) => _bundles.Value.GetValueOrDefault(bundleNameOrPath)?.Remove(resName);

        /// <summary>Loads an asset of a bundle; start it as a routine. The progress stays below 1 until the asset is there.</summary>
        public IEnumerator<Wait> LoadAB<T>(IResourceBundle ab, string resName, Action<T?> callback, Action<float>? callbackProgress = null) where T : class
        {
            if (ab.LoadAsync<T>(resName) is not { } request)
            {
                callback(null);
                yield break;
            }
            while (!request.Done)
            {
                callbackProgress?.Invoke(Math.Min(request.Progress, 0.99f));
                yield return Wait.Frame;
            }
            callbackProgress?.Invoke(1);
            callback(request.Asset as T);
        }
    }
}
