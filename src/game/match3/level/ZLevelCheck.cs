/*
 * Decides whether a level can be played, and lists its faults with their cells. IsPlayable and
 * Faults both go through Find, which makes one ZLevelCheck per page and runs its rules in a fixed
 * order. CheckForm comes first: it tests sizes and names and fills _kinds, from which Kind,
 * IsCell, IsOnBoard and the later rules read. If it finds a fault the run ends there; otherwise
 * the rules about drop lists and the board follow, and all their faults are gathered instead of
 * stopping at the first.
 */
namespace ZMatch3;

/// <summary>What is wrong with a level, and in which cells; in none, when it concerns the whole.</summary>
public sealed record ZLevelFault(string text, ZCoordinate[] cells)
{
    public override string ToString() => text;
}

/// <summary>
/// What a level file must keep to, so that its page can be played and won. Each rule adds a line for the level's author.
/// </summary>
public sealed partial class ZLevelCheck
{
    /// <summary>
    /// Counts different colours over all the drop lists in use together, not per list. A page
    /// without drop points is free of this rule.
    /// </summary>
    private const int MinColours = 4;
    // The target score is a product of it.
    private const int MostOfTarget = 9999;

    private readonly ZEraseMapData _data;
    /// <summary>
    /// Also steers the run: Find looks at its length to decide whether the next rules may start.
    /// </summary>
    private readonly List<ZLevelFault> _faults = [];

    // The kinds of each layer by cell, x + y × width.
    private readonly Dictionary<ZElementLayer, ZElementName[]> _kinds = [];

    private ZLevelCheck(ZEraseMapData data) => _data = data;

    /// <summary>False for a page that must not be started; the log says why.</summary>
    public static bool IsPlayable(ZEraseMapData data, string file)
    {
        var faults = Faults(data);
        foreach (var fault in faults)
            Log.Error($"level {file}: {fault}");
        return faults.Count == 0;
    }

    public static List<string> Faults(ZEraseMapData data) => Find(data).ConvertAll(fault => fault.text);

    /// <summary>The same with their cells.</summary>
    public static List<ZLevelFault> Find(ZEraseMapData data)
    {
        var check = new ZLevelCheck(data);
        // Must be first, as it alone fills _kinds. With a fault in it, CheckCreators could look
        // for an OBJECT layer that isn't there, or Kind could read past the end of a short layer.
        check.CheckForm();
        // The other rules need every name and cell.
        if (check._faults.Count > 0)
            return check._faults;
        check.CheckCreators();
        check.CheckPlaces();
        check.CheckWormHoles();
        check.CheckRopes();
        check.CheckPieces();
        check.CheckCovers();
        check.CheckTargets();
        // Looking for moves means building a map, so this waits until the page is known to keep
        // all the other rules.
        if (check._faults.Count == 0)
            check.CheckMoves();
        return check._faults;
    }

    /// <summary>The file that replaces a level where a booster is introduced must ask for the same: the target score is kept per level.</summary>
    public static bool HaveSameTargets(ZEraseMapData a, ZEraseMapData b) =>
        a.targets.Select(t => (t.name, t.count)).Order().SequenceEqual(b.targets.Select(t => (t.name, t.count)).Order());

    /// <summary>
    /// Only records and never stops the caller, so code after a failed rule still runs. The text
    /// and the cells are worked out before the call, even when the rule holds; they must not fail
    /// in either case.
    /// </summary>
    private void Need(bool holds, string fault, params ReadOnlySpan<ZCoordinate> cells)
    {
        if (!holds)
            _faults.Add(new(fault, cells.ToArray()));
    }

    private ZCoordinate[] CellsWith(ZElementGroup group) => [.. Cells().Where(co => _kinds.Keys.Any(layer => Group(Kind(layer, co)) == group))];

    /// <summary>
    /// NULL for a cell off the board and for a layer that the page doesn't have, so callers can ask
    /// for neighbours without testing the edge. With a width of 9, the cell (2, 3) is entry 29.
    /// </summary>
    private ZElementName Kind(ZElementLayer layer, ZCoordinate co) =>
        co.IsInBox(_data.width, _data.height) && _kinds.TryGetValue(layer, out var kinds) ? kinds[co.x + co.y * _data.width] : ZElementName.NULL;

    /// <summary>
    /// The OBJECT layer alone decides which cells exist; off the board the question is put for
    /// NULL.
    /// </summary>
    private bool IsCell(ZCoordinate co) => ZEraseDefine.HasCell(Kind(ZElementLayer.OBJECT, co));

    private bool IsOnBoard(ZElementGroup group) => _kinds.Values.Any(kinds => kinds.Any(k => Group(k) == group));

