/*
 * Shows two records side by side and hands the player's choice to the callback given to Init. A
 * button goes through Choose, which answers and then closes; OnPop answers None if no choice came
 * before. While the dialog is up it keeps ZAccountManager's IsDataChoosing set, which makes
 * IsDataUnstable true.
 */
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

        /// <summary>
        /// Copies the values into the labels once, so later changes to the record don't show.
        /// ZFaceBookLoginConfirmDialog fills its labels through this method too.
        /// </summary>
        public void Show(ZUserData record)
        {
            ZLocalizeLabel.SetText(level, "TID_CODE_LEVEL", record.GetLevel());
            coin.Text = record.GetCoins().ToString();
            gem.Text = record.GetGems().ToString();
            energy.Text = record.energyData.curValue.ToString();
            owlCoin.Text = record.GetOwlCoin().ToString();
        }
    }

    private Action<ZUserVersionMap.RecordMergeResult>? _callback;

    [Authored] public UserItem localItem { get; set; } = null!;
    [Authored] public UserItem serverItem { get; set; } = null!;

    /// <summary>The callback comes once. Whoever closes the dialog without a choice has made none: the save on this machine stays.</summary>
    public void Init(ZUserData localData, ZUserData serverData, Action<ZUserVersionMap.RecordMergeResult>? callback)
    {
        localItem.Show(localData);
        serverItem.Show(serverData);
        _callback = callback;
    }

    public void OnLocal() => Choose(ZUserVersionMap.RecordMergeResult.UseLocal);

    public void OnServer() => Choose(ZUserVersionMap.RecordMergeResult.UseServer);

    public override float OnPop(Action? callback)
    {
        ZAccountManager.Instance.IsDataChoosing = false;
        // After a choice the callback is already gone, and this None reaches nobody.
        Answer(ZUserVersionMap.RecordMergeResult.None);
        return base.OnPop(callback);
    }

    /// <summary>
    /// A dialog that is already closing when it starts must not raise the flag again.
    /// </summary>
    protected override void OnStart() => ZAccountManager.Instance.IsDataChoosing = !isClosing;

    private void Choose(ZUserVersionMap.RecordMergeResult choice)
    {
        // The answer goes before the closing: if OnPop came first, its None would use up the
        // callback.
        Answer(choice);
        OnClose();
    }

    private void Answer(ZUserVersionMap.RecordMergeResult choice)
    {
        // Cleared before the call, so a callback that closes this dialog can't be called a second
        // time.
        var callback = _callback;
        _callback = null;
        callback?.Invoke(choice);
    }
}
