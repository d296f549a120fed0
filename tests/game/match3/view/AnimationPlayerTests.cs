/*
 * Moves a ZAnimationPlayer by hand through Advance, so that delays and ends fall on exact times.
 */
namespace Orvane.Game.Tests;

/// <summary>When animations start and are forgotten.</summary>
public class AnimationPlayerTests
{
    private sealed class Anim(float delay, float time) : IEraseAnim
    {
        public float delayTime => delay;
        public float animTime => time;
        public int Played { get; private set; }
        public void Play() => Played++;
    }

    [Fact]
    public void An_animation_waits_plays_and_goes()
    {
        var player = new ZAnimationPlayer();
        // Time that passed before the animation was added must not count towards its delay.
        player.Advance(10);
        var anim = new Anim(0.5f, 1);
        var finished = 0;
        player.AddAnim(anim).AddAnim((IEraseAnim?)null).OnAnimationFinish(() => finished++);

        player.Advance(0.4f);
        Assert.Equal((0, true), (anim.Played, player.isRunning));
        player.Advance(0.1f);
        player.Advance(0.9f);
        // The delay of 0.5 was over after 0.4 + 0.1, and 0.9 of the 1 second of play has gone
        // since.
        Assert.Equal((1, true, 0), (anim.Played, player.isRunning, finished));
        player.Advance(0.1f);
        Assert.Equal((1, false, 1), (anim.Played, player.isRunning, finished));

        // With nothing left to play, the callback runs at once instead of being kept.
        player.OnAnimationFinish(() => finished++);
        Assert.Equal(2, finished);
    }

    [Fact]
    public void Delayed_calls_run_once_and_what_they_add_waits_a_frame()
    {
        var player = new ZAnimationPlayer();
        var calls = new List<string>();
        player.DelayCall(1, () => calls.Add("late")).DelayCall(0, () =>
        {
            calls.Add("first");
            player.DelayCall(0, () => calls.Add("second"));
        });
        // Only the calls with delay 0 are due here, and the one added meanwhile must not join this
        // same Advance.
        player.Advance(0.5f);
        Assert.Equal(["first"], calls);
        player.Advance(0.5f);
        player.Advance(0.5f);
        Assert.Equal(["first", "second", "late"], calls);
    }

    /// <summary>It would keep every booster waiting.</summary>
    [Fact]
    public void An_endless_tween_counts_as_one_round()
    {
        using var game = GameRun.Empty();
        // The delay of 0.5 and a single round of 2 make 2.5, although -1 loops without end.
        Assert.Equal(2.5f, new ZTweenAnim(Tween.Run(0f, 1f, 2, _ => { }).After(0.5f).Looped(-1)).animTime);
    }
}
