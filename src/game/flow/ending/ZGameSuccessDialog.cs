/*
 * Accompanies the bonus time of a won level: coins fly from their cells to a target, and a label
 * adds them up. Init sets the starting sum, the look and whether skipping is allowed, and OnStart
 * listens for the events that earn coins. Each of them goes through FlyAndSync, which counts a
 * coin when it lands. The dialog ends through Finish, which waits for coins in flight, or through
 * OnSkip, which clears them and starts SkipBonusMode. Once skipTapped is set, new coins are
 * ignored and Finish no longer closes the dialog.
 */
namespace Orvane;

/// <summary>
/// Celebrates the won level, and counts the coins that its bonus time earns: each flies here from its cell.
/// </summary>
public sealed class ZGameSuccessDialog : ZGameDialogBase
{
    private const string TreasureOpen = "GameSuccessOpen_ForTreasure";

    // The flight leads over the top of the screen.
    private const float FlightTop = 810, FlightRise = 20, FlightTime = 1;

    /// <summary>
    /// Coins in the air. Each takes itself out on landing; Finish looks here to see whether it must
    /// wait.
    /// </summary>
    private readonly List<SceneObject> flyingFx = [];
    private readonly ZCoinSounds coinSounds = new();
    private ZEraseMapController? mapController;
    /// <summary>
    /// hasBasketCome is set by the open clip and decides which close clip a skip gets.
    /// </summary>
    private bool canSkip, skipTapped, hasBasketCome;

    // What the level pays anyway, and what the bonus time has brought so far.
    private int baseCount, exploreCount;
    private int coinTimes = 1;

    /// <summary>Hidden; copied for each coin in flight.</summary>
    [Authored] public SceneObject flyCoin { get; set; } = null!;
    [Authored] public SceneObject flyOwlCoin { get; set; } = null!;
    [Authored] public Node flyTarget { get; set; } = null!;
    [Authored] public SceneObject tapContinue { get; set; } = null!;

    /// <summary>Sparks when a coin arrives.</summary>
    [Authored] public ParticleView collectFx { get; set; } = null!;
    [Authored] public Label? chestLabel { get; set; }
    [Authored] public SceneObject? successFx { get; set; }
    [Authored] public SceneObject? coinLightFx { get; set; }
    [Authored] public SceneObject? coinPullFx { get; set; }
    [Authored] public SceneObject? chestFx { get; set; }
    [Authored] public SceneObject coinFull { get; set; } = null!;
    [Authored] public SceneObject owlCoinFull { get; set; } = null!;
    [Authored] public Material? coinMaterial { get; set; }
    [Authored] public Material? owlCoinMaterial { get; set; }

    /// <summary>The close clip for who skips before the basket has come.</summary>
    [Authored] public Clip? earlyCloseAnim { get; set; }

    /// <param name="callback">Follows when the dialog has opened.</param>
    public void Init(ZEraseMapController eraseMapController, Action? callback)
    {
        mapController = eraseMapController;
        isIgnoreMask = true;
        var runtime = eraseMapController.eraseRuntime;
        var isTreasure = runtime.gameMode == ZGameMode.TREASURE;
        PlaySound(isTreasure ? "m3_treasure_success" : "m3_success");

        var isCoinGoal = runtime.goal.IsCoinGoal;
        coinTimes = eraseMapController.isEditor ? 1 : ZLevelRewards.coinTimes;
        // A treasure level starts from 0 and a coin goal from the coins gathered, without the
        // factor. Other levels take the table's Coin times coinTimes: 50 with a factor of 2 gives
        // 100, and a level missing from the table gives 0.
        baseCount = isTreasure ? 0
            : isCoinGoal ? runtime.goal.targets.First(t => t.target == ZLvTarget.COIN).current
            : (ZTableManager.Instance.GetLevelByID(runtime.levelId)?.Coin ?? 0) * coinTimes;
        coinFull.Active = !isCoinGoal;
        owlCoinFull.Active = isCoinGoal;
        if ((isCoinGoal ? owlCoinMaterial : coinMaterial) is { } material)
        {
            // Inactive effects are included, as some are switched on only later and need the right
            // material by then.
            foreach (var fx in Object.Below<ZFxMaterial>(inactive: true))
                fx.SetMaterial(material);
        }

        // How long the callback waits: the length of the open clip, or 0 without one. A treasure
        // level plays its own clip and waits for that instead.
        var wait = openAnim?.Length ?? 0;
        if (isTreasure)
        {
            if (chestLabel.Exists())
                chestLabel.Object.Active = false;
            wait = PlayAnimation(TreasureOpen);
            // InitAnimation follows each change of closeAnim, here and in OnSkip.
            closeAnim = null;
            InitAnimation();
        }
        // Shows the starting sum before the first coin lands, so baseCount has to be set by now.
        SyncChestLabel();

        canSkip = !eraseMapController.isEditor && ZGameRuntime.UserData.GetLevel() >= ZGameRuntime.TableGameConfig.M3SkipLevel;
        tapContinue.Active = canSkip;
        this.Delay(wait, callback);
    }

