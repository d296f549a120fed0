/*
 * Tests the logic of chests, target improvements and skills without playing a level. A PlayerRun
 * supplies user data, the test adds the logic objects it needs, and requests go out as events
 * whose callbacks answer before Send returns. The logic must be added before the first event,
 * since it is what answers. Results are read back from the user data and the static helpers; the
 * skill test also opens a second run on the same folder to see what was saved.
 */
namespace Orvane.Game.Tests;

/// <summary>Level chests, improved targets and the skills they bring.</summary>
public class ProgressTests
{
    [Fact]
    public void A_level_chest_opens_three_times_and_never_gives_a_prize_twice()
    {
        using var run = new PlayerRun();
        run.Add<ZLevelChestLogic>();
        Assert.Equal(5, ZLevelChestHelper.GetNextChest()!.NeedLevel);
        run.User.SetLevel(12);
        var chest = ZLevelChestHelper.GetCurrentChest()!;
        // Level 12 reaches the chests for 5 and 10, and the lowest one not yet opened comes first.
        Assert.Equal(5, chest.NeedLevel);

        Assert.Equal(0, Open(chest)); // the prize that comes first for certain
        Assert.Equal((1500, 50), (run.User.GetCoins(), run.User.GetGems()));
        // After its first prize a chest is no longer the current one, but it can still be opened
        // for the rest.
        Assert.Equal(10, ZLevelChestHelper.GetCurrentChest()!.NeedLevel);
        var second = Open(chest);
        Assert.Contains(second, new[] { 1, 2 });
        Assert.Equal(second == 1 ? 45 : 40, run.User.GetGems());
        run.User.SetGems(19);
        // 19 gems don't pay for the third opening, and -1 means that nothing was opened.
        Assert.Equal(-1, Open(chest));
        // Prizes 1 and 2 are left after the first, so the third is the other one: 3 - 1 = 2 or 3 -
        // 2 = 1. Being free, it doesn't need the gems.
        Assert.Equal(3 - second, Open(chest, isFree: true));
        // All three prizes are out, so even a free opening is refused.
        Assert.Equal(-1, Open(chest, isFree: true));
        Assert.Equal(15, ZLevelChestHelper.GetNextChest()!.NeedLevel);

        int Open(ZTableLevelChest.Entry entry, bool isFree = false)
        {
            // A value that is no answer, so a request nobody answered can be told from the refusal
            // -1.
            var prize = -2;
            run.Send(OpenLevelChest.Create(entry, isFree, index => prize = index));
            return prize;
        }
    }

    [Fact]
    public void Improving_costs_what_the_record_says_and_wins_skills()
    {
        using var run = new PlayerRun();
        run.Add<ZSkillLogic>();
        run.Add<ZTarImproveLogic>();
        var progress = run.User.m3UserData;
        // Refused, as the target isn't unlocked yet.
        Assert.Null(Improve(ZLvTarget.BALLOON));
        progress.UnlockTarget("BALLOON");
        Assert.Null(Improve(ZLvTarget.BALLOON)); // no fragments
        run.Give(PlayerRun.GreyBalloon, 100);
        run.Give(106, 100);
        // The refused attempts have cost nothing.
        Assert.Equal(1000, run.User.GetCoins());

        // The first skill comes for certain, and in the authored order.
        var info = Improve(ZLvTarget.BALLOON, shown: 20)!;
        Assert.Equal((true, true, SkillType.EnergyLimit), (info.isUnlockSkill, info.success, info.skillType));
        // The price is 100 coins, 2 grey balloons and 1 of item 106, and the level goes from 1 to
        // 2. The level 20 named in the request has no influence on it.
        Assert.Equal((900, 98, 99, 2), (run.User.GetCoins(), run.User.otherItemData.GetItemCount(PlayerRun.GreyBalloon), run.User.otherItemData.GetItemCount(106), progress.GetTargetLevel("BALLOON")));
        Assert.Equal(35, run.User.energyData.maxValue);

        // The second place needs a level above 4; its first attempt is authored to fail, the next to succeed.
        Assert.False(Improve(ZLvTarget.BALLOON)!.success);
        Assert.False(Improve(ZLvTarget.BALLOON)!.success);
        // The two improvements just made came too early for the second place, so they don't count
        // as failed attempts.
        Assert.Equal(0, run.User.skillData.GetUnlockSkillFailedCount(ZLvTarget.BALLOON));
        Assert.False(Improve(ZLvTarget.BALLOON)!.success);
        Assert.Equal(1, run.User.skillData.GetUnlockSkillFailedCount(ZLvTarget.BALLOON));
        Assert.Equal(SkillType.Coin, Improve(ZLvTarget.BALLOON)!.skillType);
        Assert.Equal([SkillType.EnergyLimit, SkillType.Coin], ZSkillHelper.GetTargetSkillList(ZLvTarget.BALLOON)!.Select(skill => skill.skillType));

        // Coins are plentiful now, so the refusal comes from the level reached and not from the
        // price.
        progress.ChangeTargetLevel("BALLOON", 30);
        run.User.SetCoins(100000);
        Assert.Null(Improve(ZLvTarget.BALLOON));
        Assert.Equal(100000, run.User.GetCoins());

        ImproveInfo? Improve(ZLvTarget target, int shown = 1)
        {
            var answered = false;
            ImproveInfo? answer = null;
            run.Send(ImproveTarget.Create(new ImproveTargetData { target = target, level = shown }, (done, given) =>
            {
                answered = true;
                answer = given;
                // An improvement is reported as done exactly when its details come with it.
                Assert.Equal(done, given is not null);
            }));
            Assert.True(answered);
            return answer;
        }
    }

