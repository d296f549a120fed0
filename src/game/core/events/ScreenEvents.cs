namespace GameEvents;

/// <summary>Covers the screen, runs <see cref="fadeIn"/>, clears it again and runs <see cref="fadeOut"/>.</summary>
public sealed class LoadingFade : ZGameEventBase<LoadingFade>
{
    public enum LoadType
    {
        EnterLevel = 0,
        EnterTreasure = 1,
        EnterOrvane = 2,
    }

    public LoadType loadType;
    public Action fadeIn = null!;
    public Action fadeOut = null!;

    public static LoadingFade Create(LoadType loadType, Action fadeIn, Action fadeOut)
    {
        var e = Create();
        e.loadType = loadType;
        e.fadeIn = fadeIn;
        e.fadeOut = fadeOut;
        return e;
    }
}

/// <summary>Shows a floating tip, in place of one that still shows. The text is already translated.</summary>
public sealed class PromptShowTip : ZGameEventBase<PromptShowTip>
{
    public string text = null!;

    public static PromptShowTip Create(string text)
    {
        var e = Create();
        e.text = text;
        return e;
    }
}

/// <summary>Hides the tip at once.</summary>
public sealed class CloseTip : ZGameEventBase<CloseTip>;

/// <summary>Plays the looped music of a scene.</summary>
public sealed class PlayMusic : ZGameEventBase<PlayMusic>
{
    public enum SceneType
    {
        Orvane = 0,
        Game = 1,
        Treasure = 2,
        Treasure_Game = 3,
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

/// <summary>The pointer did something on a view that passes such things on.</summary>
public sealed class PointerViewEvent : ZGameEventBase<PointerViewEvent>
{
    public enum EventType
    {
        PointerDown = 0,
        PointerUp = 1,
        PointerClick = 2,
        BeginDrag = 3,
        Drag = 4,
    }

    public EventType eventType;
    public PointerEvent data = null!;
    public SceneObject trigger = null!;

    public static PointerViewEvent Create(EventType eventType, PointerEvent data, SceneObject trigger)
    {
        var e = Create();
        e.eventType = eventType;
        e.data = data;
        e.trigger = trigger;
        return e;
    }
}
