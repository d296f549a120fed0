/*
 * Drives the real program in its window next to an unseen game that serves as the model. An action
 * goes to the window first, which waits until it looks like the model, and only then to the model;
 * the other way round the window would wait for a picture it can't reach. This needs a desktop
 * with xdotool and scrot, so the tests are explicit. The window is declared after its model and so
 * disposed first, as it may still draw the model then.
 */
namespace Orvane.Game.Tests;

/// <summary>The real game and the real level editor, each in its window.</summary>
public sealed class WindowTests
{
    private const string Home = "Main_Home_Dialog", Settings = "Main_Setting_Dialog", Languages = "Main_Language_Dialog";

    /// <summary>
    /// Both folders outlive the two runs, so the second run starts from what the first one saved,
    /// in the model and in the window alike.
    /// </summary>
    [Fact(Explicit = true)]
    public void A_newcomer_plays_and_finds_everything_again()
    {
        using TempFolder model = new(), player = new();
        using (var person = new Person(new GameRun("Main", data: model.Path, development: true)))
        using (var window = new GameWindow(person.Game, player.Path, "--dev", "--lang", "en"))
        {
            // Whatever he touches unseen is touched in the window first.
            person.Touching += window.Touch;
            person.WaitUntil(() => Person.Lesson is not null);
            person.Wait(2);
            // The cells that the hand means look the same before it comes.
            window.Compare();
            // The touches made here reach the window through `Touching`.
            person.FollowHand();
            person.WaitUntil(() => person.IsReady && Person.Lesson is null);
            person.Click("Game_Dialog", "content/pause");
            person.Click("Game_Setting_Dialog", "panel/leave");
            person.Click("Game_Confirm_Dialog", "panel/yes");
            person.GoHome();
            person.Click(Home, "left/setting");
            // Whoever copied last owns the clipboard and gets the request of `AskAndLeave`, so
            // this must come before it.
            person.Click(Settings, "panel/rows/player/copy");
            person.Click(Settings, "panel/rows/language/go");
            // That must not harm the game.
            OtherProgram.AskAndLeave();
            person.WaitUntil(() => Person.Sees == Languages);
            person.Wait(0.7f);
            person.Click(Person.Find("panel/grid").Children[1]);
            person.Click(Settings, "panel/close");
            person.Click(Home, "left/grid/bag");
            person.Click("Main_Bag_Dialog", "close");
            window.Close();
            // Read after `Close`, which waits for the process to end, so nothing more is written.
            Assert.Contains("step_Intro_Level_1", File.ReadAllText(Path.Combine(player.Path, "analytics.jsonl")));
        }
        // The hand shows nothing any more, and the buttons speak Chinese.
        using (var person = new Person(new GameRun("Main", data: model.Path, development: true)))
        using (var window = new GameWindow(person.Game, player.Path, "--dev", "--lang", "en"))
        {
            // The window was told "en" again, yet must match the model, which knows only the
            // language saved in its folder.
            person.Touching += window.Touch;
            person.WaitUntil(() => person.IsReady);
            person.Click("Game_Dialog", "content/pause");
            person.Click("Game_Setting_Dialog", "panel/leave");
            window.Close();
        }
    }

    [Fact(Explicit = true)]
    public void A_level_is_tried_out_in_the_editor()
    {
        using var player = new TempFolder();
        using var designer = new Designer("45");
        using var window = new GameWindow(designer.Game, player.Path, "--editor", "45");
        designer.Host.Play(1);
        // Two clicks would move the board by two rows.
        window.Tap(designer.Host.Gui.Find("Up")!.Value);
        designer.Click("Up");
        // `Press` compares the whole window first, so it also proves that the tap moved the board
        // as in the model.
        window.Press("F5");
        designer.Host.Press(Key.F5);
        designer.Host.Play(5);
        Assert.True(designer.Host.Shows("Back"), "F5 plays nothing");
        window.Press("F5");
        designer.Host.Press(Key.F5);
        designer.Host.Play(1);
        Assert.True(designer.Host.Shows("Save"), "F5 does not come back");
        // `Press` compares only before the key, so the effect of the last F5 still needs a look.
        window.Compare();
        window.Close();
    }
}