    [Fact]
    public void Skills_add_up_over_all_targets_and_come_back_after_a_restart()
    {
        using var folder = new TempFolder();
        using (var run = new PlayerRun(folder.Path))
        {
            run.Add<ZSkillLogic>();
            foreach (var target in new[] { ZLvTarget.SAND, ZLvTarget.JAM })
            {
                run.Send(UnlockSkillSuccess.Create(target, SkillType.Coin));
                run.Send(AddSkillLevelSuccess.Create(target, 0, SkillType.Coin));
            }
            // Both targets feed one shared skill. Two events for each of the two targets make
            // four, and the count is one less.
            Assert.Equal(3, ZSkillHelper.GetSkill(SkillType.Coin)!.overrideCount);
            run.Send(UnlockSkillSuccess.Create(ZLvTarget.SAND, SkillType.EnergyRecovery));
            // Put straight into the data, past the logic, to see what a restart does with such a
            // name.
            run.User.skillData.SkillDic["JAM"].Add(new SkillDataItem { level = 1, skillType = "Flying" });
            run.User.skillData.Save();
            run.Game.Host.Step();
        }
        // Starts only after the first run is disposed of and has left its data in the folder.
        using (var run = new PlayerRun(folder.Path))
        {
            run.Add<ZSkillLogic>();
            Assert.Equal(0.3f, ((ZCoinSkill)ZSkillHelper.GetSkill(SkillType.Coin)!).GetCoinAdditionRate());
            Assert.Equal(400, ZSkillHelper.GetEnergyCd());
            // The entry is kept in its place behind the coin skill.
            Assert.Equal("Flying", run.User.skillData.SkillDic["JAM"][1].skillType);

            run.Send(TargetLevelClear.Create());
            // Clearing the target levels takes the skills away as well, and the energy period
            // returns to its normal length.
            Assert.Null(ZSkillHelper.GetSkill(SkillType.Coin));
            Assert.Null(ZSkillHelper.GetTargetSkillList(ZLvTarget.SAND));
            Assert.Equal(PlayerRun.EnergyPeriod, run.User.energyData.recoverCd);
        }
    }

    [Fact]
    public void Luck_cannot_stay_away_for_ever()
    {
        using var run = new PlayerRun();
        var bomb = (ZImproveBombSkill)ZSkillBase.Create(ZTableManager.Instance.GetSkillByID(SkillType.ImproveBomb)!, 9);
        Assert.True(bomb.IsBombImproved());
        // Created like this the skill is certain, so the first try has to succeed.
        Assert.Equal(100, bomb.GetParam());

        // A low count makes success a matter of chance, which the loop below needs.
        bomb.overrideCount = 1;
        var misses = 0;
        var improved = 0;
        for (var i = 0; i < 2000; i++)
        {
            if (bomb.IsBombImproved())
                (improved, misses) = (improved + 1, 0);
            else
                Assert.InRange(++misses, 1, 5);
        }
        // The limit on misses alone would give about 2000 / 6 = 333 successes. At least 500 shows
        // that chance adds its share, and at most 850 that it isn't too generous.
        Assert.InRange(improved, 500, 850);
    }
}
