using DebugEvents;
using ZUIEvents;

namespace Orvane;

/// <summary>
/// The stack of open dialogs, bottom first. It makes them from their templates, drives their life, tells the bus, and
/// keeps the dim mask under the top one.
/// </summary>
public sealed partial class ZUIManager : Singleton<ZUIManager>
{
    private readonly List<ZGameDialogBase> _dialogs = [];
    // Closing dialogs and calls of HoldInput: while there are any, no touch and no key gets through.
    private int _holds;

    /// <summary>For the debug panel.</summary>
    public string lastTimePushDialogName { get; private set; } = "";

    /// <summary>
    /// Opens a dialog above all others; the callback follows when it is fully open. What the caller sets on the answer
    /// is there before the dialog's <c>OnStart</c>.
    /// </summary>
    public ZGameDialogBase PushDialog(string name, Action? callback = null, bool isTop = false)
    {
        lastTimePushDialogName = name;
        Log.Info("Push: " + name);
        var dialog = LoadDialog(name, isTop) ?? throw new ArgumentException("can't find the ui prefab:" + name);
        var oldTop = GetTop();
        oldTop?.OnLoseTop();
        _dialogs.Add(dialog);
        dialog.OnBecomeTop(true);
        if (dialog.sendPushEvent)
            GetEventComp().Send(DialogPush.Create(name, dialog));
        var duration = dialog.OnPush(() =>
        {
            if (dialog.sendPushEvent)
                GetEventComp().Send(DialogPushFinish.Create(name));
            callback?.Invoke();
        });
        if (dialog.isIgnoreMask)
        {
            // The mask stays where it is: below a closing dialog it still fades, and the screen would light up at once.
            transMaskLayer!.Node.Index = int.MaxValue;
        }
        else
        {
            if (duration > 0 && (_dialogs.Count == 2 || oldTop is { isFullScreen: true }))
                FadeMask(0, ShownAlpha, duration);
            ResetOrder();
        }
        ShowTopPopup();
        if (oldTop.Exists() && dialog.hideFlyFx)
            oldTop.ForceDestroyFlyFx();
        GetEventComp().Send(DebugUIInfo.Create(UIINFO_MODE.pushDlg, name));
        return dialog;
    }

    /// <summary>None when a dialog of that name is open already.</summary>
    public ZGameDialogBase? PushDialogIfNotExist(string name)
    {
        if (FindDialogByName(name) is null)
            return PushDialog(name);
        Log.Warning($"The dialog: {name} has existed!");
        return null;
    }

    /// <summary>Opens a dialog right below another, which becomes the top.</summary>
    public ZGameDialogBase InsertDialogBelow(ZGameDialogBase below, string name)
    {
        Log.Info("Insert: " + name);
        var dialog = LoadDialog(name, false) ?? throw new ArgumentException("can't find the ui prefab:" + name);
        _dialogs.Remove(below);
        GetTop()?.OnLoseTop();
        _dialogs.Add(dialog);
        _dialogs.Add(below);
        below.OnBecomeTop(false);
        GetEventComp().Send(DialogPush.Create(name, dialog));
        dialog.OnPush(() => GetEventComp().Send(DialogPushFinish.Create(name)));
        ResetOrder();
        ShowTopPopup();
        return dialog;
    }

    /// <summary>
    /// Closes a dialog, wherever it is on the stack. The callback follows when it has gone, or at once, with the answer
    /// false, when it was not open.
    /// </summary>
    public bool PopDialog(ZGameDialogBase? dialog, Action? callback = null)
    {
        if (!dialog.Exists() || dialog.isClosing || !IsDialogShow(dialog))
        {
            callback?.Invoke();
            return false;
        }
        var wasTop = dialog == GetTop();
        if (wasTop)
            dialog.OnLoseTop();
        _dialogs.Remove(dialog);
        BlockInput();
        ShowTopPopup();
        var name = dialog.dialogName;
        GetEventComp().Send(DialogPop.Create(name, dialog));
        GetEventComp().Send(DebugUIInfo.Create(UIINFO_MODE.popDlg, name));
        var duration = dialog.OnPop(() =>
        {
            try
            {
                GetTop()?.OnBecomeTop(false);
            }
            finally
            {
                // Should that fail, the screen must not stay blocked.
                ReleaseInput();
            }
            ResetOrder();
            callback?.Invoke();
            GetEventComp().Send(DialogPopFinish.Create(name));
        });
        if (duration > 0 && (GetTop() is { isFullScreen: true } || _dialogs.Count == 1))
            FadeMaskOut(duration);
        // What lies below is still hidden; later it would light up at once.
        else if (duration > 0 && wasTop)
            ResetOrder();
        return true;
    }

