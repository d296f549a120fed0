namespace Orvane;

/// <summary>Something that shows an item.</summary>
public interface ItemWidget
{
    void SetNormalItem(int itemId, int itemCount);
    void SetCostItem(int itemId, int need, int have);
}
