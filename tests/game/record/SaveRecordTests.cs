/*
 * Pins down the JSON that a record writes and what loading makes of it. Sample shows the
 * serializer's rules on fields of different types, while the other tests use a real player's
 * record from a PlayerRun. Live fills that record with some progress, tests then edit the JSON
 * from ToJson, give it to Load and look at the record or at what it writes next. Saves have to
 * pass between versions of the game, so names, order and unknown members count as much as the
 * values.
 */
using System.Text.Json.Nodes;

namespace Orvane.Game.Tests;

/// <summary>What a record writes, and that it reads the same back.</summary>
public class SaveRecordTests
{
    /// <summary>
    /// Has a field for each kind of value that the test below checks. The fields are written in the
    /// order of their declaration, so moving one changes the expected text.
    /// </summary>
    private sealed class Sample : IJsonUserData
    {
        private readonly ZUserDataSerializer<Sample> _serializer = new();

        [ZUserDataField] public int whole = 42;
        [ZUserDataField] public bool on = true;
        [ZUserDataField] public string? text = "x";
        /// <summary>
        /// A null isn't written, so the expected text has no member of this name.
        /// </summary>
        [ZUserDataField] public string? absent = null;
        [ZUserDataField] public float part = 0.1f;
        [ZUserDataField] public ZObscuredInt hidden = 7;
        /// <summary>
        /// Keys become text in the JSON and have to be turned back into numbers when read.
        /// </summary>
        [ZUserDataField] public Dictionary<int, ZObscuredInt> counts = new() { [101] = 3, [105] = -1 };
        [ZUserDataField] public Dictionary<string, List<SkillDataItem>> nested = new() { ["SAND"] = [new SkillDataItem { level = 2, skillType = "Coin" }], ["JAM"] = [] };
        [ZUserDataField] public int[] array = [4, 5];
        /// <summary>
        /// The null entry is left out, so the list comes back with two entries.
        /// </summary>
        [ZUserDataField] public List<string?> list = ["a", null, "b"];
        /// <summary>
        /// A type that can't be saved is passed over: it isn't written, and reading leaves the
        /// object in place.
        /// </summary>
        [ZUserDataField] private object? _unsupported = new();
        /// <summary>
        /// Stands behind the unsupported field, so it also shows that the fields after that one are
        /// still written.
        /// </summary>
        [ZUserDataField] public long last = long.MinValue;
        /// <summary>
        /// Without the attribute a field stays out of the JSON.
        /// </summary>
        public int unsaved = 9;

        public JsonObject ToJson() => _serializer.ToJson(this);
        public void FromJson(JsonObject? json) => _serializer.FromJson(this, json!);
        public bool KeepsUnsupported => _unsupported is not null;
    }

    [Fact]
    public void Values_are_written_as_text_and_read_back()
    {
        using var game = GameRun.Empty();
        var json = new Sample().ToJson();
        // The second piece begins with a blank because a quote right behind the three opening ones
        // would count as part of the delimiter. TrimStart belongs to that piece alone and takes
        // the blank away.
        Assert.Equal(
            """{"whole":"42","on":"True","text":"x","part":"0.1","hidden":"7","counts":{"101":"3","105":"-1"},"""
            + """ "nested":{"SAND":[{"level":2,"skillType":"Coin"}],"JAM":[]},"array":["4","5"],"list":["a","b"],"last":"-9223372036854775808"}""".TrimStart(),
            json.ToJsonString());

        // Starts from other values than the defaults, so that what is equal below must have come
        // from the JSON.
        var read = new Sample { whole = 0, on = false, text = null, part = 0, hidden = 0, counts = [], nested = [], array = [], list = [], last = 0 };
        read.FromJson(json);
        Assert.Equal(json.ToJsonString(), read.ToJson().ToJsonString());
        Assert.True(read.KeepsUnsupported);

        // Numbers and switches count as well when they are not written as text; what is missing changes nothing.
        read.FromJson((JsonObject)JsonNode.Parse("""{"whole":5,"on":false,"hidden":8}""")!);
        Assert.Equal((5, false, 8, "x"), (read.whole, read.on, (int)read.hidden, read.text));
        // Text that is no number stops the reading and is not taken as zero.
        Assert.Throws<FormatException>(() => read.FromJson((JsonObject)JsonNode.Parse("""{"whole":"abc"}""")!));
    }

