namespace Orvane;

// Which targets can be improved.
public static partial class ZGameTools
{
    /// <summary>The targets that can be improved and that the player has unlocked, or those still to come.</summary>
    public static List<ZLvTarget> GetTargetsCanImprove(bool unlocked)
    {
        var user = ZGameRuntime.UserData.m3UserData;
        return [.. ZTableManager.Instance.GetM3Goal().entries
            .Where(goal => goal.CanImprove > 0 && user.IsTargetUnlocked(goal.Id.ToString()) == unlocked)
            .Select(goal => goal.Id)];
    }
}
