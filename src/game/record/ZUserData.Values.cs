/*
 * Gives the rest of the game its way to read and change the record's plain values. A change is
 * assigned first, then its own event is raised if it has one, and DataChangedEvent comes last, so
 * handlers already see the new value. Flags and simple numbers go through Store, which does the
 * assigning and reporting in one step. The Modify methods work on the current amount and keep a
 * lower bound, while the Set methods take the value as given.
 */
using ZSocial;

namespace Orvane;

// Currencies, levels, identity and flags.
public sealed partial class ZUserData
{
    public long GetCoins() => _coins;

    public long GetGems() => _gems;

    public int GetOwlCoin() => _owlCoins;

    /// <summary>The next main level to play.</summary>
    public int GetLevel() => _level;

    /// <summary>The highest main level won.</summary>
    public int GetFinishedLevel() => _finishedLevel;

    /// <summary>
    /// Overspending is not refused but cut off at 0: with 50 coins, a delta of -80 leaves 0. A
    /// caller that must not sell below the price has to compare GetCoins() with it first.
    /// </summary>
    public void ModifyCoins(long delta) => SetCoins(Math.Max(0, Saturating.Add(_coins, delta)));

    /// <summary>
    /// No lower bound is applied here; ModifyCoins does that before it calls.
    /// </summary>
    public void SetCoins(long coins)
    {
        _coins = coins;
        CoinChangedEvent();
        DataChangedEvent();
    }

    public void ModifyGems(long delta) => StoreGems(Math.Max(0, Saturating.Add(_gems, delta)));

    public void SetGems(int gems) => StoreGems(gems);

    public void ModifyOwlCoins(int delta)
    {
        _owlCoins = Math.Max(0, Saturating.Add(_owlCoins, delta));
        OwlCoinChangedEvent();
        DataChangedEvent();
    }

    /// <summary>
    /// Levels start at 1, so that is the floor: level 3 with a delta of -5 becomes 1. SetLevel
    /// itself has no such floor.
    /// </summary>
    public void ModifyLevel(int delta) => SetLevel(Math.Max(1, Saturating.Add(_level, delta)));

    public void SetLevel(int level)
    {
        _level = level;
        LevelChangedEvent();
        DataChangedEvent();
    }

    public void SetFinishedLevel(int level)
    {
        _finishedLevel = level;
        DataChangedEvent();
    }

    /// <summary>The account's id; empty until a sign-in sets it.</summary>
    public string GetUserId() => _userId;

    public void SetUserId(string userId) => Change(ref _userId, userId);

    public string GetUserName() => _userName;

    public void SetUserName(string name)
    {
        // Setting the same name again raises neither event, so it causes no save.
        if (_userName == name)
            return;
        _userName = name;
        NameChangedEvent();
        DataChangedEvent();
    }

    public string? GetAvatarUrl() => _userAvatarUrl;

    public void SetAvatarUrl(string? url)
    {
        // Compared before the assignment, because afterwards the two would always be equal. The
        // avatar event is raised even for an unchanged address, but only a real change is reported
        // as one to save.
        var changed = _userAvatarUrl != url;
        _userAvatarUrl = url;
        AvatarUrlChangedEvent();
        if (changed)
            DataChangedEvent();
    }

    /// <summary>This device's id. It names the save file and this device's change counter.</summary>
    public string GetClientId() => ZPlatformUtils.Instance.GetUUID();

    public string GetDeviceId() => _deviceId;

    public void SetDeviceId(string deviceId) => Store(ref _deviceId, deviceId);

    /// <summary>
    /// Assigning null or an empty text does nothing, because TakeAccount ignores it; clearing goes
    /// through ForgetAccount.
    /// </summary>
    public string? AppleId { get => _appleId; set => TakeAccount(ref _appleId, value); }

    public string? AppleName { get => _appleName; set => TakeAccount(ref _appleName, value); }

    /// <summary>The player has signed out: only this empties what an account has brought.</summary>
    public void ForgetAccount(SocialPlatformType platformType)
    {
        // && binds tighter than ||, so this leaves for any platform but Apple, and for Apple when
        // both id and name are already empty.
        if (platformType != SocialPlatformType.Apple || string.IsNullOrEmpty(_appleId) && string.IsNullOrEmpty(_appleName))
            return;
        // The name is written directly and the id through Store, so one event covers both. The
        // properties could not be used here, since their setters ignore empty values.
        _appleName = "";
        Store(ref _appleId, "");
    }

