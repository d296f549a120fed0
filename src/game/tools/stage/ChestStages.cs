namespace Orvane;

internal sealed class LevelChestStage : IStageFiller
{
    public string Template => "Main_Level_Chest_Dialog";
    // With the gems' price and the way to a video.
    public void Prepare() => SampleRecord.Advanced();
    public void Fill(SceneObject shown) { }
}
