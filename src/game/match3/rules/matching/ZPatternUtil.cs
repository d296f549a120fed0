using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>
/// Finds the shapes of equal pieces that erase. A search marks the pieces that it has taken with the number of its
/// turn, so a new turn releases all of them at once.
/// </summary>
public static partial class ZPatternUtil
{
    // More than a board holds; a search never goes on beyond it.
    private const int MaxLinkSteps = 200;

    /// <summary>Used again by each search of a thread.</summary>
    internal sealed class Scratch
    {
        public int checkTurn;
        public readonly List<List<ZEraseElement>> groups = [];
        public readonly List<List<ZEraseElement>> spareGroups = [];
        public readonly Stack<ZCoordinate> linkStack = new();
        public readonly List<ZEraseElement> set = [];
        public readonly List<ZEraseElement> growStack = [];
        public readonly List<ZErasePattern> found = [];
        public int[] looks = [];
    }

    private static Scratch Own => ZRulesPerThread.Current.matching;

    /// <summary>Every match in the groups linked to the given pieces; of the whole board when there are none given.</summary>
    /// <param name="found">Takes them; a new list when none is given.</param>
    public static List<ZErasePattern> FindErasePatterns(ZEraseMap map, ZEraseElement[]? eleBase, List<ZErasePattern>? found = null)
    {
        found ??= [];
        FindErasePatterns(map, eleBase, found, pickCenter: true);
        return found;
    }

    /// <summary>The strongest of those matches, without the place of a special piece: looking for a hint must not use up the board's random numbers.</summary>
    public static ZErasePattern? FindOneErasePattern(ZEraseMap map, ZEraseElement[]? eleBase)
    {
        var found = Own.found;
        found.Clear();
        FindErasePatterns(map, eleBase, found, pickCenter: false);
        ZErasePattern? best = null;
        foreach (var pattern in found)
            if (best is null || pattern.name < best.name)
                best = pattern;
        return best;
    }

    private static void FindErasePatterns(ZEraseMap map, ZEraseElement[]? eleBase, List<ZErasePattern> found, bool pickCenter)
    {
        using var _ = ZRuleClock.Count(ZRuleClock.Work.Matching);
        foreach (var group in FindLinkedElements(map, eleBase))
        {
            IncreaseTurn();
            foreach (var pattern in _patterns)
            {
                if (group.Count <= pattern.template.Length)
                    continue;
                foreach (var e in group)
                    if (MatchPattern(map, e, pattern, pickCenter) is { } match)
                        found.Add(match);
            }
        }
    }

    /// <summary>The groups of linked pieces around the given ones, or of the whole board. Valid until the next search.</summary>
    internal static List<List<ZEraseElement>> FindLinkedElements(ZEraseMap map, ZEraseElement[]? eleBase)
    {
        var own = Own;
        own.spareGroups.AddRange(own.groups);
        own.groups.Clear();
        IncreaseTurn();
        if (eleBase is not null)
        {
            foreach (var e in eleBase)
                AddLinkedElements(map, e);
            return own.groups;
        }

        if (!MayMatch(map))
            return own.groups;
        foreach (var cell in map.cells)
            if (cell?.piece is { } e)
                AddLinkedElements(map, e);
        return own.groups;
    }

    /// <summary>A quick look before the search, as most settled boards hold no match: every shape has a line of three or a square.</summary>
    private static bool MayMatch(ZEraseMap map)
    {
        var height = map.height;
        var cells = map.cells;
        var own = Own;
        if (own.looks.Length < cells.Length)
            own.looks = new int[cells.Length];
        var looks = own.looks.AsSpan(0, cells.Length);
        for (var i = 0; i < cells.Length; i++)
        {
            looks[i] = cells[i] is { isFrozen: false } cell && cell.piece is { canMatch: true } e && !IsHeld(e)
                ? (int)e.group * 16 + e.color
                : -i - 1;
        }
        for (var i = 0; i < looks.Length; i++)
        {
            var look = looks[i];
            var y = i % height;
            var up = y + 1 < height && looks[i + 1] == look;
            if (up && y + 2 < height && looks[i + 2] == look)
                return true;
            if (i + height >= looks.Length || looks[i + height] != look)
                continue;
            if (up && looks[i + height + 1] == look)
                return true;
            if (i + 2 * height < looks.Length && looks[i + 2 * height] == look)
                return true;
        }
        return false;
    }

