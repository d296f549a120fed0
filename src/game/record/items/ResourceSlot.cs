namespace Orvane;

/// <summary>Where an item was granted or spent, for analytics.</summary>
public enum ResourceSlot
{
    Improve = 0,
    EnterLevel = 1,
    BuyBooster = 2,
    OwlShop = 3,
    Debug = 4,
    BagOperation = 5,
    RewardVideo = 6,
    DailyBonus = 7,
    Purchase = 8,
    CompleteLevel = 9,
    FastPassLevel = 10,
    BuyEnergy = 11,
    EnergyReward = 12,
    Skill = 13,
    Task = 14,
    LevelChest = 15,
    LevelContinue = 16,
    Other = 17,
}
