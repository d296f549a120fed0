/*
 * Answers from one table which target a kind counts for, in which layer its pieces lie and whether
 * they fly to the counter. The table is indexed by the number of the target, so its entries must
 * stay in the order of ZLvTarget; an entry moved or left out would shift all those behind it. For
 * the question from kind to target it is turned round once, when the class is first used, so that
 * GetTarget is a single array access. Numbers outside the table get an answer too: NULL as target
 * or layer, and true for flying.
 */
namespace ZMatch3;

/// <summary>Which kinds count for a target, where its pieces lie, and what they are worth.</summary>
public static partial class ZTargetHelper
{
    // In the order of ZLvTarget: where the pieces lie, whether they fly to the counter, and the kinds that count.
    private static readonly (ZElementLayer Layer, bool Fly, ZElementName[] Kinds)[] targets =
    [
        (ZElementLayer.NULL, true, []),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_A]),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_B]),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_C]),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_D]),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_E]),
        (ZElementLayer.OBJECT, true, [ZElementName.NORMAL_F]),
        (ZElementLayer.SAND, false, [ZElementName.SAND_L1, ZElementName.SAND_L2, ZElementName.SAND_L3]),
        (ZElementLayer.SAND, false, [ZElementName.SPREAD_SAND]),
        (ZElementLayer.SAND, false, [ZElementName.JAM]),
        (ZElementLayer.OBJECT, true, [ZElementName.COLLECTION1, ZElementName.COLLECTION2, ZElementName.COLLECTION3]),
        (ZElementLayer.OBJECT, false, [ZElementName.BALLOON]),
        (ZElementLayer.OBJECT, true, [ZElementName.COIN]),
        (ZElementLayer.OBJECT, true, [ZElementName.BREAD, ZElementName.BREAD_MACHINE]),
        (ZElementLayer.OBJECT, true, [ZElementName.TIRE, ZElementName.TIRE_L2]),
        (ZElementLayer.OBJECT, true, [ZElementName.DIAMOND]),
        (ZElementLayer.OBJECT, true, [ZElementName.BULB_1, ZElementName.BULB_2]),
        (ZElementLayer.OBJECT, true, [ZElementName.PLANT]),
        (ZElementLayer.OBJECT, true, [ZElementName.TOWEL]),
        (ZElementLayer.OBJECT, true,
            [ZElementName.STATUE_1, ZElementName.STATUE_2, ZElementName.STATUE_3, ZElementName.GEM]),
        (ZElementLayer.BUBBLE, false, [ZElementName.BUBBLE]),
        (ZElementLayer.OBJECT, true, [ZElementName.JEWELRY_BOX1, ZElementName.JEWELRY_BOX2, ZElementName.PEARL]),
        (ZElementLayer.OBJECT, true, [ZElementName.MATCH_BOMB]),
        (ZElementLayer.ROPE, true, [ZElementName.ROPE_HEAD1, ZElementName.ROPE_HEAD2]),
        (ZElementLayer.CIRRUS, false, [ZElementName.CIRRUS_L1, ZElementName.CIRRUS_L2, ZElementName.CIRRUS_L3]),
        (ZElementLayer.WOOD, false, [ZElementName.WOOD_1, ZElementName.WOOD_2, ZElementName.WOOD_3, ZElementName.WOOD_4]),
        (ZElementLayer.OBJECT, false, [ZElementName.HANOI_L1, ZElementName.HANOI_L2, ZElementName.HANOI_L3]),
        (ZElementLayer.JELLY, false, [ZElementName.JELLY_L1, ZElementName.JELLY_L2, ZElementName.JELLY_L3]),
        (ZElementLayer.OBJECT, false, [ZElementName.STONE_L1, ZElementName.STONE_L2]),
        (ZElementLayer.OBJECT, true, [ZElementName.BALL]),
        (ZElementLayer.OBJECT, true, [ZElementName.MOUSE, ZElementName.MOUSE_HOLE]),
        (ZElementLayer.JELLY, false, [ZElementName.HONEY]),
        (ZElementLayer.OBJECT, true, [ZElementName.GADFLY_1, ZElementName.GADFLY_4]),
        (ZElementLayer.NULL, true, []),
    ];

    /// <summary>
    /// Must stay below the table: static fields are set in the order in which they are written, and
    /// MapKinds reads targets. Above it, targets would still be null and the class could not be
    /// used at all.
    /// </summary>
    private static readonly ZLvTarget[] targetOfKind = MapKinds();

    /// <summary>
    /// Turns the table round. NORMAL_B, for example, stands in the entry with index 2, so its place
    /// in the map gets (ZLvTarget)2.
    /// </summary>
    private static ZLvTarget[] MapKinds()
    {
        // One longer than COUNT, so that COUNT itself is a valid index. Kinds that no entry names
        // keep the value 0, the number of the first entry, which has no kinds.
        var map = new ZLvTarget[(int)ZElementName.COUNT + 1];
        for (var target = 0; target < targets.Length; target++)
        {
            // A kind can count for one target only: if two entries named it, the later one would
            // win without notice.
            foreach (var kind in targets[target].Kinds)
                map[(int)kind] = (ZLvTarget)target;
        }
        return map;
    }

    /// <summary>The target that a kind counts for; NULL for most.</summary>
    public static ZLvTarget GetTarget(ZElementName e) => (uint)e < (uint)targetOfKind.Length ? targetOfKind[(int)e] : ZLvTarget.NULL;

    /// <summary>The target of which things of the group give more when they are hit; NULL for most.</summary>
    public static ZLvTarget GetGivenTarget(ZElementGroup source) => source switch
    {
        ZElementGroup.BREAD_MACHINE => ZLvTarget.BREAD,
        ZElementGroup.DISH => ZLvTarget.PLANT,
        ZElementGroup.RAINBOW_CAKE => ZLvTarget.TOWEL,
        ZElementGroup.COLLECTION_GEN => ZLvTarget.COLLECTION,
        ZElementGroup.JAM_BAG => ZLvTarget.JAM,
        ZElementGroup.HONEY_JAR => ZLvTarget.HONEY,
        ZElementGroup.SPREAD_SAND_JAR => ZLvTarget.SPREAD_SAND,
        ZElementGroup.BUBBLE_MACHINE => ZLvTarget.BUBBLE,
        _ => ZLvTarget.NULL,
    };

    /// <summary>
    /// A target without a layer of its own, as in the first and the last entry, gives NULL just
    /// like a number outside the table, so callers can't tell the two apart.
    /// </summary>
    public static ZElementLayer GetTargetLayer(ZLvTarget t) => (uint)t < (uint)targets.Length ? targets[(int)t].Layer : ZElementLayer.NULL;

    /// <summary>An erased piece of the target flies to its counter.</summary>
    public static bool TargetNeedCollectAnim(ZLvTarget target) => (uint)target >= (uint)targets.Length || targets[(int)target].Fly;

    /// <summary>Targets that the board never runs out of.</summary>
    public static bool IsUnlimitedTarget(ZLvTarget t) => t is >= ZLvTarget.NORMAL_A and <= ZLvTarget.NORMAL_F or ZLvTarget.COIN;
}
