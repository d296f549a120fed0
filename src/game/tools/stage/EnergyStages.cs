/*
 * Shows the energy dialogs and the reward video dialog. The energy stages share a Prepare that
 * spends energy before the dialog comes to life.
 */
namespace Orvane;

internal abstract class EnergyStage : IStageFiller
{
    public abstract string Template { get; }

    public void Prepare()
    {
        SampleRecord.Advanced();
        // Must follow Advanced, which sets up the sample, so that the dialogs open on a reduced
        // amount.
        ZGameRuntime.UserData.energyData.DecreaseEnergy(47);
    }
}

internal sealed class NotEnoughStage : EnergyStage
{
    public override string Template => "Main_Energy_Not_Enough_Dialog";
}

internal sealed class RecoveryStage : EnergyStage
{
    public override string Template => "Main_Energy_Recovery_Dialog";
}

internal sealed class BuyEnergyStage : EnergyStage
{
    public override string Template => "Main_Buy_Energy_Dialog";
}

internal sealed class RewardVideoStage : IStageFiller
{
    public string Template => "Main_Reward_Video_Dialog";
    public void Prepare() => SampleRecord.Advanced();
    public void Fill(SceneObject shown) => shown.Get<ZMainRewardVideoDialog>()!.Init("gem", null, 0, 0);
}
