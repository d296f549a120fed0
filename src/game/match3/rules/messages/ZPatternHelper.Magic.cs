/*
 * Builds the messages for a colour clearer, used alone or combined with another special piece.
 * EraseColorBase picks the target cells and works out when each ray starts and lands; EraseColor
 * and MagicTurnSpecial turn those times into messages. Both fill the wave list shared per thread
 * and return a span over it, so the result must be used up before another builder on that thread
 * refills the list. With no targets they return an empty span, null arrays and a finish time of 0.
 */
using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>The rays of a colour clearer.</summary>
public static partial class ZPatternHelper
{
    /// <summary>Turned pieces go off one after the other, that many ticks apart.</summary>
    private const uint TriggerGap = 3;

    /// <summary>The pieces that share the target's colour, or the most frequent one, and the timing of their rays.</summary>
    /// <returns>False when there are none.</returns>
    public static bool EraseColorBase(ZEraseMap map, ZEraseElement e, ZEraseElement target, out ZCoordinate[]? targets,
        out uint[]? delays, out uint[]? flyTimes, out uint rayFinishTime, out int color)
    {
        // A colour below 1 means the target has none to match; MaxColor then writes its choice
        // into color, so the caller learns which colour was used.
        color = target.color;
        var pieces = color < 1 ? ZMapPickUtil.MaxColor(map, out color) : ZMapPickUtil.SameColor(map, color);
        targets = null;
        delays = flyTimes = null;
        rayFinishTime = 0;
        if (pieces.Count > 0)
        {
            // Copied, because the picked list goes back to the pool below and is cleared there.
            targets = [.. pieces];
            delays = new uint[pieces.Count];
            flyTimes = new uint[pieces.Count];
            for (var i = 0; i < pieces.Count; i++)
            {
                delays[i] = Timing.MAGIC_ERASE_FIRST_RAY + (uint)i * Timing.MAGIC_ERASE_RAY_INTERVAL;
                var distance = Vector2.Distance(e.coordinate.ToMapPosition(), targets[i].ToMapPosition());
                // The cast drops the fraction of a tick, and the cap keeps far cells from delaying
                // the finish without limit.
                flyTimes[i] = Math.Min((uint)(distance / Timing.MAGIC_ERASE_RAY_SPEED), Timing.MAGIC_ERASE_RAY_MAX_SEG);
                // The last ray to start need not land last: start 10 with flight 5 lands at 15,
                // start 12 with flight 2 at 14.
                rayFinishTime = Math.Max(rayFinishTime, delays[i] + flyTimes[i]);
            }
            rayFinishTime += Timing.MAGIC_ERASE_FINISH_DELAY_SEG;
        }
        ZCellLists.Give(pieces);
        return targets is not null;
    }

    /// <summary>Erases all pieces of a colour at once, after the last ray has landed.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseColor(ZEraseMap map, ZEraseElement e, ZEraseElement target, bool hasJam,
        out ZCoordinate[]? targets, out uint[]? delays, out uint[]? flyTimes, out uint rayFinishTime, out int color)
    {
        _wave.Clear();
        if (!EraseColorBase(map, e, target, out targets, out delays, out flyTimes, out rayFinishTime, out color))
            return default;

        var group = GetUniqueId();
        var jam = hasJam || HasJam(map, e.coordinate);
        // The clearer's own cell goes in the same wave and at the same tick as its targets.
        _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_SAME_COLOR_ERASE, e.coordinate, rayFinishTime, Timing.MAGIC_ERASE_MIN_BLOCK_SEG, group));
        if (jam)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, e.coordinate));
        for (var i = 0; i < targets!.Length; i++)
        {
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_SAME_COLOR_ERASE, targets[i], rayFinishTime, Timing.MAGIC_ERASE_MIN_BLOCK_SEG, group));
            // Jam arrives with each cell's own ray, while the erasure waits for the common finish
            // time.
            if (jam)
                _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, targets[i], delays![i] + flyTimes![i]));
        }
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>A colour clearer combined with another special: each piece turns into that special as its ray lands, then they go off in turn.</summary>
    public static ReadOnlySpan<ZEraseMsg> MagicTurnSpecial(string turnMsg, ZEraseMap map, ZEraseElement e, ZEraseElement target, bool hasJam,
        out ZCoordinate[]? targets, out uint[]? delays, out uint[]? flyTimes, out uint rayFinishTime, out uint triggerFinishTime, out int color)
    {
        _wave.Clear();
        triggerFinishTime = 0;
        if (!EraseColorBase(map, e, target, out targets, out delays, out flyTimes, out rayFinishTime, out color))
            return default;

        var jam = hasJam || HasJam(map, e.coordinate);
        if (jam)
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, e.coordinate, Timing.MAGIC_ERASE_RAY_DELAY));
        for (var i = 0; i < targets!.Length; i++)
        {
            var landing = delays![i] + flyTimes![i];
            _wave.Add(CreateEraseMsg(turnMsg, targets[i], Timing.JAM_GEN_PRE_SEG + landing));
            // Counted from the common finish time, not from this ray's landing, so turns follow
            // list order.
            _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_TRIGGER, targets[i], rayFinishTime + TriggerGap * (uint)i));
            if (jam)
                _wave.Add(CreateEraseMsg(ZEraseDefine.MSG_CREATE_JAM, targets[i], landing));
        }
        // One gap past the last trigger: three targets and a finish at 40 trigger at 40, 43 and
        // 46, giving 49.
        triggerFinishTime = rayFinishTime + TriggerGap * (uint)targets.Length;
        return CollectionsMarshal.AsSpan(_wave);
    }
}
