namespace Orvane;

/// <summary>So many of one item: a line of a reward list.</summary>
public class ItemData
{
    public int itemId;
    public int count;
}
