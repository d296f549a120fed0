/*
 * Covers three ways to run code later: a delay owned by a component, a repeating timer and the
 * hand-over from other threads to the main one. The tests drive the host by frames or seconds and
 * compare how often, when or in what order the callbacks ran. A callback that throws is logged in
 * the game's errors and must not stop the others.
 */
namespace Orvane.Game.Tests;

/// <summary>Delays, repeating timers and what other threads hand over: when it runs, and what ends it.</summary>
public sealed class TimerTests : IDisposable
{
    private sealed class Owner : Component;

    private readonly GameRun _game = GameRun.Empty();
    /// <summary>
    /// Initialisers run in the order of declaration, so the game exists before the owner is made.
    /// </summary>
    private readonly Owner _owner = new SceneObject("owner").Add<Owner>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// At 60 frames a second, 0.1 seconds are 6 frames. A delay of zero waits for the first frame
    /// instead of running inside the call, which would give 0; -1 means that it didn't run.
    /// Switching the owner off ends the delay for good, even if it is on again before the next
    /// frame.
    /// </summary>
    [Theory]
    [InlineData(0f, "", 1)]
    [InlineData(0.1f, "", 6)]
    [InlineData(0.1f, "time stands still", -1)]
    [InlineData(0.1f, "switched off", -1)]
    [InlineData(0.1f, "off and on again", -1)]
    [InlineData(0.1f, "destroyed", -1)]
    public void A_delay_runs_in_game_time_and_dies_with_its_owner(float time, string then, int frame)
    {
        var at = -1;
        var now = 0;
        _owner.Delay(time, () => at = now);
        switch (then)
        {
            case "time stands still": Clock.Scale = 0; break;
            case "switched off": _owner.Object.Active = false; break;
            case "off and on again": _owner.Object.Active = false; _owner.Object.Active = true; break;
            case "destroyed": _owner.Object.Destroy(); break;
        }
        while (now < 30)
        {
            now++;
            _game.Host.Step(1 / 60f);
        }
        Assert.Equal(frame, at);
    }

    /// <summary>
    /// With one tick a second, 2.5 + 3 seconds give 5 ticks, or 2 if the second one ends the timer
    /// or the owner is switched off after 2.5 seconds. A tick that throws counts and the timer goes
    /// on.
    /// </summary>
    [Theory]
    [InlineData("", 5, true)]
    [InlineData("answers true the second time", 2, false)]
    [InlineData("stops itself the second time", 2, false)]
    [InlineData("fails the second time", 5, true)]
    [InlineData("time stands still", 5, true)]
    [InlineData("switched off after two seconds", 2, false)]
    public void A_timer_ticks_in_real_time_until_it_is_ended(string story, int ticks, bool runs)
    {
        var count = 0;
        // Set to null first because the callback uses the variable before the call that fills it
        // has returned.
        LoopedCallback timer = null!;
        timer = ZTimerManager.ScheduleTimedCallback(_owner.Object, 1, () =>
        {
            if (++count != 2)
                return false;
            if (story.StartsWith("stops"))
                timer.Stop();
            if (story.StartsWith("fails"))
                throw new InvalidOperationException("on purpose");
            return story.StartsWith("answers");
        });
        if (story.StartsWith("time"))
            Clock.Scale = 0;

        Assert.True(timer.IsRunning());
        _game.Host.Play(2.5f);
        if (story.StartsWith("switched"))
            _owner.Object.Active = false;
        _game.Host.Play(3);
        Assert.Equal((ticks, runs), (count, timer.IsRunning()));
        Assert.Equal(!story.StartsWith("fails"), _game.Errors.Count == 0);
    }

    [Fact]
    public void A_callback_without_an_interval_runs_once_a_frame()
    {
        int once = 0, each = 0;
        ZTimerManager.Instance.ScheduleCallback(() => throw new InvalidOperationException($"on purpose, {++once}"));
        // The count is never 0 after the increment, so the answer stays false and the timer goes
        // on.
        ZTimerManager.Instance.ScheduleTimedCallback(0, () => ++each == 0);
        _game.Host.Step();
        _game.Host.Step();
        // Counting from here leaves open in which frame the first call comes.
        var before = each;
        _game.Host.Step();
        _game.Host.Step();
        Assert.Equal((1, 2, 1), (once, each - before, _game.Errors.Count));
    }

    [Fact]
    public void Work_of_other_threads_runs_on_the_main_thread_in_order_and_one_failure_stops_none()
    {
        ZMainThreadRunner.Init();
        var main = Environment.CurrentManagedThreadId;
        var ran = new List<string>();
        void Note(string text) => ran.Add(Environment.CurrentManagedThreadId == main ? text : "wrong thread");

        ZMainThreadRunner.CallInMainThread(() => Note("at once"));
        Assert.Equal(["at once"], ran);

        var other = new Thread(() =>
        {
            ZMainThreadRunner.CallInMainThread(() =>
            {
                Note("first");
                // Already on the main thread, this one runs at once and so comes before "last".
                ZMainThreadRunner.CallInMainThread(() => Note("nested"));
            });
            ZMainThreadRunner.CallInMainThread(() => throw new InvalidOperationException("on purpose"));
            ZMainThreadRunner.CallInMainThread(() => Note("last"));
        });
        other.Start();
        // With the other thread finished, all its work is waiting, and none of it may have run
        // before the next step.
        other.Join();
        Assert.Equal(["at once"], ran);

        _game.Host.Step();
        _game.Host.Step();
        Assert.Equal(["at once", "first", "nested", "last"], ran);
        Assert.Single(_game.Errors);
    }
}
