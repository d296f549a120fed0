/*
 * Checks what stands in the cells of a level: pieces, covers, ropes, worm holes, and whether the
 * targets can be reached. The methods are steps of one run over one page; they look up kinds by
 * cell with Kind and report through Need, which adds to a shared list of faults and lets the run
 * go on. They count on CheckForm having passed, because they parse names without testing them and
 * index layers by cell. CheckMoves needs more: it runs last and only on a page without faults,
 * since it builds a ZEraseMap from it. Cells count from the lower left, with y growing upwards.
 */
namespace ZMatch3;

/// <summary>The rules about what stands on the board.</summary>
public sealed partial class ZLevelCheck
{
    private void CheckPlaces()
    {
        foreach (var gen in _data.genPositions)
            Need(IsCell(new(gen.x, gen.y)), $"the drop point at <{gen.x},{gen.y}> has no cell", new ZCoordinate(gen.x, gen.y));
        Need(_data.itemBoosterConfig.normal >= 1, "boosters find no place: itemBoosterConfig.normal must be 1 or more");
        Need(_data.cellWeightConfig.normal >= 1, "planes find no target: cellWeightConfig.normal must be 1 or more");
    }

    /// <summary>
    /// Follows the way pieces come, but backwards, from each exit up to where it leaves the board.
    /// A worm hole whose supply leads back into itself would never get a piece from above.
    /// </summary>
    private void CheckWormHoles()
    {
        // Keyed by exit, with the entrance as value. If two holes share an exit, the second is
        // reported and the first one stays in the map.
        var entrances = new Dictionary<ZCoordinate, ZCoordinate>();
        foreach (var hole in _data.wormHole)
        {
            Need(IsCell(hole.from) && IsCell(hole.to), $"the worm hole {hole.from} to {hole.to} leaves the board", hole.from, hole.to);
            Need(entrances.TryAdd(hole.to, hole.from), $"two worm holes end in {hole.to}", hole.to);
        }
        foreach (var start in entrances.Keys)
        {
            var co = start;
            var steps = 0;
            // A walk without a loop visits each cell at most once, so on a 9 x 9 board it is
            // outside after 81 steps at the latest. One step more is allowed; whoever is still
            // inside then has come to some cell twice.
            while (co.IsInBox(_data.width, _data.height) && steps <= _data.width * _data.height)
            {
                // At an exit the walk jumps to the entrance that feeds it, elsewhere it goes one
                // cell further by ZDirection.TOP.
                co = entrances.TryGetValue(co, out var entrance) ? entrance : co + ZDirection.TOP;
                steps++;
            }
            Need(!co.IsInBox(_data.width, _data.height), $"the worm hole at {start} feeds itself", start);
        }
    }

    /// <summary>
    /// A rope without cells passes the first rule, but fails the one about its head, as it has
    /// none.
    /// </summary>
    private void CheckRopes()
    {
        foreach (var rope in _data.ropeList)
        {
            Need(rope.ropeCells.TrueForAll(co => Row(Kind(ZElementLayer.ROPE, co)) is { Layer: ZElementLayer.ROPE }),
                $"rope {rope.ropeIndex} has a cell without a piece of rope",
                [.. rope.ropeCells.Where(co => Row(Kind(ZElementLayer.ROPE, co)) is not { Layer: ZElementLayer.ROPE })]);
            Need(rope.ropeCells.Count(co => Group(Kind(ZElementLayer.ROPE, co)) == ZElementGroup.ROPE_HEAD) == 1, $"rope {rope.ropeIndex} needs one head",
                [.. rope.ropeCells]);
            // Pairs each cell with the next one in the list, so the order of ropeCells matters,
            // not only which cells are in it. A rope of a single cell has no pairs and passes.
            Need(rope.ropeCells.Zip(rope.ropeCells.Skip(1)).All(pair => pair.First.IsConnect(pair.Second)), $"rope {rope.ropeIndex} has a gap", [.. rope.ropeCells]);
            Need(rope.color is >= 0 and <= 6, $"rope {rope.ropeIndex} has no colour {rope.color}", [.. rope.ropeCells]);
        }
    }

