/*
 * Draws the editor's notes over the game board: labels for drop lists, ropes, animal entries and
 * exits, and coloured tiles for the weight tools. OnCreate builds the roots, InitMap then sizes
 * the board and aligns them, and only after that can cells be written on. Each setter is given a
 * cell's new state and replaces, adds or removes its view, which is remembered by cell in a
 * dictionary. The board doesn't change the level; its callers keep model and picture in step.
 */
using GestureType = ZMatch3.ZGestureRecognizer2d.GestureType;

namespace ZMatch3Editor;

/// <summary>The board in the level editor: the game's own, with what only the designer sees written over the pieces.</summary>
public sealed class ZEditorEraseMapBoard : ZEraseMapBoard
{
    private const int LabelSize = 24, RopeLabelSize = 20, DropOffset = 40, RopeOffset = -46, MarkOrder = 1000;
    /// <summary>
    /// Low enough for the piece under a mark to stay visible.
    /// </summary>
    private const float MarkAlpha = 0.4f;

    // By cell.
    private readonly Dictionary<ZCoordinate, SceneObject> _dropViews = [], _specialDropViews = [], _ropeViews = [], _collectionDropViews = [], _collectPointViews = [];
    /// <summary>
    /// The tool is part of the key because one cell can carry a mark of each tool at once.
    /// </summary>
    private readonly Dictionary<(WeightMenu, ZCoordinate), SpriteView> _markViews = [];
    /// <summary>
    /// Indexed by the value of WeightMenu, so that a tool's marks can be shown or hidden together
    /// through their root.
    /// </summary>
    private readonly Node[] _markRoots = new Node[Enum.GetValues<WeightMenu>().Length];
    private Node? _editorRoot;
    private Sprite? _whiteSprite;
    private int _width, _height;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The board alone matters here.
        if (Node.Find("background")?.Object.Get<SpriteView>() is { } background)
            background.Color = new(0.3f, 0.34f, 0.38f);
        _editorRoot = CreateRoot("editor_root");
        // Must follow the order of WeightMenu and have one name per value: Booster (0) gets the
        // first root, Intro (4) the last. A missing name would leave a null root, on which InitMap
        // fails.
        string[] names = ["itemGen_root", "cellWeight_root", "collectionWeight_root", "giftBoxWeight_root", "introCell_root"];
        for (var i = 0; i < names.Length; i++)
            _markRoots[i] = CreateRoot(names[i]);
    }

    public Node CreateRoot(string name) => new SceneObject(name, currentMapGrid.Object) { Layer = ZEraseDefine.M3_Layer }.Node;

    /// <summary>
    /// Needs the roots from OnCreate. The size kept here is that of the whole grid, not of the part
    /// the level uses, and SetMark checks against it.
    /// </summary>
    public void InitMap(ZEditorEraseMap map)
    {
        (_width, _height) = (map.width, map.height);
        input.Init(_width, _height);
        input.RegisterGesture([GestureType.TAP, GestureType.SLIDE]);
        currentMapGrid.InitRoot(_width, _height);
        currentMapGrid.groundView.InitEditorMap(map);
        // Half the grid to the left of and below the centre, so a grid 9 cells wide starts 4.5
        // cells to the left. Labels and marks are then placed relative to this corner.
        var corner = new Vector3(-_width * ZEraseDefine.CELL_SIZE / 2f, -_height * ZEraseDefine.CELL_SIZE / 2f, -1);
        _editorRoot!.LocalPosition = corner;
        foreach (var root in _markRoots)
            root.LocalPosition = corner;
    }

    /// <summary>The floor follows the cells.</summary>
    public void SyncMapSize(ZEditorEraseMap map) => currentMapGrid.groundView.SyncEditorGround(map);

    /// <summary>Writes on a cell which drop list feeds it; -1: none.</summary>
    public void SetDrop(ZCoordinate co, int index, CreatorType type, ZElementName[] eles)
    {
        // Both old views go first, so that a cell never shows two labels, and a source that turns
        // from special to default loses its picture.
        Forget(_dropViews, co);
        Forget(_specialDropViews, co);
        if (index == -1)
            return;
        // Special lists come after the default ones and are numbered from 0 again: index
        // Default_Drop_COUNT + 2 reads "Special2", while default index 2 reads "drop2".
        var name = type == CreatorType.Default ? $"drop{index}" : $"{type}{index % ZEraseDefine.Default_Drop_COUNT}";
        _dropViews[co] = CreateLabel(name, co, DropOffset);
        if (type == CreatorType.Special && CreateSpecialGenPos(eles, co) is { } picture)
            _specialDropViews[co] = picture;
    }

    /// <summary>Writes on a cell which ropes run through it, and its place in each.</summary>
    public void SetRope(ZCoordinate co, List<int>? ropeIndex, List<int>? cellIndex)
    {
        Forget(_ropeViews, co);
        if (ropeIndex is null || cellIndex is null)
            return;
        // Pairs the two lists by position: ropes 1 and 2 with places 0 and 4 give
        // "rope(1,0)(2,4)", the first cell of rope 1 and the fifth of rope 2.
        var label = CreateLabel("rope" + string.Concat(ropeIndex.Zip(cellIndex, (rope, cell) => $"({rope},{cell})")), co, RopeOffset);
        label.Get<TextView>()!.FontSize = RopeLabelSize;
        _ropeViews[co] = label;
    }

    public void SetCollectionDrop(ZCoordinate co, bool value) => SetLabel(_collectionDropViews, co, value ? "drop" : null);
    public void SetCollectPoint(ZCoordinate co, bool value) => SetLabel(_collectPointViews, co, value ? "collect" : null);

    /// <summary>Tints a cell: 1 green, 2 red, 0 not at all.</summary>
    public void SetMark(WeightMenu kind, ZCoordinate co, int type)
    {
        if (!co.IsInBox(_width, _height))
            return;
        // A tile is made when a cell gets its first mark, so clearing cells that never had one
        // creates nothing.
        if (!_markViews.TryGetValue((kind, co), out var mark))
        {
            if (type == 0)
                return;
            var holder = new SceneObject("Booster", _markRoots[(int)kind].Object) { Layer = ZEraseDefine.M3_Layer };
            holder.Node.LocalPosition = new(Coordinate2Pos(co), 0);
            mark = _markViews[(kind, co)] = holder.Add<SpriteView>();
            // All marks share one white tile; the colour of each view tints it.
            mark.Sprite = _whiteSprite ??= new(new(ZEraseDefine.CELL_SIZE, ZEraseDefine.CELL_SIZE, new(1, 1, 1)),
                new(0, 0, ZEraseDefine.CELL_SIZE, ZEraseDefine.CELL_SIZE), new(0.5f), 1);
            CommonUtils.SetRenderLayerAndOrder(holder, ZEraseDefine.ORDER_LAYER_EFFECT, MarkOrder);
        }
        // Type 0 only hides the tile and keeps it for the next mark. The red that it gets below is
        // then not seen.
        mark.Object.Active = type > 0;
        mark.Color = type == 1 ? new(0, 1, 0, MarkAlpha) : new(1, 0, 0, MarkAlpha);
    }

    /// <summary>Those of one tool alone, or none.</summary>
    public void ShowMarks(WeightMenu? kind)
    {
        // With null the comparison is false for each index, so all roots are switched off.
        for (var i = 0; i < _markRoots.Length; i++)
            _markRoots[i].Object.Active = i == (int?)kind;
    }

    /// <summary>Moves the picture up or down by whole rows.</summary>
    public void UpdateOffset(ZCoordinate offset) => currentMapGrid.Node.LocalPosition = new(0, offset.y * ZEraseDefine.CELL_SIZE, 0);

    private SceneObject CreateLabel(string txt, ZCoordinate co, int offset)
    {
        var label = currentMapGrid.groundView.CreateLabel(txt, _editorRoot!, Coordinate2Pos(co), offset);
        label.FontSize = LabelSize;
        label.Bold = true;
        label.SortingLayer = ZEraseDefine.ORDER_LAYER_UPONGAMEUI;
        return label.Object;
    }

    /// <summary>
    /// Gives null when the resource can't be had; the caller then leaves the source with its label
    /// alone.
    /// </summary>
    private SceneObject? CreateSpecialGenPos(ZElementName[] eles, ZCoordinate co)
    {
        var picture = ZResourceManager.Instance.CreateSync<SceneObject>(ZEraseElementPool.ELEMENT_PATH + "SpecialCreator", needInstantiate: true);
        if (picture is null)
            return null;
        picture.Node.SetParent(_editorRoot!);
        picture.Node.LocalPosition = new(Coordinate2Pos(co) + new Vector2(0, ZEraseDefine.CELL_SIZE / 2f), 0);
        picture.Get<ZEraseSpecialCreatorView>()?.Init(eles);
        return picture;
    }

    /// <summary>
    /// A label that is already there is kept, which is enough because each dictionary only ever
    /// gets one text.
    /// </summary>
    private void SetLabel(Dictionary<ZCoordinate, SceneObject> labels, ZCoordinate co, string? text)
    {
        if (text is null)
            Forget(labels, co);
        else if (!labels.ContainsKey(co))
            labels[co] = CreateLabel(text, co, 0);
    }

    /// <summary>
    /// Does nothing for a cell without a view, so callers needn't check first. The entry goes
    /// together with the object, so no destroyed view stays in the dictionary.
    /// </summary>
    private static void Forget(Dictionary<ZCoordinate, SceneObject> views, ZCoordinate co)
    {
        if (views.Remove(co, out var view))
            view.Destroy();
    }
}
