namespace Orvane;

// The save: when it is read and written, and what is put right after reading it.
public sealed partial class ZUserDataLogic
{
    // Seconds. Quick runs save one after the other, each a little later than that.
    private const float HighFrequency = 1;
    private const int HighFrequencyLimit = 10;
    private const float FirstRetryPause = 1;
    private const float LongestRetryPause = 30;

    private static readonly PerRun<ZSaveFile> _file =
        new(static () => new ZSaveFile(localFilePath + userData.GetClientId()));

    private static readonly PerRun<bool> _isLoaded = new(static () => false);

    private bool _isLocalUserDataDirty;
    private double _lastSaveTime;
    private int _saveTimesHighFrequency;
    private double _nextSaveTime;
    private float _retryPause = FirstRetryPause;

    public static string localFilePath => Path.Combine(Files.Data, "userData");

    /// <summary>The record is the one that the game goes on with. What is done to it before the player is let in is lost.</summary>
    public static bool IsLoaded => _isLoaded.Value;

    /// <summary>
    /// Fills a record from the save file, or from its backup. When neither can be used the record stays as it is: no
    /// half-read save ever reaches it.
    /// </summary>
    /// <exception cref="UnreadableSaveException">The save may be whole, but can't be opened now.</exception>
    public static void LoadFromLocal(ZUserData userData)
    {
        var file = _file.Value;
        if (!file.Exists)
        {
            Log.Info("No local userdata yet");
            return;
        }
        if (file.Read(static save => new ZUserData().FromJson(save)) is not { } json)
            return;
        userData.Load(json);
        Log.Info("Load local userdata success");
    }

    /// <summary>
    /// Writes the save now and answers the text as written. None when it cannot be written: then the record stays
    /// marked and the next attempt waits a little longer each time.
    /// </summary>
    public string? SaveToLocal()
    {
        if (string.IsNullOrEmpty(userData.GetClientId()))
            return null;
        string text;
        try
        {
            text = _file.Value.Write(userData.ToJson());
        }
        catch (Exception error)
        {
            Log.Error($"Save local userdata error: {error.Message}");
            _isLocalUserDataDirty = true;
            _nextSaveTime = Clock.RealTime + _retryPause;
            _retryPause = Math.Min(LongestRetryPause, _retryPause * 2);
            TellWhetherSaved(false);
            return null;
        }
        Log.Info("save user data!");
        _isLocalUserDataDirty = false;
        _nextSaveTime = 0;
        _retryPause = FirstRetryPause;
        TellWhetherSaved(true);
        CountHighFrequency();
        return text;
    }

    /// <summary>Brings a record that was just loaded up to this version and these tables.</summary>
    public static void PostUserDataLoaded(ZUserData userData)
    {
        if (LastLevel() is { } last)
        {
            var level = Math.Min(last, Saturating.Add(userData.GetFinishedLevel(), 1));
            if (level != userData.GetLevel())
                userData.SetLevel(level);
        }
        userData.energyData.FixEnergy();
        if (userData.dataNowVersion < ZGameConfig.NativeVersion)
            userData.dataNowVersion = ZGameConfig.NativeVersion;
        if (userData.dataCreateVersion == 30)
            userData.dataCreateVersion = 2;
        if (userData.dataCreateVersion <= 2)
            userData.abTestGroup = 0;
    }

    private static int? LastLevel() => ZTableManager.Instance.GetLevel().entries is { Count: > 0 } levels ? levels[^1].Id : null;

    // Once more, for those who hear of it only now. What was read at the start is as good, should the file be in use.
    private static void LoadAgain()
    {
        try
        {
            LoadFromLocal(userData);
        }
        catch (UnreadableSaveException error)
        {
            Log.Error(error.Message);
            userData.Load(userData.ToJson());
        }
        _isLoaded.Value = true;
    }

    private void OnLoaded()
    {
        NotifyAll();
        PostUserDataLoaded(userData);
        GetEventComp().Send<UserDataLoaded>();
    }

    private void OnDataChanged()
    {
        if (userData.IsInLoading())
            return;
        userData.IncreaseRecordVersion();
        _isLocalUserDataDirty = true;
        if (_saveTimesHighFrequency >= HighFrequencyLimit)
            Log.Error("-----Trigger High Frequency Local Save-----");
    }

    // Any number of changes in a frame are one write in the next.
    private void SaveWhenDue()
    {
        if (Clock.RealTime >= _nextSaveTime)
            SaveIfDirty();
    }

    private void SaveIfDirty()
    {
        if (_isLocalUserDataDirty && _isGameStart)
            SaveToLocal();
    }

    private void CountHighFrequency()
    {
        _saveTimesHighFrequency = Clock.Time - _lastSaveTime < HighFrequency ? _saveTimesHighFrequency + 1 : 0;
        _lastSaveTime = Clock.Time;
        if (_saveTimesHighFrequency > HighFrequencyLimit)
            Log.Error("------------- Error --- High Frequency Local Save");
    }

    private void OnFinishM3Level(FinishM3Level e)
    {
        if (LastLevel() is not { } last)
            return;
        int level = e.level;
        if (userData.GetFinishedLevel() < level)
            userData.SetFinishedLevel(level);
        var next = Math.Min(level + 1, last);
        if (userData.GetLevel() < next)
            userData.SetLevel(next);
        userData.m3UserData.UpdateStarCount(level, e.starCount);
    }

    private void OnChangeUserLevel(ChangeUserLevel e)
    {
        var levels = ZTableManager.Instance.GetLevel().entries;
        if (levels.Count == 0)
            return;
        var level = Math.Clamp(Saturating.Add(userData.GetLevel(), e.delta), levels.Min(row => row.Id), levels.Max(row => row.Id));
        userData.ModifyLevel(level - userData.GetLevel());
        userData.SetFinishedLevel(level - 1);
    }

    private void OnUserLoadRemote(UserLoadRemote e)
    {
        var server = ZAccountManager.Instance.userDataServer;
        if (e.userChoice == ZUserVersionMap.RecordMergeResult.UseServer && server is not null)
        {
            if (e.isConflict)
                server.versionMap.ResolveConflict(userData.versionMap);
            userData.Load(server.ToJson());
            userData.NotifyDataChange();
            SaveToLocal();
        }
        else if (e.userChoice == ZUserVersionMap.RecordMergeResult.UseLocal)
        {
            if (e.isConflict && server is not null)
                userData.versionMap.ResolveConflict(server.versionMap);
            SaveToLocal();
        }
        userData.energyData.FixEnergyCd();
    }

    private void OnAppleUserInfo(SocialProps.UserInfo<ZSocial.ZSocialApple> e)
    {
        userData.AppleId = e.info.id;
        userData.AppleName = e.info.name;
        Log.Info($"[UserData] got apple id: {e.info.id}");
    }

    private void OnBoosterChanged(string boosterId, int changeCount) => GetEventComp().Send(BoosterChange.Create(boosterId, changeCount));
}