    private void CheckPieces()
    {
        // Cells that a large piece has already claimed. They hold the same kind as its first cell
        // and would otherwise be taken for the start of another piece.
        var taken = new HashSet<ZCoordinate>();
        // Cells goes column by column and upwards in each, so the first unclaimed cell of a large
        // piece is its lower left one. The offsets below only go right and up from there.
        foreach (var co in Cells())
        {
            var kind = Kind(ZElementLayer.OBJECT, co);
            if (IsSmall(kind) || taken.Contains(co))
                continue;
            // Not null here: IsSmall is true for a kind without a row, and those were skipped
            // above.
            var row = Row(kind)!;
            for (var i = 0; i < row.Width * row.Height; i++)
            {
                // Goes up first, then right. For a piece 2 wide and 3 high, i = 4 gives the offset
                // (4 / 3, 4 % 3) = (1, 1).
                var covered = new ZCoordinate(co.x + i / row.Height, co.y + i % row.Height);
                // The kind is compared first, so a cell of another kind isn't claimed and still
                // gets its own turn.
                Need(Kind(ZElementLayer.OBJECT, covered) == kind && taken.Add(covered), $"{kind} at {co} needs {covered} for itself", co, covered);
            }
        }
        foreach (var layer in _data.layers)
        {
            for (var i = 0; i < layer.elements.Count; i++)
            {
                var kind = ZNames<ZElementName>.Parse(layer.elements[i]);
                // A layer may have no parameters at all; then each kind gets null. Otherwise
                // CheckForm has made sure that there is one for each cell.
                var param = layer.eleParams.Count > 0 ? layer.eleParams[i] : null;
                // The reverse of x + y × width: with a width of 9, entry 20 is the cell (2, 2).
                var place = new ZCoordinate(i % _data.width, i / _data.width);
                Need(HasParam(kind, param), kind == ZElementName.RAINBOW_CAKE ? $"the rack at {place} needs towels"
                    : $"{kind} at {place} can't be made from \"{param}\"", place);
                Need(IsInPlace(kind, ZNames<ZElementLayer>.Parse(layer.layer)), $"{kind} at {place} can't stand in layer {layer.layer}", place);
            }
        }
    }

    /// <summary>Among the pieces there may also be covers, over a cell that is bare at first; but not those that need a piece.</summary>
    private static bool IsInPlace(ZElementName kind, ZElementLayer layer) =>
        !ZEraseDefine.IsFixedElement(kind) || Row(kind)!.Layer is var own
        && (own == layer || layer == ZElementLayer.OBJECT && own is not (ZElementLayer.JELLY or ZElementLayer.CIRRUS or ZElementLayer.BUBBLE));

    /// <summary>
    /// Null can't be parsed, so the kinds named here fail in a layer without parameters; the others
    /// take anything. For RAINBOW_CAKE the number is a set of bits, of which one from 1 to 6 must
    /// be set: 6 (bits 1 and 2) passes, 1 (only bit 0) and 128 fail.
    /// </summary>
    private static bool HasParam(ZElementName kind, string? param) => kind switch
    {
        ZElementName.FLAP => bool.TryParse(param, out _),
        ZElementName.COLOR_BOX1 or ZElementName.COLOR_BOX2 or ZElementName.COLOR_BOX3 => int.TryParse(param, out var colour) && colour is >= 1 and <= 6,
        // At least one colour, no bit beyond purple.
        ZElementName.RAINBOW_CAKE => int.TryParse(param, out var colours) && (colours & 126) != 0 && colours is > 0 and < 128,
        _ => true,
    };

    private void CheckCovers()
    {
        foreach (var co in Cells())
        {
            var piece = Kind(ZElementLayer.OBJECT, co);
            var cover = CoverOf(co);
            // CoverOf gives one group per cell, so with several covers only the first in its order
            // is judged here and in the next rule.
            Need(cover == ZElementGroup.NULL || !LeavesUnder(piece, cover), $"{piece} at {co} would go and leave its cover behind", co);
            Need(!IsBare(piece) || cover is not (ZElementGroup.JELLY or ZElementGroup.CIRRUS), $"the cover at {co} needs a piece", co);
            // A random piece is let through by name, before its row is asked for CanErase.
            if (Kind(ZElementLayer.BUBBLE, co) == ZElementName.BUBBLE)
                Need(piece == ZElementName.RANDOM || !IsBare(piece) && Row(piece) is { CanErase: 1 }, $"the bubble at {co} needs a piece that can leave the board",
                    co);
            // Kinds up to RANDOM are no definite ground, so this asks that nothing particular lies
            // in the SAND layer here.
            if (piece == ZElementName.ICEBERG)
                Need(Kind(ZElementLayer.SAND, co) <= ZElementName.RANDOM, $"the ground under the ice maker at {co} can't be cleared", co);
        }
    }

