/*
 * Plays the bag as a player does, in a running game, by clicking node paths and checking the
 * dialogs and the user data afterwards. Each test starts from WithBag, which goes home, replaces
 * the items with the given ones and returns with the bag on top. From there Choose selects a cell,
 * the operation or source buttons open further dialogs, and Close dismisses a reward. Game state
 * is reached through the runtime's singletons, so an action has to be waited for before its result
 * is read.
 */
namespace Orvane.Game.Tests;

/// <summary>What a player does with his things between two levels.</summary>
public sealed class BagDialogTests
{
    private const string Bag = "Main_Bag_Dialog", Reward = "Common_Reward_Full_Screen_Dialog";
    /// <summary>
    /// The buttons go by place, and what they do depends on the selected item: the first opens a
    /// chest, combines planks, sells pine cones or uses a tool, the second takes planks apart.
    /// </summary>
    private const string Green = "sheet/operations/first", Yellow = "sheet/operations/second";
    private const int Mallet = 14, PineCone = 121, GlassBeads = 122, GreyChest = 141, GoldenChest = 144, PlainPlank = 1111, FinePlank = 1112, Scroll = 101, Soap = 102;

    private static ZUserOtherItemData Items => ZGameRuntime.UserData.otherItemData;
    /// <summary>
    /// The cast fails while another dialog is on top, so wait until Person.Sees equals Bag before
    /// using this.
    /// </summary>
    private static ZMainBagDialog Dialog => (ZMainBagDialog)ZUIManager.Instance.GetTop()!;

