/*
 * Copies live objects and checks what goes along. Authored members are carried over, references
 * inside the copied tree are turned to the copy's own objects, and references to outside stay as
 * they are. Handlers named in a template are bound to the copy, while those added by code are not.
 * Board and Cell supply the members to copy, and Recorder logs the hooks that run.
 */
namespace Orvane.Engine.Tests;

public sealed class Cell
{
    public Node? Place { get; set; }
    public int Number;
}

public sealed class Board : Component
{
    [Authored] public string Title { get; set; } = "";
    [Authored] public Vector2[] Points { get; set; } = [];
    [Authored] public Recorder? Other { get; set; }
    [Authored] public Node[] Rows { get; set; } = [];
    [Authored] public List<Cell> Cells { get; set; } = [];
    [Authored] public SceneObject? Panel { get; set; }
    [Authored] public float _speed;
    [Authored] public Handlers? Done { get; set; }
    /// <summary>
    /// Not authored, so a copy starts at 0 whatever the model has counted.
    /// </summary>
    public int Counter { get; set; }
    public List<int> Called { get; } = [];

    public void OnDone() => Called.Add(0);
    public void OnDone(int number) => Called.Add(number);
}

[Collection("host")]
public class CopyTests : IDisposable
{
    private readonly Play play = new();

    public CopyTests() => play.Start();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_copy_of_a_live_object_takes_its_present_state_and_points_into_itself()
    {
        var stranger = new SceneObject("stranger");
        var board = new SceneObject("board");
        var inner = new SceneObject("inner", board) { Active = false };
        var b = board.Add<Board>();
        b.Other = inner.Add<Recorder>();
        b.Title = "now";
        b.Counter = 3;
        b._speed = 2.5f;
        b.Rows = [inner.Node, stranger.Node];
        b.Cells = [new Cell { Place = inner.Node, Number = 4 }];
        b.Enabled = false;
        inner.Node.LocalPosition = new Vector3(1, 2, 3);
        // Empties the log, so that the later reading holds only what the copy caused.
        Recorder.Take();

        var copy = board.Copy();
        var c = copy.Get<Board>()!;
        var copiedInner = copy.Node.Find("inner")!.Object;
        Assert.Equal(("now", 0, 2.5f, false), (c.Title, c.Counter, c._speed, c.Enabled));
        Assert.Same(copiedInner.Get<Recorder>(), c.Other);
        Assert.Equal([copiedInner.Node, stranger.Node], c.Rows);
        Assert.Equal((copiedInner.Node, 4), (c.Cells[0].Place, c.Cells[0].Number));
        Assert.NotSame(b.Cells[0], c.Cells[0]);
        Assert.Equal((false, new Vector3(1, 2, 3)), (copiedInner.Active, copiedInner.Node.LocalPosition));
        // The inner object is inactive in the copy too, so its recorder's hooks wait until it is
        // switched on.
        Assert.Equal("", Recorder.Take());
        copiedInner.Active = true;
        Assert.Equal("inner.create inner.enable", Recorder.Take());
    }

    [Fact]
    public void Handlers_of_the_template_go_to_the_copy_and_those_of_code_stay_behind()
    {
        // The argument picks the overload: OnDone(7) records 7 and the bare OnDone records 0, in
        // the order written.
        play.With("Board.xml", """<Object name="board"><Board done="OnDone(7); OnDone"/></Object>""");
        var first = Assets.Load<Template>("Board")!.Copy().Get<Board>()!;
        first.Done!.Add(() => first.Called.Add(99));
        var second = first.Object.Copy().Get<Board>()!;
        second.Done!.Invoke();
        Assert.Equal([7, 0], second.Called);
        Assert.Empty(first.Called);
        first.Done.Invoke();
        first.Done.Clear();
        first.Done.Invoke();
        // Clear drops only what code has added. The first call gives 7, 0 and 99, the second just
        // 7 and 0.
        Assert.Equal([7, 0, 99, 7, 0], first.Called);
    }

    [Fact]
    public void Every_component_of_the_engine_can_be_copied()
    {
        // The types are found by reflection, so a new component is tested without being listed
        // here.
        foreach (var type in typeof(Component).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract))
        {
            var o = new SceneObject(type.Name, null, rect: true);
            var original = o.Add(type);
            var copy = o.Copy();
            foreach (var member in Members.Of(type).Where(m => m is { Kind: MemberKind.Plain, CanCopy: true }))
                Assert.Equal(member.Get(original), member.Get(copy.Get<Component>()!));
        }
        // One step lets hooks of originals and copies run, and an exception there would show among
        // the errors.
        play.Step();
        Assert.Empty(play.Errors);
    }
}
