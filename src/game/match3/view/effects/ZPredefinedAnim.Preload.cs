namespace ZMatch3;

// The first use of an effect reads its file and draws its pictures: that would be felt in the middle of a chain.
public sealed partial class ZPredefinedAnim
{
    // What any board may show at any moment.
    private static readonly string[] commonFx =
    [
        CELL_FLASH, "fx_erase_A", "fx_cuowu", "fx_ronghe", "fx_ronghe_A", FLY, COLLECT, "score_hud", "fx_add_score", BURST, TRAIL,
        "fx_dj_daodan", "fx_dj_daodan_b", "fx_dj_daodan_boom", "FX_QY_heng_bao", "Fx_baozha", "FX_baozha_C",
        "fx_shizi_A", "fx_shizi_C", "fx_cross_extra", "fx_shizi_baozha", "FX_tishi", "FX_tishi_1", TAP_MARKER, HINT_MARKER, "fx_energy_rocket",
        "fx_ts_B", "FX_ts_A", "FX_ts_C", "FX_ts_D", "FX_ts_E", .. rayNames, "fx_tap_spark",
    ];

    /// <summary>Reads in the background what the board is likely to need.</summary>
    private static void Preload(ZEraseMap map)
    {
        var names = new HashSet<string>(commonFx);
        foreach (var cell in map.cells)
        {
            for (var layer = ZElementLayer.FLAP; cell != null && layer < ZElementLayer.COUNT; layer++)
            {
                if (cell.Get(layer, ZCellShape.CENTER) is { } element)
                    names.Add(ZEraseConfig.elementConfig.GetConfig(element.name).erase_fx);
            }
        }
        names.Remove("");
        foreach (var name in names)
            Assets.LoadAsync<Template>(ZEraseElementPool.FX_PATH + name);
    }
}
