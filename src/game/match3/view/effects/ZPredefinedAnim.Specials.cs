/*
 * Builds the animations for bombs and squares as step sequences, most of them wrapped for the
 * animation player to run. BombErase and ColorBombErase only pick an effect name and share
 * Explode; SuperBombErase, SmallCrossErase and Square3x3Erase put together their own steps. While
 * effects are off, each public method answers null and shows nothing. The cell lists only decide
 * which floor cells light up here; the model is not changed.
 */
namespace ZMatch3;

// Bombs and squares: what goes off around a cell.
public sealed partial class ZPredefinedAnim
{
    // Seconds until the light of a blast flares up, which then falls on pieces that burst.
    private const float BLAST_LIGHT = 0.19f;

    // The floor lights up under a blast as it spreads.
    private void FlashRings(ZCoordinate center, List<ZCoordinate> cos, float delay, bool round)
    {
        // Timing counts in segments; times SecPerSeg gives the seconds the light needs for one
        // cell of distance.
        var gap = Timing.BOMB_ERASE_GAP_SEG * Timing.SecPerSeg;
        FlashCellGround(center, delay);
        foreach (var co in cos)
        {
            // The centre has already been lit above, so a list that contains it does not light it
            // twice.
            if (co == center)
                continue;
            var (x, y) = (Math.Abs(co.x - center.x), Math.Abs(co.y - center.y));
            // For a cell 3 across and 4 up, the round form waits 5 gaps (a circle), the other 4
            // gaps (a square ring, diagonals as quick as straight lines).
            FlashCellGround(co, delay + gap * (round ? MathF.Sqrt(x * x + y * y) : Math.Max(x, y)));
        }
    }

    private void PushAroundBomb(ZCoordinate co, float delay) =>
        BombAreaPush(co, Timing.PUSH_BOMB_AREA, Timing.PUSH_BOMB_FORCE, Timing.PUSH_BOMB_SPEED, delay);

    /// <summary>
    /// Callers choose fxName; ColorBombErase clamps the colour to 1 to 6, so 0 takes the effect of
    /// 1 and 8 that of 6.
    /// </summary>
    private IEraseAnim[] Explode(ZEraseElement e, List<ZCoordinate> cos, string fxName)
    {
        var delay = Timing.BOMB_ERASE_DELAY * Timing.SecPerSeg;
        var steps = Steps(() =>
        {
            // Runs as a sequence of its own, so this wait does not lengthen the answered
            // animation.
            DoTweenDelay(() => PlayAudio("m3_bomb"), BLAST_LIGHT);
            FxWithDuration(fxName, e.coordinate, 2);
            PushAroundBomb(e.coordinate, delay);
            FlashRings(e.coordinate, cos, delay, false);
        });
        AppendCommonErase(e, steps);
        return Anims(steps);
    }

    /// <param name="cos">The cells of the blast.</param>
    public IEraseAnim[]? BombErase(ZEraseElement? e, List<ZCoordinate> cos, bool isBombImprove) =>
        _isEmptyAnim || e is null ? null : Explode(e, cos, isBombImprove ? "FX_baozha_improve" : "Fx_baozha");

    /// <summary>The energy bomb has its last charge.</summary>
    public IEraseAnim[]? ColorBombErase(ZEraseElement? e, List<ZCoordinate> cos) =>
        _isEmptyAnim || e is null ? null : Explode(e, cos, $"FX_baozha_color_{Math.Clamp(e.color, 1, 6)}");

    /// <summary>Two bombs in one.</summary>
    public IEraseAnim[]? SuperBombErase(ZEraseElement center, ZEraseElement another, List<ZCoordinate> cos, bool isBombImproved) =>
        _isEmptyAnim ? null : Anims(Steps(() =>
        {
            // Both views go before the effect starts, since these steps have no common erase to do
            // it.
            ReleaseElementView(center);
            ReleaseElementView(another);
            FxWithDuration("FX_baozha_C", center.coordinate, 4);
            BombAreaPush(center.coordinate, Timing.PUSH_DOUBLE_BOMB_AREA, Timing.PUSH_BOMB_FORCE, Timing.PUSH_BOMB_SPEED, Timing.PUSH_DOUBLE_BOMB_WAIT);
            FlashRings(center.coordinate, cos, Timing.BOMB_ERASE_SUPER_BOMB_DELAY * Timing.SecPerSeg, true);
        }).Wait(0.4f).Call(() => PlayAudio("m3_bomb")));

    /// <summary>A square clears the cells beside it, while its planes take off.</summary>
    public IEraseAnim? SmallCrossErase(ZEraseElement e) => _isEmptyAnim ? null : Anim(Steps(() =>
    {
        PlayAudio("m3_rocket_launch");
        FxWithDuration("fx_shizi_A", e.coordinate, 4);
    }).Wait(Timing.Square_Plane_Launch_Wait).Call(() =>
    {
        FlashCellGround(e.coordinate, 0);
        foreach (var direction in squareWays)
        {
            var next = e.coordinate + direction;
            FlashCellGround(next, 0);
            // The push falls two cells from the square, just beyond the lit neighbour, and points
            // outwards.
            PushCell(next + direction, 2 * Timing.PUSH_SQUARE_FORCE * ZEraseDefine.DirectionToVec(direction), 0);
        }
    }));

    private static readonly ZDirection[] squareWays = [ZDirection.LEFT, ZDirection.TOP, ZDirection.RIGHT, ZDirection.BOTTOM];

    /// <summary>Two squares in one.</summary>
    public IEraseAnim? Square3x3Erase(ZEraseElement e) => _isEmptyAnim ? null : Anim(Steps(() =>
    {
        PlayAudio("m3_rocket_launch");
        FxWithDuration("fx_shizi_C", e.coordinate, 4);
        BombAreaPush(e.coordinate, Timing.PUSH_3x3SQUARE_AREA, Timing.PUSH_3x3SQUARE_FORCE, Timing.PUSH_BOMB_SPEED, 0);
        for (var x = -1; x <= 1; x++)
        {
            // Nine cells with the centre, all lit at once rather than ring by ring.
            for (var y = -1; y <= 1; y++)
                FlashCellGround(new(e.coordinate.x + x, e.coordinate.y + y), 0);
        }
    }));
}
