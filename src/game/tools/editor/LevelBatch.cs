namespace ZMatch3Editor;

/// <summary>
/// Judges all levels of the game, one file after the other, and writes a report. A run that was broken off goes on where
/// it stopped.
/// </summary>
public sealed class LevelBatch(ZSegmentConfig timing, string folder, string report) : IDisposable
{
    /// <summary>With so many moves more, a level that can be won at all is won.</summary>
    private const int AddMoveCount = 100;

    private readonly List<string> _lines = [], _lost = [];
    private List<(int Level, string Name)> _files = [];
    private BotBatch<BotResult>? _batch;
    private Action? _callback;
    private int _next, _games;

    public string Report => report;
    public bool IsRunning => _batch is not null;
    public int Level => _next > 0 ? _files[_next - 1].Level : 1;
    public float Progress => _files.Count > 0 ? (float)_next / _files.Count : 0;

    public void Start(int games, Action? callback)
    {
        if (IsRunning)
            return;
        (_games, _callback) = (games, callback);
        if (_next == 0 || _next >= _files.Count)
        {
            _next = 0;
            _lines.Clear();
            _lost.Clear();
            _files = [.. ZTableManager.Instance.GetLevel().entries.SelectMany(row =>
                new[] { row.LevelFile, row.LevelFile + "_booster", row.LevelFile + "_1", row.LevelFile + "_2" }.Select(name => (row.Id, name)))
                .Where(file => File.Exists(PathOf(file.name)))];
        }
        else
            _next--;
        PlayNext();
    }

    /// <summary>Goes on with the next level when one is done. True when that was the last.</summary>
    public bool Update()
    {
        if (_batch is not { IsFinished: true } batch)
            return false;
        _batch = null;
        using (batch)
            Note(batch.Wait());
        PlayNext();
        if (IsRunning)
            return false;
        Files.Replace(report, System.Text.Encoding.UTF8.GetBytes(string.Join('\n', [.. _lost.DefaultIfEmpty("all pass"), "", .. _lines, ""])));
        _callback?.Invoke();
        return true;
    }

    public void Dispose()
    {
        _batch?.Dispose();
        _batch = null;
    }

    private string PathOf(string name) => Path.Combine(folder, name + ".json");

    private void PlayNext()
    {
        while (_next < _files.Count)
        {
            var (level, name) = _files[_next++];
            if (EditorLevelFile.Read(PathOf(name), out var fault) is not { } page)
            {
                _lost.Add(fault);
                continue;
            }
            // Against the clock there is nothing to win but coins.
            if (page.mode == ZMapMode.TIME)
                continue;
            if (ZLevelCheck.Find(page) is [var first, ..])
            {
                _lost.Add($"{name}: {first.text}");
                continue;
            }
            var easy = ZEraseMapData.FromJson(page.ToJson());
            easy.limit += AddMoveCount;
            var conditions = new BotConditions(level, -1, []);
            // The last game only shows whether the level can be won.
            _batch = new(_games + 1, BotThreads.BesideWindow, timing,
                (number, cancel) => number < _games ? conditions.Play(page, number, false, cancel) : conditions.Play(easy, number, true, cancel));
            return;
        }
    }

    private void Note(BotResult[] games)
    {
        var name = _files[_next - 1].Name;
        var last = games[^1];
        _lines.Add($"{name}: {games.SkipLast(1).Count(game => game.isSuccess) * 100f / _games:F0}% won");
        if (!last.isSuccess)
            _lost.Add($"fileName: {name} not pass score{last.levelScore} shuffCount{last.shuffCount}");
    }
}
