/*
 * Checks the energy notice from the player's side: play, go home, open the settings, minimise the
 * window, and come back through the notice. Person acts as the player, while Minimise lets time
 * pass in steps of a minute and returns how many it took. The settings dialog is left open on
 * purpose, because the player must find it again on return.
 */
namespace Orvane.Game.Tests;

/// <summary>Somebody has played for a while, and minimises the window.</summary>
public sealed class CalledBackTests
{
    [Fact]
    public void He_is_told_when_the_energy_is_full_and_finds_the_screen_that_he_left()
    {
        using var person = Person.At(9);
        person.PlayUntil(() => ZGameRuntime.UserData.GetLevel() == 15, 3000);
        person.GoHome();
        OpenSettings(person);
        var opened = 0;
        ZEventManager.Instance.Listen<BI_Notification_Open>(_ => opened++);
        var energy = ZGameRuntime.UserData.energyData;
        var missing = energy.maxValue - energy.curValue;
        // With full energy there would be nothing to wait for, and the range below would make no
        // sense.
        Assert.True(missing > 0);
        // Part of the next one may have come already.
        Assert.InRange(Minimise(person), (missing - 1) * energy.recoverCd / 60f, missing * energy.recoverCd / 60f + 1.5f);
        Assert.Single(person.Game.Host.ShownNotices);

        person.Game.Host.ClickNotice();
        person.Wait(1);
        Assert.Equal(("Main_Setting_Dialog", 1, 0), (Person.Sees, opened, person.Game.Host.ShownNotices.Count));
        Assert.True(energy.isFullEnergy);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void With_the_switch_off_nothing_comes()
    {
        using var person = Tired();
        person.Click("panel/rows/notification/on");
        // 1440 is the limit of the loop, and here it means that no notice was shown, although the
        // energy was empty.
        Assert.Equal(24 * 60, Minimise(person));
    }

    [Fact]
    public void Where_the_system_shows_none_there_is_no_switch()
    {
        using var person = Person.At(9);
        // Set before the settings open, so that the dialog is built knowing it.
        person.Game.Host.HasNotices = false;
        person.GoHome();
        person.Click("left/setting");
        person.WaitUntil(() => Person.Sees == "Main_Setting_Dialog");
        Assert.False(Person.Find("panel/rows/notification").Object.Active);
    }

    /// <summary>In the settings, without any energy.</summary>
    private static Person Tired()
    {
        var person = Person.At(9);
        person.GoHome();
        ZGameRuntime.UserData.energyData.DecreaseEnergy(ZGameRuntime.UserData.energyData.curValue);
        OpenSettings(person);
        return person;
    }

    private static void OpenSettings(Person person)
    {
        // A fixed zone keeps the result independent of where the test runs.
        ZGameRuntime.Instance.GetLogic<ZNotificationLogic>()!.zone = TimeZoneInfo.Utc;
        person.Click("left/setting");
        person.WaitUntil(() => Person.Sees == "Main_Setting_Dialog");
        person.Wait(1);
    }

    /// <summary>Minutes until something comes; a day at most.</summary>
    private static int Minimise(Person person)
    {
        person.Game.Host.Pause(true);
        var minutes = 0;
        for (; minutes < 24 * 60 && person.Game.Host.ShownNotices.Count == 0; minutes++)
            person.Game.Host.Step(60);
        return minutes;
    }
}
