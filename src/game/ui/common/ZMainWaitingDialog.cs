/*
 * Shares one waiting screen among callers whose waits overlap. A depth held in static state rises
 * with ShowWaiting and falls with HideWaiting, and at zero the screen is only deactivated. The
 * next ShowWaiting reuses it, or loads another if it no longer exists.
 */
namespace Orvane;

/// <summary>Blocks the screen while something far away answers. Each Show wants its Hide; the last one ends the waiting.</summary>
public sealed class ZMainWaitingDialog : ZComponentBase
{
    private sealed class State
    {
        public int Depth;
        public SceneObject? Dialog;
    }

    private static readonly PerRun<State> _state = new(static () => new State());

    public static int waitingDepth => _state.Value.Depth;

    [Authored] public Node? rotateObj { get; set; }
    /// <summary>Degrees a second.</summary>
    [Authored] public float rotateSpeed { get; set; } = 360;
    [Authored] public Label message { get; set; } = null!;

    public static void ShowWaiting(string? tid)
    {
        var state = _state.Value;
        // Counted before the loading, so the caller's HideWaiting still balances when no dialog
        // comes up.
        state.Depth++;
        if (!state.Dialog.Exists())
            state.Dialog = ZUIManager.Instance.LoadPrefabToFront("Dialogs/Main_Waiting_Dialog");
        if (state.Dialog is not { } dialog)
            return;
        dialog.Active = true;
        dialog.Node.Index = int.MaxValue;
        dialog.Get<ZMainWaitingDialog>()?.SetUp(tid);
    }

    public static void HideWaiting()
    {
        var state = _state.Value;
        // Without the floor, a surplus call would leave -1; the next Show and Hide would go to 0
        // and back to -1, and the screen would stay.
        state.Depth = Math.Max(0, state.Depth - 1);
        if (state.Depth == 0 && state.Dialog.Exists())
            state.Dialog.Active = false;
    }

    public void SetUp(string? tid)
    {
        // The latest caller's text replaces the earlier one, even with nothing.
        message.Object.Active = !string.IsNullOrEmpty(tid);
        if (!string.IsNullOrEmpty(tid))
            ZLocalizeLabel.SetText(message, tid);
    }

    protected override void OnFrame()
    {
        if (rotateObj is not null)
            rotateObj.LocalAngle -= rotateSpeed * Clock.SmoothDelta;
    }
}
