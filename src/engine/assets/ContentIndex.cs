using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Which files there are below a folder. Names are exact on every system, also where files are found in any
/// letter case.</summary>
internal sealed class ContentIndex(string root)
{
    private readonly ConcurrentDictionary<string, HashSet<string>> folders = new();

    /// <summary>The first of the extensions that exists at the path; "/" stands for a folder. What was written since is
    /// found too.</summary>
    public string? Find(string path, string[] extensions)
    {
        if (Look(path, extensions) is { } known)
            return known;
        Forget(path);
        return Look(path, extensions);
    }

    private string? Look(string path, string[] extensions)
    {
        var slash = path.LastIndexOf('/');
        string folder = slash < 0 ? "" : path[..slash], name = path[(slash + 1)..];
        if (name.Length == 0 || NamesIn(folder) is not { } names)
            return null;
        foreach (var extension in extensions)
        {
            if (names.Contains(name + extension))
                return Path.Combine(root, extension == "/" ? path : path + extension);
        }
        return null;
    }

    /// <summary>The folders of the path are looked at anew.</summary>
    public void Forget(string path)
    {
        for (var slash = path.LastIndexOf('/'); slash >= 0; slash = path.LastIndexOf('/'))
        {
            path = path[..slash];
            folders.TryRemove(path, out _);
        }
        folders.TryRemove("", out _);
    }

    /// <summary>Files by their name, folders with a "/" behind it; none if there is no such folder.</summary>
    public HashSet<string>? NamesIn(string folder)
    {
        if (folders.TryGetValue(folder, out var names))
            return names;
        if (folder.Length > 0 && Look(folder, ["/"]) is null)
            return null;
        var full = Path.Combine(root, folder);
        if (!Directory.Exists(full))
            return null;
        names = [];
        foreach (var entry in Directory.EnumerateFiles(full))
            names.Add(Path.GetFileName(entry));
        foreach (var entry in Directory.EnumerateDirectories(full))
            names.Add(Path.GetFileName(entry) + "/");
        return folders.GetOrAdd(folder, names);
    }
}
