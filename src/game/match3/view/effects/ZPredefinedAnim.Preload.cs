namespace ZMatch3;

// The first use of an effect reads its file, and each further one that shows at the same time makes another copy. Both
// would be felt in the middle of a chain, so they happen while the board appears.
public sealed partial class ZPredefinedAnim
{
    // What any board may show at any moment, and how many of it at once: a whole colour may turn into special pieces.
    private static readonly (string Name, int Count)[] commonFx =
    [
        (CELL_FLASH, 350), ("fx_erase_A", 50), ("fx_add_score", 12), ("score_hud", 60), (COLLECT, 60), ("fx_ronghe_A", 12),
        ("fx_dj_daodan", 64), ("fx_dj_daodan_boom", 32), ("Fx_baozha", 40), ("fx_shizi_A", 30), ("fx_cross_extra", 30), ("FX_tishi", 30), ("fx_shizi_baozha", 12),
        .. rayNames.Select(name => (name, 16)), ("fx_ts_B", 1), ("FX_ts_A", 40), ("FX_ts_D", 24), ("FX_ts_E", 8),
        ("fx_cuowu", 1), ("fx_ronghe", 1), (FLY, 1), (BURST, 1), (TRAIL, 1), ("fx_dj_daodan_b", 1), ("FX_QY_heng_bao", 1), ("FX_baozha_C", 1),
        ("fx_shizi_C", 1), ("FX_tishi_1", 1), (TAP_MARKER, 1), (HINT_MARKER, 1), ("outLine", 40), ("fx_energy_rocket", 1), ("FX_ts_C", 1), ("fx_tap_spark", 1),
    ];

    private static readonly string[] commonClips = ["HeCheng_anima", "collect_normal", "Normal_rock", "piece_squash", "item_change"];

    // And so many special pieces of a kind.
    private const int SPECIALS = 40;

    // So many copies are made in a frame.
    private const int COPIES_A_FRAME = 8;

    private void Preload(ZEraseMap map)
    {
        var names = new HashSet<string>(commonFx.Select(fx => fx.Name));
        var specials = new List<string>();
        foreach (var cell in map.cells)
        {
            for (var layer = ZElementLayer.FLAP; cell is not null && layer < ZElementLayer.COUNT; layer++)
            {
                if (cell.Get(layer, ZCellShape.CENTER) is { } element)
                    names.Add(ZEraseConfig.elementConfig.GetConfig(element.name).erase_fx);
            }
        }
        names.Remove("");
        for (var kind = ZElementName.NORMAL_A; kind <= ZElementName.SQUARE_ERASE; kind++)
        {
            if (ZEraseDefine.IsSpecialElement(kind) && ZTableManager.Instance.GetM3ElementByID(kind)?.Prefab is { } prefab)
                specials.Add(prefab);
            if (!ZEraseDefine.IsSpecialElement(kind) && !ZEraseDefine.IsNormalElement(kind))
                continue;
            Assets.LoadAsync<Sprite>(ZEraseDefine.FX_SpritePath + kind);
            Assets.LoadAsync<Material>($"{ZEraseDefine.FX_MaterialPath}glow_{kind.ToString().ToLowerInvariant()}");
        }
        foreach (var clip in commonClips)
            Assets.LoadAsync<Clip>(ZEraseElementView.ANIMATION_PATH + clip);
        Board.StartRoutine(FillPool([
            .. names.Select(name => Assets.LoadAsync<Template>(ZEraseElementPool.FX_PATH + name)),
            .. specials.Select(name => Assets.LoadAsync<Template>(ZEraseElementPool.ELEMENT_PATH + name)),
        ], specials));
    }

    private IEnumerator<Wait> FillPool(LoadRequest[] loads, List<string> specials)
    {
        foreach (var load in loads)
            yield return Wait.For(load);
        var mostOfOne = commonFx.Max(fx => fx.Count);
        while (_idleFx.Count < mostOfOne)
            _idleFx.Push(new(this));
        var pool = ZEraseElementPool.Instance;
        var made = 0;
        foreach (var (name, count) in commonFx)
        {
            while (pool.AddFx(name, count))
            {
                if (++made % COPIES_A_FRAME == 0)
                    yield return Wait.Frame;
            }
        }
        foreach (var name in specials)
        {
            while (pool.Add(name, SPECIALS))
            {
                if (++made % COPIES_A_FRAME == 0)
                    yield return Wait.Frame;
            }
        }
    }
}
