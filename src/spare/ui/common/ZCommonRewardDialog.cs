/*
 * Shows a title, a text and a grid of rewards, and on closing tells the caller and starts the
 * flight of the items. The Init overloads and InitTID lead to the one that takes a dictionary,
 * which fills the grid and notes where each item starts. Claiming is the same as closing, so
 * OnClose does the work for both.
 */
namespace Orvane;

/// <summary>A small dialog whose rewards fly to their counters when they are claimed.</summary>
public sealed class ZCommonRewardDialog : ZGameDialogBase
{
    private Action? _callback;
    private bool _closed;
    private Dictionary<int, int> _rewards = [];
    private bool _needFlyAnimation;
    private Vector3[] _positions = [];

    [Authored] public SceneObject titleObject { get; set; } = null!;
    [Authored] public Label titleText { get; set; } = null!;
    [Authored] public Label rewardText { get; set; } = null!;
    [Authored] public Node rewardGrid { get; set; } = null!;

    public void Init(string? title, string desc, ZUserData.ItemType itemType, int count, string slot, bool needFlyAnimation, Action? claimCallback) =>
        Init(title, desc, new Dictionary<int, int> { [ZGameTools.GetItemIdOfType(itemType)] = count }, slot, needFlyAnimation, claimCallback);

    public void InitTID(string? titleID, string descID, ZUserData.ItemType itemType, int count, string slot, bool needFlyAnimation, Action? claimCallback) =>
        Init(titleID, descID, itemType, count, slot, needFlyAnimation, claimCallback);

    public void Init(string? title, string desc, int[] rewardDropIds, string slot, bool needFlyAnimation, Action? claimCallback)
    {
        // If the drops yield nothing, the dialog is left as it was: no texts, rewards or callback
        // are set.
        var rewards = ZDropHelper.GetDropItems(rewardDropIds, false, 0, null);
        if (rewards.Count > 0)
            Init(title, desc, rewards, slot, needFlyAnimation, claimCallback);
    }

    public void Init(string? title, string desc, Dictionary<int, int> rewardItemDic, string slot, bool needFlyAnimation, Action? claimCallback)
    {
        SetText(title, desc);
        // The caller's dictionary is kept, not copied. _positions follows its order, so it must
        // not change before the dialog closes.
        _rewards = rewardItemDic;
        _needFlyAnimation = needFlyAnimation;
        _callback = claimCallback;
        // An item without a cell flies from the middle of the grid.
        _positions = [.. rewardItemDic.Select(reward =>
            ZGameTools.ShowNormalItem(rewardGrid, reward.Key, reward.Value)?.Node.Position ?? rewardGrid.Position)];
    }

    public void SetText(string? title, string desc)
    {
        // Without a title its whole object is hidden, not just the text.
        titleObject.Active = !string.IsNullOrEmpty(title);
        if (!string.IsNullOrEmpty(title))
            ZLocalizeLabel.SetText(titleText, title);
        ZLocalizeLabel.SetText(rewardText, desc);
    }

    public void SetTextTID(string? titleTid, string descTid) => SetText(titleTid, descTid);

    public void OnClaim() => OnClose();

    public override void OnClose()
    {
        if (_closed)
            return;
        // Set before anything else runs, so a second click or a close from within the callback
        // cannot claim twice.
        _closed = true;
        base.OnClose();
        // Without rewards the dialog just closes, and the claim callback is not called.
        if (_rewards.Count == 0)
            return;
        // Called whether or not the items fly, and before the animation is requested.
        _callback?.Invoke();
        if (!_needFlyAnimation)
            return;
        // For an item id the handler asks the counters of that item's type to update; an id
        // without a table row is passed over.
        GetEventComp().Send(PlayAddItemsAnimation.Create(_rewards, _positions, static itemId =>
        {
            if (ZTableManager.Instance.GetItemByID(itemId) is { } row)
                ZEventManager.Instance.Send(UserResSyncAnim.Create<LabelUpdateAnimCommon>(row.Type, true));
        }));
    }
}
