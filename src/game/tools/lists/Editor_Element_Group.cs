namespace ZMatch3Editor;

/// <summary>The families of pieces that the level editor paints.</summary>
public enum Editor_Element_Group
{
    Cell,
    Normal,
    Booster,
    EnergyBomb,
    Collection,
    Stone,
    Statue,
    Bulb,
    Hanoi,
    RainBowCake,
    GiftBox,
    JamBag,
    JewelryBox,
    Shell,
    ColorBox,
    SpreadSandJar,
    Dish,
    MouseHole,
    Gadfly,
    Other,
}
