/*
 * Tests settings, improvement, skills, features, daily tasks, notifications, events, praises and
 * sounds. CheckProgress and CheckFeatures run one after the other when all tables are loaded, and
 * CheckFeatures calls CheckTrail on its way. ExpectRows first asks for the ids the game needs; a
 * loop then takes the rows that exist and tests their columns through At. A missing row thus costs
 * one fault, and lookups of single rows let null pass where it has been reported already.
 */
namespace Orvane;

// Settings, improvement and skills; features, tasks, events and sounds.
public sealed partial class ContentCheck
{
    private void CheckProgress()
    {
        ExpectRows(_tables.GetGameConfig(), "game_config", ["group01"]);
        if (_tables.GetGameConfigByID("group01") is { } config)
        {
            var at = At("game_config", config.Id);
            at.Expect(_tables.GetGameConfig().entries[0] == config, "id", "must be the first row");
            AboveZero("m3_enter_energy", config.M3EnterEnergy);
            AboveZero("m3_power_rocket_count", config.M3PowerRocketCount);
            AboveZero("m3_limit_combine_max", config.M3LimitCombineMax);
            AboveZero("m3_energy_bomb_capacity", config.M3EnergyBombCapacity);
            // Only the sum of the three step values must be above 0, so one or two of them may be
            // 0. The fault names the last column for all three.
            AboveZero("m3_res_step_bomb", config.M3ResStepLineH + config.M3ResStepLineV + config.M3ResStepBomb);
            AboveZero("combine_cost_rate", config.CombineCostRate);
            AboveZero("fragment_combine_step", config.FragmentCombineStep);
            AboveZero("plane_init_power", config.PlaneInitPower);
            // Otherwise even a full store of energy couldn't pay for entering a level.
            at.Expect(config.MaxEnergy >= config.M3EnterEnergy, "max_energy", "is not enough for one level");
            at.Expect(config.M33starLeftStep >= config.M32starLeftStep, "m3_3star_left_step", "three stars need as many moves as two, at least");
            // The most the skill can take off the wait is its Param times the number of times it
            // can be held: 60 and 5 make 300, so the wait must be above 300. Without a row for the
            // skill, the wait itself must still be above 0.
            var sooner = _tables.GetSkillByID(SkillType.EnergyRecovery) is { } skill ? skill.Param * skill.OverrideCount : 0;
            at.Expect(config.PerEnergyRecoverCd > sooner, "per_energy_recover_cd", "the skill would bring it to 0");

            void AboveZero(string column, int value) => at.Expect(value > 0, column, "must be above 0");
        }

        // Range takes a start and a count, so this asks for rows 2 to 30; nothing is asked for
        // level 1.
        ExpectRows(_tables.GetImproveLevel(), "improve_level", Enumerable.Range(2, 29));
        ExpectRows(_tables.GetImproveCost(), "improve_cost", Enumerable.Range(2, 29));
        var first = _tables.GetImproveCostByID(2);
        // A missing row passes, having been reported above. Whichever of the four amounts is
        // wrong, the fault names fragment_grey.
        At("improve_cost", 2).Expect(first is null or { FragmentGrey: <= 1, FragmentBlue: 0, FragmentPurple: 0, Essence: 0 },
            "fragment_grey", "the tutorial pays with coins and one plain fragment");

        ExpectRows(_tables.GetSkill(), "skill", Enum.GetValues<SkillType>().Where(type => type != SkillType.None));
        foreach (var row in _tables.GetSkill().entries)
        {
            var at = At("skill", row.Id);
            at.Text("title", row.Title);
            at.Text("desc", row.Desc);
            // Only these two skills have an upper limit; for the others just the lower limit of 1
            // can fail.
            var most = row.Id switch { SkillType.ImproveBomb => 4, SkillType.ImproveSquare => 8, _ => int.MaxValue };
            at.Expect(row.OverrideCount >= 1 && row.OverrideCount <= most, "overrid_count", $"must be 1 to {most}");
            // A retired skill may keep its row as long as its weight is 0.
            at.Expect(row.Weight == 0 || !ZSkillHelper.IsSkillAbolished(row.Id), "weight", "the skill is retired, nobody may draw it");
        }
        foreach (var row in _tables.GetSkillOpen().entries)
            At("skill_open", row.Id).Name<SkillType>("skill", row.Skill);
    }

    private void CheckFeatures()
    {
        // Without its row a feature never opens.
        var features = typeof(ZNewFeatureHelper).GetFields().Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue()!);
        // The ids are read by reflection from the public constants of ZNewFeatureHelper, so a new
        // constant there asks for its row by itself. The cast expects them all to be strings.
        ExpectRows(_tables.GetNewFeature(), "new_feature", features);
        foreach (var row in _tables.GetNewFeature().entries)
        {
            var at = At("new_feature", row.Id);
            at.Text("feature_title", row.FeatureTitle);
            at.Text("feature_desc", row.FeatureDesc);
            at.Picture("black_white_icon", row.BlackWhiteIcon);
            at.Picture("feature_icon", row.FeatureIcon);
            at.Dialog("dialog", row.Dialog);
        }

