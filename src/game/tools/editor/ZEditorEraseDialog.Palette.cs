/*
 * Draws the tool palette above the board in edit mode and holds what is chosen there. EditUI runs
 * ItemMenu on each drawing pass; that picks the layer and passes on to the controls belonging to
 * it. Each control receives the current value and returns the new one, so the state lives in
 * fields between passes. The weights, the key and the typed limits are shared with Save and Load,
 * and Clear has to fill the weights before their layer is drawn.
 */
namespace ZMatch3Editor;

/// <summary>What a touch on the board changes.</summary>
public enum Editor_Layer { Object, Sand, Cirrus, Jelly, Ice, Wood, Bubble, Flap, Rope, WormHole, Weight, Other }

// The panel above the board: layers, and the tools of the chosen one. Each layer and family remembers its tool.
public sealed partial class ZEditorEraseDialog
{
    /// <summary>
    /// The index of the bar is cast to this type, so its values must stay in the order of
    /// otherNames.
    /// </summary>
    public enum Editor_Other_Layer { Gen, RemoveGen, CollectionGen, RemoveCollectionGen, CollectPoint, RemoveCollectPoint }

    /// <summary>
    /// Indexed by Editor_Layer through a cast: one caption for each value, in the same order. The
    /// words differ from the enum, so index 1 reads "Ground" but selects Sand.
    /// </summary>
    private static readonly string[] layerNames =
        ["Pieces", "Ground", "Vine", "Honey", "Ice cube", "Wood", "Bubble", "Flap", "Rope", "Wormhole", "Weights", "Other"];
    private static readonly string[] otherNames =
        ["Drop point +", "Drop point -", "Collectable source +", "Collectable source -", "Collect point +", "Collect point -"];
    /// <summary>
    /// The index is cast to WeightMenu, so a new or moved caption needs the same change there.
    /// </summary>
    private static readonly string[] weightNames = ["Booster weight", "Missile weight", "Collectable weight", "Gift box weight", "Tutorial cells"];
    /// <summary>
    /// Three bars of one button each instead of one bar of three, which leaves room for a number
    /// field after each button.
    /// </summary>
    private static readonly string[][] weightClasses = [["Normal"], ["Special 1"], ["Special 2"]];
    private static readonly string[] introNames = ["Add", "Delete"];
    private static readonly string[] wormHoleEnds = ["Start", "End"];
    /// <summary>
    /// Delete takes index 0, so the caption of a hole equals its index: 20 holes give 21 entries,
    /// and index 5 reads "5".
    /// </summary>
    private static readonly string[] wormHoleNames = ["Delete", .. Enumerable.Range(1, Default_WormHole_COUNT).Select(i => i.ToString())];
    private static readonly string[] ropeNames = [.. Enumerable.Range(0, ZEraseDefine.ROPE_COUNT).Select(i => $"Rope {i}")];
    private static readonly string[] dishCounts = [.. Enumerable.Range(1, ZEraseDefine.MAX_DISH_COUNT).Select(i => i.ToString())];
    private static readonly string[] mouseNames = ["Hole", "Mouse", "Delete"];

