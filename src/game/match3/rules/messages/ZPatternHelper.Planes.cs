using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>The blast of a missile, and when its planes land.</summary>
public static partial class ZPatternHelper
{
    /// <summary>The small blast of a missile: its cell and the four beside it.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseSquare(ZEraseMap map, ZEraseElement e, out List<ZCoordinate> cos, uint baseDelay)
    {
        cos = ZMapPickUtil.SquareArea(map, e.coordinate, false);
        return SquareBlast(e.coordinate, cos, baseDelay);
    }

    /// <summary>Two missiles combined: the nine cells around.</summary>
    public static ReadOnlySpan<ZEraseMsg> EraseSquareSquare(ZEraseMap map, ZEraseElement e, out List<ZCoordinate> cos, uint delay)
    {
        cos = ZMapPickUtil.SquareSquareArea(map, e.coordinate);
        return SquareBlast(e.coordinate, cos, delay);
    }

    private static ReadOnlySpan<ZEraseMsg> SquareBlast(ZCoordinate center, List<ZCoordinate> cos, uint delay)
    {
        _wave.Clear();
        if (cos.Count == 0)
            return default;
        var group = GetUniqueId();
        foreach (var c in cos)
        {
            var msg = CreateEraseMsg(ZEraseDefine.MSG_SQUARE_ERASE, c, delay, 0, group);
            msg.center = center;
            _wave.Add(msg);
        }
        return CollectionsMarshal.AsSpan(_wave);
    }

    /// <summary>A plane lands.</summary>
    public static ZEraseMsg EraseSquareSquare_SingleCell(ZCoordinate c, uint delay) =>
        SquareCombPattern([c], c, ZEraseDefine.MSG_ROCKET_ERASE, delay);

    /// <summary>Ticks until a plane that starts now may land: planes land in the order of their start, a little apart.</summary>
    public static uint GetNextRocketDelay(uint tick)
    {
        var own = ZRulesPerThread.Current;
        var wait = Timing.Square_Plane_Seg;
        if (own.nextRocketTargetTick >= tick + wait)
            wait = own.nextRocketTargetTick - tick;
        own.nextRocketTargetTick = tick + wait + Timing.Square_Plane_Min_Explore_Interval_Seg;
        return wait;
    }

    /// <summary>Before trying moves out: remembers when the next plane may land, and where chance stands.</summary>
    public static void RecorderValue()
    {
        var own = ZRulesPerThread.Current;
        own.triedOut = (own.nextRocketTargetTick, own.random.Seed);
    }

    /// <summary>After trying moves out: the live board goes on as if nothing had been tried.</summary>
    public static void RecoveryValue()
    {
        var own = ZRulesPerThread.Current;
        own.nextRocketTargetTick = own.triedOut.Landing;
        own.random.SetSeed(own.triedOut.Random);
    }
}
