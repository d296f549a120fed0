namespace Orvane;

/// <summary>
/// Shares pictures that are decoded when somebody first asks for them. One without users is kept for a while: a dialog
/// that closes and opens again finds it.
/// </summary>
public sealed class ZRawImageManager : Singleton<ZRawImageManager>
{
    private static readonly PerRun<int> _delayTime = new(static () => 20);

    private readonly Dictionary<string, SpriteItem> _spritePool = [];
    private LoopedCallback? _updatePerSecHdl;

    /// <summary>Seconds for which a picture without users is kept.</summary>
    public static int delayTime { get => _delayTime.Value; set => _delayTime.Value = value; }

    /// <summary>Starts the clock that lets pictures go. Once is enough.</summary>
    public void Init() => _updatePerSecHdl ??= CommonUtils.ScheduleTimedCallback(Object, 1, SecondsUpdate);

    /// <summary>The picture at a path, with a border for nine slices if this is the first request. Give each back by <see cref="PutSprite"/>.</summary>
    /// <param name="border">Left, bottom, right, top.</param>
    public Sprite? GetSprite(string imagePath, Vector4 border = default)
    {
        if (!_spritePool.TryGetValue(imagePath, out var item))
        {
            if (LoadRawTexture(imagePath) is not { } texture)
                return null;
            var all = new Rect(0, 0, texture.Width, texture.Height);
            item = new SpriteItem(delayTime) { sprite = new Sprite(texture, all, new Vector2(0.5f), 100, border) };
            _spritePool.Add(imagePath, item);
        }
        item.refCount++;
        item.countDown = delayTime;
        return item.sprite;
    }

    /// <summary>Gives a picture back. One return too many must not take it from its next user.</summary>
    public void PutSprite(string imagePath)
    {
        if (_spritePool.TryGetValue(imagePath, out var item) && item.refCount > 0)
            item.refCount--;
    }

    public Texture? LoadRawTexture(string filePath) => ZResourceManager.Instance.CreateSync<Texture>(filePath);

    public bool SecondsUpdate()
    {
        foreach (var (path, item) in _spritePool)
        {
            if (item.refCount > 0 || --item.countDown > 0)
                continue;
            _spritePool.Remove(path);
            Assets.Unload(item.sprite!.Texture);
            item.sprite = null;
        }
        return false;
    }

    /// <summary>A line for each picture.</summary>
    public string DumpInfo() => string.Join('\n', _spritePool.Select(entry => $"{entry.Key} {entry.Value}"));
}
