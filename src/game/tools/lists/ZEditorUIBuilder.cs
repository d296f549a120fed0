/*
 * Makes the palettes from which the level editor picks pieces: lists whose rows pair a caption
 * with an id. BuildObjectMenu lists the families, and the other builders list the pieces, colours
 * or layers to choose from. Nearly all of them pass their rows to Menu, which leaves each row
 * unticked and its value empty. The colour list then ticks a row, and the rope list is filled by
 * hand because its heads carry a value. Nothing is kept between calls.
 */
namespace ZMatch3Editor;

/// <summary>The palettes of the level editor. Each call makes a new list, so that panels can change theirs.</summary>
public static partial class ZEditorUIBuilder
{
    /// <summary>
    /// Copies the rows in the order given, so a row's index is its place in the call. The target
    /// lists use it too. Moving a row changes what a stored index means, while its id stays the
    /// same.
    /// </summary>
    private static GuiList<T> Menu<T>(params ReadOnlySpan<(string Name, T Id)> rows)
    {
        // currentIndex starts at 0, so GetId() on an untouched list gives the first row, such as
        // NULL for the cell palette. With no rows at all, GetId() would throw.
        var list = new GuiList<T>();
        foreach (var (name, id) in rows)
            list.Add(name, id, false, "");
        return list;
    }

    /// <summary>
    /// Lists each family once, but not in the order of the enum: row 5 is Statue, while the enum's
    /// value 5 is Stone. Take the family from GetId, never by casting the index. A family added to
    /// the enum stays out of the menu until it gets a row here.
    /// </summary>
    public static GuiList<Editor_Element_Group> BuildObjectMenu() => Menu(
        ("Cell", Editor_Element_Group.Cell), ("Colours", Editor_Element_Group.Normal), ("Specials", Editor_Element_Group.Booster),
        ("Colour bombs", Editor_Element_Group.EnergyBomb), ("Collectables", Editor_Element_Group.Collection),
        ("Statue", Editor_Element_Group.Statue), ("Bush", Editor_Element_Group.Hanoi), ("Shell", Editor_Element_Group.JewelryBox),
        ("Nest", Editor_Element_Group.Dish), ("Mouse", Editor_Element_Group.MouseHole), ("Strawberry", Editor_Element_Group.Gadfly),
        ("Rock", Editor_Element_Group.Stone), ("Bulb", Editor_Element_Group.Bulb), ("Towels", Editor_Element_Group.RainBowCake),
        ("Gift box", Editor_Element_Group.GiftBox), ("Jam bag", Editor_Element_Group.JamBag), ("Layered shell", Editor_Element_Group.Shell),
        ("Coloured plank", Editor_Element_Group.ColorBox), ("Sand jar", Editor_Element_Group.SpreadSandJar), ("Other", Editor_Element_Group.Other));

    /// <summary>
    /// EMPTY is an ordinary choice here; in the palettes that end in "Delete" the same id stands
    /// behind that row.
    /// </summary>
    public static GuiList<ZElementName> BuildObjectCellMenu() => Menu(
        ("No cell", ZElementName.NULL), ("Air", ZElementName.AIR), ("Empty", ZElementName.EMPTY), ("Random", ZElementName.RANDOM));

    public static GuiList<ZElementName> BuildObjectNormalMenu() => Menu(
        ("Blue A", ZElementName.NORMAL_A), ("Yellow B", ZElementName.NORMAL_B), ("White C", ZElementName.NORMAL_C),
        ("Green D", ZElementName.NORMAL_D), ("Red E", ZElementName.NORMAL_E), ("Purple F", ZElementName.NORMAL_F));

    public static GuiList<ZElementName> BuildObjectBoosterMenu() => Menu(
        ("Line H", ZElementName.LINE_H), ("Line V", ZElementName.LINE_V), ("Bomb", ZElementName.BOMB),
        ("Colour clear", ZElementName.COLOR_ERASE), ("Missile", ZElementName.SQUARE_ERASE));

    public static GuiList<ZElementName> BuildObjectEnergyBombMenu() => Menu(
        ("Blue bomb", ZElementName.ENERGYBOMB_A), ("Yellow bomb", ZElementName.ENERGYBOMB_B), ("White bomb", ZElementName.ENERGYBOMB_C),
        ("Green bomb", ZElementName.ENERGYBOMB_D), ("Red bomb", ZElementName.ENERGYBOMB_E), ("Purple bomb", ZElementName.ENERGYBOMB_F));

