/*
 * Maps a kind to the class that holds its state: one switch picks a subclass where a kind needs
 * one and a plain ZEraseElement otherwise. The parameter is passed on unread; for a DISH, one that
 * is no number gives MAX_DISH_COUNT eggs.
 */
namespace ZMatch3;

/// <summary>
/// A kind with a class of its own needs an arm here, or it becomes a plain element without that
/// class's state.
/// </summary>
public static class ZEraseElementFactory
{
    /// <summary>A new element of the class that its kind needs.</summary>
    public static ZEraseElement Create(ZElementName name, string? param, ZCellShape shape) => name switch
    {
        >= ZElementName.ENERGYBOMB_A and <= ZElementName.ENERGYBOMB_F => new ZEraseEnergyBombElement(name, param, shape),
        ZElementName.DISH => new ZEraseDishElement(name, param, shape),
        ZElementName.RAINBOW_CAKE => new ZEraseRainbowCakeElement(name, param, shape),
        ZElementName.SHELL1 or ZElementName.SHELL2 or ZElementName.SHELL3 => new ZEraseShellElement(name, param, shape),
        ZElementName.COLOR_BOX1 or ZElementName.COLOR_BOX2 or ZElementName.COLOR_BOX3 => new ZEraseColorBoxElement(name, param, shape),
        ZElementName.FLAP => new ZEraseFlapElement(name, param, shape),
        ZElementName.ROPE_HEAD1 or ZElementName.ROPE_HEAD2 or ZElementName.ROPE_BODY => new ZEraseRopeElement(name, param, shape),
        ZElementName.MOUSE_HOLE => new ZEraseMouseHoleElement(name, param, shape),
        ZElementName.GADFLY_1 or ZElementName.GADFLY_4 => new ZEraseGadflyElement(name, param, shape),
        _ => new ZEraseElement(name, param, shape),
    };
}
