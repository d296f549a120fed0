namespace ZMatch3;

/// <summary>What a kind or group of elements is, and the names of groups and patterns in the rule tables.</summary>
public static partial class ZEraseDefine
{
    private static readonly string[] groupNames = LowerNames<ZElementGroup>((int)ZElementGroup.COUNT);
    private static readonly string[] patternNames = LowerNames<PatternName>((int)PatternName.COUNT);

    private static string[] LowerNames<T>(int count) where T : struct, Enum
    {
        var names = new string[count];
        for (var i = 0; i < count; i++)
            names[i] = Enum.GetName(typeof(T), i)!.ToLowerInvariant();
        return names;
    }

    /// <summary>The group's row key in the rule tables.</summary>
    public static string GetGroupString(ZElementGroup group) => groupNames[(int)group];

    /// <summary>The message that a matched pattern sends.</summary>
    public static string MsgFromPattern(PatternName pattern) => patternNames[(int)pattern];

    public static bool HasCell(ZElementName name) => name is not (ZElementName.NULL or ZElementName.AIR);

    /// <summary>Kinds that a level file places as they are.</summary>
    public static bool IsFixedElement(ZElementName name) => name > ZElementName.RANDOM;

    public static bool IsNormalElement(ZElementName name) => name is >= ZElementName.NORMAL_A and <= ZElementName.NORMAL_F;
    public static bool IsSpecialElement(ZElementName name) => name is >= ZElementName.LINE_H and <= ZElementName.SQUARE_ERASE;
    public static bool IsSpecialElement(ZElementGroup group) => group is >= ZElementGroup.LINE_H and <= ZElementGroup.SQUARE_ERASE;

    /// <summary>Groups that planes like to pick.</summary>
    public static bool IsObstacleElement(ZElementGroup group) => group is ZElementGroup.COIN or ZElementGroup.CIRRUS
        or ZElementGroup.JELLY or ZElementGroup.ICE or ZElementGroup.WOOD or ZElementGroup.TIRE or ZElementGroup.HANOI
        or ZElementGroup.STONE or ZElementGroup.COLLECTION_GEN or ZElementGroup.GIFT_BOX or ZElementGroup.SHELL
        or ZElementGroup.COLOR_BOX or ZElementGroup.SPREAD_SAND_JAR or ZElementGroup.HONEY_JAR;

    /// <summary>Kinds whose making scores, not their erasure.</summary>
    public static bool IsGenGoal(ZElementName name) => name == ZElementName.JAM;

    /// <summary>The element is cleared away once the goals of the level are met.</summary>
    public static bool IsNeedClean(ZElementName name)
    {
        if (IsNormalElement(name) || name == ZElementName.DIAMOND)
            return false;
        if (name is ZElementName.CIRRUS_L1 or ZElementName.CIRRUS_L2 or ZElementName.CIRRUS_L3
            or ZElementName.ICE_1 or ZElementName.ICE_2 or ZElementName.DISH or ZElementName.HONEY_JAR)
            return true;
        return ZTargetHelper.GetTarget(name) is not (ZLvTarget.NULL or ZLvTarget.JAM or ZLvTarget.BREAD or ZLvTarget.MOUSE);
    }

    /// <summary>The sorting order of a layer's views; ground pieces lie just below the pieces.</summary>
    public static int ElementLayerToOrder(ZElementLayer layer, bool isGround) =>
        isGround && layer != ZElementLayer.SAND ? 100 - (int)layer : GetElementTopOrder() - elementLayerStep * (int)layer;

    public static int GetElementTopOrder() => 500;
}
