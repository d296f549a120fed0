/*
 * Plays the level chest from the home screen through its three prizes: one free, one for a video
 * and one for ten gems. Press opens the dialog, the two buttons lead to the prizes, and the user
 * data shows what was paid and claimed. Both tests run offline at level 12, where the chests of
 * levels 6 and 12 are waiting.
 */
namespace Orvane.Game.Tests;

/// <summary>The chests that levels fill.</summary>
public sealed class ChestTests
{
    private const string Dialog = "Main_Level_Chest_Dialog", Open = "panel/ways/open", Video = "panel/ways/video";

    private static ZUserData User => ZGameRuntime.UserData;

    [Fact]
    public void The_first_prize_is_free_the_second_costs_a_video_and_the_third_gems()
    {
        using var person = Days.AtHome(12, online: false);
        // Puts the first of the two waiting chests aside, so that HasChest can be false once the
        // other one is emptied.
        User.levelChestData.ClaimChest(6);
        // Exactly the price of the third prize, so a stray press that buys something shows up in
        // the gems.
        User.SetGems(10);
        // Collects the ids in the order of the prizes; given[2] is the third one.
        var given = new List<int>();
        ZEventManager.Instance.Listen<UserAddItem>(e => given.Add(e.itemId));
        Press(person);
        person.Click(Open);
        // The second half of a double click; it must not open another prize.
        person.Click(Open);
        person.Game.Host.Press(Key.Escape);
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Dialog);
        // The prize has gone, and the second press of a double click comes.
        person.Wait(0.3f);
        person.Click(Open);
        Assert.Equal(10, User.GetGems());

        person.Click(Dialog, Video);
        WatchVideo(person);
        person.WaitUntil(() => Person.Sees == Dialog && Find(Open + "/thanks").Active);
        // The video has been watched but its prize not taken yet, so leaving is blocked.
        Assert.False(Find("panel/close").Active);
        person.Wait(0.5f);
        person.Click(Open);
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Dialog);
        Assert.False(Find(Video).Active);

        // Read again because the second prize may itself have been gems.
        var gems = User.GetGems();
        person.Wait(1);
        person.Click(Open);
        person.TakeReward();
        // The third prize costs 10, but item 2 is gems and brings 10 back: from 10 the player ends
        // at 0, or at 10 if gems were drawn.
        Assert.Equal(gems - 10 + (given[2] == 2 ? 10 : 0), User.GetGems());
        Assert.Equal(3, given.Distinct().Count());
        person.WaitUntil(() => Person.Sees == Dialog);
        person.Wait(0.5f);
        person.Game.Host.Tap(new Vector2(960, 100));
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.False(ZLevelChestHelper.HasChest());
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Without_gems_the_chest_stays_shut_and_the_way_out_open()
    {
        using var person = Days.AtHome(12, online: false);
        Press(person);
        person.Click(Open);
        person.TakeReward();
        // Set after the free prize, which could have brought gems.
        User.SetGems(0);
        person.Click(Dialog, Open);
        person.Wait(1);
        Assert.Equal((Dialog, 1), (Person.Sees, ZLevelChestHelper.LevelChestData.GetChestClaimedCount(6)));
        person.Click("panel/close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        // Leaving after one prize gives up the rest of chest 6, so the next chest in line is the
        // one for level 12.
        Assert.Equal(12, ZLevelChestHelper.GetCurrentChest()!.NeedLevel);
        Assert.Empty(person.Game.Errors);
    }

    private static SceneObject Find(string path) => Person.Find(path).Object;

    private static void Press(Person person)
    {
        person.Click("Main_Home_Dialog", "left/grid/chest");
        person.WaitUntil(() => Person.Sees == Dialog);
        person.Wait(0.5f);
    }

    /// <summary>
    /// Watches to the end: the reward button becomes active only after the film has run, hence the
    /// longer limit of 120. Call it right after the click that starts the video.
    /// </summary>
    internal static void WatchVideo(Person person)
    {
        person.WaitUntil(() => Scene.Find("Editor_Ad") is not null);
        person.WaitUntil(() => Scene.Find("reward") is { ActiveInTree: true }, 120);
        person.Game.Tap("reward");
    }
}
