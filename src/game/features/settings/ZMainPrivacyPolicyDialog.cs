namespace Orvane;

/// <summary>What we know about the player, and where to read more.</summary>
public sealed class ZMainPrivacyPolicyDialog : ZGameDialogBase
{
    private const string PolicyLink = "policy";

    [Authored] public Label descLabel { get; set; } = null!;

    /// <summary>Who doesn't agree is shown the way out.</summary>
    public void OnCancel()
    {
        if (!isClosing)
            ZUIManager.Instance.PopDialog(this, static () => ZUIManager.Instance.PushDialogIfNotExist("Main_Quit_Dialog"));
    }

    public void OnContinue() => OnClose();

    protected override void OnStart() => descLabel.LinkClicked += static link =>
    {
        if (link == PolicyLink)
            Files.Open(ZGameConfig.PrivacyPage);
    };
}
