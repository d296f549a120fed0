/*
 * Fills two cards with their property lines, the left from the first state given to Init and the
 * right from the second, and picks a success text by the item used. Init has to be called to fill
 * them.
 */
namespace Orvane;

/// <summary>Shows a target before and after a tool was used on it.</summary>
public sealed class ZMainUseItemToTargetSuccessDialog : ZGameDialogBase
{
    [Authored] public ZImproveItem leftCard { get; set; } = null!;
    [Authored] public ZImproveItem rightCard { get; set; } = null!;
    [Authored] public ZImproveProperties leftProps { get; set; } = null!;
    [Authored] public ZImproveProperties rightProps { get; set; } = null!;
    [Authored] public Label successTip { get; set; } = null!;

    public void Init(int itemId, TargetDataWithSkill left, TargetDataWithSkill right)
    {
        Show(leftCard, leftProps, left);
        Show(rightCard, rightProps, right);
        // For an unknown item the cards are already filled, but the text is left untouched.
        if (ZTableManager.Instance.GetItemByID(itemId) is null)
            return;
        // Only soap and magic scrolls have a text; for other items the label is hidden.
        successTip.Object.Active = ZBagHelper.IsSoap(itemId) || ZBagHelper.IsMagicScroll(itemId);
        if (successTip.Object.Active)
            ZLocalizeLabel.SetText(successTip, ZBagHelper.IsSoap(itemId) ? "TID_UI_USE_SOAP_SUCCESS" : "TID_UI_USE_MAGIC_SCROLL_SUCCESS");
    }

    private static void Show(ZImproveItem card, ZImproveProperties lines, TargetDataWithSkill target)
    {
        // A side without data keeps its card and lines unchanged.
        if (target.data is not { } data)
            return;
        card.Init(data, null);
        lines.Init(data.target, data.level, target.skillList, false);
    }
}
