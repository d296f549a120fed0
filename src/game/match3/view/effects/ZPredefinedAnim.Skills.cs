namespace ZMatch3;

// What the player's skills bring before the first move, and what a continued level gets.
public sealed partial class ZPredefinedAnim
{
    private const string MORE_MOVES = "Fx_Add_Move_Or_Time", MARKER = "PreBooster";

    // From marker to marker on their ring, and until the first ones fly.
    private const float MARKER_INTERVAL = 0.2f, REPLACE_WAIT = 0.75f, RING = 200;

    // The badge is read before it flies.
    private const float BADGE_WAIT = 0.5833333f, BADGE_FLIGHT = 1;

    // How long a continued level is protected.
    private const float ADD_TIME = 2.2f;

    // The markers on show, by kind, the oldest first.
    private Dictionary<ZElementName, Queue<SceneObject>>? replaceFxDic;

    /// <summary>Shows added moves or seconds, then a marker for each special piece to come.</summary>
    /// <param name="moveOrTime">0 for none.</param>
    /// <param name="replaceCallback">Lets the rules place the special pieces.</param>
    public void PlayPreSkills(int moveOrTime, ZPreBoosterSkill? preBoosterSkill, Action? replaceCallback)
    {
        if (_isEmptyAnim)
        {
            replaceCallback?.Invoke();
            return;
        }
        replaceFxDic = null;
        var steps = Steps();
        var index = 0;
        if (moveOrTime > 0)
        {
            index++;
            steps.Call(() => ShowBadge(Vector3.Zero, 3, _runtimeData?.mode != ZMapMode.TIME, moveOrTime, true)).Wait(MARKER_INTERVAL);
        }
        if (preBoosterSkill is not { replaceDic: { Count: > 0 } cells })
            return;
        preBoosterSkill.replaceDic = [];
        replaceFxDic = [];
        steps.Call(() => DoTweenDelay(() => replaceCallback?.Invoke(), REPLACE_WAIT));
        foreach (var kind in cells.Values)
        {
            var place = CommonUtils.GetCirclePosOffset(index++, RING);
            steps.Call(() => ShowMarker(kind, place)).Wait(MARKER_INTERVAL);
        }
    }

    private void ShowMarker(ZElementName kind, Vector3 place) => FxWithDuration(MARKER, ZCoordinate.zero, 3, 0, fx =>
    {
        Put(fx, place);
        PlayAudio("m3_skill");
        var marker = fx.Get<ZErasePreSkillView>()!;
        marker.Init(kind);
        marker.PlayAnimation("skill_booster_appear");
        if (replaceFxDic is null)
            return;
        if (!replaceFxDic.TryGetValue(kind, out var markers))
            replaceFxDic[kind] = markers = new();
        markers.Enqueue(fx);
    });

    /// <summary>The oldest marker of the kind flies to its cell and becomes the piece.</summary>
    public IEraseAnim[]? PreBoosterSkillReplace(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        var end = Board.Coordinate2WordPos(newElement.coordinate);
        SceneObject? marker = null;
        return Anims(Steps().Wait(delay).Call(() =>
        {
            if (replaceFxDic?.GetValueOrDefault(newElement.name)?.TryDequeue(out marker) != true || !marker.Exists())
                return;
            marker.Node.LocalScale = Vector3.One;
            var start = marker.Node.Position;
            marker.Node.DoBezier(new(start.X, end.Y, end.Z), end, Timing.PRE_BOOSTER_FLY, Space.World);
            marker.Node.ScaleTo(new(0.8333333f, 0.8333333f, 1), Timing.PRE_BOOSTER_FLY);
        }).Wait(Timing.PRE_BOOSTER_FLY + 0.06f).Call(() =>
        {
            // A cell whose marker has not come yet changes all the same.
            if (marker.Exists())
                marker.Active = false;
            PlayAudio("m3_booster_replace");
            ReplaceView(oldElement, newElement)?.PlayAnimation("item_change", 0);
            FxWithDuration("FX_liansheng_appear", newElement.coordinate, 2);
        }));
    }

    /// <summary>A lost level goes on with more moves or time; answers the seconds during which nobody may act.</summary>
    public float AddMoveOrTime(bool isMove, int moveAdd)
    {
        if (_isEmptyAnim)
            return 0;
        if (_gameUI.Exists())
            ShowBadge(new(500, 0, 0), 2, isMove, moveAdd, false);
        return ADD_TIME;
    }

    // "+5" appears in the middle and flies to the counter.
    private void ShowBadge(Vector3 bend, float time, bool isMove, int count, bool isSkill) => FxWithDuration(MORE_MOVES, ZCoordinate.zero, time, 0, fx =>
    {
        Put(fx, Vector3.Zero);
        if (isSkill)
            PlayAudio("m3_skill");
        fx.Get<ZPreMoveView>()?.Init(isMove, count);
        if (!_gameUI.Exists())
            return;
        var end = _gameUI.GetMoveOrTimePosition() with { Z = 0 };
        var control = isSkill ? new(0, end.Y, 0) : bend;
        StepsOf(fx).Wait(BADGE_WAIT)
            .Append(fx.Node.DoBezier(control, end, BADGE_FLIGHT, Space.World).Eased(isSkill ? Ease.InSine : Ease.OutQuad))
            .Call(() =>
            {
                fx.Active = false;
                if (_gameUI.Exists())
                    _gameUI.PlayMoveOrTime();
            });
    });
}
