/*
 * Prepares the level list with stars for the finished levels, and the quick run page with a fixed
 * level that the sample player has already passed.
 */
namespace Orvane;

internal sealed class LevelListStage : IStageFiller
{
    public string Template => "Main_Level_List_Dialog";

    public void Prepare()
    {
        var record = SampleRecord.Advanced();
        // Stars run through 2, 3, 1 for levels 1, 2, 3 and repeat, so they stay between 1 and 3.
        for (var level = 1; level <= record.GetFinishedLevel(); level++)
            record.m3UserData.UpdateStarCount(level, 1 + level * 7 % 3);
    }

    public void Fill(SceneObject shown)
    {
        var list = shown.Get<ZMainLevelListDialog>()!.levelListView;
        list.Delay(0.3f, list.OnAppearFinish);
    }
}

internal sealed class QuickRunStage : IStageFiller
{
    private const int Level = 35;

    public string Template => "QuickRun";

    public void Prepare() => SampleRecord.Advanced();

    /// <summary>
    /// Only the first map of the level is shown.
    /// </summary>
    public void Fill(SceneObject shown) => shown.Get<ZMainPassLevelPage>()!
        .Init(ZTableManager.Instance.GetLevelByID(Level)!, ZGameTools.LoadLevelMapDatas(Level)![0], false);
}
