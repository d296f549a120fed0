/*
 * Takes a player through the mushroom event: gathering in levels, paying for pots in the ring
 * dialog, and what happens when the event ends or the time is unknown. Tests that begin within a
 * running event start with InMushroomDays, which passes the daily gift and the announcement by
 * habit and leaves the player at home with the event button showing. From there they change the
 * count in the shared record or send events, then compare the record with the screen. Pots are
 * bought in order; pot 1 costs 50 mushrooms and pot 2 costs 90.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>The mushroom days.</summary>
public sealed class MushroomTests
{
    private const string Ring = "Main_Mushroom_Dialog", Announcement = "Main_Mushroom_Open_Dialog", Reward = "Common_Reward_Full_Screen_Dialog";
    private const string Claim = "stump/claim", Other = "stump/other";
    private const int FirstLevel = 20;

    private static ZMushroomData Mushrooms => ZGameRuntime.UserData.mushroomData;
    private static bool HasButton => ZMenuButtonManager.Instance.GetState(MenuButtonId.Event_Mushroom).button!.Object.Active;

    [Fact]
    public void What_is_gathered_flies_home_and_buys_one_pot_after_the_other()
    {
        using var person = InMushroomDays();
        Assert.True(person.Seen.IndexOf("Main_Daily_Bonus_Dialog") < person.Seen.IndexOf(Announcement));
        var flown = 0;
        ZEventManager.Instance.Listen<MushroomAddAnimation>(e => flown = e.mushroomCount);
        person.Click("Main_Home_Dialog", "bottom/play/root/button");
        person.PlayUntil(() => flown > 0);
        Assert.Equal(Mushrooms.mushroomCount, flown);
        Assert.Equal("+" + flown, Person.Find("right/grid/mushroom/add/count").Object.Get<Label>()!.Text);
        // The upper bound also keeps 140 - flown from going below zero when the count is filled up
        // to 140.
        Assert.InRange(flown, 10, 140);
        person.GoHome();

        // What two more levels bring.
        ZEventManager.Instance.Send(MushroomAdd.Create(140 - flown, false));
        Assert.True(Days.HasBadge(MenuButtonId.Event_Mushroom));
        person.Press(MenuButtonId.Event_Mushroom);
        // 140 less 50 for pot 1 leaves 90, and pot 2 costs just that, so 0 is left and the badge
        // must be gone afterwards.
        foreach (var (pot, left) in new[] { (1, 90), (2, 0) })
        {
            // The bar comes to the price of what can be paid, and no further.
            person.WaitUntil(() => Person.Sees == Ring
                && Math.Abs(((RectNode)Person.Find("bar/room/part")).Corners[2].X - Person.Find($"row/step{pot}").Position.X) < 1);
            person.Click(Ring, Claim);
            // Whoever can't wait gets it once, and sees it.
            person.Click(Claim);
            person.Game.Host.Press(Key.Escape);
            person.TakeReward();
            person.WaitUntil(() => Person.Sees == Ring);
            // Only one payment was made in spite of the second tap, and GetNoClaimedReward gives
            // the next pot still shut.
            Assert.Equal((left, true, pot + 1), (Mushrooms.mushroomCount, Mushrooms.IsRewardClaimed(pot), ZMushroomHelper.GetNoClaimedReward()));
        }
        person.Click(Ring, "close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.False(Days.HasBadge(MenuButtonId.Event_Mushroom));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_pot_that_is_only_looked_at_stays_shut_until_its_turn()
    {
        using var person = InMushroomDays();
        Mushrooms.AddMushroomCount(400);
        var tips = new List<string>();
        ZEventManager.Instance.Listen<PromptShowTip>(e => tips.Add(e.text));
        person.Press(MenuButtonId.Event_Mushroom);
        person.Click(Ring, "row/step5/touch");
        // A count update that arrives meanwhile must not throw the view back to the pot that is
        // next.
        ZEventManager.Instance.Send<SyncMushroomCount>();
        person.Wait(1);
        Assert.True(Person.Find(Other).Object.Active);
        // Sent past the button, claims for a pot out of turn and for number 99 are both answered
        // with false, and the 400 mushrooms stay.
        ZEventManager.Instance.Send(MushroomClaimedReward.Create(5, given => Assert.False(given)));
        ZEventManager.Instance.Send(MushroomClaimedReward.Create(99, given => Assert.False(given)));
        Assert.Equal(400, Mushrooms.mushroomCount);

        // The grey button leads back to the pot that is next, if that can be paid for.
        person.Click(Ring, Other);
        person.Wait(1);
        Assert.True(Person.Find(Claim).Object.Active);
        person.Click("stump/next");
        person.Wait(1);
        // Ten are fewer than the 50 for pot 1, so the grey button can't lead back and gives a tip
        // instead.
        Mushrooms.SetMushroomCount(10);
        person.Click(Other);
        Assert.Equal(["A few more mushrooms, please"], tips);
        person.Click("stump/previous");
        person.Wait(1);
        // Even pot 1, whose turn it is, shows the grey button now, and this tap brings a second
        // tip.
        person.Click(Other);
        Assert.Equal(2, tips.Count);
        person.Click("stump/chest1/touch");
        person.Wait(0.5f);
        Assert.Equal([1, 141], Person.Find("bubble").Object.Below<ZCommonItem>().Select(item => item.ItemId));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void After_the_last_pot_the_first_one_stands_there_again()
    {
        using var person = InMushroomDays();
        Mushrooms.AddMushroomCount(2450);
        // Pots 1 to 7 are claimed in the record, so that the dialog only has to pay for the
        // eighth.
        for (var pot = 1; pot < 8; pot++)
            Mushrooms.ClaimedReward(pot);
        person.Press(MenuButtonId.Event_Mushroom);
        person.Click(Ring, Claim);
        person.TakeReward();
        // The record alone could change before the picture does, so the wait is for the first cap
        // to lose its awake look.
        person.WaitUntil(() => Person.Sees == Ring && !Person.Find("ring/cap1/awake").Object.Active);
        Assert.Equal((0, 1), (Mushrooms.mushroomCount, ZMushroomHelper.GetNoClaimedReward()));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void When_the_days_end_an_open_level_still_counts_and_an_open_ring_still_pays()
    {
        using var person = InMushroomDays();
        var carries = (0, 0);
        // Level 51 is far above the player's 20, yet as a master level it carries mushrooms at 30
        // percent.
        ZEventManager.Instance.Listen<EraseStartGame>(e => carries = (e.extraData.subscriptItemId, e.extraData.subscriptPercent));
        ZEventManager.Instance.Send(ErasePlayMaster.Create(51, ZGameTools.LoadLevelMapDatas(51)!, [], false));
        Assert.Equal((ZMushroomHelper.COLLECT_ITEM_ID, 30), carries);
        person.WaitUntil(() => person.IsReady);
        // The event runs out while the level is open; what the level carries was settled at its
        // start and must still be credited.
        person.Sleep(3.1);
        Assert.False(ZMushroomHelper.IsMushroomEventOpen());
        // Another attempt would have no mushrooms any more.
        ZEraseManager.Instance.eraseController!.eraseRuntime.AddMove(40, false);
        var gathered = false;
        ZEventManager.Instance.Listen<MushroomAdd>(_ => gathered = true);
        person.PlayUntil(() => gathered);
        person.GoHome();
        Assert.False(HasButton);
        Assert.True(Mushrooms.mushroomCount > 0);

        // The ring was opened before the end.
        Mushrooms.SetMushroomCount(50);
        ZEventManager.Instance.Send<OpenMushroomDialog>();
        person.Click(Ring, Claim);
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Ring);
        Assert.True(Mushrooms.IsRewardClaimed(1));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Nobody_is_offered_the_pass_but_who_holds_it_has_everything_twice()
    {
        using var person = InMushroomDays();
        Mushrooms.AddMushroomCount(70);
        person.Press(MenuButtonId.Event_Mushroom);
        Assert.False(Person.Find("pass").Object.Active);
        ZUIManager.Instance.PushDialog("Main_Mushroom_Iap_Dialog");
        // Accepting twice must double only once: 70 becomes 140, not 280.
        for (var times = 0; times < 2; times++)
            ZEventManager.Instance.Send<AcceptMushroomIap>();
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Ring);
        person.Wait(1);
        Assert.Equal((140, true), (Mushrooms.mushroomCount, Mushrooms.isBoughtIap));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Without_the_time_no_mushroom_days_begin_but_running_ones_go_on()
    {
        using var folder = new TempFolder();
        // The first run has to be closed before the second one starts from the same folder.
        using (var offline = Days.AtHome(FirstLevel, folder.Path, online: false))
        {
            Assert.Equal("Main_Home_Dialog", Person.Sees);
            Assert.False(HasButton);
            // Now the time is known as if a server had answered, and the homecoming sent next
            // makes the game look for the event again.
            ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(offline.Game.Host.UtcNow));
            ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.game_start));
            offline.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
            offline.Habits[Announcement] = "panel/ok";
            offline.PlayUntil(() => offline.Seen.Contains(Announcement));
            offline.GoHome();
            offline.Wait(4);
        }
        // Offline again, but the running event was kept in the folder, so its button shows without
        // a new announcement.
        using var person = Days.AtHome(FirstLevel + 1, folder.Path, online: false);
        Assert.Equal("Main_Home_Dialog", Person.Sees);
        Assert.True(HasButton);
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// The rate depends on the distance relative to the player's own level: level 4 for a player at
    /// 5 is a fifth away, like 80 for one at 100, and both give 22. A tenth either way still gives
    /// 30; 151 for a player at 100 is 51 percent away and gives 7.
    /// </summary>
    [Theory]
    [InlineData(100, 90, 30)]
    [InlineData(100, 110, 30)]
    [InlineData(100, 85, 25)]
    [InlineData(100, 80, 22)]
    [InlineData(100, 70, 18)]
    [InlineData(100, 60, 13)]
    [InlineData(100, 50, 10)]
    [InlineData(100, 151, 7)]
    [InlineData(5, 5, 30)]
    [InlineData(5, 4, 22)]
    public void Fewer_grow_far_from_the_players_level(int player, int level, int percent)
    {
        using var game = GameRun.Empty();
        ZGameRuntime.UserData = new ZUserData();
        ZGameRuntime.UserData.SetLevel(player);
        Assert.Equal(percent, ZMushroomHelper.GetCollectItemRate(level));
    }

    /// <summary>Somebody who has just come to the level of the mushroom days, and has heard of them.</summary>
    private static Person InMushroomDays()
    {
        var person = Days.AtHome(FirstLevel);
        person.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
        person.Habits[Announcement] = "panel/ok";
        person.GoHome();
        Assert.True(HasButton);
        return person;
    }
}