    private readonly GuiList<Editor_Element_Group> _objectGroupMenu = ZEditorUIBuilder.BuildObjectMenu();
    /// <summary>
    /// MouseHole and RainBowCake have no palette here; ElementGroup draws their controls itself.
    /// </summary>
    private readonly Dictionary<Editor_Element_Group, EditorPalette> _objectMenus = new()
    {
        [Editor_Element_Group.Cell] = new(ZEditorUIBuilder.BuildObjectCellMenu()),
        [Editor_Element_Group.Normal] = new(ZEditorUIBuilder.BuildObjectNormalMenu()),
        [Editor_Element_Group.Booster] = new(ZEditorUIBuilder.BuildObjectBoosterMenu()),
        [Editor_Element_Group.EnergyBomb] = new(ZEditorUIBuilder.BuildObjectEnergyBombMenu()),
        [Editor_Element_Group.Collection] = new(ZEditorUIBuilder.BuildObjectCollectionMenu()),
        [Editor_Element_Group.Stone] = new(ZEditorUIBuilder.BuildObjectStoneMenu()),
        [Editor_Element_Group.Statue] = new(ZEditorUIBuilder.BuildObjectStatueMenu()),
        [Editor_Element_Group.Bulb] = new(ZEditorUIBuilder.BuildObjectBulbMenu()),
        [Editor_Element_Group.Hanoi] = new(ZEditorUIBuilder.BuildObjectHanoiMenu()),
        [Editor_Element_Group.GiftBox] = new(ZEditorUIBuilder.BuildObjectGiftBoxMenu()),
        [Editor_Element_Group.JamBag] = new(ZEditorUIBuilder.BuildObjectJamBagMenu()),
        [Editor_Element_Group.JewelryBox] = new(ZEditorUIBuilder.BuildObjectJewelryBoxMenu()),
        [Editor_Element_Group.Shell] = new(ZEditorUIBuilder.BuildObjectShellMenu()),
        [Editor_Element_Group.ColorBox] = new(ZEditorUIBuilder.BuildObjectColorBoxMenu()),
        [Editor_Element_Group.SpreadSandJar] = new(ZEditorUIBuilder.BuildObjectSpreadSandJarMenu()),
        [Editor_Element_Group.Dish] = new(ZEditorUIBuilder.BuildObjectDishMenu()),
        [Editor_Element_Group.Gadfly] = new(ZEditorUIBuilder.BuildGadflyMenu()),
        [Editor_Element_Group.Other] = new(ZEditorUIBuilder.BuildObjectOtherMenu()),
    };
    /// <summary>
    /// The default case of ItemMenu looks its layer up here without a check. A new layer needs an
    /// entry here or a case of its own, or drawing it throws.
    /// </summary>
    private readonly Dictionary<Editor_Layer, EditorPalette> _layerMenus = new()
    {
        [Editor_Layer.Sand] = new(ZEditorUIBuilder.BuildSandMenu()),
        [Editor_Layer.Cirrus] = new(ZEditorUIBuilder.BuildCirrusMenu()),
        [Editor_Layer.Jelly] = new(ZEditorUIBuilder.BuildJellyMenu()),
        [Editor_Layer.Ice] = new(ZEditorUIBuilder.BuildIceMenu()),
        [Editor_Layer.Wood] = new(ZEditorUIBuilder.BuildWoodMenu()),
        [Editor_Layer.Bubble] = new(ZEditorUIBuilder.BuildBubbleMenu()),
        [Editor_Layer.Flap] = new(ZEditorUIBuilder.BuildFlapMenu()),
        [Editor_Layer.Rope] = new(ZEditorUIBuilder.BuildRopeMenu()),
    };

    // The towels of a cake, one or more; the colour of a plank, just one.
    private readonly GuiList<ZElementName> _towels = ZEditorUIBuilder.BuildObjectRainbowCakeMenu();
    private readonly GuiList<int> _objectColor = ZEditorUIBuilder.BuildObjectColorMenu();
    /// <summary>
    /// Indexed by the WeightMenu value, which therefore has to run from 0 without gaps. The entries
    /// are null until Clear creates them.
    /// </summary>
    private readonly EditorItemBooster[] _weights = new EditorItemBooster[Enum.GetValues<WeightMenu>().Length];

    private Editor_Layer _layer;
    private Editor_Other_Layer _otherTool;
    private WeightMenu _weightTool;
    /// <summary>
    /// _dishCount is the number itself, from 1 up, while the other two are indexes from 0.
    /// </summary>
    private int _mouseTool, _dishCount = ZEraseDefine.MAX_DISH_COUNT, _selectedRopeIndex;
    /// <summary>
    /// Filled when the mouse tools are first drawn and reused in later passes.
    /// </summary>
    private Sprite?[]? _mousePictures;
    private bool _addIntroCell = true;
    private string _jamBagCountLimit = "", _mouseRefreshCount = "", _introCellKey = "";

    // 0: delete.
    private int _selectedWormHole, _wormHoleOperation;

    private void ItemMenu()
    {
        using var _ = _gui.Column(boxed: true);
        _layer = (Editor_Layer)_gui.Bar(layerNames, (int)_layer);
        // Runs on each pass, so that a change of layer reaches the board at once. The weight tool
        // is drawn further down, so a click on another one shows its marks a pass later.
        mapController.ShowMarks(_layer == Editor_Layer.Weight ? _weightTool : null);
        switch (_layer)
        {
            case Editor_Layer.Object: ElementGroup(); break;
            case Editor_Layer.Rope:
                using (_gui.Row())
                {
                    _selectedRopeIndex = _gui.Choice(ropeNames, _selectedRopeIndex, 110);
                    ToolBarMenu(_layerMenus[_layer], stretch: true);
                }
                break;
            case Editor_Layer.WormHole: GUIWormHole(); break;
            case Editor_Layer.Weight: WeightTools(); break;
            case Editor_Layer.Other: _otherTool = (Editor_Other_Layer)_gui.Bar(otherNames, (int)_otherTool, stretch: false); break;
            default: ToolBarMenu(_layerMenus[_layer]); break;
        }
    }

