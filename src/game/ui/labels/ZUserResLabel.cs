namespace Orvane;

/// <summary>
/// A counter that follows the player's record. While a reward is on its way it holds the old number; when the reward
/// has landed it counts up to the new one.
/// </summary>
public abstract class ZUserResLabel : ZUserResourceTarget
{
    // No count is this low, so the first value is always drawn.
    private const long Nothing = -111111111;

    // The screen has opened by then.
    private const float CatchUpAfter = 1;

    // What the player saw last, by type: what was earned since is counted up in front of him.
    private static readonly PerRun<Dictionary<ZUserData.ItemType, long>> _seen = new(static () => []);

    private bool _syncPause;
    private long? _initValue;
    private ILabelUpdateAnim? _anim;
    private long _currentDisplayCount = Nothing;
    // What the record says, also while the old number is still shown.
    private long _newest;

    /// <summary>A value is being held back.</summary>
    public bool SyncWaiting { get; private set; }

    protected Label? Text { get; private set; }

    public virtual ZUserData.ItemType GetItemType() => 0;

    /// <summary>What was earned out of sight is worth a moment. Energy comes by itself.</summary>
    protected virtual bool countsUp => true;

    /// <summary>Listens to the property that this counter shows; the present value comes at once.</summary>
    protected abstract void ListenToValue();

    protected override void OnStart()
    {
        Text = Object.Get<Label>();
        if (Text is null)
            return;
        Init();
        ListenToValue();
        if (_initValue is { } value)
            Sync(Text, value, null);
    }

    public void Init()
    {
        _syncPause = false;
        _currentDisplayCount = Nothing;
        GetEventComp().Listen<UserResSyncPause>(e =>
        {
            if (e.type == GetItemType())
                OnSyncPause();
        });
        GetEventComp().Listen<UserResSyncAnim>(e =>
        {
            if (e.type == GetItemType())
                OnSyncAnim(e);
        });
    }

    /// <summary>A number to start from, instead of the record's.</summary>
    public void SetInitValue(long value) => _initValue = value;

    /// <summary>A new value; the format has one placeholder, or is none for the plain number.</summary>
    public void Sync(Label text, long count, string? formatString)
    {
        if (_syncPause)
        {
            _syncPause = false;
            return;
        }
        SyncWaiting = false;
        _newest = count;
        if (_currentDisplayCount == Nothing && countsUp && _seen.Value.TryGetValue(GetItemType(), out var last) && last < count)
        {
            StartRoutine(CountUp(text, last, formatString));
            return;
        }
        _seen.Value[GetItemType()] = count;
        if (count != _currentDisplayCount)
        {
            var old = _currentDisplayCount;
            _currentDisplayCount = count;
            // The number may still be on its way to the last value, and would end there.
            Tween.KillTarget(text);
            if (_anim is not null)
                _anim.Run(this, text, old, count, formatString);
            else
                text.Text = LabelUpdateAnimCommon.Text(count, formatString);
        }
        _anim = null;
    }

    /// <summary>Holds the old number until the player has had it before him for a moment.</summary>
    private IEnumerator<Wait> CountUp(Label text, long last, string? formatString)
    {
        _currentDisplayCount = last;
        text.Text = LabelUpdateAnimCommon.Text(last, formatString);
        for (var time = 0f; time < CatchUpAfter; time += Clock.Delta)
        {
            yield return Wait.Frame;
            if (Object.Above<ZGameDialogBase>() is { } dialog && ZUIManager.Instance.IsCovered(dialog))
                time = 0;
        }
        // Something else may have shown the new number meanwhile, or what was earned is spent again.
        if (_currentDisplayCount != last || _newest == last)
            yield break;
        _anim = new LabelUpdateAnimCommon();
        Sync(text, _newest, formatString);
        PlayAddEffect(GetFlyTarget().Node.Position);
        GetEventComp().Send(PlayAudio.Create("ui_coin"));
    }

    public virtual void OnSyncAnim(UserResSyncAnim e)
    {
        _anim = e.animInfo;
        if (e.notify)
            GetEventComp().Send(UserResNotify.Create(GetItemType()));
    }

    public virtual void OnSyncPause()
    {
        _syncPause = true;
        SyncWaiting = true;
    }

    /// <summary>The number begins to count.</summary>
    public virtual void OnRunLabelSyncAnim() { }
}
