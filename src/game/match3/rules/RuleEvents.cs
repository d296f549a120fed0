namespace GameEvents;

/// <summary>A magic piece has exploded at the end of a level.</summary>
public sealed class EraseMagicExplore : ZGameEventBase<EraseMagicExplore>
{
    public ZEraseElement element = null!;
    public bool isCoinGoal;

    public static EraseMagicExplore Create(ZEraseElement element, bool isCoinGoal)
    {
        var e = Create();
        e.element = element;
        e.isCoinGoal = isCoinGoal;
        return e;
    }
}

/// <summary>An energy piece has exploded.</summary>
public sealed class EnergyItemExplore : ZGameEventBase<EnergyItemExplore>
{
    public bool isBonusMode;
    public ZCoordinate coordinate;
    public bool isCoinGoal;

    public static EnergyItemExplore Create(bool isBonusMode, ZCoordinate coordinate, bool isCoinGoal)
    {
        var e = Create();
        e.isBonusMode = isBonusMode;
        e.coordinate = coordinate;
        e.isCoinGoal = isCoinGoal;
        return e;
    }
}

/// <summary>A swap has been carried out.</summary>
public sealed class EraseSwapFinish : ZGameEventBase<EraseSwapFinish>;

/// <summary>A double tap has been carried out.</summary>
public sealed class DoubleTapFinish : ZGameEventBase<DoubleTapFinish>;

/// <summary>The board is stable and waits for the player.</summary>
public sealed class GameMatchWaitForInput : ZGameEventBase<GameMatchWaitForInput>;

/// <summary>The animations of a match are over.</summary>
public sealed class GameMatchAnimDone : ZGameEventBase<GameMatchAnimDone>;
