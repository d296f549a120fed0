/*
 * Turns a level file into map data that the editor's fixed arrays and name tables can take, or
 * into one line that says why not. Read parses the text and hands the page to FirstFault, which
 * goes through sizes, lists, layers, kinds, targets and cells and stops at the first thing that
 * doesn't fit. LevelBatch reads its levels through here too and puts the fault into its report.
 */
using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>Reads level files for the editor. One that is only half done is welcome; one that the editor can't hold is not.</summary>
public static class EditorLevelFile
{
    /// <summary>None, with the file and the place of what is wrong.</summary>
    public static ZEraseMapData? Read(string path, out string fault)
    {
        var name = Path.GetFileName(path);
        // Stays empty when a page is returned, so a caller can go by either result.
        fault = "";
        try
        {
            var page = ZEraseMapData.FromJson(File.ReadAllText(path));
            if (FirstFault(page) is not { } found)
                return page;
            fault = $"{name}: {found}";
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            // Just unreadable files and broken JSON become a fault; another exception goes on to
            // the caller.
            fault = $"{name}: {e.Message}";
        }
        return null;
    }

    /// <summary>
    /// Null means that nothing was found. The size has to be checked first, since the checks of
    /// layers and cells measure against it.
    /// </summary>
    private static string? FirstFault(ZEraseMapData page)
    {
        const int mostWidth = ZEraseDefine.DEFAULT_MAP_W, mostHeight = ZEraseDefine.DEFAULT_MAP_H, mostLists = ZEraseDefine.Default_Drop_COUNT * 2;
        if (page.width is < 1 or > mostWidth || page.height is < 1 or > mostHeight)
            return $"the board is {page.width} x {page.height}, the editor holds {mostWidth} x {mostHeight}";
        if (page.wormHole.Count > ZEditorEraseDialog.Default_WormHole_COUNT)
            return $"there are {page.wormHole.Count} worm holes, the editor holds {ZEditorEraseDialog.Default_WormHole_COUNT}";
        // A position may name a list that the page lacks, as long as its number is from 0 to
        // mostLists - 1.
        if (page.creators.Count > mostLists || page.genPositions.Exists(g => g.creator < 0 || g.creator >= mostLists))
            return $"the editor holds {mostLists} drop lists";
        if (page.creators.Append(page.magicBoxCreator ?? new()).FirstOrDefault(c => !Enum.IsDefined(c.creatorType)) is { } list)
            return $"there is no kind {(int)list.creatorType} of drop list";

        foreach (var layer in page.layers)
        {
            if (!ZNames<ZElementLayer>.TryParse(layer.layer, out _))
                return $"there is no layer \"{layer.layer}\"";
            // A layer needs one entry per cell, 81 on a board of 9 x 9; its parameters may be left
            // out altogether, but not in part.
            if (layer.elements.Count != page.width * page.height || layer.eleParams.Count > 0 && layer.eleParams.Count != page.width * page.height)
                return $"layer {layer.layer} has {layer.elements.Count} kinds for {page.width * page.height} cells";
        }
        var kinds = page.layers.SelectMany(l => l.elements).Concat(page.prePlacedElement.SelectMany(p => p.elements)).Concat(page.collectionTarget.elements)
            .Concat(page.creators.Append(page.magicBoxCreator ?? new()).SelectMany(c => c.elements).Select(e => e.k));
        foreach (var kind in kinds)
        {
            if (!IsKind(kind))
                return $"there is no kind \"{kind}\"";
        }
        if (page.targets.Find(t => !ZNames<ZLvTarget>.TryParse(t.name, out _)) is { } target)
            return $"there is no target \"{target.name}\"";

        var cells = page.genPositions.Select(g => new ZCoordinate(g.x, g.y)).Concat(page.wormHole.SelectMany(w => new[] { w.from, w.to }))
            .Concat(page.collectionTarget.genPos).Concat(page.collectionTarget.collectPos).Concat(page.ropeList.SelectMany(r => r.ropeCells));
        foreach (var cell in cells)
        {
            if (!cell.IsInBox(page.width, page.height))
                return $"the board has no cell {cell}";
        }
        return null;
    }

    /// <summary>
    /// A name alone isn't enough: the kind needs its row in the element table as well.
    /// </summary>
    private static bool IsKind(string name) =>
        ZNames<ZElementName>.TryParse(name, out var kind) && ZTableManager.Instance.GetM3ElementByID(kind) is not null;
}
