/*
 * Shows single energy dialogs on a bare stage and compares their labels and buttons with the user
 * data. The test framework builds a new instance for each test, so each has its own _game, which
 * Dispose ends. Open puts a dialog up, messages or direct calls change energy and gems, and
 * Host.Play lets time pass so that the display can follow.
 */
namespace Orvane.Game.Tests;

/// <summary>Energy as the player meets it: what it costs, when it comes, and how the counters follow.</summary>
public sealed class EnergyDialogTests : IDisposable
{
    private readonly GameRun _game = new("");

    public void Dispose() => _game.Dispose();

    private static EnergyData Energy => ZGameRuntime.UserData.energyData;

    /// <summary>
    /// Plays half a second after showing, so the dialog has settled before a test reads or taps it.
    /// </summary>
    private T Open<T>(string name) where T : ZGameDialogBase
    {
        var dialog = ZStage.Show("Dialogs/" + name).Get<T>()!;
        _game.Host.Play(0.5f);
        return dialog;
    }

    /// <summary>
    /// The last argument is true here, while the counter test passes false to make the label wait
    /// for its animation.
    /// </summary>
    private static void Add(int count) => ZEventManager.Instance.Send(UserAddItem.Create(ZUserData.ItemType.ENERGY, count, ResourceSlot.Debug, true));

    [Fact]
    public void Who_is_tired_sees_how_long_a_rest_takes()
    {
        var dialog = Open<ZMainEnergyNotEnoughDialog>("Main_Energy_Not_Enough_Dialog");
        // Fills up first, so the next line leaves exactly 3 whatever the player started with: at a
        // maximum of 30 it takes 27.
        Energy.IncreaseEnergy(Energy.maxValue - Energy.curValue, false);
        Energy.DecreaseEnergy(Energy.maxValue - 3);
        _game.Host.Play(0.3f);
        var missing = ZGameRuntime.TableGameConfig.M3EnterEnergy - 3;
        // The estimate is the missing points times the period, less the part of the running period
        // that has passed, which is under a second here.
        Assert.InRange(Energy.SecondsUntil(ZGameRuntime.TableGameConfig.M3EnterEnergy), missing * Energy.recoverCd - 1, missing * Energy.recoverCd);
        var before = dialog.rest.Text;
        _game.Host.Play(1.5f);
        Assert.NotEqual(before, dialog.rest.Text);

        // The films of the day are used up; a new one begins.
        while (EnergyVideo.Left() is not null)
            ZGameRuntime.UserData.adData.WatchVideo(ZAdLogic.REWARD_VIDEO_SLOT_ENERGY);
        // One more point is still too little, but the change makes the dialog look at the films
        // again and hide its button.
        Add(1);
        Assert.False(dialog.videoBtn!.Active);
        ZGameRuntime.UserData.adData.Clear();
        ZEventManager.Instance.Send<NormalDayRefresh>();
        _game.Host.Play(0.2f);
        Assert.True(dialog.videoBtn.Active);

        // The player has 4 by now, so this ends one above what a level needs.
        Add(missing);
        _game.Host.Play(0.3f);
        Assert.Equal(CommonUtils.Localization("TID_UI_ENERGY_RESTED"), dialog.rest.Text);
    }

    [Fact]
    public void The_first_purchases_of_a_day_are_cheaper_and_nothing_is_sold_on_credit()
    {
        var dialog = Open<ZMainBuyEnergyDialog>("Main_Buy_Energy_Dialog");
        var prices = ZTableManager.Instance.GetTimesPrice().entries;
        var energy = Energy.curValue;
        ZEventManager.Instance.Send(UserAddItem.Create(ZUserData.ItemType.GEM, 1000, ResourceSlot.Debug, true));
        // Goes two purchases past the end of the price table, to show that the last row's price
        // stays in force.
        for (var i = 0; i < prices.Count + 2; i++)
        {
            var price = prices[Math.Min(i, prices.Count - 1)].EnergyGemCost;
            // The sale mark belongs to prices that differ from the last row's, which is the
            // regular one.
            Assert.Equal((price.ToString(), price != prices[^1].EnergyGemCost), (dialog.price.Text, dialog.sale.Active));
            var gems = ZGameRuntime.UserData.GetGems();
            // Calls the handler and not the button, because taps in quick succession count as one.
            dialog.OnBuy();
            Assert.Equal(gems - price, ZGameRuntime.UserData.GetGems());
        }
        Assert.Equal(energy + (prices.Count + 2) * ZGameRuntime.TableGameConfig.BuyEnergyCount, Energy.curValue);

        // Spends all the gems; the purchase that follows must change neither energy nor gems.
        ZEventManager.Instance.Send(UserCheckAndCostItem.Create(2, (int)ZGameRuntime.UserData.GetGems(), null, ResourceSlot.Debug));
        energy = Energy.curValue;
        dialog.OnBuy();
        Assert.Equal((energy, 0), (Energy.curValue, ZGameRuntime.UserData.GetGems()));
    }

