namespace Orvane;

/// <summary>The kinds of action that a daily task counts. Tables write the names.</summary>
public enum DailyTaskType
{
    pass_level = 0,
    level_up = 1,
    gen_booster = 2,
    use_pre_booster = 3,
    use_in_booster = 4,
    improve = 5,
    cost_gem = 6,
    iap = 7,
    reward_video = 8,
    owl_shop = 9,
    daily_bonus = 10,
    gen_booster2 = 11,
}
