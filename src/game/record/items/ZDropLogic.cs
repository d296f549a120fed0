namespace Orvane;

/// <summary>Seeds the random source of all rewards when the game starts.</summary>
public sealed class ZDropLogic : ZLogicBase
{
    protected override void registerEvents() => ZDropHelper.Init();
}
