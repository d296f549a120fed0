/*
 * Presses random buttons, Escape and board moves through PressSomething and checks that the game
 * logs no errors and that home can be reached again. Each Random has a fixed seed, so its sequence
 * of choices is the same on each run. The loops that look for the way home have an upper limit and
 * fail with the name of the dialog that holds the person.
 */
namespace Orvane.Game.Tests;

/// <summary>Somebody who presses whatever there is, at any moment.</summary>
public sealed class CarelessPersonTests
{
    [Theory]
    [InlineData(20)]
    [InlineData(31)]
    [InlineData(38)]
    [InlineData(45)] // the trail is open, and its map leads back
    public void Nothing_breaks_and_the_way_home_stays_open(int level)
    {
        using var person = Days.AtHome(level);
        ZGameRuntime.UserData.SetGems(500);
        ZGameRuntime.UserData.mushroomData.AddMushroomCount(500);
        var random = new Random(level);
        // Goes on for at least 250 presses and then until home is on top: being home at press 100
        // does not end it, and being elsewhere at press 250 does not either.
        for (var presses = 0; presses < 250 || Person.Sees != "Main_Home_Dialog"; presses++)
        {
            Assert.True(presses < 2000, "there is no way out of " + Person.Sees);
            PressSomething(person, random);
        }
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_treasure_trail_leads_home_too()
    {
        using var person = Days.AtHome(45);
        var random = new Random(45);
        for (var presses = 0; presses < 250 || Person.Sees != "Main_Home_Dialog"; presses++)
        {
            Assert.True(presses < 2000, "there is no way out of " + Person.Sees);
            // Opens the trail anew each time he is home, so that the presses are spent there and
            // not on the home screen.
            if (Person.Sees == "Main_Home_Dialog")
                ZEventManager.Instance.Send<ClickOrvaneTreasureIcon>();
            PressSomething(person, random);
        }
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Every_place_around_home_has_a_way_back()
    {
        using var person = Days.AtHome(45);
        ZGameRuntime.UserData.SetGems(500);
        var random = new Random(45);
        string[] places = ["Main_Bag_Dialog", "Main_Improve_Dialog", "Main_Level_List_Dialog", "Main_Owl_Shop_Dialog", "Main_Daily_Task_Dialog",
            "Main_Daily_Bonus_Dialog", "Main_Level_Chest_Dialog", "Main_Setting_Dialog", "Main_Orvane_Treasure_Dialog"];
        foreach (var place in places)
        {
            GoHome();
            if (place == "Main_Orvane_Treasure_Dialog")
                ZEventManager.Instance.Send<ClickOrvaneTreasureIcon>();
            else
                ZUIManager.Instance.PushDialogIfNotExist(place);
            person.WaitUntil(() => Person.Sees == place, 5);
            for (var presses = 0; presses < 12; presses++)
                PressSomething(person, random);
        }
        // The way back from each place is tested by the GoHome before the next one, so the last
        // place needs this call.
        GoHome();
        Assert.Empty(person.Game.Errors);

        void GoHome()
        {
            for (var presses = 0; Person.Sees != "Main_Home_Dialog"; presses++)
            {
                Assert.True(presses < 1000, "there is no way out of " + Person.Sees);
                PressSomething(person, random);
            }
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(9)]
    [InlineData(20)]
    [InlineData(31)]
    [InlineData(32)]
    public void No_lesson_locks_a_newcomer_in_who_does_not_listen(int level)
    {
        using var person = Person.At(level, isNewcomer: true);
        var random = new Random(level);
        for (var presses = 0; presses < 120; presses++)
            PressSomething(person, random);
        // Now he does what he sees.
        var wins = ZGameRuntime.UserData.m3UserData.GetWinCount();
        // The wins are counted after the careless presses, which may have won something
        // themselves. PlayUntil follows the tutorial's hand, so one more win shows that the lesson
        // can still be finished.
        person.PlayUntil(() => ZGameRuntime.UserData.m3UserData.GetWinCount() > wins);
        Assert.Empty(person.Game.Errors);
    }

    private static void PressSomething(Person person, Random random)
    {
        var buttons = Scene.Find("Canvas")?.Below<Button>().ToArray() ?? [];
        // Staying is the only answer here, as a random press could end the game and the test with
        // it.
        if (Person.Sees == "Main_Quit_Dialog")
            person.Click("panel/stay");
        else if (random.Next(6) == 0)
            person.Game.Host.Press(Key.Escape);
        else if (random.Next(3) != 0 && buttons.Length > 0)
            person.Click(buttons[random.Next(buttons.Length)].Node);
        else
            person.Move();
        // Up to a second, so that presses also fall into the middle of animations.
        person.Wait(random.NextSingle());
    }
}
