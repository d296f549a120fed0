/*
 * Prepares the sample player for three mushroom dialogs, which differ in the mushrooms collected
 * and the pots already opened. All go through MushroomRecord.Make, which starts the event and adds
 * the mushrooms.
 */
namespace Orvane;

internal sealed class MushroomStage : IStageFiller
{
    public string Template => "Main_Mushroom_Dialog";

    /// <summary>On the second day, with three pots opened and enough for the fourth.</summary>
    public void Prepare()
    {
        // Make puts a new record into ZGameRuntime, so the pots are claimed only after it.
        MushroomRecord.Make(520);
        for (var pot = 1; pot <= 3; pot++)
            ZMushroomHelper.MushroomData.ClaimedReward(pot);
    }
}

internal sealed class MushroomOpenStage : IStageFiller
{
    public string Template => "Main_Mushroom_Open_Dialog";
    public void Prepare() => MushroomRecord.Make(0);
}

internal sealed class MushroomPassStage : IStageFiller
{
    public string Template => "Main_Mushroom_Iap_Dialog";
    public void Prepare() => MushroomRecord.Make(214);
}

/// <summary>Somebody in the middle of the mushroom days.</summary>
internal static class MushroomRecord
{
    public static void Make(int mushrooms)
    {
        var record = SampleRecord.Advanced();
        var run = record.eventsData.AddEventData(ZMushroomHelper.EventId);
        run.state = 1;
        run.isForNewer = true;
        // Counted in seconds, the run began about 18 hours ago, so it is under way but not a full
        // day old.
        run.StartTime = (int)ZNewTimeUtils.GetServerTime() - 65000;
        record.mushroomData.isPopStart = true;
        record.mushroomData.AddMushroomCount(mushrooms);
    }
}
