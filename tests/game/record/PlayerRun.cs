/*
 * Sets up the player's record and the components that act on it, so that tests can drive them by
 * events or call them directly. The constructor starts a GameRun, loads the small tables, puts a
 * fresh ZUserData in ZGameRuntime and reads the saved file into it, then adds the logic components
 * and, unless told otherwise, sends the start events. Tables, record and event manager are static
 * and shared, so a run must be disposed before the next one begins. Dispose ends the game and puts
 * the real tables back.
 */
namespace Orvane.Game.Tests;

/// <summary>
/// The player's record with its logic, without the rest of the game, on small tables of its own. A second run on the
/// same data folder is the same player after a restart.
/// </summary>
public sealed class PlayerRun : IDisposable
{
    /// <summary>
    /// Goes into game_config below and is a new player's energy. SaveFileTests.Break looks for this
    /// 30 in the save's text, so a change here must be made there too.
    /// </summary>
    public const int MaxEnergy = 30;
    public const int EnergyPeriod = 600;
    /// <summary>
    /// Ids from the item table below: 201 to 203 are BALLOON fragments of quality 1 to 3, 211 is a
    /// SAND fragment of quality 1.
    /// </summary>
    public const int GreyBalloon = 201, BlueBalloon = 202, PurpleBalloon = 203, GreySand = 211;
    public const int Chest = 301, Pebble = 401;

    /// <summary>
    /// Table name to rows. A name must also be a json file among the game's own tables, because
    /// Dispose reads that file to undo the replacement. Tests count on the numbers: 1000 coins and
    /// 50 gems for a new player, and 60 levels, which is where a level that is too high ends.
    /// </summary>
    private static readonly Dictionary<string, string> tables = new()
    {
        ["game_config"] = $$"""
            [{"id":"group01","max_energy":{{MaxEnergy}},"per_energy_recover_cd":{{EnergyPeriod}},"init_coin":1000,"init_gem":50,
              "init_owl_coin":5,"combine_cost_rate":1,"essence_count_quality_blue":5,"essence_count_quality_purple":20,
              "fragment_combine_step":10,"plane_init_power":10,"plane_unlock_level":5}]
            """,
        ["item"] = """
            [{"id":1,"type":"COIN"},{"id":2,"type":"GEM"},{"id":3,"type":"ENERGY"},{"id":4,"type":"OWLCOIN"},
             {"id":11,"type":"BOOSTER","type_param":"pre_double_bomb"},{"id":14,"type":"BOOSTER","type_param":"in_one_erase"},
             {"id":101,"type":"ITEM"},{"id":102,"type":"ITEM"},{"id":106,"type":"ITEM"},{"id":111,"type":"ITEM"},
             {"id":113,"type":"ITEM"},{"id":120,"type":"TEMP"},
             {"id":201,"type":"FRAGMENT","type_param":"BALLOON","quality":1},
             {"id":202,"type":"FRAGMENT","type_param":"BALLOON","quality":2},
             {"id":203,"type":"FRAGMENT","type_param":"BALLOON","quality":3},
             {"id":211,"type":"FRAGMENT","type_param":"SAND","quality":1},
             {"id":301,"type":"CHEST","type_param":"1","quality":1},
             {"id":401,"type":"SELL","quality":1,"sell_price":50}]
            """,
        ["booster"] = """[{"id":"pre_double_bomb"},{"id":"in_one_erase"}]""",
        ["level"] = "[" + string.Join(",", Enumerable.Range(1, 60).Select(id => $$"""{"id":{{id}},"target_1":"BALLOON","target_2":"SAND","pass_rate":"0.5"}""")) + "]",
        ["item_chest"] = """[{"id":1,"type":0,"item_type":"FRAGMENT","quality":1,"drop_id":1}]""",
        ["drop"] = """
            [{"id":1,"fixed_drop_1":1,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0"},
             {"id":2,"rate_drop_1":2,"rate_1":"1","rate_drop_2":3,"rate_2":"0","rate_3":"0","rate_4":"0"},
             {"id":3,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0","select_drop_1":2,"select_drop_2":3,"weight_2":5},
             {"id":4,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0","select_drop_1":2},
             {"id":5,"fixed_drop_1":4,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0"},
             {"id":6,"fixed_drop_1":5,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0"},
             {"id":7,"fixed_drop_1":6,"fixed_drop_2":7,"fixed_drop_3":8,"rate_1":"0","rate_2":"0","rate_3":"0","rate_4":"0"}]
            """,
        ["drop_group"] = """
            [{"id":1,"item_type":"FRAGMENT","quality":1,"min":3,"max":3},
             {"id":2,"item_type":"COIN","item_id":1,"drop_same":1,"min":100,"max":100},
             {"id":3,"item_type":"GEM","item_id":2,"drop_same":1,"min":2,"max":4},
             {"id":4,"item_type":"ITEM","item_id":113,"drop_same":1,"min":3,"max":1},
             {"id":5,"item_type":"FRAGMENT","quality":3,"drop_same":1,"min":1,"max":1},
             {"id":6,"item_type":"FRAGMENT","quality":1,"min":60,"max":60},
             {"id":7,"item_type":"ITEM","quality":0,"min":200,"max":200},
             {"id":8,"item_type":"FRAGMENT","quality":2,"min":1,"max":1}]
            """,
        ["level_chest"] = """
            [{"id":1,"need_level":5,"gem_cost_1":10,"gem_cost_2":20,"item_1":1,"coun_1":500,"weight_1":1000000,"item_2":2,"coun_2":5,"weight_2":1,
              "item_3":4,"coun_3":7,"weight_3":1,"item_4":201,"coun_4":1,"item_5":202,"coun_5":1},
             {"id":2,"need_level":10,"item_1":1,"coun_1":1},{"id":3,"need_level":15,"item_1":1,"coun_1":1}]
            """,
        ["improve_cost"] = "[" + string.Join(",", Enumerable.Range(2, 29).Select(id => $$"""{"id":{{id}},"fragment_grey":2,"fragment_blue":{{(id > 10 ? 1 : 0)}},"essence":1,"coin":100}""")) + "]",
        ["improve_times"] = """[{"id":2,"success":0},{"id":3,"success":1}]""",
        ["skill_open"] = """[{"id":1,"skill":"EnergyLimit"},{"id":2,"skill":"Coin"}]""",
        ["skill"] = """
            [{"id":"EnergyLimit","weight":1,"param":5,"overrid_count":4},{"id":"EnergyRecovery","weight":0,"param":200,"overrid_count":4},
             {"id":"Coin","weight":0,"param":10,"overrid_count":3},{"id":"ImproveBomb","weight":0,"param":1,"overrid_count":9}]
            """,
        ["m3_goal"] = """
            [{"id":"BALLOON","init_score":10,"can_improve":1,"skill_rate_step":"0","scale_x":"1","scale_y":"1"},
             {"id":"SAND","init_score":10,"can_improve":1,"skill_rate_step":"0","scale_x":"1","scale_y":"1"}]
            """,
        ["new_feature"] = """[{"id":"improve","unlock_level":3}]""",
        ["event"] = "[]",
    };

