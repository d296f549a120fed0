namespace Orvane.Game.Tests;

/// <summary>A person's days at home: what he finds there, and how one becomes the next.</summary>
internal static class Days
{
    private const int DaySeconds = 86400;

    /// <summary>Somebody who has heard of everything that his level offers comes home and looks around.</summary>
    /// <param name="online">The network tells the time.</param>
    /// <param name="now">Else it is a Monday.</param>
    public static Person AtHome(int level, string? data = null, bool online = true, DateTime? now = null)
    {
        var person = Person.At(level, data);
        person.Game.Host.UtcNow = now ?? person.Game.Host.UtcNow;
        person.Habits.Remove("Main_Home_Dialog");
        foreach (var row in ZTableManager.Instance.GetNewFeature().entries)
            if (level >= row.UnlockLevel)
                ZGameRuntime.UserData.AddPoppedFeature(row.Id);
        if (online)
            ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(person.Game.Host.UtcNow));
        person.WaitUntil(() => ZUIManager.Instance.FindDialogByName("Main_Home_Dialog") is not null);
        person.Wait(2);
        return person;
    }

    /// <summary>Nothing happens for a day, or for several.</summary>
    public static void Sleep(this Person person, double days = 1)
    {
        person.Game.Host.Sleep(days * DaySeconds);
        // Many saves close together count as a fault of the game.
        person.Wait(3.2f);
    }

    /// <summary>Presses a menu button of the home screen, which must be there to be pressed.</summary>
    public static void Press(this Person person, ZMenuButtonManager.MenuButtonId id)
    {
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(1);
        var button = ZMenuButtonManager.Instance.GetState(id).button!;
        Assert.True(button.Object.ActiveInTree, $"there is no button {id}");
        person.Click(button.Node);
        person.Wait(0.5f);
    }

    public static bool HasBadge(ZMenuButtonManager.MenuButtonId id) => ZMenuButtonManager.Instance.GetState(id) is { visible: true, notify: true };

    /// <summary>Looks at a reward that fills the screen, and goes on.</summary>
    public static void TakeReward(this Person person) => person.Click("Common_Reward_Full_Screen_Dialog", "tapArea");
}
