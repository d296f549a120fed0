/*
 * Works the settings dialog across a restart, the rating question with its pause of a week, and
 * the tracking question when it is left without a yes. AtHome starts a player at level 25 and
 * brings him home; given a folder, it carries the data from one run to the next. IsAsked sends the
 * rating event and returns what its callback said.
 */
namespace Orvane.Game.Tests;

/// <summary>The settings at home, the question for a rating, and the dialogs that somebody waits for.</summary>
public sealed class SettingsAtHomeTests
{
    private const string Home = "Main_Home_Dialog", Settings = "Main_Setting_Dialog";

    [Fact]
    public void Sound_and_language_are_as_they_were_left_after_a_restart()
    {
        using var folder = new TempFolder();
        using (var person = AtHome(folder.Path))
        {
            person.Click(Home, "left/setting");
            // Tapping the button named on turns the sound off; the second run looks for off here,
            // and for music, which nobody touched, still on.
            person.Click(Settings, "panel/rows/sound/on");
            person.Click("panel/rows/language/go");
            person.WaitUntil(() => Person.Sees == "Main_Language_Dialog");
            person.Wait(0.5f);
            // Single fails unless exactly one button bears this name.
            person.Click(Person.Find("panel/grid").Children.Single(button => button.Find("Text")!.Object.Get<Label>()!.Text == "简体中文"));
            person.WaitUntil(() => Person.Sees == Settings);
            person.Wait(1);
            Assert.Equal(("简体中文", "设置"), (Text("panel/rows/language/go/text"), Text("panel/ribbon/title")));
            // Without real addresses nothing leads to them, and no ads come between levels here.
            Assert.False(Person.Find("panel/rows/ways/contact").Object.Active);
            Assert.False(Person.Find("panel/rows/ways/privacy").Object.Active);
            Assert.False(Person.Find("panel/rows/ads").Object.Active);
            person.Game.Host.Press(Key.Escape);
            person.WaitUntil(() => Person.Sees == Home);
            Assert.Empty(person.Game.Errors);
        }
        using (var person = AtHome(folder.Path))
        {
            // The back key opens the settings too.
            person.Game.Host.Press(Key.Escape);
            person.WaitUntil(() => Person.Sees == Settings);
            person.Wait(1);
            Assert.Equal("设置", Text("panel/ribbon/title"));
            Assert.True(Person.Find("panel/rows/sound/off").Object.Active);
            Assert.True(Person.Find("panel/rows/music/on").Object.Active);
            var quit = Person.Find("panel/rows/ways/quit");
            person.Click(quit);
            // A second tap must not stack another quit dialog: a single stay leads home.
            person.Click(quit);
            person.WaitUntil(() => Person.Sees == "Main_Quit_Dialog");
            person.Click("Main_Quit_Dialog", "panel/stay");
            person.WaitUntil(() => Person.Sees == Home);
        }

        static string Text(string path) => Person.Find(path).Object.Get<Label>()!.Text;
    }

    /// <summary>
    /// The first path is tapped in the first rating dialog and the second in the next; an empty
    /// second means that the first answer already ended it. Only yes in both stops the question for
    /// good.
    /// </summary>
    [Theory]
    [InlineData("panel/no", "", false)]
    [InlineData("panel/close", "", false)]
    [InlineData("panel/yes", "panel/no", false)]
    [InlineData("panel/yes", "panel/yes", true)]
    public void Who_has_answered_is_not_asked_again_that_week(string first, string second, bool forEver)
    {
        // Without the development switch nobody would be asked, as the next test shows.
        using var person = AtHome(development: true);
        Assert.True(IsAsked());
        person.Click("Main_Rating_A_Dialog", first);
        if (second != "")
            person.Click("Main_Rating_B_Dialog", second);
        person.WaitUntil(() => Person.Sees == Home);
        person.Game.Host.UtcNow += TimeSpan.FromDays(6.9);
        Assert.False(IsAsked());
        // 6.9 and 0.2 make 7.1 days since the answer, just past the week.
        person.Game.Host.UtcNow += TimeSpan.FromDays(0.2);
        Assert.Equal(!forEver, IsAsked());
    }

    [Fact]
    public void Nobody_is_asked_to_rate_where_there_is_no_store()
    {
        using var person = AtHome();
        Assert.False(IsAsked());
        Assert.Equal(Home, Person.Sees);
    }

    [Theory]
    [InlineData("panel/close")]
    [InlineData("panel/no")]
    [InlineData("")]
    public void A_question_about_tracking_that_is_left_is_answered_with_no_once(string way)
    {
        using var person = AtHome();
        // A list shows a second answer, where a single value would hide it.
        var answers = new List<bool>();
        ((ZMainIdfaDialog)ZUIManager.Instance.PushDialog("Main_IDFA_Dialog")).Init(ZIosIdfaLogic.RequestIdfaType.RewardVideo, answers.Add, null);
        person.Wait(1);
        // An empty way clears the dialogs from outside, without a tap; whoever waits must still
        // get an answer.
        if (way == "")
            ZUIManager.Instance.ClearDialogsTillLevel(1);
        else
            person.Click(way);
        person.Game.Host.Press(Key.Escape);
        person.Wait(1);
        Assert.Equal([false], answers);
    }

    private static bool IsAsked()
    {
        // It stays false if the callback isn't called before Send returns.
        var asked = false;
        ZEventManager.Instance.Send(AskRateApp.Create(answer => asked = answer));
        return asked;
    }

    private static Person AtHome(string? data = null, bool development = false)
    {
        var person = Person.At(25, data, development: development);
        person.GoHome();
        return person;
    }
}
