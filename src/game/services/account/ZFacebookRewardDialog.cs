namespace Orvane;

/// <summary>The thanks for a linked account: gems that fly to their counter when the dialog closes, once for each player.</summary>
public sealed class ZFacebookRewardDialog : ZGameDialogBase
{
    private int _coinCount;

    [Authored] public Label rewardLabel { get; set; } = null!;
    [Authored] public Node flyPos { get; set; } = null!;

    public void OnOK() => OnClose();

    public override void OnClose()
    {
        if (isClosing)
            return;
        base.OnClose();
        var record = ZGameRuntime.UserData;
        if (record.isGotFacebookBoundReward)
            return;
        record.isGotFacebookBoundReward = true;
        GetEventComp().Send(UserAddItemsWithAnim.Create(ZUserData.ItemType.GEM, _coinCount, ResourceSlot.Other, flyPos.Position, null));
    }

    protected override void OnStart()
    {
        _coinCount = ZGameRuntime.TableGameConfig.FbGemReward;
        rewardLabel.Text = CommonUtils.ToLocalizedString(_coinCount, "F0");
    }
}