    /// <summary>
    /// The index goes back into the palette's own list, which outlives the pass; that is how a tool
    /// is still chosen after a visit to another layer.
    /// </summary>
    private void ToolBarMenu(EditorPalette palette, bool stretch = false) =>
        palette.list.currentIndex = _gui.Bar(palette.list.names, palette.list.currentIndex, stretch, pictures: palette.pictures);

    private void ElementGroup()
    {
        _objectGroupMenu.currentIndex = _gui.Bar(_objectGroupMenu.names, _objectGroupMenu.currentIndex, stretch: false);
        var group = _objectGroupMenu.GetId();
        // Stays open to the end of the method, so the palette and the extra controls of the group
        // share one row.
        using var _ = _gui.Row();
        if (_objectMenus.TryGetValue(group, out var palette))
            ToolBarMenu(palette);
        switch (group)
        {
            case Editor_Element_Group.Dish:
                _gui.Label("Eggs");
                // The choice works with indexes from 0: a count of 3 is passed as 2, and a
                // returned 2 is stored as 3.
                _dishCount = _gui.Choice(dishCounts, _dishCount - 1, 60) + 1;
                break;
            case Editor_Element_Group.MouseHole:
                // One entry for each of mouseNames; the null leaves Delete without a picture.
                _mousePictures ??= [EditorPalette.Part("gopher_hole"), EditorPalette.Part("gopher_head"), null];
                _mouseTool = _gui.Bar(mouseNames, _mouseTool, stretch: false, pictures: _mousePictures);
                _gui.Label("Mice:");
                _mouseRefreshCount = _gui.Field(_mouseRefreshCount, NumberWidth);
                break;
            case Editor_Element_Group.RainBowCake:
                // Each towel is switched on its own, so several can be on together, or none.
                foreach (var towel in _towels.items)
                    towel.selected = _gui.Toggle(towel.selected, towel.name);
                break;
            case Editor_Element_Group.ColorBox:
                _objectColor.currentIndex = _gui.Bar(_objectColor.names, _objectColor.currentIndex, stretch: false);
                break;
            case Editor_Element_Group.JamBag:
                _gui.Label("Most drops:");
                _jamBagCountLimit = _gui.Field(_jamBagCountLimit, NumberWidth);
                break;
        }
    }

    /// <summary>
    /// The step to the next end is taken before the controls are drawn, so they already show the
    /// new hole and end in this pass.
    /// </summary>
    private void GUIWormHole()
    {
        // Who is still drawing moves the same end.
        if (_wormHolePlaced && Input.Touches.Count == 0)
            ChooseNextWormHole();
        using var _ = _gui.Row();
        _selectedWormHole = _gui.Choice(wormHoleNames, _selectedWormHole, 90);
        if (_selectedWormHole > 0)
            _wormHoleOperation = _gui.Bar(wormHoleEnds, _wormHoleOperation, stretch: false);
    }

    private void WeightTools()
    {
        _weightTool = (WeightMenu)_gui.Bar(weightNames, (int)_weightTool, stretch: false);
        using var _ = _gui.Row();
        // The cells of this tool carry a key instead of weights, so it returns before the number
        // fields.
        if (_weightTool == WeightMenu.Intro)
        {
            // Add is index 0, so true is passed as 0 and only a returned 0 gives true again.
            _addIntroCell = _gui.Bar(introNames, _addIntroCell ? 0 : 1, stretch: false) == 0;
            _gui.Label("Key");
            _introCellKey = _gui.Field(_introCellKey, 200);
            return;
        }
        // The entry is changed in place through this local, and WeightClass sets its selected
        // class too, so EditorItemBooster must remain a reference type.
        var weight = _weights[(int)_weightTool];
        weight.normalWeight = WeightClass(weight, 0, weight.normalWeight);
        weight.special1Weight = WeightClass(weight, 1, weight.special1Weight);
        weight.special2Weight = WeightClass(weight, 2, weight.special2Weight);
    }

    /// <summary>What a touch gives a cell, with the number that it stands for.</summary>
    private string WeightClass(EditorItemBooster weight, int index, string text)
    {
        // The three bars act as one radio group through selectedIndex, and -1 shows a button as
        // not chosen. If class 0 is chosen and class 2 is clicked, the first bar sets 0 again, the
        // last one then sets 2, and the next pass draws class 0 as off.
        if (_gui.Bar(weightClasses[index], weight.selectedIndex == index ? 0 : -1, stretch: false) == 0)
            weight.selectedIndex = index;
        // Returned as typed and parsed only by Save, so a field may be empty or half written while
        // someone edits it.
        text = _gui.Field(text, NumberWidth);
        _gui.Space(12);
        return text;
    }
}
