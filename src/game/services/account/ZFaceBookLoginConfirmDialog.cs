namespace Orvane;

/// <summary>Shows the game that an account brings, before it takes the place of the one on this machine.</summary>
public sealed class ZFaceBookLoginConfirmDialog : ZGameDialogBase
{
    private Action? _confirmCallback, _cancelCallback;

    [Authored] public Label txtLevelServer { get; set; } = null!;
    [Authored] public Label txtGemServer { get; set; } = null!;
    [Authored] public Label txtCoinServer { get; set; } = null!;
    [Authored] public Label textEnergyServer { get; set; } = null!;
    [Authored] public Label owlCoinServer { get; set; } = null!;

    /// <summary>One of the two comes, once. Whoever closes the dialog without an answer doesn't want that game.</summary>
    public void Init(ZUserData data, Action? confirmCallback, Action? cancelCallback)
    {
        new ZUserDataSelectDialog.UserItem
        {
            level = txtLevelServer,
            gem = txtGemServer,
            coin = txtCoinServer,
            energy = textEnergyServer,
            owlCoin = owlCoinServer,
        }.Show(data);
        (_confirmCallback, _cancelCallback) = (confirmCallback, cancelCallback);
    }

    public void OnConfirm()
    {
        Answer(_confirmCallback);
        OnClose();
    }

    public void OnCancel() => OnClose();

    public override float OnPop(Action? callback)
    {
        ZAccountManager.Instance.IsDataChoosing = false;
        Answer(_cancelCallback);
        return base.OnPop(callback);
    }

    protected override void OnStart() => ZAccountManager.Instance.IsDataChoosing = !isClosing;

    private void Answer(Action? answer)
    {
        (_confirmCallback, _cancelCallback) = (null, null);
        answer?.Invoke();
    }
}
