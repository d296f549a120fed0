namespace ZMatch3;

/// <summary>The hub of a played level: what screens, sounds and the tutorial ask it for.</summary>
public sealed partial class ZEraseManager : Singleton<ZEraseManager>
{
    private ZEraseMapController? _eraseController;
    private SpriteAtlas? _elementAtlas;

    /// <summary>The level being played; none between levels.</summary>
    public ZEraseMapController? eraseController
    {
        get => _eraseController;
        set => ZPlayedLevel.current = _eraseController = value;
    }

    public bool IsInM3() => _eraseController != null;

    /// <summary>The level editor is open.</summary>
    public bool isEditor { get; set; }

    public void MarkEditor() => isEditor = true;

    /// <summary>The player has won every level there is.</summary>
    public bool IsM3Finished()
    {
        var record = ZGameRuntime.UserData;
        return record.GetLevel() == record.GetFinishedLevel()
            && ZTableManager.Instance.GetLevel().entries is [.., var last] && last.Id == record.GetLevel();
    }

    /// <summary>A picture of the board's atlas.</summary>
    public Sprite? GetElementSprite(string? resName)
    {
        if (string.IsNullOrEmpty(resName)) return null;
        var sprite = _elementAtlas?.Get(resName);
        if (sprite is null) Log.Error("can't find element res: " + resName);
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

    protected override void OnCreate() => _elementAtlas = Assets.Load<SpriteAtlas>("Match3/Texture/elements");
}
