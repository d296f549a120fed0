/*
 * Plays a new account from the login dialog to level 10, once in one go and once with the game
 * closed in the middle of level 6. Both tests begin with Start and end with
 * ComesHomeWithTheRightRecord, which checks the saved progress.
 */
namespace Orvane.Game.Tests;

/// <summary>The way through the game that everybody takes.</summary>
public sealed class MainRoadTests
{
    private const int LastLevel = 10;

    [Fact]
    public void A_newcomer_is_led_through_the_first_levels_and_home()
    {
        using var data = new TempFolder();
        using var person = Start(data.Path);
        person.PlayUntil(() => ZGameRuntime.UserData.GetFinishedLevel() == LastLevel, 1200);
        ComesHomeWithTheRightRecord(person);
        // The first four levels follow one another without a way home.
        Assert.Equal(4, person.Seen.TakeWhile(dialog => dialog != "Main_Home_Dialog").Count(dialog => dialog == "Game_Complete_Dialog"));
    }

    [Fact]
    public void After_a_restart_in_the_middle_of_a_level_the_way_goes_on_where_it_was()
    {
        using var data = new TempFolder();
        using (var person = Start(data.Path))
        {
            person.PlayUntil(() => ZGameRuntime.UserData.GetLevel() == 6, 1200);
            // Without a board the pattern is false, so this waits for level 6 to be on and three
            // moves made before the game is closed.
            person.PlayUntil(() => ZEraseManager.Instance.eraseController is { eraseRuntime.moveUsed: > 2 });
        }
        using (var person = Start(data.Path))
        {
            // Only watches: the restarted game must come home by itself, not into the broken-off
            // level.
            person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
            Assert.Equal(6, ZGameRuntime.UserData.GetLevel());
            person.PlayUntil(() => ZGameRuntime.UserData.GetFinishedLevel() == LastLevel, 1200);
            ComesHomeWithTheRightRecord(person);
        }
    }

    private static Person Start(string data)
    {
        var game = new GameRun(data: data);
        // Both are awaited because the login dialog and the user data need not appear in the same
        // step.
        game.Until(() => Scene.Find("Main_Login_Dialog") is not null && ZGameRuntime.UserData is not null);
        return new Person(game);
    }

    private static void ComesHomeWithTheRightRecord(Person person)
    {
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        var user = ZGameRuntime.UserData;
        Assert.Equal(LastLevel, user.GetFinishedLevel());
        Assert.All(Enumerable.Range(1, LastLevel), level => Assert.InRange(user.m3UserData.GetStarOfPassedLevel(level), 1, 3));
        // At least 30 coins for each level on average: over 300 more than at the start.
        Assert.True(user.GetCoins() > ZGameRuntime.TableGameConfig.InitCoin + LastLevel * 30);
        Assert.True(user.m3UserData.IsBoosterUnlocked("in_one_erase") && user.m3UserData.IsBoosterUnlocked("pre_double_bomb"));
        Assert.Empty(person.Game.Errors);
    }
}
