/*
 * Holds one ButtonState for each MenuButtonId that was asked for, made on first access with its
 * flags false, so marks can be set before a button exists. The setters write the state first and
 * then pass the change to the registered button, if there is one. RegisterButton replays the three
 * flags to a button that comes later. The parent group hears of a mark from the setters only, not
 * from a registration.
 */
namespace Orvane;

/// <summary>
/// Remembers which buttons of the home screen are shown, carry a badge or are new, also while there is no home screen.
/// A button gets its marks when it appears, and each change from then on.
/// </summary>
public sealed class ZMenuButtonManager
{
    public enum MenuButtonId
    {
        Daily_Bonus = 0,
        Mail = 1,
        DAILYTASK = 2,
        Owl_Shop = 3,
        RewardVideo_Gem = 4,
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
        public bool newFeature;
        /// <summary>
        /// Null while no button of this id is registered; the flags count all the same.
        /// </summary>
        public ZNotifyButton? button;
    }

    private static readonly PerRun<ZMenuButtonManager> _instance = new(static () => new ZMenuButtonManager());

    private readonly Template? _newFeatureObj = Assets.Load<Template>("Prefabs/newFeatureFx");
    private readonly Dictionary<MenuButtonId, ButtonState> _menuStateMap = [];

    public static ZMenuButtonManager Instance => _instance.Value;

    public ButtonState GetState(MenuButtonId id)
    {
        if (!_menuStateMap.TryGetValue(id, out var state))
            _menuStateMap[id] = state = new ButtonState();
        return state;
    }

    public ButtonState SetVisible(MenuButtonId id, bool v)
    {
        var state = GetState(id);
        // An unchanged value stops here. As states start as false, a first call with false only
        // creates the state.
        if (state.visible == v)
            return state;
        state.visible = v;
        state.button?.SetVisible(v);
        return state;
    }

    public ButtonState SetNotify(MenuButtonId id, bool v)
    {
        var state = GetState(id);
        if (state.notify == v)
            return state;
        state.notify = v;
        state.button?.SetNotify(v);
        // Only switching on reaches the group. Switching off leaves the group's mark alone, since
        // another button inside may still carry one.
        if (v)
            state.button?.ActiveParentButtonNotify();
        return state;
    }

    public ButtonState SetNewFeature(MenuButtonId id, bool v)
    {
        var state = GetState(id);
        if (state.newFeature == v)
            return state;
        state.newFeature = v;
        state.button?.SetNewFeature(v, _newFeatureObj);
        if (v)
            state.button?.ActiveParentButtonNewFeature(_newFeatureObj);
        return state;
    }

    public void RegisterButton(MenuButtonId id, ZNotifyButton button)
    {
        var state = GetState(id);
        state.button = button;
        // These calls override how the button was authored: an id that nobody has made visible is
        // hidden or locked here.
        button.SetNotify(state.notify);
        button.SetVisible(state.visible);
        button.SetNewFeature(state.newFeature, _newFeatureObj);
    }

    /// <summary>A newer button of the same kind keeps its place.</summary>
    public void UnregisterButton(MenuButtonId id, ZNotifyButton button)
    {
        var state = GetState(id);
        // If a new button registers before the old one is destroyed, the slot already holds the
        // new one, and clearing it would cut that one off from later changes.
        if (state.button == button)
            state.button = null;
    }
}
