using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>Works with the level editor as somebody does who sees only the screen: clicks captions, types, paints cells.</summary>
internal sealed class Designer : IDisposable
{
    private readonly GameRun _game;

    public Designer(string? level = null, string? data = null)
    {
        ZEditorEraseDialog.StartLevel = level;
        _game = new GameRun("Editor", data: data, development: true);
        _game.Host.Step();
        Editor = Scene.Find("Editor")!.Get<ZEditorEraseDialog>()!;
        _game.Host.Step();
    }

    public GameRun Game => _game;
    public HeadlessHost Host => _game.Host;
    public ZEditorEraseDialog Editor { get; }

    /// <summary>Clicks things, one after the other.</summary>
    public void Click(params string[] captions)
    {
        foreach (var caption in captions)
            Host.Click(caption);
    }

    /// <summary>Answers the question on the screen.</summary>
    public void Answer(string caption)
    {
        Host.Click(caption);
        Host.Play(0.2f);
    }

    /// <summary>Types into the field behind a caption.</summary>
    public void Type(string caption, string text, int number = 0)
    {
        Host.Click(caption, field: true, number);
        Host.Type(text);
        Host.Step();
    }

    /// <summary>Presses the mouse on a cell and draws it over others.</summary>
    public void Paint(params (int X, int Y)[] cells)
    {
        Host.Press(PlaceOf(cells[0]));
        Host.Step();
        foreach (var cell in cells.Skip(1))
        {
            Host.Move(PlaceOf(cell));
            // A quick hand lets go while it still moves.
            if (cell != cells[^1])
                Host.Step();
        }
        Host.Release();
        Host.Step();
        Host.Step();
    }

    /// <summary>Presses GO and waits for the figures; the games run beside the frames.</summary>
    public void Judge()
    {
        Click("GO");
        for (var i = 0; i < 6000 && !Host.Shows("GO"); i++)
        {
            Thread.Sleep(5);
            Host.Step();
        }
    }

    /// <summary>How many of so many games the panel of the bot calls won.</summary>
    public int Won(int games) => Enumerable.Range(0, games + 1).First(won => Host.Shows($"Won: {won * 100f / games:F2}%"));

    public Vector2 PlaceOf((int X, int Y) cell)
    {
        var world = Editor.mapController.eraseMapBoard.Coordinate2WordPos(new ZCoordinate(cell.X, cell.Y));
        return new(world.X + 960, world.Y + 540);
    }

    public void Save(string file) => File.WriteAllBytes(file, Host.Draw(1280, 720).ToPng());

    public void Dispose() => _game.Dispose();
}
