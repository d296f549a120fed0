namespace Orvane;

/// <summary>The scene of the home world.</summary>
public sealed class ZOrvaneSceneLogic : ZLogicBase
{
    protected override void registerEvents() => GetEventComp().Listen<PreLoadOrvane>(e => e.callback());
}
