namespace ZMatch3Editor;

/// <summary>Drop lists and level targets.</summary>
public static partial class ZEditorUIBuilder
{
    /// <summary>What a new drop list offers: the six colours drop, the rest waits for a weight.</summary>
    public static List<DropCfgItem> BuildDropCfg() =>
    [
        new("Blue", ZElementName.NORMAL_A, "1"),
        new("Yellow", ZElementName.NORMAL_B, "1"),
        new("White", ZElementName.NORMAL_C, "1"),
        new("Green", ZElementName.NORMAL_D, "1"),
        new("Red", ZElementName.NORMAL_E, "1"),
        new("Purple", ZElementName.NORMAL_F, "1"),
        new("Blue bomb", ZElementName.ENERGYBOMB_A, "0"),
        new("Yellow bomb", ZElementName.ENERGYBOMB_B, "0"),
        new("White bomb", ZElementName.ENERGYBOMB_C, "0"),
        new("Green bomb", ZElementName.ENERGYBOMB_D, "0"),
        new("Red bomb", ZElementName.ENERGYBOMB_E, "0"),
        new("Purple bomb", ZElementName.ENERGYBOMB_F, "0"),
        new("Line H", ZElementName.LINE_H, "0"),
        new("Line V", ZElementName.LINE_V, "0"),
        new("Bomb", ZElementName.BOMB, "0"),
        new("Colour clear", ZElementName.COLOR_ERASE, "0"),
        new("Missile", ZElementName.SQUARE_ERASE, "0"),
        new("Coin", ZElementName.COIN, "0"),
        new("Stone", ZElementName.BALLOON, "0"),
        new("Bush 1", ZElementName.HANOI_L1, "0"),
        new("Bush 2", ZElementName.HANOI_L2, "0"),
        new("Bush 3", ZElementName.HANOI_L3, "0"),
        new("Feather", ZElementName.BALL, "0"),
        new("Snail shell", ZElementName.TIRE, "0"),
        new("Shell closed", ZElementName.JEWELRY_BOX2, "0"),
        new("Snail shell 2", ZElementName.TIRE_L2, "0"),
        new("Cracker", ZElementName.MATCH_BOMB, "0"),
        new("Jam bag 1", ZElementName.JAM_BAG1, "0"),
        new("Jam bag 2", ZElementName.JAM_BAG2, "0"),
        new("Jam bag 3", ZElementName.JAM_BAG3, "0"),
        new("Jelly 1, %", ZElementName.JELLY_L1, "0"),
        new("Jelly 2, %", ZElementName.JELLY_L2, "0"),
        new("Jelly 3, %", ZElementName.JELLY_L3, "0"),
    ];

    public static List<DropCfgItem> BuildSpecialDropCfg() => BuildDropCfg();
    public static List<DropCfgItem> BuildMagicBoxDropCfg() => BuildDropCfg();

    /// <summary>The value is the count that the editor proposes.</summary>
    public static GuiList<ZLvTarget> BuildNormalTarget()
    {
        var list = Menu(
            ("Blue", ZLvTarget.NORMAL_A), ("Yellow", ZLvTarget.NORMAL_B), ("White", ZLvTarget.NORMAL_C),
            ("Green", ZLvTarget.NORMAL_D), ("Red", ZLvTarget.NORMAL_E), ("Purple", ZLvTarget.NORMAL_F));
        for (var i = 0; i < 2; i++)
        {
            list.GetItem(i).selected = true;
            list.GetItem(i).value = "10";
        }
        return list;
    }

    /// <summary>Targets that the designer may count by hand; "auto" counts them on the board.</summary>
    public static GuiList<ZLvTarget> BuildSpecificCountTarget()
    {
        var list = Menu(
            ("Bubble", ZLvTarget.BUBBLE), ("Bush", ZLvTarget.HANOI), ("Honey", ZLvTarget.HONEY), ("Wood", ZLvTarget.WOOD), ("Mouse", ZLvTarget.MOUSE));
        foreach (var item in list.items)
            item.value = item.id == ZLvTarget.MOUSE ? "10" : "auto";
        return list;
    }

    /// <summary>Targets that are always counted on the board.</summary>
    public static GuiList<ZLvTarget> BuildSpecialTarget() => Menu(
        ("Fish", ZLvTarget.DIAMOND), ("Jam", ZLvTarget.JAM), ("Stone", ZLvTarget.BALLOON), ("Coin", ZLvTarget.COIN),
        ("Snail shell", ZLvTarget.TIRE), ("Strawberry", ZLvTarget.GADFLY), ("Nest", ZLvTarget.PLANT), ("Diamond", ZLvTarget.STATUE),
        ("Shell", ZLvTarget.JEWELRY_BOX), ("Ice", ZLvTarget.SAND));

    /// <summary>The editor's own: the home screen has no place for them in its order.</summary>
    public static GuiList<ZLvTarget> BuildOtherTarget() => Menu(
        ("Sand", ZLvTarget.SPREAD_SAND), ("Bulb", ZLvTarget.BULB), ("Towel", ZLvTarget.TOWEL), ("Cracker", ZLvTarget.MATCH_BOMB),
        ("Rope head", ZLvTarget.ROPE_HEAD), ("Vine", ZLvTarget.CIRRUS), ("Jelly", ZLvTarget.JELLY), ("Rock", ZLvTarget.STONE), ("Feather", ZLvTarget.BALL));

    /// <summary>All that a level can ask for, but colours, drops of water and animals.</summary>
    public static List<GuiList<ZLvTarget>.Item> BuildCountedTargets() =>
        [.. BuildSpecificCountTarget().items, .. BuildSpecialTarget().items, .. BuildOtherTarget().items];
}
