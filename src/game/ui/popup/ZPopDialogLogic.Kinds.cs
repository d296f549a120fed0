namespace Orvane;

public sealed partial class ZPopDialogLogic
{
    /// <summary>The moments at which dialogs may open by themselves. Tables write the names.</summary>
    public enum PopCondition
    {
        NULL = 0,
        game_start = 1,
        m3_fail = 2,
        m3_pass = 3,
    }

    /// <summary>What can open by itself. Tables write the names.</summary>
    public enum PopEvent
    {
        NULL = 0,
        new_feature = 1,
        fb_bind_reward = 2,
        daily_bonus = 3,
        m3_clear = 4,
        recommond_update = 5,
        daily_task = 6,
        mushroom_score = 7,
        mushroom_start = 8,
        remove_ad = 9,
        idfa_request = 10,
        new_game_reward = 11,
        treasure_start = 12,
        inter_tip = 13,
    }

    public enum EatType
    {
        NoEat = 0,
        /// <summary>Its dialog ends the queue.</summary>
        Eat = 1,
        /// <summary>Left out once another dialog has been shown.</summary>
        BeEaten = 2,
    }
}