    [Fact]
    public void A_players_save_loads_to_an_equal_record_with_what_a_newer_version_added()
    {
        using var folder = new TempFolder();
        string saved;
        using (var run = new PlayerRun(folder.Path))
        {
            Live(run);
            var json = run.User.ToJson();
            // Two members that this version doesn't know, one at the top and one inside a part.
            // Both must get through loading, saving and a restart.
            json["_newIdea"] = new JsonObject { ["a"] = 1 };
            ((JsonObject)json["_m3UserData"]!)["_newCounter"] = "12";
            run.User.Load(json);
            run.Logic.SaveToLocal();
            saved = run.User.ToJson().ToJsonString();
        }
        Assert.Contains("_newIdea", saved);
        Assert.Contains("_newCounter", saved);

        using var again = new PlayerRun(folder.Path);
        Assert.Equal(saved, again.User.ToJson().ToJsonString());
        // Live finishes levels 1 to 11, which makes 12 the current one. Energy is the 30 of a new
        // player plus 5 given, so a gift may go beyond MaxEnergy.
        Assert.Equal((12, 35, 7), (again.User.GetLevel(), again.User.energyData.curValue, again.User.otherItemData.GetItemCount(PlayerRun.GreySand)));
    }

    [Fact]
    public void What_a_newer_version_adds_anywhere_outlives_a_visit_to_this_one()
    {
        using var run = new PlayerRun();
        Live(run);
        var json = run.User.ToJson();
        // Puts a known item at the front of the shop, so that there is an entry below to carry an
        // unknown member.
        json["_owlShopData"]!["_coinShop"] = JsonNode.Parse("""[{"itemId":1,"price":2,"leftCount":3,"discount":9}]""");
        // The save itself and the parts that are objects. The version map is left out because its
        // members are client ids with numbers, so an unknown name would be taken for one more
        // client.
        List<JsonObject> records = [json, .. json.Where(member => member.Key != "_versionMap").Select(member => member.Value).OfType<JsonObject>()];
        records.AddRange(new[]
        {
            json["_eventsData"]!["_eventDataList"]![0], json["_iapData"]!["_productList"]![0], json["_iapData"]!["_beginnerPackageBuyTimes"]![0],
            json["_owlShopData"]!["_coinShop"]![0], json["_skillData"]!["_skillDic"]!["SAND"]![0],
        }.Cast<JsonObject>());
        // The index makes each added member different, so a missing one can be told from the
        // others.
        for (var i = 0; i < records.Count; i++)
            records[i]["_new"] = new JsonObject { ["idea"] = i };

        run.User.Load(json);
        // The unknown members must also outlast changes to the record after loading, here to coins
        // and energy.
        run.Give(1, 1);
        run.Give(3, 1);
        var saved = run.User.ToJson().ToJsonString();
        // Keeps the test from passing with little to check. The save and the five entries make
        // six, so at least 13 parts must have been found.
        Assert.True(records.Count > 18);
        for (var i = 0; i < records.Count; i++)
            Assert.Contains($$"""{"idea":{{i}}}""", saved);
    }

    [Fact]
    public void Nobody_has_less_than_nothing()
    {
        using var run = new PlayerRun();
        // Gives the record the booster and the sand whose counts are made negative below.
        Live(run);
        var json = run.User.ToJson();
        (json["_coins"], json["_gems"], json["_owlCoins"], json["_finishedLevel"]) = ("-1", "-2", "-3", "-4");
        (json["_energy"]!["curValue"], json["_energy"]!["buyTimes"]) = (-5, -6);
        json["_m3UserData"]!["_booster"]!["in_one_erase"] = "-7";
        json["_m3UserData"]!["_winCount"] = "-8";
        json["_otherItemData"]!["_itemDic"]![$"{PlayerRun.GreySand}"] = "-9";
        json["_mushroomData"]!["_mushroomCount"] = "-10";
        run.User.Load(json);
        var user = run.User;
        // No finished level makes level 1 the current one, so the level is the one value here that
        // doesn't end at zero.
        Assert.Equal((0, 0, 0, 0, 1), (user.GetCoins(), user.GetGems(), user.GetOwlCoin(), user.GetFinishedLevel(), user.GetLevel()));
        Assert.Equal((0, 0, 0, 0, 0), (user.energyData.curValue, user.energyData.buyTimes, user.m3UserData.GetBoosterCount("in_one_erase"), user.m3UserData.GetWinCount(), user.mushroomData.mushroomCount));
        // An item with a negative count is dropped from the dictionary and not kept with zero.
        Assert.DoesNotContain(PlayerRun.GreySand, user.otherItemData.itemDic.Keys);
    }

