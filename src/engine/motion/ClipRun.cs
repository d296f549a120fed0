/*
 * Keeps one clip at work on the nodes below a player. Begin notes the clock time and binds the
 * tracks to nodes; Show, called on the player's turn, turns the clock into a time within the clip,
 * poses the nodes and then makes the calls that have come due. Nothing adds up time: Skip moves
 * the start instead, which serves for speed and standing still. Poses and calls may lead back into
 * Begin, so the methods compare begun with an earlier copy before they go on with the old clip.
 */
namespace Orvane.Engine;

/// <summary>A clip at work on the nodes below a player.</summary>
internal sealed class ClipRun(Component player)
{
    private Node?[] nodes = [];
    private Component?[] targets = [];
    private double start;
    private bool shown;
    private int nextCall, round;
    // What a clip calls or switches on may begin another, or the same anew.
    private int begun;

    /// <summary>None when it has ended.</summary>
    public Clip? Clip { get; private set; }

    private bool IsOver => Clip is { Loop: false } clip && Clock.Time - start >= clip.Length - Clock.Tolerance;

    /// <summary>The first pose shows with the next turn of the animations.</summary>
    public void Begin(Clip clip)
    {
        // Begin counts up even for the same clip, so a loop still at work on the earlier run sees
        // that it is outdated.
        Clip = clip;
        start = Clock.Time;
        shown = false;
        nextCall = round = 0;
        begun++;
        Bind(clip);
    }

    public void End() => Clip = null;

    /// <summary>A clip that has reached its end leaves its last pose, also when it is stopped before its turn.</summary>
    public void EndInOrder(bool withCalls = true)
    {
        var present = begun;
        if (Clip is { } clip && IsOver)
        {
            Pose(clip, clip.Length);
            if (withCalls)
                CallUpTo(clip, clip.Length, present);
        }
        Clip = null;
    }

    /// <summary>Time has stood still for it.</summary>
    public void Skip(double seconds) => start += seconds;

    public void Show()
    {
        if (Clip is not { } clip)
            return;
        var present = begun;
        var time = Clock.Time - start;
        if (IsOver)
        {
            Pose(clip, clip.Length);
            CallUpTo(clip, clip.Length, present);
            // Clip stays set during the last calls, because CallUpTo stops without one; it is
            // cleared only if none of them began another.
            if (begun == present)
                Clip = null;
            return;
        }
        // The first turn shows time 0 however late it comes, but start stays, so the second turn
        // is at the true time.
        if (!shown)
            time = 0;
        shown = true;
        if (clip.Loop && clip.Length > 0)
        {
            // With length 2, time 5 is round 2 at time 1. Coming from round 0, its remaining calls
            // are made, those of round 1 are left out, and round 2 begins its own.
            var now = (int)(time / clip.Length);
            time -= now * clip.Length;
            if (now > round)
            {
                round = now;
                CallUpTo(clip, clip.Length, present);
                if (Clip is null || begun != present)
                    return;
                nextCall = 0;
            }
        }
        Pose(clip, (float)time);
        CallUpTo(clip, (float)time, present);
    }

    private void CallUpTo(Clip clip, float time, int present)
    {
        while (Clip is not null && begun == present && nextCall < clip.Calls.Length && clip.Calls[nextCall].At <= time + Clock.Tolerance)
        {
            // Counted up before the call, which may begin a clip and set nextCall to 0.
            var call = clip.Calls[nextCall++];
            if (!Operations.Call(player.Object, call.Name, call.Number))
                Log.WarnOnce($"clip \"{clip.Name}\": \"{player.Object.Name}\" has no operation {call.Name}");
        }
    }

    private void Pose(Clip clip, float time)
    {
        // A new Begin binds the arrays to other tracks, so the old clip must not go on.
        var present = begun;
        for (var i = 0; i < clip.Tracks.Length && begun == present; i++)
        {
            if (nodes[i] is { } node)
                clip.Tracks[i].Apply(node, targets[i], time);
        }
    }

    private void Bind(Clip clip)
    {
        if (nodes.Length < clip.Tracks.Length)
        {
            nodes = new Node?[clip.Tracks.Length];
            targets = new Component?[clip.Tracks.Length];
        }
        for (var i = 0; i < clip.Tracks.Length; i++)
        {
            var track = clip.Tracks[i];
            var node = track.Node.Length == 0 ? player.Node : player.Node.Find(track.Node);
            targets[i] = node is null ? null : track.FindTarget(node.Object);
            if (node is null || (targets[i] is null && track.NeedsTarget))
            {
                Log.WarnOnce($"clip \"{clip.Name}\" can't set {track.Kind} of \"{track.Node}\" below \"{player.Object.Name}\"");
                node = null;
            }
            nodes[i] = node;
        }
    }
}
