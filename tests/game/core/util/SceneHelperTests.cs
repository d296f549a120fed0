/*
 * Tries helpers against a running game whose content is a temporary folder. The constructor writes
 * a template, a picture and a text there before the run starts on it, and `Dispose` ends the run
 * before the folder. The tests reach the managers through their `Instance` and move the host on
 * where work takes time. xUnit repeats this setup for each test.
 */
namespace Orvane.Game.Tests;

/// <summary>The helpers that need a running host: scene tree, resources, pictures and the watch over hidden values.</summary>
public sealed class SceneHelperTests : IDisposable
{
    private readonly TempFolder _content = new();
    private readonly GameRun _game;

    public SceneHelperTests()
    {
        _content.Write("Resources/thing.xml", "<Object name=\"thing\"><Box size=\"2 2\"/></Object>");
        _content.Write("Resources/dot.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"4\" height=\"4\"><rect width=\"4\" height=\"4\" fill=\"#f00\"/></svg>");
        _content.Write("Resources/text.txt", "no picture");
        _game = new GameRun("", _content.Path);
    }

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    private static SceneObject Object(string name, SceneObject? parent = null) => new(name, parent);

    /// <summary>
    /// The search goes depth first: the box on "deep", inside the first "x", is found before the
    /// one on the second "x", although that lies nearer to the root.
    /// </summary>
    [Fact]
    public void Searches_follow_the_order_of_the_tree()
    {
        var root = Object("root");
        var first = Object("x", root);
        var inner = Object("deep", first);
        var second = Object("x", root);
        inner.Add<Box>();
        second.Add<Box>();

        Assert.Same(inner, CommonUtils.FindChildTypeRecursive<Box>(root.Node)!.Object);


        CommonUtils.RemoveAllChildren(root.Node);
        _game.Host.Step();
        Assert.Empty(root.Node.Children);
    }

    [Fact]
    public void A_template_comes_as_a_new_object_each_time_and_a_missing_one_not_at_all()
    {
        var store = ZResourceManager.Instance;
        var one = store.CreateSync<SceneObject>("thing", true);
        var box = store.CreateSync<Box>("thing", true);
        Assert.Equal("thing", one!.Name);
        Assert.NotSame(one, box!.Object);
        Assert.Null(store.CreateSync<SceneObject>("nothing", true));
        // The template exists but has no `Image`, which gives null just as a missing template
        // does.
        Assert.Null(store.CreateSync<Image>("thing", true));
        Assert.Null(store.CreateSync<TextAsset>(""));

        var answers = new List<SceneObject?>();
        store.CreateAsync<SceneObject>("", true, answers.Add);
        // An empty name is answered within the call. The other two answers are awaited with the
        // host running, and their order is left open.
        Assert.Equal([null], answers);
        store.CreateAsync<SceneObject>("thing", true, answers.Add);
        store.CreateAsync<SceneObject>("nothing", true, answers.Add);
        _game.Until(() => answers.Count == 3);
        Assert.Equal("thing", answers.Single(answer => answer is not null)!.Name);
    }

    [Fact]
    public void A_picture_without_users_waits_a_while_and_goes()
    {
        var pool = ZRawImageManager.Instance;
        // A static setting, so it outlives this test. It must be set before the picture is
        // fetched, as the countdown starts from it.
        ZRawImageManager.delayTime = 3;
        var sprite = pool.GetSprite("dot");
        Assert.Same(sprite, pool.GetSprite("dot"));
        Assert.Null(pool.GetSprite("text"));
        Assert.Null(pool.GetSprite("nothing"));
        // Two fetches count as two users, and the failed names leave no entry.
        Assert.Equal("dot refCount2, countDown3", pool.DumpInfo());

        // Two returns bring the count to 0 and the other three must not push it below, or the next
        // fetch would not count as a user.
        for (var i = 0; i < 5; i++) // twice too often
            pool.PutSprite("dot");
        pool.SecondsUpdate();
        pool.SecondsUpdate();
        // Fetched with one second left, the picture has a user again and outlasts the nine seconds
        // that follow.
        Assert.Same(sprite, pool.GetSprite("dot"));
        for (var i = 0; i < 9; i++)
            pool.SecondsUpdate();
        Assert.False(sprite!.Texture.Removed);

        pool.PutSprite("dot");
        for (var i = 0; i < 3; i++)
            pool.SecondsUpdate();
        Assert.True(sprite.Texture.Removed);
        Assert.Equal("", pool.DumpInfo());
    }

    [Fact]
    public void Hidden_longs_change_their_key_and_tampering_is_reported_once_a_second()
    {
        ZObscuredLong coins = 500, same = 500;
        Assert.True(coins.Equals(same));
        // Equal numbers differ in their bytes, so comparing must go by the plain value.
        Assert.False(Memory(ref coins).SequenceEqual(Memory(ref same)));

        Memory(ref coins)[0] ^= 1;
        // The conversion does the checking, so the result can be dropped. Ten reads within the
        // same second give one report, and a read two seconds later gives the second.
        for (var i = 0; i < 10; i++)
            _ = (long)coins;
        Assert.Equal(["cheat detected!"], _game.Errors);
        _game.Host.Play(2);
        _ = (long)coins;
        Assert.Equal(2, _game.Errors.Count);

        // A view of the variable and not a copy, so flipping a bit in it changes `coins` itself.
        static Span<byte> Memory(ref ZObscuredLong value) => System.Runtime.InteropServices.MemoryMarshal.AsBytes(new Span<ZObscuredLong>(ref value));
    }
}
