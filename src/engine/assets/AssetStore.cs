/*
 * Answers requests for assets by path and type and keeps what was read. Load looks in the loaded
 * table, whose lazy entries run Import at their first use; Import has Files find the file and the
 * type's importer turn it into an object. Kinds marked Lasting also pass through a static table
 * that later hosts of the process share. LoadAsync does what it can of this on a pool thread and
 * leaves a request, which FinishLoads completes and Close waits out.
 */
using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>All loaded assets of a host.</summary>
internal sealed class AssetStore
{
    private readonly record struct Key(string Path, Type Type);

    // What never changes outlives the host: the next one of the process reads only what was written since.
    private static readonly ConcurrentDictionary<(string File, float Density, Type Type), (DateTime Written, object Asset)> lasting = new();

    /// <summary>
    /// Kept as the answer for a path without a file, apart from null, which stands for broken
    /// content.
    /// </summary>
    private static readonly object missing = new();
    /// <summary>
    /// Two threads asking for one key get the same Lazy, so the file is imported once and the
    /// second waits for the first.
    /// </summary>
    private readonly ConcurrentDictionary<Key, Lazy<object?>> loaded = new();
    private readonly List<LoadRequest> requests = [];
    private readonly Host host;

    public AssetStore(Host host)
    {
        this.host = host;
        Files = new ContentIndex(System.IO.Path.Combine(host.ContentFolder, "Resources"));
        Pictures = new PictureTable(Files);
        Layouts = new LayoutFiles(Files);
    }

    public ContentIndex Files { get; }
    public LayoutFiles Layouts { get; }
    public PictureTable Pictures { get; }

    /// <param name="quiet">Whoever asks tells of a missing asset in their own words.</param>
    public object? Load(string? path, Type type, bool quiet = false)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        // A component class gives the component of the stored original.
        if (type.IsSubclassOf(typeof(Component)))
            return (Load(path, typeof(Template)) as Template)?.Get(type);
        if (!Importers.All.TryGetValue(type, out var importer))
            return null;
        // Texts are read from disk at each call and kept in neither table, so an edited file shows
        // at once.
        if (type == typeof(TextAsset))
            return ReadText(path, importer);

        var key = new Key(path, type);
        var asset = Get(key, importer);
        // An asset may have been removed while the table still held it; its entry is dropped so
        // that Get imports it anew.
        if (asset is ILiving { Removed: true })
        {
            loaded.TryRemove(key, out _);
            asset = Get(key, importer);
        }
        // Null passes here without a warning: the cause is logged where the content was read.
        if (asset != missing)
            return asset;
        // Texts and templates are often looked for on the chance, and whoever needs one says so.
        if (!quiet && type != typeof(Template))
            Log.WarnOnce($"no {type.Name} at \"{path}\"");
        return null;
    }

    private object? Get(Key key, Importer importer) =>
        loaded.GetOrAdd(key, static (key, context) => new Lazy<object?>(() => context.Store.Import(key, context.Importer)), (Store: this, Importer: importer)).Value;

    private object? Import(Key key, Importer importer)
    {
        if (Files.Find(key.Path, importer.Extensions) is not { } file)
            return missing;
        if (!importer.Lasting)
            return Read(key, importer, file);
        // The density belongs to the key, so hosts with different pixels per unit don't share an
        // asset.
        var place = (file, host.PixelsPerUnit, key.Type);
        var written = File.GetLastWriteTimeUtc(file);
        // A file written at 12:00 and again at 12:05 no longer equals known.Written, so it is read
        // again and the entry replaced.
        if (lasting.TryGetValue(place, out var known) && known.Written == written && known.Asset is not ILiving { Removed: true })
            return known.Asset;
        var asset = Read(key, importer, file);
        if (asset is not null)
            lasting[place] = (written, asset);
        return asset;
    }

    private object? ReadText(string path, Importer importer) =>
        Files.Find(path, importer.Extensions) is { } file && File.Exists(file) ? Read(new Key(path, typeof(TextAsset)), importer, file) : null;

    private static object? Read(Key key, Importer importer, string file)
    {
        try
        {
            return importer.Read(new AssetFile(key.Path, file));
        }
        catch (Exception e)
        {
            Log.Error($"{key.Path}{System.IO.Path.GetExtension(file)}: {e.Message}");
            return null;
        }
    }

    public LoadRequest<T> LoadAsync<T>(string path) where T : class
    {
        var type = typeof(T).IsSubclassOf(typeof(Component)) ? typeof(Template) : typeof(T);
        var work = Task.Run(() =>
        {
            if (string.IsNullOrEmpty(path) || !Importers.All.TryGetValue(type, out var importer))
                return;
            // Without Prepare the whole asset is made here and the request's own Load finds it in
            // the table; with Prepare only the preparation runs here and that Load makes the
            // asset.
            if (importer.Prepare is null)
                Load(path, type, quiet: true);
            else if (!loaded.ContainsKey(new Key(path, type)) && Files.Find(path, importer.Extensions) is { } file)
                importer.Prepare(new AssetFile(path, file));
        });
        var request = new LoadRequest<T>(() => Load(path, typeof(T)) as T) { Work = work };
        Await(request);
        return request;
    }

    /// <summary>The run is over: nothing may go on loading for it.</summary>
    public void Close()
    {
        foreach (var request in requests)
            request.Work?.Wait();
        requests.Clear();
    }

    public void Await(LoadRequest request) => requests.Add(request);

    /// <summary>First phase of a frame: what has come in is done.</summary>
    public void FinishLoads()
    {
        // Taken before the loop: a request added during a Finish lands behind count and waits for
        // the next frame.
        var count = requests.Count;
        for (var i = 0; i < count; i++)
        {
            var request = requests[i];
            // Without a window the frames don't wait for real time: then the load does.
            if (host.WaitsForLoads)
                request.Work?.Wait();
            if (request.Work is null or { IsCompleted: true })
                request.Finish();
        }
        if (count > 0)
            requests.RemoveAll(static r => r.Done);
    }

    public IReadOnlyList<string> List(string folder)
    {
        folder = folder.TrimEnd('/');
        // The closing slash matters: Forget("levels/") drops "levels" and the root,
        // Forget("levels") the root only.
        Files.Forget(folder + "/");
        if (Files.NamesIn(folder) is not { } names)
            return [];
        return [.. names.Where(n => n.EndsWith(".json") || n.EndsWith(".txt")).Select(System.IO.Path.GetFileNameWithoutExtension).Distinct().Order(StringComparer.Ordinal)!];
    }

    public void Unload(object asset)
    {
        foreach ((var key, var value) in loaded)
        {
            if (!value.IsValueCreated || !ReferenceEquals(value.Value, asset))
                continue;
            loaded.TryRemove(key, out _);
            Layouts.Forget(key.Path);
            // Left in this table, the freed asset could be handed out again by a later Import.
            foreach (var (place, known) in lasting)
            {
                if (ReferenceEquals(known.Asset, asset))
                    lasting.TryRemove(place, out _);
            }
            Importers.All[key.Type].Free?.Invoke(asset);
        }
    }
}
