/*
 * Shows one item's icon and count at a given place, plays the "AddItem" clip, then destroys its
 * object and reports the item's id.
 */
namespace Orvane;

/// <summary>An item and its count that appear, and go with their clip.</summary>
public sealed class ZAddItemUI : ZComponentBase
{
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label num { get; set; } = null!;
    [Authored] public ClipPlayer? animation { get; set; }

    public void SetItem(ItemData item)
    {
        CommonUtils.Normalize(Node);
        if (ZTableManager.Instance.GetItemByID(item.itemId) is not { } row)
        {
            Log.Error("no find item table");
            return;
        }
        icon.Sprite = Assets.Load<Sprite>(ZGameTools.GetItemIcon(row));
        num.Text = $" X {item.count}";
    }

    public void PlayAddItem(ItemData item, Vector2 startPos, Action<int>? onFinish)
    {
        SetItem(item);
        // Placed after SetItem, which normalizes the node. The depth is the parent's, as the start
        // has only two coordinates.
        Node.Position = new Vector3(startPos, Node.Parent?.Position.Z ?? 0);
        if (animation?.Get("AddItem") is null)
        {
            // Without the clip there is nothing to wait for, so the caller hears at once.
            onFinish?.Invoke(item.itemId);
            return;
        }
        this.Delay(animation.Play("AddItem"), () =>
        {
            Object.Destroy();
            onFinish?.Invoke(item.itemId);
        });
    }
}
