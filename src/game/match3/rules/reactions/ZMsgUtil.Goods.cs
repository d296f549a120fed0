namespace ZMatch3;

/// <summary>Things that give something for the goal when hit.</summary>
public static partial class ZMsgUtil
{
    /// <summary>A fish leaves.</summary>
    public static void Fish(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => resp.Erase(e)
        .BlockCell(e.coordinate, (int)Timing.DIAMOND_ERASE_MIN_BLOCK_SEG)
        .Animate(bundle.predefinedAnim.FishCollect(e, 0));

    public static void Statue(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (!LoseLayer(e, resp))
            Collect(e, ZElementName.GEM, "collect_normal", bundle, resp);
    }

    public static void JewelryBox(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (!LoseLayer(e, resp, bundle.predefinedAnim.ShellOpen))
            Collect(e, ZElementName.PEARL, "shell_collect", bundle, resp);
    }

    private static void Collect(ZEraseElement e, ZElementName item, string animation, ZEraseFlow bundle, ZEraseMsgResponse resp) => resp.Erase(e)
        .BlockCell(e.coordinate, (int)Timing.Common_Element_Erase_Seg)
        .Animate(bundle.predefinedAnim.CollectTargetAndEraseWithFx(e, item, animation, 0));

    /// <summary>A pond gives a drop with every hit and stays.</summary>
    public static void WaterPond(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => resp
        .Target(ZElementName.BREAD)
        .Animate(bundle.predefinedAnim.WaterCollect(e));

    /// <summary>A nest gives an egg with every hit and goes with the last.</summary>
    public static void Nest(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (e is not ZEraseDishElement dish)
            return;
        if (dish.dishCount-- < 2)
            resp.Erase(e);
        resp.Target(ZElementName.PLANT).Animate(bundle.predefinedAnim.NestErase(dish, 0));
    }

    /// <summary>A cake gives the towel of the match's colour; a colourless hit takes the last of those that are left.</summary>
    public static void RainBowCake(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (e is not ZEraseRainbowCakeElement cake || cake.isDone)
            return;
        var color = ptr.color;
        if (color <= 0)
        {
            var order = ZEraseDefine.GetTowelColors();
            var i = order.Length - 1;
            while (i > 0 && (cake.colors & (1 << order[i])) == 0)
                i--;
            color = order[i];
        }
        cake.colors &= ~(1 << color);
        if (cake.isDone)
            resp.Erase(e);
        resp.Target(ZElementName.TOWEL).Animate(bundle.predefinedAnim.RainBowErase(e, color, cake.isDone));
    }

    /// <summary>A gopher is caught only while it looks out.</summary>
    public static void MouseHole(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (e is not ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE } hole)
            return;
        hole.SetHoleState(ZEraseMouseHoleElement.HoleState.WAIT);
        resp.Target(ZElementName.MOUSE).Animate(bundle.predefinedAnim.MouseCollect(e));
    }

    /// <summary>A strawberry plant gives a strawberry with every hit; the last one is the plant itself.</summary>
    public static void Strawberry(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (e is not ZEraseGadflyElement plant)
            return;
        if (plant.hpCount > 1)
        {
            plant.hpCount--;
            resp.Target(ZElementName.GADFLY_1).Animate(bundle.predefinedAnim.EraseStrawberry(plant));
            return;
        }
        plant.hpCount = 0;
        resp.Erase(e)
            .HoldElement(e.coordinate, Timing.Common_Element_Hold_Seg)
            .Animate(bundle.predefinedAnim.EraseStrawberry(plant));
        foreach (var co in e.GetCoordinates())
            resp.BlockCell(co, (int)Timing.Common_Element_Erase_Seg);
    }
}