    public bool HasBoundSocial(SocialPlatformType platformType) => platformType == SocialPlatformType.Apple && _hasBoundApple;

    public void SetSocialBound(SocialPlatformType platformTyp)
    {
        if (platformTyp == SocialPlatformType.Apple)
            _hasBoundApple = true;
        DataChangedEvent();
    }

    /// <summary>The game day of the last daily refresh.</summary>
    public int lastRefreshTime { get => _lastRefreshNormalTime; set => Store(ref _lastRefreshNormalTime, value); }
    public int lastSaveServerTime { get => _lastSaveServerTime; set => Store(ref _lastSaveServerTime, value); }
    public bool removeAds { get => _removeAds; set => Store(ref _removeAds, value); }

    /// <summary>The price group: 4 for records of this version, 0 for those of the first builds.</summary>
    public int abTestGroup { get => _abTestGroup; set => Store(ref _abTestGroup, value); }

    private const int NewPriceGroup = 4;

    /// <summary>Boosters and continues have a second column of prices in their tables; it holds for this player.</summary>
    public bool hasNewPrices => _abTestGroup == NewPriceGroup;

    public bool checkLevel25 { get => _checkLevel25; set => Store(ref _checkLevel25, value); }
    public bool showImproveSelectTip { get => _showImproveSelectTip; set => Store(ref _showImproveSelectTip, value); }
    public bool isAgreedPrivacyPolicy { get => _isAgreedPrivacyPolicy; set => Store(ref _isAgreedPrivacyPolicy, value); }
    public bool hasCollectedNewGameReward { get => _hasCollectedNewGameReward; set => Store(ref _hasCollectedNewGameReward, value); }
    public bool isNewGameButtonClick { get => _isNewGameButtonClick; set => Store(ref _isNewGameButtonClick, value); }
    public int dataCreateVersion { get => _dataCreateVersion; set => Store(ref _dataCreateVersion, value); }
    public int dataNowVersion { get => _dataNowVersion; set => Store(ref _dataNowVersion, value); }
    public bool isGotFacebookBoundReward { get => _isGotFacebookBoundReward; set => Store(ref _isGotFacebookBoundReward, value); }
    public int shownFeatureLevel { get => _shownFeatureLevel; set => Store(ref _shownFeatureLevel, value); }
    public int adValue { get => _adValue; set => Store(ref _adValue, value); }

    /// <summary>How often a hidden value was found altered from outside.</summary>
    public int userCheatCount { get => _userCheatCount; set => Store(ref _userCheatCount, value); }
    public int utcTimeWhenCreate => _utcTimeWhenCreate;
    public int lastLoginServerTime => _lastLoginServerTime;
    public int lastLoginSystemUpTime => _lastLoginSystemUpTime;
    public bool isCheater => _userCheatCount > 0;
    public bool isLocalLogin => _loginState == LoginState.LOCAL_LOGIN;

    /// <summary>
    /// Both times are set before the single event, so a handler never sees a new server time beside
    /// an old up time.
    /// </summary>
    public void SyncLoginTime(int serverTime, int systemUpTime)
    {
        _lastLoginServerTime = serverTime;
        _lastLoginSystemUpTime = systemUpTime;
        DataChangedEvent();
    }

    /// <summary>Remembers that a feature's introduction was shown.</summary>
    public void AddPoppedFeature(string id)
    {
        Log.Info($"AddPopedFeature {id}{_popedFeature.Count}");
        // Keeps each id in the list once; a repeated call changes nothing and raises no event.
        if (_popedFeature.Contains(id))
            return;
        _popedFeature.Add(id);
        DataChangedEvent();
    }

    public bool IsFeaturePopped(string id) => _popedFeature.Contains(id);

    private void StoreGems(long gems)
    {
        _gems = gems;
        GemChangedEvent();
        DataChangedEvent();
    }

    /// <summary>
    /// Raises the event even when the value is the same as before. Where that matters, use Change
    /// or compare first.
    /// </summary>
    private void Store<T>(ref T field, T value)
    {
        field = value;
        DataChangedEvent();
    }

    private void Change(ref string field, string value)
    {
        if (field != value)
            Store(ref field, value);
    }

    /// <summary>
    /// Keeps the known value when a sign-in delivers none: with "A" stored, null or "" leaves "A",
    /// while "B" replaces it and raises the event.
    /// </summary>
    private void TakeAccount(ref string? field, string? value)
    {
        if (!string.IsNullOrEmpty(value) && field != value)
            Store(ref field, value);
    }
}
