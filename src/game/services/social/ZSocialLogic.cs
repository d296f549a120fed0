/*
 * Answers the game's sign-in events and joins the platforms with the player's record. At the start
 * SocialRetrieveLogin tries the platforms in turn, silently, and a profile found that way is
 * applied at once. SocialManualLogin goes through LogInManually instead: the profile waits in
 * socialInfosToConfirm until SocialConfirmLogIn lets Confirm apply or drop it. bindingPlatformType
 * marks the time between, and Confirm, LogOut or a failed sign-in ends it. Confirming also pays
 * the reward, once per player record.
 */
using ZSocial;

namespace Orvane;

/// <summary>
/// Binds a player's game to an account of his: sign in, confirm, reward, sign out. Where there is no platform every
/// question is answered with no.
/// </summary>
public sealed partial class ZSocialLogic : ZSocialLogicBase
{
    /// <summary>
    /// True from an accepted manual sign-in until its answer, so that a second request meanwhile is
    /// only logged.
    /// </summary>
    private bool _isLoginning;

    protected override void registerEvents()
    {
        base.registerEvents();
        _serializedFriends.Load();
        var events = GetEventComp();
        // The base class has loaded the profiles and the line above the friends, so a question for
        // this property finds last run's list.
        events.DefineProperty(() => SocialProps.Friends.Create(_serializedFriends.friends));
        events.Listen<SocialRetrieveLogin>(e =>
        {
            var callback = e.callback;
            this.Delay(0.1f, () => TryRetrieveAnySocial(callback, 0));
        });
        events.Listen<SocialManualLogin>(e => LogInManually(e.platform));
        events.Listen<SocialConfirmLogIn>(e => Confirm(e.platformType, e.success, e.confirmUse));
        events.Listen<SocialLogout>(e => LogOut(e.platform));
        events.Listen<SocialSendMessage>(static e => e.callback?.Invoke([]));
        events.Listen<TryPopDialog>(e =>
        {
            // The trigger gets null when nobody is signed in or the reward was paid before.
            // Otherwise opening the dialog here also pays.
            if (e.eventType == ZPopDialogLogic.PopEvent.fb_bind_reward)
                e.trigger(ZSocialManager.Instance.IsAnySocialLoggedIn() ? OpenFacebookRewardDialog() : null);
        });
        events.Listen<SocialBindFbReward>(static _ =>
        {
            if (ZSocialManager.Instance.IsAnySocialLoggedIn() && !ZGameRuntime.UserData.isGotFacebookBoundReward)
                ZUIManager.Instance.PushDialogIfNotExist("Main_Facebook_Reward_Dialog");
        });
    }

    protected override void StartLogin(ISocialPlatform platform, Action<bool> callback, bool manually)
    {
        // Who is signed in again at the start plays meanwhile.
        if (manually)
            ZMainWaitingDialog.ShowWaiting(null);
        // The waiting dialog has to be up before this call: a platform without a client answers
        // within it, and hiding would then come before showing. The base answers once, after 30
        // seconds at the latest, so each showing is matched by one hiding.
        base.StartLogin(platform, success =>
        {
            if (manually)
                ZMainWaitingDialog.HideWaiting();
            callback(success);
        }, manually);
    }

    /// <summary>Signs a returning player in again without a question, on the first platform that takes him.</summary>
    private void TryRetrieveAnySocial(Action<SocialPlatformType> callback, int index)
    {
        // Ends the chain. With one platform that refuses, index 0 fails and index 1 gives None; a
        // further platform is asked only after the one before has answered.
        if (index >= ZSocialManager.Instance.socialPlatforms.Count)
        {
            callback(SocialPlatformType.None);
            return;
        }
        var platform = ZSocialManager.Instance.socialPlatforms[index];
        RetrievePlatformLogin(platform, success =>
        {
            if (success)
                callback(platform.platformType);
            else
                TryRetrieveAnySocial(callback, index + 1);
        });
    }

