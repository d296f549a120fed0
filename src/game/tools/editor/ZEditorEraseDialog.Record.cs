/*
 * Translates between the fields behind the panels and ZEraseMapData. Save parses the typed texts,
 * then adds worm holes, drop points and targets, and lets the map controller write the board. Load
 * starts with Clear, because the steps after it only overwrite what the record contains. Numbers
 * are read in two ways: Number throws and so stops the save, while Count turns unreadable text
 * into 0.
 */
namespace ZMatch3Editor;

// From the panels to the record of a level, and back.
public sealed partial class ZEditorEraseDialog
{
    /// <summary>
    /// The first sizes the worm hole loops and the captions of the palette; the second is the most
    /// targets that a saved record keeps.
    /// </summary>
    public const int Default_WormHole_COUNT = 20, MaxTarget = 3;
    /// <summary>
    /// Stands in the value field of a target in place of a number: Save then counts on the board,
    /// and Load writes it back when autoCount is set.
    /// </summary>
    private const string Auto = "auto";

    // Which of them are asked for first decides what the bot goes for: they keep the order of their file.
    private readonly List<ZLvTarget> _targetOrder = [];

    /// <summary>Builds the record of the edited level.</summary>
    /// <exception cref="FormatException">Something typed is no number; the message says what.</exception>
    public ZEraseMapData Save()
    {
        // A bad number throws at the first field that has one, so the message names a single field
        // and the caller gets no record.
        var data = new ZEraseMapData
        {
            width = mapController.eraseMap.realWidth,
            height = mapController.eraseMap.realHeight,
            limit = Number(_map_limit, _moveMode ? "Moves" : "Time"),
            mode = _moveMode ? ZMapMode.MOVE : ZMapMode.TIME,
            itemBoosterConfig = SaveWeights(WeightMenu.Booster),
            cellWeightConfig = SaveWeights(WeightMenu.Cell),
            collectionWeightConfig = SaveWeights(WeightMenu.Collection),
            giftBoxWeightConfig = SaveWeights(WeightMenu.GiftBox),
            introCellKey = _introCellKey.Length > 0 ? _introCellKey : null,
            mouseRefreshCount = Count(_mouseRefreshCount),
            jamBagCountLimit = Number(_jamBagCountLimit, "Most drops"),
        };
        // Only a pair with both ends in the level and on different cells is written, and the gaps
        // close up: if just holes 1 and 3 are complete, they come back from Load as 1 and 2.
        for (var i = 0; i < Default_WormHole_COUNT; i++)
        {
            var (from, to) = (wormHoles[i, 0], wormHoles[i, 1]);
            if (mapController.IsInLevel(from) && mapController.IsInLevel(to) && from != to)
                data.wormHole.Add(new() { from = from, to = to });
        }
        // The position in this list is what ties a point to its place, since Load matches them by
        // index.
        data.creators = [.. _dropConfigs.Select(point => point.Save())];
        data.magicBoxCreator = _magicBoxDropConfig.Save();
        // A box without elements is stored as null, which Load answers with a newly built
        // configuration.
        if (data.magicBoxCreator.elements.Count == 0)
            data.magicBoxCreator = null;
        SaveTargets(data);
        mapController.Save(data);
        return data;
    }

    /// <summary>Puts a record into the editor. Its names and places must be known to be good (<see cref="EditorLevelFile"/>).</summary>
    public void Load(ZEraseMapData data)
    {
        // Must come first: the target order is only appended to, and worm holes or collection
        // fields absent from the record would otherwise remain from the previous level.
        Clear();
        (_map_width, _map_height) = (data.width.ToString(), data.height.ToString());
        (_map_limit, _moveMode) = (data.limit.ToString(), data.mode == ZMapMode.MOVE);
        _jamBagCountLimit = data.jamBagCountLimit.ToString();
        _mouseRefreshCount = data.mouseRefreshCount.ToString();
        // An empty text stands for no key, and Save makes it null again.
        _introCellKey = data.introCellKey ?? "";
        LoadWeights(WeightMenu.Booster, data.itemBoosterConfig);
        LoadWeights(WeightMenu.Cell, data.cellWeightConfig);
        LoadWeights(WeightMenu.Collection, data.collectionWeightConfig);
        LoadWeights(WeightMenu.GiftBox, data.giftBoxWeightConfig);

        mapController.Load(data);
        for (var i = 0; i < data.wormHole.Count; i++)
        {
            PlaceWormHole(i, 0, data.wormHole[i].from);
            PlaceWormHole(i, 1, data.wormHole[i].to);
        }
        // All points are rebuilt with weight0 set, unlike in Clear, before the record fills them.
        for (var i = 0; i < _dropConfigs.Count; i++)
            _dropConfigs[i] = NewPoint(ZEditorEraseMap.TypeOf(i), weight0: true);
        // A record may hold fewer or more points than the editor: the ones it lacks stay as just
        // built, and surplus ones are ignored.
        for (var i = 0; i < Math.Min(_dropConfigs.Count, data.creators.Count); i++)
            _dropConfigs[i].Load(data.creators[i]);
        _magicBoxDropConfig = new(CreatorType.Default, ZEditorUIBuilder.BuildMagicBoxDropCfg(), weight0: true);
        if (data.magicBoxCreator is not null)
            _magicBoxDropConfig.Load(data.magicBoxCreator);
        LoadTargets(data);
    }

