/*
 * Pins down the order of phases within a frame and how real time becomes frames, fixed steps and
 * delays. Everything writes a word for each phase that reaches it, and the tests compare or count
 * these words after stepping the host by chosen times. A fixed step lasts 0.02 seconds.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class FrameTests : IDisposable
{
    private readonly Play play = new();

    public FrameTests() => play.Start();

    public void Dispose() => play.Dispose();

    private sealed class Everything : Component, IAnimated
    {
        public List<string> Order { get; } = [];

        protected override void OnStart() => Order.Add("start");
        protected override void OnFixedStep() => Order.Add("fixed");
        protected override void OnFrame() => Order.Add("frame");
        protected override void OnLateFrame() => Order.Add("late");
        void IAnimated.Animate(float delta) => Order.Add("animate");

        public IEnumerator<Wait> Routine(Wait wait, string name)
        {
            while (true)
            {
                // The wait comes first, so a name is written only once the wait has been served.
                yield return wait;
                Order.Add(name);
            }
        }
    }

    [Fact]
    public void The_phases_come_in_their_order()
    {
        var all = new SceneObject("o").Add<Everything>();
        all.StartRoutine(all.Routine(Wait.FrameEnd, "frame end"));
        all.StartRoutine(all.Routine(Wait.Frame, "routine"));
        Tween.Run(0f, 1f, 10, _ => all.Order.Add("tween"));
        // Exactly one fixed step long, so "fixed" appears once.
        play.Host.Step(0.02f);
        Assert.Equal(["start", "fixed", "frame", "routine", "tween", "animate", "late", "frame end"], all.Order);
    }

    [Theory]
    [InlineData(0.01f, 0, 0.01f)]
    [InlineData(0.02f, 1, 0.02f)]
    [InlineData(0.05f, 2, 0.05f)]
    [InlineData(0.1f, 5, 0.1f)]
    [InlineData(3f, 5, 0.1f)]
    public void A_long_frame_is_cut(float seconds, int steps, float delta)
    {
        var all = new SceneObject("o").Add<Everything>();
        play.Host.Step(seconds);
        // A frame of 0.05 holds two fixed steps and leaves 0.01 over. One of 3 seconds is cut to
        // 0.1, which makes five.
        Assert.Equal(steps, all.Order.Count(c => c == "fixed"));
        Assert.Equal(delta, Clock.Delta, 5);
        // Real time isn't cut: it takes in the whole 3 seconds.
        Assert.Equal(seconds, Clock.RealTime, 5);
    }

    [Fact]
    public void Fixed_steps_keep_pace_with_the_time()
    {
        var all = new SceneObject("o").Add<Everything>();
        for (var i = 0; i < 60; i++)
            play.Host.Step(1f / 60);
        // One second holds 50 steps of 0.02, though no frame of 1/60 is that long. What is left
        // over must be carried to the next frame.
        Assert.Equal(50, all.Order.Count(c => c == "fixed"));
    }

    [Fact]
    public void A_clock_that_stands_stops_steps_and_delays_but_no_frames()
    {
        var all = new SceneObject("o").Add<Everything>();
        play.Step();
        // The first step has got "start" out of the way, so the list shows a single frame at scale
        // 0.
        all.Order.Clear();
        all.StartRoutine(all.Routine(Wait.Seconds(0.01f), "delay"));
        all.StartRoutine(all.Routine(Wait.RealSeconds(0.01f), "timer"));
        Tween.Run(0f, 1f, 1, _ => all.Order.Add("tween"));
        Clock.Scale = 0;
        play.Step();
        // Only the wait in real seconds ends. The fixed step, the scaled delay and the tween are
        // missing, while frame hooks go on.
        Assert.Equal(["frame", "timer", "animate", "late"], all.Order);
    }

    [Fact]
    public void A_fast_clock_brings_more_frames_for_a_picture_and_no_longer_ones()
    {
        var deltas = new List<float>();
        new SceneObject("o").Add<FrameAction>().Action = () =>
        {
            deltas.Add(Clock.Delta);
            // The fourth frame is the first of the second picture, so the pace changes in the
            // middle of a host step.
            if (deltas.Count == 4)
                Clock.Scale = 1;
        };
        Clock.Scale = 3;
        int[] frames = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            var before = deltas.Count;
            play.Host.Step(0.03f);
            return deltas.Count - before;
        })];
        // Back at the normal pace only one more frame comes for the second picture.
        Assert.Equal([3, 2, 1], frames);
        Assert.All(deltas, delta => Assert.Equal(0.03f, delta, 5));
        Assert.Equal(0.09, Clock.RealTime, 5);
    }

    [Fact]
    public void What_comes_up_in_a_frame_has_started_before_it_is_drawn()
    {
        SceneObject? made = null;
        new SceneObject("maker").Add<FrameAction>().Action = () =>
        {
            // The action runs in each frame, but only one object is to be made.
            if (made is not null)
                return;
            made = new SceneObject("made");
            made.Add<Everything>();
            // Adding a component in a running frame calls none of its hooks on the spot.
            Assert.Empty(made.Get<Everything>()!.Order);
        };
        play.Host.Step(0.001f);
        // Animations begin at once; hooks wait for the next frame.
        Assert.Equal(["animate", "start"], made!.Get<Everything>()!.Order);
    }
}
