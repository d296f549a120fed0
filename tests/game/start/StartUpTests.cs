/*
 * The start-up is run on a temporary content folder holding copies of the real tables and just
 * enough layout to reach the login dialog. Tests break or add files there before calling Start,
 * since the game reads them while it starts. Log lines and events are gathered in _seen in the
 * order they arrive, and that one list is then compared with what is expected. The last test
 * leaves the scene out and drives the InitTask queue by hand.
 */
namespace Orvane.Game.Tests;

/// <summary>The way from the first frame to the game: what is done in which order, and what stops it.</summary>
public sealed class StartUpTests : IDisposable
{
    private readonly TempFolder _content = new();
    private readonly List<string> _seen = [];

    /// <summary>The game's own tables, and the barest scene and login dialog that can start it.</summary>
    public StartUpTests()
    {
        const string tables = "Resources/Tables/0";
        foreach (var file in Directory.EnumerateFiles(Path.Combine(GameRun.Content, tables)))
            _content.Write($"{tables}/{Path.GetFileName(file)}", File.ReadAllText(file));
        _content.Write("Resources/Scenes/Main.xml", """
            <Scene>
              <Object name="Canvas" size="1920 1080"><Canvas/></Object>
              <Object name="Game"><ZGameRuntime/></Object>
            </Scene>
            """);
        _content.Write("Resources/Dialogs/Main_Login_Dialog.xml", """
            <Object name="Main_Login_Dialog" anchor="fill" size="0 0"><ZMainLoginDialog/></Object>
            """);
    }

    public void Dispose()
    {
        _content.Dispose();
        GameTables.Restore();
    }

    private GameRun Start() => new("Main", _content.Path, development: true);

    /// <summary>
    /// Only the event's type name is kept, so events and logged steps can stand in one list of
    /// strings.
    /// </summary>
    private void Note<T>() where T : ZGameEvent => ZEventManager.Instance.Listen<T>(_ => _seen.Add(typeof(T).Name));

    [Fact]
    public void The_game_starts_step_by_step_in_the_recorded_order()
    {
        using var game = Start();
        // This is long enough for the login dialog to appear but not for user data to load. The
        // listeners are added after it, so the list begins with the loading proper.
        game.Host.Play(2.4f);
        Assert.NotNull(Scene.Find("Main_Login_Dialog"));
        Assert.Null(ZGameRuntime.UserData);

        var steps = 0;
        var progress = new List<float>();
        InitTask.onProgressEvent += progress.Add;
        Log.Written += (text, _, _) =>
        {
            if (!text.StartsWith("Start-up: "))
                return;
            steps++;
            _seen.Add(text["Start-up: ".Length..]);
        };
        Note<StartLoading>();
        Note<PreLoadOrvane>();
        Note<LoadingFinish>();
        Note<IapInit>();
        Note<LoadLocalUserData>();
        Note<GameStart>();

        game.Until(() => _seen.Contains("GameStart"), 600);
        Assert.Equal(File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "recordings", "start-up.txt")), _seen);
        // Every step moves the bar as far as any other.
        Assert.Equal(Enumerable.Range(0, steps + 1).Select(done => (float)done / steps), progress);
        Assert.True(game.Host.Paced);
    }

    /// <summary>
    /// Null deletes the table's file, while "[]" leaves a readable table without rows. The first is
    /// met when the table is loaded, the second only when a step looks for its row.
    /// </summary>
    [Theory]
    [InlineData("item", null, "table \"item\": Table not found: item")]
    [InlineData("game_config", "[]", "OnInitStepLoadUserData: Table game_config: the row \"group01\" is missing")]
    public void A_missing_table_or_row_stops_the_start_and_is_named(string table, string? rows, string cause)
    {
        var file = Path.Combine(_content.Path, $"Resources/Tables/0/{table}.json");
        if (rows is null)
            File.Delete(file);
        else
            File.WriteAllText(file, rows);
        using var game = Start();
        Note<LoadingFinish>();
        game.Host.Play(8);
        // LoadingFinish is the only event noted, so an empty list means that loading never came to
        // its end.
        Assert.Empty(_seen);
        Assert.Equal("Start-up stopped at " + cause, game.Errors[^1]);
        Assert.True(game.Host.Paced);
    }

    /// <summary>
    /// The temporary folder has no Levels, so the first level can't be opened. The error is logged
    /// and the player lands on the home dialog instead of being stuck.
    /// </summary>
    [Fact]
    public void A_newcomer_whose_first_level_is_missing_starts_at_home()
    {
        _content.Write("Resources/Dialogs/Main_Home_Dialog.xml", """
            <Object name="Main_Home_Dialog" anchor="fill" size="0 0"><ZMainQuitDialog/></Object>
            """);
        using var game = Start();
        game.Until(() => Scene.Find("Main_Home_Dialog") is not null, 900);
        Assert.Contains("can't find the level file Levels/1", game.Errors);
    }

    [Fact]
    public void A_task_that_fails_stops_the_queue_and_one_that_takes_its_time_only_holds_it()
    {
        using var game = GameRun.Empty();
        var runner = new SceneObject("runner").Add<ZTimerManager>();
        InitTask slow = null!;
        // The weights are 3, 1 and 1, five in all. Half of the slow task is 1.5 / 5 = 0.3 and the
        // whole of it 3 / 5 = 0.6.
        InitTask.AddTask(task => slow = task, 3, "slow");
        InitTask.AddTask(_ => throw new InvalidOperationException("on purpose"), 1, "bad");
        InitTask.AddTask(_ => _seen.Add("never"), 1);
        InitTask.onProgressEvent += progress => _seen.Add($"{progress:F1}");
        InitTask.onFinishEvent += () => _seen.Add("never");
        InitTask.onFailEvent += text => _seen.Add(text);

        runner.StartRoutine(InitTask.Execute());
        // The queue must run before slow is used, for the variable is filled only when the task's
        // callback is called.
        game.Host.Play(0.5f);
        slow.SetProgress(0.5f);
        game.Host.Play(0.5f);
        slow.Done();
        game.Host.Play(0.5f);
        // No report follows 0.6: the failing task adds no progress, the third never runs, and
        // onFailEvent comes in place of onFinishEvent.
        Assert.Equal(["0.0", "0.3", "0.6", "Start-up stopped at bad: on purpose"], _seen);
    }
}