    /// <summary>
    /// Column by column, each from the bottom up. CheckPieces depends on this order to meet a large
    /// piece at its lower left cell.
    /// </summary>
    private IEnumerable<ZCoordinate> Cells()
    {
        for (var x = 0; x < _data.width; x++)
        {
            for (var y = 0; y < _data.height; y++)
                yield return new(x, y);
        }
    }

    private static ZElementGroup Group(ZElementName kind) => Row(kind)?.Group ?? ZElementGroup.NULL;
    /// <summary>
    /// Null for a kind without a row in the table, which Group turns into ZElementGroup.NULL.
    /// </summary>
    private static ZTableM3Element.Entry? Row(ZElementName kind) => ZTableManager.Instance.GetM3ElementByID(kind);

    private void CheckForm()
    {
        Need(_data.width is >= 2 and <= ZEraseDefine.DEFAULT_MAP_W && _data.height is >= 2 and <= ZEraseDefine.DEFAULT_MAP_H,
            $"the board is {_data.width} x {_data.height}; allowed are 2 x 2 to {ZEraseDefine.DEFAULT_MAP_W} x {ZEraseDefine.DEFAULT_MAP_H}");
        Need(_data.limit >= 1, "the limit must be 1 or more");
        Need(_data.mode is ZMapMode.MOVE or ZMapMode.TIME, $"mode {(int)_data.mode} is unknown");
        // Compares the text of the file, since the layers haven't been read yet. CheckCreators
        // takes this layer from _kinds without asking whether it is there.
        Need(_data.layers.Count(l => l.layer == nameof(ZElementLayer.OBJECT)) == 1, "there must be one OBJECT layer");
        foreach (var layer in _data.layers)
            ReadLayer(layer);
        // Gathers the names outside the layers: all drop lists, the pieces dropped first, and the
        // animals. A missing magicBoxCreator counts as an empty list. Later rules parse these
        // names without a test.
        foreach (var name in _data.creators.Append(_data.magicBoxCreator ?? new()).SelectMany(c => c.elements).Select(e => e.k)
            .Concat(_data.prePlacedElement.SelectMany(p => p.elements)).Concat(_data.collectionTarget.elements))
            NeedKind(name);

        foreach (var target in _data.targets)
        {
            // NULL and COUNT are names of the enum and would be parsed, but they are no targets.
            Need(ZNames<ZLvTarget>.TryParse(target.name, out var value) && value is not (ZLvTarget.NULL or ZLvTarget.COUNT),
                $"target \"{target.name}\" is unknown");
        }
    }

    private void ReadLayer(ZEraseMapData.LayerData data)
    {
        var size = _data.width * _data.height;
        Need(data.elements.Count == size, $"layer {data.layer} has {data.elements.Count} kinds for {size} cells");
        Need(data.eleParams.Count == 0 || data.eleParams.Count == size, $"layer {data.layer} has {data.eleParams.Count} parameters for {size} cells");
        // Without a known layer there is no key to store the kinds under, so its names are not
        // looked at.
        if (!ZNames<ZElementLayer>.TryParse(data.layer, out var layer) || layer is ZElementLayer.NULL or ZElementLayer.COUNT)
        {
            Need(false, $"layer \"{data.layer}\" is unknown");
            return;
        }
        // NeedKind runs for each name before TryAdd, so unknown kinds are reported in a repeated
        // layer too. The first layer of that name stays.
        Need(_kinds.TryAdd(layer, [.. data.elements.Select(NeedKind)]), $"layer {layer} is there twice");
    }

    private ZElementName NeedKind(string name)
    {
        // Kinds up to RANDOM pass without a row in the table. The kind is returned even after a
        // fault, which keeps the array as long as the layer.
        Need(ZNames<ZElementName>.TryParse(name, out var kind) && (kind <= ZElementName.RANDOM || Row(kind) is not null), $"kind \"{name}\" is unknown");
        return kind;
    }

