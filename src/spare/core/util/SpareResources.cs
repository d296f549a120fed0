namespace Orvane;

public static class SpareResources
{
    extension(ZResourceManager)
    {
        /// <summary>Loads an asset at once. Of a copy the asset itself is noted under its name; a missing one gives no answer then.</summary>
        public static void LoadByEditor<T>(string path, string resName, Dictionary<string, object>? assetObjects, bool needInstantiate, Action<T?> callback)
            where T : class
        {
            var loaded = ZResourceManager.Instance.CreateSync<T>(path, needInstantiate);
            if (loaded is null && needInstantiate)
                return;
            callback(loaded);
            if (needInstantiate && (Assets.Load<Template>(path) ?? (object?)Assets.Load<T>(path)) is { } asset)
                assetObjects?.TryAdd(resName, asset);
        }

        /// <summary>What finds an asset of this kind by its name in an editor's search.</summary>
        public static string GetTypeFilter<T>(string name) => name + typeof(T).Name switch
        {
            nameof(Texture) or nameof(Material) => " t:texture2D",
            nameof(Sprite) => " t:Sprite",
            nameof(Template) => " t:prefab",
            _ => "",
        };

        /// <summary>The name of an editor's file for an asset of this kind.</summary>
        public static string GetTypeSuffix<T>(string name) => name + typeof(T).Name switch
        {
            nameof(Material) => ".mat",
            nameof(Template) => ".prefab",
            _ => "",
        };
    }
}
