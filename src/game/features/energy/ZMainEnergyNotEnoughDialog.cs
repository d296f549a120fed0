using UserDataProps;

namespace Orvane;

/// <summary>Too little energy for a level: buy some, or watch a video.</summary>
public sealed class ZMainEnergyNotEnoughDialog : ZGameDialogBase
{
    [Authored] public Label energy { get; set; } = null!;
    /// <summary>How long a rest lasts until the next level.</summary>
    [Authored] public Label rest { get; set; } = null!;
    [Authored] public SceneObject? videoBtn { get; set; }
    [Authored] public Label videoLeftTime { get; set; } = null!;

    /// <summary>Helps a player who is too tired for a level: with the gift that still waits in his tent, else with this dialog.</summary>
    public static void Offer()
    {
        var gift = ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Tent) && ZGameRuntime.UserData.energyData.HasEnergyReward();
        ZUIManager.Instance.PushDialogIfNotExist(gift ? "Main_Energy_Recovery_Dialog" : "Main_Energy_Not_Enough_Dialog");
    }

    public void OnBuy() => GetEventComp().Send(OpenBuyEnergy.Create(OnClose));

    public void OnWatch() => GetEventComp().Send<WatchFreeEnergyVideo>();

    protected override void OnStart()
    {
        GetEventComp().Listen<EnergyMaxValue>(_ => UpdateUI());
        GetEventComp().Listen<Energy>(_ => UpdateUI());
        GetEventComp().Listen<NormalDayRefresh>(_ => this.Delay(0.1f, UpdateUI));
        CommonUtils.Repeat(Object, 0.2f, UpdateRest);
        UpdateRest();
    }

    private void UpdateUI()
    {
        var data = ZGameRuntime.UserData.energyData;
        var enough = data.isEnoughForLevel;
        energy.Text = enough ? $"{data.curValue} / {data.maxValue}" : $"<color=#db2323>{data.curValue}</color> / {data.maxValue}";
        EnergyVideo.Show(EnergyVideo.Left(), videoBtn, videoLeftTime);
    }
    private void UpdateRest()
    {
        var left = ZGameRuntime.UserData.energyData.SecondsUntil(ZGameRuntime.TableGameConfig.M3EnterEnergy);
        if (left > 0)
            ZLocalizeLabel.SetText(rest, "TID_UI_ENERGY_LOW_DESC", CommonUtils.DurationToMS(left));
        else
            ZLocalizeLabel.SetText(rest, "TID_UI_ENERGY_RESTED");
    }
}