    private readonly SceneObject _root;

    /// <summary>
    /// With started false the saved file is still read, but neither start event is sent, so changes
    /// stay unwritten until a test sends GameStart itself.
    /// </summary>
    public PlayerRun(string? data = null, bool started = true)
    {
        // Comes first because it is given the data folder in which LoadFromLocal then looks for
        // the save.
        Game = new GameRun("", data: data);
        foreach (var (table, rows) in tables)
            ZTableManager.Instance.LoadOneTable(table, rows);
        // A new record replaces the one of an earlier run, so what a second run knows of the
        // player comes from the file and not from memory.
        ZGameRuntime.UserData = new ZUserData();
        ZUserDataLogic.LoadFromLocal(ZGameRuntime.UserData);
        _root = new SceneObject("player");
        Logic = Add<ZUserDataLogic>();
        Add<ZBagLogic>();
        if (started)
        {
            Send(LoadLocalUserData.Create());
            Send(GameStart.Create());
        }
    }

    public GameRun Game { get; }
    public ZUserDataLogic Logic { get; }
    /// <summary>
    /// Looked up in the static at each use, so it is the record that is current now, even if that
    /// was replaced after this run was made.
    /// </summary>
    public ZUserData User => ZGameRuntime.UserData;

    /// <summary>
    /// Put together from the current client id at each use. A test that needs the path after the
    /// run has ended takes it before.
    /// </summary>
    public string SaveFile => ZUserDataLogic.localFilePath + User.GetClientId();

    public T Add<T>() where T : Component, new() => _root.Add<T>();

    public void Send(ZGameEvent e) => ZEventManager.Instance.Send(e);

    /// <summary>
    /// Goes by event through the game's own handling of items, unlike User.SetCoins. Give(1, 5) is
    /// five coins, Give(3, 5) five energy.
    /// </summary>
    public void Give(int itemId, int count) => Send(UserAddItem.Create(itemId, count, ResourceSlot.Other, true));

    /// <summary>
    /// The answer is read as soon as Send returns, so the callback must have run by then. Null
    /// keeps a payment that nobody handled apart from one that was refused.
    /// </summary>
    public bool Pay(int itemId, int count)
    {
        bool? answer = null;
        Send(UserCheckAndCostItem.Create(itemId, count, paid => answer = paid, ResourceSlot.Other));
        return answer ?? throw new InvalidOperationException("a payment was never answered");
    }

    /// <summary>The network time arrives, by default the one that the machine's clock shows.</summary>
    public void TimeArrives(DateTime? time = null) =>
        ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(time ?? Game.Host.UtcNow));

    public void Dispose()
    {
        // Ending the game writes a change that no frame has saved yet, so it happens while the
        // small tables are still loaded.
        Game.Dispose();
        // Other tests read the game's own tables.
        foreach (var table in tables.Keys)
            ZTableManager.Instance.LoadOneTable(table, File.ReadAllText(Path.Combine(GameRun.Content, "Resources", "Tables", "0", table + ".json")));
    }
}
