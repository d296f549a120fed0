namespace Orvane.Engine;

/// <summary>Plays clips on the nodes below it, one at a time. Switching its object off ends the clip.</summary>
public sealed class ClipPlayer : Component, IAnimated
{
    private readonly Dictionary<string, Clip> clips = [];
    private readonly ClipRun run;
    // Content names one of the clips.
    [Authored] private string? auto = null;
    private Clip? autoClip;
    private int playedIn = -1;

    public ClipPlayer() => run = new ClipRun(this);

    /// <summary>By the name under which it was added; case counts.</summary>
    public Clip? Get(string name) => clips.GetValueOrDefault(name);

    /// <summary>A second one of a name is not added.</summary>
    public void Add(Clip clip, string? name = null) => clips.TryAdd(name ?? clip.Name, clip);

    /// <summary>Files, or inner elements.</summary>
    [Authored]
    internal Clip[] Clips
    {
        set
        {
            foreach (var clip in value)
                Add(clip);
        }
    }

    /// <summary>Plays on each activation, unless another is played at once.</summary>
    public Clip? Auto
    {
        get => autoClip ?? (auto is null ? null : Get(auto));
        set
        {
            autoClip = value;
            auto = null;
        }
    }

    /// <summary>Ends the clip that plays and begins another; answers its length, 0 without such a clip.</summary>
    public float Play(string name)
    {
        if (Removed)
            return 0;
        if (Get(name) is not { } clip)
        {
            Log.WarnOnce($"\"{Object.Name}\" has no clip \"{name}\"");
            return 0;
        }
        run.EndInOrder();
        run.Begin(clip);
        if (!Live)
            playedIn = Clock.Frame;
        return clip.Length;
    }

    /// <summary>Leaves everything as it is.</summary>
    public void Stop() => run.EndInOrder();

    public bool IsPlaying => Live && run.Clip is not null;

    /// <summary>1: as fast as the clips are made; 0: they stand still.</summary>
    public float Speed { get; set; } = 1;

    void IAnimated.Animate(float delta)
    {
        run.Skip(delta * (1 - Speed));
        run.Show();
    }

    internal override void SwitchedOn()
    {
        // Code that has just made or switched on the object may have played a clip already.
        if (run.Clip is not null && playedIn == Clock.Frame)
            return;
        run.End();
        if (Auto is { } clip)
            run.Begin(clip);
        else if (auto is not null)
            Log.WarnOnce($"\"{Object.Name}\" has no clip \"{auto}\" to begin with");
    }

    internal override void SwitchedOff() => run.EndInOrder(withCalls: false);

    internal override void Copied(Component original)
    {
        foreach ((var name, var clip) in ((ClipPlayer)original).clips)
            Add(clip, name);
    }
}
