/*
 * Claims daily gifts through the dialog while the test moves the clock, and compares what the
 * player sees with the two numbers in the gift record. currentDay is the day on offer and
 * rewardDay the last one fetched, so equal numbers mean that nothing waits. Each test starts its
 * own game at level 12. Where gifts are recorded by a listener, it has to be in place before the
 * first claim.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>The gift of the day.</summary>
public sealed class GiftTests
{
    private const string Dialog = "Main_Daily_Bonus_Dialog";

    private static ZDailyBonusData Gift => ZGameRuntime.UserData.dailyBonusData;

    [Fact]
    public void It_comes_by_itself_waits_when_a_day_is_missed_and_begins_anew_after_seven()
    {
        using var person = Days.AtHome(12);
        Assert.Equal(Dialog, Person.Sees);
        var given = new List<(int Item, int Count)>();
        ZEventManager.Instance.Listen<UserAddItem>(e => given.Add((e.itemId, e.count)));
        for (var day = 1; day <= 7; day++)
        {
            if (day > 1)
            {
                // Before day 3 four days pass instead of one, and the title must still say day 3:
                // missed days neither skip a gift nor start the round again.
                person.Sleep(day == 3 ? 4 : 1);
                Assert.True(Days.HasBadge(MenuButtonId.Daily_Bonus));
                person.Press(MenuButtonId.Daily_Bonus);
            }
            Assert.Equal("Day " + day, Person.Find("panel/ribbon/title").Object.Get<Label>()!.Text);
            var reward = ZDailyBonusLogic.RewardOf(day)!;
            given.Clear();
            person.Click("panel/waits/claim");
            person.Game.Host.Press(Key.Escape); // not while the gift is on its way
            person.TakeReward();
            Assert.Equal([(reward.ItemId, reward.ItemNum)], given);
            person.WaitUntil(() => Person.Sees == Dialog);
            Assert.Equal((day, day), (Gift.currentDay, Gift.rewardDay));
            person.Click(Dialog, "panel/close");
            person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
            Assert.False(Days.HasBadge(MenuButtonId.Daily_Bonus));
        }
        person.Sleep();
        // Day 7 was fetched, so the next day opens a new round with day 1 waiting and nothing
        // fetched.
        Assert.Equal((1, 0), (Gift.currentDay, Gift.rewardDay));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_next_one_appears_before_the_players_eyes_when_the_game_day_turns()
    {
        using var person = Days.AtHome(12);
        ZSkillHelper.UnlockSkill(SkillType.Gem, 1);
        var gems = ZGameRuntime.UserData.GetGems();
        person.Click("panel/waits/claim");
        person.WaitUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        // The gems are already booked when the reward screen shows, before the player takes them.
        Assert.Equal(gems + ZDailyBonusLogic.GemsOfSkill(), ZGameRuntime.UserData.GetGems());
        Assert.Equal([1, 2], Person.Find("grid").Object.Below<ZCommonItem>().Select(item => item.ItemId));
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Dialog);
        Assert.Equal("Next gift at " + ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToString("HH:mm"), Person.Find("panel/fetched/next").Object.Get<Label>()!.Text);
        // The dialog stays open while the day turns and must change to day 2 without being opened
        // again.
        person.Sleep(0.5);
        Assert.True(Person.Find("panel/waits").Object.Active);
        Assert.Equal("Day 2", Person.Find("panel/ribbon/title").Object.Get<Label>()!.Text);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Without_the_time_a_waiting_gift_can_be_fetched_but_no_new_one_comes()
    {
        using var person = Days.AtHome(12, online: false);
        Assert.Equal("Main_Home_Dialog", Person.Sees);
        person.Press(MenuButtonId.Daily_Bonus);
        person.Click("panel/waits/claim");
        // A second tap during the claim must not move the days on; the record still says (1, 1) at
        // the end.
        person.Click("panel/waits/claim");
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Dialog);
        person.Sleep(3);
        Assert.Equal("Go online for the next gift", Person.Find("panel/fetched/next").Object.Get<Label>()!.Text);
        // Asks for a new day past the dialog; without a server's time the record stays at day 1.
        ZEventManager.Instance.Send<GetDailyBonus>();
        Assert.Equal((1, 1), (Gift.currentDay, Gift.rewardDay));
        Assert.Contains("Daily gift: day 1, fetched up to 1; no new day begins until a time server has answered", File.ReadAllText(Path.Combine(person.Game.Data, "log.txt")));
        Assert.Empty(person.Game.Errors);
    }
}
