namespace Orvane.Engine;

/// <summary>Plays a clip. Switching its object off ends the sound.</summary>
public sealed class AudioSource : Component
{
    private AudioClip? clip;
    private float volume = 1;
    private bool loop;
    private Voice? voice;

    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;
            Stop();
            clip = value;
        }
    }

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (voice is not null)
                voice.Loop = value;
        }
    }

    /// <summary>Also acts on what is playing.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice is not null)
                voice.Volume = value;
        }
    }

    /// <summary>Plays whenever the object is switched on.</summary>
    public bool Auto { get; set; } = true;

    public bool IsPlaying => voice is { Ended: false };

    /// <summary>From the beginning. What is started in one frame begins together, to the sample.</summary>
    public void Play()
    {
        Stop();
        if (!Live || clip is not { Removed: false })
            return;
        voice = new Voice(clip) { Loop = loop, Volume = volume };
        Host.Current.Mixer.Start(voice);
    }

    public void Stop()
    {
        if (voice is not null)
            voice.Stopped = true;
        voice = null;
    }

    internal override void SwitchedOn()
    {
        if (Auto)
            Play();
    }

    internal override void SwitchedOff() => Stop();
}
