/*
 * Draws the panel anew on each call of BasicInfo: a control is given the present value and answers
 * with the new one, which goes straight back into a field. Numbers stay text as typed, and a new
 * size reaches the board only through Apply, ApplySize and SetSize. Targets of all sorts share one
 * limit, which TargetToggle keeps with the help of TargetCount.
 */
namespace ZMatch3Editor;

// The panel of what is not painted: size, limit, items of a play test, targets.
public sealed partial class ZEditorEraseDialog
{
    private const float Indent = 24, NumberWidth = 60;

    private readonly bool[] _levelItems = new bool[3];
    private string _map_width = "", _map_height = "", _map_limit = "";
    private bool _moveMode, _withSubscript;
    private Vector2 targetScroll;

    // Made anew only when others are chosen.
    private string _targetCaption = "";
    /// <summary>
    /// A number worked out from the choices behind the caption; see TargetCaption.
    /// </summary>
    private int _captionOf;

    private bool _normalTargetGroup, _collectionTargetGroup;
    private GuiList<ZLvTarget> _normalTarget = new();
    /// <summary>
    /// Null at first, so it has to be set before the targets are drawn.
    /// </summary>
    private GuiList<ZLvTarget>.Item _breadTarget = null!;
    private EditorCollectionTarget _collectionTarget = new();

    // Their value is "auto" while the board is counted.
    private List<GuiList<ZLvTarget>.Item> _countedTargets = [];

    private void BasicInfo()
    {
        MapSize();
        GameMode();
        GameItem();
        GameTarget();
    }

    private void MapSize()
    {
        using var _ = _gui.Row();
        _gui.Label("Width");
        _map_width = _gui.Field(_map_width, 44);
        _gui.Label("Height");
        _map_height = _gui.Field(_map_height, 44);
        if (_gui.Button("Apply"))
            ApplySize();
    }

    /// <summary>
    /// Text that is no number is turned down like a size out of range, and the board stays as it
    /// is.
    /// </summary>
    private void ApplySize()
    {
        const int mostWidth = ZEraseDefine.DEFAULT_MAP_W, mostHeight = ZEraseDefine.DEFAULT_MAP_H;
        if (!int.TryParse(_map_width, out var width) || !int.TryParse(_map_height, out var height)
            || width is < 1 or > mostWidth || height is < 1 or > mostHeight)
        {
            ShowTip($"A board is 1 to {mostWidth} cells wide and 1 to {mostHeight} high", null);
            return;
        }
        if (!mapController.IsDrawnBeyond(width, height))
        {
            SetSize(width, height);
            return;
        }
        // The answer comes later, but it applies the width and height read now, whatever is typed
        // meanwhile.
        ShowTip("What is drawn beyond the smaller board will be lost. Go on?", yes =>
        {
            if (yes)
                SetSize(width, height);
        });
    }

    private void SetSize(int width, int height)
    {
        // The size has to change first, so that IsInLevel below judges by the new board. An end
        // that falls outside is taken off alone; its partner keeps its place.
        mapController.SetMapSize(width, height);
        for (var pair = 0; pair < Default_WormHole_COUNT; pair++)
        {
            for (var end = 0; end < 2; end++)
            {
                if (!mapController.IsInLevel(wormHoles[pair, end]))
                    PlaceWormHole(pair, end, ZCoordinate.invalid);
            }
        }
        BoardChanged();
    }

    private void GameMode()
    {
        _gui.Box("Mode");
        using var _ = _gui.Row();
        // Two toggles act as one choice: a click on the one that is already on answers false and
        // is ignored, so one of them stays on.
        if (_gui.Toggle(_moveMode, "Moves"))
            _moveMode = true;
        if (_gui.Toggle(!_moveMode, "Time"))
            _moveMode = false;
        _gui.Flex();
        _map_limit = _gui.Field(_map_limit, NumberWidth);
    }

    private void GameItem()
    {
        _gui.Box("Items");
        _withSubscript = _gui.Toggle(_withSubscript, "Carried item");
        using var _ = _gui.Row();
        for (var i = 0; i < _levelItems.Length; i++)
            _levelItems[i] = _gui.Toggle(_levelItems[i], itemNames[i]);
    }

    /// <summary>
    /// Needs a name for each entry of _levelItems, which is read by the same index.
    /// </summary>
    private static readonly string[] itemNames = ["Item 1", "Item 2", "Item 3"];
    private static readonly string[] animalNames = ["First", "Second", "Third"];

    private void GameTarget()
    {
        _gui.Box("Targets");
        // Stands above the scrolled part and is drawn before the toggles are read, so a click
        // shows in it at the next drawing.
        _gui.Label(TargetCaption());
        using var _ = _gui.Scroll(ref targetScroll);
        _normalTargetGroup = _gui.Toggle(_normalTargetGroup, "Colours");
        foreach (var item in _normalTarget.items)
        {
            // With the group closed its colours are deselected at each drawing and free their
            // places under the limit. The numbers typed for them stay.
            if (_normalTargetGroup)
                NumberTarget(item, Indent);
            else
                item.selected = false;
        }
        NumberTarget(_breadTarget, 0);
        CollectionTarget();
        foreach (var item in _countedTargets)
            CountedTarget(item);
    }

