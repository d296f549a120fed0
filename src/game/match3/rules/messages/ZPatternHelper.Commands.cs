using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>The messages of matches, of the player's taps and boosters, and of the bonus time.</summary>
public static partial class ZPatternHelper
{
    /// <summary>A message for each pattern, followed by its jam when it spreads any.</summary>
    /// <param name="into">Takes the messages; a new list when none is given.</param>
    public static List<ZEraseMsg> PatternMsgs(ZEraseMap map, List<ZErasePattern>? patterns, List<ZEraseMsg>? into = null)
    {
        into ??= [];
        if (patterns is not null)
        {
            foreach (var pattern in patterns)
            {
                CombineErasePattern(pattern, into);
                AddMatchJamPattern(map, pattern, into);
            }
        }
        return into;
    }

    public static void CombineErasePattern(ZErasePattern pt, List<ZEraseMsg> msgs)
    {
        var msg = CreateEraseMsg(ZEraseDefine.MsgFromPattern(pt.name), pt.elements, 0, Timing.Combine_Special_Seg);
        msg.group_id = GetUniqueId();
        msg.name = pt.name;
        msg.center = pt.center;
        msgs.Add(msg);
    }

    /// <summary>A match that touches jam lays it under all its pieces, if the first jam cell holds a piece that is free to match.</summary>
    public static void AddMatchJamPattern(ZEraseMap map, ZErasePattern pt, List<ZEraseMsg> msgs)
    {
        if (pt.name == PatternName.NONE)
            return;
        foreach (var co in pt.elements)
        {
            if (map.GetCell(co) is not { hasJam: true } cell)
                continue;
            if (cell.MsgTarget(ZEraseDefine.MsgFromPattern(pt.name), 0)?.group is not (ZElementGroup.NORMAL or ZElementGroup.MATCH_BOMB))
                return;
            var cells = ZCellLists.Take();
            foreach (var c in pt.elements)
            {
                if (map.IsInside(c))
                    cells.Add(c);
            }
            msgs.Add(CreateJamPattern(CollectionsMarshal.AsSpan(cells), pt.center, 0));
            ZCellLists.Give(cells);
            return;
        }
    }

    public static ZEraseMsg CreateJamPattern(ReadOnlySpan<ZCoordinate> cos, ZCoordinate center, uint delay) =>
        SquareCombPattern(cos, center, ZEraseDefine.MSG_CREATE_JAM, delay);

    /// <summary>Jam over a whole area, when the swap or the centre has any; else none.</summary>
    public static ZEraseMsg? CreateJamArea(ZEraseMap map, ZCoordinate center, uint delay, List<ZCoordinate> area, bool hasJam) =>
        area.Count > 0 && (hasJam || HasJam(map, center)) ? CreateJamPattern(CollectionsMarshal.AsSpan(area), center, delay) : null;

    /// <summary>A message of any kind with a centre; to the centre alone when no cells are given.</summary>
    public static ZEraseMsg SquareCombPattern(ReadOnlySpan<ZCoordinate> cos, ZCoordinate center, string msg, uint delay)
    {
        var message = cos.IsEmpty ? CreateEraseMsg(msg, center, delay) : CreateEraseMsg(msg, cos, delay, 0);
        message.center = center;
        return message;
    }

    public static ZEraseMsg DoubleTapPattern(ZCoordinate c)
    {
        var msg = SquareCombPattern([c], c, ZEraseDefine.MSG_DOUBLE_TAP, 0);
        msg.group_id = GetUniqueId();
        return msg;
    }

    public static ZEraseMsg SpadeTapPattern(ZCoordinate c, uint delay) => SquareCombPattern([c], c, ZEraseDefine.MSG_SPADE_TAP, delay);
    public static ZEraseMsg BoomSetTapPattern(ZCoordinate c) => SquareCombPattern([c], c, ZEraseDefine.MSG_BOOMSET_TAP, 0);
    public static ZEraseMsg SpadeItemNormalPattern(ZCoordinate c, uint delay) => CreateEraseMsg(ZEraseDefine.MSG_SPADE_ITEM_NORMAL, c, delay);
    public static ZEraseMsg BonusTime(params ReadOnlySpan<ZCoordinate> cos) => CreateEraseMsg(ZEraseDefine.MSG_BONUS_TIME, cos, 0, 0);

    /// <summary>Carries a swap to the reaction of its special piece; never delivered to a cell.</summary>
    public static ZEraseMsg SwapPattern(ZEraseMap map, ZEraseElement from, ZEraseElement to)
    {
        var special = ZEraseDefine.IsSpecialElement(from.group) ? from : to;
        var msg = CreateEraseMsg(ZEraseDefine.MSG_SWAP, special.coordinate);
        msg.hasJam = HasJamsInElements(map, from, to);
        return msg;
    }

    /// <summary>The energy bomb that an erased piece charges, if any. It is charged here and now; the message only tells it.</summary>
    public static ZEraseMsg? EnergyBomb(ZEraseMap map, ZEraseElement e)
    {
        var bomb = ZMapPickUtil.EnergyBomb(map, e);
        if (bomb is null)
            return null;
        bomb.energy--;
        return CreateEraseMsg(ZEraseDefine.MSG_ENERGY_BOMB, bomb.coordinate);
    }

    private static ZSegmentConfig Timing => ZEraseConfig.segConfig;
}
