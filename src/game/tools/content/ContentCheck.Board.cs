/*
 * Checks the tables for levels, goals, pieces, messages and swaps against the enums and rule code
 * that read them. CheckLevels walks the level rows. CheckBoard compares the row ids of each table
 * with the values the code knows, then tests the cells of the rows. Cells serves m3_msg and
 * m3_swap, where a filled cell names a reaction that must exist in code.
 */
using ZMatch3Editor;

namespace Orvane;

// Levels, targets, the kinds on the board and the rules between them.
public sealed partial class ContentCheck
{
    private const string Atlas = "Match3/Texture/elements/", EffectsOfKinds = "Match3/Prefabs/ElementConfig.xml";

    private void CheckLevels()
    {
        var number = 0;
        foreach (var row in _tables.GetLevel().entries)
        {
            var at = At("level", row.Id);
            // The counter goes up by one per row whatever the id is, so after ids 1, 2, 4, 5 both
            // 4 and 5 are reported; the first report shows the gap.
            at.Expect(row.Id == ++number, "id", "levels run from 1 without a gap");
            at.File("levels", "level_file", "Levels/" + row.LevelFile, ".json");
            // The second level file is required just for levels at which some booster unlocks.
            if (_tables.GetBooster().entries.Any(booster => booster.UnlockLevel == row.Id))
                at.File("levels", "level_file", $"Levels/{row.LevelFile}_booster", ".json");
            // A drop of 0 refers to nothing, so there is nothing to look up.
            if (row.FirstDrop > 0)
                at.Drop("first_drop", row.FirstDrop);
            if (row.Drop > 0)
                at.Drop("drop", row.Drop);

            var coins = false;
            for (var i = 0; i < row.TargetCount; i++)
            {
                var target = row.GetTargetByIndex(i);
                if (!CommonUtils.IsConfigStringNull(target))
                    at.Name<ZLvTarget>($"target_{i + 1}", target);
                coins |= target == nameof(ZLvTarget.COIN);
            }
            // Levels 30 and 40 must have a COIN target, while 20 and 35 must not. The comparison
            // works both ways, so a missing and a surplus coin level both show up.
            at.Expect(coins == (row.Id >= 30 && row.Id % 10 == 0), "target_1", "every tenth level from 30 on is for coins, and no other");
            at.Expect(coins || row.Coin > 0, "coin", "a win gives coins");
            at.Expect(row.PassRate is >= 0 and <= 1, "pass_rate", "a share of the games, from 0 to 1");
        }
    }

