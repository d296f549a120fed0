/*
 * Edits the weights of the pieces that drop points and the magic box give out. DropInfo draws one
 * of the two panels, and both change their CreatorPoint through DropWeights. A change to a drop
 * point goes on through UpdateDrop, which calls SetDrop for the cells already bound to it.
 * Painting uses the same SetDrop, so _selectedDropIndex is both the point being edited and the one
 * being painted.
 */
namespace ZMatch3Editor;

// The panel of what falls in, and in which mix.
public sealed partial class ZEditorEraseDialog
{
    public enum DropMenu { GenPos, MagicBox }

    /// <summary>
    /// In the order of DropMenu, because DropInfo casts the index of the bar to it.
    /// </summary>
    private static readonly string[] dropNames = ["Drop points", "Magic box"];
    private static readonly string[] creatorNames = ["Default", "Special"];
    private static readonly string[] pointNames = Points("Drop point"), specialPointNames = Points("Special drop point");

    // Those of plain cells, then those of marked ones.
    private readonly List<CreatorPoint> _dropConfigs = [];
    /// <summary>
    /// Has to be set before the magic box panel is drawn, as DropWeights reads it without a check.
    /// </summary>
    private CreatorPoint _magicBoxDropConfig = null!;
    private DropMenu _dropMenu;
    /// <summary>
    /// Index into _dropConfigs: the kind times Default_Drop_COUNT, plus the place within that kind.
    /// </summary>
    private int _selectedDropIndex;
    private Vector2 scrollPosition;

    private static string[] Points(string name) => [.. Enumerable.Range(0, ZEraseDefine.Default_Drop_COUNT).Select(i => $"{name} {i}")];

    private void DropInfo()
    {
        _dropMenu = (DropMenu)_gui.Bar(dropNames, (int)_dropMenu);
        if (_dropMenu == DropMenu.GenPos)
            GenPosDropInfo();
        else
            DropWeights(_magicBoxDropConfig);
    }

    private void GenPosDropInfo()
    {
        const int half = ZEraseDefine.Default_Drop_COUNT;
        var type = _gui.Bar(creatorNames, _selectedDropIndex / half);
        // Another kind starts at its first point. If there were 10 of each kind, going from plain
        // point 3 to the special ones would choose 10, not 13.
        if (type != _selectedDropIndex / half)
            _selectedDropIndex = type * half;
        _selectedDropIndex = type * half + _gui.Choice(type == 0 ? pointNames : specialPointNames, _selectedDropIndex % half, PanelWidth - 16);
        if (DropWeights(_dropConfigs[_selectedDropIndex]))
            UpdateDrop();
    }

    /// <summary>True when one was changed.</summary>
    private bool DropWeights(CreatorPoint point)
    {
        var hasChanged = false;
        using var _ = _gui.Scroll(ref scrollPosition);
        for (var i = 0; i < point.cfg.Count; i++)
        {
            using var row = _gui.Row();
            _gui.Label(point.cfg[i].name);
            _gui.Flex();
            var weight = _gui.Field(point.cfg[i].weight, NumberWidth);
            // Only a weight that differs is written, so merely drawing the panel reports no change
            // and sets off no walk over the map.
            if (weight == point.cfg[i].weight)
                continue;
            point.SetWeight(i, weight);
            hasChanged = true;
        }
        return hasChanged;
    }

    /// <summary>Lets pieces of the chosen drop point enter at a cell.</summary>
    private void SetDrop(ZCoordinate cell)
    {
        var point = _dropConfigs[_selectedDropIndex];
        mapController.SetDrop(cell, _selectedDropIndex, point.type, [.. point.Save().elements.Select(e => ZNames<ZElementName>.Parse(e.k))]);
    }

    /// <summary>The cells of the chosen drop point show what it drops now.</summary>
    private void UpdateDrop()
    {
        // Covers the real size of the map. A cell without extra info yields null, which equals no
        // index, and is passed over.
        for (var x = 0; x < mapController.eraseMap.realWidth; x++)
        {
            for (var y = 0; y < mapController.eraseMap.realHeight; y++)
            {
                if (mapController.eraseMap.GetExtraInfo(new(x, y))?.dropIndex == _selectedDropIndex)
                    SetDrop(new(x, y));
            }
        }
        // Called once after the walk, to drop the framed faults and the cached target counts that
        // the new drops may have made stale.
        BoardChanged();
    }
}
