namespace Orvane.Engine;

/// <summary>The game's content by path and type: the path below "Resources/", with forward slashes and without extension.
/// One path may hold several types.</summary>
public static class Assets
{
    /// <summary>None for an empty path, a missing asset or another type.</summary>
    public static T? Load<T>(string path) where T : class => Host.Existing?.Assets.Load(path, typeof(T)) as T;

    public static LoadRequest<T> LoadAsync<T>(string path) where T : class => Host.Current.Assets.LoadAsync<T>(path);

    /// <summary>Names of the text assets in a folder.</summary>
    public static IReadOnlyList<string> List(string folder) => Host.Current.Assets.List(folder);

    /// <summary>The next load reads it anew.</summary>
    public static void Unload(object asset) => Host.Current.Assets.Unload(asset);
}
