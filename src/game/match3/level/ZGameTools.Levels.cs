using System.Text.Json;

namespace Orvane;

// Levels and their files.
public static partial class ZGameTools
{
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
            Log.Error($"Level {fileName}, {e.Message}");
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
}
