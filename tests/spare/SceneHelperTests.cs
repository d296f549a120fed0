/*
 * Checks helpers that work on a live scene tree, on the host's time and window, and on loaded
 * resources. Each test makes its own GameRun first, since the scene objects and managers need one,
 * and drops it at the end. Nothing moves on by itself: routines, destruction and stopwatches
 * advance as the test calls Step or Play on the host.
 */
namespace Orvane.Spare.Tests;

/// <summary>Helpers that need a running host.</summary>
public sealed class SceneHelperTests
{
    [Fact]
    public void Searches_follow_the_order_of_the_tree()
    {
        using var game = GameRun.Empty();
        var root = new SceneObject("root");
        var first = new SceneObject("x", root);
        var inner = new SceneObject("deep", first);
        var second = new SceneObject("x", root);
        second.Add<Box>();

        // Two nodes are called "x", and the later one is the answer, so the search does not simply
        // give the first match in tree order.
        Assert.Same(second.Node, CommonUtils.FindChildRecursive(root.Node, "x"));
        Assert.Same(inner.Node, CommonUtils.FindChildRecursive(root.Node, "deep"));
        Assert.Same(second, CommonUtils.FindChildRecursiveNameAndType<Box>(root.Node, "x")!.Object);

        // The sign is that of a comparison: negative when the first node comes earlier in the
        // tree. A parent comes before what is in it, and "deep" comes before the second "x"
        // because its parent does. A node compared with itself gives 0.
        Assert.True(CommonUtils.CompareHierarchy(first.Node, second.Node) < 0);
        Assert.True(CommonUtils.CompareHierarchy(inner.Node, second.Node) < 0);
        Assert.True(CommonUtils.CompareHierarchy(root.Node, inner.Node) < 0);
        Assert.True(CommonUtils.CompareHierarchy(inner.Node, root.Node) > 0);
        Assert.Equal(0, CommonUtils.CompareHierarchy(inner.Node, inner.Node));
    }

    [Fact]
    public void A_pool_hands_out_what_came_back_unless_it_was_destroyed_there()
    {
        using var content = new TempFolder();
        // Gives the game a content folder with a single template, so that Assets.Load finds
        // "thing" there.
        content.Write("Resources/thing.xml", "<Object name=\"thing\"/>");
        using var game = new GameRun("", content.Path);
        var shelf = new SceneObject("shelf");
        var pool = new ZSimpleObjectPool(shelf, Assets.Load<Template>("thing")!);
        var first = pool.GetObject();
        pool.ReturnObject(first);
        Assert.Same(first, pool.GetObject());

        pool.ReturnObject(first);
        // Objects that came back lie under the shelf, so this destroys one that the pool still
        // remembers. After the step the pool has to notice that and hand out a living one instead.
        CommonUtils.RemoveAllChildren(shelf.Node);
        game.Host.Step();
        Assert.True(pool.GetObject().ActiveInTree);
    }

    [Fact]
    public void Stopwatches_stand_still_while_paused()
    {
        using var game = GameRun.Empty();
        var timer = new UpdateTimer();
        timer.TimePause(false);
        timer.SetStartTime(WaitType.HeartBeat, 1);
        // For a stopwatch set to 1, this 0.5 counts and the 5 during the pause do not. The 0.4
        // after it makes 0.9, still too little, and the last 0.2 makes 1.1, so only then is it
        // due.
        game.Host.Play(0.5f);
        timer.TimePause(true);
        game.Host.Play(5);
        Assert.False(timer.OnUpdateTime(WaitType.HeartBeat));
        timer.SetStartTime(WaitType.SyncRate, 9);   // goes on with all of them
        game.Host.Play(0.4f);
        Assert.False(timer.OnUpdateTime(WaitType.HeartBeat));
        game.Host.Play(0.2f);
        Assert.True(timer.OnUpdateTime(WaitType.HeartBeat));
        // A stopwatch that was never started is never due here, however much time has passed.
        Assert.False(timer.OnUpdateTime(WaitType.Delay));
    }

    [Fact]
    public void The_window_is_turned_upright_and_back()
    {
        using var game = GameRun.Empty();
        var buttons = new SceneObject("buttons").Add<SetResolution>();
        buttons.OnSet();
        Assert.Equal(new Vector2(1080, 1920), game.Host.Window);
        buttons.OnBack();
        Assert.Equal(new Vector2(1920, 1080), game.Host.Window);
    }

    [Fact]
    public void A_bundle_is_loaded_step_by_step_and_what_is_kept_of_it_stays()
    {
        using var game = GameRun.Empty();
        var manager = ZResourceManager.Instance;
        var bundle = new Bundle();
        var heard = new List<string>();
        manager.StartRoutine(manager.LoadAB<string>(bundle, "owl", asset => heard.Add("got " + asset), progress => heard.Add(progress.ToString())));
        game.Host.Step();
        (bundle.Progress, bundle.Done) = (1, true);
        game.Host.Step();
        // The first step reports 0.995 as "0.99", and "1" is heard only once the bundle is done,
        // with the asset after it. Distinct is there because the same progress may be reported in
        // several steps.
        Assert.Equal(["0.99", "1", "got owl"], heard.Distinct());

        manager.PutAssetInCache("birds", "owl", "first");
        // The first asset put under a bundle and name stays; a second does not replace it until
        // Clear has removed it.
        manager.PutAssetInCache("birds", "owl", "second");
        Assert.Equal("first", manager.GetAssetInCache<string>("birds", "owl"));
        // The entry is a string, so asking for a Sprite gives null rather than a failed cast.
        Assert.Null(manager.GetAssetInCache<Sprite>("birds", "owl"));
        manager.Clear("birds", "owl");
        Assert.Null(manager.GetAssetInCache<string>("birds", "owl"));
    }

    private sealed class Bundle : IResourceBundle, IBundleRequest
    {
        public bool Done { get; set; }
        public float Progress { get; set; } = 0.995f;
        public object? Asset { get; private set; }

        /// <summary>
        /// The bundle is its own request, so the test can set Done and Progress on the same object
        /// it passed in. The asset is just the name asked for, which is why "got owl" is heard.
        /// </summary>
        public IBundleRequest LoadAsync<T>(string resName) where T : class
        {
            Asset = resName;
            return this;
        }
    }

    [Fact]
    public void Of_a_copy_the_asset_is_noted()
    {
        using var game = GameRun.Empty();
        var noted = new Dictionary<string, object>();
        SceneObject? made = null;
        ZResourceManager.LoadByEditor<SceneObject>("UI/Common/GreenButton", "button", noted, true, copy => made = copy);
        // A missing template neither calls back nor leaves an entry, which is why a single one is
        // expected below.
        ZResourceManager.LoadByEditor<SceneObject>("UI/Common/None", "none", noted, true, _ => Assert.Fail("there is no such template"));
        Assert.NotNull(made);
        // What is noted is the template itself, while the callback received an object made from
        // it.
        Assert.Same(Assets.Load<Template>("UI/Common/GreenButton"), Assert.Single(noted).Value);
    }
}
