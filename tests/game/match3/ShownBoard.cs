namespace Orvane.Game.Tests;

/// <summary>A drawn board on the screen, without a level around it: views, falls and touches, but no rules.</summary>
internal sealed class ShownBoard : IDisposable
{
    private readonly List<(ZEraseActionType Type, ZCoordinate Cell, ZDirection Direction)> _actions = [];

    /// <param name="drawing">See <see cref="Boards"/>.</param>
    /// <param name="setUp">Gives the page what can't be drawn.</param>
    /// <param name="drops">What enters from above, if anything.</param>
    public ShownBoard(string drawing, Action<ZEraseMapData>? setUp = null, string drops = "", string targets = "NORMAL_F 9999")
    {
        Game = GameRun.Empty();
        ZTableManager.Instance.LoadTables("Tables/0");
        new SceneObject("Camera").Add<Camera>();
        Page = Boards.Page(drawing, drops, targets);
        setUp?.Invoke(Page);
        Map = new(Page, null, true);

        var root = Assets.Load<Template>("Dialogs/Game_Map_Board")!.Copy();
        Board = root.Add<ZEraseMapBoard>();
        Board.InitMap([Page]);
        Board.FullFillMap([Map]);
        Board.dropDriver.Init(Map, Board);
        Board.input.RegisterGesture([ZGestureRecognizer2d.GestureType.TAP, ZGestureRecognizer2d.GestureType.DOUBLE_TAP, ZGestureRecognizer2d.GestureType.DRAG]);
        var listener = Board.input.GetEventComp();
        listener.Listen<EraseAction>(e => _actions.Add((e.eventType, e.coordinate, e.direction)));
        listener.Listen<InvalidAction>(_ => _actions.Add((ZEraseActionType.NONE, ZCoordinate.invalid, ZDirection.NONE)));
        Game.Host.Step();
    }

    public GameRun Game { get; }
    public ZEraseMapData Page { get; }
    public ZEraseMap Map { get; }
    public ZEraseMapBoard Board { get; }

    /// <summary>What the board has been asked for since the last look; NONE for touches that mean nothing.</summary>
    public (ZEraseActionType Type, ZCoordinate Cell, ZDirection Direction)[] TakeActions()
    {
        var taken = _actions.ToArray();
        _actions.Clear();
        return taken;
    }

    public ZEraseElement Piece(int x, int y) => Map.GetElement(new(x, y), ZElementLayer.OBJECT, ZCellShape.CENTER)!;

    /// <summary>The middle of a cell as a screen point.</summary>
    public Vector2 ScreenOf(int x, int y)
    {
        var world = Board.Coordinate2WordPos(new ZCoordinate(x, y));
        return new(world.X + 960, world.Y + 540);
    }

    public void Dispose() => Game.Dispose();
}
