/*
 * Plays small clips on a template and reads their effect from the X of its child "part" and from
 * the numbers that a Called component collects. The constructor builds the same object for each
 * test, with a ClipPlayer and a StateAnimator on it. The two could move the same part, so only one
 * of them is enabled at a time. Steps of 0.1 seconds make the expected poses easy to work out.
 */
namespace Orvane.Engine.Tests;

public sealed class Called : Component
{
    public List<int> Numbers { get; } = [];
    public Action? Then { get; set; }

    public void LinkEvent(int number)
    {
        Numbers.Add(number);
        // Then may start the clip that made this call, so the limit of 100 keeps a call that
        // repeats at once from recursing without end.
        if (Numbers.Count < 100)
            Then?.Invoke();
    }
}

[Collection("host")]
public class ClipTests : IDisposable
{
    private readonly Play play = new();
    private readonly SceneObject o;
    private readonly ClipPlayer player;
    private Node Part => o.Node.Find("part")!;

    public ClipTests()
    {
        // "out" is an asset of its own and "idle" stands inside the template, so both ways to
        // supply a clip are used.
        play.With("out.clip", """<Clip length="0.5"><Track node="part" set="x" keys="0:5 0.5:10" ease="Linear"/></Clip>""")
            .With("Animated.xml", """
            <Object name="animated">
              <ClipPlayer clips="out" auto="idle">
                <Clip name="idle" length="0.2" loop="true">
                  <Track node="part" set="x" keys="0:0 0.2:2" ease="Linear"/>
                  <Call at="0.1" name="LinkEvent" arg="1"/>
                </Clip>
              </ClipPlayer>
              <Called/>
              <StateAnimator>
                <State name="first"/>
                <State name="open" clip="out" next="after"/>
                <State name="after"/>
                <Go to="open" when="mode=2"/>
                <Go from="after" to="first" when="!flag"/>
              </StateAnimator>
              <Object name="part"/>
            </Object>
            """).Start();
        o = Assets.Load<Template>("Animated")!.Copy();
        player = o.Get<ClipPlayer>()!;
        // The player has the part to itself until the animator's own test swaps the two.
        o.Get<StateAnimator>()!.Enabled = false;
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_first_clip_plays_on_activation_and_repeats_its_calls()
    {
        for (var i = 0; i < 4; i++)
            play.Host.Step(0.1f);
        Assert.True(player.IsPlaying);
        // The first step shows the pose at 0, so four steps reach 0, 0.1, 0.2 and 0.3. The looped
        // clip of 0.2 seconds passes its call at 0.1 twice.
        Assert.Equal([1, 1], o.Get<Called>()!.Numbers);
        o.Active = false;
        Assert.False(player.IsPlaying);
        o.Active = true;
        Assert.Equal(0.5f, player.Play("out"));
        play.Host.Step(0.1f);
        Assert.Equal(5, Part.LocalPosition.X, 3);
        play.Host.Step(0.1f);
        Assert.Equal(7, Part.LocalPosition.X, 3);
    }

    [Fact]
    public void A_clip_may_be_begun_anew_by_its_own_call()
    {
        var called = o.Get<Called>()!;
        called.Then = () => player.Play("idle");
        for (var i = 0; i < 4; i++)
            play.Host.Step(0.1f);
        // Its first pose, half-way, and again.
        Assert.Equal([1, 1], called.Numbers);
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("play")]
    [InlineData("off")]
    public void A_delay_of_its_length_meets_the_last_pose(string then)
    {
        play.Step();
        IEnumerator<Wait> After()
        {
            // Play returns the clip's length, so the routine wakes just as the clip is due to end.
            // Whichever way it goes on, the part must have reached 10.
            yield return Wait.Seconds(player.Play("out"));
            if (then == "stop")
                player.Stop();
            else if (then == "off")
                o.Active = false;
            else
                player.Play("Out");
        }
        new SceneObject("other").Add<Called>().StartRoutine(After());
        for (var i = 0; i < 30; i++)
        {
            Assert.True(player.IsPlaying);
            play.Step();
        }
        Assert.False(player.IsPlaying);
        Assert.Equal(10, Part.LocalPosition.X, 4);
        Assert.Equal(then == "play" ? 1 : 0, play.Warnings.Count);
    }

    [Fact]
    public void An_animator_follows_changed_parameters_once()
    {
        // From here on the animator alone moves the part.
        player.Enabled = false;
        var animator = o.Get<StateAnimator>()!;
        animator.Enabled = true;
        animator.Set("mode", 2);
        play.Host.Step(0.1f);
        // Mode 2 leads to "open", and the step that enters it shows the clip's first key, 5.
        Assert.Equal(5, Part.LocalPosition.X, 3);
        animator.Enabled = false;
        play.Host.Step(0.1f);
        animator.Enabled = true;
        play.Host.Step(0.1f);
        // The step taken while the animator was off doesn't count: 0.1 of 0.5 seconds has passed,
        // so X is 5 + 5 * 0.2 = 6.
        Assert.Equal(6, Part.LocalPosition.X, 3);
        for (var i = 0; i < 6; i++)
            play.Host.Step(0.1f);
        // The clip has run out and left the part at 10. Mode is still 2, but it doesn't open the
        // state again, which would put X back near 5.
        Assert.Equal(10, Part.LocalPosition.X, 3);
        Part.LocalPosition = default;
        animator.Enabled = false;
        animator.Enabled = true;
        play.Host.Step(0.1f);
        Assert.Equal(0, Part.LocalPosition.X);

        // Entered by hand it stays, although "mode" would lead on.
        animator.Play("first");
        Part.LocalPosition = default;
        play.Host.Step(0.1f);
        Assert.Equal(0, Part.LocalPosition.X);
        // A changed parameter has the conditions looked at again, and mode 2 now leads to "open"
        // from "first".
        animator.Set("flag", true);
        play.Host.Step(0.1f);
        Assert.Equal(5, Part.LocalPosition.X, 3);

        o.Active = false;
        o.Active = true;
        Part.LocalPosition = default;
        animator.Set("flag", true);
        play.Host.Step(0.1f);
        Assert.Equal(0, Part.LocalPosition.X);
    }

    [Theory]
    [InlineData("<Track set='x' keys='0:1' eas='x'/>", "bad.clip:2: a Track has no eas")]
    [InlineData("<Track set='x' keys='0:1 0.5'/>", "bad.clip:2: \"0.5\" is no key like 0.5:1")]
    [InlineData("<Track set='x' keys='1:1 0:1'/>", "bad.clip:2: the keys go back at \"0:1\"")]
    [InlineData("<Track set='y' keys='0:1' ease='OutX'/>", "bad.clip:2: there is no ease OutX")]
    [InlineData("<Call at='1'/>", "bad.clip:2: a Call needs a name")]
    public void A_broken_clip_is_told_by_place_and_cause(string line, string error)
    {
        // The faulty element stands on the second line of the file, hence the 2 in each message.
        play.With("bad.clip", $"<Clip>\n{line}\n</Clip>");
        // A faulty clip still loads as an object; the fault shows only in the errors.
        Assert.NotNull(Assets.Load<Clip>("bad"));
        Assert.Equal([error], play.Errors);
    }
}
