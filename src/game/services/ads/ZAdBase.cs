namespace Orvane;

/// <summary>
/// One kind of ad: loads it, shows it and turns the network's answers into events. What the network says on its own
/// threads arrives here on the main thread, in order.
/// </summary>
public abstract class ZAdBase : ZComponentBase, IAdListener
{
    /// <summary>Seconds between two tries to load.</summary>
    public const float RETRY_INTERVAL = 60;

    private IAdService _service = null!;
    private double _lastRequestTime;

    public AdState State { get; private set; }

    /// <summary>The placement at the ad network.</summary>
    protected abstract string Placement { get; }
    /// <summary>For the log and the debug panel.</summary>
    protected abstract string Kind { get; }

    private bool CanLoad => Machine.Online || !_service.NeedsNetwork;

    public void Init(IAdService service)
    {
        var isFirst = State == AdState.NOT_INITED;
        _service = service;
        State = AdState.INITED;
        service.SetListener(this);
        LoadAd();
        if (isFirst)
            CommonUtils.Repeat(Object, 1, UpdateHandle);
    }

    public void LoadAd()
    {
        _lastRequestTime = Clock.Time;
        if (!CanLoad)
        {
            State = AdState.LOADFAILED;
            return;
        }
        State = AdState.LOADING;
        _service.Load(Placement);
    }

    public bool IsAdReady() => _service.IsReady(Placement);

    public bool IsOnScreen => _service.IsOnScreen;

    /// <summary>False when there is none to show.</summary>
    public bool ShowAd()
    {
        if (!IsAdReady())
        {
            if (State == AdState.READY)
                State = AdState.LOADFAILED;
            return false;
        }
        State = AdState.SHOWED;
        _service.Show(Placement);
        return true;
    }

    void IAdListener.OnLoaded() => OnMain("OnAdLoaded", () =>
    {
        State = AdState.READY;
        Loaded();
    });

    void IAdListener.OnLoadFailed(string message) => OnMain("OnAdLoadFailed " + message, () =>
    {
        GetEventComp().Send(DebugSetValue.Create(Kind, "OnAdLoadFailed " + message));
        State = AdState.LOADFAILED;
    });

    void IAdListener.OnOpened() => OnMain("OnAdOpenSuccess", Opened);

    void IAdListener.OnOpenFailed(string message) => OnMain("OnAdOpenFailed", () =>
    {
        Log.Error($"{Kind}: {message}");
        State = AdState.CLOSED;
        OpenFailed();
        LoadAd();
    });

    void IAdListener.OnReward() => OnMain("OnAdReward", Reward);

    void IAdListener.OnClosed() => OnMain("OnAdClose", () =>
    {
        State = AdState.CLOSED;
        Closed();
        LoadAd();
    });

    void IAdListener.OnClicked() => OnMain("OnAdClick", Clicked);

    protected virtual void Loaded() { }
    protected abstract void Opened();
    protected abstract void OpenFailed();
    protected virtual void Reward() { }
    protected abstract void Closed();
    protected abstract void Clicked();

    private void UpdateHandle()
    {
        GetEventComp().Send(DebugSetValue.Create(Kind + " state", State.ToString()));
        // A load that is never answered has failed too.
        if (State is AdState.LOADFAILED or AdState.LOADING && Clock.Time - _lastRequestTime > RETRY_INTERVAL && CanLoad)
            LoadAd();
    }

    private void OnMain(string answer, Action action) => ZMainThreadRunner.CallInMainThread(() =>
    {
        if (Removed)
            return;
        Log.Info($"{Kind} {answer}");
        action();
    });
}
