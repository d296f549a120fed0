namespace ZMatch3;

/// <summary>
/// What a swap leads to. The swap table names an action for the groups of the two pieces: an ordinary match, a special
/// piece set off by the swap, or two special pieces combined. When it is asked, the pieces have changed places already.
/// </summary>
public static partial class ZSwapOverUtil
{
    public const string DEFAULT_ACTION = "Default";

    /// <summary>Fills the response with the outcome.</summary>
    /// <param name="from">The piece that the player moved.</param>
    /// <param name="patterns">The matches found around both pieces.</param>
    public delegate void ZSwapAction(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp);

    private static readonly Dictionary<string, ZSwapAction> _actionMap = new()
    {
        [DEFAULT_ACTION] = Default,
        ["LineH"] = LineH,
        ["LineV"] = LineV,
        ["Bomb"] = Bomb,
        ["EraseColor"] = EraseColor,
        ["LineCross"] = LineCross,
        ["LineBomb"] = LineBomb,
        ["LineColor"] = LineColor,
        ["SuperBomb"] = SuperBomb,
        ["BombColor"] = BombColor,
        ["FullScreen"] = FullScreen,
        ["SquareBase"] = SquareBase,
        ["SquareLineH"] = SquareLineH,
        ["SquareLineV"] = SquareLineV,
        ["SquareBomb"] = SquareBomb,
        ["SquareColor"] = SquareColor,
        ["SuperSquare"] = SuperSquare,
    };

    internal static bool HasAction(string name) => _actionMap.ContainsKey(name);

    /// <summary>The action for a moved piece of group f and a partner of group t.</summary>
    public static string GetActionName(string f, string t)
    {
        if (ZTableManager.Instance.GetM3SwapByID(f) is not { } row)
            return DEFAULT_ACTION;
        var name = row.strCol[ZGameTools.GetSwapEnumByString(t)];
        return name.Length > 0 ? name : DEFAULT_ACTION;
    }

    /// <summary>Fills and answers the response; it stays a swap to take back when the table names no known action.</summary>
    public static ZEraseMsgResponse DoSwap(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse rsp)
    {
        var name = GetActionName(from.GetGroupString(), to.GetGroupString());
        if (_actionMap.TryGetValue(name, out var action))
            action(from, to, patterns, bundle, rsp);
        else
            Log.Error($"No swap action: {name}");
        return rsp;
    }

    private static void Default(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (patterns.Count > 0)
            resp.SwapReversible().Pattern(patterns);
        else
            resp.SwapBack();
    }

    // A special piece goes off, whatever its partner. The pieces that the swap's own match makes let its wave pass.

    private static void LineH(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        SetOff(ZElementGroup.LINE_H, ZMsgUtil.Line_H, from, to, patterns, bundle, resp);

    private static void LineV(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        SetOff(ZElementGroup.LINE_V, ZMsgUtil.Line_V, from, to, patterns, bundle, resp);

    private static void Bomb(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        SetOff(ZElementGroup.BOMB, ZMsgUtil.Bomb, from, to, patterns, bundle, resp);

    private static void SquareBase(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        bundle.rocketList = ClearedBy(patterns, bundle.eraseMap);
        SetOff(ZElementGroup.SQUARE_ERASE, ZMsgUtil.Square_Erase, from, to, patterns, bundle, resp);
        bundle.rocketList = null;
    }

    /// <summary>The cells of the matches, and those beside them where they leave nothing to hit.</summary>
    private static List<ZCoordinate> ClearedBy(List<ZEraseMsg> patterns, ZEraseMap map)
    {
        var cells = new List<ZCoordinate>();
        foreach (var pattern in patterns)
        {
            foreach (var co in pattern.elements)
            {
                cells.Add(co);
                // What lies on a piece takes the match in its place and tells nobody.
                if (map.GetCell(co)?.MsgTarget(pattern) is not { pass_neighbor_msg: true } piece)
                    continue;
                foreach (var dir in ZEraseDefine.ALL_DIRS)
                {
                    if (map.GetCell(co + dir)?.MsgTarget(ZEraseDefine.MSG_NEIGHBOR_NOTIFY, piece.color) is { } beside && IsLastHit(beside))
                        // Planes know what is larger by its first cell.
                        cells.Add(beside.coordinate);
                }
            }
        }
        return cells;
    }

    private static bool IsLastHit(ZEraseElement e) => e switch
    {
        ZEraseDishElement nest => nest.dishCount == 1,
        ZEraseRainbowCakeElement cake => cake.towelCount == 1,
        ZEraseGadflyElement plant => plant.hpCount == 1,
        // Its last step takes no hits.
        ZEraseShellElement => e.level == 2,
        // A pond never runs dry.
        _ => e.level == 1 && e.group != ZElementGroup.BREAD_MACHINE,
    };

    private static void SetOff(ZElementGroup group, ZMsgUtil.ZMsgAction reaction, ZEraseElement from, ZEraseElement to,
        List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.SwapReversible().IgnoreNextGroupIdBegin(patterns).Pattern(patterns);
        var carrier = ZPatternHelper.SwapPattern(bundle.eraseMap, from, to);
        reaction(from.group == group ? from : to, carrier, bundle, resp);
        resp.IgnoreNextGroupIdEnd(patterns);
    }

    private static void EraseColor(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        (var magic, var other) = MagicAndOther(from, to);
        resp.SwapReversible().IgnoreNextGroupIdBegin(patterns).Pattern(patterns).Erase(magic);
        resp.Pattern(ZPatternHelper.EraseColor(map, magic, other, ZPatternHelper.HasJamsInElements(map, from, to),
            out var targets, out var delays, out var flyTimes, out var rayFinishTime, out var color));
        resp.BlockCell(magic.coordinate, (int)rayFinishTime)
            .Animate(bundle.predefinedAnim.MagicErase(magic, magic, targets, delays, flyTimes, rayFinishTime, color, null))
            .AddScore("eraseMagic")
            .IgnoreNextGroupIdEnd(patterns);

        // The ordinary match waits until the rays have landed.
        foreach (var pattern in patterns)
            pattern.segDelay += Math.Max(rayFinishTime, 2) - 2;
        ZMsgUtil.BlockBesideTargets(map, targets, resp);
    }

    private static (ZEraseElement Magic, ZEraseElement Other) MagicAndOther(ZEraseElement from, ZEraseElement to) =>
        from.group == ZElementGroup.COLOR_ERASE ? (from, to) : (to, from);
}
