namespace Orvane;

/// <summary>A run in the list of the quick run: first as if it were still going on, then with what it brought.</summary>
public sealed class ZPassLevelItem : Component
{
    private const float WaitingSeconds = 1, ItemScale = 0.7f;

    // There is room for so many; more are smaller.
    private const float Room = 5;

    private static readonly Vector2 _plusPlace = new(78.8f, -28.8f);

    private readonly List<ZCommonItem> childList = [];
    private ZMainPassLevelPage _dialog = null!;

    [Authored] public Label timesLabel { get; set; } = null!;
    [Authored] public SceneObject waiting { get; set; } = null!;
    [Authored] public Node rewardRoot { get; set; } = null!;

    public void Init(ZMainPassLevelPage dialog) => _dialog = dialog;

    /// <param name="times">From 0.</param>
    /// <param name="passTime">Seconds since the run.</param>
    public void SetItemData(int times, float passTime, List<DropItemUI> drops)
    {
        // The row may still wait for a run that it showed before.
        StopRoutines();
        ZLocalizeLabel.SetText(timesLabel, "TID_CODE_PASS_LEVEL_TIMES", times + 1);
        var waits = passTime < WaitingSeconds;
        waiting.Active = waits;
        rewardRoot.Object.Active = !waits;
        if (!waits)
        {
            InitReward(drops);
            return;
        }
        this.Delay(WaitingSeconds - passTime, () =>
        {
            waiting.Active = false;
            InitReward(drops);
        });
    }

    private void InitReward(List<DropItemUI> drops)
    {
        foreach (var item in childList)
            _dialog.PushCommonItem(item);
        childList.Clear();
        CommonUtils.RemoveAllChildren(rewardRoot);
        rewardRoot.Object.Active = true;
        rewardRoot.LocalScale = new(Room / Math.Max(Room, drops.Count));
        foreach (var drop in drops)
        {
            if (_dialog.PopCommonItem(drop.itemId) is not { } item)
                continue;
            item.SetNormalItem(drop.itemId, drop.count);
            item.Node.SetParent(rewardRoot);
            CommonUtils.Normalize(item.Node);
            item.Node.LocalScale = new(ItemScale, ItemScale, 1);
            if (drop.isExtra)
                Mark(item, _dialog.extraFlag, Vector2.Zero);
            else if (drop.isPlus)
                Mark(item, _dialog.plusFlag, _plusPlace);
            else
                childList.Add(item);
        }
    }

    private static void Mark(ZCommonItem item, SceneObject flag, Vector2 place)
    {
        var mark = flag.Copy();
        mark.Active = true;
        item.SetExtraItem((RectNode)mark.Node, place);
    }
}
