using System.Runtime.InteropServices;

namespace ZMatch3;

// A won board: what is left is cleared away, and what the player has left turns into special pieces.
public static partial class ZStableUtil
{
    private const uint ClearGap = 6;
    private const uint JamGap = 3;

    /// <summary>Clears the obstacles that counted for the goals and, on a jam level, lays jam over the rest of the board.</summary>
    public static bool StableMapClear(ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        var jamGoal = flow.runtime.goal.HasTarget(ZLvTarget.JAM);
        var clean = new List<ZEraseElement>();
        var jam = new List<ZCoordinate>();
        foreach (var cell in map.cells)
        {
            if (cell is null)
                continue;
            // Jars and machines bring honey and bubbles that the level file has no layer for.
            for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.SAND; layer++)
                if (cell.Get(layer, ZCellShape.CENTER) is { } e && ZEraseDefine.IsNeedClean(e.name) && !clean.Contains(e))
                    clean.Add(e);
            if (jamGoal && cell.Get(ZElementLayer.SAND, ZCellShape.CENTER) is null)
                jam.Add(cell.coordinate);
        }

        clean.Sort(static (a, b) => a.layer != b.layer ? a.layer.CompareTo(b.layer) : TopLeftFirst(a.coordinate, b.coordinate));
        jam.Sort(TopLeftFirst);
        uint delay = 0;
        foreach (var e in clean)
        {
            flow.timeline.InsertElementClearSegment(flow, e, delay);
            delay += ClearGap;
        }
        foreach (var co in jam)
        {
            flow.timeline.InsertElementGenSegment(flow, co, ZElementName.JAM, delay);
            delay += JamGap;
        }
        return clean.Count > 0 || jam.Count > 0;
    }

    private static int TopLeftFirst(ZCoordinate a, ZCoordinate b) => a.y != b.y ? b.y.CompareTo(a.y) : a.x.CompareTo(b.x);

    /// <summary>There is something to make of what the player has left.</summary>
    public static bool IsNeedEnterBonusMode(ZEraseFlow flow)
    {
        if (flow.runtime.gameMode == ZGameMode.TREASURE)
            return false;
        if (IsEnergyFull(flow) || flow.runtime.GetBonusStep() > 0)
            return true;
        foreach (var cell in flow.eraseMap.cells)
            if (cell is not null && ZMagicExploreSegment.SpecialOf(cell) is not null)
                return true;
        return false;
    }

    /// <summary>One step of the bonus time: fire the power meter, else turn pieces, else set the special ones off.</summary>
    public static bool StabilizeBonus(ZEraseFlow flow)
    {
        if (flow.runtime.gameMode == ZGameMode.TREASURE)
            return false;
        if (TriggerEnergyItem(flow))
            return true;

        var candidates = new List<ZCoordinate>();
        var hasSpecial = false;
        foreach (var cell in flow.eraseMap.cells)
        {
            if (cell is not { isFrozen: false })
                continue;
            if (cell.HasNormalElement && cell.GetTopElement(ZElementLayer.OBJECT) is { layer: ZElementLayer.OBJECT })
                candidates.Add(cell.coordinate);
            else
                hasSpecial |= ZMagicExploreSegment.SpecialOf(cell) is not null;
        }

        var count = Math.Min(candidates.Count, flow.runtime.GetBonusStep());
        if (count > 0)
        {
            TurnPieces(flow, candidates, count);
            return true;
        }
        if (hasSpecial)
            flow.timeline.InsertMagicExploreSegment(flow);
        return hasSpecial;
    }

    /// <summary>Turns some of the pieces, faster and faster.</summary>
    private static void TurnPieces(ZEraseFlow flow, List<ZCoordinate> candidates, int count)
    {
        const float fastestGap = 3;
        ZEraseRandom.ArrayShuffle(CollectionsMarshal.AsSpan(candidates));
        uint delay = 0;
        float gap = 10;
        for (var i = 0; i < count; i++)
        {
            flow.timeline.InsertMagicTurnSegment(flow, candidates[i], delay);
            delay += (uint)gap;
            gap = Math.Max(fastestGap, gap - 0.5f);
        }
    }
}
