namespace Orvane.Engine;

/// <summary>A clip being played. The source sets its members, the mixer moves it on.</summary>
internal sealed class Voice(AudioClip clip)
{
    private readonly short[] samples = clip.Samples;
    private LoadRequest<UnmanagedBuffer<short>>? own;

    public readonly AudioClip Clip = clip;

    /// <summary>Samples of the clip for one of the device.</summary>
    public readonly float Speed = clip.NextSpeed();

    /// <summary>In samples of one channel.</summary>
    public double Position;
    /// <summary>How loud it was last. Music comes in from 0: a loop may begin in the middle of a wave, and would click.</summary>
    public float Heard = clip.IsMusic ? 0 : -1;
    public volatile float Volume;
    /// <summary>Of the volume: what many sources play at once is softer in each.</summary>
    public float Share = 1;
    public volatile bool Loop, Stopped, Ended;

    public ReadOnlySpan<short> Samples => own?.Asset is { } buffer ? buffer.Samples : samples;
    public bool IsReady => own is null or { Done: true };

    /// <summary>Music gets samples of its own, made on another thread, if there is a device.</summary>
    public void Make()
    {
        if (own is not null)
            return;
        Clip.Prepare();
        if (Clip.Take() is not { } work)
            return;
        own = new(() => work.Result) { Work = work };
        Host.Current.Assets.Await(own);
    }

    /// <summary>Gives them back.</summary>
    public void Free() => own?.Asset?.Dispose();
}

/// <summary>All sounding sources. A window's host feeds its device from <see cref="Fill"/> on another thread; without
/// a device the sources run by the clock alone.</summary>
internal sealed class AudioMixer
{
    private readonly Lock guard = new();
    private readonly List<Voice> starting = [];
    private readonly List<Voice> startingMusic = [];
    private readonly List<Voice> voices = [];
    private double owed;
    private bool paused, resumed;

    /// <summary>A device calls <see cref="Fill"/>, or soon will. Music that began without one is heard from then on.</summary>
    public bool HasDevice
    {
        get;
        set
        {
            field = value;
            lock (guard)
                foreach (var voice in voices.Concat(startingMusic))
                    voice.Make();
        }
    }

    public void Start(Voice voice)
    {
        voice.Make();
        (voice.Clip.IsMusic ? startingMusic : starting).Add(voice);
    }

    /// <summary>Once a frame, before the start hooks, with the real time passed.</summary>
    public void Frame(double seconds)
    {
        lock (guard)
        {
            RemoveEnded();
            Begin(starting);
            // Its layers begin together.
            if (startingMusic.TrueForAll(static v => v.IsReady))
                Begin(startingMusic);
            // The first frame after a pause brings the time that has passed in it.
            var silent = resumed;
            resumed = false;
            if (HasDevice || paused || silent)
                return;
            owed += seconds * Synthesizer.Rate;
            var samples = (int)owed;
            owed -= samples;
            foreach (var voice in voices)
                Pass(voice, samples);
        }
    }

    /// <summary>Interleaved stereo samples, 48,000 a second.</summary>
    public void Fill(Span<float> samples)
    {
        samples.Clear();
        lock (guard)
        {
            if (paused || voices.Count == 0)
                return;
            foreach (var voice in voices)
            {
                if (voice.Ended)
                    continue;
                // Music that began before there was a device and isn't made yet, or that can't be made.
                if (voice.Samples.IsEmpty)
                    Pass(voice, samples.Length / 2);
                else
                    Mix(voice, samples);
            }
        }
        // Many sounds at once grow denser, not harsher.
        foreach (ref var sample in samples)
            sample = MathF.Tanh(sample);
    }

    /// <summary>All is silent, and goes on afterwards where it was.</summary>
    public void Pause(bool paused)
    {
        lock (guard)
            (this.paused, resumed) = (paused, !paused);
    }

    private void Begin(List<Voice> starting)
    {
        foreach (var voice in starting)
        {
            // What was stopped before is never heard.
            if (voice.Stopped)
            {
                voice.Free();
                continue;
            }
            voices.Add(voice);
            voice.Share = 1 / MathF.Sqrt(CountSame(voice));
        }
        starting.Clear();
    }

    private void RemoveEnded()
    {
        // What is still being made can't be given back yet.
        foreach (var voice in voices)
            if (voice is { Ended: true, IsReady: true })
                voice.Free();
        voices.RemoveAll(static v => v is { Ended: true, IsReady: true });
    }

    // A dozen blasts in a second are one long rumble, no wall. Music is no repetition.
    private int CountSame(Voice voice)
    {
        var count = 0;
        foreach (var other in voices)
            if (other == voice || other.Clip == voice.Clip && !other.Loop && !other.Stopped)
                count++;
        return count;
    }

    // Volume changes, and the end of a stopped sound, spread over the samples asked for: a jump would click.
    private static void Mix(Voice voice, Span<float> samples)
    {
        var loudness = voice.Volume * voice.Share;
        var from = voice.Heard < 0 ? loudness : voice.Heard;
        var to = voice.Stopped ? 0 : loudness;
        var step = (to - from) / samples.Length;
        var clip = voice.Samples;
        var (channels, length) = (voice.Clip.Channels, voice.Clip.Count);
        for (var i = 0; i < samples.Length; i += 2)
        {
            if (voice.Position >= length)
            {
                if (!voice.Loop)
                {
                    voice.Ended = true;
                    break;
                }
                voice.Position -= length;
            }
            var at = (int)voice.Position;
            var share = (float)(voice.Position - at);
            var (here, next) = (at * channels, (at + 1 < length ? at + 1 : at) * channels);
            var volume = (from + step * i) / 32768;
            samples[i] += (clip[here] + share * (clip[next] - clip[here])) * volume;
            here += channels - 1;
            next += channels - 1;
            samples[i + 1] += (clip[here] + share * (clip[next] - clip[here])) * volume;
            voice.Position += voice.Speed;
        }
        voice.Heard = to;
        if (voice.Stopped)
            voice.Ended = true;
    }

    private static void Pass(Voice voice, int samples)
    {
        // Whoever hears it later hears it come, without a click.
        voice.Heard = 0;
        voice.Position += samples * voice.Speed;
        if (voice.Stopped || voice.Position >= voice.Clip.Count && !voice.Loop)
            voice.Ended = true;
        else
            voice.Position %= voice.Clip.Count;
    }
}
