namespace Orvane;

/// <summary>A won level until the player has left it. The mode of the level fills in what it gives.</summary>
public sealed class ZLevelWin(ZEraseRuntimeData runtime)
{
    public readonly ZEraseRuntimeData runtime = runtime;
    public readonly int stars = GetStarCount(runtime);

    /// <summary>A step forward on the road, not a level played again.</summary>
    public bool isFirstPass;

    /// <summary>The improved coin target and the skill for it bring more owl coins.</summary>
    public bool hasOwlCoinBonus = true;

    /// <summary>What the player gets to see, in its order. It has been given already.</summary>
    public List<DropItemUI> rewards = [];

    /// <summary>How many percent of the coins the player's skills have added.</summary>
    public int bonusPercent;

    /// <summary>The player has been asked for something already: no ad on the way out.</summary>
    public bool skipsAd = runtime.watchedRvTimes > 0;

    /// <summary>By the moves that were left; coin levels always shine.</summary>
    private static int GetStarCount(ZEraseRuntimeData runtime)
    {
        var config = ZGameRuntime.TableGameConfig;
        if (runtime.goal.IsCoinGoal || runtime.successMoveLeft >= config.M33starLeftStep)
            return 3;
        return runtime.successMoveLeft >= config.M32starLeftStep ? 2 : 1;
    }
}
