/*
 * Gives the sample player a refreshed day of tasks, then progress on four of them, one completed,
 * 65 activity and the first chest claimed.
 */
namespace Orvane;

internal sealed class TaskStage : IStageFiller
{
    public string Template => "Main_Daily_Task_Dialog";

    public void Prepare()
    {
        var tasks = SampleRecord.Advanced().dailyTaskData;
        tasks.RefreshDay();
        tasks.SetProcess(1, 4);
        tasks.SetProcess(2, 3);
        tasks.SetProcess(3, 1);
        tasks.CompleteTask(3);
        tasks.SetProcess(4, 11);
        tasks.AddActivity(65);
        tasks.ClaimDailyChest(1);
    }
}
