/*
 * Shows the state of the level chests and sends an event when clicked. ShowIcon asks
 * ZLevelChestHelper afresh each time the level changes or a chest reward is taken, so it keeps no
 * state of its own.
 */
namespace Orvane;

/// <summary>The chest that passed levels fill: open when one waits, else with the level of the next.</summary>
public sealed class ZLevelChestIcon : ZComponentBase
{
    [Authored] public SceneObject root { get; set; } = null!;
    [Authored] public SceneObject open { get; set; } = null!;
    [Authored] public SceneObject close { get; set; } = null!;
    [Authored] public Label levelLabel { get; set; } = null!;

    public void OnClick() => GetEventComp().Send<ClickLevelChest>();

    protected override void OnStart()
    {
        GetEventComp().Listen<UserDataProps.Level>(_ => ShowIcon());
        GetEventComp().Listen<LevelChestClaimed>(_ => ShowIcon());
    }

    private void ShowIcon()
    {
        var next = ZLevelChestHelper.GetNextChest();
        var waits = ZLevelChestHelper.HasChest();
        open.Active = waits;
        close.Active = !waits;
        if (!waits && next is not null)
            ZLocalizeLabel.SetText(levelLabel, "TID_CODE_CHEST_OPEN_LEVEL", next.NeedLevel);
        // Hidden below the first chest's level, and again once no chest waits and the table has
        // none for a higher level.
        root.Active = ZLevelChestHelper.IsLevelChestUnlock() && (waits || next is not null);
    }
}
