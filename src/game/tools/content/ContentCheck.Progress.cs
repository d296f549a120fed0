namespace Orvane;

// Settings, improvement and skills; features, tasks, events and sounds.
public sealed partial class ContentCheck
{
    private void CheckProgress()
    {
        var config = _tables.GetGameConfig().entries.FirstOrDefault();
        Expect(config?.Id == "group01", "game_config", "group01", "id", "must be the first row");
        if (config is not null)
        {
            foreach (var (column, value) in new[]
            {
                ("max_energy", config.MaxEnergy - config.M3EnterEnergy + 1), ("per_energy_recover_cd", config.PerEnergyRecoverCd), ("m3_enter_energy", config.M3EnterEnergy),
                ("m3_power_rocket_count", config.M3PowerRocketCount), ("m3_limit_combine_max", config.M3LimitCombineMax), ("m3_energy_bomb_capacity", config.M3EnergyBombCapacity),
                ("m3_res_step_bomb", config.M3ResStepLineH + config.M3ResStepLineV + config.M3ResStepBomb), ("combine_cost_rate", config.CombineCostRate),
                ("fragment_combine_step", config.FragmentCombineStep), ("plane_init_power", config.PlaneInitPower), ("m3_3star_left_step", config.M33starLeftStep - config.M32starLeftStep + 1),
            })
                Expect(value > 0, "game_config", config.Id, column, "is too small");
            if (_tables.GetSkillByID(SkillType.EnergyRecovery) is { } skill)
                Expect(config.PerEnergyRecoverCd > skill.Param * skill.OverridCount, "game_config", config.Id, "per_energy_recover_cd", "the skill would make it 0");
        }

        ExpectRows(_tables.GetImproveLevel(), "improve_level", Enumerable.Range(2, 29));
        ExpectRows(_tables.GetImproveCost(), "improve_cost", Enumerable.Range(2, 29));
        if (_tables.GetImproveCostByID(2) is { } first)
            Expect(first is { FragmentGrey: <= 1, FragmentBlue: 0, FragmentPurple: 0, Essence: 0 }, "improve_cost", 2, "fragment_grey", "the tutorial pays with one fragment and coins");

        ExpectRows(_tables.GetSkill(), "skill", Enum.GetValues<SkillType>().Where(type => type != SkillType.None));
        foreach (var row in _tables.GetSkill().entries)
        {
            Text("skill", row.Id, "title", row.Title);
            Text("skill", row.Id, "desc", row.Desc);
            var limit = row.Id switch { SkillType.ImproveBomb => 4, SkillType.ImproveSquare => 8, _ => int.MaxValue };
            Expect(row.OverridCount >= 1 && row.OverridCount <= limit, "skill", row.Id, "overrid_count", $"must be 1 to {limit}");
            Expect(row.Weight == 0 || !ZSkillHelper.IsSkillAbolished(row.Id), "skill", row.Id, "weight", "the skill is retired, nobody may draw it");
        }
        foreach (var row in _tables.GetSkillOpen().entries)
            Expect(Enum.GetNames<SkillType>().Contains(row.Skill), "skill_open", row.Id, "skill", $"there is no skill \"{row.Skill}\"");
    }

    private void CheckFeatures()
    {
        ExpectRows(_tables.GetNewFeature(), "new_feature", ["improve", "level_list", "owl_shop", "seven_login", "daily_task", "tent"]);
        foreach (var row in _tables.GetNewFeature().entries)
        {
            Text("new_feature", row.Id, "feature_title", row.FeatureTitle);
            Text("new_feature", row.Id, "feature_desc", row.FeatureDesc);
            Picture("new_feature", row.Id, "black_white_icon", row.BlackWhiteIcon);
            Picture("new_feature", row.Id, "feature_icon", row.FeatureIcon);
            Dialog("new_feature", row.Id, "dialog", row.Dialog);
        }

        foreach (var row in _tables.GetDailyTask().entries)
        {
            Expect(row.Id > 0, "daily_task", row.Id, "id", "must be above 0");
            Text("daily_task", row.Id, "desc", row.Desc);
            Picture("daily_task", row.Id, "icon", row.Icon);
            if (row.RelevantDialog != "Game_Start_Dialog") // which prepares the current level
                Dialog("daily_task", row.Id, "relevant_dialog", row.RelevantDialog);
            ShownDrop("daily_task", row.Id, "dropid", row.Dropid);
        }

        ExpectRows(_tables.GetNotification(), "notification", [1001, 1002, 2001, 3001, 3002]);
        foreach (var row in _tables.GetNotification().entries)
        {
            Text("notification", row.Id, "title", row.Title);
            Text("notification", row.Id, "desc", row.Desc);
        }

        foreach (var type in new[] { "mushroom", "treasure" })
            Expect(_tables.GetEvent().entries.Any(row => row.Type == type), "event", type, "type", "there is no such event");
        foreach (var row in _tables.GetEvent().entries)
        {
            Notice("notification_start_id", row.NotificationStartId);
            Notice("notification_end_id", row.NotificationEndId);
            if (row.NotificationNoticeId is { Length: > 0 } notices)
                foreach (var id in notices.Split(','))
                    Notice("notification_notice_id", int.TryParse(id, out var notice) ? notice : 0);

            void Notice(string column, int id) =>
                Expect(_tables.GetNotificationByID(id) is not null, "event", row.Id, column, $"there is no notification {id}");
        }

        // Each praise is an object of that name on its layer.
        const string praises = "Dialogs/Image_Prompt_Layer";
        foreach (var row in _tables.GetM3Encourage().entries)
        {
            Expect(row.Round > 0, "m3_encourage", row.Id, "round", "must be above 0");
            Template("m3_encourage", row.Id, "text", praises);
            var layer = Path.Combine(_resources, praises + ".xml");
            Expect(!File.Exists(layer) || File.ReadAllText(layer).Contains($"name=\"{row.Text}\""), "m3_encourage", row.Id, "text", $"there is no \"{row.Text}\" in {praises}");
        }

        ExpectRows(_tables.GetAudio(), "audio", [6, 7, 8, 21, 22]);
        foreach (var row in _tables.GetAudio().entries)
            NeedFile("sounds", "audio", row.Id, "resource", "Audios/en/" + row.Resource, ".sound");
        Expect(_tables.GetAudio().entries.Any(row => row.Playtype is 0 or 1), "audio", "any", "playtype", "start-up waits for the sounds of home, so there must be one");
    }

    private void Dialog(string table, object row, string column, string? name)
    {
        if (!CommonUtils.IsConfigStringNull(name))
            Template(table, row, column, "Dialogs/" + name);
    }
}