    private static void AddLinkedElements(ZEraseMap map, ZEraseElement eleBase)
    {
        if (IsCheckTurnMatch(eleBase) || IsHeld(eleBase))
            return;

        var own = Own;
        List<ZEraseElement> group;
        if (own.spareGroups.Count > 0)
        {
            group = own.spareGroups[^1];
            own.spareGroups.RemoveAt(own.spareGroups.Count - 1);
            group.Clear();
        }
        else
        {
            group = [];
        }

        // The piece itself joins when a walk from a neighbour comes back to it.
        own.linkStack.Clear();
        own.linkStack.Push(eleBase.coordinate);
        for (var step = 0; step < MaxLinkSteps && own.linkStack.TryPop(out var from); step++)
        {
            foreach (var direction in ZEraseDefine.ALL_DIRS)
            {
                for (var co = from + direction; LinkedElement(map, co, eleBase) is { } e; co += direction)
                {
                    ApplyCheckTurnMatch(e);
                    group.Add(e);
                    own.linkStack.Push(co);
                }
            }
        }
        (group.Count >= 3 ? own.groups : own.spareGroups).Add(group);
    }

    /// <summary>The shape with its first piece at e, grown by the lines that run through it, or none.</summary>
    private static ZErasePattern? MatchPattern(ZEraseMap map, ZEraseElement e, PatternSet p, bool pickCenter)
    {
        if (IsCheckTurnMatch(e))
            return null;
        var set = Own.set;
        set.Clear();
        set.Add(e);
        foreach (var offset in p.template)
        {
            if (LinkedElement(map, e.coordinate + offset, e) is not { } other)
                return null;
            set.Add(other);
        }
        if (p.checkExtension)
            Extend(map, e);

        var cells = new ZCoordinate[set.Count];
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i] = set[i].coordinate;
            ApplyCheckTurnMatch(set[i]);
        }
        return new ZErasePattern { name = p.name, elements = cells, center = pickCenter ? PickCenter(e) : e.coordinate };
    }

    private static void Extend(ZEraseMap map, ZEraseElement anchor)
    {
        var own = Own;
        own.growStack.Clear();
        for (int i = 0, count = own.set.Count; i < count; i++)
            PushLinesThrough(map, own.set[i], anchor, own);
        while (own.growStack.Count > 0)
        {
            var next = own.growStack[^1];
            own.growStack.RemoveAt(own.growStack.Count - 1);
            own.set.Add(next);
            PushLinesThrough(map, next, anchor, own);
        }
    }

    private static void PushLinesThrough(ZEraseMap map, ZEraseElement piece, ZEraseElement anchor, Scratch own)
    {
        foreach (var line in _extensionPatterns)
        {
            if (LinkedElement(map, piece.coordinate + line.template[0], anchor) is not { } a)
                continue;
            if (LinkedElement(map, piece.coordinate + line.template[1], anchor) is not { } b)
                continue;
            if (!own.growStack.Contains(a) && !own.set.Contains(a))
                own.growStack.Add(a);
            if (!own.growStack.Contains(b) && !own.set.Contains(b))
                own.growStack.Add(b);
        }
    }

    /// <summary>
    /// Where a special piece forms: at the piece that the player moved last, else where the last piece landed.
    /// A covered one can't take it; then any uncovered piece of the match may.
    /// </summary>
    private static ZCoordinate PickCenter(ZEraseElement anchor)
    {
        var set = Own.set;
        ZEraseElement? candidate = null;
        var latest = 0;
        foreach (var e in set)
        {
            var landed = e.GetCommonValue(ZEraseElement.CommonIntKey.OPERATED) == 1 ? int.MaxValue : e.GetCommonValue(ZEraseElement.CommonIntKey.FALL_ENDED);
            if (landed > latest || landed == int.MaxValue)
                (candidate, latest) = (e, landed);
        }
        if (candidate is not null && IsUncovered(candidate))
            return candidate.coordinate;

        ZEraseRandom.ArrayShuffle(CollectionsMarshal.AsSpan(set));
        foreach (var e in set)
            if (IsUncovered(e))
                candidate = e;
        return (candidate ?? anchor).coordinate;
    }

    private static bool IsUncovered(ZEraseElement e) => e.currentCell?.GetTopElementExceptBubble(ZElementLayer.SAND) == e;

    /// <summary>The first shape of three or four in which the piece already stands, whatever holds its pieces.</summary>
    public static ZErasePattern? FindEasyPattern(ZEraseMap map, ZCoordinate co)
    {
        if (EasyElement(map, co) is not { } e)
            return null;
        var group = e.group;
        var color = e.color;
        foreach (var pattern in _easyPatterns)
        {
            if (!IsEasyPattern(map, co, pattern, group, color))
                continue;
            var cells = new ZCoordinate[pattern.template.Length + 1];
            cells[0] = co;
            for (var i = 1; i < cells.Length; i++)
                cells[i] = co + pattern.template[i - 1];
            return new ZErasePattern { name = pattern.name, elements = cells };
        }
        return null;
    }

    private static bool IsEasyPattern(ZEraseMap map, ZCoordinate co, PatternSet pattern, ZElementGroup group, int color)
    {
        foreach (var offset in pattern.template)
            if (EasyElement(map, co + offset) is not { } other || other.group != group || other.color != color)
                return false;
        return true;
    }

    private static ZEraseElement? EasyElement(ZEraseMap map, ZCoordinate co) =>
        map.GetElementCanBeLinked(co, ZElementLayer.OBJECT, ZCellShape.CENTER) is { canMatch: true } e ? e : null;

    /// <summary>The piece at the cell may join a match with the other one.</summary>
    public static bool CanElementBeLinked(ZEraseMap map, ZCoordinate co, ZEraseElement baseElement) =>
        LinkedElement(map, co, baseElement) is not null;

    private static ZEraseElement? LinkedElement(ZEraseMap map, ZCoordinate co, ZEraseElement baseElement) =>
        map.GetElementCanBeLinked(co, ZElementLayer.OBJECT, ZCellShape.CENTER) is { } e
        && !IsCheckTurnMatch(e)
        && e.color == baseElement.color
        && e.group == baseElement.group
        && e.canMatch
        && !IsHeld(e)
            ? e
            : null;

    // Falling, or in the hands of a running step.
    private static bool IsHeld(ZEraseElement e) =>
        e.isHeld || e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) != 0;

    /// <summary>Releases every piece that the last search had taken.</summary>
    public static void IncreaseTurn()
    {
        var own = Own;
        if (++own.checkTurn < 0)
            own.checkTurn = 0;
    }

    public static bool IsCheckTurnMatch(ZEraseElement e) => e.GetCommonValue(ZEraseElement.CommonIntKey.PATTERN_CHECK_TURN) == Own.checkTurn;
    public static void ApplyCheckTurnMatch(ZEraseElement e) => e.SetCommonValue(ZEraseElement.CommonIntKey.PATTERN_CHECK_TURN, Own.checkTurn);
    public static void ClearCheckTurnMatch(ZEraseElement e) => e.SetCommonValue(ZEraseElement.CommonIntKey.PATTERN_CHECK_TURN, 0);
}
