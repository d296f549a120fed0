namespace ZMatch3;

/// <summary>What depends on the running game and its board.</summary>
public static partial class ZEraseDefine
{
    /// <summary>The game's configuration; none before the tables are loaded.</summary>
    public static ZTableGameConfig.Entry? GameConfig => ZTableManager.Instance.GetGameConfigByID("group01");

    /// <summary>The planes that a missile adds by the player's skill. The forced first one of a play sends a single one.</summary>
    public static int GetRocketCount(ZEraseRuntimeData runtime)
    {
        if (runtime.extraMapData is not { } extra || extra.skillData.GetSkill(SkillType.ImproveSquare) is not ZImproveSquareSkill skill)
            return 0;
        var force = extra.forceFirstSquare;
        extra.forceFirstSquare = false;
        return skill.GetSquareCount(force);
    }

    /// <summary>The cells that a level's creeping sand covers: those it lies on and the boxes of its jars, each once.</summary>
    public static int CountCellWithSpreadSandInMap(ZEraseMapBase map) =>
        CountCovered(map, ZElementGroup.SPREAD_SAND_JAR, ZElementLayer.SAND, ZLvTarget.SPREAD_SAND);

    /// <summary>The cells that a level's honey covers: those it lies on and the boxes of its jars, each once.</summary>
    public static int CountCellWithHoneyInMap(ZEraseMapBase map) =>
        CountCovered(map, ZElementGroup.HONEY_JAR, ZElementLayer.JELLY, ZLvTarget.HONEY);

    private static int CountCovered(ZEraseMapBase map, ZElementGroup jar, ZElementLayer layer, ZLvTarget target)
    {
        var cells = new HashSet<ZCoordinate>();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                if (map.GetCell(x, y) is not { } cell)
                    continue;
                if (cell.Get(layer, ZCellShape.CENTER) is { } cover && ZTargetHelper.GetTarget(cover.name) == target)
                    cells.Add(cell.coordinate);
                if (cell.piece?.group != jar)
                    continue;
                foreach (var direction in ALL_DIRS_BOX)
                {
                    var co = cell.coordinate + direction;
                    // The level editor keeps gaps as cells with a marker.
                    if (map.IsInside(co) && !map.IsAirCell(co) && map.GetTopElement(co)?.name != ZElementName.AIR)
                        cells.Add(co);
                }
            }
        }
        return cells.Count;
    }
}
