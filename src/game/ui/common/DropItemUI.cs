/*
 * Carries one reward's item id, count and three flags; ZGameTools.CompareDropItem orders such
 * lines by table row, then count, and ignores the flags.
 */
namespace Orvane;

/// <summary>One line of a reward list.</summary>
public class DropItemUI
{
    public int itemId;
    public int count;
    public bool isExtra;
    public bool isPlus;
    public bool isAd;

    public DropItemUI() { }

    public DropItemUI(int itemId, int count, bool isExtra, bool isPlus, bool isAd)
    {
        this.itemId = itemId;
        this.count = count;
        this.isExtra = isExtra;
        this.isPlus = isPlus;
        this.isAd = isAd;
    }
}
