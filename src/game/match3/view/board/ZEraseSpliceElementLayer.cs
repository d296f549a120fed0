namespace ZMatch3;

/// <summary>The common ground of all elements of one layer name on a page, as grass is.</summary>
public sealed class ZEraseSpliceElementLayer : Component
{
    private int _width, _height;
    private ZEraseGroundMesh? _groundMesh;

    /// <summary>Its picture has several tiles for filled corners.</summary>
    [Authored] public bool hasDecoration { get; set; }

    public ZEraseGroundMesh groundMesh => _groundMesh!;

    protected override void OnCreate() => _groundMesh = Object.Get<ZEraseGroundMesh>();

    public void Init(int width, int height, ZElementLayer layer)
    {
        _width = width;
        _height = height;
        groundMesh.InitMap(width, height, ZEraseDefine.CELL_SIZE, new ZUVElementAdapter(hasDecoration));
        groundMesh.SetSorting(ZEraseDefine.ORDER_LAYER_ELEMENT, ZEraseDefine.ElementLayerToOrder(layer, layer != ZElementLayer.JELLY));
    }

    public void AddElement(ZCoordinate co) => UpdateCoordinate(co, true);

    public void UpdateCoordinate(ZCoordinate co, bool hasElement)
    {
        if (!co.IsInBox(_width, _height))
            return;
        groundMesh.SetPiece(co.x, co.y, hasElement);
        groundMesh.UpdateMesh();
    }

    public void ClearMap()
    {
        groundMesh.CleanMesh();
        groundMesh.UpdateMesh();
    }
}
