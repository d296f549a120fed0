/*
 * Fills the asset store ahead of need from the paths written in a layout. Collect walks the parts
 * and matches each entry to a member of the component or record class that the part stands for;
 * Load then has the store import what was found. Nothing is returned: the assets stay in the
 * store's table, where later loads find them.
 */
namespace Orvane.Engine;

/// <summary>Loads the pictures, sounds and the like that a layout names, several at a time: most of the work of showing it
/// for the first time.</summary>
internal static class LayoutAssets
{
    public static void Load(Part root)
    {
        // A set, so a picture named in ten places is loaded once.
        var named = new HashSet<(string Path, Type Type)>();
        Collect(root, null, named);
        if (named.Count == 0)
            return;
        var store = Host.Current.Assets;
        if (named.Count == 1)
            Load(store, named.First());
        else
            Parallel.ForEach(named, asset => Load(store, asset));
    }

    private static void Load(AssetStore store, (string Path, Type Type) asset) => store.Load(asset.Path, asset.Type, quiet: true);

    private static void Collect(Part part, Type? owner, HashSet<(string, Type)> named)
    {
        if (owner is not null)
        {
            foreach (var entry in part.Entries)
            {
                if (Members.Find(owner, entry.Name) is not { } member || !IsMadeAnywhere(member.ItemType))
                    continue;
                // One entry can hold several paths: "a; b;" gives a and b.
                foreach (var path in entry.Value.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                    named.Add((path, member.ItemType));
            }
        }
        foreach (var inner in part.Parts)
        {
            // Inside a component or record the name is looked up among the owner's record members,
            // elsewhere among the component classes.
            var type = inner.Name is "Object" or "Scene" ? null
                : owner is null ? ComponentClasses.Find(inner.Name) : Members.FindRecords(owner, inner.Name)?.ItemType;
            if (type is not null || inner.Name == "Object")
                Collect(inner, type, named);
        }
    }

    /// <summary>
    /// Importers with a Prepare step make their asset on the main thread, so they can't run in
    /// Parallel.ForEach.
    /// </summary>
    private static bool IsMadeAnywhere(Type type) => type != typeof(TextAsset) && Importers.All.TryGetValue(type, out var importer) && importer.Prepare is null;
}
