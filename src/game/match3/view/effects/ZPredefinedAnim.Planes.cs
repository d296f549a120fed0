namespace ZMatch3;

// Planes: those of a square piece, and the big one of the power meter.
public sealed partial class ZPredefinedAnim
{
    // A plane lands a little before the rules strike.
    private const float PLANE_LEAD = 0.12f;

    // What the rules add to the flight of the big one.
    private const float SPADE_LEAD = 0.32f;

    // Side by side in a flock, and how far apart.
    private const int FLOCK = 7;
    private const float FLOCK_GAP = 20;

    private const float PLANE_HEADING = 52, SPADE_HEADING = 58.56f;

    // On the HUD its picture is 104 wide; the one that flies has 128, drawn 1.05 times as large.
    private const float HUD_PLANE = 104 / (128 * 1.05f);

    /// <summary>Marks where something will strike, until it does: the whole block of what lies on top there.</summary>
    public void PlayLockElementEffect(ZCoordinate co, float duration)
    {
        var top = _eraseMap?.GetTopElement(co);
        var origin = top?.coordinate ?? co;
        var size = top is null ? 1 : Math.Max(top.width, top.height);
        FxWithDuration("FX_tishi", origin, duration, 0, fx =>
        {
            fx.Node.LocalPosition = new(Board.Coordinate2Pos(origin, size, size), 0);
            fx.Node.LocalScale = new(size, size, 1);
        });
    }

    /// <summary>A square piece sends a plane, which strikes after <paramref name="duration"/>.</summary>
    public IEraseAnim? FlyPlane(ZEraseElement e, string flyFxName, float duration, ZCoordinate target, ZEraseFlow bundle)
    {
        if (_isEmptyAnim || target == ZCoordinate.invalid)
            return null;
        var from = new Vector3(e.coordinate.ToMapPosition(), 0);
        var victim = _eraseMap?.GetTopElement(target);
        var to = new Vector3(victim is null ? target.ToMapPosition() : Board.Coordinate2Pos(victim.coordinate, victim.width, victim.height), 0);
        var flyTime = duration - PLANE_LEAD;
        return Anim(Steps(() =>
        {
            PlayLockElementEffect(target, flyTime);
            PlayAudio("m3_plane_fly");
            FxWithDuration(flyFxName, e.coordinate, flyTime, 0, fx =>
            {
                var plane = fx.Get<ZErasePlaneElement>()!;
                plane.PlayLaunch();
                plane.SetShadow(flyTime);
                Fly(fx, plane, ZPlaneWay.Find(from, to, PLANE_HEADING, to.X < from.X), flyTime, false, target);
            }, _ => Hit("fx_shizi_baozha", fx => fx.Node.LocalPosition = to, victim, target));
        }));
    }

    /// <summary>The plane of the full power meter flies to a cell.</summary>
    /// <param name="duration">Seconds until it strikes.</param>
    public IEraseAnim? EnergySpade(ZEraseFlow bundle, ZCoordinate co, out float duration)
    {
        duration = 0;
        if (_isEmptyAnim)
            return null;
        var victim = _eraseMap?.GetTopElement(co);
        var to = victim is null ? Board.Coordinate2WordPos(co) : Board.Coordinate2WordPos(victim.coordinate, victim.width, victim.height);
        var from = _gameUI.Exists() ? _gameUI.plane.Node.Position with { Z = to.Z } : to;
        var flyTime = Math.Clamp(Vector3.Distance(from, to) / 800, 1.5f, 2);
        var prepareTime = _gameUI.Exists() ? _gameUI.POWER_PREPARE_TIME : 0;
        duration = flyTime + prepareTime + SPADE_LEAD;
        flyTime += SPADE_LEAD - PLANE_LEAD;
        return Anim(Steps(() =>
        {
            PlayLockElementEffect(co, prepareTime + flyTime);
            PlayAudio("m3_plane_start");
            if (_gameUI.Exists())
                _gameUI.PowerPrepare();
            FxWithDuration("fx_energy_rocket", co, flyTime, prepareTime, fx =>
            {
                PlayAudio("m3_plane_fly");
                Put(fx, from);
                // As large as on the HUD; it takes the board's size on its way.
                if (_gameUI.Exists())
                    fx.Node.LocalScale = new(HUD_PLANE * _gameUI.plane.Node.Scale.X / fx.Node.Scale.X);
                fx.Node.ScaleTo(Vector3.One, flyTime);
                var plane = fx.Get<ZErasePlaneElement>()!;
                plane.SetShadow(flyTime);
                Fly(fx, plane, ZPlaneWay.Find(from, to, SPADE_HEADING, true), flyTime, true, co);
            }, _ =>
            {
                if (_gameUI.Exists())
                    _gameUI.PowerEnd();
                Hit("fx_tihuan_baozha", fx => Put(fx, to), victim, co);
            });
        }));
    }

    // The plane looks where it flies. Several that leave together share most of their way: each keeps a little aside of it.
    private static void Fly(SceneObject fx, ZErasePlaneElement plane, List<Vector3> way, float flyTime, bool world, ZCoordinate target)
    {
        var last = fx.Node.Position;
        var aside = ((target.x * 2 + target.y) % FLOCK - FLOCK / 2) * FLOCK_GAP;
        var begun = Clock.Time;
        Turn(plane, Vector3.Normalize(way[1] - way[0]));
        fx.Node.Follow(way, flyTime, false, world).Eased(Ease.InSine).OnStep(() =>
        {
            var step = fx.Node.Position - last;
            if (step.LengthSquared() < 0.01f)
                return;
            last = fx.Node.Position;
            step = Vector3.Normalize(step);
            Turn(plane, step);
            var passed = Math.Min(1, (float)(Clock.Time - begun) / flyTime);
            plane.main.LocalPosition = new Vector3(-step.Y, step.X, 0) * (aside * 2 * MathF.Sqrt(passed * (1 - passed)));
        });
    }

    private static void Turn(ZErasePlaneElement plane, Vector3 direction)
    {
        plane.main.Right = new(direction.X, direction.Y);
        plane.shadow.LocalAngle = plane.main.LocalAngle;
    }

    private void Hit(string fxName, Action<SceneObject> place, ZEraseElement? victim, ZCoordinate co)
    {
        PlayAudio("m3_target_hit");
        FxWithDuration(fxName, co, 2, 0, place);
        if (victim is not null)
            FlashElementGround(victim, 0);
        else
            FlashCellGround(co, 0);
    }
}
