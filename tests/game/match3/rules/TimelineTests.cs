/*
 * Inserts segments that write their tick and name into a list, ticks a ZTimelineExecutor by hand
 * and compares the list as one string. The constructor starts the timeline, so each test begins at
 * tick 0 with nothing told.
 */
namespace Orvane.Game.Tests;

/// <summary>When segments trigger and end, and in which order.</summary>
public class TimelineTests
{
    /// <summary>
    /// Tells of its trigger and its end; onEnd runs after the end has been told, so a test can
    /// insert, throw or restart from within a tick.
    /// </summary>
    private sealed class Step(ETimelineSegmentType type, string name, uint ticks, List<string> told, ZTimelineExecutor timeline, Action? onEnd = null)
        : ZTimelineSegmentBase(type)
    {
        /// <summary>
        /// Sets the length in ticks that the base class counts by, and returns the step so that it
        /// can be inserted at once.
        /// </summary>
        public Step Ready()
        {
            _segCount = ticks;
            return this;
        }

        public override void OnSegmentTriggered() => told.Add($"{timeline.CurrentTick()} {name}");

        public override void OnSegmentEnd()
        {
            told.Add($"{timeline.CurrentTick()} {name} ends");
            onEnd?.Invoke();
        }
    }

    private readonly List<string> _told = [];
    private readonly ZTimelineExecutor _timeline = new();

    public TimelineTests() => _timeline.StartTimeline();

    private void Insert(string name, uint countdown, uint ticks, ETimelineSegmentType type = ETimelineSegmentType.Match, Action? onEnd = null) =>
        _timeline.InsertTimelineSeg(new Step(type, name, ticks, _told, _timeline, onEnd).Ready(), countdown);

    /// <summary>
    /// Returns everything told since the test began, not only what these ticks added.
    /// </summary>
    private string Told(int ticks)
    {
        for (var i = 0; i < ticks; i++)
            _timeline.Tick();
        return string.Join(", ", _told);
    }

    [Fact]
    public void Zero_and_one_act_alike_and_ends_come_before_triggers()
    {
        // Countdowns 0 and 1 both trigger at tick 1, and a length of 0 ends one tick later, as a
        // length of 1 would. "after" is inserted while tick 3 handles the ends, so it still
        // triggers in that tick, behind "late".
        Insert("now", 0, 0);
        Insert("next", 1, 2, onEnd: () => Insert("after", 0, 1));
        Insert("late", 3, 1);
        Assert.Equal("1 now, 1 next, 2 now ends, 3 next ends, 3 late, 3 after, 4 late ends, 4 after ends", Told(4));
        Assert.Equal(0, _timeline.AllSegmentCount());
    }

    [Fact]
    public void Types_go_first_then_the_order_of_coming()
    {
        // All five are due at tick 2. "drop" was inserted first but comes last by its type, while
        // the three matches keep their order.
        Insert("drop", 2, 1, ETimelineSegmentType.Drop);
        Insert("match 1", 2, 1);
        Insert("swap", 2, 1, ETimelineSegmentType.Swap);
        Insert("match 2", 2, 1);
        Insert("match 3", 2, 1);
        Assert.Equal("2 swap, 2 match 1, 2 match 2, 2 match 3, 2 drop", Told(2));
    }

    [Fact]
    public void A_pause_keeps_everything_and_a_start_drops_it()
    {
        Insert("step", 2, 1);
        Told(1);
        // Five ticks pass during the pause, yet the clock stays at 1, and "step" triggers on the
        // first tick after it.
        _timeline.PauseTimeline();
        Told(5);
        Assert.Equal(1u, _timeline.CurrentTick());
        _timeline.ResumeTimeline();
        Assert.Equal("2 step", Told(1));

        // "step" has triggered but not ended here; a new start drops it and sets the clock back to
        // 0.
        _timeline.StartTimeline();
        Assert.Equal((0u, 0), (_timeline.CurrentTick(), _timeline.AllSegmentCount()));
    }

    [Fact]
    public void What_fails_ends_alone()
    {
        var errors = 0;
        void Listen(string text, string stack, LogKind kind) => errors++;
        Log.Written += Listen;
        // The exception comes out of the end of "broken". It must be logged once and must not keep
        // "sound" from ending in the same tick.
        Insert("broken", 0, 1, onEnd: () => throw new InvalidOperationException("a rule is broken"));
        Insert("sound", 0, 1);
        Assert.Equal("1 broken, 1 sound, 2 broken ends, 2 sound ends", Told(2));
        Log.Written -= Listen;
        Assert.Equal(1, errors);
    }

    [Fact]
    public void A_board_started_within_a_tick_has_that_tick_to_itself()
    {
        // The restart happens at tick 2, while "first" ends. "second" was due to end in that tick
        // too, but is dropped with the old timeline, so the remaining ticks tell nothing.
        Insert("first", 0, 1, onEnd: _timeline.StartTimeline);
        Insert("second", 0, 1);
        Assert.Equal("1 first, 1 second, 2 first ends", Told(5));
    }
}