    /// <summary>
    /// The three animals come first, then two rows for each den, open before closed. Den 2, for
    /// instance, has rows 5 and 6.
    /// </summary>
    public static GuiList<ZElementName> BuildObjectCollectionMenu() => Menu(
        ("Animal 1", ZElementName.COLLECTION1), ("Animal 2", ZElementName.COLLECTION2), ("Animal 3", ZElementName.COLLECTION3),
        ("Den 1 open", ZElementName.COLLECTION1_GEN1), ("Den 1 closed", ZElementName.COLLECTION1_GEN2),
        ("Den 2 open", ZElementName.COLLECTION2_GEN1), ("Den 2 closed", ZElementName.COLLECTION2_GEN2),
        ("Den 3 open", ZElementName.COLLECTION3_GEN1), ("Den 3 closed", ZElementName.COLLECTION3_GEN2));

    public static GuiList<ZElementName> BuildObjectStoneMenu() => Menu(("Rock 1", ZElementName.STONE_L1), ("Rock 2", ZElementName.STONE_L2));

    public static GuiList<ZElementName> BuildObjectStatueMenu() => Menu(
        ("Statue 1", ZElementName.STATUE_1), ("Statue 2", ZElementName.STATUE_2), ("Statue 3", ZElementName.STATUE_3));

    public static GuiList<ZElementName> BuildObjectBulbMenu() => Menu(("Bulb 1", ZElementName.BULB_1), ("Bulb 2", ZElementName.BULB_2));

    public static GuiList<ZElementName> BuildObjectHanoiMenu() => Menu(
        ("Bush 1", ZElementName.HANOI_L1), ("Bush 2", ZElementName.HANOI_L2), ("Bush 3", ZElementName.HANOI_L3));

    /// <summary>Tick boxes for the towels of a cake.</summary>
    public static GuiList<ZElementName> BuildObjectRainbowCakeMenu() => Menu(
        ("Blue", ZElementName.NORMAL_A), ("Yellow", ZElementName.NORMAL_B), ("White", ZElementName.NORMAL_C),
        ("Green", ZElementName.NORMAL_D), ("Red", ZElementName.NORMAL_E), ("Purple", ZElementName.NORMAL_F));

    public static GuiList<ZElementName> BuildObjectGiftBoxMenu() => Menu(
        ("Gift box 1", ZElementName.GIFT_BOX1), ("Gift box 2", ZElementName.GIFT_BOX2), ("Gift box 3", ZElementName.GIFT_BOX3));

    public static GuiList<ZElementName> BuildObjectJamBagMenu() => Menu(
        ("Jam bag 1", ZElementName.JAM_BAG1), ("Jam bag 2", ZElementName.JAM_BAG2), ("Jam bag 3", ZElementName.JAM_BAG3));

    /// <summary>
    /// The ids jump from GADFLY_1 to GADFLY_4, so the second one can't be had by adding the row
    /// index to the first.
    /// </summary>
    public static GuiList<ZElementName> BuildGadflyMenu() => Menu(("Strawberry", ZElementName.GADFLY_1), ("Strawberry tree", ZElementName.GADFLY_4));

    public static GuiList<ZElementName> BuildObjectOtherMenu() => Menu(
        ("Fish", ZElementName.DIAMOND), ("Snail shell", ZElementName.TIRE), ("Stone", ZElementName.BALLOON), ("Coin", ZElementName.COIN),
        ("Pond", ZElementName.BREAD_MACHINE), ("Honey jar", ZElementName.HONEY_JAR), ("Feather", ZElementName.BALL),
        ("Snail shell 2", ZElementName.TIRE_L2), ("Cracker", ZElementName.MATCH_BOMB), ("Ice maker", ZElementName.ICEBERG),
        ("Bubble machine", ZElementName.BUBBLE_MACHINE));

    public static GuiList<ZElementName> BuildObjectJewelryBoxMenu() => Menu(
        ("Shell open", ZElementName.JEWELRY_BOX1), ("Shell closed", ZElementName.JEWELRY_BOX2), ("Delete", ZElementName.EMPTY));

    public static GuiList<ZElementName> BuildObjectShellMenu() => Menu(
        ("Shell 1", ZElementName.SHELL1), ("Shell 2", ZElementName.SHELL2), ("Shell 3", ZElementName.SHELL3), ("Delete", ZElementName.EMPTY));

    /// <summary>
    /// These ids tell the planks apart by number only; the colour comes from the separate list of
    /// BuildObjectColorMenu.
    /// </summary>
    public static GuiList<ZElementName> BuildObjectColorBoxMenu() => Menu(
        ("Coloured plank 1", ZElementName.COLOR_BOX1), ("Coloured plank 2", ZElementName.COLOR_BOX2),
        ("Coloured plank 3", ZElementName.COLOR_BOX3), ("Delete", ZElementName.EMPTY));

