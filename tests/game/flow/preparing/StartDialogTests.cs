/*
 * Plays a simulated person up to the dialog before a level and tries what can be done there:
 * choosing, buying and refusing boosters, starting, and being stopped for want of energy.
 * BeforeLevel does the common way: home, an optional change to the player or the tables, then on
 * until the dialog is in front. Slot and IsChosen read the booster row as it is shown, while the
 * dialog's own lists and the player's data tell what was really taken. Each test owns its person
 * and disposes it, and with it the game.
 */
using ZUIEvents;

namespace Orvane.Game.Tests;

/// <summary>What a player can do on the dialog before a level.</summary>
public sealed class StartDialogTests
{
    private const string Dialog = "Game_Level_Start_Dialog", Start = "panel/prepare/buttons/start/root";
    private const int FirstBoosterLevel = 9;

    private static ZM3UserData Boosters => ZGameRuntime.UserData.m3UserData;

    [Fact]
    public void A_chosen_booster_comes_onto_the_board_and_is_taken_from_the_player()
    {
        using var person = BeforeLevel(FirstBoosterLevel);
        var owned = Boosters.GetBoosterCount("pre_double_bomb", false);
        person.Click(Slot(0));
        Assert.True(IsChosen(0));
        person.Click(Start);
        person.WaitUntil(() => person.IsReady);
        var map = ZEraseManager.Instance.eraseController!.eraseMap;
        // One "pre_double_bomb" lays two bombs. Cells that don't exist are null and count as no
        // bomb.
        Assert.Equal(2, map.cells.ToArray().Count(cell => cell?.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)?.name == ZElementName.BOMB));
        Assert.Equal(owned - 1, Boosters.GetBoosterCount("pre_double_bomb", false));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_locked_booster_tells_its_level_and_a_second_click_leaves_one_at_home()
    {
        using var person = BeforeLevel(FirstBoosterLevel);
        person.Click(Slot(1));
        Assert.False(IsChosen(1));
        Assert.Contains("16", Scene.Find("tip")!.Below<Label>().Single().Text);
        // The first click chooses and the second takes the choice back. As the locked slot was
        // refused before, nothing at all may be left in use.
        person.Click(Slot(0));
        person.Click(Slot(0));
        Assert.Empty(((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).GetUsedBoosters());
    }

    [Fact]
    public void A_booster_that_has_run_out_is_bought_and_chosen()
    {
        // The boosters are spent while the player is still at home, so the dialog opens with the
        // slot already empty and a click on it leads to the shop.
        using var person = BeforeLevel(FirstBoosterLevel + 1, () => Boosters.CostBooster("pre_double_bomb", 3));
        var gems = ZGameRuntime.UserData.GetGems();
        person.Click(Slot(0));
        person.WaitUntil(() => Person.Sees == "Game_Buy_Booster_Dialog");
        ((ZBuyBoosterDialog)ZUIManager.Instance.GetTop()!).OnBuy1();
        person.WaitUntil(() => Person.Sees == Dialog);
        Assert.True(ZGameRuntime.UserData.GetGems() < gems);
        // The purchase alone isn't enough: the bought booster must be chosen without another click
        // on its slot.
        Assert.Equal(["pre_double_bomb"], ((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).GetUsedBoosters());
    }

    [Fact]
    public void Only_a_target_that_can_be_improved_asks_for_a_level()
    {
        const int jellyAndGrass = 131;
        using var person = BeforeLevel(jellyAndGrass);
        var dialog = (ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!;
        // Only targets in use are looked at, since the dialog keeps hidden ones too. The first of
        // the two shows no level, the second "Lv5".
        Assert.Equal(["", "Lv5"], dialog.targets.Where(target => target.root.Active).Select(target => target.recommendLevel!.Text));
    }

    [Fact]
    public void Hasty_clicks_build_the_level_once()
    {
        using var person = BeforeLevel(FirstBoosterLevel);
        var built = 0;
        // Counts how often the game's dialog is pushed. The listener must be there before the
        // first click; two starts and a close then follow with no wait of the test's own between
        // them, and may bring one push together.
        ZEventManager.Instance.Listen<DialogPush>(e => built += e.dialogName == "Game_Dialog" ? 1 : 0);
        person.Click(Start);
        person.Click(Start);
        person.Click("panel/close");
        person.WaitUntil(() => person.IsReady);
        Assert.Equal(1, built);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_level_begins_without_a_wait_and_sooner_when_its_targets_are_known()
    {
        using var person = BeforeLevel(FirstBoosterLevel);
        person.Click(Start);
        person.WaitUntil(() => person.IsReady, 5);
        person.Game.Host.Press(Key.Escape);
        person.Click("Game_Setting_Dialog", "panel/restart");
        person.Click("Game_Confirm_Dialog", "panel/yes");
        // The old level is still ready just after the confirmation, so without this wait the next
        // one would pass at once and measure nothing.
        person.WaitUntil(() => !person.IsReady);
        // The limit is tighter than the 5 of the first start, which is how the restart is shown to
        // be quicker.
        person.WaitUntil(() => person.IsReady, 4.4f);
    }

    [Fact]
    public void Without_energy_the_player_is_told_how_to_get_some()
    {
        // Leaves 4 of a full store, too little to begin a level.
        using var person = BeforeLevel(FirstBoosterLevel, () => ZGameRuntime.UserData.energyData.DecreaseEnergy(ZGameRuntime.TableGameConfig.MaxEnergy - 4));
        person.Click(Slot(0));
        person.Click(Start);
        person.Click("Main_Energy_Not_Enough_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == Dialog);
        Assert.False(ZEraseManager.Instance.IsInM3());
        // The choice must outlast the detour through the energy dialog.
        Assert.True(IsChosen(0));
    }

    [Fact]
    public void Who_is_tired_is_first_shown_the_gift_that_waits_in_his_tent()
    {
        using var person = BeforeLevel(FirstBoosterLevel, () =>
        {
            ZGameRuntime.UserData.energyData.DecreaseEnergy(ZGameRuntime.TableGameConfig.MaxEnergy - 4);
            // With the time known, a gift of the day can wait in the tent; that makes this way
            // differ from the test above, where the same lack of energy leads to another dialog.
            ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(new DateTime(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc)));
        });
        person.Click(Start);
        person.WaitUntil(() => Person.Sees == "Main_Energy_Recovery_Dialog");
        person.Wait(1);
        // Read just before the claim, so the difference afterwards is the daily reward alone.
        var energy = ZGameRuntime.UserData.energyData.curValue;
        person.Click(Scene.Find("claim")!.Node);
        person.TakeReward();
        Assert.Equal(energy + ZGameRuntime.TableGameConfig.EnergyDailyReward, ZGameRuntime.UserData.energyData.curValue);
        person.WaitUntil(() => Person.Sees == "Main_Energy_Recovery_Dialog");
        person.Wait(1);
        // "Play" leads back to the level that he was about to begin, which is there once.
        person.Click(Scene.Find("Main_Energy_Recovery_Dialog")!.Below<Button>().Single(button => button.Object.ActiveInTree && button.Object.Name == "play").Node);
        person.WaitUntil(() => Person.Sees == Dialog);
        person.Wait(1);
        // One press must be enough to reach home; a second copy of the level dialog below the
        // first would come into view instead.
        person.Game.Host.Press(Key.Escape);
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
    }

    [Fact]
    public void A_level_without_a_sound_file_says_so()
    {
        // Points the level at a file that isn't there, before its dialog opens and looks for the
        // board.
        using var person = BeforeLevel(FirstBoosterLevel, () => ZTableManager.Instance.LoadOneTable("level",
            $$"""[{"id":{{FirstBoosterLevel}},"level_file":"lost","pass_rate":"0"},{"id":99,"level_file":"99","pass_rate":"0"}]"""));
        // Puts the real tables back once the dialog is open. It has failed to find its board by
        // then, so Start still has to refuse.
        ZTableManager.Instance.LoadTables("Tables/0");
        person.Click(Start);
        Assert.StartsWith("This level won't open", Scene.Find("tip")!.Below<Label>().Single().Text);
        Assert.Equal(Dialog, Person.Sees);
    }

    /// <summary>
    /// The preparation runs at home, between the two stretches of play, so whatever it changes is
    /// in place when the level dialog is built. The caller has to dispose the person.
    /// </summary>
    private static Person BeforeLevel(int level, Action? prepare = null)
    {
        var person = Person.At(level);
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        prepare?.Invoke();
        person.PlayUntil(() => Person.Sees == Dialog);
        // A booster that has just been unlocked shows it first.
        person.Wait(2);
        return person;
    }

    // The first child is the hidden one that the slots are copies of.
    private static Node Slot(int index) => Person.Find("panel/prepare/boosters").Children[index + 1];
    /// <summary>
    /// Reads the mark that the player sees on the slot, not the dialog's list of used boosters.
    /// </summary>
    private static bool IsChosen(int index) => Slot(index).Find("choose")!.Object.Active;
}
