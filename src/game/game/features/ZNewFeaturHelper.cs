namespace Orvane;

/// <summary>Which features of the home world are open to the player.</summary>
public static class ZNewFeaturHelper
{
    public static bool IsFeatureUnlocked(string name) =>
        ZTableManager.Instance.GetNewFeatureByID(name) is { } row && ZGameRuntime.UserData.GetLevel() >= row.UnlockLevel;
}
