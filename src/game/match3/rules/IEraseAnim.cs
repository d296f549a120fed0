namespace ZMatch3;

/// <summary>Something to see: waits its delay, plays for a known time and reports nothing back.</summary>
public interface IEraseAnim
{
    /// <summary>Seconds to wait before playing.</summary>
    float delayTime { get; }

    /// <summary>Seconds of play.</summary>
    float animTime { get; }

    void Play();
}
