/*
 * Tests singletons, buttons bound by name and clips that call back, on a small content folder
 * written for each test. The constructor writes two scenes and a panel template and starts the
 * game in the first scene; MakePanel then copies the template and adds the component whose methods
 * the buttons should find.
 */
namespace Orvane.Game.Tests;

/// <summary>What the bases of the game's components promise.</summary>
public sealed class ComponentTests : IDisposable
{
    public sealed class Panel : ZComponentBase
    {
        public readonly List<string> Called = [];
        public void OnYes() => Called.Add("yes");
        public void OnNo() => Called.Add("no");
        public int OnCount() => Called.Count;
    }

    private readonly TempFolder _content = new();
    private readonly GameRun _game;

    public ComponentTests()
    {
        _content.Write("Resources/Scenes/First.xml", "<Scene><Object name=\"old\"/></Scene>");
        _content.Write("Resources/Scenes/Second.xml", "<Scene><Object name=\"new\"/></Scene>");
        // The names pick the cases: OnNo lies below another button, OnNothing has no method in
        // Panel, OnCount has one that returns a value, and a second OnNo sits under an inactive
        // object.
        _content.Write("Resources/Panel.xml", """
            <Object name="panel">
              <ClipPlayer><Clip name="open" length="0.5"/></ClipPlayer>
              <Object name="OnYes"><Button/><Object name="OnNo"><Button/></Object></Object>
              <Object name="OnNothing"><Button/></Object>
              <Object name="OnCount"><Button/></Object>
              <Object name="hidden" active="false"><Object name="OnNo"><Button/></Object></Object>
            </Object>
            """);
        _game = new GameRun("First", _content.Path);
    }

    public void Dispose()
    {
        // The game ends before the folder that holds its content is deleted.
        _game.Dispose();
        _content.Dispose();
    }

    private static Panel MakePanel() => Assets.Load<Template>("Panel")!.Copy().Add<Panel>();

    /// <summary>
    /// Asking for the instance makes it, and it stays the same through a scene change. Once
    /// destroyed it isn't made anew: Instance gives null until another one is placed by hand.
    /// </summary>
    [Fact]
    public void A_singleton_outlives_its_scene_but_not_its_own_end()
    {
        var timers = ZTimerManager.Instance;
        Assert.Equal("Orvane.ZTimerManager", timers.Object.Name);
        Scene.Load("Second");
        _game.Host.Step();
        Assert.NotNull(Scene.Find("new"));
        Assert.Same(timers, ZTimerManager.Instance);

        timers.Object.DestroyNow();
        Assert.Null(ZTimerManager.Instance);
        var placed = new SceneObject("placed").Add<ZTimerManager>();
        Assert.Same(placed, ZTimerManager.Instance);
    }

    [Fact]
    public void A_second_singleton_is_reported_and_takes_over()
    {
        var first = ZTimerManager.Instance;
        var second = new SceneObject("second").Add<ZTimerManager>();
        Assert.Same(second, ZTimerManager.Instance);
        Assert.Equal(["Singleton Orvane.ZTimerManager duplicated"], _game.Errors);

        // The end of the replaced one must not clear the entry of its successor.
        first.Object.DestroyNow();
        Assert.Same(second, ZTimerManager.Instance);
    }

    /// <summary>
    /// Unlike the timer manager, this singleton isn't made on demand, and the static members answer
    /// null or false without it.
    /// </summary>
    [Fact]
    public void Nobody_makes_a_runtime_root_by_asking_for_it()
    {
        Assert.Null(ZGameRuntime.Instance);
        Assert.Null(ZGameRuntime.UserData);
        Assert.False(ZGameRuntime.IsInternetConnection);
    }

    [Fact]
    public void Buttons_call_the_operation_that_bears_their_name()
    {
        var panel = MakePanel();
        panel.BindBtns(panel.Node);
        // The hidden part is switched on after the binding, so its button was passed over and adds
        // no second "no".
        panel.Node.Find("hidden")!.Object.Active = true;
        foreach (var button in panel.Object.Below<Button>())
            button.Click.Invoke();
        Assert.Equal(["yes", "no"], panel.Called);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_clip_calls_back_at_its_end_and_a_missing_one_at_once()
    {
        var panel = MakePanel();
        var done = new List<string>();
        Assert.Equal(0, panel.PlayAnimation("missing", () => done.Add("missing")));
        Assert.Equal(0.5f, panel.PlayAnimation("open", () => done.Add("open")));
        // The clip lasts 0.5 seconds: at 0.4 its callback is still due, at 0.6 it has run.
        _game.Host.Play(0.4f);
        Assert.Equal(["missing"], done);
        _game.Host.Play(0.2f);
        Assert.Equal(["missing", "open"], done);
    }
}
