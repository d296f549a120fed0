namespace Orvane;

/// <summary>The mushroom event.</summary>
public sealed class ZEventMushroomLogic : ZLogicBase
{
    protected override void registerEvents() => GetEventComp().Listen<OpenMushroomDialog>(static _ => ZComingSoon.Tip());
}