    /// <summary>Closes the lowest dialog of that name.</summary>
    public bool PopDialog(string dialogName, Action? callback = null) => PopDialog(FindDialogByName(dialogName), callback);

    /// <summary>Closes dialogs from the top down until so many are left. Nobody hears of it but the dialogs themselves.</summary>
    public void ClearDialogsTillLevel(int level)
    {
        var lastPopup = false;
        while (_dialogs.Count > level)
        {
            var dialog = _dialogs[^1];
            _dialogs.RemoveAt(_dialogs.Count - 1);
            lastPopup |= dialog is { dialogType: DialogTypes.Popup, isFullScreen: false };
            if (!dialog.isClosing)
                dialog.OnPop(null);
        }
        GetTop()?.OnBecomeTop(false);
        ResetOrder();
        ShowTopPopup();
        // The home screen slid away for the pop-up, and no pop event will bring it back.
        if (lastPopup && _dialogs.Count > 0 && GetPopDialogCount() == 0)
            GetEventComp().Send<MainDialogPlayAppear>();
    }

    /// <summary>Closes every dialog, without a sound.</summary>
    public void ClearDialogs()
    {
        foreach (var dialog in _dialogs)
            dialog.closeSound = ButtonSound.None;
        ClearDialogsTillLevel(0);
    }

    /// <summary>Moves the lowest dialog of that name to the top; nobody hears of it.</summary>
    public void ForceDialogTop(string dialogName)
    {
        if (FindDialogByName(dialogName) is not { } dialog)
            return;
        _dialogs.Remove(dialog);
        _dialogs.Add(dialog);
        ResetOrder();
        ShowTopPopup();
    }

    /// <summary>Hands the back key down the stack until a dialog keeps it. A tutorial lies above them all.</summary>
    public void OnBackKey()
    {
        if (_introDialog.Exists() && _introDialog.TakeBackKey())
            return;
        for (var i = _dialogs.Count - 1; i >= 0 && i < _dialogs.Count; i--)
        {
            var dialog = _dialogs[i];
            dialog.OnBackKey();
            if (!dialog.isPassBackButtonEvent)
                return;
        }
    }

    public ZGameDialogBase? GetTop() => _dialogs.Count > 0 ? _dialogs[^1] : null;

    public int FindDialogIndex(ZGameDialogBase dialog) => _dialogs.IndexOf(dialog);

    public bool IsDialogShow(ZGameDialogBase dialog) => FindDialogIndex(dialog) >= 0;

    /// <summary>The lowest dialog of that name.</summary>
    public ZGameDialogBase? FindDialogByName(string dialogName) => _dialogs.Find(dialog => dialog.dialogName == dialogName);

    /// <summary>A dialog fills the screen above the home world or a map: bag, workshop, deep woods.</summary>
    public bool IsAtPlace => _dialogs.Exists(static dialog => dialog.isFullScreen && dialog is not ZMainDialogBase);

    public int GetDialogDepth() => _dialogs.Count;

    public int GetDialogCount() => _dialogs.Count;

    public int GetPopDialogCount() => _dialogs.Count(dialog => dialog.dialogType == DialogTypes.Popup);

    /// <summary>The names, from the top down, a line each.</summary>
    public string DumpUIStack() => string.Concat(_dialogs.AsEnumerable().Reverse().Select(dialog => dialog.dialogName + "\n"));

    public void Dump()
    {
        foreach (var dialog in _dialogs)
            Log.Info($"dialog name : {dialog.dialogName}, siblingIndex : {dialog.Node.Index}");
    }

    protected override void OnFrame()
    {
        // The key waits like every touch.
        if (_holds == 0 && Input.Pressed(Key.Escape))
            OnBackKey();
    }
}