    private void CheckCreators()
    {
        Need(_data.genPositions.DistinctBy(g => (g.x, g.y)).Count() == _data.genPositions.Count, "a cell is a drop point twice",
            [.. _data.genPositions.GroupBy(g => (g.x, g.y)).Where(same => same.Count() > 1).Select(same => new ZCoordinate(same.Key.x, same.Key.y))]);
        var used = _data.genPositions.Select(g => g.creator).Distinct().ToList();
        // Random pieces on the board need list 0, even if no drop point names it.
        if (_kinds[ZElementLayer.OBJECT].Contains(ZElementName.RANDOM) && !used.Contains(0))
            used.Add(0);
        foreach (var index in used)
        {
            // As uint a negative index becomes huge, -1 for instance 4294967295, so one comparison
            // covers both ends.
            Need((uint)index < (uint)_data.creators.Count && HasWeight(_data.creators[index]), $"drop list {index} is used, but it is missing or empty",
                [.. _data.genPositions.Where(g => g.creator == index).Select(g => new ZCoordinate(g.x, g.y))]);
        }
        // Leaves out indexes without a list; they were reported just above, and reading them would
        // throw.
        foreach (var index in used.Where(index => (uint)index < (uint)_data.creators.Count && _data.creators[index].creatorType == CreatorType.Special))
        {
            // Entries with weight 0 and colour pieces don't count towards the limit.
            var kinds = _data.creators[index].elements.Count(e => e.v > 0 && Group(ZNames<ZElementName>.Parse(e.k)) != ZElementGroup.NORMAL);
            Need(kinds is >= 1 and <= ZEraseDefine.Special_DropCfg_Count, $"a special drop point must drop 1 to {ZEraseDefine.Special_DropCfg_Count} special kinds",
                [.. _data.genPositions.Where(g => g.creator == index).Select(g => new ZCoordinate(g.x, g.y))]);
        }
        // Looks at all lists, used or not, and at that of the gift boxes.
        foreach (var list in _data.creators.Append(_data.magicBoxCreator ?? new()))
        {
            Need(list.elements.DistinctBy(e => e.k).Count() == list.elements.Count, "a drop list names a kind twice");
            Need(list.elements.TrueForAll(e => e.v >= 0), "a drop list has a negative weight");
            Need(list.elements.TrueForAll(e => IsCoat(e.k) || CanDrop(ZNames<ZElementName>.Parse(e.k))), "a drop list holds what is no piece of one cell");
        }
        // Kinds that are not fixed are let through, the others must fit into one cell.
        Need(_data.prePlacedElement.TrueForAll(p => p.GetElements().TrueForAll(k => !ZEraseDefine.IsFixedElement(k) || CanDrop(k))),
            "only pieces of one cell can be dropped first");
        Need(!_data.collectionTarget.isTarget || _data.collectionTarget.elements.Count > 0, "the animals of collectionTarget are missing");
        Need(_data.collectionTarget.elements.TrueForAll(k => Group(ZNames<ZElementName>.Parse(k)) == ZElementGroup.COLLECTION), "collectionTarget holds what is no animal");

        // A set, so a colour that two lists drop counts as one below.
        var dropped = Dropped().ToHashSet();
        Need(!dropped.Concat(_data.prePlacedElement.SelectMany(p => p.GetElements())).Any(k => Group(k) == ZElementGroup.SHELL),
            "shells can't be dropped: they only leave together with those of the board");
        var colours = dropped.Where(ZEraseDefine.IsNormalElement).Count();
        Need(colours >= MinColours || _data.genPositions.Count == 0, $"{colours} colours drop; with fewer than {MinColours} the board never rests");
        if (IsOnBoard(ZElementGroup.GIFT_BOX) || dropped.Any(k => Group(k) == ZElementGroup.GIFT_BOX))
            Need(_data.magicBoxCreator is not null && HasWeight(_data.magicBoxCreator), "gift boxes need a list of what they give", CellsWith(ZElementGroup.GIFT_BOX));
    }

    /// <summary>
    /// A list with nothing but coats counts as empty, because a coat alone is no piece.
    /// </summary>
    private static bool HasWeight(ZEraseMapData.CreatorData list) => list.elements.Exists(e => e.v > 0 && !IsCoat(e.k));
    private static bool IsCoat(string kind) => kind.StartsWith("JELLY", StringComparison.Ordinal);

    /// <summary>Anything else would leave its cell bare, and the generator would drop without end.</summary>
    private static bool CanDrop(ZElementName kind) =>
        ZEraseDefine.IsFixedElement(kind) && Row(kind) is { Layer: ZElementLayer.OBJECT, Width: 1, Height: 1 };
    /// <summary>
    /// A kind without a row counts as small, so CheckPieces passes over it.
    /// </summary>
    private static bool IsSmall(ZElementName kind) => Row(kind) is not { } row || row.Width == 1 && row.Height == 1;

    /// <summary>What the generators of the page can drop.</summary>
    private IEnumerable<ZElementName> Dropped() => _data.genPositions.Select(g => g.creator).Distinct()
        .Where(i => (uint)i < (uint)_data.creators.Count)
        .SelectMany(i => _data.creators[i].elements).Where(e => e.v > 0).Select(e => ZNames<ZElementName>.Parse(e.k));
}
