namespace Orvane.Engine;

/// <summary>An object with all below it as it was authored: copies of it enter the scene, it never does itself.</summary>
public sealed class Template
{
    private readonly SceneObject original;

    internal Template(SceneObject original) => this.original = original;

    /// <summary>A component of the original: readable, but no hook of it has run or ever will.</summary>
    public T? Get<T>() where T : class => original.Get<T>();

    internal Component? Get(Type type) => original.Components.Find(type.IsInstanceOfType);

    public SceneObject Copy(SceneObject? parent = null) => original.Copy(parent);

    /// <summary>
    /// The values that a layout file gives to the first component of the class, for tools that run no game. Members that name
    /// objects or assets keep what the class gives them.
    /// </summary>
    public static T? ReadValues<T>(string file) where T : Component, new()
    {
        if (Part.Read(file, Path.GetFileName(file))?.Parts.Find(p => p.Name == typeof(T).Name) is not { } part)
            return null;
        var component = new T();
        foreach (var entry in part.Entries)
        {
            if (Members.Find(typeof(T), entry.Name) is { Kind: MemberKind.Plain } member && !Importers.All.ContainsKey(member.Type))
                member.Set(component, Values.Read(entry.Value, member.Type));
        }
        return component;
    }

    internal static object? Import(AssetFile file) =>
        Host.Current.Assets.Layouts.Of(file) is { } root && new LayoutBuilder().Build(root) is { } original ? new Template(original) : null;

    /// <summary>Reads the file and the pictures and sounds that it names; objects are made on the main thread alone.</summary>
    internal static void Prepare(AssetFile file)
    {
        if (Host.Current.Assets.Layouts.Of(file) is { } root)
            LayoutAssets.Load(root);
    }
}
