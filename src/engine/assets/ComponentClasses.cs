/*
 * Maps bare class names from content to component types. Find answers from byName; on a miss
 * LookForNew goes through the assemblies that have come in since the last scan, and the first scan
 * loads the neighbouring DLLs beforehand. The gate guards both collections, so LookForNew and
 * LoadNeighbours may run only while it is held.
 */
using System.Reflection;

namespace Orvane.Engine;

/// <summary>Component classes by their bare name, over the engine and all that is built on it.</summary>
internal static class ComponentClasses
{
    private static readonly Lock gate = new();
    private static readonly HashSet<Assembly> seen = [];
    private static readonly Dictionary<string, Type> byName = [];

    public static Type? Find(string name)
    {
        lock (gate)
        {
            if (byName.TryGetValue(name, out var type))
                return type;
            // Assemblies come in as they are first used.
            if (!LookForNew())
                return null;
            return byName.GetValueOrDefault(name);
        }
    }

    private static bool LookForNew()
    {
        var found = false;
        if (seen.Count == 0)
            LoadNeighbours();
        var engine = typeof(Component).Assembly.GetName().Name!;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            // Assemblies not built on the engine are remembered too, so none is examined twice.
            if (!seen.Add(assembly))
                continue;
            var builtOnEngine = assembly == typeof(Component).Assembly || Array.Exists(assembly.GetReferencedAssemblies(), a => a.Name == engine);
            if (!builtOnEngine)
                continue;
            found = true;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)))
                    continue;
                // The first class keeps the name; a second one, even from another namespace, is
                // only logged.
                if (!byName.TryAdd(type.Name, type))
                    Log.Error($"two components are called {type.Name}: {byName[type.Name]} and {type}; content gets the first");
            }
        }
        return found;
    }

    // The game's own assembly may not have been used yet when the first scene asks for its classes.
    private static void LoadNeighbours()
    {
        // An engine assembly called A.B gives the pattern A.*.dll, so only libraries sharing its
        // first name part are loaded.
        var family = typeof(Component).Assembly.GetName().Name!.Split('.')[0] + ".*.dll";
        foreach (var file in Directory.EnumerateFiles(AppContext.BaseDirectory, family))
        {
            try
            {
                Assembly.Load(AssemblyName.GetAssemblyName(file));
            }
            catch (Exception e) when (e is BadImageFormatException or IOException)
            {
                Log.Warning($"{file} holds no components: {e.Message}");
            }
        }
    }
}
