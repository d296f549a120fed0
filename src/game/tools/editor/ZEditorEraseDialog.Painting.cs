/*
 * Turns the pointer's way over the board into changes of the map. OnTouch decides whether painting
 * is allowed, fills in cells that were skipped and calls Paint, which hands each cell to the
 * method of the chosen layer. _lastPainted ties them together: it keeps a cell from being painted
 * twice in a row, and its invalid value marks the start of a stroke, which PaintRope needs.
 * wormHoles repeats what the map holds, so worm holes are to be changed through PlaceWormHole
 * alone.
 */
namespace ZMatch3Editor;

// What a touch on the board does. A cell is painted as soon as the pointer comes to it, and once until it leaves.
public sealed partial class ZEditorEraseDialog
{
    /// <summary>
    /// First the pair, then 0 for its start or 1 for its end. ZCoordinate.invalid stands for an end
    /// that is not placed.
    /// </summary>
    private readonly ZCoordinate[,] wormHoles = new ZCoordinate[Default_WormHole_COUNT, 2];
    private ZCoordinate _mapOffset, _lastPainted;
    private bool _wormHolePlaced, _wasBeside;

    /// <param name="co">Under the pointer, whatever the board has been moved by.</param>
    private void OnTouch(ZCoordinate co)
    {
        if (_mode == EditorMode.Play || _tips.Count > 0 || !showGui)
            return;
        // Takes the shift of the board out again: with the board moved up by 1, a pointer at row 5
        // means row 4 of the map.
        var cell = co - _mapOffset;
        // Read and cleared at once, so it keeps only this one touch from being joined to the cell
        // painted last.
        var comesBack = _wasBeside;
        _wasBeside = false;
        // A stroke goes on only with exactly one touch that has not just begun. Otherwise the last
        // cell is forgotten, so that a new press on the same cell paints it again.
        if (Input.Touches is not [{ Phase: not TouchPhase.Began }])
            _lastPainted = ZCoordinate.invalid;
        if (cell == _lastPainted)
            return;
        // A quick hand leaves out cells between two frames.
        var way = comesBack || _lastPainted == ZCoordinate.invalid ? default : cell - _lastPainted;
        // The longer side sets the number of cells, so no gap is left. From (2,2) to (5,3) the way
        // is (3,1) in 3 steps, which paint (3,2), (4,3) and (5,3); the old cell is not painted
        // again. Without a way there is one step, the cell itself.
        var steps = Math.Max(1, Math.Max(Math.Abs(way.x), Math.Abs(way.y)));
        // Counts down so that the cells are painted in the order in which the pointer passed them,
        // ending under it.
        for (var i = steps - 1; i >= 0; i--)
            Paint(new(cell.x - (int)MathF.Round((float)way.x * i / steps), cell.y - (int)MathF.Round((float)way.y * i / steps)));
        // Set only after the loop, because PaintRope still has to see the invalid value when a
        // stroke begins.
        _lastPainted = cell;
        BoardChanged();
    }

    private void Paint(ZCoordinate cell)
    {
        switch (_layer)
        {
            case Editor_Layer.Object:
                OnTouchObjGroup(cell);
                // Painting an object can take the cell out of the map. Worm hole ends there have
                // to go with it, or wormHoles would point to a cell that no longer exists.
                if (mapController.IsInLevel(cell) && !mapController.eraseMap.IsInside(cell))
                    RemoveWormHoles(cell);
                break;
            case Editor_Layer.Rope:
                PaintRope(cell);
                break;
            case Editor_Layer.WormHole:
                PaintWormHole(cell);
                break;
            case Editor_Layer.Weight:
                // Intro knows only on and off, passed as 2 and 0; the other tools pass the index
                // chosen in their own list.
                mapController.SetMark(_weightTool, cell, _weightTool == WeightMenu.Intro ? _addIntroCell ? 2 : 0 : _weights[(int)_weightTool].selectedIndex);
                break;
            case Editor_Layer.Other:
                PaintOther(cell);
                break;
            default:
                // A layer without a case above needs its entry in _layerMenus, and one in LayerOf
                // too, or its pieces are removed from the OBJECT layer.
                var menu = _layerMenus[_layer];
                // The two faces of a flap differ by their row alone.
                PaintCover(cell, menu.current, LayerOf(_layer), _layer == Editor_Layer.Flap ? (menu.list.currentIndex > 0).ToString() : null);
                break;
        }
    }

