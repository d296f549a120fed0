/*
 * Builds and holds what one page shows. Init sets the size and shifts the three roots, and has to
 * run before FullFillMap, because ground meshes are made with that size. FullFillMap then creates
 * the views layer by layer and adds the markers for special creators and wormholes. Views come
 * from the shared pool and are remembered on their elements, while the grounds stay here, one for
 * each layer name.
 */
namespace ZMatch3;

/// <summary>One page of the board: the floor, the views of its elements and the effects over them.</summary>
public sealed class ZEraseMapGrid : Component
{
    private readonly Dictionary<string, ZEraseSpliceElementLayer> _elementGroundLayer = [];
    private Node? _element_root, _ground_layer_root, _effect_root;
    private ZEraseGroundView? _groundView;

    public int width { get; private set; }
    public int height { get; private set; }
    public ZEraseGroundView groundView => _groundView!;
    public Node elementRoot => _element_root!;
    public Node effectRoot => _effect_root!;

    protected override void OnCreate()
    {
        _groundView = Object.Below<ZEraseGroundView>(inactive: true).First();
        _element_root = MakeRoot("elementRoot");
        _effect_root = MakeRoot("effectRoot");
        _ground_layer_root = MakeRoot("groundLayerRoot");
    }

    // The copy for a further page brings its empty roots along.
    private Node MakeRoot(string name) => Node.Find(name) ?? new SceneObject(name, Object) { Layer = ZEraseDefine.M3_Layer }.Node;

    public void Init(ZEraseMapData mapData)
    {
        groundView.Init(mapData);
        InitRoot(mapData.width, mapData.height);
    }

    /// <summary>Puts the middle of the page on the grid's own origin.</summary>
    public void InitRoot(int w, int h)
    {
        width = w;
        height = h;
        // Cell 0 thus begins at the roots' zero: on a page 9 cells wide the roots lie 4.5 cells
        // left of the origin, and the middle of cell 4 falls on it.
        var corner = new Vector3(-w * ZEraseDefine.CELL_SIZE / 2f, -h * ZEraseDefine.CELL_SIZE / 2f, 0);
        _element_root!.LocalPosition = _effect_root!.LocalPosition = _ground_layer_root!.LocalPosition = corner;
    }

    /// <summary>The element's view; a new one only if it has none yet.</summary>
    public ZEraseElementView? CreateElement(ZEraseElement? element)
    {
        if (element is null)
            return null;
        if (element.elementView is { } known)
            return known;
        // Without a template the element keeps no view, so a later call tries again.
        if (ZEraseElementPool.Instance.Get(ZEraseManager.Instance.GetElementPrefab(element), elementRoot) is not { } view)
            return null;
        view.InitElement(element);
        view.Object.Name = Enum.GetName(element.name) ?? "";
        view.SetPosition(element.coordinate);
        view.SetGroundLayer(GetGroundLayer(element));
        element.view = view;
        return view;
    }

    // All elements of one layer name share a mesh, so that their cells join.
    private ZEraseSpliceElementLayer? GetGroundLayer(ZEraseElement element)
    {
        var name = element.groundLayer;
        if (name.Length == 0)
            return null;
        if (_elementGroundLayer.TryGetValue(name, out var layer))
            return layer;
        layer = ZEraseElementPool.Instance.GetElementGroundLayer(name, _ground_layer_root!);
        if (layer is null)
            return null;
        // Size and sorting are set once, from the first element that asks for this name; later
        // ones share them whatever their own layer.
        layer.Init(width, height, element.layer);
        _elementGroundLayer.Add(name, layer);
        return layer;
    }

    public void FullFillMap(ZEraseMap eraseMap)
    {
        CreateElements(eraseMap);
        foreach (var (co, index) in eraseMap.creator.genPositions)
        {
            // The position only holds an index into the creators; other kinds of creator get no
            // marker.
            if (eraseMap.creator.creators[index] is ZEraseElementCreator.CreatorNormal { creatorType: CreatorType.Special } creator)
                groundView.AddSpecialGenPos(co, creator);
        }
        foreach (var (to, from) in eraseMap.wormHoleConnect)
        {
            groundView.AddWormHole(from, true);
            groundView.AddWormHole(to, false);
        }
    }

    public void ReFillElements(ZEraseMap eraseMap)
    {
        foreach (var view in elementRoot.Object.Below<ZEraseElementView>())
            view.Release(true);
        // CreateElement hands back a view that the element still knows, so each reference must be
        // cleared before the views are made anew. A missing cell ends its inner loop at once.
        foreach (var cell in eraseMap.cells)
        {
            for (var layer = ZElementLayer.NULL; cell is not null && layer < ZElementLayer.COUNT; layer++)
            {
                if (cell.Get(layer, ZCellShape.CENTER) is { } element)
                    element.view = null;
            }
        }
        CreateElements(eraseMap);
    }

    private void CreateElements(ZEraseMap eraseMap)
    {
        // Layers form the outer loop, so one layer's views all exist before the next layer's.
        // Empty cells pass null, which CreateElement ignores.
        foreach (var layer in eraseMap.mapLayers)
        {
            foreach (var cell in eraseMap.cells)
                CreateElement(cell?.Get(layer, ZCellShape.CENTER));
        }
    }

    /// <summary>Fades the floor with its markers and the grounds of the elements.</summary>
    public void SetGroundViewAlpha(float alpha)
    {
        groundView.SetAlpha(alpha);
        // Reaches just the grounds made so far; one created later does not receive this alpha.
        foreach (var layer in _elementGroundLayer.Values)
            layer.groundMesh.SetAlpha(alpha);
    }
}
