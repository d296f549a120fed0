/*
 * Prepares the treasure trail for its map, its dialog and its opening dialog. All three call Walk,
 * with step 5 for the first two and step 1 for the last.
 */
namespace Orvane;

internal sealed class TreasureMapStage : IStageFiller
{
    public string Template => "OrvaneTreasure";

    public void Prepare() => Walk(5);

    /// <summary>Somebody walks the trail, with a day and a half left for it.</summary>
    public static void Walk(int step)
    {
        var record = SampleRecord.Advanced();
        record.SetLevel(62);
        record.SetFinishedLevel(61);
        var trail = record.orvaneTreasureData;
        trail.Open();
        trail.isPopStart = true;
        // PassLevel has to raise the level for this to end; a trail already at the step is left as
        // it is.
        while (trail.level < step)
            trail.PassLevel();
        // Chests come after the walk, because the steps passed decide which are unlocked.
        for (var chest = 1; chest <= ZOrvaneTreasureHelper.ChestCount; chest++)
            if (ZOrvaneTreasureHelper.IsChestUnlock(chest))
                trail.OpenChest(chest);
        var run = record.eventsData.AddEventData(ZEventHelper.GetEventIdByType(ZOrvaneTreasureHelper.EVENT_TYPE));
        run.state = 1;
        run.isForNewer = true;
        // 129,600 seconds are 36 hours since the start.
        run.StartTime = (int)ZNewTimeUtils.GetServerTime() - 129_600;
    }
}

internal sealed class TreasureStage : IStageFiller
{
    public string Template => "Main_Orvane_Treasure_Dialog";

    public void Prepare() => TreasureMapStage.Walk(5);

    public void Fill(SceneObject shown)
    {
        // ZStage.Place has put the dialog at index 1. The map takes that index beside it and moves
        // the dialog up, so it lies behind the dialog and above the ground.
        if (Assets.Load<Template>(ZOrvaneTreasureLogic.BACKGROUND_MAP_PATH)?.Copy(shown.Node.Parent!.Object) is { } map)
            map.Node.Index = 1;
    }
}

internal sealed class TreasureOpenStage : IStageFiller
{
    public string Template => "Main_Orvane_Treasure_Open_Dialog";

    public void Prepare() => TreasureMapStage.Walk(1);
    public void Fill(SceneObject shown) => shown.Get<ZMainTreasureOpenDialog>()!.Init(false, false);
}
