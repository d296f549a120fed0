namespace Orvane;

/// <summary>Base of the logic components, which the runtime root makes once each: they listen from their creation on.</summary>
public abstract class ZLogicBase : ZComponentBase
{
    /// <summary>The place for <c>GetEventComp().Listen</c> and <c>DefineProperty</c>.</summary>
    protected virtual void registerEvents() { }

    protected override void OnCreate() => registerEvents();
}
