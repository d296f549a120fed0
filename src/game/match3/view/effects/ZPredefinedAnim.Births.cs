namespace ZMatch3;

// A pattern melts into a special piece; in the bonus time plain pieces turn into special ones.
public sealed partial class ZPredefinedAnim
{
    // From piece to piece of a pattern.
    private const float PIECE_INTERVAL = 0.075f;
    private const string TRAIL = "FX_jiesuan_tuowei", BURST = "fx_tihuan_baozha";

    /// <summary>A piece slides into the cell where the special piece forms.</summary>
    /// <param name="index">Its place in the pattern.</param>
    public IEraseAnim[]? CombineToSpecial(ZEraseElement? e, ZCoordinate to, int index)
    {
        if (_isEmptyAnim || e is null)
            return null;
        ZTweenAnim? slide = null, squash = null;
        if (e.elementView is { } view)
        {
            var time = Timing.Combine_Special_Seg * Timing.SecPerSeg - 0.05f;
            slide = Anim(Steps().Wait(0.06f).Call(() =>
            {
                PlayAudio("m3_combine");
                FlashCellGround(e.coordinate, 0);
            }).Append(view.Slide(to.ToMapPosition(), time).Eased(Ease.InSine)).Call(() => ReleaseElementView(e)));
            squash = Anim(Squash(view, e.coordinate, to, time));
        }
        return Existing(slide, squash, Worth(e, index));
    }

    // Long in the direction of its way, then flat against the middle.
    private Sequence Squash(ZEraseElementView view, ZCoordinate from, ZCoordinate to, float time)
    {
        if (from.x != to.x && from.y != to.y)
            return Steps().Append(view.Grow(new(0.7f, 0.7f, 1), time - 0.1f));
        var upright = from.x == to.x;
        return Steps()
            .Append(view.Grow(upright ? new(0.8f, 1.1f, 1) : new(1.1f, 0.8f, 1), 0.06f)).Wait(0.1f)
            .Append(view.Grow(upright ? new(0.8f, 0.5f, 1) : new(0.5f, 0.8f, 1), time - 0.16f));
    }

    // What a piece of the pattern brings: a flight to its counter, or its score.
    private IEraseAnim? Worth(ZEraseElement e, int index)
    {
        var delay = index * PIECE_INTERVAL;
        return NeedFlyTarget(e.name) ? FlyToTarget(e, false, Vector3.Zero, 0, delay)
            : Collected(e, "collect_normal", false, delay) ? null
            : ShowScoreHUD(e.coordinate, ScoreOf(e.name), delay);
    }

    private static IEraseAnim[] Existing(params ReadOnlySpan<IEraseAnim?> anims)
    {
        var count = 0;
        foreach (var anim in anims)
            count += anim is not null ? 1 : 0;
        var existing = new IEraseAnim[count];
        foreach (var anim in anims)
        {
            if (anim is not null)
                existing[^count--] = anim;
        }
        return existing;
    }

    /// <summary>The piece in whose cell the special piece forms. Its match sounds like every other of the run.</summary>
    public IEraseAnim[]? CombineErase(ZEraseElement? element, int index, int combo)
    {
        if (_isEmptyAnim || element is null)
            return null;
        PlayMatch(combo);
        ZTweenAnim? shrink = null;
        if (element.elementView is { } view)
        {
            shrink = Anim(Steps(() => FlashCellGround(element.coordinate, 0))
                .Wait(0.15f).Append(view.Grow(Vector3.Zero, 0.15f)).Call(() => ReleaseElementView(element)));
        }
        return Existing(shrink, Worth(element, index));
    }

    /// <summary>The special piece itself. Its clip lets it grow.</summary>
    public IEraseAnim[]? CombineTurn(ZEraseElement element, float delay)
    {
        if (CreateElementView(element) is not { } view)
            return null;
        var use = view.use;
        view.anchor.LocalScale = new(0, 0, 1);
        return Anims(Steps().Wait(0.1f).Call(() =>
        {
            if (!use.IsOver)
                FxWithDuration("fx_ronghe_A", element.coordinate, 2, 0, null, null, view.Node);
        }).Wait(0.05f).Call(() =>
        {
            if (!use.IsOver)
                view.PlayAnimation("HeCheng_anima", 0);
        }));
    }

    /// <summary>A move that was left over flies from the HUD to a piece and turns it into a special one.</summary>
    public IEraseAnim[]? BonusModeTurnSpecial(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        var end = new Vector3(newElement.coordinate.ToMapPosition(), 0);
        var start = _gameUI.Exists() ? Board.World2Local(_gameUI.GetMoveOrTimePosition()) with { Z = 0 } : end;
        var bend = new Vector3((start.X + end.X) * 0.5f, start.Y + (end.Y - start.Y) * 0.7f, 0);
        var time = Math.Min(1, Vector3.Distance(start, end) / 1200);
        return Anims(Steps().Wait(delay).Call(() =>
        {
            PlayAudio("m3_steps_turn_booster");
            FxWithDuration(TRAIL, newElement.coordinate, time + 5, 0, fx =>
            {
                fx.Node.LocalPosition = start;
                fx.Node.Follow([bend, end], time, true, false).OnDone(() => LetFade(fx));
            });
        }).Wait(time).Call(() =>
        {
            PlayAudio("m3_booster_replace");
            FxWithDuration(BURST, newElement.coordinate, 2);
            ReplaceView(oldElement, newElement);
        }));
    }

    /// <summary>A piece turns into a special one that goes off next.</summary>
    public IEraseAnim[]? MagicTurnElement(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        PlayAudio("m3_booster_replace");
        if (ReplaceView(oldElement, newElement) is not { } view)
            return null;
        view.PlayAnimation("Normal_rock", 0);
        view.ShowOutLine();
        return null;
    }
}
