using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>The waves that run along rows and columns. Jam travels with them, a moment ahead of the erasure.</summary>
public static partial class ZPatternHelper
{
    private static List<ZEraseMsg> _wave => ZRulesPerThread.Current.wave;

    /// <summary>Clears a row outward from a cell.</summary>
    /// <param name="left">Where the effect ends: the cell that stops it, or a place far beyond the board.</param>
    /// <param name="isBooster">Jam gets past obstacles that stop it otherwise.</param>
    public static ReadOnlySpan<ZEraseMsg> EraseH(ZEraseMap map, ZCoordinate co, out ZCoordinate left, out ZCoordinate right,
        bool hasJam, bool ignoreCenter, bool isBooster)
    {
        var group = StartLine(co, hasJam, ignoreCenter);
        left = FillInLineMsgByDirection(map, co, ZDirection.LEFT, group, hasJam, _wave, isBooster);
        right = FillInLineMsgByDirection(map, co, ZDirection.RIGHT, group, hasJam, _wave, isBooster);
        if (left == ZCoordinate.invalid)
            left = new(-Timing.LINE_ERASE_EFFECT_OUT, co.y);
        if (right == ZCoordinate.invalid)
            right = new(map.width - 1 + Timing.LINE_ERASE_EFFECT_OUT, co.y);
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>Clears a column outward from a cell; see <see cref="EraseH"/>.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseV(ZEraseMap map, ZCoordinate co, out ZCoordinate up, out ZCoordinate down,
        bool hasJam, bool ignoreCenter, bool isBooster)
    {
        var group = StartLine(co, hasJam, ignoreCenter);
        up = FillInLineMsgByDirection(map, co, ZDirection.TOP, group, hasJam, _wave, isBooster);
        down = FillInLineMsgByDirection(map, co, ZDirection.BOTTOM, group, hasJam, _wave, isBooster);
        if (up == ZCoordinate.invalid)
            up = new(co.x, map.height - 1 + Timing.LINE_ERASE_EFFECT_OUT);
        if (down == ZCoordinate.invalid)
            down = new(co.x, -Timing.LINE_ERASE_EFFECT_OUT);
        return CollectionsMarshal.AsSpan(_wave);
    }

    private static uint StartLine(ZCoordinate co, bool hasJam, bool ignoreCenter)
    {
        var group = GetUniqueId();
        _wave.Clear();
        if (!ignoreCenter)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_LINE_ERASE, co, 0, Timing.LINE_ERASE_MIN_BLOCK_SEG, group));
        if (hasJam)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, co));
        return group;
    }

    /// <summary>Adds one direction of a line. Answers its last cell, or no cell when it leaves the board.</summary>
    public static ZCoordinate FillInLineMsgByDirection(ZEraseMap map, ZCoordinate co, ZDirection dir, uint msgGroup, bool hasJam,
        List<ZEraseMsg> eraseMsgs, bool isBooster)
    {
        var line = ZMapPickUtil.SameLineWithDirection(map, co, dir);
        var delay = Timing.LINE_ERASE_WAIT_SEG;
        var jam = hasJam || HasJam(map, co);
        foreach (var c in line)
        {
            if (map.GetCell(c) is { } cell)
            {
                eraseMsgs.Add(CreateEraseMsg(ZEraseDefine.MSG_LINE_ERASE, c, Timing.JAM_GEN_PRE_SEG + delay, Timing.LINE_ERASE_MIN_BLOCK_SEG, msgGroup));
                if (cell.canSpreadJam)
                {
                    if (jam && !cell.hasJam)
                        eraseMsgs.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, c, delay, Timing.LINE_ERASE_MIN_BLOCK_SEG));
                    jam |= cell.hasJam;
                }
                else
                {
                    jam &= isBooster || !cell.exploreBlock;
                }
            }
            delay += Timing.LINE_ERASE_GAP_SEG;
        }
        var end = line[^1];
        ZCellLists.Give(line);
        return end;
    }

    /// <summary>A line and a bomb combined: three rows, then the rest of three columns.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseThreeLine(ZEraseMap map, ZCoordinate co, out List<ZCoordinate> coordinates)
    {
        coordinates = ZMapPickUtil.ThreeLine(map, co);
        var group = GetUniqueId();
        _wave.Clear();
        foreach (var c in coordinates)
        {
            var delay = Timing.JAM_GEN_PRE_SEG + Timing.LINE_ERASE_THREE_WAIT_SEG + Ring(co, c) * Timing.LINE_ERASE_GAP_SEG;
            if (Math.Abs(c.y - co.y) >= 2)
                delay += Timing.LINE_ERASE_THREE_WAIT_SEG + Timing.LINE_ERASE_THREE_INTERVAL;
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_LINE_ERASE, c, delay, Timing.LINE_ERASE_MIN_BLOCK_SEG, group));
        }
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>The jam that runs ahead of <see cref="EraseThreeLine"/>.</summary>
    public static ReadOnlySpan<ZEraseMsg> CreateJamThreeLine(ZEraseMap map, ZCoordinate co)
    {
        var cells = ZMapPickUtil.JamThreeLine(map, co);
        _wave.Clear();
        if (cells.Count > 0)
        {
            var group = GetUniqueId();
            foreach (var c in cells)
            {
                var delay = Timing.LINE_ERASE_THREE_WAIT_SEG + Ring(co, c) * Timing.LINE_ERASE_GAP_SEG;
                if (Math.Abs(c.y - co.y) >= 2)
                    delay += Timing.LINE_ERASE_THREE_WAIT_SEG + Timing.LINE_ERASE_THREE_INTERVAL;
                _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, c, delay, Timing.LINE_ERASE_MIN_BLOCK_SEG, group));
            }
        }
        ZCellLists.Give(cells);
        return CollectionsMarshal.AsSpan(_wave);
    }

    private static uint Ring(ZCoordinate o, ZCoordinate c) => (uint)Math.Max(Math.Abs(c.x - o.x), Math.Abs(c.y - o.y));
}
