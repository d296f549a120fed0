namespace Orvane;

/// <summary>A board as the player sees it, without a level around it. The page is a text asset, as levels are.</summary>
internal abstract class BoardStage(string template, string page) : IStageFiller
{
    // About where the board lies beside the counters of a level.
    private static readonly Vector2 area = new(1300, 1032);

    public string Template => template;

    public void Fill(SceneObject shown)
    {
        // The board lies in the world, not among the graphics of the stage.
        shown.Node.SetParent(null);
        shown.Node.LocalPosition = Vector3.Zero;
        if (Scene.Find("ground") is { } ground)
            ground.Active = false;
        if (Assets.Load<TextAsset>(page) is not { } file)
            throw new FileNotFoundException($"there is no board \"{page}\"");

        var data = ZEraseMapData.FromJson(file.Text);
        var map = new ZEraseMap(data, null, true);
        var board = shown.Add<ZEraseMapBoard>();
        board.InitMap([data]);
        board.FullFillMap([map]);
        var frame = new SceneObject("area", null, rect: true);
        ((RectNode)frame.Node).Size = area;
        board.FixBoardIntoRect((RectNode)frame.Node);
        foreach (var hole in shown.Below<ZEraseMouseHoleView>())
            hole.SyncState(true);
    }
}

internal sealed class FirstBoardStage() : BoardStage("Game_Map_Board", "Levels/1");
internal sealed class PieceStage() : BoardStage("Pieces", "Stage/Boards/kinds");
internal sealed class LargePieceStage() : BoardStage("Obstacles", "Stage/Boards/large");
