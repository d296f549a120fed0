using System.Text.Json;

namespace Orvane;

// Levels, their files and targets, and the columns of the rule tables.
public static partial class ZGameTools
{
    private static readonly Dictionary<string, int> _m3MsgEnumMap = [];
    private static readonly Dictionary<string, int> _m3SwapEnumMap = [];

    /// <summary>The column of a message in the message table.</summary>
    public static int GetMsgEnumByString(string key) => GetColumn<ZTableM3Msg._ID>(_m3MsgEnumMap, key);

    /// <summary>The column of a partner's group in the swap table.</summary>
    public static int GetSwapEnumByString(string key) => GetColumn<ZTableM3Swap._ID>(_m3SwapEnumMap, key);

    private static int GetColumn<T>(Dictionary<string, int> known, string key) where T : struct, Enum
    {
        if (!known.TryGetValue(key, out var column))
            known.Add(key, column = Convert.ToInt32(CommonUtils.ParseEnum<T>(("id_" + key).ToUpperInvariant())));
        return column;
    }

    public static string GetLevelFileName(int levelId) => ZTableManager.Instance.GetLevelByID(levelId)?.LevelFile ?? "";

    /// <summary>The board of a level. None, and a line in the log, when its row or file is missing or can't be played.</summary>
    public static ZEraseMapData[]? LoadLevelMapDatas(int levelId)
    {
        if (ZTableManager.Instance.GetLevelByID(levelId) is { } level)
            return LoadMapData(level.LevelFile) is { } page ? [page] : null;
        Log.Error("can't find m3 level: " + levelId);
        return null;
    }

    /// <summary>One page of a level, by the name of its file. None, and a line in the log, when it can't be played.</summary>
    public static ZEraseMapData? LoadMapData(string fileName)
    {
        var path = "Levels/" + fileName;
        if (ZResourceManager.Instance.CreateSync<TextAsset>(path) is not { } file)
        {
            Log.Error("can't find the level file " + path);
            return null;
        }
        try
        {
            var data = ZEraseMapData.FromJson(file.Text);
            return ZLevelCheck.IsPlayable(data, fileName) ? data : null;
        }
        catch (JsonException e)
        {
            Log.Error($"level {fileName}: {e.Message}");
            return null;
        }
    }

    /// <summary>The improvement level that a level recommends for a target, -1 when it names none.</summary>
    public static int GetTargetRecommendLevel(int levelId, ZLvTarget target)
    {
        if (ZTableManager.Instance.GetLevelByID(levelId) is { } level)
            for (var i = 0; i < level.TargetCount; i++)
                if (CommonUtils.IsStringAbsoluteEqualIgnoreCase(level.GetTargetByIndex(i), target.ToString()))
                    return level.GetTargetLevelByIndex(i);
        return -1;
    }

    /// <summary>How hard a level's screens make it look, from 1 to 5.</summary>
    public static int GetMainLevelHard(int level) => level switch
    {
        < 56 => 1,
        < 106 => 2,
        < 206 => 3,
        <= 400 => 4,
        _ => 5,
    };

    /// <summary>The play button of this level beckons. Levels 5 and 6 first teach something at home.</summary>
    public static bool NeedPlayHint(int level) => level switch
    {
        5 => ZIntroHelper.IsOver(IntroName.Intro_Improve_Unlock),
        6 => ZIntroHelper.IsOver(IntroName.Intro_Chest_Unlock),
        _ => level is >= 1 and <= 8,
    };

    /// <summary>The targets that can be improved and that the player has unlocked, or those still to come.</summary>
    public static List<ZLvTarget> GetTargetsCanImprove(bool unlocked)
    {
        var user = ZGameRuntime.UserData.m3UserData;
        return [.. ZTableManager.Instance.GetM3Goal().entries
            .Where(goal => goal.CanImprove > 0 && user.IsTargetUnlocked(goal.Id.ToString()) == unlocked)
            .Select(goal => goal.Id)];
    }
}
