namespace ZMatch3;

/// <summary>
/// Hands messages to elements. What an element does with a message is data: a row of the message table for each
/// group, a column for each kind of message. Reactions only fill the response; they never change the board.
/// </summary>
public static partial class ZMsgUtil
{
    public const string TRUE = "true";
    public const string GP_IGNORE = "ignore";
    public const string GP_NOTIFY_NEIGHBOR = "_notify_neighbor";
    public const string GP_NOTIFY_OTHER_LEVEL = "_notify_other_level";

    /// <summary>A reaction of an element to a message.</summary>
    public delegate void ZMsgAction(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp);

    /// <summary>The cell of the message table; none when the group has no row.</summary>
    public static string? GetMsgAction(ZEraseElement e, string msg) => ZReactionTable.Current.Get(e.group, Column(msg)).text;

    public static ZEraseMsgHandleType MsgHandleType(ZEraseElement e, string msg, int color) => MsgHandleType(e, Column(msg), color);

    /// <summary>The same for callers that ask many elements: <paramref name="column"/> is <see cref="Column"/> of the message.</summary>
    public static ZEraseMsgHandleType MsgHandleType(ZEraseElement e, int column, int color)
    {
        var type = ZReactionTable.Current.Get(e.group, column).type;
        return type == ZEraseMsgHandleType.DEAL && !e.CanHandleMsgExt(ZReactionTable.Columns[column], color)
            ? ZEraseMsgHandleType.IGNORE
            : type;
    }

    /// <summary>The number of a kind of message in the message table.</summary>
    public static int Column(string msg) => ZGameTools.GetMsgEnumByString(msg);

    /// <summary>The elements that take such a message pass it on to their neighbours.</summary>
    public static bool ShouldNotifyNeighbor(string msg) => ZReactionTable.Current.NotifiesNeighbor(Column(msg));

    /// <summary>The elements that take such a message pass it on to the other layers of their cell.</summary>
    public static bool ShouldNotifyOtherLv(string msg) => ZReactionTable.Current.NotifiesOtherLayers(Column(msg));

    /// <summary>Delivers a message to one element, which reacts once to each wave.</summary>
    public static ZEraseMsgResponse SendMsg(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow flow, ZEraseMsgResponse rsp)
    {
        var reaction = ZReactionTable.Current.Get(e.group, ptr.column);
        if (reaction.type != ZEraseMsgHandleType.DEAL || !e.HandleMsg(ptr.group_id))
            return rsp;
        if (reaction.action is not null)
            reaction.action(e, ptr, flow, rsp);
        else
            Log.Error($"No msg action: {reaction.text}, group: {e.group}");
        return rsp;
    }
}
