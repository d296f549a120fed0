namespace Orvane.Game.Tests;

/// <summary>
/// What must hold whenever a board waits for the player: each element has one view, which shows it and rests on its
/// cell, and nothing else stands on the board.
/// </summary>
internal static class BoardViews
{
    // Board units that nobody sees.
    private const float Tolerance = 0.5f;

    /// <summary>Fails with everything that is wrong and the board as the rules see it.</summary>
    public static void AssertAtRest(ZEraseMap map, ZEraseMapBoard board)
    {
        var faults = FindFaults(map, board);
        Assert.True(faults.Count == 0, $"{string.Join('\n', faults)}\non the board\n{Boards.Draw(map)}");
    }

    /// <summary>One line for each element without its view, and each view without its element.</summary>
    public static List<string> FindFaults(ZEraseMap map, ZEraseMapBoard board)
    {
        var faults = new List<string>();
        var shown = new HashSet<ZEraseElementView>();
        foreach (var element in ElementsOf(map))
        {
            if (element.elementView is not { } view)
                faults.Add($"{element} has no view");
            else if (!shown.Add(view))
                faults.Add($"{element} shares its view");
            else
                faults.AddRange(FindFaults(element, view, board).Select(fault => $"{element}: {fault}"));
        }
        foreach (var view in board.currentMapGrid.elementRoot.Object.Below<ZEraseElementView>(inactive: true))
        {
            if (!shown.Contains(view))
                faults.Add($"a view of {view.Object.Name} is left at {view.Node.LocalPosition}");
        }
        return faults;
    }

    private static IEnumerable<string> FindFaults(ZEraseElement element, ZEraseElementView view, ZEraseMapBoard board)
    {
        if (view.element != element)
            yield return $"its view shows {view.element}";
        if (view.Node.Parent != board.currentMapGrid.elementRoot)
            yield return "its view is not on the page";
        if (!view.Object.ActiveInTree)
            yield return "its view is hidden";
        if (element.dropInfo.hasMove)
            yield return "it still falls";
        var place = element.coordinate.ToMapPosition();
        if (Vector3.Distance(view.Node.LocalPosition, new(place, 0)) > Tolerance)
            yield return $"its view is at {view.Node.LocalPosition}, not {place}";
        foreach (var node in (Node[])[view.Node, view.anchor, view.root])
        {
            if (node.LocalScale is not { X: 1, Y: 1 } || node.LocalAngle != 0)
                yield return $"its {node.Object.Name} has the scale {node.LocalScale}, turned by {node.LocalAngle}";
        }
        if (view.Object.Below<Renderer>().FirstOrDefault(r => r.SortingLayer != ZEraseDefine.ORDER_LAYER_ELEMENT && r.Object.Above<ZPooledFx>() is null) is { } lifted)
            yield return $"its view is drawn in the layer {lifted.SortingLayer}";
        if (view.Object.Below<Renderer>().FirstOrDefault(r => r.Fade < 1) is { } pale)
            yield return $"its view has faded to {pale.Fade}";
    }

    private static IEnumerable<ZEraseElement> ElementsOf(ZEraseMap map)
    {
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                for (var layer = ZElementLayer.FLAP; layer < ZElementLayer.COUNT; layer++)
                {
                    var co = new ZCoordinate(x, y);
                    // A larger element is met once, in its first cell.
                    if (map.GetElement(co, layer, ZCellShape.CENTER) is { } element && element.coordinate == co)
                        yield return element;
                }
            }
        }
    }
}
