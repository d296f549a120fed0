/*
 * Shows what a won level brought and holds the player until going on is allowed. Init fills the
 * dialog from a ZLevelWin: rewards, stars, bonus and, on treasure levels, a chest. Closing and
 * continuing both lead to OnContinue, which does nothing while continueBreak is set; the opener
 * sets and lifts that. A treasure level lets its chest grow first, the others leave at once, and
 * either way the callback from Init is handed to PopDialog.
 */
namespace Orvane;

/// <summary>The result of a won level: its stars and rewards.</summary>
public sealed class ZGameCompleteDialog : ZGameDialogBase
{
    private const string ChestTemplate = "Prefabs/OrvaneChest";

    // From so many rewards on they are smaller.
    private const int ManyRewards = 10;
    private const float SmallCell = 128, SmallScale = 0.8205128f;

    // More than these need a second row, for which there is room only when all are drawn smaller.
    private const int OneRow = 5;
    private const float TwoRowsScale = 0.84f;

    // Few fill the row all the same.
    private const float RowWidth = 790, LargestScale = 1.4f;
    private const float GridYOverBonus = 25;
    private const int RatePerWin = 20;
    private const float ChestDelay = 0.2f, CloseDelay = 0.8f;

    // The stars come with the third to fifth note of the tune; the clip "complete_open" goes by it too.
    private const float NoteTime = 30f / 152, FirstStar = 2 * NoteTime;
    private static readonly Vector2 _plusPlace = new(78.8f, -28.8f);

    private Action? callback;
    /// <summary>
    /// On a treasure level PopDialog comes ChestDelay plus CloseDelay, one second, after the tap.
    /// Until then continueTapped is what turns away a second tap.
    /// </summary>
    private bool continueBreak, continueTapped;
    private ZEraseRuntimeData runtimeData = null!;
    private ZOrvaneTreasureChest? chestScript;

    [Authored] public GridLayout rewardGrid { get; set; } = null!;

    // Marks on rewards: of a skill, of an ad, and on the bonus part of the coins.
    [Authored] public SceneObject extraFlag { get; set; } = null!;
    [Authored] public SceneObject interAdFlag { get; set; } = null!;
    [Authored] public SceneObject plusFlag { get; set; } = null!;
    [Authored] public SceneObject coinFull { get; set; } = null!;
    [Authored] public SceneObject owlCoinFull { get; set; } = null!;
    [Authored] public Image[] stars { get; set; } = [];

    /// <summary>Tells what the stars were given for.</summary>
    [Authored] public Label starDesc { get; set; } = null!;
    [Authored] public SceneObject rewardHeading { get; set; } = null!;
    [Authored] public SceneObject coinPlusRoot { get; set; } = null!;
    [Authored] public Label coinPlusNum { get; set; } = null!;
    [Authored] public SceneObject owlPlusRoot { get; set; } = null!;
    [Authored] public Label owlcoinPlusNum { get; set; } = null!;

    /// <summary>Shown on treasure levels alone.</summary>
    [Authored] public SceneObject? treasureChestRoot { get; set; }

    private bool IsTreasure => runtimeData.gameMode == ZGameMode.TREASURE;
    /// <summary>
    /// Stays 0 when the level has no extra map data.
    /// </summary>
    private int Step => runtimeData.extraMapData?.treasureEventLevel ?? 0;

    public void Init(ZLevelWin win, Action? callback)
    {
        this.callback = callback;
        // Must be set before the calls below: IsTreasure, Step, ShowStars and ShowBonus read it.
        runtimeData = win.runtime;
        coinFull.Active = !runtimeData.goal.IsCoinGoal;
        owlCoinFull.Active = runtimeData.goal.IsCoinGoal;
        PlaySound("m3_complete");
        ShowRewards(win.rewards);
        ShowStars(win);
        ShowBonus(win.bonusPercent);
        if (IsTreasure)
            ShowChest();
    }

    /// <summary>Holds the player while something is still to be asked.</summary>
    public void SetContinueBreak(bool isBreak) => continueBreak = isBreak;

    /// <summary>There is only one way on.</summary>
    public override void OnClose() => OnContinue();

    public void OnContinue()
    {
        if (continueBreak || isClosing)
            return;
        if (!IsTreasure)
        {
            Leave();
            return;
        }
        if (continueTapped)
            return;
        continueTapped = true;
        chestScript?.PlayAdd();
        this.Delay(ChestDelay, () =>
        {
            // ShowChest drew the chest at the rate before this win; here it gets the full rate.
            // With a rewardRate of 60 it goes from 40 to 60.
            chestScript?.Init(ZOrvaneTreasureHelper.OrvaneTreasureData.rewardRate, false, true, Step);
            this.Delay(CloseDelay, Leave);
        });
    }