    [Fact]
    public void Chests_open_fragments_combine_and_come_apart_and_goods_are_sold()
    {
        // Thirteen planks are enough for the whole test: five go into combining and two into
        // taking apart.
        using var person = WithBag(35, (GreyChest, 1), (PlainPlank, 13), (PineCone, 4));
        Choose(person, GreyChest);
        person.Click(Green);
        Close(person, Reward);
        Assert.Equal(0, Items.GetItemCount(GreyChest));

        // Read after the chest has been opened, so that planks it may have given are already in
        // the count.
        var planks = Items.GetItemCount(PlainPlank);
        Choose(person, PlainPlank);
        person.Click(Green);
        person.Click("Main_Combine_Dialog", "panel/go");
        Close(person, Reward);
        // One combination turns five plain planks into one fine one, so 13 would become 8.
        Assert.Equal((planks - 5, 1), (Items.GetItemCount(PlainPlank), Items.GetItemCount(FinePlank)));
        person.Click("Main_Combine_Dialog", "panel/close");

        Choose(person, PlainPlank);
        person.Click(Yellow);
        // One press raises the amount to two, which is why the expected count falls from planks -
        // 5 to planks - 7 and two essences come out, one for each plank.
        person.Click("Main_Decompose_Dialog", "panel/count/more");
        person.Click("Main_Decompose_Dialog", "panel/go");
        Close(person, Reward);
        Assert.Equal(planks - 7, Items.GetItemCount(PlainPlank));
        Assert.Equal(2, Items.GetItemCount(ZTarImproveHelper.ITEM_ESSENCE_ID));
        // This dialog has to go before the tabs of the bag can be clicked again.
        person.Click("Main_Decompose_Dialog", "panel/close");

        var coins = ZGameRuntime.UserData.GetCoins();
        person.Click(Bag, "tabs/other");
        Choose(person, PineCone);
        person.Click(Green);
        person.Click("Main_Sell_Dialog", "panel/sell");
        person.WaitUntil(() => Person.Sees == Bag);
        // The whole stack is sold without setting an amount: four pine cones at 20 coins each
        // bring 80.
        Assert.Equal((0, coins + 4 * 20), (Items.GetItemCount(PineCone), ZGameRuntime.UserData.GetCoins()));
        // Gives the bag time to rebuild its list; an item that has been sold out must not stay
        // selected.
        person.Wait(0.5f);
        Assert.False(Dialog.IsSelected(PineCone));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_way_to_more_fragments_leads_into_a_level()
    {
        using var person = WithBag(35, (PlainPlank, 3));
        Choose(person, PlainPlank);
        person.Click("sheet/sources/first");
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        var level = ((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).levelId;
        // A level can ask for two targets, and WOOD, the one that planks belong to, may stand at
        // either index, so both are looked at.
        Assert.Contains("WOOD", new[] { 0, 1 }.Select(ZTableManager.Instance.GetLevelByID(level)!.GetTargetByIndex));
        person.Click("Game_Level_Start_Dialog", "panel/prepare/buttons/start/root");
        person.WaitUntil(() => person.IsReady);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_booster_leads_into_the_level_and_tells_when_it_is_not_there_yet()
    {
        using var person = WithBag(6, (PineCone, 1));
        // Boosters are counted in m3UserData and not among Items, so WithBag cannot supply them;
        // this count is what makes the Mallet cell appear with something in it.
        ZGameRuntime.UserData.m3UserData.AddBoosterCount("in_one_erase", 2);
        person.Click("tabs/booster");
        Choose(person, Mallet);
        var tips = new List<string>();
        // The listener has to be there before the click, or the tip would be missed.
        ZEventManager.Instance.Listen<PromptShowTip>(tip => tips.Add(tip.text));
        person.Click(Green);
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        // The player is at level 6 and the tip has to name level 7. Single also fails when the tip
        // is missing or comes twice.
        Assert.Contains("7", Assert.Single(tips));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Every_source_of_an_item_leads_somewhere_or_says_why_not()
    {
        using var person = WithBag(35, (GlassBeads, 1));
        Choose(person, GlassBeads);
        person.Click("sheet/sources/first");
        person.WaitUntil(() => Person.Sees == "Main_Level_Chest_Dialog", 3);
        // Gathers both source columns of the whole item table, without blanks and repeats, so a
        // new row in the table is checked without touching this test.
        var places = ZTableManager.Instance.GetItem().entries.SelectMany(item => new[] { item.GetObtainByIndex(0), item.GetObtainByIndex(1) }).Distinct().Where(place => !string.IsNullOrEmpty(place));
        // The level chest is excused because the click above has just shown where it leads. Any
        // other source needs a feature row that names a dialog; the last argument puts the failing
        // source into the message.
        Assert.All(places, place => Assert.True(place == "level_chest" || !CommonUtils.IsConfigStringNull(ZTableManager.Instance.GetNewFeatureByID(place)!.Dialog), place));
    }

    [Fact]
    public void A_golden_chest_gives_the_fragment_that_was_picked()
    {
        using var person = WithBag(35, (GoldenChest, 1));
        Choose(person, GoldenChest);
        person.Click(Green);
        person.WaitUntil(() => Person.Sees == "Main_Select_Fragment_Chest_Dialog");
        person.Wait(0.7f);
        // The sixth cell is picked, so a dialog that just gives the first fragment would fail. Its
        // ItemId is read from the cell, which keeps the test free of the table's order.
        var cell = ZUIManager.Instance.GetTop()!.Object.Below<ZFragmentChestItem>().ElementAt(5);
        person.Click(cell.Node);
        person.Click("panel/open");
        Close(person, Reward);
        Assert.Equal((0, 1), (Items.GetItemCount(GoldenChest), Items.GetItemCount(cell.ItemId)));
        // No chest is left now, so a further press must neither give a second fragment nor close
        // the dialog.
        person.Click("Main_Select_Fragment_Chest_Dialog", "panel/open");
        person.Wait(0.3f);
        Assert.Equal(("Main_Select_Fragment_Chest_Dialog", 1), (Person.Sees, Items.GetItemCount(cell.ItemId)));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Scroll_and_soap_take_back_a_level_and_a_skill_and_show_both_sides()
    {
        using var person = WithBag(35, (Scroll, 1), (Soap, 1));
        var record = ZGameRuntime.UserData;
        // With WOOD as the one known target the dialog has nothing else to offer, and Use can
        // press its button without picking a target first.
        record.m3UserData.targetUnlock.Clear();
        record.m3UserData.UnlockTarget("WOOD");
        // WOOD goes one step up from level 1, which gives the scroll a level to take back; the
        // skill unlocked next does the same for the soap.
        record.m3UserData.ChangeTargetLevel("WOOD", 1);
        record.skillData.UnlockSkillSuccess("WOOD", nameof(SkillType.Coin));

        Use(Scroll);
        Assert.Equal(1, record.m3UserData.GetTargetLevel("WOOD"));
        Use(Soap);
        Assert.False(record.skillData.IsTargetHasSkill("WOOD"));
        Assert.Empty(person.Game.Errors);

        // Takes one tool all the way from the bag through the confirmation to the success dialog,
        // and closes what it opened so that the next call finds the bag on top.
        void Use(int tool)
        {
            Choose(person, tool);
            person.Click(Green);
            person.Click("Main_Select_Target_Use_Item_Dialog", "panel/use");
            person.Click("Common_Message_Dialog", "panel/two/right");
            person.WaitUntil(() => Person.Sees == "Main_Use_Item_To_Target_Success_Dialog");
            // Joins the label texts of each side into one string. The two sides stand for before
            // and after, so equal strings would mean that the dialog shows no change.
            var sides = ZUIManager.Instance.GetTop()!.Object.Below<ZImproveProperties>().Select(side => string.Concat(side.Object.Below<Label>().Select(label => label.Text))).ToArray();
            Assert.NotEqual(sides[0], sides[1]);
            person.Click("Main_Use_Item_To_Target_Success_Dialog", "panel/ok");
            person.Click("Main_Select_Target_Use_Item_Dialog", "panel/close");
        }
    }

    [Fact]
    public void Without_any_target_a_tool_says_what_to_do_first_and_stays_in_the_bag()
    {
        using var person = WithBag(35, (Soap, 1));
        ZGameRuntime.UserData.m3UserData.targetUnlock.Clear();
        Choose(person, Soap);
        person.Click(Green);
        person.WaitUntil(() => Person.Sees == "Main_Select_Target_Use_Item_Dialog");
        var dialog = (ZMainSelectTargetToUseItemDialog)ZUIManager.Instance.GetTop()!;
        Assert.Equal((true, false), (dialog.emptyRoot.Active, dialog.useBtn.Active));
        // The button is hidden and cannot be clicked, so its handler is called directly; it must
        // leave the soap unspent.
        dialog.OnUse();
        person.Click("Main_Select_Target_Use_Item_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == Bag);
        Assert.Equal(1, Items.GetItemCount(Soap));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_way_that_is_still_closed_only_tells_so_and_what_is_used_up_makes_room_for_its_neighbour()
    {
        using var person = WithBag(20, (PineCone, 2), (GreyChest, 2), (Soap, 1));
        Choose(person, Soap);
        person.Click("sheet/sources/first");
        // Nothing is expected to happen, so there is no condition to wait for; a second is time
        // enough for a dialog to show up wrongly. At level 45 the same source opens the owl shop.
        person.Wait(1);
        Assert.Equal(Bag, Person.Sees);

        person.Click("tabs/other");
        Choose(person, GreyChest);
        // Pays behind the dialog's back, so the bag has to notice by itself that the selected
        // chests are gone and move the selection on to the soap.
        ZWallet.Pay(GreyChest, 2, ResourceSlot.BagOperation);
        person.Wait(0.3f);
        Assert.True(Dialog.IsSelected(Soap));

        person.Click("tabs/fragment");
        person.Wait(0.3f);
        // No fragments were given, so this tab is empty: the hint takes the place of the list and
        // the details on the right disappear.
        Assert.True(Dialog.leftNoItemTip.Active);
        Assert.False(Dialog.rightContent.Active);
        person.Click("close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_second_click_on_the_way_to_more_opens_nothing_else_at_home()
    {
        using var person = WithBag(45, (Soap, 1));
        Choose(person, Soap);
        // Kept from before the first click, because the button may be gone by the second.
        var way = Person.Find("sheet/sources/first").Position;
        for (var click = 0; click < 2; click++)
        {
            // Taps a bare point, so the second tap hits whatever lies there by then. The offset
            // turns the node's position into a point for Tap: (0, 0) becomes (960, 540).
            person.Game.Host.Tap(new Vector2(way.X + 960, way.Y + 540));
            person.Wait(0.2f);
        }
        person.Wait(1);
        // The dump names the topmost dialog first. The shop may appear once, directly above home,
        // with the bag gone.
        Assert.Equal("Main_Owl_Shop_Dialog\nMain_Home_Dialog\n", ZUIManager.Instance.DumpUIStack());
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// Returns with the bag open and holding just the given items; the caller disposes the person.
    /// </summary>
    private static Person WithBag(int level, params (int Item, int Count)[] items)
    {
        var person = Person.At(level);
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(1);
        // Removes what the player owns at this level, so that the tests can compare exact counts.
        Items.ClearItem();
        foreach (var (item, count) in items)
            Items.ModifyItem(item, count);
        // Other dialogs may come up at home before or after the click. Escape closes them, and the
        // button is tried again until the bag is on top.
        while (Person.Sees != Bag)
        {
            if (Person.Sees == "Main_Home_Dialog")
                person.Click(ZUIManager.Instance.GetTop()!.Object.Below<ZNotifyButton>().First(button => button.id == ZMenuButtonManager.MenuButtonId.Bag).Node);
            else
                person.Game.Host.Press(Key.Escape);
            person.Wait(1);
        }
        return person;
    }

    /// <summary>
    /// The item must be on the current tab, since First throws when no filled cell matches. The
    /// waits let a closing dialog and the list settle before the click and the details after it.
    /// </summary>
    private static void Choose(Person person, int item)
    {
        person.WaitUntil(() => Person.Sees == Bag);
        person.Wait(0.7f);
        person.Click(Dialog.Object.Below<ZBagItem>().First(cell => cell.ItemId == item && cell.ItemCount > 0).Node);
        person.Wait(0.2f);
    }

    /// <summary>
    /// Returns as soon as the reward is no longer on top, whatever is there instead, so callers
    /// name the next dialog themselves. The second of waiting comes before Escape so that the key
    /// does not arrive while the reward is still appearing.
    /// </summary>
    private static void Close(Person person, string dialog)
    {
        person.WaitUntil(() => Person.Sees == dialog);
        person.Wait(1);
        person.Game.Host.Press(Key.Escape);
        person.WaitUntil(() => Person.Sees != dialog);
    }
}
