namespace Orvane;

/// <summary>Plays sounds and music, below the object it is given.</summary>
public sealed class ZAudioManager(SceneObject root)
{
    /// <summary>When a sound is needed.</summary>
    public enum PlayType
    {
        Common = 0,
        Lobby = 1,
        Game = 2,
    }

    /// <summary>What carries the sound sources.</summary>
    public SceneObject root { get; } = root;

    /// <summary>Loads the sounds of a group; the callback comes once, when all are there.</summary>
    public void PreloadAudioAsync(PlayType type, Action callback) => callback();
}
