/*
 * Fills the shared dialogs and small item views with fixed samples. Each stage gets the component
 * from the copied template and calls it directly, except the praise, which goes through the event
 * manager.
 */
namespace Orvane;

internal sealed class MessageStage : IStageFiller
{
    public string Template => "Common_Message_Dialog";

    public void Fill(SceneObject shown)
    {
        var dialog = shown.Get<ZCommonMessageDialog>()!;
        // Hides the single button, as this sample asks a question with a left and a right answer.
        dialog.buttonOne!.Active = false;
        ZLocalizeLabel.SetText(dialog.titleLabel, "TID_UI_QUIT_TITLE");
        ZLocalizeLabel.SetText(dialog.messageLabel, "TID_UI_SURE_TO_QUIT");
        ZLocalizeLabel.SetText(dialog.buttonLeftLabel, "TID_UI_PAUSE_QUIT");
        ZLocalizeLabel.SetText(dialog.buttonRightLabel, "TID_UI_QUIT_NO");
    }
}

internal sealed class RewardStage : IStageFiller
{
    public string Template => "Common_Reward_Full_Screen_Dialog";

    public void Fill(SceneObject shown) => shown.Get<ZCommonRewardFullScreenDialog>()!
        .Init(new Dictionary<int, int> { [1] = 1200, [2] = 15, [11] = 2, [15] = 1, [1151] = 8, [106] = 3 }, "TID_CONGRATULATION_GET_REWARD_DESC", 300);
}

internal sealed class ItemCellStage : IStageFiller
{
    public string Template => "ItemCell";
    public void Fill(SceneObject shown) => shown.Get<ZCommonItem>()!.SetNormalItem(1151, 12);
}

internal sealed class ItemInfoStage : IStageFiller
{
    public string Template => "ItemInfo";
    public void Fill(SceneObject shown) => shown.Get<ZItemInfo>()!.Init(11, Vector3.Zero, false, null);
}

internal sealed class PraiseStage : IStageFiller
{
    public string Template => "Image_Prompt_Layer";
    /// <summary>
    /// Sends an event instead of calling a component, so the layer must be listening by now; that
    /// works only because Fill runs after the template is copied.
    /// </summary>
    public void Fill(SceneObject shown) => ZEventManager.Instance.Send(PromptShowImage.Create("great", null));
}