    private void RetrievePlatformLogin(ISocialPlatform platform, Action<bool> callback)
    {
        if (!platform.IsSupport || !platform.IsInitialized)
        {
            Tell("not supported");
            callback(false);
        }
        else if (platform.IsLoggedIn())
        {
            Tell("signed in already");
            // The profile is refreshed on the side: the caller hears true without waiting for it,
            // even if it can't be had.
            FetchUserInfo(platform, null, false);
            callback(true);
        }
        else if (IsOldUser(platform.platformType))
        {
            Tell("signed in when he last played: again now");
            // If the platform refuses, the base applies an empty profile, so IsOldUser is false at
            // the next start and he is not tried again. A sign-in that merely takes too long
            // leaves the stored profile alone.
            StartLogin(platform, callback, false);
        }
        else
        {
            Tell("not signed in");
            callback(false);
        }

        void Tell(string message) => DEBUG_INFO("social_" + platform.platformType, message);
    }

    private void LogInManually(SocialPlatformType type)
    {
        if (_isLoginning)
        {
            Log.Info("LoginProcedure >> GameEvents.SocialManualLogin, is logining");
            return;
        }
        if (ZSocialManager.Instance.GetSocialPlatform(type) is not { IsSupport: true } platform)
        {
            CommonUtils.Prompt("TID_UI_NOT_AVAILABLE");
            return;
        }
        if (!ZGameRuntime.HasLoggedIn || ZGameRuntime.UserData.GetUserId() == "")
        {
            CommonUtils.Prompt("TID_CODE_FB_NET_ERROR");
            // The game may have started without a network.
            ZAccountManager.Instance.LogIn();
            return;
        }
        // Set only after the checks above, whose early returns would otherwise block later tries.
        // Both this and bindingPlatformType must stand before StartLogin, which may answer within
        // the call and reset them.
        _isLoginning = true;
        ZSocialManager.Instance.bindingPlatformType = type;
        StartLogin(platform, success =>
        {
            Log.Info($"LoginProcedure >> GameEvents.SocialManualLogin: isSuccess: {success}");
            _isLoginning = false;
            if (success)
            {
                // Friends are asked for before the profile is confirmed. This comes before the
                // event, so that a listener who refuses at once has his ForgetFriends run last.
                LoadFriends();
                GetEventComp().Send(SocialLoggedIn.Create(type));
                return;
            }
            ZSocialManager.Instance.bindingPlatformType = SocialPlatformType.None;
            CommonUtils.Prompt("TID_CODE_FB_NET_ERROR");
        }, true);
    }

    private void Confirm(SocialPlatformType type, bool success, bool confirmUse)
    {
        // This flag decides only about the message; what becomes of the profile depends on
        // confirmUse alone.
        if (!success)
            CommonUtils.Prompt("TID_CODE_FB_NET_ERROR");
        if (confirmUse)
        {
            ApplyUserInfo(type);
            ZGameRuntime.UserData.SetSocialBound(type);
            OpenFacebookRewardDialog();
        }
        else
        {
            ZSocialManager.Instance.GetSocialPlatform(type)?.LogOut();
            // Without this a later ApplyUserInfo would take the refused profile. The one confirmed
            // earlier stays in socialInfos.
            socialInfosToConfirm[(int)type] = null;
            ForgetFriends();
        }
        ZSocialManager.Instance.bindingPlatformType = SocialPlatformType.None;
    }

    private void LogOut(SocialPlatformType type)
    {
        Log.Info("social: logout");
        // Has to come before SetUserInfo, whose notice for IsLoggedIn concerns a property that
        // asks the platform itself and would still find him signed in.
        ZSocialManager.Instance.GetSocialPlatform(type)?.LogOut();
        ZSocialManager.Instance.bindingPlatformType = SocialPlatformType.None;
        socialInfosToConfirm[(int)type] = null;
        // The empty profile is stored too, so the next start doesn't sign him in silently.
        SetUserInfo(type, new());
        ForgetFriends();
    }

    /// <summary>Pays for the first bound account; none when that was done.</summary>
    private static ZGameDialogBase? OpenFacebookRewardDialog()
    {
        var record = ZGameRuntime.UserData;
        if (record.isGotFacebookBoundReward)
            return null;
        // Marked before paying, so that a further call, from Confirm or from TryPopDialog, returns
        // null and gives nothing.
        record.isGotFacebookBoundReward = true;
        var (gems, count) = (ZGameTools.GetItemIdOfType(ZUserData.ItemType.GEM), ZGameRuntime.TableGameConfig.FbGemReward);
        ZWallet.Give(gems, count, ResourceSlot.Other);
        return ZCommonRewardFullScreenDialog.Show(new() { [gems] = count }, "TID_UI_COLLECT_FB_REWARD");
    }
}
