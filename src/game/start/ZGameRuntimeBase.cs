namespace Orvane;

/// <summary>Makes and keeps the logic components, one of each type, on objects below its own.</summary>
public abstract class ZGameRuntimeBase<T> : Singleton<T> where T : ZGameRuntimeBase<T>, new()
{
    private readonly Dictionary<Type, ZLogicBase> _logics = [];

    /// <summary>Makes a logic component; it listens to the bus when this returns.</summary>
    public ZLogicBase AddLogicActive(Type type) => _logics[type] = (ZLogicBase)new SceneObject(type.Name, Object).Add(type);

    /// <summary>The same on an object that is switched off: it listens from the object's activation on.</summary>
    public ZLogicBase AddLogicInactive(Type type)
    {
        var holder = new SceneObject(type.Name, Object) { Active = false };
        return _logics[type] = (ZLogicBase)holder.Add(type);
    }

    /// <summary>Makes a logic component that <see cref="GetLogic{TLogic}"/> does not know.</summary>
    public TLogic AddLogic<TLogic>() where TLogic : ZLogicBase, new() => new SceneObject(typeof(TLogic).Name, Object).Add<TLogic>();

    /// <summary>The component that was made under exactly this type.</summary>
    public TLogic? GetLogic<TLogic>() where TLogic : ZLogicBase => _logics.GetValueOrDefault(typeof(TLogic)) as TLogic;
}
