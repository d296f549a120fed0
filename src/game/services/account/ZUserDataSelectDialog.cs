namespace Orvane;

/// <summary>Lets the player choose between the save on this machine and another of his.</summary>
public sealed class ZUserDataSelectDialog : ZGameDialogBase
{
    public sealed class UserItem
    {
        public Label level { get; set; } = null!;
        public Label coin { get; set; } = null!;
        public Label gem { get; set; } = null!;
        public Label energy { get; set; } = null!;
        public Label owlCoin { get; set; } = null!;
    }

    private Action<ZUserVersionMap.RecordMergeResult>? _callback;

    [Authored] public UserItem localItem { get; set; } = null!;
    [Authored] public UserItem serverItem { get; set; } = null!;

    /// <summary>The callback comes once, and not at all when the dialog is closed without a choice.</summary>
    public void Init(ZUserData localData, ZUserData serverData, Action<ZUserVersionMap.RecordMergeResult>? callback)
    {
        InitUserItem(localItem, localData);
        InitUserItem(serverItem, serverData);
        _callback = callback;
    }

    public void OnLocal() => Choose(ZUserVersionMap.RecordMergeResult.UseLocal);

    public void OnServer() => Choose(ZUserVersionMap.RecordMergeResult.UseServer);

    public override void OnClose()
    {
        ZAccountManager.Instance.IsDataChoosing = false;
        base.OnClose();
    }

    protected override void OnStart() => ZAccountManager.Instance.IsDataChoosing = true;

    private void Choose(ZUserVersionMap.RecordMergeResult choice)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(choice);
        OnClose();
    }

    private static void InitUserItem(UserItem item, ZUserData record)
    {
        item.level.Text = record.GetLevel().ToString();
        item.coin.Text = record.GetCoins().ToString();
        item.gem.Text = record.GetGems().ToString();
        item.energy.Text = record.energyData.curValue.ToString();
        item.owlCoin.Text = record.GetOwlCoin().ToString();
    }
}
