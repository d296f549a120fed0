namespace ZMatch3Editor;

/// <summary>
/// A bot run of the editor: many games of the level as it was at its start, on all cores but the window's. The panel looks
/// at it in each frame.
/// </summary>
public sealed class ZBotTaskCollections(ZSegmentConfig timing) : IDisposable
{
    public enum State { INIT, RUNNING, FINISHED }

    /// <summary>For games that are to show how many moves a level needs.</summary>
    private const int RunMoveLimit = 1000;

    /// <summary>Limits that are tried before the best one is named.</summary>
    private const int MostTries = 9;

    // The share of games won, by the limit of moves.
    private readonly SortedDictionary<int, float> _tried = [];
    private BotBatch<BotResult>? _batch;
    private BotConditions _conditions = null!;
    private ZEraseMapData _mapData = null!;
    private IAIAnalysis _analysis = null!;
    private int _winCount, _winRate, _limit;

    public State state { get; private set; }

    /// <summary>Shares of the games won, and of those that are over.</summary>
    public float won => _batch is { Done: > 0 } ? (float)Volatile.Read(ref _winCount) / _batch.Done : 0;
    public float progress => _batch is { Count: > 0 } ? (float)_batch.Done / _batch.Count : 0;

    /// <summary>What it came to.</summary>
    public IReadOnlyList<string> lines => state == State.FINISHED ? _analysis.lines : [];

    /// <summary>Asks how often the level is won.</summary>
    /// <param name="mapData">The run's own from now on.</param>
    public void Begin(int count, ZEraseMapData mapData, BotConditions conditions)
    {
        Start(mapData, conditions, new ZAIInfoNormal(mapData));
        Play(count, mapData, toWin: false);
    }

    /// <summary>Asks how many moves the level needs for a share of games in percent to be won.</summary>
    public void BeginRunMove(int count, ZEraseMapData mapData, BotConditions conditions, int winRate)
    {
        Start(mapData, conditions, new ZAIInfoMove(RunMoveLimit, winRate));
        _winRate = Math.Clamp(winRate, 0, 100);
        Play(count, WithLimit(RunMoveLimit), toWin: true);
    }

    /// <summary>Goes on with what is due. True in the frame in which the run ends.</summary>
    public bool Update()
    {
        if (_batch is not { IsFinished: true } batch)
            return false;
        BotResult[] games;
        try
        {
            games = batch.Wait();
        }
        catch
        {
            Clear();
            throw;
        }
        batch.Dispose();
        _batch = null;
        if (_limit == 0)
        {
            _analysis.LoadInfo(games);
            if (_analysis is ZAIInfoMove { runCount: > 0 } guess)
                _limit = Math.Max(1, guess.recommondMove);
        }
        else
            _tried[_limit] = games.Count(game => game.isSuccess) * 100f / games.Length;
        if (_limit > 0 && NextLimit() is { } next)
        {
            _limit = next;
            Play(games.Length, WithLimit(next), toWin: false);
            return false;
        }
        if (_analysis is ZAIInfoMove move && _tried.Count > 0)
        {
            var best = _tried.MinBy(tried => Math.Abs(tried.Value - _winRate));
            move.Recommend(best.Key, best.Value);
        }
        state = State.FINISHED;
        return true;
    }

    /// <summary>Breaks off what runs; nothing is shown any more.</summary>
    public void Clear()
    {
        _batch?.Dispose();
        _batch = null;
        state = State.INIT;
    }

    public void Dispose() => Clear();

    private void Start(ZEraseMapData mapData, BotConditions conditions, IAIAnalysis analysis)
    {
        Clear();
        (_mapData, _conditions, _analysis, _limit) = (mapData, conditions, analysis, 0);
        _tried.Clear();
        state = State.RUNNING;
    }

    private void Play(int count, ZEraseMapData page, bool toWin)
    {
        _winCount = 0;
        var conditions = _conditions;
        _batch = new(count, BotThreads.BesideWindow, timing, (number, cancel) =>
        {
            var game = conditions.Play(page, number, toWin, cancel);
            if (game.isSuccess)
                Interlocked.Increment(ref _winCount);
            return game;
        });
    }

    private ZEraseMapData WithLimit(int limit)
    {
        var page = ZEraseMapData.FromJson(_mapData.ToJson());
        page.limit = limit;
        return page;
    }

    // More moves are won more often: the wanted share lies between the highest limit below it and the lowest above.
    private int? NextLimit()
    {
        if (_tried.Count == 0)
            return _limit;
        if (_tried.Count >= MostTries)
            return null;
        var below = _tried.Where(tried => tried.Value < _winRate).Select(tried => tried.Key).DefaultIfEmpty(0).Max();
        var above = _tried.Where(tried => tried.Value >= _winRate).Select(tried => tried.Key).DefaultIfEmpty(0).Min();
        if (above == 0)
            return below + Math.Max(1, below / 4);
        var next = below == 0 ? above - Math.Max(1, above / 4) : (below + above) / 2;
        return next < 1 || _tried.ContainsKey(next) ? null : next;
    }
}
