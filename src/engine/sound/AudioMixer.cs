namespace Orvane.Engine;

/// <summary>A clip being played. The source sets its members, the mixer moves it on.</summary>
internal sealed class Voice(short[] samples, int channels)
{
    public readonly short[] Samples = samples;
    public readonly int Channels = channels;
    public int Position;
    public float Heard = -1;
    public volatile float Volume;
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
                    voices.Add(voice);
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

    // Volume changes, and the end of a stopped sound, spread over the samples asked for: a jump would click.
    private static void Mix(Voice voice, Span<float> samples)
    {
        var from = voice.Heard < 0 ? voice.Volume : voice.Heard;
        var to = voice.Stopped ? 0 : voice.Volume;
        var step = (to - from) / samples.Length;
        var clip = voice.Samples;
        for (var i = 0; i < samples.Length; i++)
        {
            if (voice.Position >= clip.Length)
            {
                if (!voice.Loop || clip.Length == 0)
                {
                    voice.Ended = true;
                    break;
                }
                voice.Position = 0;
            }
            samples[i] += clip[voice.Position] * ((from + step * i) / 32768);
            if (voice.Channels == 2 || i % 2 == 1)
                voice.Position++;
        }
        voice.Heard = to;
        if (voice.Stopped)
            voice.Ended = true;
    }

    private static void Pass(Voice voice, int samples)
    {
        voice.Position += samples * voice.Channels;
        if (voice.Stopped || voice.Position >= voice.Samples.Length && !voice.Loop)
            voice.Ended = true;
        else if (voice.Samples.Length > 0)
            voice.Position %= voice.Samples.Length;
    }
}
