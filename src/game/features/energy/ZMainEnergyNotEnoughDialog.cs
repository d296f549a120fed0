using UserDataProps;

namespace Orvane;

/// <summary>Too little energy for a level: buy some, or watch a video.</summary>
public sealed class ZMainEnergyNotEnoughDialog : ZGameDialogBase
{
    [Authored] public Label energy { get; set; } = null!;
    [Authored] public SceneObject? videoBtn { get; set; }
    [Authored] public Label videoLeftTime { get; set; } = null!;

    public void OnBuy() => GetEventComp().Send(OpenBuyEnergy.Create(OnClose));

    public void OnWatch() => GetEventComp().Send<WatchFreeEnergyVideo>();

    protected override void OnStart()
    {
        GetEventComp().Listen<EnergyMaxValue>(_ => UpdateUI());
        GetEventComp().Listen<Energy>(_ => UpdateUI());
    }

    private void UpdateUI()
    {
        var data = ZGameRuntime.UserData.energyData;
        var enough = data.isEnoughForLevel;
        energy.Text = enough ? $"{data.curValue} / {data.maxValue}" : $"<color=#db2323>{data.curValue}</color> / {data.maxValue}";
        EnergyVideo.Show(EnergyVideo.Left(), videoBtn, videoLeftTime);
    }
}
