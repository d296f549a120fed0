namespace ZMatch3;

// The colour piece sends a ray to each piece of a colour.
public sealed partial class ZPredefinedAnim
{
    // By colour number, 1 first.
    private static readonly string[] rayNames =
        ["FX_ts_tuowei_lan", "FX_ts_tuowei_huang", "FX_ts_tuowei_bai", "FX_ts_tuowei_lv", "FX_ts_tuowei_hong", "FX_ts_tuowei_zi"];

    private const float SPIN = -2520, SWELL = 1.16f, SWELL_TIME = 0.5f, GLOW_REST = 0.5f;

    /// <param name="center">Where the rays start.</param>
    /// <param name="magic">The colour piece; it vanishes at the end.</param>
    /// <param name="delayTimes">Ticks until each ray leaves.</param>
    /// <param name="rayTimes">Ticks that each ray flies.</param>
    /// <param name="duration">Ticks of the whole.</param>
    /// <param name="turnMsg">What turns the targets into something else, if anything does.</param>
    public IEraseAnim[]? MagicErase(ZEraseElement center, ZEraseElement magic, ZCoordinate[]? targets, uint[]? delayTimes, uint[]? rayTimes,
        uint duration, int color, string? turnMsg)
    {
        if (_isEmptyAnim)
            return null;
        if (targets is not { Length: > 0 } || delayTimes is null || rayTimes is null)
        {
            FxWithDuration("FX_ts_E", center.coordinate, 2);
            ReleaseElementView(magic);
            return null;
        }
        var time = duration * Timing.SecPerSeg;
        var steps = Steps(() =>
        {
            Spin(magic, time);
            FxWithDuration("fx_ts_B", center.coordinate, time);
            PlayAudio("m3_magic_erase");
            var rays = new Rays(rayNames[Math.Clamp(color, 1, rayNames.Length) - 1], center.coordinate, time, turnMsg, targets.Length);
            for (var i = 0; i < targets.Length; i++)
                SendRay(rays, targets[i], delayTimes[i] * Timing.SecPerSeg, rayTimes[i] * Timing.SecPerSeg);
        }).Wait(time).Call(() =>
        {
            FxWithDuration("FX_ts_E", magic.coordinate, 2);
            PlayAudio("m_combo_1");
        });
        AppendCommonErase(magic, steps);
        return Anims(steps);
    }

    // Seven turns, faster in the middle, while the piece swells.
    private static void Spin(ZEraseElement magic, float time)
    {
        if (magic.elementView is not { } view)
            return;
        var steps = new Sequence()
            .Append(view.root.TurnBy(SPIN, time).Eased(Ease.InOutSine))
            .Insert(0, view.root.ScaleTo(new(SWELL), SWELL_TIME))
            .Insert(Math.Max(SWELL_TIME, time - SWELL_TIME), view.root.ScaleTo(Vector3.One, SWELL_TIME));
        // The end of the view's use ends it.
        steps.On(view.root);
    }

    // What the rays of one piece share.
    private sealed record Rays(string FxName, ZCoordinate Center, float Time, string? TurnMsg, int Count)
    {
        private int _hits;

        /// <summary>All together climb the scale of the matches once, however many they are.</summary>
        public string NextSound() => eraseSounds[Math.Min(_hits++ * eraseSounds.Length / Count, eraseSounds.Length - 1)];

        /// <summary>No ray has gone astray yet: the hits glow until the piece sets them off.</summary>
        public bool NeedPlayEraseFx { get; set; } = true;
    }

    private void SendRay(Rays rays, ZCoordinate target, float delay, float flyTime)
    {
        var cell = _eraseMap?.GetCell(target);
        var element = _eraseMap?.GetTopElement(target);
        if (!string.IsNullOrEmpty(rays.TurnMsg) && cell?.MsgTarget(rays.TurnMsg, 0) is { } taker
            && ZMsgUtil.GetMsgAction(taker, rays.TurnMsg) == ZEraseDefine.MSG_DEFAULT)
            rays.NeedPlayEraseFx = false;

        FxWithDuration(rays.FxName, rays.Center, flyTime + 1, delay, fx =>
        {
            var flight = fx.Node.DOLocalMove(target.ToMapPosition(), flyTime);
            flight.OnStep(() =>
            {
                if (cell?.piece is not null)
                    return;
                rays.NeedPlayEraseFx = false;
                flight.Kill();
                LetFade(fx);
            });
            flight.OnDone(() =>
            {
                LetFade(fx);
                HitByRay(rays, target, element, rays.Time - delay - flyTime);
            });
        });
    }

    private void HitByRay(Rays rays, ZCoordinate target, ZEraseElement? element, float timeLeft)
    {
        // A piece that turns is heard itself.
        if (string.IsNullOrEmpty(rays.TurnMsg))
            PlayAudio(rays.NextSound());
        if (element is { group: ZElementGroup.NORMAL, elementView: { } view })
        {
            view.PlayAnimation("Normal_rock", 0);
            view.ShowOutLine();
            // Should the piece survive, it must not glow on.
            var use = view.use;
            DoTweenDelay(() =>
            {
                if (!use.IsOver)
                    view.HideOutLine();
            }, timeLeft + GLOW_REST);
        }
        if (!rays.NeedPlayEraseFx)
            return;
        FxWithDuration("FX_ts_A", target, timeLeft);
        FxWithDuration("FX_ts_D", target, 1);
        FlashCellGround(target, timeLeft);
    }
}
