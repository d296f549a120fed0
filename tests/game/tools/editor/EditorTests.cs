/*
 * Works with the level editor as a designer would: opens and saves levels, paints pieces, ropes,
 * worm holes and weights, and lets the bot play. Each test builds its own Designer, sends it
 * clicks, typed text and strokes, and mostly judges the level data that Editor.Save returns. What
 * a stroke paints depends on the layer and tool clicked before it, so the order of Click and Paint
 * calls matters. Texts that exist only on the screen, such as the figures of the bot, are found by
 * asking whether the screen shows them.
 */
namespace Orvane.Game.Tests;

public class EditorTests
{
    [Fact]
    public void Every_level_file_that_is_opened_and_saved_stays_the_same_byte_for_byte()
    {
        using var designer = new Designer();
        // Differences are collected instead of asserted one by one, so a single run names all
        // files that change.
        var wrong = new List<string>();
        foreach (var file in Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Levels"), "*.json"))
        {
            var text = File.ReadAllText(file);
            designer.Editor.Load(ZEraseMapData.FromJson(text));
            var saved = designer.Editor.Save().ToJson();
            // The whole texts are compared, but the message quotes only the first line that is
            // missing on either side. If lines merely changed places, Except finds nothing and
            // both quotes are blank.
            if (saved != text)
                wrong.Add($"{Path.GetFileName(file)}: {text.Split('\n').Except(saved.Split('\n')).FirstOrDefault()} <> {saved.Split('\n').Except(text.Split('\n')).FirstOrDefault()}");
        }
        Assert.Equal([], wrong);
        Assert.Empty(designer.Game.Errors);
    }

    [Fact]
    public void A_level_that_is_opened_shows_which_holes_have_a_gopher()
    {
        using var designer = new Designer("22");
        // Gives the gophers a second to come up before the holes are read.
        designer.Host.Play(1);
        var holes = designer.Editor.mapController.eraseMapBoard.currentMapGrid.elementRoot.Object.Below<ZEraseMouseHoleView>().ToList();
        // A param of "1" marks a hole with a gopher, and exactly those holes have to show one.
        Assert.Equal(holes.Where(hole => hole.element.param == "1"), holes.Where(hole => hole.isShowing));
        // Without this count, two empty lists would pass the comparison above.
        Assert.Equal(4, holes.Count(hole => hole.isShowing));
    }

    [Fact]
    public void Somebody_draws_a_level_plays_it_lets_the_bot_judge_it_and_saves_it()
    {
        using var folder = new TempFolder();
        using var designer = new Designer();
        // Points the editor at the temporary folder, where 201.json is looked for at the end.
        KeyValueStore.Set("LEVEL_PATHS", folder.Path);
        designer.Host.Play(0.3f);

        designer.Type("Width", "8");
        // The line break applies both sizes; until then the width is only typed.
        designer.Type("Height", "7\n");
        designer.Click("No cell");
        // Cells count from 0, so the corners of an 8 x 7 board are at 0 and 7 across and at 0 and
        // 6 the other way.
        designer.Paint((0, 0));
        designer.Paint((7, 0));
        designer.Paint((0, 6));
        designer.Paint((7, 6));
        designer.Click("Wood", "Wood 2");
        // A quick hand leaves out the cells between.
        designer.Paint((2, 3), (5, 3));
        designer.Click("Ground", "Ice 1");
        designer.Paint((1, 1), (6, 1));
        // Two targets in place of the two colours that a new level asks for.
        designer.Click("Colours");
        designer.Click("Ice");
        // Wood also names a layer, so the number picks a later match than the first.
        designer.Host.Click("Wood", number: 1);
        // The targets count what was drawn: cells 1 to 6 of the ice row make 6, cells 2 to 5 of
        // the wood row make 4. Ice is called SAND in the saved file.
        Assert.True(designer.Host.Shows("6") && designer.Host.Shows("4"));

        designer.Host.Press(Key.F5);
        // The board has to be built and waiting before anybody can take a turn.
        designer.Game.Until(() => ZEraseManager.Instance.eraseController is { isWaitingForInput: true }, 120);
        // A click on Manual hands the turns to the bot: the test touches no cell, yet moves are
        // used up a second later.
        designer.Click("Manual");
        designer.Host.Play(1);
        Assert.True(ZEraseManager.Instance.eraseController!.eraseRuntime.moveLeft < 20);
        designer.Host.Press(Key.Escape);
        designer.Host.Play(0.1f);
        Assert.True(designer.Host.Shows("Wood"));

        designer.Click("Bot");
        designer.Type("Games", "60");
        designer.Judge();
        var easy = designer.Won(60);
        designer.Click("Basic");
        // The field behind "Time" holds the limit, which is saved as 6. With so few moves the bot
        // must win fewer games than before.
        designer.Host.Click("Time", field: true);
        designer.Host.Type("6");
        designer.Click("Bot");
        designer.Judge();
        // The upper end is easy - 1, so the result must really drop, and the first run must have
        // won at least one game.
        Assert.InRange(designer.Won(60), 0, easy - 1);

        designer.Click("Save");
        designer.Host.Step();
        designer.Host.Type("201\n");
        designer.Host.Step();
        designer.Host.Step();
        var page = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(folder.Path, "201.json")));
        Assert.Equal((8, 7, 6), (page.width, page.height, page.limit));
        // Sorted by name, so the order in which the targets were chosen does not matter.
        Assert.Equal([("SAND", 6), ("WOOD", 4)], page.targets.Select(t => (t.name, t.count)).Order());
        Assert.Empty(ZLevelCheck.Faults(page));
        Assert.True(designer.Host.Shows("201.json"));
        Assert.Empty(designer.Game.Errors);
    }

    [Fact]
    public void The_bot_plays_a_test_to_its_end_and_the_editor_is_back_at_the_same_board()
    {
        using var designer = new Designer("5");
        var before = designer.Editor.Save().ToJson();
        designer.Click("Drops", "Play", "Manual");
        // Steps the game until the editor leaves play mode by itself. The guard ends a level that
        // never finishes after 6000 steps of 0.1, which is 600 in all.
        for (var i = 0; designer.Editor.mode == ZMatch3Editor.ZEditorEraseDialog.EditorMode.Play; i++)
        {
            Assert.True(i < 6000, "the level never ends");
            designer.Host.Step(0.1f);
        }
        designer.Host.Play(0.1f);
        Assert.True(designer.Host.Shows("Magic box") && designer.Host.Shows("5.json"));
        // Clock.Scale is shared by the whole game, so a test play must leave it at 1, and the
        // level must be the same text as before.
        Assert.Equal((1, before), (Clock.Scale, designer.Editor.Save().ToJson()));
        Assert.Empty(designer.Game.Errors);
    }

    [Fact]
    public void The_recommended_moves_let_about_the_wanted_share_of_games_be_won()
    {
        using var designer = new Designer("12");
        designer.Click("Bot", "Moves needed");
        designer.Type("Pass rate, %", "60");
        designer.Type("Games", "60");
        designer.Judge();
        // The figures can only be read off the screen, so each possible text is tried: 1 to 60
        // moves with 0 to 100 percent, 6,060 in all. First throws if none of them is shown.
        var moves = Enumerable.Range(1, 60).SelectMany(m => Enumerable.Range(0, 101), (Moves, Won) => (Moves, Won))
            .First(found => designer.Host.Shows($"Recommended moves: {found.Moves} ({found.Won}% won)"));
        // Sixty games are few, so chance may move the share 20 points to either side of the wanted
        // 60.
        Assert.InRange(moves.Won, 40, 80);
    }

    [Fact]
    public void A_rope_is_drawn_and_gets_its_lock_afterwards()
    {
        using var designer = new Designer();
        designer.Click("Rope", "Rope body");
        designer.Paint((2, 2), (5, 2));
        designer.Click("Red rope head 1");
        designer.Paint((2, 2));
        var rope = Assert.Single(designer.Editor.Save().ropeList);
        // The head gives the whole rope its colour: 5 for red here, 1 for blue and 4 for green
        // further down.
        Assert.Equal(5, rope.color);
        Assert.Equal([new(2, 2), new(3, 2), new(4, 2), new(5, 2)], rope.ropeCells);
        // A second head begins a rope of its own.
        designer.Click("Rope", "Blue rope head 1");
        designer.Paint((2, 4));
        designer.Click("Rope body");
        designer.Paint((3, 4));
        // Each pair is the colour and the number of cells: the red rope of four, then the blue one
        // with its head and one body cell.
        Assert.Equal([(5, 4), (1, 2)], designer.Editor.Save().ropeList.Select(r => (r.color, r.ropeCells.Count)));
        // A lock that is painted anew stays with its rope.
        designer.Click("Green rope head 1");
        designer.Paint((2, 2));
        Assert.Equal([(4, 4), (1, 2)], designer.Editor.Save().ropeList.Select(r => (r.color, r.ropeCells.Count)));
        // A cell that goes takes its piece of the rope along.
        designer.Click("Pieces", "No cell");
        designer.Paint((5, 2));
        Assert.Equal(3, designer.Editor.Save().ropeList[0].ropeCells.Count);
    }

    [Fact]
    public void Worm_holes_are_drawn_one_after_the_other_and_go_with_their_cells_as_weights_do()
    {
        using var designer = new Designer();
        designer.Click("Wormhole");
        // Whoever slips while drawing an end moves it.
        designer.Paint((1, 1), (1, 2));
        foreach (var cell in new[] { (2, 5), (4, 1), (5, 5) })
            designer.Paint(cell);
        // Ends pair up in the order they are drawn, the first with the second and the third with
        // the fourth. The first end was pressed at (1,1) but let go at (1,2), so it counts there.
        Assert.Equal([(new(1, 2), new(2, 5)), (new(4, 1), new(5, 5))], designer.Editor.Save().wormHole.Select(pair => (pair.from, pair.to)));
        designer.Click("Weights", "Special 1");
        designer.Paint((4, 1));
        designer.Click("Tutorial cells");
        designer.Paint((4, 1), (5, 1));
        designer.Click("Pieces", "Cell", "No cell");
        // Taking (4,1) away removes the pair to (5,5), the weight and the tutorial mark on it,
        // while (5,1) keeps its mark.
        designer.Paint((4, 1));
        var page = designer.Editor.Save();
        Assert.Equal((1, 0), (page.wormHole.Count, page.itemBoosterConfig.special1Cells.Count));
        Assert.Equal([new(5, 1)], page.introCells);
    }

    /// <summary>
    /// Delete works in two passes on a hole with a gopher: the first turns its param from "1" to
    /// "0", the second would remove the hole. A "0" therefore proves exactly one pass.
    /// </summary>
    [Fact]
    public void A_click_that_slips_onto_the_next_cell_paints_each_of_them_once()
    {
        using var designer = new Designer();
        designer.Click("Mouse");
        designer.Host.Click("Mouse", number: 1);
        designer.Paint((2, 2), (3, 2));
        designer.Click("Delete");
        // The border lies midway between the two centres. Pressing 5 before it and letting go 5
        // behind it is a slip of 10, which Paint could not do because it aims at centres.
        var edge = (designer.PlaceOf((2, 2)) + designer.PlaceOf((3, 2))) / 2;
        designer.Host.Press(edge - new Vector2(5, 0));
        designer.Host.Step();
        designer.Host.Move(edge + new Vector2(5, 0));
        designer.Host.Step();
        designer.Host.Release();
        designer.Host.Step();
        // Once more would take the holes as well.
        Assert.Equal(["0", "0"], new[] { 2, 3 }.Select(x => designer.Editor.mapController.eraseMap.GetElement(new(x, 2), ZElementLayer.OBJECT, ZCellShape.CENTER)?.param));
    }

    [Fact]
    public void A_click_that_slips_off_the_board_and_back_paints_its_cell_once()
    {
        using var designer = new Designer();
        designer.Click("Mouse");
        designer.Host.Click("Mouse", number: 1);
        designer.Paint((0, 2));
        designer.Click("Delete");
        // Column -1 is just off the board. Coming back belongs to the same stroke, so the cell
        // must not be painted a second time.
        designer.Paint((0, 2), (-1, 2), (0, 2));
        Assert.Equal("0", designer.Editor.mapController.eraseMap.GetElement(new(0, 2), ZElementLayer.OBJECT, ZCellShape.CENTER)?.param);
    }

    [Fact]
    public void A_stroke_that_goes_around_the_board_paints_nothing_in_between()
    {
        using var designer = new Designer();
        designer.Click("Air");
        designer.Paint((0, 6), (-2, 6), (-2, 2), (0, 2));
        // Only the cells where the stroke leaves and comes back count, which makes 2. A straight
        // line between them along the edge would have made 5.
        Assert.Equal(2, designer.Editor.Save().GetLayer(ZElementLayer.OBJECT)!.Count(kind => kind == "AIR"));
    }

    [Fact]
    public void All_levels_are_checked_while_somebody_goes_on_painting()
    {
        using var designer = new Designer();
        designer.Click("Check all levels");
        designer.Click("Air");
        designer.Paint((3, 3));
        // The tip stays empty until the check is over, so the stroke above falls into the time
        // while it still runs.
        designer.Game.Until(() => designer.Editor.tip.Length > 0, 600);
        Assert.Matches("All \\d+ levels are sound", designer.Editor.tip);
        Assert.Contains("AIR", designer.Editor.Save().GetLayer(ZElementLayer.OBJECT)!);
    }

    [Fact]
    public void Pieces_above_the_level_wait_there_until_they_drop()
    {
        using var designer = new Designer("45");
        // Two clicks on Down bring the rows above the level into reach, where pieces wait to drop
        // in.
        designer.Click("Down", "Down", "Specials", "Line H");
        designer.Paint((3, 9), (3, 10));
        // The index is the column, and its list holds the pieces that wait above it.
        Assert.Equal(["LINE_H", "LINE_H"], designer.Editor.Save().prePlacedElement[3].elements);
        // They go along with the upper edge.
        designer.Click("Up", "Up", "Cell", "Empty");
        designer.Type("Height", "8\n");
        designer.Host.Step();
        designer.Answer("OK");
        Assert.Equal(["LINE_H", "LINE_H"], designer.Editor.Save().prePlacedElement[3].elements);
        // With a height of 8, row 8 is the first above the board. Emptying it there leaves nothing
        // waiting in the column.
        designer.Paint((3, 8));
        Assert.Empty(designer.Editor.Save().prePlacedElement[3].elements);
    }
}
