/*
 * Runs the login at the start and settles which save goes on after a social login. StartLogin
 * loads the local data, and the game starts once TellOfLoss calls back. SocialLoggedIn leads to
 * AskForGame, which fetches the server's save, and on to Choose, which compares the user ids. From
 * there the login is confirmed, the two saves are compared by DiffLocalRemoteData, or the player
 * is asked first. UserProfileChosen also ends in Confirm.
 */
using System.Text.Json.Nodes;
using ZSocial;

namespace Orvane;

/// <summary>Lets the player in, and lets him choose when his account brings another game of his.</summary>
public sealed class ZLoginLogic : ZLogicBase
{
    private const float LongestAnswer = 30;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<StartLogin>(_ =>
        {
            events.Send(LoadLocalUserData.Create());
            // The game starts inside the callback, so that it doesn't run before the player has
            // been told of a loss.
            ZUserDataLogic.TellOfLoss(() =>
            {
                events.Send(GameStart.Create());
                ZAccountManager.Instance.LogIn();
                events.Send(SocialRetrieveLogin.Create(static _ => { }));
            });
        });
        events.Listen<UserProfilesMergeConflict>(static e =>
            ((ZUserDataSelectDialog)ZUIManager.Instance.PushDialog("Main_User_Data_Select_Dialog")).Init(e.localData, e.serverData, e.callback));
        events.Listen<SocialLoggedIn>(e => AskForGame(e.platform));
        events.Listen<SocialLogout>(static _ => ZAccountManager.Instance.SaveAccountInfo("", ZGameRuntime.UserData.GetUserId()));
        // A merge result of None counts as a refusal: Confirm gets false and stores no account.
        events.Listen<UserProfileChosen>(e => Confirm(e.platformType, e.mergeResult != ZUserVersionMap.RecordMergeResult.None));
    }

    private void AskForGame(SocialPlatformType platform)
    {
        // Without a server there is no other save to compare, so the login is accepted at once.
        if (ZAccountManager.Instance.server is not { } server)
        {
            Confirm(platform, true);
            return;
        }
        var isAnswered = false;
        ZMainWaitingDialog.ShowWaiting(null);
        // The timer and the server share Answer, and the first to call it wins. With no reply
        // after 30 seconds the login fails, and a reply at second 31 is dropped by isAnswered.
        this.Delay(LongestAnswer, () => Answer(false, "", null));
        server.FetchUserData(ZSocialManager.Instance.GetSocialPlatform(platform)?.GetAuthToken() ?? "", Answer);

        void Answer(bool success, string uid, JsonObject? save)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            ZMainWaitingDialog.HideWaiting();
            // Success without a save means that the account has no game yet, which is fine. A save
            // that can't be parsed fails just like a timeout.
            if (success && (save is null || ZAccountManager.Instance.ParseServerFile(save, uid)))
                Choose(platform, save is not null);
            else
                GetEventComp().Send(SocialConfirmLogIn.Create(false, false, platform));
        }
    }

    /// <summary>The same player's game goes on where he was last; another one is only taken when he agrees.</summary>
    private void Choose(SocialPlatformType platform, bool hasGame)
    {
        // When hasGame is true, ParseServerFile has succeeded before; the use of userDataServer
        // below relies on that.
        var accounts = ZAccountManager.Instance;
        if (!hasGame)
            Confirm(platform, true);
        else if (accounts.userDataServer!.GetUserId() == ZGameRuntime.UserData.GetUserId())
            accounts.DiffLocalRemoteData(platform, false);
        else
            ((ZFaceBookLoginConfirmDialog)ZUIManager.Instance.PushDialog("Main_Facebook_Login_Confirm_Dialog")).Init(
                accounts.userDataServer, () => accounts.DiffLocalRemoteData(platform, false), () => Confirm(platform, false));
    }

    private void Confirm(SocialPlatformType platform, bool use)
    {
        // The second flag is true even for a refusal, which sets it apart from a failed fetch,
        // where both are false.
        GetEventComp().Send(SocialConfirmLogIn.Create(use, true, platform));
        if (use)
            ZAccountManager.Instance.SaveAccountInfo(ZGameRuntime.UserData.AppleId ?? "", ZGameRuntime.UserData.GetUserId());
    }
}
