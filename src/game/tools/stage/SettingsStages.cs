/*
 * Prepares the sample player for the settings dialog, whose settings are initialised after the
 * record exists, and for the IDFA dialog, opened for an interstitial.
 */
namespace Orvane;

internal sealed class SettingStage : IStageFiller
{
    public string Template => "Main_Setting_Dialog";

    public void Prepare()
    {
        SampleRecord.Advanced();
        ZGameSettings.Instance.Init();
    }
}

internal sealed class IdfaStage : IStageFiller
{
    public string Template => "Main_IDFA_Dialog";

    public void Prepare() => SampleRecord.Advanced();
    public void Fill(SceneObject shown) => shown.Get<ZMainIdfaDialog>()!.Init(ZIosIdfaLogic.RequestIdfaType.Interstitial, null, null);
}
