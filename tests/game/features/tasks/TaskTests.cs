/*
 * Plays whole days around the daily task board: tasks are done, their points collected, chests
 * opened, and the night passed with Sleep to see what is reset. Most tests drive a person who
 * clicks through the dialogs, while Tasks gives the stored points to compare with. Rows and Go
 * work only while the board is on the screen, since they look for its panel there. The theory on
 * locked doors shows the board alone and compares its list with the task table.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>The tasks on the notice board, and their chests.</summary>
public sealed class TaskTests
{
    private const string Board = "Main_Daily_Task_Dialog";

    /// <summary>
    /// Read anew at each use, so it follows the user data of the run that is alive.
    /// </summary>
    private static ZDailyTaskData Tasks => ZGameRuntime.UserData.dailyTaskData;

    [Fact]
    public void A_busy_day_opens_a_chest_and_the_next_day_has_new_tasks()
    {
        using var person = Days.AtHome(12);
        person.Click("Main_Daily_Bonus_Dialog", "panel/waits/claim");
        person.TakeReward();
        person.Click("Main_Daily_Bonus_Dialog", "panel/close");

        ZGameRuntime.UserData.energyData.IncreaseEnergy(100, false);
        person.Press(MenuButtonId.DAILYTASK);
        Go(person, "Play 3 levels");
        Assert.Equal("Game_Level_Start_Dialog", Person.Sees);
        // Habits name what is pressed when a dialog shows up during PlayUntil. With this one the
        // player starts the next level from home by himself, so levels 12, 13 and 14 follow each
        // other until 14 is finished.
        person.Habits["Main_Home_Dialog"] = "bottom/play/root/button";
        person.PlayUntil(() => ZGameRuntime.UserData.GetFinishedLevel() == 14, 1500);
        // With the habit still there he would begin another level from home instead of stopping
        // there.
        person.Habits.Remove("Main_Home_Dialog");
        person.Habits["Common_Reward_Full_Screen_Dialog"] = "tapArea";
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.True(Days.HasBadge(MenuButtonId.DAILYTASK));

        person.Press(MenuButtonId.DAILYTASK);
        // The rows are looked up again on each pass, because taking a reward changes the board.
        // The topmost row with a visible reward is taken, until none is left.
        while (Rows().FirstOrDefault(row => row.reward.ActiveInTree) is { } ready)
        {
            person.Click(ready.reward.Node);
            person.TakeReward();
            person.WaitUntil(() => Person.Sees == Board);
            person.Wait(0.5f);
        }
        Assert.True(Tasks.dailyActivity >= 30, $"{Tasks.dailyActivity} points");

        var given = new List<int>();
        // Listening starts only now, so that the rewards of the tasks above are not in the list.
        ZEventManager.Instance.Listen<UserAddItem>(e => given.Add(e.itemId));
        var chest = Person.Find("panel/day/chests/chest1/touch");
        person.Click(chest);
        // The second click and the Escape come while the chest is opening. They must neither give
        // the content twice nor swallow it: items 1 and 3 arrive once.
        person.Click(chest);
        person.Game.Host.Press(Key.Escape);
        person.TakeReward();
        Assert.Equal([1, 3], given);
        person.WaitUntil(() => Person.Sees == Board);
        // An opened chest stays shut: the board remains on top and the count stays at 2.
        person.Click(chest);
        person.Wait(1);
        Assert.Equal((Board, 2), (Person.Sees, given.Count));

        person.Sleep();
        // The night clears the points of the day but not those of the week, which still hold the
        // 30 or more from before.
        Assert.Equal((0, true), (Tasks.dailyActivity, Tasks.weeklyActivity >= 30));
        Assert.All(Rows(), row => Assert.True(row.goBtn.Active));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void What_was_not_fetched_in_time_calls_nobody_the_next_day()
    {
        using var person = Days.AtHome(12);
        ZEventManager.Instance.Send<DebugCompleteATask>();
        Assert.True(Days.HasBadge(MenuButtonId.DAILYTASK));
        person.Sleep();
        Assert.False(Days.HasBadge(MenuButtonId.DAILYTASK));
    }

    /// <summary>He has played on Sunday already, before there were tasks for him.</summary>
    [Fact]
    public void The_points_of_a_newcomers_first_day_count_for_the_whole_week()
    {
        using var person = Days.AtHome(11, now: new(2026, 1, 4, 8, 0, 0, DateTimeKind.Utc));
        person.Sleep();
        // Level and feature are set by hand, so that tasks are open on Monday without playing. The
        // 50 points then fall into the new week; the second sleep leads to Tuesday and may clear
        // only the day's count.
        ZGameRuntime.UserData.SetLevel(12);
        ZGameRuntime.UserData.AddPoppedFeature(ZNewFeatureHelper.Feature_Daily_Task);
        Tasks.AddActivity(50);
        person.Sleep();
        Assert.Equal((0, 50), (Tasks.dailyActivity, Tasks.weeklyActivity));
    }

    [Fact]
    public void A_chest_that_is_not_earned_tells_what_it_holds()
    {
        using var person = Days.AtHome(12, online: false);
        person.Press(MenuButtonId.DAILYTASK);
        Assert.Equal("Go online for new tasks", Person.Find("panel/tip").Object.Get<Label>()!.Text);
        // One bubble serves both chests, so the object is kept and Shown reads its items afresh
        // after each click.
        var bubble = Person.Find("bubble").Object;
        person.Click("panel/week/chests/chest1/touch");
        person.Wait(0.4f);
        Assert.Equal([142, 2], Shown());
        person.Click("panel/day/chests/chest2/touch");
        person.Wait(0.4f);
        Assert.Equal([141, 2], Shown());
        person.Game.Host.Tap(new Vector2(300, 1000));
        person.Wait(0.4f);
        Assert.False(bubble.Active);
        // Setting the network time ends the offline state, and the tip must change while the board
        // stays open.
        ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(person.Game.Host.UtcNow));
        Assert.Equal("New tasks every day", Person.Find("panel/tip").Object.Get<Label>()!.Text);
        Assert.Empty(person.Game.Errors);

        IEnumerable<int> Shown() => bubble.Below<ZCommonItem>().Select(item => item.ItemId);
    }

    [Theory]
    [InlineData(12, 10)]
    [InlineData(31, 11)]
    public void No_task_leads_to_a_locked_door(int level, int tasks)
    {
        using var game = new GameRun("");
        var board = ZStage.Show("Dialogs/Main_Daily_Task_Dialog").Get<ZMainDailyTaskDialog>()!;
        ZGameRuntime.UserData.SetLevel(level);
        // The board was built before the level was set, so it has to be told to fill its list
        // again.
        ZEventManager.Instance.Send<UpdateTaskUI>();
        game.Host.Play(0.1f);
        Assert.Equal(tasks, board.loopView.Count);
        Assert.Equal(tasks, ZTableManager.Instance.GetDailyTask().entries.Count(ZDailyTaskHelper.IsOpen));
    }

    [Fact]
    public void Every_task_leads_to_a_place_and_that_leads_back_to_the_board()
    {
        using var person = Days.AtHome(31, online: false);
        person.Press(MenuButtonId.DAILYTASK);
        var list = ((ZMainDailyTaskDialog)ZUIManager.Instance.GetTop()!).loopView;
        var places = new List<string>();
        for (var i = 0; i < list.Count; i++)
        {
            // A row may have no object until it is scrolled to, so the list moves there before
            // Shown is asked.
            list.MoveTo(i);
            person.Wait(0.3f);
            person.Click(list.Shown(i)!.Object.Get<ZTaskItem>()!.goBtn.Node);
            person.Wait(1);
            places.Add(Person.Sees);
            person.Game.Host.Press(Key.Escape);
            person.WaitUntil(() => Person.Sees == Board);
            person.Wait(0.5f);
        }
        // A button that did nothing would have left the board on top and put its name into the
        // list.
        Assert.DoesNotContain(Board, places);
        // Several tasks may share a place, hence Distinct; the ordinal order keeps the comparison
        // independent of the machine's culture.
        Assert.Equal(
            ["Game_Level_Start_Dialog", "Main_Daily_Bonus_Dialog", "Main_Energy_Recovery_Dialog", "Main_Improve_Dialog", "Main_Owl_Shop_Dialog"],
            places.Distinct().Order(StringComparer.Ordinal));
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// From top to bottom, as Y grows upwards.
    /// </summary>
    private static IEnumerable<ZTaskItem> Rows() => Person.Find("panel/tasks").Object.Below<ZTaskItem>().OrderByDescending(row => row.Node.Position.Y);

    /// <summary>
    /// Single makes the test fail if the task is missing from the shown rows or stands there twice.
    /// </summary>
    private static void Go(Person person, string task)
    {
        person.Click(Rows().Single(row => row.descLabel.Text == task).goBtn.Node);
        person.Wait(0.5f);
    }
}
