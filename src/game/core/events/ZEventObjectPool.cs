using System.Reflection;
using System.Reflection.Emit;

namespace Orvane;

/// <summary>
/// Keeps one spare event of each class, so that a steady stream of one event reuses one object. A spare is cleared
/// when it comes back: it carries nothing into its next use and holds on to nothing meanwhile.
/// </summary>
public sealed class ZEventObjectPool
{
    private sealed class Slot(Action<ZGameEvent> clear)
    {
        public readonly Action<ZGameEvent> Clear = clear;
        public ZGameEvent? Spare;
    }

    private static readonly ZEventObjectPool _instance = new();
    private readonly Dictionary<Type, Slot> _dict = [];

    public static ZEventObjectPool Instance => _instance;

    public T GetNew<T>() where T : ZGameEvent, new()
    {
        if (!_dict.TryGetValue(typeof(T), out var slot) || slot.Spare is not { } spare)
            return new T();
        slot.Spare = null;
        return (T)spare;
    }

    public void Free(ZGameEvent evt)
    {
        var type = evt.GetType();
        if (!_dict.TryGetValue(type, out var slot))
            _dict[type] = slot = new Slot(MakeClear(type));
        if (slot.Spare is not null)
            return;
        slot.Clear(evt);
        slot.Spare = evt;
    }

    public void Clear() => _dict.Clear();

    /// <summary>Code that sets every field of an event class to its default, so that no class has to do it by hand.</summary>
    private static Action<ZGameEvent> MakeClear(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var t = type; t != typeof(ZGameEvent); t = t.BaseType!)
            fields.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        if (fields.Count == 0)
            return static _ => { };

        var method = new DynamicMethod("Clear", null, [typeof(ZGameEvent)], type, skipVisibility: true);
        var il = method.GetILGenerator();
        foreach (var field in fields)
        {
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldflda, field);
            il.Emit(OpCodes.Initobj, field.FieldType);
        }
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<ZGameEvent>>();
    }
}