    [Fact]
    public void The_file_begins_and_ends_with_its_markers_and_lists_the_parts_in_order()
    {
        using var run = new PlayerRun();
        var keys = run.User.ToJson().Select(member => member.Key).ToList();
        // Names and order are both part of the format. A new field must be added here at the place
        // where it is written.
        Assert.Equal(
            "_completeBegin _userId _userName _lastRefreshNormalTime _utcTimeWhenCreate _lastLoginServerTime _lastSaveServerTime"
            + " _lastLoginSystemUpTime _versionMap _coins _gems _owlCoins _level _finishedLevel _removeAds _abTestGroup _checkLevel25"
            + " _showImproveSelectTip _isAgreedPrivacyPolicy _hasCollectedNewGameReward _isNewGameButtonClick _m3UserData _energy"
            + " _otherItemData _dailyBonusData _dailyTaskData _owlShopData _adData _introData _levelChestData _skillData _iapData"
            + " _eventsData _mushroomData _orvaneTreasureData _dataCreateVersion _dataNowVersion _hasBoundApple"
            + " _isGotFacebookBoundReward _shownFeatureLevel _adValue _popedFeature _deviceId _userCheatCount _completeEnd",
            string.Join(' ', keys));
        var parts = run.User.ToJson();
        Assert.Equal(["curValue", "cdStart", "maxValue", "recoverCd", "dailyRewardId", "buyTimes"], Keys("_energy"));
        Assert.Equal(["_dayId", "_weekId", "_progress", "_dailyActivity", "_weeklyActivity", "_claimedDailyChests", "_claimedWeeklyChests", "_completedDailyTasks", "_levelWhenTaskRefresh"], Keys("_dailyTaskData"));
        Assert.Equal(["_coinShop", "_owlCoinShop", "_gemShop", "_id", "_unlock"], Keys("_owlShopData"));
        Assert.Equal(["_watchVideoTimes", "_isReward0Cpa", "_watchDiamondRvTimes", "_isReceivedIdfaReward", "_freeAdEndTime", "_rvCount", "_rvInterCount", "_interCount"], Keys("_adData"));
        Assert.Equal(["_skillDic", "_unlockSkillFailedDic", "_improveTimes", "_improveOperationCount"], Keys("_skillData"));
        Assert.Equal(["_mushroomCount", "_mushroomTotalCount", "_claimedRewards", "_isBoughtIap", "_isPopStart", "_is1223DebugMakeUp"], Keys("_mushroomData"));
        Assert.Equal(["_level", "_levelsSelected", "_chest", "_rewardRate", "_tempReduceRewardRate", "_isPopStart", "_recordLevelScore", "_recordTargetLevels", "_openTime", "_failedCount", "_oldProtectRate", "_recordTargets"], Keys("_orvaneTreasureData"));
        Assert.Equal(["_currentDay", "_rewardDay", "_index"], Keys("_dailyBonusData"));
        // A new player has no versions yet. The member is in the list above all the same, so it is
        // written as null and not left out.
        Assert.Null(parts["_versionMap"]);

        IEnumerable<string> Keys(string part) => ((JsonObject)parts[part]!).Select(member => member.Key);
    }

    [Fact]
    public void A_name_cut_in_the_middle_of_a_picture_does_not_stop_the_saving()
    {
        using var run = new PlayerRun();
        // The first half of a surrogate pair without its second half, which has no valid form in
        // UTF-8.
        run.User.SetUserName("owl \uD83E");
        run.Game.Host.Step();
        Assert.Empty(run.Game.Errors);
        run.Send(LoadLocalUserData.Create());
        // The beginning is compared and not the whole name, since the lone half need not come back
        // as it was.
        Assert.StartsWith("owl ", run.User.GetUserName());
    }

    [Fact]
    public void Changes_are_told_and_only_changes()
    {
        using var run = new PlayerRun();
        var changes = 0;
        run.User.DataChangedEvent += () => changes++;
        run.User.SetUserId("a");
        run.User.SetUserId("a");
        run.User.SetAvatarUrl("b");
        run.User.SetAvatarUrl("b");
        run.User.SetUserName("c");
        run.User.SetUserName("c");
        run.User.AddPoppedFeature("tent");
        run.User.AddPoppedFeature("tent");
        run.User.AppleId = "";
        // Nine calls, four changes: the first of each pair counts, its repetition doesn't, and
        // neither does the empty AppleId.
        Assert.Equal(4, changes);

        // 1000 + long.MaxValue would overflow into a negative number; the sum stops at the largest
        // value instead.
        run.User.ModifyCoins(long.MaxValue);
        Assert.Equal(long.MaxValue, run.User.GetCoins());
        run.User.ModifyGems(-1000);
        run.User.ModifyLevel(-5);
        // 50 - 1000 gems stop at 0 and level 1 - 5 stops at 1.
        Assert.Equal((0, 1), (run.User.GetGems(), run.User.GetLevel()));
    }

