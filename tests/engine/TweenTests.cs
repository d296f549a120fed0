/*
 * Drives tweens and sequences through a play's host frame by frame and checks the values they
 * write and the order in which their callbacks run. The constructor starts the play before a test
 * makes its tweens; Steps then advances time, and nothing is asserted about a tween's progress
 * until it has. Callbacks leave their names in a shared list, which tests compare as a whole, so a
 * call that is missing, doubled or out of order shows equally. Part makes tweens that can be seen
 * in no other way than by that list.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class TweenTests : IDisposable
{
    private const float Frame = 0.1f;
    private readonly Play play = new();
    private readonly List<string> seen = [];

    public TweenTests() => play.Start();

    public void Dispose() => play.Dispose();

    private void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            play.Host.Step(Frame);
    }

    /// <summary>
    /// The setter drops the value, so the name appears when the tween completes; a part killed
    /// without completion leaves no trace.
    /// </summary>
    private Tween Part(string name, float seconds) => Tween.Run(0f, 1f, seconds, _ => { }).OnDone(() => seen.Add(name));

    [Fact]
    public void A_tween_starts_with_the_next_frame_from_the_value_it_finds_there()
    {
        var o = new SceneObject("o");
        o.Node.LocalMoveTo(new Vector2(10, 0), 1).Eased(Ease.Linear);
        // Moved after the tween was made but before its first frame, so the way starts at 5: a
        // tenth of the remaining 5 gives 5.5. The 7 in Z must survive a move given in two
        // dimensions.
        o.Node.LocalPosition = new Vector3(5, 0, 7);
        Steps(1);
        Assert.Equal(5.5f, o.Node.LocalPosition.X, 3);
        Steps(9);
        Assert.Equal(new Vector3(10, 0, 7), o.Node.LocalPosition);
    }

    /// <summary>
    /// The numbers are the curve at a quarter, at half and at the end. Flash(n) runs n straight
    /// legs up and down: Flash(3) at a half is 1.5 legs along, so it is halfway down again at 0.5.
    /// An even count ends at 0, which is why the end has its own column.
    /// </summary>
    public static TheoryData<string, Func<float, float>, float, float, float> Eases => new()
    {
        { "OutQuad", Ease.OutQuad, 0.4375f, 0.75f, 1 },
        { "InOutQuad", Ease.InOutQuad, 0.125f, 0.5f, 1 },
        { "OutCubic", Ease.OutCubic, 0.578f, 0.875f, 1 },
        { "InSine", Ease.InSine, 0.076f, 0.293f, 1 },
        { "OutBack", Ease.OutBack(), 0.817f, 1.088f, 1 },
        { "Flash(2)", Ease.Flash(2), 0.5f, 1, 0 },
        { "Flash(3)", Ease.Flash(3), 0.75f, 0.5f, 1 },
    };

    /// <summary>
    /// Functions cannot be serialized as test data, so the cases are enumerated only when the test
    /// runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Eases), DisableDiscoveryEnumeration = true)]
    public void Eases_follow_their_curves(string name, Func<float, float> ease, float quarter, float half, float end)
    {
        Assert.True(Math.Abs(ease(0)) < 1e-5f, name);
        Assert.Equal([quarter, half, end], [ease(0.25f), ease(0.5f), ease(1)], (a, b) => Math.Abs(a - b) < 0.001f);
    }

    /// <summary>
    /// The number is only compared with 1: at 1 the sequence plays in eight frames, above that it
    /// is completed in one go. Both ways must give the same order.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void A_sequence_keeps_its_order_however_long_the_frames(int framesAtOnce)
    {
        // On the sequence's clock a runs from 0 to 0.3 with b beside it, the call stands at 0.3,
        // the wait lasts to 0.5, c ends at 0.6 and e at 0.7. The inserted d ends at 0.25, in the
        // same frame as a and the call, so events within one frame must be sorted by time and not
        // by the order of building.
        var sequence = new Sequence()
            .Append(Part("a 0.3", 0.3f)).Join(Part("b 0.1", 0.1f)).Call(() => seen.Add("call 0.3"))
            .Wait(0.2f).Append(Part("c 0.6", 0.1f)).Insert(0.2f, Part("d 0.25", 0.05f))
            .Append(new Sequence().Append(Part("e 0.7", 0.1f)).Call(() => seen.Add("inner call")));
        sequence.OnDone(() => seen.Add("done"));
        if (framesAtOnce > 1)
            sequence.Kill(complete: true);
        Steps(8);
        Assert.Equal(["b 0.1", "d 0.25", "a 0.3", "call 0.3", "c 0.6", "e 0.7", "inner call", "done"], seen);
    }

    [Fact]
    public void A_looped_sequence_begins_anew_and_repeats_its_calls()
    {
        var o = new SceneObject("o");
        var places = new List<float>();
        new Sequence().Call(() => seen.Add("start")).Append(o.Node.LocalMoveTo(new Vector2(2, 0), 0.2f).Eased(Ease.Linear))
            .Looped(2).OnStep(() => places.Add(MathF.Round(o.Node.LocalPosition.X, 3))).OnDone(() => seen.Add("done"));
        Steps(6);
        Assert.Equal(["start", "start", "done"], seen);
        // The second frame ends exactly on the border of the rounds and already shows the new one:
        // 0, not 2. Only the last round rests at its end. The two spare frames prove that no third
        // round starts.
        Assert.Equal([1, 0, 1, 2], places);
    }

    [Fact]
    public void Endless_loops_without_length_have_one_round_a_frame()
    {
        var calls = 0;
        // A round takes no time here, so any number would fit into a frame; holding it to one a
        // frame is what lets the step return.
        var loop = new Sequence().Call(() => calls++).Looped(-1);
        Steps(3);
        Assert.Equal(3, calls);
        // There is no last round to run to, so completing must end the loop without looking for
        // one.
        loop.Kill(complete: true);
        Assert.False(loop.Alive);

        // Also before it has begun.
        var late = new Sequence().Wait(0.1f).Call(() => seen.Add("call")).After(1).Looped(-1).OnDone(() => seen.Add("done"));
        // The delay of a second has not passed after this frame. Completion must still play one
        // round and then report the end.
        Steps(1);
        late.Kill(complete: true);
        Assert.Equal(["call", "done"], seen);
    }

    [Fact]
    public void An_endless_part_of_a_sequence_plays_once_and_is_told()
    {
        float value = 0;
        // An endless part would keep "after" from ever coming, so it counts as one round of 0.2 s:
        // half way after one frame, finished after two. The single entry in the play's errors
        // tells of the mistake.
        new Sequence().Append(Tween.Run(0f, 1f, 0.2f, v => value = v).Eased(Ease.Linear).Looped(-1)).Call(() => seen.Add("after"));
        Steps(1);
        Assert.Equal(0.5f, value, 3);
        Steps(1);
        Assert.Equal((1, "after"), (value, Assert.Single(seen)));
        Assert.Single(play.Errors);
    }

    [Fact]
    public void A_killed_part_of_a_looped_sequence_leaves_its_value_in_all_rounds()
    {
        var o = new SceneObject("o");
        var part = new Sequence().Append(o.Node.LocalMoveTo(new Vector2(10, 0), 0.2f).Eased(Ease.Linear));
        new Sequence().Append(part).Wait(0.1f).Looped(3);
        Steps(1);
        // Killed at 5, half way. The fifth frame lies 0.2 s into the second round, where a part
        // still taking part would have moved the object to 10.
        part.Kill();
        Steps(4);
        Assert.Equal(5, o.Node.LocalPosition.X, 3);
    }

    [Theory]
    [InlineData(false, "step")]
    [InlineData(true, "step first inner second inner second inner second done")]
    public void A_sequence_ended_from_within_one_of_its_parts_ends_as_a_whole(bool complete, string calls)
    {
        Sequence whole = null!;
        var ended = false;
        // Completing from inside this setter can lead back into it with the end value; the flag
        // keeps "step" to one entry. The variable for the whole is filled below, before the first
        // frame calls the setter.
        var first = Tween.Run(0f, 1f, 0.1f, _ =>
        {
            if (ended)
                return;
            ended = true;
            seen.Add("step");
            whole.Kill(complete);
        }).OnDone(() => seen.Add("first"));
        // The kill comes from two levels down. With completion, what is left must still play in
        // order: the end of first, three rounds of the inner loop, then the end of the whole.
        // Without it, nothing may follow "step".
        whole = new Sequence().Append(new Sequence().Append(first).Append(new Sequence().Call(() => seen.Add("inner")).Append(Part("second", 0.1f)).Looped(3)));
        whole.OnDone(() => seen.Add("done"));
        Steps(5);
        Assert.Equal(calls, string.Join(' ', seen));
    }

    [Fact]
    public void A_sequence_without_length_has_all_its_rounds()
    {
        float value = 0;
        // Unlike an endless loop, a counted one without length plays all its rounds within a
        // single frame.
        new Sequence().Call(() => seen.Add("call")).Append(Tween.Run(0f, 1f, 0, v => value = v)).Looped(3);
        Steps(1);
        Assert.Equal((3, 1), (seen.Count, value));
    }

    [Fact]
    public void A_sequence_goes_on_with_what_its_last_call_adds()
    {
        Sequence sequence = null!;
        // The call stands at the very end, so the sequence must look for its end again after the
        // call. The added part then runs from 0.1 to 0.2, and "done" waits for it.
        sequence = new Sequence().Wait(0.1f).Call(() => sequence.Append(Part("more", 0.1f)));
        sequence.OnDone(() => seen.Add("done"));
        Steps(3);
        Assert.Equal(["more", "done"], seen);
    }

    [Fact]
    public void Tweens_end_with_their_run()
    {
        var old = Part("old", 1);
        // Starting again ends the first run and its tweens. Completing through the old handle must
        // then do nothing, not even call its listener.
        play.Start();
        old.Kill(complete: true);
        Assert.False(old.Alive);
        Assert.Empty(seen);
    }

    [Fact]
    public void A_failing_listener_leaves_the_others_their_call()
    {
        // The exception must neither leave the step nor stop the second listener; it ends up in
        // the play's errors.
        Tween.Run(0f, 1f, 0.1f, _ => { }).OnDone(() => throw new InvalidOperationException("broken")).OnDone(() => seen.Add("done"));
        Steps(1);
        Assert.Single(seen);
        Assert.Single(play.Errors);
    }

    /// <summary>
    /// Each row has an action, the calls expected and the last value. The action comes after one
    /// frame of five, so a stopped tween stays at 0.2 and one that is spared or completed reaches
    /// 1. KillAllBut takes the names to spare, so it stops this tween unless "mine" is among them.
    /// </summary>
    public static TheoryData<string, Action<Tween, object>, string, float> Kills => new()
    {
        { "kill", (t, _) => t.Kill(), "", 0.2f },
        { "kill and complete", (t, _) => t.Kill(true), "done", 1 },
        { "by target", (_, o) => Tween.KillTarget(o), "", 0.2f },
        { "by target and complete", (_, o) => Tween.KillTarget(o, true), "done", 1 },
        { "another target", (_, _) => Tween.KillTarget("other", true), "done", 1 },
        { "by name", (_, _) => Tween.KillNamed("mine"), "", 0.2f },
        { "all but it", (_, _) => Tween.KillAllBut("x", "mine"), "done", 1 },
        { "all but others", (_, _) => Tween.KillAllBut("x"), "", 0.2f },
        { "target removed", (_, o) => ((SceneObject)o).DestroyNow(), "", 0.2f },
        { "paused", (t, _) => t.Pause(), "", 0.2f },
    };

    [Fact]
    public void A_paused_tween_ends_with_its_target_too()
    {
        var target = new SceneObject("target");
        var tween = Tween.Run(0f, 1f, 0.5f, _ => { }).On(target).Pause();
        Steps(2);
        Assert.True(tween.Alive);
        // A pause stops the time of a tween, not the watch over its target; otherwise it would
        // stay alive for good.
        target.DestroyNow();
        Steps(2);
        Assert.False(tween.Alive);
    }

    [Theory]
    [MemberData(nameof(Kills), DisableDiscoveryEnumeration = true)]
    public void Killing_tweens(string how, Action<Tween, object> kill, string calls, float end)
    {
        var target = new SceneObject("target");
        float value = 0;
        var tween = Tween.Run(0f, 1f, 0.5f, v => value = v).Eased(Ease.Linear).On(target).Named("mine").OnDone(() => seen.Add("done"));
        Steps(1);
        kill(tween, target);
        // Four frames would finish the tween, so with six a value of 0.2 proves that it stopped
        // for good.
        Steps(6);
        Assert.True(calls == string.Join(' ', seen), $"{how}: {string.Join(' ', seen)}");
        Assert.Equal(end, value, 4);
    }

    [Fact]
    public void A_tween_may_be_completed_by_its_own_steps()
    {
        float value = 0;
        Tween tween = null!;
        // The setter and the step listener both complete the tween that is calling them. The
        // nested requests must neither recurse without end nor report the end twice.
        tween = Tween.Run(0f, 1f, 0.5f, v =>
        {
            value = v;
            tween.Kill(complete: true);
        }).OnStep(() => tween.Kill(complete: true)).OnDone(() => seen.Add("done"));
        Steps(2);
        Assert.Equal((1f, false), (value, tween.Alive));
        Assert.Equal(["done"], seen);
    }

    [Fact]
    public void Killing_within_a_callback_spares_what_comes_later_in_it()
    {
        new Sequence().Call(() =>
        {
            // Without names this ends everything alive, including the sequence that is making this
            // call. The part made on the next line is younger than the kill and must live.
            Tween.KillAllBut();
            Part("new", 0.1f);
        }).Append(Part("never", 0.1f)).OnDone(() => seen.Add("never done"));
        Part("other", 0.3f);
        Steps(5);
        Assert.Equal(["new"], seen);
    }

    [Fact]
    public void Each_tween_has_its_own_life_however_many_came_before()
    {
        var old = Part("old", 0.1f);
        for (var i = 0; i < 3; i++)
        {
            var first = Part("never", 0.1f);
            // Killing the sequence ends its parts, so the kill of first that follows meets a tween
            // already ended and must change nothing.
            new Sequence().Append(first).Join(Part("never", 0.1f)).Append(new Sequence().Append(Part("never", 0.1f))).Kill();
            first.Kill();
        }
        Steps(2);
        seen.Clear();

        var values = new float[20];
        for (var i = 0; i < values.Length; i++)
        {
            var mine = i;
            Tween.Run(0f, mine, 0.2f, v => values[mine] = v);
        }
        // The handle's own tween ended long ago. If it now led to one of the twenty new ones, that
        // tween would take over this listener and "another's end" would appear.
        old.OnDone(() => seen.Add("another's end")).Kill(complete: true);
        Assert.False(old.Alive);
        Steps(2);
        Assert.Equal(Enumerable.Range(0, values.Length).Select(i => (float)i), values);
        Assert.Empty(seen);
    }

    [Theory]
    [InlineData(false, 3, 0)]
    [InlineData(true, 3, 0)]
    public void A_way_is_followed_evenly(bool smooth, float x, float y)
    {
        var o = new SceneObject("o");
        // The way is 6 long, with its middle point at 1. Even speed means 3 at half time, whereas
        // equal time for each stretch would give 1.
        o.Node.Follow([new(1, 0, 0), new(6, 0, 0)], 1, smooth, world: true).Eased(Ease.Linear);
        Steps(5);
        Assert.Equal(x, o.Node.Position.X, 2);
        Assert.Equal(y, o.Node.Position.Y, 2);
        Steps(5);
        Assert.Equal(6, o.Node.Position.X, 3);
    }
}
