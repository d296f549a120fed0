namespace ZMatch3;

/// <summary>
/// Builds the messages of the rules. Operations that build a whole wave lend the result: it stands until the next
/// wave is built, so hand it to a response at once.
/// </summary>
public static partial class ZPatternHelper
{
    /// <summary>A number for a new wave. All messages of one wave share it, so that an element reacts once.</summary>
    public static uint GetUniqueId() => ++ZRulesPerThread.Current.messageGroup;

    /// <summary>The number given out last.</summary>
    public static uint GetCurrentId() => ZRulesPerThread.Current.messageGroup;

    /// <summary>A new board begins.</summary>
    public static void Reset()
    {
        var own = ZRulesPerThread.Current;
        own.messageGroup = 0;
        own.nextRocketTargetTick = 0;
    }

    /// <summary>A message to several cells; without a wave.</summary>
    public static ZEraseMsg CreateEraseMsg(string msg, ReadOnlySpan<ZCoordinate> elements, uint segDelay, uint segCount)
    {
        var message = ZErasePool.Instance.Get<ZEraseMsg>();
        message.msg = msg;
        message.SetCells(elements);
        message.segDelay = segDelay;
        message.segCount = segCount;
        return message;
    }

    /// <summary>A message to one cell.</summary>
    public static ZEraseMsg CreateEraseMsg(string msg, ZCoordinate co, uint segDelay = 0, uint segCount = 0, uint groupId = 0)
    {
        var message = CreateEraseMsg(msg, [co], segDelay, segCount);
        message.group_id = groupId;
        return message;
    }

    /// <summary>Keeps whatever stands in the cell out of matches for a while.</summary>
    public static ZEraseMsg HoldElementMsg(ZCoordinate co, uint segCount) => CreateEraseMsg(ZEraseDefine.MSG_EMPTY, co, 0, segCount);

    /// <summary>Tells the other layers of a cell that one of them took a message.</summary>
    public static ZEraseMsg SameLevelPattern(ZCoordinate co, uint msgGroupId)
    {
        var msg = CreateEraseMsg(ZEraseDefine.MSG_OTHER_LEVEL_NOTIFY, co, groupId: msgGroupId);
        msg.center = co;
        return msg;
    }

    /// <summary>Tells the cells beside a match of its colour. Some may lie off the board.</summary>
    public static ZEraseMsg NeighborPattern(HashSet<ZCoordinate> cos, uint msgGroupId, int color)
    {
        var msg = ZErasePool.Instance.Get<ZEraseMsg>();
        msg.msg = ZEraseDefine.MSG_NEIGHBOR_NOTIFY;
        msg.SetCells(cos);
        msg.group_id = msgGroupId;
        msg.color = color;
        return msg;
    }

    /// <summary>The cell of one of the elements has jam.</summary>
    public static bool HasJamsInElements(ZEraseMap map, params ReadOnlySpan<ZEraseElement> elements)
    {
        foreach (var e in elements)
        {
            if (HasJam(map, e.coordinate))
                return true;
        }
        return false;
    }

    private static bool HasJam(ZEraseMap map, ZCoordinate co) => map.GetCell(co)?.hasJam ?? false;
}
