/*
 * Turns a player at level 1 into one with a high level, coins, gems, trained targets and a stock
 * of items, when SetUserForCapScreen is heard. MakeRichPlayer first empties the record through
 * BeginAnew and then fills it in a fixed order: features, level, money, targets, items.
 * UnlockTarget also works by itself for any target that the player knows. The item counts are
 * random, so two runs differ.
 */
using static Orvane.SkillType;
using static Orvane.ZUserData;

namespace Orvane;

// A player who has come far, for pictures.
public sealed partial class ZCommonDebugDialog
{
    /// <summary>
    /// The level is only a wish: GoToLevel gets the last level of the table if that is lower.
    /// </summary>
    private const int RichLevel = 595, RichCoins = 105608, RichGems = 348;

    private static readonly (ZLvTarget Target, int Level, SkillType[] Skills)[] _richTargets =
    [
        (ZLvTarget.BALLOON, 12, [ImproveSquare, YellowScore, Coin]),
        (ZLvTarget.HONEY, 12, [Coin, ExtraFragment, EnergyLimit]),
        (ZLvTarget.COIN, 7, [OwlCoin, PurpleScore]),
        (ZLvTarget.MOUSE, 12, [ImproveSquare, LineLine, RedScore]),
        (ZLvTarget.BUBBLE, 11, [ImproveBomb, Power, WhiteScore]),
        (ZLvTarget.BREAD, 12, [Coin, GreenScore]),
        (ZLvTarget.JAM, 10, [EnergyRecovery, PreMove, BombSquare]),
        (ZLvTarget.WOOD, 10, [PreBooster, YellowScore]),
        (ZLvTarget.PLANT, 10, [Gem, Power]),
        (ZLvTarget.TIRE, 9, [BlueScore, PreTime]),
        (ZLvTarget.COLLECTION, 9, [ImproveBomb, BlueScore]),
        (ZLvTarget.DIAMOND, 9, [PreBooster, Coin]),
        (ZLvTarget.JEWELRY_BOX, 9, [PreBooster, ImproveSquare]),
        (ZLvTarget.GADFLY, 9, [EnergyLimit, ExtraFragment]),
        (ZLvTarget.HANOI, 7, [Power, LineLine]),
        (ZLvTarget.SAND, 7, [OwlCoin, LineSquare]),
    ];

    /// <summary>Raises a target that the player knows, and gives it skills.</summary>
    public void UnlockTarget(ZLvTarget target, int level, List<SkillType>? skillList)
    {
        var progress = ZGameRuntime.UserData.m3UserData;
        // Targets that the player doesn't know are passed over without an answer.
        if (!progress.IsTargetUnlocked(target.ToString()))
            return;
        progress.ChangeTargetLevel(target.ToString(), level);
        foreach (var skill in skillList ?? [])
            GetEventComp().Send(UnlockSkillSuccess.Create(target, skill));
    }

    private void MakeRichPlayer()
    {
        // BeginAnew throws the whole record away, so this keeps a player with progress from losing
        // it.
        if (ZGameRuntime.UserData.GetLevel() != 1)
        {
            Tell("Nothing done: only a player at level 1 is made rich");
            return;
        }
        // Has to come before all that follows, since loading the empty record would wipe anything
        // set earlier.
        BeginAnew();
        var record = ZGameRuntime.UserData;
        foreach (var feature in _announced)
            record.AddPoppedFeature(feature);
        GoToLevel(Math.Min(RichLevel, LastLevel()));
        record.SetCoins(RichCoins);
        record.SetGems(RichGems);
        // UnlockTarget skips what the record doesn't know at this moment, so this stays after the
        // level change.
        foreach (var (target, level, skills) in _richTargets)
            UnlockTarget(target, level, [.. skills]);
        foreach (var item in ZTableManager.Instance.GetItem().entries.Where(ZWallet.CanHold))
            ZWallet.Give(item.Id, SomeOf(item), ResourceSlot.Debug);
        Tell($"A rich player at level {record.GetLevel()}");
    }

    /// <summary>
    /// The better the item, the fewer: quality 1 draws between 4 and 40, quality 4 between 1 and
    /// 10. Quality 0 fails the condition, which also avoids dividing by zero, and ends at 0 like
    /// the other types.
    /// </summary>
    private static int SomeOf(ZTableItem.Entry item) => item.Type switch
    {
        ItemType.FRAGMENT or ItemType.ITEM when item.Quality > 0 => SharedRandom.Range(4 / item.Quality, 40 / item.Quality),
        ItemType.BOOSTER => SharedRandom.Range(1, 5),
        _ => 0,
    };

    /// <summary>An empty record in place of the player's, for the same player on the same machine.</summary>
    private static void BeginAnew()
    {
        var record = ZGameRuntime.UserData;
        var fresh = new ZUserData();
        fresh.SetUserId(record.GetUserId());
        fresh.SetDeviceId(record.GetDeviceId());
        fresh.versionMap = record.versionMap;
        // Loads into the existing object, so whoever holds a reference to the record sees the new
        // content. The ids and versionMap must be copied before ToJson, or they would be missing
        // from what is loaded.
        record.Load(fresh.ToJson());
        // What is loaded counts as saved.
        record.NotifyDataChange();
    }
}
