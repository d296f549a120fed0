namespace ZMatch3;

/// <summary>
/// The board that the player sees: its pages, touch input, falls and effects, and the way from cells to places on the
/// screen and back. All places are those of the page shown.
/// </summary>
public partial class ZEraseMapBoard : Component
{
    private ZEraseInputBoard? _input;
    private ZPredefinedAnim? _predefinedAnim;
    private ZAnimationPlayer? _animPlayer;
    private ZEraseDropDriver? _dropDriver;
    private int _currentPage;
    private ZEraseMapGrid[] _mapGrids = [];
    private Node? _content;
    private float _contentScale = 1;

    // Where the content rests while no page slides.
    private Vector3 _contentBasePos;

    public ZEraseInputBoard input => _input!;
    public ZPredefinedAnim predefinedAnim => _predefinedAnim!;
    public ZAnimationPlayer animPlayer => _animPlayer!;
    public ZEraseDropDriver dropDriver => _dropDriver!;
    public float contentScale => _contentScale;

    /// <summary>The pages slide: nothing on the board can be touched.</summary>
    public bool isMoving { get; private set; }
    public ZEraseMapGrid currentMapGrid => _mapGrids[_currentPage];

    protected override void OnCreate()
    {
        _content = Node.Find("content") ?? throw new InvalidOperationException("the board has no content");
        _contentScale = 1;
        _animPlayer = Object.Get<ZAnimationPlayer>();
        _dropDriver = Object.Get<ZEraseDropDriver>();
        _predefinedAnim = new(this);
        _input = Object.Below<ZEraseInputBoard>(inactive: true).First();
        _mapGrids = [Object.Below<ZEraseMapGrid>(inactive: true).First()];
    }

    /// <summary>Makes one grid a page.</summary>
    public void InitMap(ZEraseMapData[] mapDatas)
    {
        _currentPage = 0;
        var first = _mapGrids[0];
        _mapGrids = new ZEraseMapGrid[mapDatas.Length];
        _mapGrids[0] = first;
        // The copies come before the first page is filled: each starts from the bare template.
        for (var i = 1; i < mapDatas.Length; i++)
        {
            var copy = first.Object.Copy(first.Node.Parent?.Object);
            copy.Active = false;
            _mapGrids[i] = copy.Get<ZEraseMapGrid>()!;
            _mapGrids[i].Init(mapDatas[i]);
        }
        first.Init(mapDatas[0]);
        input.Init(mapDatas[0].width, mapDatas[0].height);
        ZEraseFlyElement.ResetOrder();
    }

    public void FullFillMap(ZEraseMap[] maps)
    {
        for (var i = 0; i < maps.Length; i++)
            _mapGrids[i].FullFillMap(maps[i]);
    }

    /// <summary>Makes all views of the page anew.</summary>
    public void ReFillElements(ZEraseMap map) => currentMapGrid.ReFillElements(map);

    public ZEraseElementView? CreateElement(ZEraseElement? element) => currentMapGrid.CreateElement(element);

    /// <summary>
    /// Puts the board in the middle of a part of the interface. Its scale is that of the largest board there is, so a
    /// cell looks equally large in every level.
    /// </summary>
    public void FixBoardIntoRect(RectNode area)
    {
        var corners = area.Corners;
        var size = corners[2] - corners[0];
        _contentScale = Math.Min(size.Y / ZEraseDefine.mapHeightInPixel, size.X / ZEraseDefine.mapWidthInPixel);
        _content!.LocalScale = new(_contentScale);
        _content.Position = new(corners[0].X + size.X / 2, corners[0].Y + size.Y / 2, _content.Position.Z);
        _contentBasePos = _content.LocalPosition;
    }

    public void SetMapContentHide(bool hide) => _content!.Object.Active = !hide;

    /// <summary>The marker over a cell where a special creator drops; none elsewhere.</summary>
    public SceneObject? GetSpecialCreator(ZCoordinate co) => currentMapGrid.groundView.GetSpecialCreator(co);

    /// <summary>The centre of a cell in board units.</summary>
    public Vector2 Coordinate2Pos(ZCoordinate co) => co.ToMapPosition();

    /// <summary>The centre of a piece of several cells.</summary>
    public Vector2 Coordinate2Pos(ZCoordinate co, int width, int height) =>
        new((co.x + width * 0.5f) * ZEraseDefine.CELL_SIZE, (co.y + height * 0.5f) * ZEraseDefine.CELL_SIZE);

    public Vector2 Coordinate2Pos(float x, float y) => new((x + 0.5f) * ZEraseDefine.CELL_SIZE, (y + 0.5f) * ZEraseDefine.CELL_SIZE);

    public Vector3 Coordinate2WordPos(ZCoordinate co) => ToWorld(Coordinate2Pos(co));
    public Vector3 Coordinate2WordPos(ZCoordinate co, int width, int height) => ToWorld(Coordinate2Pos(co, width, height));
    public Vector3 Coordinate2WordPos(float x, float y) => ToWorld(Coordinate2Pos(x, y));

    /// <summary>From the world into board units.</summary>
    public Vector3 World2Local(Vector3 pos) => currentMapGrid.elementRoot.ToLocal(pos);

    /// <summary>Somewhere on the page, its outer edges included.</summary>
    public bool IsWorldPosOnBoard(Vector3 pos)
    {
        var local = World2Local(pos);
        return local.X >= 0 && local.Y >= 0
            && local.X <= currentMapGrid.width * ZEraseDefine.CELL_SIZE && local.Y <= currentMapGrid.height * ZEraseDefine.CELL_SIZE;
    }

    public Vector2 GetMapBoardCenter() => Coordinate2Pos((currentMapGrid.width - 1) * 0.5f, (currentMapGrid.height - 1) * 0.5f);

    /// <summary>The page's corners in the world: lower left, upper left, upper right, lower right.</summary>
    public Vector3[] GetMapBoardRect()
    {
        var (right, top) = (currentMapGrid.width - 0.5f, currentMapGrid.height - 0.5f);
        return
        [
            Coordinate2WordPos(-0.5f, -0.5f), Coordinate2WordPos(-0.5f, top),
            Coordinate2WordPos(right, top), Coordinate2WordPos(right, -0.5f),
        ];
    }

    private Vector3 ToWorld(Vector2 pos) => currentMapGrid.elementRoot.ToWorld(new(pos, 0));
}