    private void OnTouchObjGroup(ZCoordinate cell)
    {
        var group = _objectGroupMenu.GetId();
        switch (group)
        {
            case Editor_Element_Group.MouseHole:
                PaintMouse(cell);
                break;
            case Editor_Element_Group.RainBowCake:
                // Each chosen towel sets one bit, starting at 2: the first and the third give 2
                // and 8, added to the value of None. The map takes the sum as text.
                var colours = (int)RainBowColor.None;
                for (var i = 0; i < _towels.count; i++)
                    colours |= _towels.IsSelected(i) ? 2 << i : 0;
                Set(cell, ZElementName.RAINBOW_CAKE, colours.ToString());
                break;
            case Editor_Element_Group.ColorBox:
                // Chosen among the objects but lying in the WOOD layer, so it is painted and
                // removed as a cover, and only within the level.
                PaintCover(cell, _objectMenus[group].current, ZElementLayer.WOOD, _objectColor.GetId().ToString());
                break;
            case Editor_Element_Group.Dish:
                Set(cell, ZElementName.DISH, _dishCount.ToString());
                break;
            default:
                Set(cell, _objectMenus[group].current, null);
                break;
        }
    }

    private void Set(ZCoordinate cell, ZElementName kind, string? param) => mapController.SetElement(cell, kind, param, ZCellShape.CENTER);

    private void PaintCover(ZCoordinate cell, ZElementName kind, ZElementLayer layer, string? param)
    {
        // Only pieces wait above the level.
        if (!mapController.IsInLevel(cell))
            return;
        // Set is not told a layer, so emptying has to name the one to clear; the other layers of
        // the cell stay.
        if (kind == ZElementName.EMPTY)
            mapController.RemoveElement(layer, cell, ZCellShape.CENTER);
        else
            Set(cell, kind, param);
    }

    private static ZElementLayer LayerOf(Editor_Layer layer) => layer switch
    {
        Editor_Layer.Sand => ZElementLayer.SAND,
        Editor_Layer.Cirrus => ZElementLayer.CIRRUS,
        Editor_Layer.Jelly => ZElementLayer.JELLY,
        Editor_Layer.Ice => ZElementLayer.ICE,
        Editor_Layer.Wood => ZElementLayer.WOOD,
        Editor_Layer.Bubble => ZElementLayer.BUBBLE,
        Editor_Layer.Flap => ZElementLayer.FLAP,
        _ => ZElementLayer.OBJECT,
    };

    // Deleting takes the gopher first, then the hole.
    private void PaintMouse(ZCoordinate cell)
    {
        // A param of "1" is a hole with its gopher, "0" the hole alone. Tools 0 and 1 are written
        // as that param directly, and a higher one deletes: "1" becomes "0" at the first touch,
        // and the next one empties the cell. A cell without a hole is left alone.
        var hole = mapController.eraseMap.GetElement(cell, ZElementLayer.OBJECT, ZCellShape.CENTER) as ZEraseMouseHoleElement;
        if (_mouseTool < 2)
            Set(cell, ZElementName.MOUSE_HOLE, _mouseTool.ToString());
        else if (hole?.param == "1")
            Set(cell, ZElementName.MOUSE_HOLE, "0");
        else if (hole is not null)
            Set(cell, ZElementName.EMPTY, null);
    }

    private void PaintRope(ZCoordinate cell)
    {
        var menu = _layerMenus[Editor_Layer.Rope];
        var isHead = menu.current is ZElementName.ROPE_HEAD1 or ZElementName.ROPE_HEAD2;
        // Only the first cell of a stroke may change the rope; dragging on stays with the one
        // chosen there.
        if (isHead && _lastPainted == ZCoordinate.invalid)
            ChooseRopeOf(cell);
        // The place of the cell along the rope is looked up before PaintCover changes the piece,
        // since it is needed afterwards to put the cell back there. It is -1 when the rope doesn't
        // exist or doesn't pass here.
        var cells = mapController.eraseMap.ropeList.Find(rope => rope.ropeIndex == _selectedRopeIndex)?.ropeCells;
        var place = cells?.IndexOf(cell) ?? -1;
        // Where the same piece lies already, another rope may cross.
        if (mapController.eraseMap.GetElement(cell, ZElementLayer.ROPE, ZCellShape.CENTER)?.name != menu.current)
        {
            PaintCover(cell, menu.current, ZElementLayer.ROPE, null);
            // A new piece takes the old one's place along the rope.
            if (place >= 0 && menu.current != ZElementName.EMPTY)
                cells!.Insert(place, cell);
        }
        // Erasing ends here, as an empty cell must not be added to the rope.
        if (menu.current == ZElementName.EMPTY)
            return;
        // A head passes on the number shown in its menu; other pieces pass 0.
        mapController.SetRope(cell, _selectedRopeIndex, isHead ? int.Parse(menu.list.GetValue(menu.list.currentIndex)) : 0, isHead);
    }

