namespace Orvane.Game.Tests.Match3;

/// <summary>The tables that a board needs; rows that the game doesn't have yet are filled in.</summary>
internal static class RuleTables
{
    public const int Level = 1;

    public static void Load()
    {
        var tables = GameTables.Loaded;
        if (tables.GetLevelByID(Level) == null)
            tables.LoadOneTable("level", $$"""[{"id":{{Level}}, "pass_rate":"0"}]""");
        if (tables.GetGameConfigByID("group01") == null)
        {
            tables.LoadOneTable("game_config", """
                [{"id":"group01", "m3_limit_combine_max":30, "m3_energy_bomb_capacity":3, "m3_power_rocket_count":3, "plane_init_power":100,
                  "m3_res_step_line_h":1, "m3_res_step_line_v":1, "m3_res_step_bomb":1}]
                """);
        }
    }
}
