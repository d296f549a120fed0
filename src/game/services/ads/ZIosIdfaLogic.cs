using static Orvane.ZPlatformUtils;

namespace Orvane;

/// <summary>
/// Asks for the permission to track before ads. No system that the game runs on knows one: nobody is asked there, and
/// videos go on.
/// </summary>
public sealed class ZIosIdfaLogic : ZLogicBase
{
    /// <summary>What the permission is asked for.</summary>
    public enum RequestIdfaType
    {
        Interstitial = 0,
        RewardVideo = 1,
    }

    // Waits for the player to come back from the system's settings.
    private Action<bool>? _jumpToAppSettingCallback;

    protected override void registerEvents()
    {
        GetEventComp().Listen<RequestIdfa>(static e => Ask(e.callback));
        GetEventComp().Listen<GotoAppSetting>(e =>
        {
            _jumpToAppSettingCallback += e.callback;
            if (!ZPlatformUtils.Instance.OpenAppSetting())
                AnswerWhoIsBack();
        });
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            AnswerWhoIsBack();
    }

    /// <summary>Before a rewarded video.</summary>
    /// <param name="callback">Hears whether the video may go on.</param>
    public void ShowRvIdfaDialog(IOSIDFAState state, ZTableAdsVideo.Entry? entry, Action<bool>? callback)
    {
        var dialogs = ZUIManager.Instance;
        if (state == IOSIDFAState.NotDetermined && dialogs.PushDialog("Main_IDFA_Dialog") is ZMainIdfaDialog question)
            question.Init(RequestIdfaType.RewardVideo, callback, entry);
        else if (state == IOSIDFAState.Denied && !ZEraseManager.Instance.IsInM3() && dialogs.PushDialog("Main_IDFA_Guid_Dialog") is ZMainIdfaGuideDialog guide)
            guide.Init(callback);
        else
            callback?.Invoke(true);
    }

    /// <summary>Before an interstitial: who permits it has a day without them, once.</summary>
    /// <returns>The question, if the player is asked.</returns>
    public ZGameDialogBase? ShowInterAdIdfaDialog(IOSIDFAState state)
    {
        if (state == IOSIDFAState.Denied)
            (ZUIManager.Instance.PushDialog("Main_IDFA_Guid_Dialog") as ZMainIdfaGuideDialog)?.Init(null);
        if (state != IOSIDFAState.NotDetermined || ZUIManager.Instance.PushDialog("Main_IDFA_Dialog") is not ZMainIdfaDialog question)
            return null;
        var isPrivileged = ZGameRuntime.iosPrivilege;
        question.Init(RequestIdfaType.Interstitial, allowed =>
        {
            if (allowed && !isPrivileged && !ZGameRuntime.UserData.adData.isReceivedIdfaReward)
                ZGameRuntime.UserData.adData.ClaimIDFAReward();
        }, null);
        return question;
    }

    private void AnswerWhoIsBack()
    {
        var callback = _jumpToAppSettingCallback;
        _jumpToAppSettingCallback = null;
        if (callback is not null)
            Ask(callback);
    }

    private static void Ask(Action<bool> callback) => ZPlatformUtils.Instance.RequestIosIDFA(state => callback(state == IOSIDFAState.Authorized));
}
