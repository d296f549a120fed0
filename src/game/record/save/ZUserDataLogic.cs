/*
 * Ties the player's record to the event bus and to the life of the game. registerEvents defines
 * the properties, follows the record's own events and subscribes the handlers; after that a change
 * marks the record for saving and sends the new value to the screens. OnFrame writes a marked
 * record when it is due, while OnPause and OnQuit write it without waiting.
 */
using TimeProps;
using UserDataProps;

namespace Orvane;

/// <summary>
/// Keeps the player's record: saves it after changes, tells the screens its values, lets the energy recover, and is the
/// one place where items are given and taken.
/// </summary>
public sealed partial class ZUserDataLogic : ZLogicBase
{
    private const float EnergyTick = 0.5f;

    /// <summary>
    /// Until GameStart arrives SaveIfDirty writes nothing and changes only stay marked.
    /// SaveToLocal, called directly, doesn't look at it.
    /// </summary>
    private bool _isGameStart;
    private bool _itemChanged;

    /// <summary>
    /// Read afresh at each use, but Follow subscribes to the record present at registration.
    /// Loading therefore fills that object in place; another one put there would go unheard.
    /// </summary>
    public static ZUserData userData => ZGameRuntime.UserData;

    protected override void registerEvents()
    {
        DefineProperties();
        Follow(userData);

        var bus = GetEventComp();
        bus.Listen<LoadLocalUserData>(_ => LoadAgain());
        bus.Listen<SaveLocalUserData>(_ => SaveToLocal());
        bus.Listen<GameStart>(_ => _isGameStart = true);
        bus.Listen<FinishM3Level>(OnFinishM3Level);
        bus.Listen<ChangeUserLevel>(OnChangeUserLevel);
        bus.Listen<UserLoadRemote>(OnUserLoadRemote);
        bus.Listen<CheatDetected>(_ => userData.userCheatCount++);
        bus.Listen<SocialProps.UserInfo<ZSocial.ZSocialApple>>(OnAppleUserInfo);
        bus.Listen<SocialLogout>(e => userData.ForgetAccount(e.platform));
        bus.Listen<NetworkTimeAvailable>(_ => bus.NotifyProperty<TimeState>());
        bus.Listen<TimeState>(e =>
        {
            if (e.isTimeValid)
                userData.energyData.FixEnergy();
        });
        ListenForItems();
        Host.Current.MayClose = MayClose;
    }

    protected override void OnStart()
    {
        // The first recovery runs at once instead of half a second later.
        HandleEnergyImpl();
        CommonUtils.Repeat(Object, EnergyTick, HandleEnergyImpl);
    }

    protected override void OnFrame()
    {
        SaveWhenDue();
        if (_itemChanged)
        {
            // Cleared before the send: a listener that gives or takes an item sets it again for
            // the next frame, and clearing it afterwards would lose that change.
            _itemChanged = false;
            GetEventComp().Send<ItemChanged>();
        }
    }

    protected override void OnPause(bool paused)
    {
        // Goes past the pause that SaveWhenDue keeps after a failed write.
        if (paused)
            SaveIfDirty();
    }

    protected override void OnQuit()
    {
        // Sent first, so that what its listeners change in the record still gets into the last
        // save.
        GetEventComp().Send<GameCloses>();
        SaveIfDirty();
    }

    private static void HandleEnergyImpl() => userData.energyData.Recover();

    private void DefineProperties()
    {
        var bus = GetEventComp();
        bus.DefineProperty(() => Id.Create(userData.GetUserId()));
        bus.DefineProperty(() => Name.Create(userData.GetUserName()));
        bus.DefineProperty(() => AvatarUrl.Create(userData.GetAvatarUrl()!));
        bus.DefineProperty(() => Coin.Create(userData.GetCoins()));
        bus.DefineProperty(() => Gem.Create(userData.GetGems()));
        bus.DefineProperty(() => Level.Create(userData.GetLevel()));
        bus.DefineProperty(() => Energy.Create(userData.energyData.curValue));
        bus.DefineProperty(() => OwlCoin.Create(userData.GetOwlCoin()));
        bus.DefineProperty(() => EnergyMaxValue.Create(userData.energyData.maxValue));
        bus.DefineProperty(() => Saved.Create(_isSaved));
        bus.DefineProperty(() => TimeState.Create(ZNewTimeUtils.isTimeValid, ZNewTimeUtils.timeSlot));
    }

    /// <summary>
    /// Called by OnLoaded when the whole record may have changed. Saved and TimeState are left out,
    /// as their values don't come from the record.
    /// </summary>
    private void NotifyAll()
    {
        Notify<Id>();
        Notify<Name>();
        Notify<AvatarUrl>();
        Notify<Coin>();
        Notify<Gem>();
        Notify<Energy>();
        Notify<EnergyMaxValue>();
        Notify<Level>();
        Notify<OwlCoin>();
    }

    private void Notify<T>() where T : ZGameEvent => GetEventComp().NotifyProperty<T>();

    /// <summary>
    /// Handlers are added and not removed, so a second call for the same record would make each
    /// change count and notify twice.
    /// </summary>
    private void Follow(ZUserData record)
    {
        record.DataChangedEvent += OnDataChanged;
        record.LoadedEvent += OnLoaded;
        record.NameChangedEvent += Notify<Name>;
        record.AvatarUrlChangedEvent += Notify<AvatarUrl>;
        record.LevelChangedEvent += Notify<Level>;
        record.OwlCoinChangedEvent += Notify<OwlCoin>;
        record.EnergyMaxChangedEvent += Notify<EnergyMaxValue>;
        record.CoinChangedEvent += Notify<Coin>;
        record.GemChangedEvent += Notify<Gem>;
        record.EnergyChangedEvent += Notify<Energy>;
        record.m3UserData.BoosterChangeEvent += OnBoosterChanged;
    }
}
