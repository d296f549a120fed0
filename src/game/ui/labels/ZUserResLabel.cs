namespace Orvane;

/// <summary>
/// A counter that follows the player's record. While a reward is on its way it holds the old number; when the reward
/// has landed it counts up to the new one.
/// </summary>
public abstract class ZUserResLabel : ZUserResourceTarget
{
    // No count is this low, so the first value is always drawn.
    private const long Nothing = -111111111;

    private bool _syncPause;
    private long? _initValue;
    private ILabelUpdateAnim? _anim;
    private long _currentDisplayCount = Nothing;

    /// <summary>A value is being held back.</summary>
    public bool SyncWaiting { get; private set; }

    protected Label? Text { get; private set; }

    public virtual ZUserData.ItemType GetItemType() => 0;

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
