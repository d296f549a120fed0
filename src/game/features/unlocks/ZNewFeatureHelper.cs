namespace Orvane;

/// <summary>Which features of the home world are open to the player, and which he has yet to hear of.</summary>
public static class ZNewFeatureHelper
{
    public const string Feature_Daily_Task = "daily_task";
    public const string Feature_Daily_Bonus = "seven_login";
    public const string Feature_Owl_Shop = "owl_shop";
    public const string Feature_Improve = "improve";
    public const string Feature_Level_List = "level_list";
    public const string Feature_Tent = "tent";
    public const string Feature_Level_Chest = "level_chest";

    public static bool IsFeatureUnlocked(string name) =>
        ZTableManager.Instance.GetNewFeatureByID(name) is { } row && ZGameRuntime.UserData.GetLevel() >= row.UnlockLevel;

    /// <summary>Tells at which level a feature opens.</summary>
    public static void PromptUnlockLevel(string name)
    {
        if (ZTableManager.Instance.GetNewFeatureByID(name) is { } row)
            CommonUtils.Prompt(ZLocalizationManager.Instance.Translate("TID_CODE_UNLOCK_IN_LEVEL", CommonUtils.Localization(row.FeatureTitle), row.UnlockLevel));
    }

    /// <summary>The feature to announce at a level, or none. Some belong to reaching exactly their level.</summary>
    public static ZTableNewFeature.Entry? GetEntryOpenByLevel(int level)
    {
        var record = ZGameRuntime.UserData;
        foreach (var row in ZTableManager.Instance.GetNewFeature().entries)
        {
            if (row.ShowUi == 0 || record.IsFeaturePopped(row.Id))
                continue;
            var open = row.EqualLevel == 1 ? level == row.UnlockLevel && level != record.shownFeatureLevel : level >= row.UnlockLevel;
            if (open)
                return row;
        }
        return null;
    }
}
