/*
 * Lets the player choose how many fragments to turn into essence, and asks for it with a
 * DecomposeFragment event. UpdateUI reads the stock and starts again from 1, both on Init and
 * after a request. Each change of the count goes through SetCount, which redraws the cost and the
 * essence it yields.
 */
using GameEvents;

namespace Orvane;

/// <summary>Turns fragments into essence.</summary>
public sealed class ZMainDecomposeDialog : ZGameDialogBase
{
    private int _itemId;
    private int _fragmentDecomposeCount = 1;
    /// <summary>
    /// A reading from the last UpdateUI, used for limits and display; OnDecompose asks for the
    /// present stock instead.
    /// </summary>
    private int _fragmentHaveCount;

    [Authored] public Node fragmentRoot { get; set; } = null!;
    [Authored] public Node essenceRoot { get; set; } = null!;
    [Authored] public Label decomposeNumLabel { get; set; } = null!;

    public void Init(int itemId)
    {
        _itemId = itemId;
        UpdateUI();
    }

    /// <summary>
    /// The lower limit is left to SetCount, where 1 minus 1 becomes 1 again.
    /// </summary>
    public void OnReduce() => SetCount(_fragmentDecomposeCount - 1);

    public void OnAdd() => SetCount(Math.Min(_fragmentDecomposeCount + 1, _fragmentHaveCount));

    public void OnMax() => SetCount(_fragmentHaveCount);

    public void OnDecompose()
    {
        if (isClosing)
            return;
        if (ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId) < _fragmentDecomposeCount)
        {
            CommonUtils.Prompt("TID_UI_NOT_ENOUGH");
            return;
        }
        GetEventComp().Send(DecomposeFragment.Create(_itemId, _fragmentDecomposeCount));
        UpdateUI();
    }

    private void UpdateUI()
    {
        if (!ZGameTools.IsFragment(_itemId))
            return;
        _fragmentHaveCount = ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId);
        SetCount(1);
    }

    private void SetCount(int count)
    {
        // With none owned the count still shows 1, and OnDecompose then refuses it.
        _fragmentDecomposeCount = Math.Max(1, count);
        ShowInfo();
    }

    private void ShowInfo()
    {
        if (ZTableManager.Instance.GetItemByID(_itemId) is not { } fragment)
            return;
        decomposeNumLabel.Text = _fragmentDecomposeCount.ToString();
        CommonUtils.RemoveAllChildren(fragmentRoot);
        ZGameTools.ShowCostItem(fragmentRoot, _itemId, _fragmentDecomposeCount, _fragmentHaveCount);
        CommonUtils.RemoveAllChildren(essenceRoot);
        ZGameTools.ShowNormalItem(essenceRoot, ZTarImproveHelper.ITEM_ESSENCE_ID, ZBagHelper.GetEssenceCount(fragment.Quality, _fragmentDecomposeCount));
    }
}
