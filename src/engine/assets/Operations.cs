using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>Public operations of components that content calls by name, without or with one whole number.</summary>
internal static class Operations
{
    private static readonly ConcurrentDictionary<(Type Owner, string Name, bool WithNumber), MethodInfo?> known = new();

    /// <summary>Calls it on the first component of the object that has it; false if none has.</summary>
    public static bool Call(SceneObject on, string name, int? number)
    {
        foreach (var component in on.Components)
        {
            if (Find(component.GetType(), name, number is not null) is not { } method)
                continue;
            try
            {
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, number is { } n ? [n] : null, null);
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
            return true;
        }
        return false;
    }

    public static bool Has(SceneObject on, string name, bool withNumber) =>
        on.Components.Any(component => Find(component.GetType(), name, withNumber) is not null);

    private static MethodInfo? Find(Type owner, string name, bool withNumber) => known.GetOrAdd((owner, name, withNumber),
        static key => key.Owner.GetMethod(key.Name, BindingFlags.Instance | BindingFlags.Public, key.WithNumber ? [typeof(int)] : []));
}
