/*
 * Checks when routines go on and how they end. Steps writes "begin", an "on" for each wait that is
 * over, and "end" from its finally block into seen, so one comparison shows how far a routine came
 * and whether it cleaned up. The routines belong to owner, a component on o, which is a child of
 * parent; tests switch off, destroy or stop one of these and step the host to see what follows.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class RoutineTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> seen = [];
    private readonly SceneObject parent, o;
    private readonly Recorder owner;

    public RoutineTests()
    {
        play.Start();
        parent = new SceneObject("parent");
        o = new SceneObject("o", parent);
        owner = o.Add<Recorder>();
    }

    public void Dispose() => play.Dispose();

    private IEnumerator<Wait> Steps(params Wait[] waits)
    {
        try
        {
            seen.Add("begin");
            foreach (var wait in waits)
            {
                yield return wait;
                seen.Add("on");
            }
        }
        finally
        {
            // Reached when the routine runs out or when its enumerator is disposed, so "end"
            // without every "on" means it was cut short.
            seen.Add("end");
        }
    }

    /// <summary>
    /// The two cases that call Destroy step a frame before the check, as it is not immediate; the
    /// others must have ended the routine by the time they return.
    /// </summary>
    public static TheoryData<string, Action<RoutineTests>> Ends => new()
    {
        { "object off", t => t.o.Active = false },
        { "object above off", t => t.parent.Active = false },
        { "removed at once", t => t.parent.DestroyNow() },
        { "stopped", t => t.owner.StopRoutines() },
        { "component destroyed", t => { t.owner.Destroy(); t.play.Step(); } },
        { "object destroyed", t => { t.o.Destroy(); t.play.Step(); } },
        { "host closed", t => t.play.Host.Dispose() },
    };

    /// <summary>
    /// The cases hold delegates, which the test runner cannot serialize, so they are listed only
    /// when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void A_routine_ends_with_its_owner_and_cleans_up(string how, Action<RoutineTests> end)
    {
        // One routine waits for another, hence two of each entry. No "on" appears, as neither gets
        // past its first wait.
        var routine = owner.StartRoutine(Steps(Wait.For(Steps(Wait.Frame, Wait.Frame, Wait.Frame))));
        Assert.True(routine.Running, how);
        end(this);
        Assert.False(routine.Running);
        Assert.Equal(["begin", "begin", "end", "end"], seen);
    }

    [Fact]
    public void Disabling_ends_nothing_and_switching_on_resumes_nothing()
    {
        var routine = owner.StartRoutine(Steps(Wait.Frame, Wait.Frame));
        owner.Enabled = false;
        play.Step();
        Assert.Equal(["begin", "on"], seen);
        // Off and on again between two frames is enough to end the routine, so its second wait
        // never gives an "on".
        o.Active = false;
        o.Active = true;
        play.Step(3);
        Assert.Equal(["begin", "on", "end"], seen);
        Assert.False(routine.Running);
    }

    [Fact]
    public void Nothing_runs_on_an_object_that_is_off()
    {
        o.Active = false;
        // A routine comes back, but already ended: its body was not entered, so not even "begin"
        // is written.
        Assert.False(owner.StartRoutine(Steps(Wait.Frame)).Running);
        Assert.Empty(seen);
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.01f, 1)]
    [InlineData(0.1f, 6)]
    [InlineData(0.11f, 7)]
    [InlineData(0.5f, 30)]
    public void A_delay_comes_in_the_first_frame_that_reaches_it(float seconds, int frames)
    {
        owner.StartRoutine(Steps(Wait.Seconds(seconds)));
        // StartRoutine runs to the first wait at once, so "begin" is there even with no step. A
        // frame is 1/60 s: 0.1 s takes 6, 0.11 s is 6.6 and takes 7, and a delay of 0 still waits
        // for one.
        play.Step(frames - 1);
        Assert.Equal(["begin"], seen);
        play.Step();
        Assert.Equal(["begin", "on", "end"], seen);
    }

    [Fact]
    public void A_routine_may_stop_itself_and_still_cleans_up()
    {
        Routine? routine = null;
        IEnumerator<Wait> Run()
        {
            try
            {
                yield return Wait.Frame;
                // Stopping from within does not break off the running code: it goes on to its next
                // yield, and only then does the finally block run.
                routine!.Stop();
                seen.Add("last");
                yield return Wait.Frame;
                seen.Add("never");
            }
            finally
            {
                seen.Add("end");
            }
        }
        routine = owner.StartRoutine(Run());
        play.Step(3);
        Assert.Equal(["last", "end"], seen);
    }

    [Fact]
    public void An_inner_routine_that_fails_lets_the_outer_one_go_on()
    {
        static IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("broken");
        }
        owner.StartRoutine(Steps(Wait.For(Fail())));
        play.Step();
        // The failure counts as the end of the inner wait, so the outer routine goes on in the
        // same frame, and the error is logged once.
        Assert.Equal(["begin", "on", "end"], seen);
        Assert.Equal(["InvalidOperationException: broken"], play.Errors);
    }
}
