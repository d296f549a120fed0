/*
 * Saves a record in which the last level is both won and current, restarts on the same folder and
 * checks that the game moves on to level 61.
 */
namespace Orvane.Game.Tests;

/// <summary>New levels come to somebody who had won them all.</summary>
public sealed class NewLevelsTests
{
    [Fact]
    public void Who_had_won_the_last_level_goes_on_with_the_first_new_one_and_hears_nothing_twice()
    {
        using var data = new TempFolder();
        using (var person = Person.At(61, data.Path))
        {
            person.GoHome();
            // So the record stood while level 60 was the last one.
            foreach (var feature in ZTableManager.Instance.GetNewFeature().entries)
                ZGameRuntime.UserData.AddPoppedFeature(feature.Id);
            // Only the current level goes back; the finished one stays 60, as Person.At set it.
            ZGameRuntime.UserData.SetLevel(60);
            person.Game.Host.Play(5);
        }

        using var again = new Person(new GameRun("Main", data: data.Path));
        again.GoHome();

        Assert.Equal((61, 60), (ZGameRuntime.UserData.GetLevel(), ZGameRuntime.UserData.GetFinishedLevel()));
        Assert.Contains("61", Person.Find("bottom/play/root/button/level").Object.Get<Label>()!.Text);
        // Seen fills while GoHome plays, so an announcement dismissed by habit would be listed.
        Assert.DoesNotContain("Main_New_Feature_Dialog", again.Seen);
        Assert.Empty(again.Game.Errors);
    }
}
