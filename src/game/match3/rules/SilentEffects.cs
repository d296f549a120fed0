/*
 * Stands in for a view by implementing the whole of IEraseEffects without reading or changing any
 * piece, list or map it is given. Calls that only show something do nothing or answer null, which
 * ZAnimationPlayer.AddAnim skips, so no animation is queued for them. The four calls with an out
 * argument matter more, because the rules wait for the times these give out: here they are zero,
 * or null for a bubble machine without targets. No call depends on an earlier one, so they may
 * come in any order.
 */
namespace ZMatch3;

/// <summary>Effects for a board that nobody watches: shows nothing, and every flight takes no time.</summary>
public sealed class SilentEffects : IEraseEffects
{
    /// <summary>
    /// One object can serve every board, even with games running on several threads, because the
    /// class has no instance fields. Adding a mutable field would end that and call for one object
    /// per thread, as ZRulesPerThread does for the rules' own state.
    /// </summary>
    public static readonly SilentEffects Instance = new();

    /// <summary>
    /// Constant, so a caller may ask once or at every fall and get the same answer.
    /// </summary>
    public bool isEmptyAnim => true;

    public void ShowTapEffect(ZCoordinate co, bool canSwap) { }
    public void HideTapEffect() { }
    /// <summary>
    /// Null means that there is nothing to play, not that the swap was refused; the rules must take
    /// the outcome of a move from the board.
    /// </summary>
    public IEraseAnim? Swap(ZEraseElement e, bool isFrom, bool checkEnd) => null;
    public void SwapEffect(ZEraseElement e, bool horizontal) { }
    public IEraseAnim? SpecialSwapEffect(ZCoordinate from, ZCoordinate to) => null;
    public IEraseAnim? Hammer(ZCoordinate co, float duration) => null;
    public IEraseAnim? DropGen(ZEraseElement e) => null;
    /// <summary>
    /// For the calls that answer an array, null stands for "none" and saves creating an empty one.
    /// AddAnim accepts it, but code that walks the result itself has to check for null first.
    /// </summary>
    public IEraseAnim[]? SimpleGen(ZEraseElement e, float delay) => null;
    public IEraseAnim[]? CombineTurn(ZEraseElement element, float delay) => null;
    public IEraseAnim[]? GenJam(ZEraseElement e, float delay) => null;
    public IEraseAnim[]? GenSpreadSand(ZEraseElement e, float delay) => null;
    public IEraseAnim[]? GenHoney(ZEraseElement e, float delay) => null;
    public IEraseAnim[]? ModifyWithCfg(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ModifyDirectly(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ModifyBooster(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ModifyColorBox(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ModifyRopeHead(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? PreBoosterSkillReplace(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ShellOpen(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? ShellClose(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? SandLevelDown(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? MagicTurnElement(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim[]? BonusModeTurnSpecial(ZEraseElement oldElement, ZEraseElement newElement, float delay) => null;
    public IEraseAnim? NormalErase(ZEraseElement e, float delay, bool isPatternMatch, int combo) => null;
    public IEraseAnim? NoEffectErase(ZEraseElement e, bool immediate) => null;
    public IEraseAnim[]? EraseWithCfg(ZEraseElement element, float delay) => null;
    public IEraseAnim? EraseWithFx(ZEraseElement e, string fxName, string soundName) => null;
    public IEraseAnim[]? CollectTargetAndEraseWithFx(ZEraseElement e, ZElementName collect, string collectAnimationName, float eraseDelay) => null;
    public IEraseAnim? CoinErase(ZEraseElement e, bool bonusMode) => null;
    public IEraseAnim[]? SandErase(ZEraseElement e) => null;
    public IEraseAnim? FishCollect(ZEraseElement e, float delay) => null;
    public IEraseAnim? AnimalCollect(ZEraseElement e) => null;
    public IEraseAnim? WaterCollect(ZEraseElement e) => null;
    public IEraseAnim? MouseCollect(ZEraseElement e) => null;
    public IEraseAnim? FlySubscript(ZEraseElement e) => null;
    public IEraseAnim[]? CombineToSpecial(ZEraseElement e, ZCoordinate to, int index) => null;
    public IEraseAnim[]? CombineErase(ZEraseElement element, int index, int combo) => null;
    public IEraseAnim[]? NestErase(ZEraseDishElement e, float delay) => null;
    public IEraseAnim[]? RainBowErase(ZEraseElement e, int eraseColor, bool erase) => null;
    public IEraseAnim? EraseStrawberry(ZEraseGadflyElement e) => null;
    public IEraseAnim? GadflyDeath(ZEraseGadflyElement e) => null;
    public IEraseAnim? RopeErase(ZEraseRopeElement e, int ropeIndex, bool erase, float delay) => null;
    public IEraseAnim[]? SpreadSandJarErase(ZEraseElement e, List<ZCoordinate>? cos) => null;
    public IEraseAnim[]? HoneyJarErase(ZEraseElement e, List<ZCoordinate>? cos) => null;
    public IEraseAnim? Iceberg(ZEraseElement e, ZCoordinate co) => null;
    public IEraseAnim? FlapActive(ZEraseElement e, bool active) => null;
    public IEraseAnim? MouseHoleRefresh(ZEraseElement e) => null;
    public IEraseAnim? SyncMouseHoleState(ZEraseElement e, bool force) => null;
    public IEraseAnim? IncreaseEnergy(ZEraseElement e, float delay) => null;
    public IEraseAnim[]? LineHErase(ZEraseElement e, ZCoordinate leftEnd, ZCoordinate rightEnd, int color, bool removeView, bool hasBomb, string fxName) => null;
    public IEraseAnim[]? LineVErase(ZEraseElement e, ZCoordinate upEnd, ZCoordinate downEnd, int color, bool removeView, bool hasBomb, string fxName) => null;
    public IEraseAnim[]? BombErase(ZEraseElement e, List<ZCoordinate> cos, bool isBombImprove) => null;
    public IEraseAnim[]? ColorBombErase(ZEraseElement e, List<ZCoordinate> cos) => null;
    public IEraseAnim? SmallCrossErase(ZEraseElement e) => null;
    /// <summary>
    /// The duration is an argument here, not an answer: a null animation does not shorten the
    /// flight time that the caller has chosen.
    /// </summary>
    public IEraseAnim? FlyPlane(ZEraseElement e, string flyFxName, float duration, ZCoordinate target, ZEraseFlow bundle) => null;
    /// <summary>
    /// The delay and ray times are likewise the caller's own, in ticks, and are left as they came.
    /// </summary>
    public IEraseAnim[]? MagicErase(ZEraseElement center, ZEraseElement magic, ZCoordinate[]? targets, uint[]? delayTimes, uint[]? rayTimes, uint duration, int color, string? turnMsg) => null;
    public IEraseAnim[]? LineCross(ZEraseElement ef, ZEraseElement et, ZCoordinate leftEnd, ZCoordinate rightEnd, ZCoordinate upEnd, ZCoordinate downEnd) => null;
    public IEraseAnim[]? ThreeLineErase(ZEraseElement center, ZEraseElement other, int[,] edges) => null;
    public IEraseAnim[]? SuperBombErase(ZEraseElement center, ZEraseElement another, List<ZCoordinate> cos, bool isBombImproved) => null;
    public IEraseAnim[]? FullScreenErase(ZEraseElement from, ZEraseElement to) => null;
    public IEraseAnim? Square3x3Erase(ZEraseElement e) => null;
    public IEraseAnim? Shuffle(ZEraseElement e) => null;
    public IEraseAnim? ShuffleFx() => null;

    /// <summary>
    /// The time is in seconds here, but in ticks for CollectionGen and GiftBox. Zero means the same
    /// in both units, which a non-zero value would not.
    /// </summary>
    public IEraseAnim? EnergySpade(ZEraseFlow bundle, ZCoordinate co, out float duration)
    {
        duration = 0;
        return null;
    }

    public IEraseAnim? CollectionGen(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay)
    {
        delay = 0;
        return null;
    }

    public IEraseAnim? GiftBox(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay)
    {
        delay = 0;
        return null;
    }

    public IEraseAnim? BubbleMachineErase(ZEraseElement e, ZEraseMap map, ZEraseElement?[]? bubbleTargets, out float[]? delay)
    {
        // Each target gets its own slot, a missing one too, so that index i means the same bubble
        // in both arrays. Three targets with the second null give { 0, 0, 0 }, since new float
        // arrays start at zero; an empty array gives an empty one, and only null gives null. The
        // array is new at each call, so callers do not share it through Instance.
        delay = bubbleTargets is null ? null : new float[bubbleTargets.Length];
        return null;
    }
}