    /// <summary>
    /// True also for a cover that is written among the pieces, which IsInPlace allows: its row
    /// names another layer, so there is no piece below it.
    /// </summary>
    private static bool IsBare(ZElementName piece) =>
        piece == ZElementName.EMPTY || ZEraseDefine.IsFixedElement(piece) && Row(piece)!.Layer != ZElementLayer.OBJECT;

    /// <summary>
    /// The order of the layers decides: ICE is only found where JELLY, CIRRUS and WOOD have
    /// nothing.
    /// </summary>
    private ZElementGroup CoverOf(ZCoordinate co) => new[] { ZElementLayer.JELLY, ZElementLayer.CIRRUS, ZElementLayer.WOOD, ZElementLayer.ICE }
        .Select(layer => Group(Kind(layer, co))).FirstOrDefault(group => group is not (ZElementGroup.NULL or ZElementGroup.EMPTY));

    /// <summary>The piece can be set off or hit while its cover isn't: jelly and vines only feel what happens to their own cell.</summary>
    private static bool LeavesUnder(ZElementName piece, ZElementGroup cover)
    {
        // Special pieces and energy bombs count as leaving under any cover, before the kind of
        // cover is looked at.
        var group = Group(piece);
        if (ZEraseDefine.IsSpecialElement(group) || group == ZElementGroup.ENERGY_BOMB)
            return true;
        // For other pieces only jelly and vines matter, and only if the piece can be erased and
        // the message row of its group has a value for MSG_NEIGHBOR_NOTIFY. A group without such a
        // row gives false.
        return cover is ZElementGroup.JELLY or ZElementGroup.CIRRUS && Row(piece) is { CanErase: 1 }
            && !string.IsNullOrEmpty(ZTableManager.Instance.GetM3MsgByID(ZEraseDefine.GetGroupString(group))?.GetValue(ZEraseDefine.MSG_NEIGHBOR_NOTIFY));
    }

    private void CheckTargets()
    {
        Need(_data.targets.Count > 0, "there must be a target");
        // Compares two truths, so it fails both for a coin target without a time limit and for a
        // time limit without a coin target.
        Need(_data.IsCoinLevel() == (_data.mode == ZMapMode.TIME), "target COIN and a time limit belong together");
        foreach (var entry in _data.targets)
        {
            Need(entry.count is >= 1 and <= MostOfTarget, $"target {entry.name} must count 1 to {MostOfTarget}");
            // Targets without a case here only have their count checked.
            switch (ZNames<ZLvTarget>.Parse(entry.name))
            {
                case ZLvTarget.MOUSE:
                    Need(IsOnBoard(ZElementGroup.MOUSE_HOLE) && _data.mouseRefreshCount >= 1, "gophers need holes, and a number of mice above 0");
                    break;
                case ZLvTarget.COLLECTION:
                    CheckCollection(entry.count);
                    break;
                case ZLvTarget.JAM:
                    // One source is enough: grass in the SAND layer, a bag on the board, or a bag
                    // in a drop list that is used. A page without a SAND layer counts as having no
                    // grass.
                    Need(_kinds.GetValueOrDefault(ZElementLayer.SAND, []).Contains(ZElementName.JAM) || IsOnBoard(ZElementGroup.JAM_BAG)
                        || Dropped().Any(k => Group(k) == ZElementGroup.JAM_BAG), "no grass to spread from");
                    Need(!IsOnBoard(ZElementGroup.ICEBERG), "grass can't grow under ice makers", CellsWith(ZElementGroup.ICEBERG));
                    break;
                case ZLvTarget.HONEY:
                    CheckJars(ZElementGroup.HONEY_JAR, ZElementLayer.JELLY, ZLvTarget.HONEY, entry.count);
                    break;
                case ZLvTarget.SPREAD_SAND:
                    CheckJars(ZElementGroup.SPREAD_SAND_JAR, ZElementLayer.SAND, ZLvTarget.SPREAD_SAND, entry.count);
                    break;
            }
        }
    }