        foreach (var row in _tables.GetDailyTask().entries)
        {
            var at = At("daily_task", row.Id);
            at.Expect(row.Id > 0, "id", "must be above 0");
            at.Text("desc", row.Desc);
            at.Picture("icon", row.Icon);
            at.ShownDrop("dropid", row.Dropid);
            if (row.RelevantDialog != "Game_Start_Dialog") // no dialog: it prepares the current level
                at.Dialog("relevant_dialog", row.RelevantDialog);
        }

        ExpectRows(_tables.GetNotification(), "notification", [1001, 1002, 2001, 3001, 3002]);
        foreach (var row in _tables.GetNotification().entries)
        {
            At("notification", row.Id).Text("title", row.Title);
            At("notification", row.Id).Text("desc", row.Desc);
        }

        // At least one event of each type must exist. As there may be no row to name, the type
        // takes the place of the id in the fault.
        foreach (var type in new[] { "mushroom", "treasure" })
            At("event", type).Expect(_tables.GetEvent().entries.Any(row => row.Type == type), "type", "there is no such event");
        foreach (var row in _tables.GetEvent().entries)
        {
            Notice("notification_start_id", row.NotificationStartId);
            Notice("notification_end_id", row.NotificationEndId);
            // An empty list is allowed. A part that is no number is looked up as notification 0:
            // "3001,x" asks for 3001 and 0. The start and end ids above have no such exemption and
            // must exist.
            if (row.NotificationNoticeId is { Length: > 0 } notices)
                foreach (var id in notices.Split(','))
                    Notice("notification_notice_id", int.TryParse(id, out var notice) ? notice : 0);

            void Notice(string column, int id) =>
                At("event", row.Id).Expect(_tables.GetNotificationByID(id) is not null, column, $"there is no notification {id}");
        }

        CheckTrail();

        // Each praise is an object of that name on its layer.
        const string praises = "Dialogs/Image_Prompt_Layer";
        var layer = Path.Combine(_resources, praises + ".xml");
        // Without the layer file the names can't be tested, so they pass below, and Template
        // reports the file as missing.
        var drawn = File.Exists(layer) ? File.ReadAllText(layer) : null;
        foreach (var row in _tables.GetM3Encourage().entries)
        {
            var at = At("m3_encourage", row.Id);
            at.Expect(row.Round > 0, "round", "must be above 0");
            at.Template("text", praises);
            // The quotes belong to the search, so "Good" isn't found in name="Goodbye".
            at.Expect(drawn is null || drawn.Contains($"name=\"{row.Text}\""), "text", $"there is no \"{row.Text}\" in {praises}");
        }

        ExpectRows(_tables.GetAudio(), "audio", [6, 7, 8, 21, 22]);
        foreach (var row in _tables.GetAudio().entries)
            At("audio", row.Id).File("sounds", "resource", "Audios/en/" + row.Resource, ".sound");
    }

    // Whoever may walk the treasure trail must know enough levels for all its steps.
    private void CheckTrail()
    {
        // Follows a player through the levels in table order, with known holding the targets met
        // so far. The order of the rows therefore decides what a player at some level is taken to
        // know.
        var levels = _tables.GetLevel().entries;
        var known = new HashSet<string>();
        foreach (var row in _tables.GetEvent().entries.Where(row => row.Type == ZOrvaneTreasureHelper.EVENT_TYPE))
        {
            foreach (var own in levels)
            {
                // The test comes before the targets of this level are added below, so a player
                // standing at it doesn't know them yet. The first level that offers fewer levels
                // than the trail has steps ends the check, as the levels after it might only
                // repeat the fault.
                if (own.Id >= row.NeedLevel && ZTreasureLevels.Find(levels, ZTreasureLevels.Choice.Easy, own.Id, [], known.Contains).Count is < ZOrvaneTreasureHelper.LastStep and var count)
                {
                    At("event", row.Id).Expect(false, "need_level", $"a player at level {own.Id} knows too few levels for the trail's {ZOrvaneTreasureHelper.LastStep} steps: {count}");
                    return;
                }
                // Only targets whose goal can be improved count as known.
                for (var i = 0; i < own.TargetCount; i++)
                    if (_tables.GetM3Goal().entries.Any(goal => goal.CanImprove > 0 && goal.Id.ToString() == own.GetTargetByIndex(i)))
                        known.Add(own.GetTargetByIndex(i));
            }
        }
    }
}
