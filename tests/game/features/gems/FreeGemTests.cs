/*
 * Plays through a whole day's five free gem videos offline and checks the home button's count, its
 * countdown and the gems after each one. The properties look up the user data and the button anew
 * at each use, so they follow the running game. Each round but the last has to get past the pause
 * before it ends, or the next press would only bring a tip.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>Gems for a video.</summary>
public sealed class FreeGemTests
{
    private static ZUserData User => ZGameRuntime.UserData;
    private static ZFreeGemVideoButton Button => Scene.Find("Canvas")!.Below<ZFreeGemVideoButton>(inactive: true).Single();

    [Fact]
    public void Five_videos_a_day_bring_gems_with_a_pause_between_them()
    {
        using var person = Days.AtHome(12, online: false);
        var tips = new List<string>();
        ZEventManager.Instance.Listen<PromptShowTip>(e => tips.Add(e.text));
        for (var left = 5; left > 0; left--)
        {
            Assert.Equal((left.ToString(), false), (Button.leftNum.Text, Button.countdownRoot.Active));
            var gems = User.GetGems();
            person.Press(MenuButtonId.RewardVideo_Gem);
            person.Click("Main_Reward_Video_Dialog", "panel/watch");
            ChestTests.WatchVideo(person);
            person.TakeReward();
            Assert.Equal(gems + 5, User.GetGems());
            if (left == 1)
                break;
            person.Press(MenuButtonId.RewardVideo_Gem);
            Assert.Equal("Main_Home_Dialog", Person.Sees);
            // After the first video left is 5, so one tip is expected; each early press adds one
            // more.
            Assert.Equal((6 - left, true), (tips.Count, Button.countdownRoot.Active));
            // Once the player waits, once he turns his clock back.
            if (left % 2 == 0)
                person.Game.Host.Sleep(90);
            else
                person.Game.Host.UtcNow -= TimeSpan.FromHours(1);
            person.Wait(4);
        }
        person.Wait(1);
        Assert.Equal(("0", false), (Button.leftNum.Text, Button.Object.Active));
        Assert.Empty(person.Game.Errors);
    }
}
