/*
 * Chooses the cells that booster pieces take over, without changing the board. FindItemReplace
 * sorts the usable cells into those with a normal piece and empty ones, then hands both lists to
 * PickBeside, which wants one connected pair, or to PickApart, which separates certain kinds
 * through PickReplaceCoordinate. Among cells with a normal piece, _itemGenWeight steers the choice
 * in both.
 */
namespace ZMatch3;

/// <summary>Where booster pieces are placed.</summary>
public sealed partial class ZEraseMap
{
    /// <summary>One cell for each booster piece, as far as there is room; none when there is no room at all.</summary>
    /// <param name="boosterBeside">The pieces are to stand side by side, ready to be combined.</param>
    public List<ZCoordinate>? FindItemReplace(IReadOnlyList<ZElementName> replaceNames, List<ZCoordinate>? except, bool boosterBeside)
    {
        var normal = new List<ZCoordinate>();
        var empty = new List<ZCoordinate>();
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var co = new ZCoordinate(x, y);
                if (GetCell(co) is not { isFrozen: false } cell || _itemGenWeight.Get(x, y) <= 0
                    || _introCells.Contains(co) || except?.Contains(co) == true)
                    continue;
                var piece = cell.GetTopElement(ZElementLayer.OBJECT);
                // Under a bubble the piece inside decides; a bubble around nothing counts as an
                // empty cell.
                if (piece?.group == ZElementGroup.BUBBLE)
                    piece = cell.piece;
                if (piece is null)
                    empty.Add(co);
                else if (piece.group == ZElementGroup.NORMAL)
                    normal.Add(co);
            }
        }
        // Null means no room; with room but no names the result is an empty list.
        if (normal.Count + empty.Count == 0)
            return null;

        // From the bottom row up, in random order within a row.
        empty = [.. ZEraseRandom.ArrayShuffle(empty.ToArray()).OrderBy(co => co.y)];
        return boosterBeside ? PickBeside(replaceNames.Count, normal, empty) : PickApart(replaceNames, normal, empty);
    }

    private List<ZCoordinate> PickBeside(int count, List<ZCoordinate> normal, List<ZCoordinate> empty)
    {
        var picked = new List<ZCoordinate>();
        var hasPair = false;
        while (picked.Count < count && normal.Count > 0)
        {
            var first = Take(normal, CommonUtils.RandomIndexByWeight([.. normal.Select(ItemWeight)]));
            picked.Add(first);
            if (hasPair || picked.Count == count)
                continue;
            // Takes the first connected cell in scan order, whatever its weight. If there is none,
            // the next pick tries again until one pair stands. For a count of 3, A is rolled, B
            // beside it is taken, and C is rolled alone.
            var beside = normal.FindIndex(first.IsConnect);
            if (beside < 0)
                continue;
            picked.Add(Take(normal, beside));
            hasPair = true;
        }
        // Empty cells only fill up what the normal ones left open, lowest rows first; the result
        // can still be shorter than count.
        picked.AddRange(empty.Take(count - picked.Count));
        return picked;
    }

    private static ZCoordinate Take(List<ZCoordinate> list, int index)
    {
        var co = list[index];
        list.RemoveAt(index);
        return co;
    }

    // Pieces that would go off together are kept apart.
    private List<ZCoordinate> PickApart(IReadOnlyList<ZElementName> names, List<ZCoordinate> normal, List<ZCoordinate> empty)
    {
        List<ZCoordinate> picked = [], lines = [], bombs = [], colours = [];
        foreach (var name in names)
        {
            // Lines avoid bombs and bombs avoid lines, but two lines may touch. A COLOR_ERASE
            // avoids every cell picked so far and joins all three lists below, so that later
            // pieces keep away from it too.
            var avoid = name switch
            {
                ZElementName.LINE_H or ZElementName.LINE_V => bombs,
                ZElementName.BOMB => lines,
                ZElementName.COLOR_ERASE => picked,
                _ => colours,
            };
            var co = PickReplaceCoordinate(normal, empty, picked, avoid);
            // Invalid comes back only when no free cell is left, so later names would fail as
            // well. The cells found belong to the first names, in order.
            if (co == ZCoordinate.invalid)
                break;
            if (name is ZElementName.LINE_H or ZElementName.LINE_V or ZElementName.COLOR_ERASE)
                lines.Add(co);
            if (name is ZElementName.BOMB or ZElementName.COLOR_ERASE)
                bombs.Add(co);
            if (name == ZElementName.COLOR_ERASE)
                colours.Add(co);
        }
        return picked;
    }

    /// <summary>The next cell for a booster piece, away from <paramref name="special"/> if possible; it joins <paramref name="ret"/>.</summary>
    public ZCoordinate PickReplaceCoordinate(
        List<ZCoordinate> normalReplace, List<ZCoordinate> emptyReplace, List<ZCoordinate> ret, List<ZCoordinate> special)
    {
        // Distance counts for more than having a piece to replace: an empty cell apart from
        // special wins over a normal one beside it. Distance is given up only when neither list
        // has such a cell.
        var candidates = normalReplace.FindAll(IsFreeAndApart);
        if (candidates.Count == 0)
            candidates = emptyReplace.FindAll(IsFreeAndApart);
        if (candidates.Count == 0)
            candidates = normalReplace.FindAll(IsFree);
        if (candidates.Count == 0)
            candidates = emptyReplace.FindAll(IsFree);
        if (candidates.Count == 0)
            return ZCoordinate.invalid;

        int[] weights = [.. candidates.Select(ItemWeight)];
        var highest = weights.Max();
        // Equal weights are settled by a roll; otherwise the first of the highest is taken: 3, 5,
        // 5 gives index 1.
        var picked = candidates[weights.Min() == highest
            ? CommonUtils.RandomIndexByWeight(weights)
            : Array.IndexOf(weights, highest)];
        ret.Add(picked);
        return picked;

        bool IsFree(ZCoordinate co) => !ret.Contains(co);
        bool IsFreeAndApart(ZCoordinate co) => IsFree(co) && !special.Exists(co.IsConnect);
    }

    private int ItemWeight(ZCoordinate co) => _itemGenWeight.Get(co.x, co.y);
}
