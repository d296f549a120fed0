namespace ZMatch3;

/// <summary>The hub of a played level: what screens, sounds and the tutorial ask it for.</summary>
public sealed partial class ZEraseManager : Singleton<ZEraseManager>
{
    internal const string BoardTemplate = "Dialogs/Game_Map_Board";

    private ZEraseMapController? _eraseController;
    private SpriteAtlas? _elementAtlas;

    /// <summary>The level being played; none between levels.</summary>
    public ZEraseMapController? eraseController
    {
        get => _eraseController;
        set => ZPlayedLevel.current = _eraseController = value;
    }

    /// <summary>The level editor is open.</summary>
    public bool isEditor { get; set; }

    /// <summary>The level belongs to a challenge.</summary>
    public bool isInChallengeM3 { get; set; }

    /// <summary>The camera that shows the board.</summary>
    public Camera? match3Camera => ZUICamera.Instance.UICamera;

    /// <summary>A level is being played.</summary>
    public bool IsInM3() => _eraseController is not null;

    public void MarkEditor() => isEditor = true;

    /// <summary>The player has won every level there is.</summary>
    public bool IsM3Finished()
    {
        var record = ZGameRuntime.UserData;
        return record.GetLevel() == record.GetFinishedLevel()
            && ZTableManager.Instance.GetLevel().entries is [.., var last] && last.Id == record.GetLevel();
    }

    /// <summary>A new board, as a component of the given class. None when its template is missing.</summary>
    public T? LoadMapBoard<T>() where T : Component, new()
    {
        if (Assets.Load<Template>(BoardTemplate) is { } template)
            return template.Copy().Add<T>();
        Log.Error("Load map Game_Map_Board failed!");
        return null;
    }

    /// <summary>A picture of the board's atlas.</summary>
    public Sprite? GetElementSprite(string? resName)
    {
        if (string.IsNullOrEmpty(resName))
            return null;
        var sprite = _elementAtlas?.Get(resName);
        if (sprite is null)
            Log.ErrorOnce("can't find element res: " + resName);
        return sprite;
    }

    public Sprite? GetElementResource(ZElementName name) => GetElementSprite(ZTableManager.Instance.GetM3ElementByID(name)?.Resource);

    public Sprite? GetTargetResource(ZLvTarget target) => GetElementSprite(ZTableManager.Instance.GetM3GoalByID(target)?.Resource);

    /// <summary>The template of an element's view.</summary>
    public string GetElementPrefab(ZEraseElement element) => element.HasSubscript ? element.param! : element.prefab;

    /// <summary>The picture of the item that pieces of the running level may carry; empty if they carry none.</summary>
    public string GetSubscriptElementIcon() => ZPlayedLevel.current?.eraseRuntime.extraMapData is { } extra
        ? ZTableManager.Instance.GetItemByID(extra.subscriptItemId)?.Icon ?? ""
        : "";

    /// <summary>Where a cell of the board, or a place between cells, lies in the world; the origin between levels.</summary>
    public Vector3 GetWorldPosByCoordinate(Vector2 coordinate) =>
        _eraseController?.eraseMapBoard.Coordinate2WordPos(coordinate.X, coordinate.Y) ?? Vector3.Zero;

    protected override void OnCreate() => _elementAtlas = Assets.Load<SpriteAtlas>("Match3/Texture/elements");

    // The game may end in the middle of a level.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (_eraseController is not null && ZPlayedLevel.current == _eraseController)
            ZPlayedLevel.current = null;
    }
}