    private void CheckBoard()
    {
        // NULL and COUNT are values of the enum but no targets, so they need no row.
        ExpectRows(_tables.GetM3Goal(), "m3_goal", Enum.GetValues<ZLvTarget>().Where(target => target is not (ZLvTarget.NULL or ZLvTarget.COUNT)));
        var offered = ZEditorUIBuilder.BuildCountedTargets().Select(item => item.id).ToHashSet();
        foreach (var row in _tables.GetM3Goal().entries)
        {
            var at = At("m3_goal", row.Id);
            // Targets up to NORMAL_F, BREAD and COLLECTION pass without being in the editor's
            // counted list. The first test goes by enum order, so a target inserted before
            // NORMAL_F passes as well.
            at.Expect(row.Id is <= ZLvTarget.NORMAL_F or ZLvTarget.BREAD or ZLvTarget.COLLECTION || offered.Contains(row.Id), "id",
                "the level editor doesn't offer it, and loses it when it saves a level: ZEditorUIBuilder names the targets");
            // Without such a kind, no piece on the board would count towards the target.
            at.Expect(Enum.GetValues<ZElementName>().Any(kind => ZTargetHelper.GetTarget(kind) == row.Id), "id", "ZTargetHelper has no kind that counts for it");
            at.Text("title", row.Title);
            at.Picture("resource", Atlas + row.Resource);
            at.Expect(row.InitScore > 1, "init_score", "must be above 1, which is the point of a colour skill");
        }

        // A piece on the board takes all that it is from its row; conveyers are none.
        ExpectRows(_tables.GetM3Element(), "m3_element", Enum.GetValues<ZElementName>().Where(name => name is not (ZElementName.CONVEYER or ZElementName.COUNT)));
        var effectFile = Path.Combine(_resources, EffectsOfKinds);
        // Null for a missing file lets the effect test below pass, instead of reporting every
        // kind.
        var effects = File.Exists(effectFile) ? File.ReadAllText(effectFile) : null;
        foreach (var row in _tables.GetM3Element().entries)
        {
            var at = At("m3_element", row.Id);
            at.Expect(row is { Width: > 0, Height: > 0 }, "width", "every kind covers at least one cell");
            if (!string.IsNullOrEmpty(row.Prefab))
                at.Template("prefab", "Match3/Prefabs/Element/" + row.Prefab);
            if (!string.IsNullOrEmpty(row.Resource))
                at.Picture("resource", Atlas + row.Resource);
            if (!string.IsNullOrEmpty(row.GroundLayer))
                at.Template("ground_layer", "Match3/Prefabs/Layer/" + row.GroundLayer);
            // A plain text search, so the file must write eleName="..." with double quotes and the
            // exact enum name. The closing quote keeps a name from matching a longer one that
            // starts the same. Kinds up to RANDOM and kinds without a prefab are left out.
            if (!string.IsNullOrEmpty(row.Prefab) && row.Id > ZElementName.RANDOM)
                at.Expect(effects is null || effects.Contains($"eleName=\"{row.Id}\""), "id", $"{EffectsOfKinds} doesn't say how the kind answers a hit");
        }

        // A name that the rules don't know does nothing when its moment comes.
        var groups = Enum.GetValues<ZElementGroup>().Where(group => group != ZElementGroup.COUNT).ToDictionary(ZEraseDefine.GetGroupString);
        // The two names that start with "_notify" belong to no group but need rows as well.
        ExpectRows(_tables.GetM3Msg(), "m3_msg", ["_notify_other_level", "_notify_neighbor", .. groups.Keys]);
        // Rows without a group are skipped here, as looking them up in groups would throw.
        foreach (var row in _tables.GetM3Msg().entries.Where(row => groups.ContainsKey(row.Id)))
            foreach (var (message, cell) in Cells<ZTableM3Msg._ID>(row.strCol))
                At("m3_msg", row.Id).Expect(ZMsgUtil.FindAction(groups[row.Id], cell) is not null, message, $"ZMsgUtil has no reaction \"{cell}\" of {groups[row.Id]}");
        // Whoever can be swapped meets everybody else who can.
        var partners = _tables.GetM3Element().entries.Where(row => row is { Layer: ZElementLayer.OBJECT, CanSwap: 1 })
            .Select(row => ZEraseDefine.GetGroupString(row.Group)).ToHashSet();
        // The same set serves as rows and as columns, since either piece of a swap can be the one
        // that starts it.
        ExpectRows(_tables.GetM3Swap(), "m3_swap", partners);
        // Cells reads the columns that ZTableM3Swap._ID lists, so a partner without a column there
        // would go unchecked in the loop below.
        foreach (var partner in partners.Except(new ZTableColumns(typeof(ZTableM3Swap._ID)).Keys))
            _faults.Add($"Table m3_swap: column {partner} is missing, here and in ZTableM3Swap");
        foreach (var row in _tables.GetM3Swap().entries)
            foreach (var (partner, cell) in Cells<ZTableM3Swap._ID>(row.strCol))
                At("m3_swap", row.Id).Expect(ZSwapOverUtil.HasAction(cell), partner, $"there is no swap \"{cell}\"");
    }

    /// <summary>The filled columns behind the id.</summary>
    private static IEnumerable<(string Column, string Cell)> Cells<T>(string[] row) where T : struct, Enum
    {
        // Names and cells are paired by position, so the enum must list the columns in the order
        // of the table. Column 0 is the id and is passed over. Columns id, a, b with the row "x",
        // "", "hit" yield just b with "hit".
        var columns = new ZTableColumns(typeof(T)).Keys;
        for (var i = 1; i < columns.Length; i++)
            if (row[i] != "")
                yield return (columns[i], row[i]);
    }
}