    /// <summary>Everything but the board as a new level has it.</summary>
    private void Clear()
    {
        _mapOffset = ZCoordinate.zero;
        (_map_width, _map_height) = (ZEraseDefine.DEFAULT_MAP_W.ToString(), ZEraseDefine.DEFAULT_MAP_H.ToString());
        (_moveMode, _autoPlay, _map_limit) = (true, false, "20");
        (_jamBagCountLimit, _mouseRefreshCount, _introCellKey) = ("-1", "3", "");
        (_selectedRopeIndex, _selectedWormHole, _wormHoleOperation) = (0, 1, 0);
        foreach (var kind in Enum.GetValues<WeightMenu>())
            _weights[(int)kind] = kind == WeightMenu.Booster ? new("1", "10", "0") : new("10", "1", "0");
        // Marks both ends as not placed.
        for (var i = 0; i < Default_WormHole_COUNT; i++)
            wormHoles[i, 0] = wormHoles[i, 1] = ZCoordinate.invalid;
        // With no flag set, GetUsedItems returns no boosters for a test play.
        Array.Clear(_levelItems);

        _selectedDropIndex = 0;
        _magicBoxDropConfig = new(CreatorType.Default, ZEditorUIBuilder.BuildMagicBoxDropCfg(), weight0: false);
        _dropConfigs.Clear();
        // Two runs of Default_Drop_COUNT points; the remainder is 0 at the first point of each
        // run, so just indexes 0 and Default_Drop_COUNT get weight0 false.
        for (var i = 0; i < ZEraseDefine.Default_Drop_COUNT * 2; i++)
            _dropConfigs.Add(NewPoint(ZEditorEraseMap.TypeOf(i), weight0: i % ZEraseDefine.Default_Drop_COUNT > 0));

        _targetOrder.Clear();
        _normalTarget = ZEditorUIBuilder.BuildNormalTarget();
        _countedTargets = ZEditorUIBuilder.BuildCountedTargets();
        // Coins mostly fall in, and are collected until the time is up: their number only has to be there.
        foreach (var item in _countedTargets)
            item.value = item.value.Length > 0 ? item.value : item.id == ZLvTarget.COIN ? "1" : Auto;
        _breadTarget = new("Drop of water", "10", false, ZLvTarget.BREAD);
        (_normalTargetGroup, _collectionTargetGroup, _collectionTarget) = (true, false, new());
        ForgetFaults();
    }

    /// <summary>
    /// Gathers the selected targets first, and sorts and cuts them only at the end, so that the
    /// remembered order decides which ones stay.
    /// </summary>
    private void SaveTargets(ZEraseMapData data)
    {
        foreach (var item in _normalTarget.items.Append(_breadTarget).Where(item => item.selected))
            data.targets.Add(new() { name = item.id.ToString(), count = Count(item.value) });
        foreach (var item in _countedTargets.Where(item => item.selected))
        {
            var isAuto = item.value == Auto;
            // The counted number is stored along with the flag, so the record has a real count;
            // Load goes by the flag and shows "auto" again.
            var count = isAuto ? mapController.CountTargetInMap(item.id) : Count(item.value);
            data.targets.Add(new() { name = item.id.ToString(), count = count, autoCount = isAuto });
        }
        if (_collectionTargetGroup)
        {
            var total = Number(_collectionTarget.total, "Total");
            // An empty field means that all are wanted: a total of 30 gives a count of 30.
            var wanted = _collectionTarget.count.Length > 0 ? Number(_collectionTarget.count, "Wanted") : total;
            data.targets.Add(new() { name = nameof(ZLvTarget.COLLECTION), count = wanted });
            data.collectionTarget.isTarget = true;
            data.collectionTarget.total = total;
            data.collectionTarget.min = Number(_collectionTarget.min, "At least on the board");
            for (var i = 0; i < _collectionTarget.kinds.Length; i++)
            {
                // Kind i is the name i places after COLLECTION1, so those enum values must follow
                // one another. LoadTargets relies on the same rule.
                if (_collectionTarget.kinds[i])
                    data.collectionTarget.elements.Add((ZElementName.COLLECTION1 + i).ToString());
            }
        }
        // The sort is stable, so targets without a remembered place follow the others in the order
        // they were added. If NORMAL_A, NORMAL_B, BREAD and COLLECTION were added and the order
        // holds COLLECTION, BREAD, the result is COLLECTION, BREAD, NORMAL_A, and NORMAL_B is cut.
        data.targets = [.. data.targets.OrderBy(PlaceOf).Take(MaxTarget)];

        int PlaceOf(ZEraseMapData.Target target) => _targetOrder.IndexOf(ZNames<ZLvTarget>.Parse(target.name)) is >= 0 and var place ? place : int.MaxValue;
    }

