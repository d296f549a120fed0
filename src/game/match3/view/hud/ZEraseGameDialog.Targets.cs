/*
 * Shows what the level asks for, either as target cells with a score bar or as one coin counter,
 * and tells where those icons lie and how large they are. UpdateNewLevel calls InitTarget, which
 * picks one of the two displays by goal.IsCoinGoal, and after a short delay CenterTargets, which
 * orders the rows by length. InitTarget needs the runtime that Init sets first. While pieces are
 * collected, the Play methods pop an icon, and the numbers change separately, through events.
 */
namespace ZMatch3;

// What the level asks for: pieces that bring its score, or coins.
public sealed partial class ZEraseGameDialog
{
    private const float IconScale = 0.88125f, CoinSize = 128;
    /// <summary>
    /// Up to two targets keep scale 1; from three on the whole target root shrinks to 0.71.
    /// </summary>
    private const int TargetsInFullSize = 2;
    private const float CrowdScale = 0.71f;
    private const float PopScale = 1.2f, PopTime = 0.06f;

    /// <summary>
    /// Lives as long as the dialog: 3 collected on one page are shown again by InitSubscript on the
    /// next, where CollectOneSubscript makes them 4.
    /// </summary>
    private int subscriptCount;

    [Authored] public SceneObject targetRoot { get; set; } = null!;
    [Authored] public SceneObject scoreRoot { get; set; } = null!;

    /// <summary>A cell for each target that a page may have.</summary>
    [Authored] public M3Target[] targetsRealTime { get; set; } = [];

    /// <summary>The rows of the cells, which are shown with the shortest first.</summary>
    [Authored] public ZHorizonMidCenter[] targetMidCenters { get; set; } = [];
    [Authored] public ZScoreProgress scoreProgress { get; set; } = null!;
    [Authored] public SceneObject coinRoot { get; set; } = null!;
    [Authored] public M3Target coinTarget { get; set; } = null!;
    [Authored] public SceneObject subscriptRoot { get; set; } = null!;
    [Authored] public Image? subscriptIcon { get; set; }
    [Authored] public Label subscriptText { get; set; } = null!;

    private void InitTarget()
    {
        var goal = runtime!.goal;
        targetRoot.Active = !goal.IsCoinGoal;
        scoreRoot.Active = !goal.IsCoinGoal;
        scoreProgress.SetActive(!goal.IsCoinGoal);
        coinRoot.Active = goal.IsCoinGoal;
        if (goal.IsCoinGoal)
        {
            // Without a table row that names a resource, icon and count stay as they are.
            if (ZTableManager.Instance.GetM3GoalByID(ZLvTarget.COIN) is not { Resource.Length: > 0 })
                return;
            coinTarget.icon.Sprite = ZEraseManager.Instance.GetTargetResource(ZLvTarget.COIN);
            SyncCoinDisplay();
            return;
        }

        scoreProgress.Init(goal.targetLevelScore, runtime);
        targetRoot.Node.LocalScale = new(goal.targets.Length > TargetsInFullSize ? CrowdScale : 1);
        for (var i = 0; i < targetsRealTime.Length; i++)
        {
            var cell = targetsRealTime[i];
            // Cell i stands for target i. Cells beyond the last target are hidden, and the check
            // of Active below keeps the index within the targets.
            cell.root.Active = i < goal.targets.Length;
            if (!cell.root.Active || !cell.ShowTarget(goal.targets[i].target, IconScale) || !cell.score.Exists())
                continue;
            cell.score.Text = $"= {ZTargetHelper.GetTargetLevelScore(goal.targets[i].target, -1)}";
            // The star of the score stands right behind the number.
            ((RectNode)cell.score.Node).Size = new(cell.score.PreferredWidth, ((RectNode)cell.score.Node).Size.Y);
        }
    }

    /// <summary>
    /// Sends the rows one after another to the end of their siblings, shortest first, so the
    /// longest comes last: lengths 300, 200 and 250 end up as 200, 250, 300.
    /// </summary>
    private void CenterTargets()
    {
        if (runtime is null)
            return;
        var count = Math.Min(runtime.goal.targets.Length, targetMidCenters.Length);
        // Each row is laid out once, before the sorting; rows of one length keep their order.
        foreach (var (row, _) in targetMidCenters.Take(count).Select(row => (row, length: row.Center())).ToArray()
            .OrderBy(r => r.length).ThenBy(r => r.row.Node.Index).ToArray())
            row.Node.Index = int.MaxValue;
    }

    private void SyncCoinDisplay()
    {
        if (runtime?.goal.targets.LastOrDefault(t => t.target == ZLvTarget.COIN) is { } coin && coinTarget.score.Exists())
            coinTarget.score.Text = ((int)coin.current).ToString();
    }

    private void InitSubscript(ZEraseRuntimeData runtime)
    {
        // Without extra data the mark and its number stay untouched.
        if (runtime.extraMapData is not { } extra)
            return;
        subscriptRoot.Active = extra.subscriptItemId > 0;
        // A further page goes on counting.
        subscriptText.Text = subscriptCount.ToString();
    }

    private void CollectOneSubscript() => subscriptText.Text = (++subscriptCount).ToString();

    /// <summary>The world position of a target's icon.</summary>
    public Vector3 GetTargetPosition(ZLvTarget target) => IconOf(target) is { } icon && icon.Exists() ? icon.Node.Position : Vector3.Zero;

    /// <summary>The size of a target's icon in the world.</summary>
    public Vector2 GetTargetSize(ZLvTarget target)
    {
        if (target == ZLvTarget.COIN)
            return new(CoinSize);
        if (IconOf(target) is not { } icon || !icon.Exists())
            return Vector2.Zero;
        // Corners 0 and 2 lie opposite each other, so their difference gives width and height at
        // once.
        var corners = ((RectNode)icon.Node).Corners;
        return new(corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    /// <summary>A piece has reached its target.</summary>
    public void PlayTargetCollect(ZLvTarget target)
    {
        if (runtime is null || targetsRealTime.Length == 0)
            return;
        // A target that the goal does not list gives -1, which the clamp below turns into 0, so
        // the first cell pops.
        var i = Array.FindIndex(runtime.goal.targets, t => t.target == target);
        PlayCollectAnim(target == ZLvTarget.COIN ? coinTarget.icon.Node : targetsRealTime[Math.Clamp(i, 0, targetsRealTime.Length - 1)].icon.Node);
    }

    public Vector3 GetSubscriptPosition() => subscriptIcon.Exists() ? subscriptIcon.Node.Position : Vector3.Zero;

    public void PlaySubscriptCollect()
    {
        if (subscriptIcon.Exists())
            PlayCollectAnim(subscriptIcon.Node);
    }

    private Image? IconOf(ZLvTarget target)
    {
        if (target == ZLvTarget.COIN)
            return coinTarget.icon;
        var i = runtime is null ? -1 : Array.FindLastIndex(runtime.goal.targets, t => t.target == target);
        // As uint, the -1 of a missing target becomes 4294967295, so one comparison turns away
        // both it and an index beyond the cells.
        return (uint)i < (uint)targetsRealTime.Length ? targetsRealTime[i].icon : null;
    }

    private static void PlayCollectAnim(Node icon)
    {
        // A piece may arrive within the 0.12 seconds of a pop. The running one is stopped so that
        // two do not scale the icon at once, and the new one still ends at scale 1.
        Tween.KillTarget(icon);
        new Sequence().Append(icon.ScaleTo(new(PopScale), PopTime)).Append(icon.ScaleTo(Vector3.One, PopTime)).On(icon);
    }
}