    private void NumberTarget(GuiList<ZLvTarget>.Item item, float indent)
    {
        using var _ = _gui.Row();
        if (indent > 0)
            _gui.Space(indent);
        var was = item.selected;
        item.selected = TargetToggle(was, item.name);
        // Fills in a number just at the moment of choosing; a field that is emptied afterwards
        // stays empty while one types.
        if (item.selected && !was && item.value.Length == 0)
            item.value = "10";
        _gui.Flex();
        if (item.selected)
            item.value = _gui.Field(item.value, NumberWidth);
    }

    private void CollectionTarget()
    {
        // Takes one place under the limit, however many animals take part. Switching it off keeps
        // what was typed.
        _collectionTargetGroup = TargetToggle(_collectionTargetGroup, "Collectables");
        if (!_collectionTargetGroup)
            return;
        _collectionTarget.count = TextFieldWithLabel("Wanted", _collectionTarget.count);
        _collectionTarget.total = TextFieldWithLabel("Total", _collectionTarget.total);
        _collectionTarget.min = TextFieldWithLabel("At least on the board", _collectionTarget.min);
        using var _ = _gui.Row();
        _gui.Space(Indent);
        for (var i = 0; i < animalNames.Length; i++)
            _collectionTarget.kinds[i] = _gui.Toggle(_collectionTarget.kinds[i], animalNames[i]);
    }

    private void CountedTarget(GuiList<ZLvTarget>.Item item)
    {
        // The block ends this row before the next one begins below.
        using (_gui.Row())
        {
            item.selected = TargetToggle(item.selected, item.name);
            _gui.Flex();
            if (item.selected && item.value == Auto)
                _gui.Label(CountOf(item.id));
            else if (item.selected)
                item.value = _gui.Field(item.value, NumberWidth);
        }
        // Jars and what they cover count together: another number could never be reached.
        if (!item.selected || item.id is ZLvTarget.HONEY or ZLvTarget.SPREAD_SAND)
            return;
        using var _ = _gui.Row();
        _gui.Space(Indent);
        var isAuto = _gui.Toggle(item.value == Auto, "Count on the board");
        // Acts only on a change. Switching counting off starts the field with the present count,
        // say 12; switching it on drops the typed number.
        if (isAuto != (item.value == Auto))
            item.value = isAuto ? Auto : CountOf(item.id);
        if (isAuto)
            return;
        // A number of the designer's own stays when the board changes: he sees what lies there now.
        _gui.Flex();
        _gui.Label(CountOf(item.id));
    }

    /// <summary>A level asks for no more than <see cref="MaxTarget"/> things: one more stays off.</summary>
    private bool TargetToggle(bool value, string name)
    {
        var isOn = _gui.Toggle(value, name);
        // What is already on may stay on even at the limit. A new one isn't in TargetCount yet, so
        // there must be fewer than MaxTarget before it.
        return isOn && (value || TargetCount() < MaxTarget);
    }

    /// <summary>
    /// Leaves out the collectables, which have no item of their own; the caption adds them by hand.
    /// </summary>
    private IEnumerable<GuiList<ZLvTarget>.Item> Targets => _normalTarget.items.Append(_breadTarget).Concat(_countedTargets);

    /// <summary>What the level asks for, wherever the list below has been moved.</summary>
    private string TargetCaption()
    {
        // Each item adds a digit to base 3. With the bread target, two colours of which the second
        // is on, and no counted targets, it goes 2 * 31 + 2 = 64, then 192, then 577.
        var chosen = TargetCount() * 31 + (_collectionTargetGroup ? 1 : 0) + (_breadTarget.selected ? 2 : 0);
        foreach (var item in _normalTarget.items)
            chosen = chosen * 3 + (item.selected ? 1 : 0);
        foreach (var item in _countedTargets)
            chosen = chosen * 3 + (item.selected ? 1 : 0);
        // With nothing chosen the number is 0, just as _captionOf is at first; the check of the
        // length makes the first call build "none" all the same.
        if (chosen == _captionOf && _targetCaption.Length > 0)
            return _targetCaption;
        _captionOf = chosen;
        var names = Targets.Where(item => item.selected).Select(item => item.name).ToList();
        if (_collectionTargetGroup)
            names.Add("Collectables");
        return _targetCaption = names.Count > 0 ? string.Join(", ", names) : "none";
    }

    /// <summary>
    /// Has to cover the same targets as Targets plus the collectables, or the limit and the caption
    /// would disagree.
    /// </summary>
    private int TargetCount()
    {
        var count = (_breadTarget.selected ? 1 : 0) + (_collectionTargetGroup ? 1 : 0);
        foreach (var item in _normalTarget.items)
            count += item.selected ? 1 : 0;
        foreach (var item in _countedTargets)
            count += item.selected ? 1 : 0;
        return count;
    }

    /// <summary>
    /// Returns the text as it stands after this drawing; the caller has to store it, or the typing
    /// is lost.
    /// </summary>
    private string TextFieldWithLabel(string name, string value)
    {
        using var _ = _gui.Row();
        _gui.Space(Indent);
        _gui.Label(name);
        _gui.Flex();
        return _gui.Field(value, NumberWidth);
    }
}
