namespace Orvane.Engine;

/// <summary>Small settings that outlive the run. What was set is on disk at the end of the frame; a value of another
/// kind reads as the default.</summary>
public static class KeyValueStore
{
    private static StoreFile Store => Host.Current.Store;

    public static bool Has(string key) => Store.Has(key);
    public static void Delete(string key) => Store.Delete(key);
    public static void Clear() => Store.Clear();

    /// <summary>Writes at once.</summary>
    public static void Save() => Store.Save();

    public static int GetInt(string key, int other = 0) => Store.Get(key, other);
    public static void Set(string key, int value) => Store.Set(key, value);
    public static float GetFloat(string key, float other = 0) => Store.Get(key, other);
    public static void Set(string key, float value) => Store.Set(key, value);
    public static string GetString(string key, string other = "") => Store.Get(key, other);
    public static void Set(string key, string value) => Store.Set(key, value);
}