    /// <summary>A head belongs to the rope that lies there. Elsewhere a second one begins the next rope that is free.</summary>
    private void ChooseRopeOf(ZCoordinate head)
    {
        // A rope that has lost all its cells is left out, so its index counts as free again.
        var ropes = mapController.eraseMap.ropeList.FindAll(rope => rope.ropeCells.Count > 0);
        var chosen = ropes.Find(rope => rope.ropeIndex == _selectedRopeIndex)?.ropeCells;
        if (chosen?.Contains(head) == true)
            return;
        // With ropes 0 and 1 in use, the first free index is 2. When none is free, the fallback
        // below keeps the present choice.
        var free = Enumerable.Range(0, ropeNames.Length).Where(index => !ropes.Exists(rope => rope.ropeIndex == index));
        if (ropes.Find(rope => rope.ropeCells.Contains(head)) is { } there)
            _selectedRopeIndex = there.ropeIndex;
        else if (chosen?.Exists(IsHead) == true)
            _selectedRopeIndex = free.FirstOrDefault(_selectedRopeIndex);

        bool IsHead(ZCoordinate co) =>
            mapController.eraseMap.GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER)?.name is ZElementName.ROPE_HEAD1 or ZElementName.ROPE_HEAD2;
    }

    private void PaintOther(ZCoordinate cell)
    {
        switch (_otherTool)
        {
            case Editor_Other_Layer.Gen: SetDrop(cell); break;
            case Editor_Other_Layer.RemoveGen: mapController.RemoveDrop(cell); break;
            case Editor_Other_Layer.CollectionGen: mapController.SetCollectionDrop(cell); break;
            case Editor_Other_Layer.RemoveCollectionGen: mapController.RemoveCollectionDrop(cell); break;
            case Editor_Other_Layer.CollectPoint: mapController.SetCollectPoint(cell); break;
            case Editor_Other_Layer.RemoveCollectPoint: mapController.RemoveCollectPoint(cell); break;
        }
    }

    private void PaintWormHole(ZCoordinate cell)
    {
        if (!mapController.IsInLevel(cell))
            return;
        // A cell shows one end.
        RemoveWormHoles(cell);
        // 0 is the eraser, and the old ends are gone by now. Pairs are counted from 1 in the
        // choice but from 0 in wormHoles, hence the subtraction below.
        if (_selectedWormHole == 0)
            return;
        PlaceWormHole(_selectedWormHole - 1, _wormHoleOperation, cell);
        _wormHolePlaced = true;
    }

    /// <summary>After one end comes the other, then the next pair that is free.</summary>
    private void ChooseNextWormHole()
    {
        _wormHolePlaced = false;
        // Needs a chosen pair, from 1 up, as 0 would reach outside the array. If the start of pair
        // 1 has just been placed and its end is missing, the pair stays and only the operation
        // turns from 0 to 1.
        if (wormHoles[_selectedWormHole - 1, 1 - _wormHoleOperation] == ZCoordinate.invalid)
        {
            _wormHoleOperation = 1 - _wormHoleOperation;
            return;
        }
        for (var pair = 0; pair < Default_WormHole_COUNT; pair++)
        {
            // A pair with just one end placed is not free either. If no pair is free, the choice
            // stays as it is.
            if (wormHoles[pair, 0] != ZCoordinate.invalid || wormHoles[pair, 1] != ZCoordinate.invalid)
                continue;
            (_selectedWormHole, _wormHoleOperation) = (pair + 1, 0);
            return;
        }
    }

    private void RemoveWormHoles(ZCoordinate cell)
    {
        for (var pair = 0; pair < Default_WormHole_COUNT; pair++)
        {
            for (var end = 0; end < 2; end++)
            {
                if (wormHoles[pair, end] == cell)
                    PlaceWormHole(pair, end, ZCoordinate.invalid);
            }
        }
    }

    /// <param name="pair">From 0.</param>
    /// <param name="end">0 the start, 1 the end.</param>
    /// <param name="cell">Off the board: none.</param>
    private void PlaceWormHole(int pair, int end, ZCoordinate cell)
    {
        // The former end is taken off the map before its coordinate is overwritten, since nothing
        // else here remembers where it was. That way placing an end again moves it.
        if (wormHoles[pair, end] != ZCoordinate.invalid)
            mapController.RemoveWormHole(wormHoles[pair, end]);
        wormHoles[pair, end] = cell;
        if (cell != ZCoordinate.invalid)
            mapController.AddWormHole(cell, end == 0, pair);
    }

    private void ControlMenu()
    {
        using var _ = _gui.Row();
        _gui.Label("Board");
        _gui.Flex();
        // Up and Down cancel each other out, and a sum of 0 leaves the board alone.
        var move = _gui.Button("Up", 100) ? 1 : 0;
        move -= _gui.Button("Down", 100) ? 1 : 0;
        if (move == 0)
            return;
        // OnTouch subtracts this offset and the map is drawn with it, so both have to get the new
        // value together, or painting would miss the cell under the pointer.
        _mapOffset.y += move;
        mapController.UpdateOffset(_mapOffset);
    }
}
