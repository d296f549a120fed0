namespace Orvane;

/// <summary>A player in the middle of the game, for looking at templates.</summary>
internal static class SampleRecord
{
    public static ZUserData Advanced()
    {
        var record = new ZUserData();
        record.SetLevel(42);
        record.SetFinishedLevel(41);
        ZGameRuntime.UserData = record;
        // It answers those who listen to the record's values.
        new SceneObject("record").Add<ZUserDataLogic>();
        return record;
    }
}
