/*
 * Fills one stone of the level list and starts its level on a click. ZLevelListPage calls Init
 * each time it is given its data, so Init sets the visible parts anew and clears the tutorial
 * marks of the level shown before. The row kept in _entry then decides what OnPlay does.
 */
using GameEvents;
using ZMatch3;

namespace Orvane;

/// <summary>A level in the list: its stars, its targets, and whether the player has come that far.</summary>
public sealed class ZLevelItem : ZComponentBase
{
    /// <summary>
    /// The index is the target's place in the sorted targets and only orders the slots; one missing
    /// there has -1 and comes first.
    /// </summary>
    public sealed record LevelTarget(ZLvTarget target, int index, int recommendLevel);

    private const float IconScale = 0.4f;
    private const int BadgeLevels = 50;
    private static readonly Vector2 _highlight = new(208, 288);

    private ZTableLevel.Entry? _entry;

    [Authored] public Label levelText { get; set; } = null!;

    /// <summary>What only the level has that the player comes to next.</summary>
    [Authored] public SceneObject now { get; set; } = null!;
    [Authored] public SceneObject locked { get; set; } = null!;

    /// <summary>What only a level has that was won.</summary>
    [Authored] public SceneObject starRoot { get; set; } = null!;
    [Authored] public Image[] stars { get; set; } = [];
    [Authored] public M3Target[] targets { get; set; } = [];
    [Authored] public SceneObject? redPoint { get; set; }

    /// <summary>Shows a level; without a row of its own there is nothing to be seen.</summary>
    public void Init(int level, Sprite star, Sprite greyStar, List<string> introSteps)
    {
        _entry = ZTableManager.Instance.GetLevelByID(level);
        Object.Active = _entry is not null;
        if (_entry is null)
            return;
        var user = ZGameRuntime.UserData;
        var (current, finished) = (user.GetLevel(), user.GetFinishedLevel());
        levelText.Text = _entry.Id.ToString();
        // If the player's own level is already finished, say both are 80, stone 80 shows its stars
        // instead.
        now.Active = current == level && current != finished;
        locked.Active = current < level;
        starRoot.Active = !now.Active && !locked.Active;
        // Reads now and locked, so it has to follow them.
        InitRedPoint(current);

        var won = finished < level ? 0 : user.m3UserData.GetStarOfPassedLevel(level);
        for (var i = 0; i < stars.Length; i++)
            stars[i].Sprite = i < won ? star : greyStar;
        ShowTargets(_entry);
        RemoveIntro();
        if (introSteps.Count > 0)
            AddIntroToLevelItem(introSteps);
    }

    /// <summary>The stone.</summary>
    public void OnPlay()
    {
        if (_entry is null)
            return;
        if (ZGameRuntime.UserData.GetLevel() < _entry.Id)
            CommonUtils.Prompt("TID_UI_UNLOCK_LEVEL");
        else
            GetEventComp().Send(EraseLevelPrepare.Create(_entry.Id, true));
    }

    /// <summary>
    /// A sweep puts the badge out at once, without another Init.
    /// </summary>
    protected override void OnStart() => GetEventComp().Listen<StartSweep>(_ => redPoint?.Active = false);

    /// <summary>
    /// With the player at level 120, the badge can show on levels 70 to 119, and only while the
    /// deep woods button carries its own.
    /// </summary>
    private void InitRedPoint(int nowLevel) => redPoint?.Active = !now.Active && !locked.Active && _entry!.Id >= nowLevel - BadgeLevels
        && ZMenuButtonManager.Instance.GetState(ZMenuButtonManager.MenuButtonId.Orvane_Deep).notify;

    private void ShowTargets(ZTableLevel.Entry level)
    {
        foreach (var slot in targets)
            slot.root.Active = false;
        var shown = 0;
        foreach (var (target, _, recommendLevel) in GetTargets(level).OrderBy(target => target.index))
        {
            // A target without a goal row takes no slot, so the shown ones stay side by side;
            // those beyond the last slot are left out.
            if (shown == targets.Length || ZTableManager.Instance.GetM3GoalByID(target) is not { } goal)
                continue;
            var slot = targets[shown++];
            slot.root.Active = true;
            slot.ShowTarget(target, IconScale);
            slot.recommendLevel!.Text = "Lv" + recommendLevel;
            slot.recommendLevel.Object.Active = target != ZLvTarget.COIN && goal.CanImprove > 0;
        }
    }

    private static IEnumerable<LevelTarget> GetTargets(ZTableLevel.Entry level)
    {
        for (var i = 0; i < level.TargetCount; i++)
        {
            var name = level.GetTargetByIndex(i);
            // Blank names and "_null" are empty places and pass silently, while an unknown name is
            // logged.
            if (string.IsNullOrWhiteSpace(name) || name == "_null")
                continue;
            if (Enum.TryParse<ZLvTarget>(name, true, out var target))
                yield return new(target, Array.IndexOf(ZEraseDefine.GetSortedTargets(), target), level.GetTargetLevelByIndex(i));
            else
                Log.Warning($"level {level.Id}: there is no target \"{name}\"");
        }
    }

    private void AddIntroToLevelItem(List<string> introSteps)
    {
        ZIntroHelper.AddIntroHighlight(Object, introSteps, _highlight);
        var button = CommonUtils.GetOrAddComponent<ZIntroTargetButton>(Object);
        button.bindIntroSteps = introSteps;
        // The tutorial hears of the click first, while its step is still the current one; then the
        // button acts.
        button.afterButtonClick = false;
    }

    private void RemoveIntro()
    {
        Node.Find("intro_highlight")?.Object.DestroyNow();
        // The component stays, since it may have taken over the button's click and must pass it
        // on; with no steps bound it only does that.
        if (Object.Get<ZIntroTargetButton>() is { } button)
            button.bindIntroSteps = [];
    }
}
