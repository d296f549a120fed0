namespace Orvane;

/// <summary>Addresses of a server, one of which is in use; the choice can be stored.</summary>
public sealed class URLList(string key, string[] urls, Action<string>? cb)
{
    private readonly string key = key;
    private readonly string[] urls = urls;
    private readonly Action<string>? onChanged = cb;
    private string url = urls.FirstOrDefault("");

    public string Url => url;
    public int RetryCount => Math.Max(1, urls.Length);

    /// <summary>Uses another address without storing the choice.</summary>
    public void SetUrl(string url) => this.url = url;

    public void Load()
    {
        var stored = KeyValueStore.GetString(key);
        if (stored != "")
            url = urls.Contains(stored) ? stored : urls.FirstOrDefault(stored);
    }

    public void Save()
    {
        if (url != "")
            KeyValueStore.Set(key, url);
    }

    /// <summary>Goes on to the next address, after the last to the first; false when there is no other.</summary>
    public bool Next()
    {
        var place = Array.IndexOf(urls, url);
        if (urls.Length < 2 || place < 0)
            return false;
        url = urls[(place + 1) % urls.Length];
        onChanged?.Invoke(url);
        return true;
    }
}
