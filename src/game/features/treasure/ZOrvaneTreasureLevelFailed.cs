/*
 * Shows the chest's rate now and after one loss, side by side, in a panel that stands in for
 * another object. Show creates the panel under the given root, hides the other object and leaves a
 * callback with Init; OnClose hides the panel and runs that callback, which brings the object
 * back. The figures are filled in by OnEnable and do not depend on the callback.
 */
namespace Orvane;

/// <summary>Tells what losing a treasure level costs: the chest's rate before and after.</summary>
public sealed class ZOrvaneTreasureLevelFailed : ZComponentBase
{
    private const string Template = "Prefabs/TreasureRewardTip";
    private const int RatePerLoss = 20;

    private Action? onCloseCallback;

    [Authored] public Label leftRewardLabel { get; set; } = null!;
    [Authored] public Label rightRewardLabel { get; set; } = null!;

    [Authored] public ZChest chestLeft { get; set; } = null!;
    [Authored] public ZChest chestRight { get; set; } = null!;
    [Authored] public string greenFormat { get; set; } = "<color=#19A10EFF>{0}</color>";
    [Authored] public string redFormat { get; set; } = "<color=#DB2323>{0}</color>";

    /// <summary>Shows the warning in place of something that comes back when it is closed.</summary>
    public static void Show(SceneObject? root, SceneObject hidden, Action onClose)
    {
        // Without a root or a prefab nothing is hidden and onClose is not called, so the caller's
        // screen stays as it was.
        if (!root.Exists() || ZResourceManager.Instance.CreateSync<SceneObject>(Template, true) is not { } tip)
            return;
        hidden.Active = false;
        tip.Node.SetParent(root.Node);
        CommonUtils.Normalize(tip.Node);
        tip.Get<ZOrvaneTreasureLevelFailed>()!.Init(() =>
        {
            // The hidden object is active again before onClose runs, so the caller's code can
            // already work with it.
            hidden.Active = true;
            onClose();
        });
        // The button that was pressed stays where it is, and now means yes.
        ZUIManager.Instance.HoldInput();
    }

    public void Init(Action? onClose) => onCloseCallback = onClose;

    public void OnClose()
    {
        Object.Active = false;
        onCloseCallback?.Invoke();
    }

    protected override void OnEnable()
    {
        var rate = ZOrvaneTreasureHelper.OrvaneTreasureData.rewardRate;
        ShowRate(leftRewardLabel, greenFormat, rate);
        // Only the display is lowered here, not the stored rate: at 120 the labels read 120% and
        // 100%.
        ShowRate(rightRewardLabel, redFormat, rate - RatePerLoss);
        // Both sides show the chest that the current step leads to, as only the rate differs
        // between them.
        chestLeft.kind = chestRight.kind = ZOrvaneTreasureHelper.GetChestIndex();
        GetEventComp().Send(PlayAudio.Create("ui_switch_on"));
    }

    private static void ShowRate(Label label, string format, int rate) => ZLocalizeLabel.SetText(label, "TID_CODE_REWARD_RATE_TIP",
        string.Format(format, ZOrvaneTreasureHelper.GetRewardRateStr(rate)));
}
