namespace Orvane;

/// <summary>
/// The way to every asset, by its path below the resources and without extension. A missing asset, one of another type
/// and an empty path give none: who asked says what that means.
/// </summary>
public sealed class ZResourceManager : Singleton<ZResourceManager>
{
    /// <summary>
    /// The shared asset or, with <paramref name="needInstantiate"/>, a copy of its own: of a template the scene object
    /// (ask for a <see cref="SceneObject"/>, or for a component on its root), not yet below any parent.
    /// </summary>
    public T? CreateSync<T>(string? pathName, bool needInstantiate = false) where T : class
    {
        if (string.IsNullOrEmpty(pathName))
            return null;
        return needInstantiate && IsFromTemplate<T>() ? Copy<T>(Assets.Load<Template>(pathName)) : Own(Assets.Load<T>(pathName), needInstantiate);
    }

    /// <summary>The same without holding up the frame. The callback comes exactly once.</summary>
    public void CreateAsync<T>(string? pathName, bool needInstantiate, Action<T?> callback) where T : class
    {
        if (string.IsNullOrEmpty(pathName))
        {
            callback(null);
            return;
        }
        Log.Info($"Create resource async: {pathName}");
        StartRoutine(CreateCoroutine(pathName, needInstantiate, callback));
    }

    private static IEnumerator<Wait> CreateCoroutine<T>(string pathName, bool needInstantiate, Action<T?> callback) where T : class
    {
        if (needInstantiate && IsFromTemplate<T>())
        {
            var template = Assets.LoadAsync<Template>(pathName);
            yield return Wait.For(template);
            callback(Copy<T>(template.Asset));
        }
        else
        {
            var asset = Assets.LoadAsync<T>(pathName);
            yield return Wait.For(asset);
            callback(Own(asset.Asset, needInstantiate));
        }
    }

    private static bool IsFromTemplate<T>() => typeof(T) == typeof(SceneObject) || typeof(T).IsAssignableTo(typeof(Component));

    private static T? Copy<T>(Template? template) where T : class
    {
        if (template is null || (typeof(T) != typeof(SceneObject) && template.Get<T>() is null))
            return null;
        var copy = template.Copy();
        return copy as T ?? copy.Get<T>();
    }

    // Of all other assets only materials are ever changed by their users.
    private static T? Own<T>(T? asset, bool copy) where T : class => copy && asset is Material material ? material.Copy() as T : asset;
}