    private void LoadTargets(ZEraseMapData data)
    {
        // The record alone decides, so nothing that the newly built list had selected may remain.
        foreach (var item in _normalTarget.items)
            item.selected = false;
        _normalTargetGroup = false;
        foreach (var target in data.targets)
        {
            var id = ZNames<ZLvTarget>.Parse(target.name);
            // Added before the lookup, so a target that has no item in the panel keeps its place
            // for the next save as well.
            _targetOrder.Add(id);
            if (Targets.FirstOrDefault(i => i.id == id) is not { } item)
                continue;
            item.selected = true;
            item.value = target.autoCount ? Auto : target.count.ToString();
            // One target between NORMAL_A and NORMAL_F is enough to switch the group on.
            _normalTargetGroup |= id is >= ZLvTarget.NORMAL_A and <= ZLvTarget.NORMAL_F;
        }
        var collection = data.collectionTarget;
        _collectionTargetGroup = collection.isTarget;
        if (!_collectionTargetGroup)
            return;
        // Written only if it differs from the total, the counterpart of the empty field in
        // SaveTargets: 30 of 30 leaves it empty, 20 of 30 shows "20".
        if (data.targets.Find(t => t.name == nameof(ZLvTarget.COLLECTION)) is { } wanted && wanted.count != collection.total)
            _collectionTarget.count = wanted.count.ToString();
        (_collectionTarget.total, _collectionTarget.min) = (collection.total.ToString(), collection.min.ToString());
        for (var i = 0; i < _collectionTarget.kinds.Length; i++)
            _collectionTarget.kinds[i] = collection.elements.Contains((ZElementName.COLLECTION1 + i).ToString());
    }

    private ZEraseMapData.ItemBoosterConfig SaveWeights(WeightMenu kind) => new()
    {
        normal = Number(_weights[(int)kind].normalWeight, "Normal weight"),
        special1 = Number(_weights[(int)kind].special1Weight, "Special 1 weight"),
        special2 = Number(_weights[(int)kind].special2Weight, "Special 2 weight"),
    };

    /// <summary>
    /// Replaces the whole entry, so the class chosen in it for painting is not kept.
    /// </summary>
    private void LoadWeights(WeightMenu kind, ZEraseMapData.ItemBoosterConfig config) =>
        _weights[(int)kind] = new(config.normal.ToString(), config.special1.ToString(), config.special2.ToString());

    /// <summary>
    /// Special points get a different list of drops, so the type has to be right when the point is
    /// created.
    /// </summary>
    private static CreatorPoint NewPoint(CreatorType type, bool weight0) =>
        new(type, type == CreatorType.Special ? ZEditorUIBuilder.BuildSpecialDropCfg() : ZEditorUIBuilder.BuildDropCfg(), weight0);

    /// <summary>
    /// Spaces around the number and a minus sign are accepted, as the default limit "-1" needs.
    /// Empty text, fractions and values beyond the range of int throw, with the caption telling
    /// which field it was.
    /// </summary>
    private static int Number(string text, string caption) =>
        int.TryParse(text.Trim(), out var number) ? number : throw new FormatException($"{caption}: \"{text}\" is no whole number");

    /// <summary>
    /// For fields where a missing number must not stop the save: " 12 " gives 12, while empty or
    /// unreadable text gives 0.
    /// </summary>
    private static int Count(string text) => int.TryParse(text.Trim(), out var number) ? number : 0;
}
