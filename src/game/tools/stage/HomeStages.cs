/*
 * Shows the screens around the home page. Two need only the sample record; the others pass their
 * dialog a feature or a progress value.
 */
namespace Orvane;

internal sealed class ClearingStage : IStageFiller
{
    public string Template => "Orvane";

    public void Prepare() => SampleRecord.Advanced();
}

internal sealed class HomeStage : IStageFiller
{
    public string Template => "Main_Home_Dialog";

    public void Prepare() => SampleRecord.Advanced();
}

internal sealed class NewFeatureStage : IStageFiller
{
    public string Template => "Main_New_Feature_Dialog";

    public void Fill(SceneObject shown) =>
        shown.Get<ZMainNewFeatureDialog>()!.Init(ZTableManager.Instance.GetNewFeatureByID(ZNewFeatureHelper.Feature_Improve)!);
}

internal sealed class LoginStage : IStageFiller
{
    public string Template => "Main_Login_Dialog";

    /// <summary>
    /// Waits half a second before setting the bar to 70%; Instance is looked up only then, not when
    /// Fill runs.
    /// </summary>
    public void Fill(SceneObject shown) => shown.Get<ZMainLoginDialog>()!.Delay(0.5f, () => ZMainLoginDialog.Instance!.SetLoadingProgress(0.7f));
}
