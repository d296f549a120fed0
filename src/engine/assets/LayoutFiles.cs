using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Templates and scenes as they are written, each "like" replaced by what it stands for.</summary>
internal sealed class LayoutFiles(ContentIndex files)
{
    private readonly ConcurrentDictionary<string, Part?> known = new();

    /// <summary>None after one line in the log if the file is broken.</summary>
    public Part? Of(AssetFile file) => known.GetOrAdd(file.Path, _ => Read(file, [file.Path]));

    /// <summary>The next time it is read anew.</summary>
    public void Forget(string path) => known.TryRemove(path, out _);

    private Part? Read(AssetFile file, string[] within) =>
        Part.Read(file.FullPath, file.ShortName) is { } root ? Resolve(root, within) : null;

    private Part Resolve(Part part, string[] within)
    {
        for (var i = 0; i < part.Parts.Count; i++)
        {
            if (part.Parts[i].Name == "Object")
                part.Parts[i] = Resolve(part.Parts[i], within);
        }
        if (part["like"] is not { } path)
            return part;
        if (within.Contains(path))
            Log.Error($"{part.Where}: \"{path}\" is like itself");
        else if (files.Find(path, [".xml"]) is not { } file)
            Log.Error($"{part.Where}: no template at \"{path}\" to be like");
        else if (Model(new AssetFile(path, file), [.. within, path]) is { } model)
            return model.ChangedBy(part);
        return part;
    }

    private Part? Model(AssetFile file, string[] within)
    {
        if (!known.TryGetValue(file.Path, out var model))
            known[file.Path] = model = Read(file, within);
        return model;
    }
}
