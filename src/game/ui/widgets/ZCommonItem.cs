namespace Orvane;

/// <summary>The cell that shows an item.</summary>
public class ZCommonItem : ZComponentBase
{
    public virtual void SetNormalItem(int itemId, int itemCount) { }
    public virtual void SetCostItem(int itemId, int need, int have) { }
}
