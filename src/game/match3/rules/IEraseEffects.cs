namespace ZMatch3;

/// <summary>
/// What the rules may ask the board to show. Every call answers the animations to hand on, or none: the rules
/// never wait for them and rely on nothing but the times given out by <see cref="EnergySpade"/>,
/// <see cref="CollectionGen"/>, <see cref="GiftBox"/> and <see cref="BubbleMachineErase"/>.
/// Delays and durations are seconds unless an argument says ticks.
/// </summary>
public interface IEraseEffects
{
    /// <summary>Nobody watches: no view exists, so falls need not be played either.</summary>
    bool isEmptyAnim { get; }

    // The player's hand.
    void ShowTapEffect(ZCoordinate co, bool canSwap);
    void HideTapEffect();
    IEraseAnim? Swap(ZEraseElement e, bool isFrom, bool checkEnd);
    void SwapEffect(ZEraseElement e, bool horizontal);
    IEraseAnim? SpecialSwapEffect(ZCoordinate from, ZCoordinate to);
    IEraseAnim? Hammer(ZCoordinate co, float duration);

    // Pieces coming onto the board. The two-argument ones serve as appear animations of a response.
    IEraseAnim? DropGen(ZEraseElement e);
    IEraseAnim[]? SimpleGen(ZEraseElement e, float delay);
    IEraseAnim[]? CombineTurn(ZEraseElement element, float delay);
    IEraseAnim[]? GenJam(ZEraseElement e, float delay);
    IEraseAnim[]? GenSpreadSand(ZEraseElement e, float delay);
    IEraseAnim[]? GenHoney(ZEraseElement e, float delay);

