/*
 * Dresses a flying reward by its item row. Given a cell, a fragment fills it, as does any item
 * when simpleItem is missing; otherwise the sprite goes to icon and the count to countLabel. Each
 * way switches the other's object off, so Init can be called again for another item.
 */
namespace Orvane;

/// <summary>A reward in flight: a plain icon, or a whole cell for a fragment.</summary>
public sealed class ZFlyResource : ZBehaviourBase
{
    [Authored] public SceneObject? simpleItem { get; set; }
    [Authored] public ZCommonItem? item { get; set; }
    [Authored] public Image? icon { get; set; }
    [Authored] public Label? countLabel { get; set; }

    /// <summary>False when there is no picture of the item.</summary>
    public bool Init(int itemId, int count)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is { } row)
        {
            if (item is not null && (row.Type == ZUserData.ItemType.FRAGMENT || simpleItem is null))
            {
                item.SetNormalItem(row.Id, count);
                item.Object.Active = true;
                if (simpleItem is not null)
                    simpleItem.Active = false;
                return true;
            }
            if (item is not null)
                item.Object.Active = false;
            if (simpleItem is not null)
                simpleItem.Active = true;
            // Without a sprite it ends here, with simpleItem already switched on and countLabel
            // not yet set.
            if (Assets.Load<Sprite>(ZGameTools.GetItemIcon(row)) is not { } sprite)
                return false;
            if (icon is not null)
                icon.Sprite = sprite;
        }
        if (countLabel is null)
            return true;
        // A single piece goes without a number: 1 hides the label, 5 shows "x5".
        countLabel.Object.Active = count > 1;
        if (count > 1)
            countLabel.Text = "x" + CommonUtils.ToLocalizedString(count, "F0");
        return true;
    }
}
