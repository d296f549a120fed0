namespace ZMatch3;

// Effects that show for a while.
public sealed partial class ZPredefinedAnim
{
    private const string CELL_FLASH = "fx_cell_flash";

    private static readonly Action<SceneObject> flashCell = fx => fx.Get<ZEraseCellFlash>()?.Flash();

    // All that wait or are on show.
    private readonly List<ShownFx> _shownFx = [];

    // Those that are over and wait for another use.
    private readonly Stack<ShownFx> _idleFx = [];

    /// <summary>Shows an effect for a while, on the clock of the animation player. It does not count as running.</summary>
    /// <param name="co">Its cell, unless <paramref name="parent"/> is given: then it stands on that node.</param>
    /// <param name="duration">0 or less shows nothing.</param>
    /// <param name="onBegin">Sets the effect up. It may put it elsewhere; tweens whose target is the effect's node end with it.</param>
    /// <param name="onFinish">Before it goes back to the pool.</param>
    public void FxWithDuration(string fxName, ZCoordinate co, float duration, float delay = 0,
        Action<SceneObject>? onBegin = null, Action<SceneObject>? onFinish = null, Node? parent = null)
    {
        if (duration <= 0 || fxName.Length == 0)
            return;
        var shown = _idleFx.TryPop(out var idle) ? idle : new ShownFx(this);
        shown.Start(fxName, co, duration, Math.Max(0, delay), onBegin, onFinish, parent);
    }

    public void FlashElementGround(ZEraseElement? element, float delay)
    {
        if (element is null)
            return;
        for (var i = 0; i < element.width; i++)
        {
            for (var j = 0; j < element.height; j++)
                FlashCellGround(new(element.coordinate.x + i, element.coordinate.y + j), delay);
        }
    }

    public void FlashCellGround(ZCoordinate co, float delay)
    {
        if (_eraseMap is null || _eraseMap.IsInside(co))
            FxWithDuration(CELL_FLASH, co, 1, delay, flashCell);
    }

    // Effects that stand on a piece go with it: its view will serve another one.
    private void StopFxOn(ZEraseElementView view)
    {
        foreach (var shown in _shownFx)
        {
            if (shown.StandsOn(view))
                shown.Stop();
        }
    }

    // The trail draws in, its head is gone, nothing new is born.
    private static void LetFade(SceneObject fx)
    {
        foreach (var picture in fx.Below<SpriteView>())
            picture.Object.Active = false;
        foreach (var particles in fx.Below<ParticleView>())
            particles.Stop(false);
    }

    // Places an effect in the world.
    private static void Put(SceneObject fx, Vector3 place) => fx.Node.Position = place;

    // Steps that belong to an effect and end when its time is over.
    private static Sequence StepsOf(SceneObject fx)
    {
        var steps = new Sequence();
        steps.On(fx.Node);
        return steps;
    }

    /// <summary>
    /// One effect from its order to its end. Both moments are calls of the animation player, which makes those that
    /// fall due in one frame newest first: so the end may come before the beginning, and then cancels it.
    /// </summary>
    private sealed class ShownFx
    {
        // Made once, since hundreds of effects begin and end in a chain.
        private readonly Action _begin, _end;
        private readonly ZPredefinedAnim _library;
        private string _name = "";
        private ZCoordinate _co;
        private Action<SceneObject>? _onBegin, _onFinish;
        private Node? _parent;
        private SceneObject? _fx;
        private bool _isOver;
        private int _callsLeft;

        public ShownFx(ZPredefinedAnim library)
        {
            _library = library;
            _begin = Begin;
            _end = End;
        }

        public void Start(string name, ZCoordinate co, float duration, float delay,
            Action<SceneObject>? onBegin, Action<SceneObject>? onFinish, Node? parent)
        {
            (_name, _co, _onBegin, _onFinish, _parent) = (name, co, onBegin, onFinish, parent);
            _isOver = false;
            _callsLeft = 2;
            _library._shownFx.Add(this);
            _library.player!.DelayCall(delay, _begin).DelayCall(delay + duration, _end);
        }

        private void Begin()
        {
            if (!_isOver)
                Show();
            Leave();
        }

        private void Show()
        {
            // What it was to stand on may have gone.
            if (_parent is { Object.Removed: true })
                return;
            _fx = ZEraseElementPool.Instance.GetFx(_name, _parent ?? _library.Board.currentMapGrid.effectRoot);
            if (_fx is null)
                return;
            _fx.Node.LocalPosition = _parent is not null ? Vector3.Zero : new(_co.ToMapPosition(), 0);
            _fx.Node.LocalAngle = 0;
            Call(_onBegin);
        }

        private void End()
        {
            if (!_isOver && _fx.Exists())
                Call(_onFinish);
            Stop();
            Leave();
        }

        /// <summary>Takes the effect off at once.</summary>
        public void Stop()
        {
            _isOver = true;
            if (!_fx.Exists())
                return;
            Tween.KillTarget(_fx.Node);
            ZEraseElementPool.Instance.PutFx(_name, _fx);
            _fx = null;
        }

        public bool StandsOn(ZEraseElementView view)
        {
            for (var above = _parent; above is not null; above = above.Parent)
            {
                if (above == view.Node)
                    return true;
            }
            return false;
        }

        private void Leave()
        {
            if (--_callsLeft > 0)
                return;
            _library._shownFx.Remove(this);
            _onBegin = _onFinish = null;
            _parent = null;
            _fx = null;
            _library._idleFx.Push(this);
        }

        // Whatever goes wrong there, the effect must still end.
        private void Call(Action<SceneObject>? callback)
        {
            try
            {
                callback?.Invoke(_fx!);
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }
}
