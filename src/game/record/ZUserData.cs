/*
 * Holds the player's whole state, builds its parts and turns it to and from JSON. The constructor
 * creates the parts and fills in a new player's values; Load or FromJson then overwrites them with
 * what a save contains. Parts that were handed this record report their changes through
 * NotifyDataChange, which raises the same DataChangedEvent as the record's own setters. ToJson
 * hands the serializer the object kept from the last load, so FromJson decides what the next save
 * is written into.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// Everything the player has reached and owns. One record lives for the whole run; whoever changes a saved value goes
/// through an operation that raises <see cref="DataChangedEvent"/>, or the change is not saved.
/// </summary>
/// <remarks>The names of the saved fields are the keys of the save file, and their order is its order.</remarks>
public sealed partial class ZUserData : IJsonUserData
{
    public enum LoginState
    {
        LOGOUT = 0,
        LOGIN = 1,
        LOCAL_LOGIN = 2,
    }

    private const string Complete = "1";

    /// <summary>
    /// Has to stay the first saved field, as _completeEnd has to stay the last. Fields are written
    /// in this order, so a save that was cut short has the first marker but lacks the second, which
    /// is what IsCompleteJson looks for. Put new saved fields between the two.
    /// </summary>
    [ZUserDataField] private string _completeBegin = Complete;
    [ZUserDataField] private string _userId = "";
    [ZUserDataField] private string _userName = "";
    [ZUserDataField] private int _lastRefreshNormalTime;
    [ZUserDataField] private int _utcTimeWhenCreate;
    [ZUserDataField] private int _lastLoginServerTime;
    [ZUserDataField] private int _lastSaveServerTime;
    [ZUserDataField] private int _lastLoginSystemUpTime;
    [ZUserDataField] private ZUserVersionMap _versionMap;
    [ZUserDataField(IsCount = true)] private ZObscuredLong _coins;
    [ZUserDataField(IsCount = true)] private ZObscuredLong _gems;
    [ZUserDataField(IsCount = true)] private ZObscuredInt _owlCoins;
    /// <summary>
    /// Starts at 1 because it names the level to play next, while _finishedLevel starts at 0
    /// because none is won yet.
    /// </summary>
    [ZUserDataField(IsCount = true)] private ZObscuredInt _level = 1;
    [ZUserDataField(IsCount = true)] private ZObscuredInt _finishedLevel = 0;
    [ZUserDataField] private string? _userAvatarUrl;
    [ZUserDataField] private bool _removeAds;
    [ZUserDataField] private int _abTestGroup;
    [ZUserDataField] private bool _checkLevel25;
    [ZUserDataField] private bool _showImproveSelectTip;
    [ZUserDataField] private bool _isAgreedPrivacyPolicy;
    [ZUserDataField] private bool _hasCollectedNewGameReward;
    [ZUserDataField] private bool _isNewGameButtonClick;
    [ZUserDataField] private readonly ZM3UserData _m3UserData;
    [ZUserDataField] private readonly EnergyData _energy;
    [ZUserDataField] private readonly ZUserOtherItemData _otherItemData;
    [ZUserDataField] private readonly ZDailyBonusData _dailyBonusData;
    [ZUserDataField] private readonly ZDailyTaskData _dailyTaskData;
    [ZUserDataField] private readonly ZOwlShopData _owlShopData;
    [ZUserDataField] private readonly ZAdData _adData;
    [ZUserDataField] private readonly ZIntroData _introData;
    [ZUserDataField] private readonly ZLevelChestData _levelChestData;
    [ZUserDataField] private readonly ZSkillData _skillData;
    [ZUserDataField] private readonly ZUserIapData _iapData;
    [ZUserDataField] private readonly ZEventsData _eventsData;
    [ZUserDataField] private readonly ZMushroomData _mushroomData;
    [ZUserDataField] private readonly ZOrvaneTreasureData _orvaneTreasureData;
    [ZUserDataField] private int _dataCreateVersion;
    [ZUserDataField] private int _dataNowVersion;
    [ZUserDataField] private string? _appleId;
    [ZUserDataField] private string? _appleName;
    [ZUserDataField] private bool _hasBoundApple;
    [ZUserDataField] private bool _isGotFacebookBoundReward;
    [ZUserDataField] private int _shownFeatureLevel;
    [ZUserDataField] private int _adValue = 75;
    [ZUserDataField] private List<string> _popedFeature = [];
    [ZUserDataField] private string _deviceId = "";
    [ZUserDataField(IsCount = true)] private int _userCheatCount;
    [ZUserDataField] private string _completeEnd = Complete;

    private readonly ZUserDataSerializer<ZUserData> _serializer = new();
    private readonly LoginState _loginState = LoginState.LOGOUT;

    // What the last load read. The next save writes into it, so members of a newer version outlive this one.
    private JsonObject jsonObject = [];

    /// <summary>
    /// Parts may report changes while they are being read: ZOrvaneTreasureData.FromJson, for one,
    /// calls FailedLevel when an attempt was still running. DataChangedEvent is raised then as
    /// well, so a listener has to ask IsInLoading() to tell such a report from a change by the
    /// player.
    /// </summary>
    private bool _isInLoading;

    /// <summary>The tables must be loaded: the first coins and the energy come from the game configuration.</summary>
    public ZUserData()
    {
        // Both hold for a new record only. FromJson replaces them with the saved values, or with 0
        // when the save has no such key.
        _dataCreateVersion = ZGameConfig.NativeVersion;
        _dataNowVersion = ZGameConfig.NativeVersion;

        // The parts receive this record while it is half built: coins, gems, owl coins and the
        // price group are set further down. A part's constructor must therefore not read them.
        _versionMap = new ZUserVersionMap(this);
        _m3UserData = new ZM3UserData(this);
        _energy = new EnergyData(this);
        _otherItemData = new ZUserOtherItemData(this);
        _dailyBonusData = new ZDailyBonusData(this);
        _owlShopData = new ZOwlShopData(this);
        _adData = new ZAdData(this);
        _dailyTaskData = new ZDailyTaskData(this);
        _introData = new ZIntroData(this);
        _levelChestData = new ZLevelChestData(this);
        _skillData = new ZSkillData(this);
        // The one part created without the record, so it cannot report a change itself.
        _iapData = new ZUserIapData();
        _eventsData = new ZEventsData(this);
        _mushroomData = new ZMushroomData(this);
        _orvaneTreasureData = new ZOrvaneTreasureData(this);

        var config = ZGameRuntime.TableGameConfig;
        _coins = config.InitCoin;
        _gems = config.InitGem;
        _owlCoins = config.InitOwlCoin;
        // A new record starts on the current game day, worked out in the same way as Today() in
        // ZOwlShopData, and not on 0.
        _lastRefreshNormalTime = ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
        _utcTimeWhenCreate = (int)ZNewTimeUtils.UtcDateTimeToTimeStamp(Machine.UtcNow);
        _abTestGroup = NewPriceGroup;
    }

    /// <summary>Any saved change.</summary>
    public event Action DataChangedEvent = () => { };
    /// <summary>
    /// The empty handler spares a null check wherever an event is raised; the other events here
    /// start the same way.
    /// </summary>
    public event Action LoadedEvent = () => { };
    public event Action NameChangedEvent = () => { };
    public event Action AvatarUrlChangedEvent = () => { };
    public event Action CoinChangedEvent = () => { };
    public event Action GemChangedEvent = () => { };
    public event Action LevelChangedEvent = () => { };
    public event Action EnergyChangedEvent = () => { };
    public event Action OwlCoinChangedEvent = () => { };
    public event Action EnergyMaxChangedEvent = () => { };

    public ZUserVersionMap versionMap { get => _versionMap; set => _versionMap = value; }
    public ZM3UserData m3UserData => _m3UserData;
    public EnergyData energyData => _energy;
    public ZUserOtherItemData otherItemData => _otherItemData;
    public ZDailyBonusData dailyBonusData => _dailyBonusData;
    public ZDailyTaskData dailyTaskData => _dailyTaskData;
    public ZOwlShopData owlShopData => _owlShopData;
    public ZAdData adData => _adData;
    public ZIntroData introData => _introData;
    public ZLevelChestData levelChestData => _levelChestData;
    public ZSkillData skillData => _skillData;
    public ZUserIapData iapData => _iapData;
    public ZEventsData eventsData => _eventsData;
    public ZMushroomData mushroomData => _mushroomData;
    public ZOrvaneTreasureData orvaneTreasureData => _orvaneTreasureData;

    /// <summary>
    /// C# lets only the declaring class raise an event, so the parts need this method to report a
    /// change.
    /// </summary>
    public void NotifyDataChange() => DataChangedEvent();

    public void NotifyEnergyDataChanged() => EnergyChangedEvent();

    public void NotifyEnergyMaxValueChanged() => EnergyMaxChangedEvent();

    /// <summary>Counts one more change made on this device.</summary>
    public void IncreaseRecordVersion() => _versionMap.IncreaseVersion();

    /// <summary>True while a file is read: what the record reports then is no change of the player's.</summary>
    public bool IsInLoading() => _isInLoading;

    public JsonObject ToJson() => _serializer.ToJson(this, jsonObject);

    public void FromJson(JsonObject? json)
    {
        // Without a save the record stays as it is, which for a new one means the constructor's
        // values.
        if (json is null)
            return;
        _isInLoading = true;
        try
        {
            // A copy, since the caller's object may belong to another record.
            jsonObject = (JsonObject)json.DeepClone();
            _serializer.FromJson(this, json);
            // This check and the next two run after the serializer, so that a save without the key
            // does not end up with the constructor's value. A save lacking _abTestGroup, for
            // example, gets 0 and not 4, and hasNewPrices is then false.
            if (!json.ContainsKey(nameof(_dataCreateVersion)))
                _dataCreateVersion = 0;
            if (!json.ContainsKey(nameof(_dataNowVersion)))
                _dataNowVersion = 0;
            if (!json.ContainsKey(nameof(_abTestGroup)))
                _abTestGroup = 0;
        }
        finally
        {
            // In a finally block, because a read that throws would otherwise leave the record
            // marked as loading. The exception still reaches the caller, and fields read before it
            // keep their new values.
            _isInLoading = false;
        }
    }

    public void Load(JsonObject json)
    {
        // LoadedEvent follows once the loading flag is down again, and is not raised if reading
        // throws. Calling FromJson directly does not raise it at all.
        FromJson(json);
        LoadedEvent();
    }

    /// <summary>False for a save whose writing was cut short. Very old saves have neither marker and count as complete.</summary>
    public static bool IsCompleteJson(JsonNode? json) =>
        json is JsonObject save && (Marker(save, nameof(_completeBegin)) != Complete || Marker(save, nameof(_completeEnd)) == Complete);

    /// <summary>
    /// A missing marker reads as empty text, which differs from "1". With a first marker of "1" and
    /// no second one, IsCompleteJson gives false; without the first marker it gives true whatever
    /// the second is.
    /// </summary>
    private static string Marker(JsonObject save, string key) => save[key]?.ToString() ?? "";
}
