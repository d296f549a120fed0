/*
 * Draws the bot panel and hands its settings to two runners: _botCollection plays the open level
 * many times, _levelBatch goes through the levels of the game. AIInfo draws everything and starts
 * runs through RunAiSim, UnitTest and TestLevels. The two runners advance only while UpdateBots is
 * called again and again, and CancelBots disposes both. Rule tests differ: UnitTest plays them to
 * the end before it returns.
 */
using System.Globalization;

namespace ZMatch3Editor;

// The panel of the bot: how hard the level is, how many moves it needs, the rule tests, and all levels at once.
public sealed partial class ZEditorEraseDialog
{
    private const string UnitPath = "UNIT_PATH";

    /// <summary>
    /// The order counts: AIInfo takes index 1 as counting moves and index 0 as the win rate.
    /// </summary>
    private static readonly string[] botModes = ["Win rate", "Moves needed"];

    private ZBotTaskCollections? _botCollection;
    private LevelBatch? _levelBatch;
    private bool _runMoving;
    /// <summary>
    /// Kept as typed and parsed only when a value is needed, so a half-typed number does no harm
    /// while the panel is drawn.
    /// </summary>
    private string _winRate = "50", _protectRate = "-1", _aiSimCount = "200";
    /// <summary>
    /// An empty _unitTestPath means that the stored folder has not been read yet, an empty
    /// _unitUnPassedMsg that no rule tests have been run.
    /// </summary>
    private string _unitTestPath = "", _unitUnPassedMsg = "", _judged = "";
    private int _unitCount, _unitPassed;
    private Vector2 _botScroll;

    private void AIInfo()
    {
        _runMoving = _gui.Bar(botModes, _runMoving ? 1 : 0) == 1;
        _aiSimCount = BotField("Games", _aiSimCount);
        if (_runMoving)
            _winRate = BotField("Pass rate, %", _winRate);
        _protectRate = BotField("Drop easing:", _protectRate);
        // While a run goes on, Cancel and the progress take the place of GO, so a second run can't
        // be started from here.
        if (_botCollection is { state: ZBotTaskCollections.State.RUNNING } running)
        {
            if (_gui.Button("Cancel", PanelWidth - 16))
                running.Clear();
            ShowProgress("Won", running.won);
            ShowProgress("Progress", running.progress);
        }
        else if (_gui.Button("GO", PanelWidth - 16))
            RunAiSim();

        using var _ = _gui.Scroll(ref _botScroll);
        // _judged is set as soon as a run starts, so it waits here until there are lines to stand
        // above.
        if (_botCollection?.lines.Count > 0)
            _gui.Label(_judged);
        foreach (var line in _botCollection?.lines ?? [])
            _gui.Label(line);
        RuleTests();
        AllLevels();
    }

    private string BotField(string caption, string text)
    {
        using var _ = _gui.Row();
        _gui.Label(caption);
        _gui.Flex();
        return _gui.Field(text, NumberWidth);
    }

    private void ShowProgress(string caption, float share)
    {
        // The share is a fraction from 0 to 1: 0.5 is shown as 50 percent, while the slider takes
        // it as it is.
        _gui.Label($"{caption}: {share * 100:F2}%");
        _gui.Slider(share);
    }

    /// <summary>Plays the level as it is now many times; painting goes on meanwhile.</summary>
    private void RunAiSim()
    {
        // HasFaults is reached only with a record that could be built. Either call has already
        // shown its message when it stops the run.
        if (!TrySave(out var record) || HasFaults(record))
            return;
        int games, winRate;
        try
        {
            // A negative number of games becomes 0, while text that Number can't read ends in the
            // catch below, before anything has started.
            games = Math.Max(0, Number(_aiSimCount, "Games"));
            winRate = Number(_winRate, "Pass rate");
        }
        catch (FormatException e)
        {
            ShowTip(e.Message, null);
            return;
        }
        if (_runMoving && !_moveMode)
        {
            ShowTip("This level has no moves to count: it is played against the clock", null);
            return;
        }
        // The figures stay while the designer paints on or opens another level.
        _judged = $"{_fileName ?? "#new file"}, {record.limit} {(_moveMode ? "moves" : "seconds")}:";
        // Made at the first run and kept for later ones, so its lines stay readable between runs.
        _botCollection ??= new(ZEraseConfig.segConfig);
        if (_runMoving)
            _botCollection.BeginRunMove(games, record, Conditions(), winRate);
        else
            _botCollection.Begin(games, record, Conditions());
    }

