/*
 * Works out tool costs and possible combinations for the bag from one configured rate.
 */
namespace Orvane;

public static class SpareBag
{
    private static int Rate => ZGameRuntime.TableGameConfig.CombineCostRate;

    extension(ZBagHelper)
    {
        /// <summary>How many tools combining takes.</summary>
        public static int GetCombinerCost(int fragmentCount) => Saturating.Multiply(fragmentCount, Rate);

        // At rate 3, 10 combiners and 5 fragments allow min(10 / 3, 5) = 3; rate 0 gives 0 instead
        // of a division by zero.
        public static int GetFragmentMaxCombineCount(int fragmentHaveCount, int combinerHaveCount) =>
            Math.Min(Rate == 0 ? 0 : combinerHaveCount / Rate, fragmentHaveCount);
    }
}
