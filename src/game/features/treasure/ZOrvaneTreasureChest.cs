namespace Orvane;

/// <summary>The treasure chest to come, and what it pays.</summary>
public sealed class ZOrvaneTreasureChest : ZComponentBase
{
    private const float SoundDelay = 0.25f;

    private bool _canClick;

    [Authored] public ClipPlayer chestAni { get; set; } = null!;
    [Authored] public Label rewardRateLabel { get; set; } = null!;
    [Authored] public ZChest chest { get; set; } = null!;
    [Authored] public string greenFormat { get; set; } = "<color=#19A10EFF>{0}</color>";

    /// <param name="step">The step whose chest is meant; the one that was just won leads to another than the next.</param>
    public void Init(int rewardRate, bool canClick, bool changeColor, int step)
    {
        _canClick = canClick;
        var rate = ZOrvaneTreasureHelper.GetRewardRateStr(rewardRate);
        ZLocalizeLabel.SetText(rewardRateLabel, "TID_CODE_REWARD_RATE_TIP", changeColor ? string.Format(greenFormat, rate) : rate);
        chest.kind = ZOrvaneTreasureHelper.GetChestIndex(step);
    }

    public void OnClick()
    {
        if (_canClick)
            CommonUtils.Prompt(ZLocalizationManager.Instance.Translate<string>("TID_CODE_REWARD_RATE_DESC",
                ZOrvaneTreasureHelper.GetRewardRateStr(ZOrvaneTreasureHelper.OrvaneTreasureData.rewardRate)));
    }

    public void PlayAdd()
    {
        chestAni.Play("orvane_chest_add");
        this.Delay(SoundDelay, () => GetEventComp().Send(PlayAudio.Create("ui_chest_reward_up")));
    }
}