    /// <summary>
    /// A stands for this client and B for another one, followed by the version. In the first case
    /// each side has a higher number than the other, 5 against 3 and 4 against 2, so neither
    /// contains the other. In the second the server alone knows of B's change, in the third the
    /// local copy is one change ahead.
    /// </summary>
    [Theory]
    [InlineData("A5 B2", "A3 B4", ZUserVersionMap.RecordMergeResult.Conflict)]
    [InlineData("A3", "A3 B1", ZUserVersionMap.RecordMergeResult.UseServer)]
    [InlineData("A4 B1", "A3 B1", ZUserVersionMap.RecordMergeResult.UseLocal)]
    public void Two_copies_of_a_save_know_which_is_newer(string local, string server, ZUserVersionMap.RecordMergeResult expected)
    {
        using var run = new PlayerRun();
        Assert.Equal(expected, Map(local).GetMergeResult(Map(server)));
        // After resolving, the local copy must count as the newer one in all three cases, or the
        // same conflict would come up again.
        var both = Map(local);
        both.ResolveConflict(Map(server));
        Assert.Equal(ZUserVersionMap.RecordMergeResult.UseLocal, both.GetMergeResult(Map(server)));

        // Turns "A5 B2" into a map with 5 for this run's client id and 2 for "B". An entry is one
        // letter and a number.
        ZUserVersionMap Map(string text)
        {
            var json = new JsonObject();
            foreach (var entry in text.Split(' '))
                json[entry[0] == 'A' ? run.User.GetClientId() : "B"] = int.Parse(entry[1..]);
            var map = new ZUserVersionMap(run.User);
            map.FromJson(json);
            return map;
        }
    }

    // Some weeks of play in a few lines.
    private static void Live(PlayerRun run)
    {
        var user = run.User;
        run.TimeArrives();
        (user.AppleId, user.AppleName) = ("id", "Ann");
        // Quotes and characters beyond ASCII have to survive the JSON.
        user.SetUserName("小鸮 \"1\"");
        user.SetAvatarUrl("https://example.org/a");
        run.Give(1, 12345);
        run.Give(3, 5);
        // Item 14 is the booster in_one_erase, whose count another test makes negative.
        run.Give(14, 3);
        run.Give(PlayerRun.GreySand, 7);
        // Finishes levels 1 to 11 one after the other; the second value runs through 2, 3 and 1.
        for (var level = 1; level < 12; level++)
            run.Send(FinishM3Level.Create(level, level % 3 + 1));
        user.m3UserData.UnlockTarget("SAND");
        // Gives SAND a first skill entry, which a test above reaches by its index. The event and
        // the purchases below serve it in the same way.
        user.skillData.UnlockSkillSuccess("SAND", "Coin");
        user.skillData.UnlockSkillFailed("JAM");
        user.levelChestData.ClaimChest(5);
        user.eventsData.AddEventData(3).uniqueId = 20260105;
        user.introData.FinishIntro(IntroName.Intro_Level_3);
        user.adData.WatchVideo("gem");
        user.dailyTaskData.RefreshDay();
        user.dailyTaskData.SetProcess(4, 2);
        user.dailyBonusData.RefreshReward();
        user.owlShopData.RefreshShop();
        user.mushroomData.AddMushroomCount(12);
        user.orvaneTreasureData.Open();
        user.orvaneTreasureData.PassLevel();
        user.orvaneTreasureData.SaveTargetsLevel(new() { ["SAND"] = 4 });
        user.iapData.FromJson((JsonObject)JsonNode.Parse("""
            {"_productList":[{"transactionID":"t","productId":"p","timeStamp":99}],"_beginnerPackageBuyTimes":[{"iapId":2,"count":1},{"iapId":3,"count":0},{"count":4}]}
            """)!);
        // Bought once, and listed with a count of 0. The third entry has no iapId, and loading
        // must get past it.
        Assert.Equal((1, 0), (user.iapData.GetBeginnerPackageBuyTimes(2), user.iapData.GetBeginnerPackageBuyTimes(3)));
    }
}
