/*
 * Checks how XML files become templates, copies of templates and scenes. Each test hands its files
 * to Play by name, starts the host, loads through Assets or Scene and compares the objects built
 * with the messages in play.Errors. Recorder components write their life events into one shared
 * log, which Recorder.Take returns and empties, so a test takes it once beforehand to drop older
 * entries. Errors are expected as file, line and cause, and a faulty attribute must not keep the
 * rest of the template from being read.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class TemplateTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_template_sets_members_references_and_records()
    {
        play.With("Boards/Big.xml", """
            <Object name="big" pos="3 4" scale="2" angle="90" active="false">
              <Board title="Hello" speed="1.5" points="1 2; 3 4" other="row/a" rows="row/*;." panel="..">
                <cells at="row/b" place="." number="5"/>
                <Cells place="row"/>
              </Board>
              <Object name="row" size="10 20" anchor="0 0 1 0">
                <Object name="a"><Recorder mark="!"/></Object>
                <Object name="b"/>
              </Object>
            </Object>
            """).Start();
        Recorder.Take();
        var original = Assets.Load<Board>("Boards/Big")!;
        Assert.Equal("Hello", original.Title);
        Assert.Equal(["Boards/Big.xml:2: nothing at \"..\""], play.Errors);
        Assert.Equal("", Recorder.Take());

        var parent = new SceneObject("parent");
        var big = Assets.Load<Template>("Boards/Big")!.Copy(parent);
        var b = big.Get<Board>()!;
        Assert.Equal((1.5f, new Vector2(3, 4), "!"), (b._speed, b.Points[1], b.Other!.Mark));
        Assert.Equal("a b big", string.Join(' ', b.Rows.Select(n => n.Object.Name)));
        // A place counts from the entry's own at: "." with at="row/b" is b. Without at it counts
        // from the object that has the Board, and a number left out stays 0. Both spellings, cells
        // and Cells, add to the same list.
        Assert.Equal([("b", 5), ("row", 0)], b.Cells.Select(c => (c.Place!.Object.Name, c.Number)));
        Assert.Equal((parent.Node, new Vector3(3, 4, 0), 90f, false), (big.Node.Parent, big.Node.LocalPosition, big.Node.LocalAngle, big.Active));
        // With anchors given, size is what is added to the span between them, so it is read back
        // as ExtraSize.
        Assert.Equal(new Vector2(10, 20), ((RectNode)big.Node.Find("row")!).ExtraSize);
    }

    [Fact]
    public void Like_changes_what_is_there_and_adds_the_rest()
    {
        play.With("Base.xml", """
            <Object name="base" size="100 50">
              <Board title="base" speed="2"><cells number="1"/><cells number="2"/></Board>
              <Object name="text" pos="1 1"><Recorder mark="old"/></Object>
            </Object>
            """)
            .With("Child.xml", """
            <Object name="child">
              <Object name="mine" like="Base" pos="5 6">
                <Board title="child"><cells number="9"/></Board>
                <Object name="text"><Recorder mark="new"/><Board/></Object>
                <Object name="more"/>
              </Object>
            </Object>
            """).Start();
        // The object mine starts as Base. What is named again is matched by component type or by
        // child name and changed in place; what has no match is added behind.
        var mine = Assets.Load<Template>("Child")!.Copy().Node.Find("mine")!.Object;
        var b = mine.Get<Board>()!;
        Assert.Equal(("child", 2f), (b.Title, b._speed));
        // A list is replaced as a whole: 9 stands alone instead of following 1 and 2. Single
        // values left unsaid, such as speed, pos and size, keep what Base gave them.
        Assert.Equal([9], b.Cells.Select(c => c.Number));
        Assert.Equal(["text", "more"], mine.Node.Children.Select(n => n.Object.Name));
        Assert.Equal("new", mine.Node.Find("text")!.Object.Get<Recorder>()!.Mark);
        Assert.Equal(new Vector3(1, 1, 0), mine.Node.Find("text")!.LocalPosition);
        Assert.Equal(new Vector2(100, 50), ((RectNode)mine.Node).Size);
        Assert.Empty(play.Errors);
    }

    [Theory]
    [InlineData("<Object>\n<Board>\n</Object>", "T.xml:3: ")]
    [InlineData("<Thing/>", "T.xml:1: a template begins with Object, not Thing")]
    [InlineData("<Object>\n<Bord/></Object>", "T.xml:2: there is no component Bord")]
    [InlineData("<Object>\n<Board\ntitel='x' title='y'/></Object>", "T.xml:3: Board has no titel")]
    [InlineData("<Object>\n<Board speed='fast' title='y'/></Object>", "T.xml:2: \"fast\" is no Single")]
    [InlineData("<Object><Board other='a/b' title='y'/></Object>", "T.xml:1: nothing at \"a/b\"")]
    [InlineData("<Object><Board other='.' title='y'/></Object>", "T.xml:1: \".\" has no Recorder")]
    [InlineData("<Object>\n<Board title='y'/><Image sprite='a/b'/></Object>", "T.xml:2: no Sprite at \"a/b\"")]
    [InlineData("<Object width='3'><Board title='y'/></Object>", "T.xml:1: an Object has no width")]
    [InlineData("<Object anchor='1 2 3'><Board title='y'/></Object>", "T.xml:1: \"1 2 3\" is no anchor: fill, or two or four numbers")]
    [InlineData("<Object><Board title='y'/>\n<ParticleView area='1 2 3'/></Object>", "T.xml:2: \"1 2 3\" is neither a radius nor a width and height")]
    [InlineData("<Object like='T'><Board title='y'/></Object>", "T.xml:1: \"T\" is like itself")]
    [InlineData("<Object like='U'><Board title='y'/></Object>", "T.xml:1: no template at \"U\" to be like")]
    [InlineData("<Object><Board title='y'><rows/></Board></Object>", "T.xml:1: rows is written as an attribute")]
    [InlineData("<Object><Board title='y' done='Go(x)'/></Object>", "T.xml:1: \"Go(x)\" is no call like OnClose or OnButton(1)")]
    public void A_broken_template_is_told_by_place_and_cause_and_the_rest_is_read(string text, string error)
    {
        play.With("T.xml", text).Start();
        // The template may be null, as with a root that is no Object, so board is looked at only
        // where the text holds title='y'.
        var board = Assets.Load<Template>("T")?.Get<Board>();
        Assert.StartsWith(error, Assert.Single(play.Errors));
        Assert.Empty(play.Warnings);
        if (text.Contains("title='y'"))
            Assert.Equal("y", board!.Title);
    }

    [Fact]
    public void What_is_wrong_in_a_part_is_told_once_however_often_the_part_is_used()
    {
        play.With("Part.xml", "<Object><Image sprite='a/b'/></Object>")
            .With("T.xml", "<Object><Object like='Part'/><Object like='Part'/></Object>").Start();
        Assets.Load<Template>("T");
        // The place is that of Part.xml, where the mistake stands, not the two places in T.xml
        // that use it.
        Assert.Equal(["Part.xml:1: no Sprite at \"a/b\""], play.Errors);
    }

    [Theory]
    [InlineData("T.clip", typeof(Clip))]
    [InlineData("T.material", typeof(Material))]
    public void A_file_that_holds_something_else_is_no_asset(string file, Type type)
    {
        play.With(file, "<!-- a -->\n<Object/>").Start();
        Assert.Null(Host.Current.Assets.Load("T", type));
        Assert.StartsWith($"{file}:2: Object stands where", Assert.Single(play.Errors));
    }

    [Fact]
    public void A_scene_is_built_whole_and_removes_the_last_one_but_for_what_is_kept()
    {
        play.With("Scenes/One.xml", """
            <Scene>
              <Object name="a"><Recorder/><Board other="../b/c"/></Object>
              <Object name="b"><Object name="c"><Recorder/></Object></Object>
            </Scene>
            """)
            .With("Scenes/Two.xml", """<Scene><Object name="d"><Recorder/></Object></Scene>""");
        Recorder.Take();
        play.Start("One");
        // All objects are created before the first is enabled. That is also why the Board of a can
        // refer to c, which is written after it.
        Assert.Equal("a.create c.create a.enable c.enable", Recorder.Take());
        Assert.Equal("c", Scene.Find("a")!.Get<Board>()!.Other!.Object.Name);
        Scene.Keep(Scene.Find("a")!);
        // The change of scene waits for the next step. There the old scene is removed before the
        // new one is created, and starts come last. The kept a gets its start in that step, while
        // c is destroyed without having had one.
        var load = Scene.LoadAsync("Two");
        Assert.False(load.Done);
        play.Step();
        Assert.True(load.Done);
        Assert.Equal("c.disable c.destroy d.create d.enable a.start d.start", Recorder.Take());
        // A scene that does not exist gives an error and leaves the present one standing, so d is
        // still found.
        Scene.Load("Three");
        Assert.Equal(["no scene at \"Scenes/Three\""], play.Errors);
        Assert.NotNull(Scene.Find("d"));
    }

    [Fact]
    public void A_missing_first_scene_stops_the_start()
    {
        // The failed start must leave no host behind that would block the next one.
        Assert.Throws<FileNotFoundException>(() => play.Start("None"));
        // The next host can start.
        play.Start();
    }
}
