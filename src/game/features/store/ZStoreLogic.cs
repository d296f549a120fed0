namespace Orvane;

/// <summary>Answers whoever wants to buy: nothing is sold on this machine.</summary>
public sealed class ZStoreLogic : ZLogicBase
{
    protected override void registerEvents()
    {
        GetEventComp().Listen<BuyProduct>(static _ => CommonUtils.Prompt("TID_UI_NOT_AVAILABLE"));
        GetEventComp().Listen<IapRestore>(static _ => CommonUtils.Prompt("TID_UI_NOT_AVAILABLE"));
    }
}
