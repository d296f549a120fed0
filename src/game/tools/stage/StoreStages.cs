/*
 * Gives the store and the ad removal dialog a sample player; neither needs anything filled in
 * afterwards.
 */
namespace Orvane;

internal sealed class StoreStage : IStageFiller
{
    public string Template => "Main_Iap_Store_Dialog";
    public void Prepare() => SampleRecord.Advanced();
}

internal sealed class RemoveAdStage : IStageFiller
{
    public string Template => "Main_Remove_Ad_Dialog";
    public void Prepare() => SampleRecord.Advanced();
}
