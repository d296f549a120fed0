/*
 * Drives the settings dialog against a SimulatedAccount and checks what linking, refusing, signing
 * out and signing in again do to the level, the gems and the account id. Each test starts at home
 * on level 7 through AtHome, installs the account and presses the sign-in button through SignIn.
 * The dialog that follows depends on the game the account holds: one of another user leads to a
 * confirmation, one with this machine's user id and a foreign version to a choice, none straight
 * to the reward. User reads the current game data at each use, so an assertion after a swap sees
 * the new data.
 */
using System.Text.Json.Nodes;
using ZSocial;

namespace Orvane.Game.Tests.Flow;

/// <summary>Somebody links his account in the settings, on a machine where that can be done.</summary>
public sealed class SignInTests
{
    private const string Home = "Main_Home_Dialog", Settings = "Main_Setting_Dialog", OtherGame = "Main_Facebook_Login_Confirm_Dialog", Reward = "Common_Reward_Full_Screen_Dialog";

    private static ZUserData User => ZGameRuntime.UserData;

    [Fact]
    public void Signing_in_brings_the_game_of_the_account_and_a_reward_and_signing_out_keeps_both()
    {
        using var person = AtHome();
        person.Click(Home, "left/setting");
        person.WaitUntil(() => Person.Sees == Settings);
        // Before an account is installed the row is hidden. The settings are then closed because
        // SignIn begins by opening them from home.
        Assert.False(Person.Find("panel/rows/account").Object.Active);
        person.Click(Settings, "panel/close");

        new SimulatedAccount { Game = GameAt(57) }.Install();
        SignIn(person);
        // He looks at it, and stays with his own.
        person.Click(OtherGame, "panel/close");
        person.WaitUntil(() => Person.Sees == Settings);
        Assert.Equal((7, false, false), (User.GetLevel(), ZSocialManager.Instance.IsAnySocialLoggedIn(), ZSocialManager.Instance.IsBinding));

        person.Click(Settings, "panel/rows/account/in");
        person.Click(OtherGame, "panel/yes");
        person.Click(Reward, "tapArea");
        person.WaitUntil(() => Person.Sees == Settings);
        // 300 comes with the account's game (GameAt), and the configured reward goes on top; the
        // same sum is checked after signing out and after the second sign-in.
        var gems = 300 + ZGameRuntime.TableGameConfig.FbGemReward;
        Assert.Equal((57, gems, "42"), (User.GetLevel(), User.GetGems(), User.AppleId));
        person.Click(Settings, "panel/rows/account/out");
        person.Wait(1);
        Assert.Equal((57, gems, ""), (User.GetLevel(), User.GetGems(), User.AppleId));
        Assert.True(Person.Find("panel/rows/account/in").Object.Active);

        // The second time is not paid again.
        person.Click(Settings, "panel/rows/account/in");
        person.WaitUntil(() => User.AppleId == "42");
        // Two seconds more give a wrongly repeated reward time to open or to pay.
        person.Wait(2);
        Assert.Equal((Settings, gems), (Person.Sees, User.GetGems()));
        Assert.Empty(person.Game.Errors);
    }

    [Theory]
    [InlineData("panel/close", 7, false)]
    [InlineData("panel/useLocal", 7, true)]
    [InlineData("panel/useServer", 57, true)]
    public void Who_has_played_on_two_machines_chooses_or_is_signed_out(string button, int level, bool signedIn)
    {
        using var person = AtHome();
        var game = GameAt(57);
        // The account's game carries this machine's user id, so it counts as the same player,
        // while the version map names another machine. That brings up the choice between 7 and 57
        // in place of the confirmation.
        game.SetUserId(ZPlatformUtils.Instance.GetUUID());
        game.versionMap.FromJson(new JsonObject { ["another machine"] = 3 });
        new SimulatedAccount { Game = game }.Install();
        SignIn(person);
        person.Click("Main_User_Data_Select_Dialog", button);
        person.Wait(2);
        Assert.Equal((level, signedIn), (User.GetLevel(), User.AppleId == "42"));
    }

    [Theory]
    [InlineData(true, false, 3)] // he closes the form
    [InlineData(false, true, 33)] // it can't be told what the account holds
    public void A_sign_in_that_fails_leaves_all_as_it_was(bool isRefused, bool isServerSilent, float seconds)
    {
        using var person = AtHome();
        new SimulatedAccount { IsRefused = isRefused, IsServerSilent = isServerSilent }.Install();
        SignIn(person);
        // A silent server is given 33 seconds, for by then the sign-in must have given up, with no
        // waiting layer left (waitingDepth 0).
        person.Wait(seconds);
        Assert.Equal((Settings, false, false, 0), (Person.Sees, ZSocialManager.Instance.IsBinding, ZSocialManager.Instance.IsAnySocialLoggedIn(), ZMainWaitingDialog.waitingDepth));
        Assert.True(Person.Find("panel/rows/account/in").Object.Active);
        Assert.Null(User.AppleId);
    }

    [Fact]
    public void Who_has_started_without_a_network_signs_in_once_there_is_one()
    {
        using var person = AtHome();
        var account = new SimulatedAccount { IsOffline = true };
        account.Install();
        SignIn(person);
        // The press made offline must not reach the account at all.
        Assert.Empty(account.Asked);
        account.IsOffline = false;
        person.Click(Settings, "panel/rows/account/in");
        person.Click(Settings, "panel/rows/account/in");
        person.Click(Reward, "tapArea");
        Assert.Equal("42", User.AppleId);
    }

    [Fact]
    public void The_reward_dialog_pays_once()
    {
        using var person = AtHome();
        new SimulatedAccount().Install();
        SignIn(person);
        person.Click(Reward, "tapArea");
        person.WaitUntil(() => Person.Sees == Settings);
        Assert.True(User.isGotFacebookBoundReward);
        ZEventManager.Instance.Send<SocialBindFbReward>();
        Assert.Equal(Settings, Person.Sees);

        // Taking the flag back lets the same event open the dialog that it did not open above.
        User.isGotFacebookBoundReward = false;
        var gems = User.GetGems();
        ZEventManager.Instance.Send<SocialBindFbReward>();
        person.WaitUntil(() => Person.Sees == "Main_Facebook_Reward_Dialog");
        person.Wait(1);
        // The button is looked up once and pressed twice, so the second press goes to the same
        // object even if the dialog has begun to close; the gems may rise by one reward only.
        var claim = Person.Find("panel/ok");
        person.Click(claim);
        person.Click(claim);
        person.WaitUntil(() => Person.Sees == Settings);
        Assert.Equal(gems + ZGameRuntime.TableGameConfig.FbGemReward, User.GetGems());
    }

    private static Person AtHome()
    {
        var person = Person.At(7);
        person.GoHome();
        return person;
    }

    private static void SignIn(Person person)
    {
        person.Click(Home, "left/setting");
        person.Click(Settings, "panel/rows/account/in");
    }

    private static ZUserData GameAt(int level)
    {
        var game = new ZUserData();
        game.SetUserId("of the account");
        game.SetLevel(level);
        game.SetFinishedLevel(level - 1);
        game.SetGems(300);
        return game;
    }
}
