namespace Orvane;

/// <summary>One cell of the bag.</summary>
public class ZBagItemData
{
    public int itemId;
    public int count;
    public bool needRedPoint;
    public int index;
}
