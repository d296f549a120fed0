/*
 * Checks which long sounds are audible while a level ends, while the next scene comes in and while
 * the game loads. EndLevel plays to a win or a loss by setting score and moves just short of the
 * end, and Heard then lists the playing clips by name. The tests mostly compare that list with
 * fixed sets, so one clip too many fails as surely as one missing.
 */
namespace Orvane.Game.Tests;

/// <summary>What is heard until the music of the next scene: after a level's last note, and after the loading screen.</summary>
public sealed class EndingMusicTests
{
    private static readonly string[] _fireAndWind = ["music_ambient", "music_fire"], _home = ["music_ambient", "music_fire", "music_main"], _level = ["music_game"];

    /// <summary>
    /// Clips of five seconds or less are left out, which drops short effects but keeps the seven
    /// seconds of the winning tune. The names come sorted, so expected lists must be in that order
    /// too: m3_complete stands before music_ambient.
    /// </summary>
    private static string[] Heard => [.. ZGameRuntime.Instance.Object.Below<AudioSource>()
        .Where(source => source is { IsPlaying: true, Volume: > 0, Clip.Length: > 5 }).Select(source => source.Clip!.Name).Order()];

    // The tune of a win lasts seven seconds.
    [Theory]
    [InlineData(1.2f, "m3_complete")]
    [InlineData(9, null)]
    public void Below_the_rewards_home_is_heard_and_then_its_music(float wait, string? tune)
    {
        using var person = Person.At(7);
        EndLevel(person, true);
        person.Wait(wait);
        Assert.Equal(tune is null ? _fireAndWind : [tune, .. _fireAndWind], Heard);
        person.Click("Game_Complete_Dialog", "panel/continue");
        person.WaitUntil(() =>
        {
            // Asserted at each check, so a silent gap before the main music comes in fails the
            // test.
            Assert.NotEmpty(Heard);
            return Heard.Contains("music_main");
        });
        person.Wait(1.2f);
        Assert.Equal(_home, Heard);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Whoever_tries_again_hears_the_level_alone()
    {
        using var person = Person.At(7);
        EndLevel(person, false);
        person.Wait(4);
        Assert.Equal(_fireAndWind, Heard);
        person.Click("Game_Lose_Restart_Dialog", "panel/prepare/buttons/start/root");
        person.WaitUntil(() => Heard.Contains("music_game"));
        Assert.Equal(_level, Heard);
    }

    [Fact]
    public void Music_switched_off_while_it_comes_in_stays_off_until_it_is_switched_on()
    {
        using var person = Person.At(7);
        EndLevel(person, false);
        ZGameSettings.Instance.musicEnabled = false;
        person.Wait(4);
        Assert.Empty(Heard);
        ZGameSettings.Instance.musicEnabled = true;
        // Compared without a wait: both sounds must be back as soon as the setting changes.
        Assert.Equal(_fireAndWind, Heard);
        ZGameSettings.Instance.musicEnabled = false;
        person.Click("Game_Lose_Restart_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(2);
        Assert.Empty(Heard);
    }

    [Fact]
    public void The_loading_screen_is_heard_until_the_first_scene_begins()
    {
        using var game = new GameRun();
        game.Until(() => Scene.Find("Main_Login_Dialog") is not null);
        game.Until(() => Scene.Find("Main_Login_Dialog") is null);
        Assert.Equal(["music_login"], Heard);
        game.Until(() => Heard is ["music_game"]);
        Assert.Empty(game.Errors);
    }

    private static void EndLevel(Person person, bool isWon)
    {
        person.PlayUntil(() => person.IsReady);
        var play = ZEraseManager.Instance.eraseController!.eraseRuntime;
        // A win starts one point short, so with a goal of 1000 it gets 999 and the last move
        // brings the rest. A loss gets no points, and the single move left is meant to be too
        // little for the goal.
        if (isWon)
            play.IncreaseLevelScore(play.goal.targetLevelScore - 1);
        play.CostMoveOrTime(play.moveLeft - 1);
        person.PlayUntil(() => Person.Sees == (isWon ? "Game_Complete_Dialog" : "Game_Lose_Restart_Dialog"));
    }
}