    [Fact]
    public void A_double_click_buys_once()
    {
        Open<ZMainBuyEnergyDialog>("Main_Buy_Energy_Dialog");
        ZEventManager.Instance.Send(UserAddItem.Create(ZUserData.ItemType.GEM, 1000, ResourceSlot.Debug, true));
        var before = Energy.buyTimes;
        // No time passes between the two taps, so the second is ignored. After 1.1 seconds the
        // button works again.
        _game.Host.Tap("buy");
        _game.Host.Tap("buy");
        Assert.Equal(before + 1, Energy.buyTimes);
        _game.Host.Play(1.1f);
        _game.Host.Tap("buy");
        Assert.Equal(before + 2, Energy.buyTimes);
    }

    [Fact]
    public void The_tent_counts_down_and_gives_its_gift_once_a_day()
    {
        var dialog = Open<ZMainEnergyRecoveryDialog>("Main_Energy_Recovery_Dialog");
        // No valid time has arrived yet, so the offline hint is visible beside the count down.
        Assert.Equal((true, false, true), (dialog.onLineRoot.Active, dialog.energyFullRoot.Active, dialog.offlineTip.Active));
        Add(100);
        Assert.Equal((false, true), (dialog.onLineRoot.Active, dialog.energyFullRoot.Active));

        // The time has to be valid before the game logic is added, since the daily gift depends on
        // knowing the day.
        ZNewTimeUtils.SyncNtpTime(ZGameConfig.BuildTime + 3600);
        new SceneObject("game").Add<ZGameLogic>();
        Assert.Equal((true, false), (dialog.energyRewardRoot.Active, dialog.recoveryRoot.Active));
        var energy = Energy.curValue;
        dialog.OnClaim();
        // The second claim must add nothing, as the sum below contains the reward once.
        dialog.OnClaim();
        Assert.Equal(energy + ZGameRuntime.TableGameConfig.EnergyDailyReward, Energy.curValue);
        Assert.False(dialog.energyRewardRoot.Active);
    }

    [Fact]
    public void A_counter_holds_the_old_number_until_the_reward_has_landed()
    {
        Open<ZMainBuyEnergyDialog>("Main_Buy_Energy_Dialog");
        // The counter does not belong to the dialog, so the search starts one level above the UI
        // manager.
        var label = ZUIManager.Instance.Object.Node.Parent!.Object.Below<ZUserEnergyLabel>().First().Object.Get<Label>()!;
        var old = label.Text;
        ZEventManager.Instance.Send(UserAddItem.Create(ZUserData.ItemType.ENERGY, 7, ResourceSlot.Debug, false));
        _game.Host.Play(0.5f);
        // The seven points are already in the data, but the counter keeps still until the
        // animation message arrives.
        Assert.Equal(old, label.Text);
        ZEventManager.Instance.Send(UserResSyncAnim.Create<LabelUpdateAnimCommon>(ZUserData.ItemType.ENERGY, true));
        Assert.Equal(old, label.Text);
        _game.Host.Play(0.1f);
        // A tenth of a second into the count the label is between the two ends: from 30 it would
        // show 31 to 36, not yet 37.
        Assert.InRange(int.Parse(label.Text), int.Parse(old) + 1, int.Parse(old) + 6);
        // Spent while the number still counts up.
        Energy.DecreaseEnergy(1);
        // The count was heading for old + 7. It has to end at the real value, one less, and not at
        // the number it set out for.
        _game.Host.Play(0.2f);
        Assert.Equal(Energy.curValue.ToString(), label.Text);
    }
}