    /// <summary>
    /// Built anew at each call, so a run gets the file name, easing and items as they stand when it
    /// starts.
    /// </summary>
    private BotConditions Conditions() => new(BotConditions.LevelOf(_fileName), GetProtectReduceRate(), GetUsedItems());

    private ZEraseMapExtraData MakeExtraData(ZEraseMapData data) => Conditions().MakeExtraData(data);

    /// <summary>-1 for what is no number.</summary>
    public float GetProtectReduceRate() => float.TryParse(_protectRate, CultureInfo.InvariantCulture, out var rate) ? rate : -1;

    private void UpdateBots()
    {
        _botCollection?.Update();
        // Before the first batch there is none, and the comparison with true makes that null count
        // as not finished.
        if (_levelBatch?.Update() == true)
            ShowTip($"All levels are judged: see {_levelBatch.Report}", null);
    }

    private void CancelBots()
    {
        _botCollection?.Dispose();
        _levelBatch?.Dispose();
    }

    private void RuleTests()
    {
        _gui.Box("Rule tests");
        // Reads the setting just once, on the first drawing; from then on the field itself holds
        // the folder.
        if (_unitTestPath.Length == 0)
            _unitTestPath = KeyValueStore.GetString(UnitPath, Path.Combine(Files.Content, "M3UnitTest"));
        _gui.Label("Folder: " + Path.GetFileName(_unitTestPath));
        using (_gui.Row())
        {
            if (_gui.Button("Change folder"))
                ChooseUnitPath();
            if (_gui.Button("Run rule tests"))
                UnitTest(_unitTestPath);
        }
        if (_unitUnPassedMsg.Length == 0)
            return;
        _gui.Label($"Progress : {_unitPassed}/{_unitCount}");
        // A folder without tests gives 0 of 0, which must not be divided; 3 passed of 4 fill the
        // slider to 0.75.
        _gui.Slider(_unitCount > 0 ? (float)_unitPassed / _unitCount : 0);
        _gui.Label(_unitUnPassedMsg);
    }

    private void ChooseUnitPath()
    {
        // The panel is hidden while the picker is open, and OnTouch paints nothing meanwhile. The
        // callback must show it again even when no folder was chosen.
        showGui = false;
        FilePicker.Folder("Choose the rule test folder", _unitTestPath, folder =>
        {
            showGui = true;
            if (folder is null)
                return;
            _unitTestPath = folder;
            KeyValueStore.Set(UnitPath, folder);
        });
    }

    private void UnitTest(string path)
    {
        if (!Directory.Exists(path))
        {
            ShowTip("Folder not found", null);
            return;
        }
        // The results are put in a list because they are gone through more than once. With 10
        // tests of which 2 have faults, the count is 8 of 10 and the message names those 2.
        var tests = RuleTestRun.Play(path).ToList();
        var failed = tests.FindAll(test => test.Faults.Count > 0);
        (_unitCount, _unitPassed) = (tests.Count, tests.Count - failed.Count);
        _unitUnPassedMsg = failed.Count == 0 ? "All passed" : string.Join('\n', failed.Select(test => test.Name));
    }

    private void AllLevels()
    {
        _gui.Box("All levels");
        if (_levelBatch is { IsRunning: true } batch)
        {
            // Dispose serves as a stop here: the batch stays in its field and TestLevels calls
            // Start on it again, so it has to remain usable afterwards.
            if (_gui.Button("Stop judging"))
                batch.Dispose();
            ShowProgress("Level " + batch.Level, batch.Progress);
        }
        else if (_gui.Button("Judge all levels"))
            TestLevels(null);
    }

    /// <summary>Lets the bot play every level of the game, while the designer goes on.</summary>
    public void TestLevels(Action? callback)
    {
        _levelBatch ??= new(ZEraseConfig.segConfig, GameLevels, Path.Combine(Files.Data, "batch.txt"));
        // At least one game is asked for, even when the field holds 0, unlike in RunAiSim, where 0
        // is let through.
        _levelBatch.Start(Math.Max(1, Count(_aiSimCount)), callback);
    }
}
