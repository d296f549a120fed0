/*
 * Checks the recovery of energy by moving the clock of a PlayerRun. A new player has 30 points,
 * which is also the maximum, and gets one back per Period. Sleep jumps ahead in time, and the Play
 * after it runs the frames in which the recovery is worked out. TimeArrives supplies a trusted
 * time, which closed-game recovery waits for; tests across a restart share a folder and end the
 * first run before starting the second.
 */
namespace Orvane.Game.Tests;

/// <summary>Energy recovers by itself, whatever sleeps, restarts and clocks do.</summary>
public class EnergyTests
{
    private const int Period = PlayerRun.EnergyPeriod;

    [Fact]
    public void What_is_spent_comes_back_point_by_point()
    {
        using var run = new PlayerRun();
        var energy = run.User.energyData;
        run.TimeArrives();
        energy.DecreaseEnergy(5);

        run.Game.Host.Sleep(2 * Period + 50);
        run.Game.Host.Play(1);
        Assert.Equal(27, energy.curValue);

        // The 50 seconds still count: the next point needs 550 more.
        run.Game.Host.Sleep(Period - 60);
        // About 591 seconds of the 600 have passed, so no point yet; the next 20 take it over the
        // edge.
        run.Game.Host.Play(1);
        Assert.Equal(27, energy.curValue);
        run.Game.Host.Sleep(20);
        run.Game.Host.Play(1);
        Assert.Equal(28, energy.curValue);

        // A hundred periods would be worth a hundred points, but recovery stops at the maximum of
        // 30.
        run.Game.Host.Sleep(100 * Period);
        run.Game.Host.Play(1);
        Assert.Equal(30, energy.curValue);
    }

    /// <summary>
    /// From 20 points, three periods and 100 seconds away give 23 and keep the 100 seconds. Another
    /// 550 make that 650, enough for one more period, hence 24.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 20)]
    [InlineData(3 * Period + 100, 0, 23)]
    [InlineData(3 * Period + 100, Period - 50, 24)]
    [InlineData(100 * Period, 0, 30)]
    public void It_recovers_while_the_game_is_closed(int closed, int played, int expected)
    {
        using var folder = new TempFolder();
        DateTime left;
        using (var run = new PlayerRun(folder.Path))
        {
            run.TimeArrives();
            run.User.energyData.DecreaseEnergy(10);
            // Runs one frame after spending and notes the time, from which the second run counts
            // its absence.
            run.Game.Host.Step();
            left = run.Game.Host.UtcNow;
        }

        using var again = new PlayerRun(folder.Path);
        again.Game.Host.Step();
        // Until a valid time is known, the absence earns nothing.
        Assert.Equal(20, again.User.energyData.curValue);
        again.TimeArrives(left.AddSeconds(closed));
        again.Game.Host.Sleep(played);
        again.Game.Host.Play(1);
        Assert.Equal(expected, again.User.energyData.curValue);
    }

    /// <summary>
    /// The device's clock is a year ahead or behind in both runs. The points follow the time that
    /// TimeArrives brings, so one period after leaving is worth one point.
    /// </summary>
    [Theory]
    [InlineData(365)]
    [InlineData(-365)]
    public void The_devices_clock_moves_nothing(int days)
    {
        using var folder = new TempFolder();
        DateTime left;
        using (var run = new PlayerRun(folder.Path))
        {
            run.TimeArrives();
            run.User.energyData.DecreaseEnergy(10);
            run.Game.Host.Step();
            left = run.Game.Host.UtcNow;
            run.Game.Host.UtcNow = left.AddDays(days);
            run.Game.Host.Play(1);
            Assert.Equal(20, run.User.energyData.curValue);
        }

        using var again = new PlayerRun(folder.Path);
        again.Game.Host.UtcNow = left.AddDays(days);
        again.Game.Host.Play(1);
        Assert.Equal(20, again.User.energyData.curValue);
        again.TimeArrives(left.AddSeconds(Period));
        again.Game.Host.Play(1);
        Assert.Equal(21, again.User.energyData.curValue);
    }

    [Fact]
    public void A_period_that_began_in_the_future_begins_now()
    {
        using var run = new PlayerRun();
        var energy = run.User.energyData;
        energy.DecreaseEnergy(10);
        // More than eleven days ahead: taken at its word, this start would hold up the recovery
        // for all that time.
        energy.cdStart = ZNewTimeUtils.GetServerTime() + 1_000_000;
        run.TimeArrives();

        run.Game.Host.Sleep(Period + 1);
        run.Game.Host.Play(1);
        Assert.Equal(21, energy.curValue);
        // The start must have been moved back to the present, not just skipped over.
        Assert.InRange(ZNewTimeUtils.GetServerTime() - energy.cdStart, 0, Period);
    }

    [Fact]
    public void A_raised_maximum_starts_the_recovery_of_a_full_player()
    {
        using var run = new PlayerRun();
        var energy = run.User.energyData;
        run.TimeArrives();
        energy.DecreaseEnergy(1);
        run.Game.Host.Sleep(Period);
        run.Game.Host.Play(1);
        Assert.True(energy.isFullEnergy);

        // A day later the skill comes: nothing is owed for that day.
        run.Game.Host.Sleep(86400);
        // The day at full energy would be worth 144 points. Raising the maximum must start a new
        // period instead of paying for that time, so the player stays at 30 and has 32 two periods
        // later.
        energy.maxValue = 35;
        run.Game.Host.Play(1);
        Assert.Equal(30, energy.curValue);
        run.Game.Host.Sleep(2 * Period);
        run.Game.Host.Play(1);
        Assert.Equal(32, energy.curValue);
    }

    [Fact]
    public void Gifts_pass_the_maximum_and_spending_below_it_keeps_the_period()
    {
        using var run = new PlayerRun();
        var energy = run.User.energyData;
        // Item 3 is energy, and a gift may go past the maximum.
        run.Give(3, 10);
        Assert.Equal(40, energy.curValue);
        Assert.True(run.Pay(3, 5));
        // At 35 the player is still above 30, so three periods bring nothing.
        run.Game.Host.Sleep(Period * 3);
        run.Game.Host.Play(1);
        Assert.Equal(35, energy.curValue);

        // Falls from 35 to 25, below the maximum, and so starts a period.
        Assert.True(run.Pay(3, 10));
        run.Game.Host.Sleep(Period - 100);
        // Leaves 20 after 500 seconds. The period must go on: 110 seconds later it is complete and
        // gives 21, whereas a new one would have given nothing yet.
        Assert.True(run.Pay(3, 5));
        run.Game.Host.Sleep(110);
        run.Game.Host.Play(1);
        Assert.Equal(21, energy.curValue);
        // One more than there is; the payment is refused as a whole and takes nothing.
        Assert.False(run.Pay(3, 22));
        Assert.Equal(21, energy.curValue);
    }

    [Fact]
    public void A_broken_period_never_stops_the_recovery()
    {
        using var run = new PlayerRun();
        var energy = run.User.energyData;
        // A negative period is raised to 1 when set, while a saved 0 is replaced by the normal
        // period on loading.
        energy.recoverCd = -20;
        Assert.Equal(1, energy.recoverCd);
        var saved = energy.ToJson();
        saved["recoverCd"] = 0;
        energy.FromJson(saved);
        Assert.Equal(Period, energy.recoverCd);
    }
}