    private void Leave() => ZUIManager.Instance.PopDialog(this, callback);

    private void ShowStars(ZLevelWin win)
    {
        // The sounds follow the tune: a note lasts 30 / 152, about 0.197 s, so the stars sound at
        // about 0.39, 0.59 and 0.79 s. Stars that were not won are switched off and make no sound.
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Enabled = i < win.stars;
            if (i < win.stars)
                this.Delay(FirstStar + i * NoteTime, () => PlaySound("ui_star"));
        }
        // A level with a coin goal shows the reward heading in place of the star text.
        var counts = !runtimeData.goal.IsCoinGoal;
        starDesc.Object.Active = counts;
        rewardHeading.Active = !counts;
        if (!counts)
            return;
        var config = ZGameRuntime.TableGameConfig;
        // The star still to be won. After one star it is 2 and the text names M32starLeftStep;
        // after two it is 3 and names M33starLeftStep. With three star images and three stars won
        // it is 4, which picks the text for all stars.
        var next = win.stars + 1;
        ZLocalizeLabel.SetText(starDesc, next > stars.Length ? "TID_UI_COMPLETE_ALL_STARS" : "TID_UI_COMPLETE_STARS",
            [runtimeData.successMoveLeft, next == 2 ? config.M32starLeftStep : config.M33starLeftStep, next]);
    }

    private void ShowRewards(List<DropItemUI> dropList)
    {
        var scale = 1f;
        if (dropList.Count >= ManyRewards)
        {
            rewardGrid.CellSize = new(SmallCell);
            scale = SmallScale;
        }
        // Suppose cell and spacing make 158 together. Five rewards then fill 790 and keep scale 1,
        // four take 632 and grow to 1.25, and three would grow to 1.67 but stop at LargestScale.
        // Six or more skip this sum and get TwoRowsScale. With no rewards the float division gives
        // infinity, which the clamp also turns into LargestScale.
        var row = dropList.Count * (rewardGrid.CellSize.X + rewardGrid.Spacing.X);
        rewardGrid.Node.LocalScale = new(dropList.Count > OneRow ? TwoRowsScale : Math.Clamp(RowWidth / row, 1, LargestScale));
        foreach (var drop in dropList)
        {
            // An item that yields no cell is passed over, mark and all. A reward bears one mark at
            // the most: extra goes before ad, and ad before plus.
            if (ZGameTools.ShowNormalItem(rewardGrid.Node, drop.itemId, drop.count, scale, scale) is not { } cell)
                continue;
            if (drop.isExtra)
                Mark(cell, extraFlag, Vector2.Zero);
            else if (drop.isAd)
                Mark(cell, interAdFlag, Vector2.Zero);
            else if (drop.isPlus)
                Mark(cell, plusFlag, _plusPlace);
        }
        // The originals are only templates and go out of sight once the copies are made.
        extraFlag.Active = interAdFlag.Active = plusFlag.Active = false;
    }

    private static void Mark(ZCommonItem cell, SceneObject flag, Vector2 place)
    {
        // A copy for each cell, since several rewards may need the same mark.
        var copy = flag.Copy();
        copy.Active = true;
        cell.SetExtraItem((RectNode)copy.Node, place);
    }

    private void ShowBonus(int percent)
    {
        // Both plus signs stay hidden at 0 percent, so the text set below is not seen then.
        // Otherwise the goal picks which of the two shows.
        var isCoinGoal = runtimeData.goal.IsCoinGoal;
        coinPlusRoot.Active = percent > 0 && !isCoinGoal;
        owlPlusRoot.Active = percent > 0 && isCoinGoal;
        (isCoinGoal ? owlcoinPlusNum : coinPlusNum).Text = $"+{percent}%";
        var grid = (RectNode)rewardGrid.Node;
        // Moves the grid up to make room for the bonus line; only Y changes, X is kept.
        grid.AnchoredPosition = grid.AnchoredPosition with { Y = percent == 0 ? 0 : GridYOverBonus };
    }

    private void ShowChest()
    {
        // Without a root or a prefab chestScript stays null. OnContinue allows for that and still
        // waits out its delays before leaving.
        if (!treasureChestRoot.Exists() || ZResourceManager.Instance.CreateSync<SceneObject>(ChestTemplate, true) is not { } chest)
            return;
        treasureChestRoot.Active = true;
        chest.Node.SetParent(treasureChestRoot.Node);
        CommonUtils.Normalize(chest.Node);
        chestScript = chest.Get<ZOrvaneTreasureChest>();
        // rewardRate is taken to hold this win already, so its share comes off to show the state
        // before.
        chestScript?.Init(ZOrvaneTreasureHelper.OrvaneTreasureData.rewardRate - RatePerWin, false, false, Step);
    }
}