    /// <summary>The bonus time is over: closes once the last coins have arrived. After a skip it is the skip that ends the level.</summary>
    public void Finish(Action? callback) => this.Delay(flyingFx.Count > 0 ? FlightTime : 0, () =>
    {
        // Asked after the wait, not when Finish is called, so a skip during the last flight still
        // counts.
        if (!skipTapped)
            ZUIManager.Instance.PopDialog(this, callback);
    });

    /// <summary>
    /// Closes without waiting for coins and, unlike Finish, whether or not a skip was tapped.
    /// </summary>
    public void CloseWithSkip(Action? callback) => ZUIManager.Instance.PopDialog(this, callback);

    /// <summary>A tap ends the bonus time at once.</summary>
    public void OnSkip()
    {
        if (!canSkip || skipTapped || mapController is null)
            return;
        skipTapped = true;
        // A treasure level has no close clip since Init, and the null check keeps it that way.
        if (!hasBasketCome && closeAnim is not null)
        {
            closeAnim = earlyCloseAnim;
            InitAnimation();
        }
        foreach (var coin in flyingFx)
            coin.Destroy();
        flyingFx.Clear();
        collectFx.Object.Active = false;
        foreach (var fx in (ReadOnlySpan<SceneObject?>)[successFx, coinLightFx, coinPullFx, chestFx])
        {
            if (fx.Exists())
                fx.Active = false;
        }
        // Runs on ZEraseManager, not on this dialog.
        ZEraseManager.Instance.StartRoutine(mapController.SkipBonusMode());
    }

    /// <summary>Called by the open clip when the coins pour out.</summary>
    public void ActivePullCoinFx()
    {
        // Noted even after a skip; only the effect is held back then.
        hasBasketCome = true;
        if (coinPullFx.Exists() && !skipTapped)
            coinPullFx.Active = true;
    }

    protected override void OnStart()
    {
        var events = GetEventComp();
        // An owl coin counts as 1, without coinTimes. The two kinds below are multiplied by it and
        // are left out on levels with a coin goal.
        events.Listen<EraseOwlCoin>(e => FlyAndSync(flyOwlCoin, e.element.coordinate, 1));
        events.Listen<EraseMagicExplore>(e =>
        {
            if (!e.isCoinGoal)
                FlyAndSync(flyCoin, e.element.coordinate, ZEraseDefine.MagicToCoin(e.element.name) * coinTimes);
        });
        events.Listen<EnergyItemExplore>(e =>
        {
            // Energy items earn coins only during the bonus time.
            if (e.isBonusMode && !e.isCoinGoal)
                FlyAndSync(flyCoin, e.coordinate, ZEraseDefine.EnergyToCoin() * coinTimes);
        });
    }

    private void FlyAndSync(SceneObject template, ZCoordinate cell, int coinCount)
    {
        if (skipTapped || coinCount <= 0)
            return;
        // Before Init there is no board to give a starting place, so the coins count at once
        // without a flight. The label catches up when Init syncs it.
        if (mapController is null)
        {
            exploreCount += coinCount;
            return;
        }
        var coin = template.Copy(template.Node.Parent!.Object);
        coin.Active = true;
        coin.Node.Position = mapController.eraseMapBoard.Coordinate2WordPos(cell);
        flyingFx.Add(coin);
        var end = flyTarget.Position;
        var control = (coin.Node.Position + end) / 2;
        // Lifts the middle of the path: a midpoint at 500 goes up to 810, one at 900 goes to 920.
        control.Y = control.Y < FlightTop ? FlightTop : control.Y + FlightRise;
        coin.Node.DoBezier(control, end, FlightTime, Space.World).Eased(Ease.InSine).OnDone(() =>
        {
            // Counted on landing, so the label rises together with the sparks and the sound.
            exploreCount += coinCount;
            SyncChestLabel();
            collectFx.Object.Active = true;
            // Stopped first, so that a coin landing during the last burst starts the sparks anew.
            collectFx.Stop();
            collectFx.Play();
            PlaySound(coinSounds.Next());
            flyingFx.Remove(coin);
            coin.Destroy();
        });
    }

    private void SyncChestLabel()
    {
        if (chestLabel.Exists())
            chestLabel.Text = (baseCount + exploreCount).ToString();
    }
}