    private void CheckCollection(int wanted)
    {
        var config = _data.collectionTarget;
        Need(config.isTarget, "collectionTarget is off");
        Need(config.collectPos.Count > 0 && config.collectPos.TrueForAll(IsCell), "animals need collect points, where they leave",
            [.. config.collectPos.Where(co => !IsCell(co))]);
        // The highest drop point of the whole board, not that of the column. Without drop points
        // it is -1, so that no collect point on the board can pass.
        var top = _data.genPositions.Count > 0 ? _data.genPositions.Max(g => g.y) : -1;
        Need(config.collectPos.TrueForAll(co => co.y < top), "the collect points of animals must lie below the drop points", [.. config.collectPos.Where(co => co.y >= top)]);
        // Animals that a drop list gives with a weight have no fixed number, so there is nothing
        // to compare with the target.
        if (Dropped().Any(k => Group(k) == ZElementGroup.COLLECTION))
            return;
        // The total counts those that stand on the board already, or in its boxes.
        var come = Cells().Count(co => Group(Kind(ZElementLayer.OBJECT, co)) is ZElementGroup.COLLECTION or ZElementGroup.COLLECTION_GEN);
        // The larger number, not the sum, because the total includes those on the board: with 2
        // standing and a total of 5, a target of 5 passes and one of 6 fails.
        if (config.min > 0 && config.genPos.Count > 0)
            come = Math.Max(come, config.total);
        Need(wanted <= come, $"target COLLECTION asks for {wanted}, only {come} can come");
    }

    /// <summary>Every cell that a jar covers counts once, so the boxes must not meet and the cells must be free.</summary>
    private void CheckJars(ZElementGroup jar, ZElementLayer layer, ZLvTarget target, int count)
    {
        // Begins with the cells that already hold what the target counts. With 4 of them and one
        // jar, the target must be 4 plus the number of offsets in ALL_DIRS_BOX.
        var covered = Cells().Where(co => ZTargetHelper.GetTarget(Kind(layer, co)) == target).ToHashSet();
        foreach (var co in Cells())
        {
            if (Group(Kind(ZElementLayer.OBJECT, co)) != jar)
                continue;
            foreach (var direction in ZEraseDefine.ALL_DIRS_BOX)
            {
                var beside = co + direction;
                // Add is false for a cell that is covered already, which catches two jars whose
                // boxes meet. It comes last, so cells off the board or not free are never counted.
                Need(IsCell(beside) && Kind(layer, beside) <= ZElementName.RANDOM && covered.Add(beside), $"the jar at {co} can't cover {beside}", co);
            }
        }
        // Must be equal: a lower count is refused as well as one that can't be reached.
        Need(count == covered.Count, $"target {target} asks for {count}, the board gives {covered.Count}");
    }

    private void CheckMoves()
    {
        foreach (var co in Cells())
        {
            // Each start is tested by itself, so a row of four equal pieces gives two faults, from
            // its first and its second cell.
            foreach (var shape in readyShapes)
                Need(!Array.TrueForAll(shape, offset => IsSamePiece(co, co + offset)), $"the pieces from {co} on match at once",
                    [co, .. shape.Select(offset => co + offset)]);
        }
        var map = new ZEraseMap(_data, null, true);
        // Comes before the two questions below, which are put to the map in its updated state.
        map.UpdateDropState();
        Need(!map.hasWormHoleCycle, "the worm holes feed each other");
        Need(map.HasPossibleMove(), "the board offers no move");
    }

    // Lines of three and squares, seen from their lower left piece.
    private static readonly ZCoordinate[][] readyShapes =
        [[new(1, 0), new(2, 0)], [new(0, 1), new(0, 2)], [new(1, 0), new(0, 1), new(1, 1)]];

    private bool IsSamePiece(ZCoordinate a, ZCoordinate b)
    {
        var kind = Kind(ZElementLayer.OBJECT, a);
        // A random piece equals nothing here, and neither does a cell off the board, whose kind is
        // NULL. The test against RANDOM must come first, because only kinds above it are sure to
        // have a row.
        return kind > ZElementName.RANDOM && kind == Kind(ZElementLayer.OBJECT, b) && Row(kind)!.CanMatch == 1 && !IsFrozen(a) && !IsFrozen(b);
    }

    private bool IsFrozen(ZCoordinate co) => _kinds.Keys.Any(layer => Row(Kind(layer, co)) is { Frozen: 1 });
}
