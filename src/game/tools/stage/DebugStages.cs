/*
 * Shows the debug panel over the sample record, calling its OnShow directly.
 */
namespace Orvane;

internal sealed class DebugPanelStage : IStageFiller
{
    public string Template => "Common_Debug_Dialog";

    public void Prepare() => SampleRecord.Advanced();

    public void Fill(SceneObject shown) => shown.Get<ZCommonDebugDialog>()!.OnShow();
}
