/*
 * Rolls the skill's total percentage once, then draws a target with even odds and one of its
 * fragments by quality weight.
 */
namespace Orvane;

/// <summary>A won level may bring one more fragment of one of its targets.</summary>
public sealed class ZExtraFragmentSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    /// <summary>Empty, or one fragment.</summary>
    public Dictionary<int, int> GetExtraFragment(List<ZLvTarget>? targetList)
    {
        // With a Total of 25 a roll below 0.25 goes on; with 0 none does.
        if (targetList is not { Count: > 0 } || SharedRandom.Range(0f, 1f) >= Total / 100f)
            return [];
        var target = targetList[SharedRandom.Range(0, targetList.Count)];
        var fragments = ZGameTools.GetItemCfgsByTarget(target, -1);
        if (fragments.Count == 0)
            return [];
        var weights = fragments.Select(fragment => Weight((ItemQuality)fragment.Quality)).ToArray();
        return new() { [fragments[CommonUtils.RandomIndexByWeight(weights)].Id] = 1 };
    }

    /// <summary>
    /// Weights count per fragment: two greys and one blue make 186, so the blue one gets 10 of 186.
    /// </summary>
    private static int Weight(ItemQuality quality) => quality switch
    {
        ItemQuality.GREY => 88,
        ItemQuality.BLUE => 10,
        ItemQuality.PURPLE => 2,
        _ => 0,
    };
}
