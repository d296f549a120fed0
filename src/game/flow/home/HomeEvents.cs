namespace GameEvents;

/// <summary>
/// Loads the home world in the background. The callback comes once, after the load, or at once when the world is
/// there.
/// </summary>
public sealed class PreLoadOrvane : ZGameEventBase<PreLoadOrvane>
{
    public Action callback = null!;

    public static PreLoadOrvane Create(Action callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Shows the home world.</summary>
public sealed class ShowOrvane : ZGameEventBase<ShowOrvane>;

/// <summary>Hides the home world, or removes it.</summary>
public sealed class HideOrvane : ZGameEventBase<HideOrvane>
{
    public bool destroy;

    public static HideOrvane Create(bool destroy)
    {
        var e = Create();
        e.destroy = destroy;
        return e;
    }
}

/// <summary>The deep woods of the home world were clicked.</summary>
public sealed class ClickOrvaneDeep : ZGameEventBase<ClickOrvaneDeep>;

/// <summary>The tent of the home world was clicked.</summary>
public sealed class ClickTent : ZGameEventBase<ClickTent>;

/// <summary>The main dialog of the home world or the treasure map comes up.</summary>
public sealed class MainDialogPlayAppear : ZGameEventBase<MainDialogPlayAppear>;

/// <summary>The main dialog of the home world or the treasure map goes away.</summary>
public sealed class MainDialogPlayDisappear : ZGameEventBase<MainDialogPlayDisappear>;
