namespace Orvane;

/// <summary>A message with one or two buttons. Callers set the texts on the answer of <see cref="Show"/>.</summary>
public sealed class ZCommonMessageDialog : ZGameDialogBase
{
    /// <summary>What the callback gets for the close button; 0 is the single or left button, 1 the right one.</summary>
    public const int CLOSE_INDEX = -1;

    private Action<int>? _callback;
    private bool _clickAndClose;

    [Authored] public SceneObject? titleBar { get; set; }
    [Authored] public SceneObject? buttonOne { get; set; }
    [Authored] public SceneObject? buttonTwo { get; set; }
    [Authored] public SceneObject? closeButtonGo { get; set; }
    /// <summary>An optional remark with a check box, filled and wired by the caller.</summary>
    [Authored] public SceneObject? tipRoot { get; set; }
    [Authored] public SceneObject? check { get; set; }
    [Authored] public Label titleLabel { get; set; } = null!;
    [Authored] public Label messageLabel { get; set; } = null!;
    [Authored] public Label buttonOneLabel { get; set; } = null!;
    [Authored] public Label buttonLeftLabel { get; set; } = null!;
    [Authored] public Label buttonRightLabel { get; set; } = null!;
    [Authored] public Label tipDesc { get; set; } = null!;
    [Authored] public Button? tipCheck { get; set; }

    public static ZCommonMessageDialog Show(bool isTwoButton, bool showClose, Action<int>? callback, bool clickAndClose)
    {
        var dialog = (ZCommonMessageDialog)ZUIManager.Instance.PushDialog("Common_Message_Dialog");
        dialog._callback = callback;
        dialog._clickAndClose = clickAndClose;
        if (dialog.buttonOne is not null)
            dialog.buttonOne.Active = !isTwoButton;
        if (dialog.buttonTwo is not null)
            dialog.buttonTwo.Active = isTwoButton;
        if (dialog.closeButtonGo is not null)
            dialog.closeButtonGo.Active = showClose;
        return dialog;
    }

    public void OnButton(int index)
    {
        if (isClosing)
            return;
        _callback?.Invoke(index);
        if (_clickAndClose)
            OnClose();
    }

    /// <summary>The question wants an answer.</summary>
    public override void OnBackKey() { }
}
