/*
 * Draws from the two weighted pickers with the same weights and compares how often each kind
 * comes, then tries one seeded draw at the very end of the range.
 */
namespace Orvane.Game.Tests;

/// <summary>Chances by weight: what drops, what a bonus turns into, which skill comes.</summary>
public class WeightedPickTests
{
    [Fact]
    public void Only_what_has_weight_is_picked_and_as_often_as_it_weighs()
    {
        string[] kinds = ["a", "none", "b", "never"];
        ZEraseRandom.Seed(1);
        foreach (var pick in new Func<string>[] { () => ZEraseRandom.RandomElementByWeight(kinds, [1, 0, 3, 0]), () => CommonUtils.RandomElementByWeight(kinds, [1, 0, 3, 0]) })
        {
            var counts = Enumerable.Range(0, 4000).Select(_ => pick()).CountBy(kind => kind).ToDictionary();
            Assert.Equal(["a", "b"], counts.Keys.Order());
            // Weight 1 of 4 means about 1000 of 4000 draws, and 150 either way leaves room for
            // chance.
            Assert.InRange(counts["a"], 850, 1150);
        }
    }

    [Fact]
    public void A_draw_that_rounding_carries_to_the_sum_of_the_weights_still_picks_one_of_them()
    {
        ZEraseRandom.Seed(573204);
        Assert.Equal("a", ZEraseRandom.RandomElementByWeight(["a", "never"], [60000, 0]));
    }
}
