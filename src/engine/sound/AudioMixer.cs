namespace Orvane.Engine;

/// <summary>All sounding sources. A window's host feeds its device from <see cref="Fill"/> on another thread; without
/// a device the sources run by the clock alone.</summary>
internal sealed class AudioMixer
{
    /// <summary>Once a frame, before the start hooks, with the real time passed.</summary>
    public void Frame(double seconds) { }
    /// <summary>Interleaved stereo samples, 48,000 a second.</summary>
    public void Fill(Span<float> samples) => samples.Clear();
    public void Pause(bool paused) { }
}
