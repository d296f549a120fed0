namespace Orvane;

/// <summary>The tutorial.</summary>
public sealed class ZIntroLogic : ZLogicBase
{
    /// <summary>The player may touch the cell.</summary>
    public bool IsCoordValid(ZCoordinate coord) => ZIntroHelper.currentStep is null;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<IsCoordsValidInFTE>(e => e.validCallback(e.coords.TrueForAll(IsCoordValid)));
        events.Listen<GetIntroLaterTriggered>(e => e.callback(null));
    }
}
