namespace Orvane.Engine;

public static class Scene
{
    /// <summary>The first active object of the name, in tree order. None where no game runs.</summary>
    public static SceneObject? Find(string name) => Host.Existing is { } host ? Find(host.World.RootList, name) : null;

    private static SceneObject? Find(List<Node> nodes, string name)
    {
        foreach (var node in nodes)
        {
            if (!node.Object.ActiveInTree)
                continue;
            if (node.Object.Name == name)
                return node.Object;
            if (Find(node.ChildList, name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Removes all root objects but the kept ones, then builds "Scenes/" + name.</summary>
    public static void Load(string name) => Show(name);

    /// <summary>Reads in the background; the scenes change when it becomes done.</summary>
    public static LoadRequest LoadAsync(string name) => ReadAhead(name, () => Show(name));

    /// <summary>Reads a scene and draws its pictures on other threads; whoever shows it waits only for what is left.</summary>
    internal static LoadRequest ReadAhead(string name, Action? then = null)
    {
        var assets = Host.Current.Assets;
        var request = new LoadRequest<object>(() =>
        {
            then?.Invoke();
            return null;
        })
        { Work = Task.Run(() =>
        {
            if (Read(assets, name) is { } root)
                LayoutAssets.Load(root);
        }) };
        assets.Await(request);
        return request;
    }

    /// <summary>The object stays when another scene comes.</summary>
    public static void Keep(SceneObject root) => root.Kept = true;

    /// <summary>False, and nothing changed, without such a scene.</summary>
    internal static bool Show(string name)
    {
        if (Read(Host.Current.Assets, name) is not { } root)
            return false;
        Host.Current.World.Clear(keptToo: false);
        if (new LayoutBuilder().BuildScene(root) is not { } objects)
            return false;
        Host.Current.World.Place(objects);
        return true;
    }

    private static Part? Read(AssetStore assets, string name)
    {
        var path = "Scenes/" + name;
        if (assets.Files.Find(path, [".xml"]) is { } file)
            return assets.Layouts.Of(new AssetFile(path, file));
        Log.ErrorOnce($"no scene at \"{path}\"");
        return null;
    }
}
