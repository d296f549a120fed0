/*
 * Puts the level editor into situations where work could get lost: broken files, unsaved changes,
 * a file changed by somebody else, a board made smaller, a window closed at a bad moment. xUnit
 * builds the class anew for each test, so each one starts with its own copy of level 3, opened in
 * a fresh editor. The tests then click and type, read the message in Editor.tip, and compare the
 * level in the editor or the file on disk with what was there before.
 */
namespace Orvane.Game.Tests;

/// <summary>What must not cost anybody a level.</summary>
public sealed class SeldomCaseTests : IDisposable
{
    private readonly TempFolder _folder = new();
    private readonly Designer _designer;
    private readonly string _file;

    public SeldomCaseTests()
    {
        _file = Path.Combine(_folder.Path, "3.json");
        File.Copy(Path.Combine(GameRun.Content, "Resources", "Levels", "3.json"), _file);
        // Opened by its full path, so a plain Save writes back to the copy without asking for a
        // name.
        _designer = new(_file);
        _designer.Host.Step();
    }

    public void Dispose()
    {
        // The game goes first, as it works with files in the folder that is deleted next.
        _designer.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// In turn: JSON that is cut off, a board too wide for the grid, an unknown target, an unknown
    /// kind of piece, and an unknown number of drop list. The second file gives only a width and is
    /// still reported as 30 x 9, so a missing height counts as 9.
    /// </summary>
    [Theory]
    [InlineData("{\"width\": 7,", "broken.json: ")]
    [InlineData("{\"width\": 30}", "broken.json: the board is 30 x 9, the editor holds 11 x 9")]
    [InlineData("{\"targets\": [{\"name\": \"GOLD\"}]}", "broken.json: there is no target \"GOLD\"")]
    [InlineData("{\"creators\": [{\"elements\": [{\"k\": \"NORMAL_Z\"}]}]}", "broken.json: there is no kind \"NORMAL_Z\"")]
    [InlineData("{\"creators\": [{\"creatorType\": 7}]}", "broken.json: there is no kind 7 of drop list")]
    public void A_broken_file_is_named_with_its_fault_and_the_edited_level_stays(string text, string fault)
    {
        _folder.Write("broken.json", text);
        var before = _designer.Editor.Save().ToJson();
        Load("broken");
        Assert.StartsWith(fault, _designer.Editor.tip);
        _designer.Answer("OK");
        Assert.Equal(before, _designer.Editor.Save().ToJson());
        Assert.True(_designer.Host.Shows("3.json"));
    }

    [Fact]
    public void Unsaved_changes_are_asked_for_and_only_those()
    {
        // Nothing has been changed yet, so New goes straight to an empty level.
        _designer.Click("New");
        Assert.True(_designer.Host.Shows("#new file"));
        Load("3");
        _designer.Click("Air");
        _designer.Paint((3, 3));
        _designer.Click("New");
        // Nothing but the question takes a touch.
        _designer.Paint((4, 4));
        _designer.Answer("NO");
        Assert.True(_designer.Host.Shows("3.json"));
        // One piece of air, from the stroke at (3,3). The stroke at (4,4) was made while the
        // question was open and must have gone nowhere.
        Assert.Equal(1, _designer.Editor.Save().GetLayer(ZElementLayer.OBJECT)!.Count(kind => kind == "AIR"));

        // ClickClose returns false while the window has to stay open, and the question appears
        // with the next step.
        Assert.False(_designer.Host.ClickClose());
        _designer.Host.Step();
        _designer.Answer("NO");
        Assert.False(_designer.Host.ClickClose());
        _designer.Host.Step();
        _designer.Click("OK", "OK");
        _designer.Host.Play(0.2f);
        // Once the question has been answered with OK, the window may close.
        Assert.True(_designer.Host.ClickClose());
    }

    [Fact]
    public void A_changed_cell_is_one_changed_line()
    {
        var before = File.ReadAllLines(_file);
        _designer.Click("Empty");
        _designer.Paint((3, 3));
        _designer.Click("Save");
        var after = File.ReadAllLines(_file);
        // Zip stops at the shorter file, so equal lengths have to be checked before the lines are
        // compared.
        Assert.Equal(before.Length, after.Length);
        Assert.Single(before.Zip(after), lines => lines.First != lines.Second);
    }

    [Fact]
    public void A_file_that_somebody_else_has_changed_is_not_written_over_without_a_question()
    {
        _designer.Click("Air");
        _designer.Paint((3, 3));
        // Changes the file behind the editor's back, after it was opened and before it is saved.
        File.WriteAllText(_file, "theirs");
        _designer.Click("Save");
        _designer.Answer("NO");
        Assert.Equal("theirs", File.ReadAllText(_file));
        // The NO must not count as consent: the same Save has to ask again, and only the OK writes
        // over the other text.
        _designer.Click("Save");
        _designer.Answer("OK");
        Assert.Contains("AIR", File.ReadAllText(_file));
    }

    [Fact]
    public void A_level_that_can_not_be_written_is_told_and_the_old_file_is_whole()
    {
        var before = File.ReadAllText(_file);
        // Root may write anywhere, but no file in the place of a folder.
        Directory.CreateDirectory(_file + ".new");
        _designer.Click("Air");
        _designer.Paint((3, 3));
        _designer.Click("Save");
        Assert.StartsWith("3.json is not saved: ", _designer.Editor.tip);
        Assert.Equal(before, File.ReadAllText(_file));
    }

    [Fact]
    public void Half_a_level_is_saved_but_not_played_and_its_faults_are_named()
    {
        _designer.Click("Specials", "Bomb", "Honey", "Jelly 1");
        _designer.Paint((3, 3));
        // Each layer remembers its tool, so going back to Pieces paints the bomb chosen before the
        // jelly.
        _designer.Click("Pieces");
        _designer.Paint((3, 3));
        _designer.Click("Play");
        Assert.Equal("BOMB at <3,3> would go and leave its cover behind", _designer.Editor.tip);
        _designer.Answer("OK");
        Assert.Equal(ZMatch3Editor.ZEditorEraseDialog.EditorMode.Edit, _designer.Editor.mode);
        // The same fault that stops Play does not stop Save: the file is written and the message
        // still names the problem.
        _designer.Click("Save");
        Assert.Contains("JELLY_L1", File.ReadAllText(_file));
        Assert.Contains("leave its cover behind", _designer.Editor.tip);
    }

    [Fact]
    public void An_old_level_is_saved_to_a_new_place()
    {
        _designer.Click("Random old level");
        // The old level comes in without a file of its own, so Save asks for a name. "mine"
        // becomes mine.json beside the file that was open before.
        Assert.True(_designer.Host.Shows("#new file"));
        Assert.Empty(ZLevelCheck.Faults(_designer.Editor.Save()));
        _designer.Click("Save");
        _designer.Host.Type("mine\n");
        _designer.Host.Step();
        _designer.Host.Step();
        Assert.True(File.Exists(Path.Combine(_folder.Path, "mine.json")));
    }

    [Fact]
    public void A_booster_level_must_ask_for_the_same_as_its_twin()
    {
        var twin = ZEraseMapData.FromJson(File.ReadAllText(_file));
        // One more of the first target is enough to make the two files disagree. The twin is found
        // by its name, which is the level's own with _booster added.
        twin.targets[0].count++;
        _folder.Write("3_booster.json", twin.ToJson());
        _designer.Click("Save");
        Assert.Contains("3.json and 3_booster.json must ask for the same", _designer.Editor.tip);
    }

    [Fact]
    public void Only_applied_sizes_count_and_only_those_that_the_grid_holds()
    {
        var width = _designer.Editor.Save().width;
        // Without a line break the size is only typed, and the saved width must not follow it.
        _designer.Type("Width", "10");
        Assert.Equal(width, _designer.Editor.Save().width);
        // One more than the 11 cells that the grid holds, and applied this time, so it is refused
        // with a message.
        _designer.Type("Width", "12\n");
        _designer.Host.Step();
        Assert.StartsWith("A board is 1 to 11 cells wide", _designer.Editor.tip);
        Assert.Equal(width, _designer.Editor.Save().width);
    }

    [Fact]
    public void Nothing_that_was_drawn_is_cut_off_without_a_question()
    {
        var height = _designer.Editor.Save().height;
        // NO has to come first, since after an OK the board is already 2 high and there would be
        // nothing left to ask about.
        foreach (var (answer, left) in new[] { ("NO", height), ("OK", 2) })
        {
            _designer.Type("Height", "2\n");
            _designer.Host.Step();
            Assert.Contains("will be lost", _designer.Editor.tip);
            _designer.Answer(answer);
            Assert.Equal(left, _designer.Editor.Save().height);
        }
    }

    [Fact]
    public void A_message_that_comes_by_itself_waits_for_the_answer_to_a_question()
    {
        _designer.Click("Air");
        _designer.Paint((3, 3));
        // The check starts first and New then opens the question, so the result of the check
        // arrives while the question is still unanswered.
        _designer.Click("Check all levels", "New");
        var question = _designer.Editor.tip;
        // The caption comes back when the check is over. At that moment the tip must still be the
        // question, and the result shows only after the answer.
        _designer.Game.Until(() => _designer.Host.Shows("Check all levels"), 600);
        Assert.Equal(question, _designer.Editor.tip);
        _designer.Answer("OK");
        Assert.True(_designer.Host.Shows("#new file"));
        Assert.Contains("levels are sound", _designer.Editor.tip);
    }

    [Fact]
    public void Who_closes_the_window_while_choosing_a_file_sees_the_question()
    {
        _designer.Click("Air");
        _designer.Paint((3, 3));
        _designer.Click("Save as");
        // The file dialog is open here, and closing the window has to bring up the question over
        // it.
        Assert.False(_designer.Host.ClickClose());
        _designer.Host.Step();
        Assert.True(_designer.Host.Shows("Close the editor? What is not saved will be lost."));
        _designer.Answer("NO");
        Assert.True(_designer.Host.Shows("3.json"));
    }

    [Fact]
    public void Who_closes_the_window_while_a_level_is_being_built_is_back_in_the_editor()
    {
        _designer.Click("Air");
        _designer.Paint((3, 3));
        _designer.Host.Press(Key.F5);
        // A single step, so the level is still being built when the window is closed.
        _designer.Host.Step();
        Assert.False(_designer.Host.ClickClose());
        _designer.Host.Step();
        _designer.Answer("NO");
        // Long enough for a build that had gone on unseen to show itself; no controller may exist
        // afterwards.
        _designer.Host.Play(3);
        Assert.True(_designer.Host.Shows("Save"));
        Assert.Null(ZEraseManager.Instance.eraseController);
    }

    /// <summary>
    /// Opens a level by its bare name, so "broken" loads broken.json from the temporary folder. The
    /// step before typing lets the dialog open and take the keys, and the line break confirms the
    /// name.
    /// </summary>
    private void Load(string name)
    {
        _designer.Click("Load");
        _designer.Host.Step();
        _designer.Host.Type(name + "\n");
        _designer.Host.Step();
        _designer.Host.Step();
    }
}
