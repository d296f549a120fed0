/*
 * Builds the floor mesh of a page and keeps the markers that stand on it. OnCreate fetches the
 * mesh, so it has to run before Init, which sizes the arrays, sets the pieces, centres the node
 * and places gaps and collectors. Markers come from CreateMarker, which also lists their views in
 * _markers for SetAlpha. Worm holes and special creators are kept by cell too, so that
 * RemoveMarker can find them again.
 */
namespace ZMatch3;

/// <summary>The floor of a page and the marks that belong to it: gaps, special creators, worm holes, collection points.</summary>
public sealed partial class ZEraseGroundView : Component
{
    // Board units from the centre of the cell.
    private const float COLLECTOR_OFFSET = -51.2f, CREATOR_OFFSET = 64, HOLE_OFFSET = 62;

    /// <summary>
    /// Holds only the views of markers that have a ZEraseBaseView; SetAlpha reaches no others.
    /// </summary>
    private readonly List<ZEraseBaseView> _markers = [];
    /// <summary>
    /// Empty until a map is set: At then finds each cell out of range and answers null.
    /// </summary>
    private SceneObject?[,] _wormHoles = new SceneObject?[0, 0];
    private SceneObject?[,] _specialCreator = new SceneObject?[0, 0];
    private ZEraseGroundMesh? _groundMesh;

    protected override void OnCreate()
    {
        _groundMesh = Object.Get<ZEraseGroundMesh>();
        _groundMesh!.SetSorting(ZEraseDefine.ORDER_LAYER_GROUND, 0);
    }

    public void Init(ZEraseMapData mapData)
    {
        // The Add methods write straight into these arrays, so the sizes must be set before them
        // and the cell must lie inside.
        _wormHoles = new SceneObject?[mapData.width, mapData.height];
        _specialCreator = new SceneObject?[mapData.width, mapData.height];
        _groundMesh!.InitMap(mapData.width, mapData.height, ZEraseDefine.CELL_SIZE, new ZUVGroundAdapter());
        for (var x = 0; x < mapData.width; x++)
        {
            for (var y = 0; y < mapData.height; y++)
            {
                var co = new ZCoordinate(x, y);
                var kind = mapData.GetElement(co);
                // A cell gets floor, an AIR cell may get a gap marker, and other kinds get
                // neither.
                if (ZEraseDefine.HasCell(kind))
                    _groundMesh.SetPiece(x, y, true);
                else if (kind == ZElementName.AIR)
                    CreateAir(mapData, co);
            }
        }
        // Moves the floor back by half its size, so that its middle lies on the parent's origin: 9
        // cells of width start 4.5 cells to the left.
        Node.LocalPosition = new(-mapData.width * ZEraseDefine.CELL_SIZE / 2f, -mapData.height * ZEraseDefine.CELL_SIZE / 2f, 0);
        _groundMesh.UpdateMesh();

        foreach (var co in mapData.collectionTarget.collectPos)
            CreateMarker("Collector", co, COLLECTOR_OFFSET);
    }

    /// <summary>Marks a gap that pieces fall through: one with cells above and below.</summary>
    public void CreateAir(ZEraseMapData mapData, ZCoordinate co)
    {
        // Looks through the column on both sides of the gap, without the gap itself. With floor at
        // y 0 and 3 and AIR at 2, both ranges find a cell and a marker is made. For AIR at y 0 the
        // first range is empty, so there is none.
        if (HasCell(0, co.y) && HasCell(co.y + 1, mapData.height))
            CreateMarker("AIR", co, 0);

        bool HasCell(int from, int end)
        {
            for (var y = from; y < end; y++)
            {
                if (ZEraseDefine.HasCell(mapData.GetElement(new(co.x, y))))
                    return true;
            }
            return false;
        }
    }

    /// <summary>
    /// The position is local to the node's parent. Mind the order: the y offset comes before the x
    /// offset.
    /// </summary>
    public void PutItem(Node t, ZCoordinate co, float offsety = 0, float offsetx = 0)
    {
        var centre = co.ToMapPosition();
        t.LocalPosition = new(centre.X + offsetx, centre.Y + offsety, 0);
    }

    /// <summary>Marks a cell where special pieces drop, with their pictures.</summary>
    public void AddSpecialGenPos(ZCoordinate co, ZEraseElementCreator.CreatorNormal creator)
    {
        // Clears the cell first; otherwise the old marker would stay in the scene with nothing in
        // the array pointing to it.
        RemoveSpecialGenPos(co);
        var marker = CreateMarker("SpecialCreator", co, CREATOR_OFFSET);
        marker?.Get<ZEraseSpecialCreatorView>()?.Init(creator.elements);
        _specialCreator[co.x, co.y] = marker;
    }

    public SceneObject? GetSpecialCreator(ZCoordinate co) => At(_specialCreator, co);

    public void RemoveSpecialGenPos(ZCoordinate co) => RemoveMarker(_specialCreator, co);

    /// <param name="co">The cell.</param>
    /// <param name="isHead">Pieces go in here; else they come out.</param>
    public void AddWormHole(ZCoordinate co, bool isHead)
    {
        RemoveWormHole(co);
        // Stores null if the template is missing, which reads the same as a cell without a hole.
        _wormHoles[co.x, co.y] = CreateMarker(isHead ? "WORM_HOLE_HEAD" : "WORM_HOLE_TAIL", co, isHead ? -HOLE_OFFSET : HOLE_OFFSET);
    }

    public ZEraseWormHoleView? GetWormHoleView(ZCoordinate co) => At(_wormHoles, co)?.Get<ZEraseWormHoleView>();

    public void RemoveWormHole(ZCoordinate co) => RemoveMarker(_wormHoles, co);

    public void ClearWormHole()
    {
        for (var x = 0; x < _wormHoles.GetLength(0); x++)
        {
            for (var y = 0; y < _wormHoles.GetLength(1); y++)
                RemoveWormHole(new(x, y));
        }
    }

    /// <summary>Fades the floor with everything on it.</summary>
    public void SetAlpha(float alpha)
    {
        _groundMesh!.SetAlpha(alpha);
        foreach (var marker in _markers)
            marker.SetAlpha(alpha);
    }

    private SceneObject? CreateMarker(string template, ZCoordinate co, float offsety)
    {
        var marker = ZResourceManager.Instance.CreateSync<SceneObject>(ZEraseElementPool.ELEMENT_PATH + template, needInstantiate: true);
        if (marker is null)
        {
            Log.Error($"there is no floor marker \"{template}\"");
            return null;
        }
        // The parent is set before the position, because PutItem writes a position relative to it.
        marker.Node.SetParent(Node);
        marker.Active = true;
        PutItem(marker.Node, co, offsety);
        if (marker.Get<ZEraseBaseView>() is { } view)
            _markers.Add(view);
        return marker;
    }

    private void RemoveMarker(SceneObject?[,] markers, ZCoordinate co)
    {
        if (At(markers, co) is not { } marker)
            return;
        // The marker leaves the array and the list before it is destroyed, so later lookups and
        // fades do not meet it.
        markers[co.x, co.y] = null;
        if (marker.Get<ZEraseBaseView>() is { } view)
            _markers.Remove(view);
        marker.Destroy();
    }

    /// <summary>
    /// The first dimension is x, the second y. A cell out of range gives null, so lookups and
    /// removals need no check of their own.
    /// </summary>
    private static SceneObject? At(SceneObject?[,] markers, ZCoordinate co) =>
        co.IsInBox(markers.GetLength(0), markers.GetLength(1)) ? markers[co.x, co.y] : null;
}
