using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>The waves that grow around a cell, and what broken jars spread.</summary>
public static partial class ZPatternHelper
{
    /// <summary>A bomb's blast over its area, ring by ring.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseBomb(ZEraseMap map, ZCoordinate co, List<ZCoordinate> cos, bool hasJam)
    {
        _wave.Clear();
        if (cos.Count == 0)
            return default;

        var group = GetUniqueId();
        var jam = hasJam || HasJam(map, co);
        if (jam)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, co, 0, Timing.BOMB_ERASE_MIN_BLOCK_SEG));
        foreach (var c in cos)
        {
            var delay = Timing.BOMB_ERASE_DELAY + Timing.BOMB_ERASE_GAP_SEG * Ring(co, c);
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_BOMB_ERASE, c, Timing.JAM_GEN_PRE_SEG + delay, Timing.BOMB_ERASE_MIN_BLOCK_SEG, group));
            if (jam)
                _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, c, delay));
        }
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>Two bombs combined.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseSuperBomb(ZEraseMap map, ZCoordinate co, List<ZCoordinate> cos, bool hasJam)
    {
        var group = GetUniqueId();
        _wave.Clear();
        foreach (var c in cos)
        {
            var dx = c.x - co.x;
            var dy = c.y - co.y;
            var delay = Timing.BOMB_ERASE_SUPER_BOMB_DELAY + Timing.JAM_GEN_PRE_SEG
                + (uint)Math.Round(Timing.BOMB_ERASE_GAP_SEG * Math.Sqrt(dx * dx + dy * dy));
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_LINE_ERASE, c, delay, 0, group));
            if (hasJam)
                _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, c, delay));
        }
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>Two colour clearers combined: the whole board, as a growing diamond.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseFullScreen(List<ZCoordinate> cos, ZCoordinate co)
    {
        var group = GetUniqueId();
        _wave.Clear();
        foreach (var c in cos)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_LINE_ERASE, c, Timing.JAM_GEN_PRE_SEG + FullScreenDelay(co, c), Timing.FULLSCREEN_ERASE_BLOCK, group));
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>The jam that runs ahead of <see cref="EraseFullScreen"/>.</summary>
    public static ReadOnlySpan<ZEraseMsg> CreateJamFullScreen(List<ZCoordinate> cos, ZCoordinate co, bool hasJam)
    {
        _wave.Clear();
        if (!hasJam)
            return default;
        var group = GetUniqueId();
        foreach (var c in cos)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, c, FullScreenDelay(co, c), Timing.FULLSCREEN_ERASE_BLOCK, group));
        return CollectionsMarshal.AsSpan(_wave);
    }

    private static uint FullScreenDelay(ZCoordinate o, ZCoordinate c) =>
        Timing.FULLSCREEN_DELAY + Timing.FULLSCREEN_ERASE_INTERVAL * (uint)(Math.Abs(c.x - o.x) + Math.Abs(c.y - o.y));

    /// <summary>A sand jar broke: sand over it and around it, but not under what never leaves.</summary>
    /// <param name="cos">Takes the cells.</param>
    /// <param name="ignoreMsg">The wave that broke the jar; the new sand lets it pass.</param>
    public static ZEraseMsg EraseSpreadSandJar(ZEraseMap map, ZCoordinate center, List<ZCoordinate> cos, uint ignoreMsg) =>
        Spread(ZEraseDefine.MSG_CREATE_SPREAD_SAND, map, center, cos, ignoreMsg);

    /// <summary>A honey jar broke; see <see cref="EraseSpreadSandJar"/>.</summary>
    public static ZEraseMsg EraseHoneyJar(ZEraseMap map, ZCoordinate center, List<ZCoordinate> cos, uint ignoreMsg) =>
        Spread(ZEraseDefine.MSG_CREATE_HONEY, map, center, cos, ignoreMsg);

    private static ZEraseMsg Spread(string kind, ZEraseMap map, ZCoordinate center, List<ZCoordinate> cos, uint ignoreMsg)
    {
        foreach (var dir in ZEraseDefine.ALL_DIRS_BOX)
        {
            var co = center + dir;
            if (dir == ZDirection.NONE || (map.GetCell(co) is { } cell
                && (kind != ZEraseDefine.MSG_CREATE_SPREAD_SAND || !cell.HasSpreadBlockElement)))
                cos.Add(co);
        }
        var msg = CreateEraseMsg(kind, CollectionsMarshal.AsSpan(cos), 0, 0);
        msg.group_id = GetUniqueId();
        msg.ignore_begin = msg.ignore_end = ignoreMsg;
        return msg;
    }
}
