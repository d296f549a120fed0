/*
 * Drives the image manager's downloads through a fetch function that leaves each request open
 * until the test answers it. Start makes a game on the data folder, then points the static
 * ZWebTransport.Fetch at _asked, where each request leaves an unfinished task. Answer waits for
 * such a request, completes it and steps the host so that the outcome reaches whoever asked. The
 * data folder outlives a single GameRun, so a test can start a second game on the same disk.
 */
namespace Orvane.Spare.Tests;

/// <summary>Pictures by their address, from a web that the test makes.</summary>
public sealed class DownloadTests : IDisposable
{
    private const string Web = "https://pictures.example/";

    private static readonly byte[] _picture = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8" fill="red"/></svg>"""u8.ToArray();

    private readonly TempFolder _data = new();
    /// <summary>
    /// Requests made so far, keyed by what follows Web in the address. Entries are only added, or
    /// cleared together in Start, so the keys can be read in the order of asking. Asking for the
    /// same key again puts a new task in place of the old one.
    /// </summary>
    private readonly Dictionary<string, TaskCompletionSource<byte[]>> _asked = [];
    private GameRun _game = null!;

    public DownloadTests() => Start();

    public void Dispose()
    {
        _game.Dispose();
        _data.Dispose();
    }

    private void Start()
    {
        _asked.Clear();
        _game = new GameRun("", data: _data.Path);
        ZWebTransport.Fetch = (address, _) => (_asked[address.AbsoluteUri[Web.Length..]] = new()).Task;
    }

    [Fact]
    public void An_image_shows_what_it_was_asked_last_and_one_download_serves_all()
    {
        var (first, second) = (Image(), Image());
        ZImageManager.Instance.GetImage(first, Web + "a");
        // The trailing blank must not make another address: the single answer to "a" below has to
        // fill this image too.
        ZImageManager.Instance.GetImage(second, Web + "a ");
        // The first image now wants "b", so the answer to "a", which comes later, must leave its
        // sprite alone and serve only the second image.
        ZImageManager.Instance.GetImage(first, Web + "b");
        Answer("b", _picture);
        var shown = first.OverrideSprite;
        Answer("a", _picture);
        Assert.NotNull(shown);
        Assert.Same(shown, first.OverrideSprite);
        Assert.NotNull(second.OverrideSprite);

        CommonUtils.OverrideSpriteByURL(first, Web + "c");
        // Once the image is cleared from the map, the answer to "c" has nowhere to go and the
        // sprite from "b" stays.
        CommonUtils.ClearImageMap(first);
        Answer("c", _picture);
        Assert.Same(shown, first.OverrideSprite);

        // Null takes the sprite away and asks for nothing, so the requests remain three: a, b and
        // c.
        ZImageManager.Instance.GetImage(first, null);
        Assert.Null(first.OverrideSprite);
        Assert.Equal(3, _asked.Count);
    }

    [Theory]
    [InlineData("late")]
    [InlineData("wrong")]
    [InlineData("refused")]
    [InlineData("never")]
    [InlineData("file")]
    public void Whatever_an_address_does_who_asks_is_answered_once_and_the_next_has_its_turn(string way)
    {
        var answers = new List<bool>();
        var next = new List<bool>();
        var address = way == "file" ? new Uri(Path.Combine(GameRun.Content, "Resources/Icon/Item/coin.svg")).AbsoluteUri : Web + "a";
        ZImageManager.Instance.DownloadImage(address, answers.Add);
        _game.Host.Step();
        ZImageManager.Instance.DownloadImage(Web + "b", next.Add);
        // Waiting 21 is enough for the manager to give up and answer false. In the "late" case a
        // good picture still arrives afterwards; it must neither cause a second answer nor count
        // as downloaded.
        if (way is "late" or "never")
            _game.Wait(21);
        if (way == "wrong")
            _asked["a"].SetResult("<html>"u8.ToArray());
        if (way == "refused")
            _asked["a"].SetException(new HttpRequestException("404"));
        _game.Host.Play(0.1f);
        if (way == "late")
            _asked["a"].SetResult(_picture);
        Answer("b", _picture);
        // One entry in each list shows that nobody is answered twice, and that a failed download
        // does not block the one queued behind it.
        Assert.Equal([false], answers);
        Assert.Equal([true], next);
        Assert.Null(ZImageManager.Instance.GetImagePathIfDownloaded(address));
        Assert.NotNull(ZImageManager.Instance.GetImagePathIfDownloaded(Web + "b"));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void The_newest_wish_comes_first()
    {
        foreach (var name in (string[])["a", "b", "c"])
            ZImageManager.Instance.DownloadImage(Web + name, null);
        Answer("c", _picture);
        ZImageManager.Instance.DownloadImage(Web + "a", null);
        // While "c" was being answered, "b" had its turn, and "a" still waits although it was
        // wished for first and again just now. It is asked for only after "b" is answered, so one
        // request runs at a time.
        Assert.Equal(["c", "b"], _asked.Keys);
        Answer("b", _picture);
        Assert.Equal("a", _asked.Keys.Last());
    }

    [Fact]
    public void What_was_loaded_once_lies_on_disk_and_a_broken_file_is_loaded_again()
    {
        foreach (var name in (string[])["a", "b"])
        {
            ZImageManager.Instance.DownloadImage(Web + name, null);
            Answer(name, _picture);
        }
        // The file stays where the manager looks for it but no longer holds a picture, so finding
        // a file there is not enough to use it.
        File.WriteAllText(ZImageManager.Instance.GetImagePathIfDownloaded(Web + "a")!, "cut");

        _game.Dispose();
        // Start also clears _asked. An empty _asked after the first GetImage therefore proves that
        // "b" came from disk, while "a" has to be requested anew.
        Start();
        var (broken, whole) = (Image(), Image());
        ZImageManager.Instance.GetImage(whole, Web + "b");
        Assert.NotNull(whole.OverrideSprite);
        Assert.Empty(_asked);
        ZImageManager.Instance.GetImage(broken, Web + "a");
        Answer("a", _picture);
        Assert.NotNull(broken.OverrideSprite);
    }

    private static Image Image() => new SceneObject("image", null, rect: true).Add<Image>();

    private void Answer(string name, byte[] bytes)
    {
        // A queued address is fetched only when its turn comes, so the request may not exist yet.
        // SetResult throws on a task that is already completed, so each request can be answered
        // once.
        _game.Until(() => _asked.ContainsKey(name), 60);
        _asked[name].SetResult(bytes);
        _game.Host.Step();
        _game.Host.Step();
    }
}