    /// <summary>Tick marks for the colour of a plank; the last ticked row counts.</summary>
    public static GuiList<int> BuildObjectColorMenu()
    {
        // The ids count from 1 and the rows from 0: Green is row 3 with id 4. The rope heads
        // number the same colours alike, but as text.
        var list = Menu(("Blue", 1), ("Yellow", 2), ("White", 3), ("Green", 4), ("Red", 5), ("Purple", 6));
        // One row must start ticked, or there would be no last ticked row to take the colour from.
        // Blue gives way to any later tick: with Blue and Red both ticked, Red counts, which is 5.
        list.GetItem(0).selected = true;
        return list;
    }

    public static GuiList<ZElementName> BuildObjectSpreadSandJarMenu() => Menu(
        ("Sand jar 1", ZElementName.SPREAD_SAND_JAR1), ("Sand jar 2", ZElementName.SPREAD_SAND_JAR2));

    public static GuiList<ZElementName> BuildObjectDishMenu() => Menu(("Nest", ZElementName.DISH));

    public static GuiList<ZElementName> BuildCirrusMenu() => Menu(
        ("Vine 1", ZElementName.CIRRUS_L1), ("Vine 2", ZElementName.CIRRUS_L2), ("Vine 3", ZElementName.CIRRUS_L3), ("Delete", ZElementName.EMPTY));

    /// <summary>
    /// Captions and ids part ways here: "Ice" stands for the SAND ids and "Sand" for SPREAD_SAND.
    /// The ICE ids are the "Ice cube" rows of BuildIceMenu.
    /// </summary>
    public static GuiList<ZElementName> BuildSandMenu() => Menu(
        ("Ice 1", ZElementName.SAND_L1), ("Ice 2", ZElementName.SAND_L2), ("Ice 3", ZElementName.SAND_L3), ("Jam", ZElementName.JAM),
        ("Sand", ZElementName.SPREAD_SAND), ("Delete", ZElementName.EMPTY));

    /// <summary>
    /// Honey takes row 0, so the index of each jelly row equals its number.
    /// </summary>
    public static GuiList<ZElementName> BuildJellyMenu() => Menu(
        ("Honey", ZElementName.HONEY), ("Jelly 1", ZElementName.JELLY_L1), ("Jelly 2", ZElementName.JELLY_L2), ("Jelly 3", ZElementName.JELLY_L3),
        ("Delete", ZElementName.EMPTY));

    public static GuiList<ZElementName> BuildWoodMenu() => Menu(
        ("Wood 1", ZElementName.WOOD_1), ("Wood 2", ZElementName.WOOD_2), ("Wood 3", ZElementName.WOOD_3), ("Wood 4", ZElementName.WOOD_4),
        ("Delete", ZElementName.EMPTY));

    public static GuiList<ZElementName> BuildIceMenu() => Menu(
        ("Ice cube 1", ZElementName.ICE_1), ("Ice cube 2", ZElementName.ICE_2), ("Delete", ZElementName.EMPTY));

    public static GuiList<ZElementName> BuildBubbleMenu() => Menu(("Bubble", ZElementName.BUBBLE), ("Delete", ZElementName.EMPTY));

    /// <summary>The two faces of a flap are told apart by their row.</summary>
    public static GuiList<ZElementName> BuildFlapMenu() => Menu(
        ("Flap front", ZElementName.FLAP), ("Flap back", ZElementName.FLAP), ("Delete", ZElementName.EMPTY));

    /// <summary>The value is the rope's colour.</summary>
    public static GuiList<ZElementName> BuildRopeMenu()
    {
        // Filled row by row, since Menu would leave the values of the rope heads empty.
        var list = new GuiList<ZElementName>();
        // The order of these four steps fixes the rows: 0 to 5 are the first heads, 6 the body, 7
        // to 12 the second heads and 13 "Delete". Six rows share each head's id, so the id alone
        // doesn't give the colour; read the value of the row as well. Row 9 is the third of the
        // second heads: White, with value "3".
        AddLocks(ZElementName.ROPE_HEAD1, "rope head 1");
        // The body has no colour and its value is empty, as is that of "Delete", so code that
        // reads the value as a number must leave both rows out.
        list.Add("Rope body", ZElementName.ROPE_BODY, false, "");
        AddLocks(ZElementName.ROPE_HEAD2, "rope head 2");
        list.Add("Delete", ZElementName.EMPTY, false, "");
        return list;

        // Adds to the list of the enclosing method, one row per colour, all with the same id.
        void AddLocks(ZElementName lockKind, string name)
        {
            // The place in this array sets the colour's number, so the order must stay that of
            // BuildObjectColorMenu.
            string[] colours = ["Blue", "Yellow", "White", "Green", "Red", "Purple"];
            for (var i = 0; i < colours.Length; i++)
                list.Add($"{colours[i]} {name}", lockKind, false, (i + 1).ToString());
        }
    }
}
