/*
 * Plays 5000 random steps against the player's record and does the same sums in a dictionary.
 * After each step every item is read from both and must agree, so an error shows at the step that
 * made it. Steps are gifts, payments, sales, reloads and full restarts on the same folder; the
 * last two leave the ledger alone, so the record has to come back unchanged. Add holds the rules
 * for limits, and the two Held methods read one side each.
 */
using static Orvane.ZUserData;

namespace Orvane.Game.Tests;

/// <summary>Every coin is accounted for: a plain list of numbers knows the same as the player's record.</summary>
public class LedgerTests
{
    /// <summary>
    /// The ids 120 and 999 are given and paid like the rest, but must be held at 0 throughout.
    /// </summary>
    private static readonly int[] items = [1, 2, 3, 4, 11, 14, 101, 106, 201, 202, 211, 301, 401, 120, 999];

    [Fact]
    public void No_order_of_gifts_payments_and_restarts_makes_or_destroys_an_item()
    {
        using var folder = new TempFolder();
        // The fixed seed repeats the same steps in each run, so a failure can be followed up by
        // its step number.
        var random = new Random(20260105);
        // What a new player starts with; an id that isn't listed counts as 0.
        var ledger = new Dictionary<int, long> { [1] = 1000, [2] = 50, [3] = PlayerRun.MaxEnergy, [4] = 5 };
        var run = new PlayerRun(folder.Path);
        try
        {
            for (var step = 0; step < 5000; step++)
            {
                var id = items[random.Next(items.Length)];
                var count = Count(random);
                switch (random.Next(100))
                {
                    case < 35:
                        run.Send(UserAddItem.Create(id, count, ResourceSlot.Other, random.Next(2) == 0));
                        Add(ledger, id, count);
                        break;
                    case < 40:
                        // The upper bound is exclusive, so this draws 1 to 4, the four ids with an
                        // opening balance.
                        var type = (ItemType)random.Next(1, 5);
                        run.Send(UserAddItem.Create(type, count, ResourceSlot.Other, true));
                        Add(ledger, (int)type, count);
                        break;
                    case < 50:
                        var other = items[random.Next(items.Length)];
                        run.Send(UserAddItemsWithAnim.Create(
                            [new ItemData { itemId = id, count = count }, new ItemData { itemId = other, count = 3 }], ResourceSlot.Other, Vector3.Zero, null));
                        // Booked one after the other, since both may be the same item:
                        // int.MinValue and then 3 leaves 3, while their sum would leave 0.
                        Add(ledger, id, count);
                        Add(ledger, other, 3);
                        break;
                    case < 90:
                        // Paying nothing or a negative amount is refused, as is paying more than
                        // is held.
                        var affordable = count > 0 && Held(ledger, id) >= count;
                        Assert.Equal(affordable, run.Pay(id, count));
                        if (affordable)
                            Add(ledger, id, -count);
                        break;
                    case < 94:
                        run.Send(SellItem.Create(PlayerRun.Pebble, count));
                        if (count > 0 && Held(ledger, PlayerRun.Pebble) >= count)
                        {
                            Add(ledger, PlayerRun.Pebble, -count);
                            // A pebble brings 50 coins, and one sale at most int.MaxValue. That
                            // cap is reached from 42949673 pebbles on; 50L keeps the product from
                            // overflowing before it is compared.
                            Add(ledger, 1, Math.Min(int.MaxValue, 50L * count));
                        }
                        break;
                    case < 99:
                        run.Game.Host.Step();
                        run.Send(LoadLocalUserData.Create());
                        break;
                    default:
                        // The old run is closed before the new one opens the same folder. The
                        // variable then holds the new run, which is the one that the finally block
                        // closes.
                        run.Dispose();
                        run = new PlayerRun(folder.Path);
                        break;
                }
                foreach (var item in items)
                    Assert.True(Held(ledger, item) == Held(run.User, item), $"step {step}, item {item}: {Held(ledger, item)} expected, {Held(run.User, item)} held");
            }
        }
        finally
        {
            run.Dispose();
        }
    }

    /// <summary>
    /// Mostly 1 to 39, with three draws in twenty for -1 to -39 and one each for 0 and the two ends
    /// of int.
    /// </summary>
    private static int Count(Random random) => random.Next(20) switch
    {
        0 => 0,
        1 => int.MaxValue,
        2 => int.MinValue,
        < 6 => -random.Next(1, 40),
        _ => random.Next(1, 40),
    };

    private static long Held(Dictionary<int, long> ledger, int id) => ledger.GetValueOrDefault(id);

    // What the game doesn't hold, and what is no item, leaves no trace; nothing falls below 0 or wraps around.
    private static void Add(Dictionary<int, long> ledger, int id, long count)
    {
        if (id is 120 or 999)
            return;
        // Coins and gems are counted in long, the rest stops at int.MaxValue.
        var most = id is 1 or 2 ? long.MaxValue : int.MaxValue;
        // With 10 held, -39 leaves 0 and not -29.
        ledger[id] = Math.Clamp(Held(ledger, id) + count, 0, most);
    }

    /// <summary>
    /// The record keeps items in several places. For boosters, false asks for the player's own,
    /// without the handed-out ones.
    /// </summary>
    private static long Held(ZUserData user, int id) => id switch
    {
        1 => user.GetCoins(),
        2 => user.GetGems(),
        3 => user.energyData.curValue,
        4 => user.GetOwlCoin(),
        11 => user.m3UserData.GetBoosterCount("pre_double_bomb", false),
        14 => user.m3UserData.GetBoosterCount("in_one_erase", false),
        _ => user.otherItemData.GetItemCount(id),
    };
}
