/*
 * Draws one cell of a rope from a main cord, lying or upright, and short cords to the right and to
 * the top. The cords to the left and bottom are left to those neighbours, whose own right and top
 * cords reach here. UpdateRopeView therefore has to run again on a cell when a neighbour changes;
 * it asks IsConnect for each side. SetColor shows the lock on a head, and DoErase clears the cell.
 */
namespace ZMatch3;

/// <summary>A cell of a rope: cord to its neighbours, and the lock on the rope's end.</summary>
public sealed class ZEraseRopeView : ZEraseElementView
{
    private const float ERASE_TIME = 1;

    private ZTemplateOrders? _setOrder;

    /// <summary>The cord across the cell, lying.</summary>
    [Authored] public SceneObject main_h { get; set; } = null!;

    /// <summary>The same, upright.</summary>
    [Authored] public SceneObject main_v { get; set; } = null!;
    [Authored] public SceneObject rightGo { get; set; } = null!;
    [Authored] public SceneObject topGo { get; set; } = null!;

    /// <summary>One lock a colour, each with the iron that holds it closed.</summary>
    [Authored] public SceneObject[] ropeheads { get; set; } = [];
    [Authored] public ClipPlayer ropeAnimation { get; set; } = null!;
    [Authored] public ClipPlayer ropeHeadAnimation { get; set; } = null!;
    [Authored] public ParticleView rightFx { get; set; } = null!;
    [Authored] public ParticleView topFx { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        _setOrder ??= new(Object.Below<Renderer>(inactive: true));
        _setOrder.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
        UpdateRopeView(element, true);
    }

    /// <summary>Ties the cell to the neighbours that hang on the same rope. A cord that has gone bursts.</summary>
    public void UpdateRopeView(ZEraseElement element, bool isInit)
    {
        if (element is not ZEraseRopeElement rope)
            return;
        var right = IsConnect(rope, rope.right);
        var top = IsConnect(rope, rope.top);
        // Compares with what is still shown, so it must come before the cords are switched below.
        // At the start that is only the state of the template or of an earlier use, and nothing
        // may burst.
        if (!isInit && rightGo.Active && !right)
            PlayParticles(rightFx);
        if (!isInit && topGo.Active && !top)
            PlayParticles(topFx);
        rightGo.Active = right;
        topGo.Active = top;

        // Lying wins at a corner: a cell tied to the right and the top shows main_h. With no
        // neighbour left, the main cord stays as it was.
        var lies = right || IsConnect(rope, rope.left);
        if (lies || top || IsConnect(rope, rope.bottom))
        {
            main_h.Active = lies;
            main_v.Active = !lies;
        }
        if (isInit)
            SetColor(rope.ropeColor, rope.group == ZElementGroup.ROPE_HEAD);
    }

    /// <summary>
    /// A cell can belong to several ropes, so each rope here is looked up in the neighbour, and one
    /// tie is enough.
    /// </summary>
    public bool IsConnect(ZEraseRopeElement ele, ZEraseRopeElement? neighbour)
    {
        if (neighbour is null)
            return false;
        foreach (var (index, here) in ele.ropeCellInfos)
        {
            if (neighbour.ropeCellInfos.TryGetValue(index, out var there))
            {
                // On a shared rope, only successive cells are tied: 4 and 5 are, 4 and 7 lying
                // side by side in a bend are not. First and end also meet, which closes a ring.
                if (Math.Abs(here.ropeCellIndex - there.ropeCellIndex) == 1 || (here.isEnd && there.isFirst) || (here.isFirst && there.isEnd))
                    return true;
            }
            else if ((here.isFirst || here.isEnd) && IsEndOfAny(neighbour))
            {
                // The neighbour isn't on this rope, but two different ropes are joined where an
                // end of one touches an end of another.
                return true;
            }
        }
        return false;
    }

    private static bool IsEndOfAny(ZEraseRopeElement rope)
    {
        foreach (var cell in rope.ropeCellInfos.Values)
        {
            if (cell.isFirst || cell.isEnd)
                return true;
        }
        return false;
    }

    public void SetColor(int color, bool isHead)
    {
        for (var i = 0; i < ropeheads.Length; i++)
        {
            // Colours count from 1, so a head of colour 3 shows ropeheads[2]; a cell that is no
            // head shows no lock.
            ropeheads[i].Active = isHead && i + 1 == color;
            // The iron is there at level 2 only, and a lock without such a node is left alone. The
            // level comes from the bound element, so the view must be bound first.
            if (ropeheads[i].Active && ropeheads[i].Node.Find("iron") is { } iron)
                iron.Object.Active = element.level == 2;
        }
    }

    /// <summary>The whole cell bursts; answers the seconds that it takes.</summary>
    public float DoErase()
    {
        // Only cords that are showing burst, so this has to be asked before they are switched off.
        if (rightGo.Active)
            PlayParticles(rightFx);
        if (topGo.Active)
            PlayParticles(topFx);
        rightGo.Active = topGo.Active = main_h.Active = main_v.Active = false;
        foreach (var head in ropeheads)
            head.Active = false;
        // Nothing waits here: the cell is already bare, and the second is for the caller to let
        // pass.
        return ERASE_TIME;
    }

    public void PlayClick()
    {
        ropeAnimation.Play("Rope_right_top_click");
        if (element.group == ZElementGroup.ROPE_HEAD)
            ropeHeadAnimation.Play("Rope_Lock_click");
    }
}
