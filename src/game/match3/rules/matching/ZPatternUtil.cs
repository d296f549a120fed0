namespace ZMatch3;

public static class ZPatternUtil
{
    public static ZErasePattern? FindOneErasePattern(ZEraseMap map, ZEraseElement[]? eleBase) => throw new NotImplementedException();
    public static ZErasePattern? FindEasyPattern(ZEraseMap map, ZCoordinate co) => throw new NotImplementedException();
    public static bool isExploreBlocked(ZCoordinate center, ZCoordinate checkPoint, ZEraseMap map) => throw new NotImplementedException();
}
