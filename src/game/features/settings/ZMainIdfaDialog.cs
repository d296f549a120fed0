namespace Orvane;

/// <summary>
/// A dialog about the permission to track. Whoever opened it waits for an answer: it comes once, and any way of leaving
/// without one is a no.
/// </summary>
public abstract class ZIdfaDialogBase : ZGameDialogBase
{
    private Action<bool>? _callBack;

    public void OnNo() => OnClose();

    public override float OnPop(Action? callback)
    {
        TakeCallback()?.Invoke(false);
        return base.OnPop(callback);
    }

    protected void SetCallback(Action<bool>? callback) => _callBack = callback;

    /// <summary>From then on somebody else answers.</summary>
    protected Action<bool>? TakeCallback()
    {
        var callback = _callBack;
        _callBack = null;
        return callback;
    }
}

/// <summary>Tells what the permission is good for, before the system asks for it.</summary>
public sealed class ZMainIdfaDialog : ZIdfaDialogBase
{
    [Authored] public Label title { get; set; } = null!;
    [Authored] public Label desc { get; set; } = null!;

    /// <summary>A picture of a time without ads between levels, and one of ads that suit the player.</summary>
    [Authored] public SceneObject freeAd { get; set; } = null!;
    [Authored] public SceneObject filter { get; set; } = null!;

    /// <param name="entry">The video that is to be watched.</param>
    public void Init(ZIosIdfaLogic.RequestIdfaType type, Action<bool>? callBack, ZTableAdsVideo.Entry? entry)
    {
        SetCallback(callBack);
        var isReward = type == ZIosIdfaLogic.RequestIdfaType.Interstitial
            && !ZGameRuntime.iosPrivilege && !ZGameRuntime.UserData.adData.isReceivedIdfaReward;
        freeAd.Active = isReward;
        filter.Active = !isReward;
        ZLocalizeLabel.SetText(title, isReward ? "TID_UI_FREE_ADS_IDFA_TITLE" : "TID_UI_FILTER_ADS_IDFA_TITLE");
        ZLocalizeLabel.SetText(desc, isReward ? "TID_UI_FREE_ADS_IDFA_DESC"
            : entry is { IdfaRequestMode: 0 } ? "TID_UI_FILTER_ADS_IDFA_DESC2" : "TID_UI_FILTER_ADS_IDFA_DESC");
    }

    public void OnYes()
    {
        if (TakeCallback() is { } callback)
            GetEventComp().Send(RequestIdfa.Create(callback));
        OnClose();
    }
}

/// <summary>The permission was refused before: shows the way to the system's settings.</summary>
public sealed class ZMainIdfaGuideDialog : ZIdfaDialogBase
{
    public void Init(Action<bool>? callback) => SetCallback(callback);

    public void OnYes()
    {
        if (TakeCallback() is { } callback)
            GetEventComp().Send(GotoAppSetting.Create(callback));
        OnClose();
    }
}
