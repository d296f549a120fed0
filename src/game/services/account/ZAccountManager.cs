using System.Text.Json.Nodes;
using ZSocial;

namespace Orvane;

/// <summary>What an account's login brings: a second copy of the save, and the choice between the two.</summary>
public sealed class ZAccountManager : Singleton<ZAccountManager>
{
    public const string ACCOUNT_SOCIALID_KEY = "cache_account_socialid";
    public const string ACCOUNT_USERID_KEY = "cache_account_userid";

    /// <summary>The desktop has none: all is on this machine.</summary>
    public IAccountServer? server { get; set; }

    /// <summary>The player is choosing between two saves.</summary>
    public bool IsDataChoosing { get; set; }
    /// <summary>A choice is being confirmed.</summary>
    public bool IsDataConfirming { get; set; }
    /// <summary>The record may still be replaced: no tutorial begins.</summary>
    public bool IsDataUnstable => IsDataChoosing || IsDataConfirming;

    /// <summary>The server's copy of the save, once there is one.</summary>
    public ZUserData? userDataServer { get; set; }
    /// <summary>What that copy was read from.</summary>
    public JsonObject? serverJsonFile { get; private set; }
    public ZAccountInfo? accountInfo { get; private set; }
    public ZUserVersionMap.RecordMergeResult lastTimeMergeResult { get; private set; }

    public ZAccountInfo LoadAccountInfo() => accountInfo = new ZAccountInfo
    {
        socialId = KeyValueStore.GetString(ACCOUNT_SOCIALID_KEY),
        userId = KeyValueStore.GetString(ACCOUNT_USERID_KEY),
        deviceId = ZPlatformUtils.Instance.GetUUID(),
    };

    public void SaveAccountInfo(string socialId, string userId)
    {
        KeyValueStore.Set(ACCOUNT_SOCIALID_KEY, socialId);
        KeyValueStore.Set(ACCOUNT_USERID_KEY, userId);
        LoadAccountInfo();
    }

    /// <summary>Makes the player known to the server: only then can he link an account.</summary>
    public void LogIn() => server?.LogIn(LoadAccountInfo(), user =>
    {
        if (user is null)
            return;
        SaveAccountInfo(user.SocialID, user.Uid);
        ZGameRuntime.UserData.SetUserId(user.Uid);
        ZGameRuntime.HasLoggedIn = true;
    });

    /// <summary>Reads the server's save; false when it is not a whole one, and the local one stays in use.</summary>
    public bool ParseServerFile(JsonObject? jsonFile, string uid)
    {
        var copy = new ZUserData();
        if (uid != "")
            copy.SetUserId(uid);
        if (jsonFile is not null)
        {
            if (!ZUserData.IsCompleteJson(jsonFile))
                return false;
            try
            {
                copy.Load(jsonFile);
            }
            catch (Exception e)
            {
                Log.Error($"LoginProcedure >> Load remote data got error! will use local data: {e.Message}");
                return false;
            }
        }
        userDataServer = copy;
        serverJsonFile = jsonFile ?? copy.ToJson();
        return true;
    }

    /// <summary>Decides which save counts. Another player's always comes from the server.</summary>
    public void DiffLocalRemoteData(SocialPlatformType platformType, bool forceServer)
    {
        var local = ZGameRuntime.UserData;
        lastTimeMergeResult = forceServer || local.GetUserId() != userDataServer!.GetUserId()
            ? ZUserVersionMap.RecordMergeResult.UseServer
            : local.versionMap.GetMergeResult(userDataServer.versionMap);
        DealMergeCheckResult(platformType, lastTimeMergeResult);
    }

    public void DealMergeCheckResult(SocialPlatformType platformType, ZUserVersionMap.RecordMergeResult mergeResult)
    {
        if (mergeResult == ZUserVersionMap.RecordMergeResult.Conflict)
        {
            GetEventComp().Send(UserProfilesMergeConflict.Create(ZGameRuntime.UserData, userDataServer!, choice =>
            {
                Log.Info($"LoginProcedure >> ProcessUserChoice, userChoice: {choice}");
                Use(choice, true);
            }));
            return;
        }
        Log.Info($"LoginProcedure >> User Record: {mergeResult}");
        Use(mergeResult, false);

        void Use(ZUserVersionMap.RecordMergeResult result, bool isConflict)
        {
            GetEventComp().Send(UserLoadRemote.Create(result, isConflict));
            GetEventComp().Send(UserProfileChosen.Create(platformType, result));
        }
    }
}
