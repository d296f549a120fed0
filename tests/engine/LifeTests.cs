/*
 * Checks when components get their hooks, from creation to removal, and in what order. Recorder
 * and BusyRecorder write "object.hook" into one shared record, with the Mark behind the object's
 * name; Recorder.Take returns it as one line and empties it, so an expected text covers what came
 * since the last Take. Their Then runs inside the hook, after it was recorded, and lets a test act
 * from there. Activation and DestroyNow take effect within the call, while start, frames and the
 * removal asked for by Destroy wait for a step.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class LifeTests : IDisposable
{
    private readonly Play play = new();

    public LifeTests()
    {
        play.Start();
        // The record is static, so what an earlier test has left is thrown away first.
        Recorder.Take();
    }

    public void Dispose() => play.Dispose();

    /// <summary>
    /// The parent is inactive before it gets its recorder, so neither object has had a hook when
    /// the pair is returned. The child is itself active and only waits for its parent.
    /// </summary>
    private static (SceneObject Parent, SceneObject Child) Family()
    {
        var parent = new SceneObject("a") { Active = false };
        parent.Add<Recorder>();
        var child = new SceneObject("b", parent);
        child.Add<Recorder>();
        return (parent, child);
    }

    [Fact]
    public void A_component_lives_from_creation_to_destruction()
    {
        var o = new SceneObject("o");
        o.Add<BusyRecorder>();
        Assert.Equal("o.create o.enable", Recorder.Take());
        // 0.04 seconds hold two fixed steps but one frame. The steps of 0.001 used further down
        // are too short for a fixed one and keep it out of the record.
        play.Host.Step(0.04f);
        Assert.Equal("o.start o.fixed o.fixed o.frame o.late", Recorder.Take());
        o.Active = false;
        play.Step();
        o.Active = true;
        // The step in between left no frame, as the object was inactive.
        Assert.Equal("o.disable o.enable", Recorder.Take());
        o.Destroy();
        Assert.False(o.Removed);
        play.Step();
        Assert.Equal("o.disable o.destroy", Recorder.Take());
        Assert.True(o.Removed);
    }

    [Fact]
    public void A_tree_is_created_before_any_of_it_is_enabled()
    {
        (var parent, _) = Family();
        Assert.Equal("", Recorder.Take());
        parent.Active = true;
        Assert.Equal("a.create b.create a.enable b.enable", Recorder.Take());
        parent.DestroyNow();
        // Creation goes from parent to child, the end from child to parent. Both are disabled
        // before the first is destroyed.
        Assert.Equal("b.disable a.disable b.destroy a.destroy", Recorder.Take());
    }

    [Fact]
    public void What_an_earlier_hook_switches_off_waits_for_its_activation()
    {
        (var parent, var child) = Family();
        // This hook runs while the tree is being activated. The child it switches off gets neither
        // create nor enable then, but both when it is activated itself.
        parent.Get<Recorder>()!.Then = hook =>
        {
            if (hook == "create")
                child.Active = false;
        };
        parent.Active = true;
        Assert.Equal("a.create a.enable", Recorder.Take());
        child.Active = true;
        Assert.Equal("b.create b.enable", Recorder.Take());
    }

    [Fact]
    public void A_disabled_component_is_created_but_starts_only_when_enabled()
    {
        var o = new SceneObject("o") { Active = false };
        o.Add<Recorder>().Enabled = false;
        o.Active = true;
        play.Step();
        // Enabled holds back enable and start, not create.
        Assert.Equal("o.create", Recorder.Take());
        o.Get<Recorder>()!.Enabled = true;
        play.Step();
        Assert.Equal("o.enable o.start", Recorder.Take());
    }

    [Fact]
    public void What_was_never_active_is_still_told_of_its_end()
    {
        (var parent, _) = Family();
        parent.Destroy();
        play.Step();
        // No disable, since nothing was ever enabled.
        Assert.Equal("b.destroy a.destroy", Recorder.Take());
    }

    [Fact]
    public void A_destroyed_object_runs_nothing_until_it_is_removed()
    {
        var o = new SceneObject("o");
        o.Add<BusyRecorder>();
        play.Step();
        Recorder.Take();
        // Exceptions in hooks are caught and listed, so a failed assertion in here would end up in
        // play.Errors. The check for no errors at the end makes it count.
        new SceneObject("killer").Add<FrameAction>().Action = () =>
        {
            o.Destroy();
            o.Active = false;
            o.Active = true;
            Assert.NotNull(Scene.Find("o"));
        };
        // The killer comes later in the same phase: the object had its frame, but has no late one.
        play.Host.Step(0.001f);
        // Switching Active off and on after Destroy leaves no trace: one disable, no enable.
        Assert.Equal("o.frame o.disable o.destroy", Recorder.Take());
        Assert.Empty(play.Errors);
    }

    [Fact]
    public void An_object_may_remove_itself_at_once_within_its_own_hook()
    {
        var o = new SceneObject("o");
        var recorder = o.Add<BusyRecorder>();
        recorder.Then = hook =>
        {
            if (hook == "frame")
                o.DestroyNow();
        };
        play.Host.Step(0.001f);
        // The removal happens inside the frame hook, so disable and destroy follow at once and
        // late is left out.
        Assert.Equal("o.create o.enable o.start o.frame o.disable o.destroy", Recorder.Take());
        play.Step();
        Assert.Equal("", Recorder.Take());
        Assert.True(recorder.Removed);
    }

    [Fact]
    public void Everything_removed_together_exists_until_the_last_farewell()
    {
        (var parent, var child) = Family();
        parent.Active = true;
        // Stays null if the hook never runs, and Assert.True fails on null as well as on false.
        bool? childThere = null;
        parent.Get<Recorder>()!.Then = hook =>
        {
            if (hook == "destroy")
                childThere = child.Get<Recorder>().Exists();
        };
        parent.Destroy();
        play.Step();
        Assert.True(childThere);
        Assert.False(child.Exists());
    }

    [Fact]
    public void What_is_leaving_may_be_removed_at_once_and_still_has_its_farewell()
    {
        var parent = new SceneObject("parent");
        SceneObject one = new("one", parent), two = new("two", parent);
        one.Add<Recorder>().Then = hook =>
        {
            if (hook == "disable")
                two.DestroyNow();
        };
        bool? thereAtTheEnd = null;
        two.Add<Recorder>().Then = hook =>
        {
            if (hook == "destroy")
                thereAtTheEnd = two.Exists();
        };
        Recorder.Take();
        parent.DestroyNow();
        // The removal of one is under way when its hook removes two. Both still get disable and
        // destroy just once, and two reaches its end first.
        Assert.Equal("one.disable two.disable two.destroy one.destroy", Recorder.Take());
        Assert.True(thereAtTheEnd);
    }

    [Fact]
    public void Calls_on_what_was_removed_are_harmless()
    {
        var o = new SceneObject("o");
        var recorder = o.Add<Recorder>();
        o.DestroyNow();
        Recorder.Take();
        o.Active = false;
        o.Active = true;
        o.Node.Position = new Vector3(1, 2, 3);
        o.Node.SetParent(new SceneObject("p").Node);
        o.Destroy();
        o.DestroyNow();
        recorder.Enabled = false;
        recorder.Destroy();
        // The routine would never end by itself. Even a removed component must return something
        // that can be stopped.
        recorder.StartRoutine(Forever()).Stop();
        // What is added to, copied from or placed below a removed object is not null but already
        // removed, so callers may go on using it.
        Assert.True(o.Add<Recorder>().Removed);
        Assert.True(o.Copy().Removed);
        Assert.True(new SceneObject("below", o).Removed);
        play.Step();
        Assert.Equal("", Recorder.Take());
        Assert.Empty(play.Errors);
    }

    private static IEnumerator<Wait> Forever()
    {
        while (true)
            yield return Wait.Frame;
    }

    [Fact]
    public void A_component_can_be_destroyed_alone()
    {
        var o = new SceneObject("o");
        o.Add<Recorder>().Mark = "1";
        o.Add<Recorder>().Mark = "2";
        play.Step();
        Recorder.Take();
        // Get returns the component added first, here Mark 1, and after its removal Mark 2.
        o.Get<Recorder>()!.Destroy();
        play.Step();
        Assert.Equal("o1.disable o1.destroy", Recorder.Take());
        Assert.Equal("2", o.Get<Recorder>()!.Mark);
    }

    [Fact]
    public void An_exception_ends_one_call_alone()
    {
        var o = new SceneObject("o");
        o.Add<BusyRecorder>().Then = hook =>
        {
            if (hook == "frame")
                throw new InvalidOperationException("broken");
        };
        play.Host.Step(0.001f);
        // late still follows in the same frame: the exception ended the frame hook alone.
        Assert.Equal("o.create o.enable o.start o.frame o.late", Recorder.Take());
        Assert.Equal(["InvalidOperationException: broken"], play.Errors);
    }

    [Fact]
    public void A_pause_lets_no_frame_through_and_the_end_follows_a_pause()
    {
        var o = new SceneObject("o");
        o.Add<BusyRecorder>();
        play.Host.Step(0.001f);
        o.Get<Recorder>()!.Then = hook =>
        {
            if (hook == "destroy")
                new SceneObject("late").Add<Recorder>();
        };
        Recorder.Take();
        play.Host.Pause(true);
        play.Step(3);
        play.Host.Pause(false);
        Assert.Equal("o.pause o.resume", Recorder.Take());
        play.Host.Dispose();
        // An object made during the shutdown goes through a short life of its own, so that it too
        // is told of its end.
        Assert.Equal("o.pause o.quit o.disable o.destroy late.create late.enable late.disable late.destroy", Recorder.Take());
    }

    [Fact]
    public void Hooks_take_their_turn_by_creation()
    {
        var first = new SceneObject("1") { Active = false };
        first.Add<BusyRecorder>();
        // This component is created first, since the hooks of the inactive 1 wait for its
        // activation. Start, frame and late each go through both objects before the next one
        // begins.
        new SceneObject("2").Add<BusyRecorder>();
        first.Active = true;
        Recorder.Take();
        play.Host.Step(0.001f);
        Assert.Equal("2.start 1.start 2.frame 1.frame 2.late 1.late", Recorder.Take());
    }
}

public sealed class FrameAction : Component
{
    /// <summary>
    /// May be null: then the frame does nothing.
    /// </summary>
    public Action? Action { get; set; }

    protected override void OnFrame() => Action?.Invoke();
}
