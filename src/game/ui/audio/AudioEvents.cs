namespace GameEvents;

/// <summary>Plays a sound.</summary>
public sealed class PlayAudio : ZGameEventBase<PlayAudio>
{
    public string audioName = null!;

    public static PlayAudio Create(string audioName)
    {
        var e = Create();
        e.audioName = audioName;
        return e;
    }

    public static PlayAudio Create(ButtonSound soundType) =>
        Create(ZTableManager.Instance.GetAudioByID((int)soundType)?.Resource ?? "ui_button");
}

/// <summary>Loads the sounds of a group now.</summary>
public sealed class PreLoadSound : ZGameEventBase<PreLoadSound>
{
    public ZAudioManager.PlayType playType;

    public static PreLoadSound Create(ZAudioManager.PlayType playType)
    {
        var e = Create();
        e.playType = playType;
        return e;
    }
}

/// <summary>Releases the sounds of a group.</summary>
public sealed class UnloadSound : ZGameEventBase<UnloadSound>
{
    public ZAudioManager.PlayType playType;

    public static UnloadSound Create(ZAudioManager.PlayType playType)
    {
        var e = Create();
        e.playType = playType;
        return e;
    }
}

/// <summary>Plays the looped music of a scene.</summary>
public sealed class PlayMusic : ZGameEventBase<PlayMusic>
{
    public enum SceneType
    {
        Orvane = 0,
        Game = 1,
        Treasure = 2,
        Treasure_Game = 3,

        /// <summary>A level is over: what is heard while the player looks at his stars, or thinks of another try.</summary>
        Ending = 4,
    }

    public SceneType sceneType;

    public static PlayMusic Create(SceneType sceneType)
    {
        var e = Create();
        e.sceneType = sceneType;
        return e;
    }
}

/// <summary>Stops the music.</summary>
public sealed class PauseMusic : ZGameEventBase<PauseMusic>;

/// <summary>Loads the sounds of home and of levels, for the level editor.</summary>
public sealed class EditorPreLoadSound : ZGameEventBase<EditorPreLoadSound>;