    // Pieces changing into others: change animations of a response.
    IEraseAnim[]? ModifyWithCfg(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ModifyDirectly(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ModifyBooster(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ModifyColorBox(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ModifyRopeHead(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? PreBoosterSkillReplace(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ShellOpen(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? ShellClose(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? SandLevelDown(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? MagicTurnElement(ZEraseElement oldElement, ZEraseElement newElement, float delay);
    IEraseAnim[]? BonusModeTurnSpecial(ZEraseElement oldElement, ZEraseElement newElement, float delay);

    // Pieces leaving.
    IEraseAnim? NormalErase(ZEraseElement e, float delay, bool isPatternMatch, int combo);
    IEraseAnim? NoEffectErase(ZEraseElement e, bool immediate);
    IEraseAnim[]? EraseWithCfg(ZEraseElement element, float delay);
    IEraseAnim? EraseWithFx(ZEraseElement e, string fxName, string soundName);
    IEraseAnim[]? CollectTargetAndEraseWithFx(ZEraseElement e, ZElementName collect, string collectAnimationName, float eraseDelay);
    IEraseAnim? CoinErase(ZEraseElement e, bool bonusMode);
    IEraseAnim[]? SandErase(ZEraseElement e);
    IEraseAnim? FishCollect(ZEraseElement e, float delay);
    IEraseAnim? AnimalCollect(ZEraseElement e);
    IEraseAnim? WaterCollect(ZEraseElement e);
    IEraseAnim? MouseCollect(ZEraseElement e);
    IEraseAnim? FlySubscript(ZEraseElement e);

    /// <summary>A matched piece flies into the cell where a special piece forms.</summary>
    IEraseAnim[]? CombineToSpecial(ZEraseElement e, ZCoordinate to, int index);

    /// <summary>The piece that stands where the special piece forms.</summary>
    IEraseAnim[]? CombineErase(ZEraseElement element, int index, int combo);

    // Obstacles.
    IEraseAnim[]? NestErase(ZEraseDishElement e, float delay);
    IEraseAnim[]? RainBowErase(ZEraseElement e, int eraseColor, bool erase);
    IEraseAnim? EraseStrawberry(ZEraseGadflyElement e);
    IEraseAnim? GadflyDeath(ZEraseGadflyElement e);
    IEraseAnim? RopeErase(ZEraseRopeElement e, int ropeIndex, bool erase, float delay);
    IEraseAnim[]? SpreadSandJarErase(ZEraseElement e, List<ZCoordinate>? cos);
    IEraseAnim[]? HoneyJarErase(ZEraseElement e, List<ZCoordinate>? cos);
    IEraseAnim? Iceberg(ZEraseElement e, ZCoordinate co);
    IEraseAnim? FlapActive(ZEraseElement e, bool active);
    IEraseAnim? MouseHoleRefresh(ZEraseElement e);
    IEraseAnim? SyncMouseHoleState(ZEraseElement e, bool force);
    IEraseAnim? IncreaseEnergy(ZEraseElement e, float delay);

    // Special pieces going off. The ends of a line may lie outside the board.
    IEraseAnim[]? LineHErase(ZEraseElement e, ZCoordinate leftEnd, ZCoordinate rightEnd, int color, bool removeView, bool hasBomb, string fxName);
    IEraseAnim[]? LineVErase(ZEraseElement e, ZCoordinate upEnd, ZCoordinate downEnd, int color, bool removeView, bool hasBomb, string fxName);
    IEraseAnim[]? BombErase(ZEraseElement e, List<ZCoordinate> cos, bool isBombImprove);
    IEraseAnim[]? ColorBombErase(ZEraseElement e, List<ZCoordinate> cos);
    IEraseAnim? SmallCrossErase(ZEraseElement e);
    IEraseAnim? FlyPlane(ZEraseElement e, string flyFxName, float duration, ZCoordinate target, ZEraseFlow bundle);

    /// <summary>Rays to the targets; their delays, flight times and the duration of the whole are ticks.</summary>
    IEraseAnim[]? MagicErase(ZEraseElement center, ZEraseElement magic, ZCoordinate[]? targets, uint[]? delayTimes, uint[]? rayTimes, uint duration, int color, string? turnMsg);

    // Two special pieces combined.
    IEraseAnim[]? LineCross(ZEraseElement ef, ZEraseElement et, ZCoordinate leftEnd, ZCoordinate rightEnd, ZCoordinate upEnd, ZCoordinate downEnd);

    /// <summary>Rows 0 and 1 of <paramref name="edges"/>: left and right ends of three rows; 2 and 3: lower and upper ends of three columns.</summary>
    IEraseAnim[]? ThreeLineErase(ZEraseElement center, ZEraseElement other, int[,] edges);
    IEraseAnim[]? SuperBombErase(ZEraseElement center, ZEraseElement another, List<ZCoordinate> cos, bool isBombImproved);
    IEraseAnim[]? FullScreenErase(ZEraseElement from, ZEraseElement to);
    IEraseAnim? Square3x3Erase(ZEraseElement e);

    // The whole board.
    IEraseAnim? Shuffle(ZEraseElement e);
    IEraseAnim? ShuffleFx();

    // Flights that the rules do wait for.

    /// <summary>One spade of the energy item flies to the cell; <paramref name="duration"/>: its flight.</summary>
    IEraseAnim? EnergySpade(ZEraseFlow bundle, ZCoordinate co, out float duration);

    /// <summary>A collectable flies to the cell; <paramref name="delay"/>: its flight in ticks.</summary>
    IEraseAnim? CollectionGen(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay);

    /// <summary>A gift flies to the cell; <paramref name="delay"/>: its flight in ticks.</summary>
    IEraseAnim? GiftBox(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay);

    /// <summary>
    /// The bubble machine is hit. With targets it sends a bubble to each (one may be missing), and
    /// <paramref name="delay"/> gives each bubble's flight; without targets it is none.
    /// </summary>
    IEraseAnim? BubbleMachineErase(ZEraseElement e, ZEraseMap map, ZEraseElement?[]? bubbleTargets, out float[]? delay);
}
