namespace Orvane.Engine;

/// <summary>A clip being played. The source sets its members, the mixer moves it on.</summary>
internal sealed class Voice(short[] samples, int channels, float speed)
{
    public readonly short[] Samples = samples;
    public readonly int Channels = channels;

    /// <summary>Samples of the clip for one of the device.</summary>
    public readonly float Speed = speed;

    /// <summary>In samples of one channel.</summary>
    public double Position;
    public int Length => Samples.Length / Channels;
    public float Heard = -1;
    public volatile float Volume;
    /// <summary>Of the volume: what many sources play at once is softer in each.</summary>
    public float Share = 1;
    public volatile bool Loop, Stopped, Ended;
}

/// <summary>All sounding sources. A window's host feeds its device from <see cref="Fill"/> on another thread; without
/// a device the sources run by the clock alone.</summary>
internal sealed class AudioMixer
{
    private readonly Lock guard = new();
    private readonly List<Voice> starting = [];
    private readonly List<Voice> voices = [];
    private double owed;
    private bool paused, resumed;

    /// <summary>A device calls <see cref="Fill"/>.</summary>
    public bool HasDevice { get; set; }

    public void Start(Voice voice) => starting.Add(voice);

    /// <summary>Once a frame, before the start hooks, with the real time passed.</summary>
    public void Frame(double seconds)
    {
        lock (guard)
        {
            // What was stopped in the frame of its start is never heard.
            foreach (var voice in starting)
                if (!voice.Stopped)
                {
                    voices.Add(voice);
                    voice.Share = 1 / MathF.Sqrt(CountSame(voice));
                }
            starting.Clear();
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
            voices.RemoveAll(static v => v.Ended);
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
                Mix(voice, samples);
            voices.RemoveAll(static v => v.Ended);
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

    // A dozen blasts in a second are one long rumble, no wall. Music is no repetition.
    private int CountSame(Voice voice)
    {
        var count = 0;
        foreach (var other in voices)
            if (other == voice || other.Samples == voice.Samples && !other.Loop && !other.Stopped)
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
        var (clip, channels, length) = (voice.Samples, voice.Channels, voice.Length);
        for (var i = 0; i < samples.Length; i += 2)
        {
            if (voice.Position >= length)
            {
                if (!voice.Loop || length == 0)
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
        voice.Position += samples * voice.Speed;
        if (voice.Stopped || voice.Position >= voice.Length && !voice.Loop)
            voice.Ended = true;
        else if (voice.Length > 0)
            voice.Position %= voice.Length;
    }
}
