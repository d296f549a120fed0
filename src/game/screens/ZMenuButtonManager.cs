/*
 * Keeps one ButtonState for each button id in a map that belongs to the manager and not to a
 * screen, so a state set early is still there when a screen asks for it. SetVisible and SetNotify
 * both go through GetState, and nothing is announced when a flag changes.
 */
namespace Orvane;

/// <summary>
/// Remembers which buttons of the home screen are shown and carry a badge, also while there is no home screen.
/// </summary>
public sealed class ZMenuButtonManager
{
    public enum MenuButtonId
    {
        Daily_Bonus = 0,
        Mail = 1,
        DAILYTASK = 2,
        Owl_Shop = 3,
        RewardVedio_Gem = 4,
        Improve = 5,
        Orvane_Deep = 6,
        Tent = 7,
        Bag = 8,
        BeginnerPack = 9,
        Event_Mushroom = 10,
        Survey = 11,
        NewGame = 12,
        Event_Treasure = 13,
    }

    public sealed class ButtonState
    {
        public bool visible;
        public bool notify;
    }

    private static readonly PerRun<ZMenuButtonManager> _instance = new(static () => new ZMenuButtonManager());

    private readonly Dictionary<MenuButtonId, ButtonState> _menuStateMap = [];

    public static ZMenuButtonManager Instance => _instance.Value;

    public ButtonState GetState(MenuButtonId id)
    {
        // A button asked for the first time gets a stored state with both flags false. Later calls
        // answer the same object, so whoever keeps it sees later changes.
        if (!_menuStateMap.TryGetValue(id, out var state))
            _menuStateMap[id] = state = new ButtonState();
        return state;
    }

    public ButtonState SetVisible(MenuButtonId id, bool v)
    {
        var state = GetState(id);
        state.visible = v;
        return state;
    }

    public ButtonState SetNotify(MenuButtonId id, bool v)
    {
        var state = GetState(id);
        state.notify = v;
        return state;
    }
}
