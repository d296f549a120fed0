/*
 * Measures the memory that a running scene allocates per frame. A thousand movers are driven by
 * frame hooks, fixed steps, routines and tweens, and the thread's allocation counter is read
 * before and after a hundred steps.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class AllocationTests
{
    private sealed class Mover : Component
    {
        private float speed = 1;

        protected override void OnFrame()
        {
            Node.LocalPosition += new Vector3(speed, 0, 0);
            if (MathF.Abs(Node.Position.X) > 100)
                speed = -speed;
        }

        protected override void OnFixedStep() => Node.LocalAngle += 1;

        public IEnumerator<Wait> Blink()
        {
            while (true)
                yield return Wait.Frame;
        }

        public IEnumerator<Wait> Pulse()
        {
            while (true)
            {
                new Sequence().Append(Node.ScaleTo(new Vector3(2), 0.05f)).Append(Node.ScaleTo(Vector3.One, 0.05f)).On(Node);
                for (var i = 0; i < 10; i++)
                    yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void A_busy_scene_allocates_nothing_to_speak_of()
    {
        using var play = new Play();
        play.Start();
        // Of the 20 movers in each of the 50 groups, one blinks, one has an endless sequence and
        // one pulses.
        for (var i = 0; i < 50; i++)
        {
            var group = new SceneObject("group");
            for (var j = 0; j < 20; j++)
            {
                var mover = new SceneObject("mover", group).Add<Mover>();
                if (j == 0)
                    mover.StartRoutine(mover.Blink());
                if (j == 1)
                    new Sequence().Append(mover.Node.ScaleTo(new Vector3(2), 0.3f)).Append(mover.Node.ScaleTo(Vector3.One, 0.3f)).Looped(-1);
                if (j == 2)
                    mover.StartRoutine(mover.Pulse());
            }
        }
        // These steps run before the first reading, so that what is allocated at the start isn't
        // counted.
        play.Step(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // In 100 steps each of the 50 pulses begins ten sequences: 500 in all, or five a frame on
        // average.
        play.Step(100);
        // Five sequences begin in a frame, and each of their tweens has a handle of its own: 96 bytes.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 5 * 96 + 20);
    }
}
