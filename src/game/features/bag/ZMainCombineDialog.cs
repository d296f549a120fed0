/*
 * Lets the player choose how many finer fragments to make, and asks for them with a
 * CombineFragment event. Init sets the item, and SetCount redraws both sides for each new count.
 * The count is in finished fragments, so the cost is that count times Step.
 */
using GameEvents;

namespace Orvane;

/// <summary>Makes finer fragments out of several plainer ones.</summary>
public sealed class ZMainCombineDialog : ZGameDialogBase
{
    private int _itemId;
    private int _combineCount;

    [Authored] public Node lowQualityFragmentRoot { get; set; } = null!;
    [Authored] public Node highQualityFragmentRoot { get; set; } = null!;
    [Authored] public Label combineCountLabel { get; set; } = null!;

    /// <summary>
    /// Kept at 1 or more because the stock is divided by it.
    /// </summary>
    private static int Step => Math.Max(1, ZBagHelper.GetFragmentCombineStep());

    private int HaveCount => ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId);

    public void Init(int itemId)
    {
        _itemId = itemId;
        UpdateUI();
    }

    public void OnReduce() => SetCount(Math.Max(1, _combineCount - 1));

    /// <summary>
    /// With 10 fragments and a step of 3 the count stops at 3; a stock below one step gives 0.
    /// </summary>
    public void OnAdd() => SetCount(Math.Min(_combineCount + 1, HaveCount / Step));

    public void OnMax() => SetCount(HaveCount / Step);

    public void OnCombine()
    {
        if (isClosing)
            return;
        // The stock is read anew, so a count kept from before the last combining is refused once
        // it can't be paid.
        if (_combineCount <= 0 || HaveCount / Step < _combineCount)
        {
            CommonUtils.Prompt("TID_UI_NOT_ENOUGH");
            return;
        }
        GetEventComp().Send(CombineFragment.Create(_itemId, _combineCount));
        UpdateUI();
    }

    /// <summary>A count chosen before stays.</summary>
    private void UpdateUI()
    {
        if (ZGameTools.IsFragment(_itemId) && ZBagHelper.GetFragmentNextId(_itemId) > 0)
            SetCount(_combineCount <= 0 ? 1 : _combineCount);
    }

    private void SetCount(int count)
    {
        _combineCount = count;
        combineCountLabel.Text = count.ToString();
        CommonUtils.RemoveAllChildren(lowQualityFragmentRoot);
        ZGameTools.ShowCostItem(lowQualityFragmentRoot, _itemId, Saturating.Multiply(Step, count), HaveCount);
        CommonUtils.RemoveAllChildren(highQualityFragmentRoot);
        ZGameTools.ShowNormalItem(highQualityFragmentRoot, ZBagHelper.GetFragmentNextId(_itemId), count);
    }
}
