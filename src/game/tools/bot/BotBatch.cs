using System.Runtime.ExceptionServices;

namespace ZMatch3Editor;

/// <summary>
/// Plays games without a screen on several threads at once. The results stand in the order of the games, whichever
/// thread played them. What games share, pages and tables, must not change meanwhile.
/// </summary>
public sealed class BotBatch<T> : IDisposable
{
    private readonly Func<int, CancellationToken, T> _play;
    private readonly T[] _results;
    private readonly Thread[] _threads;
    private readonly CancellationTokenSource _cancel = new();
    private int _begun;
    private int _done;
    private volatile Exception? _fault;

    /// <summary>Begins at once.</summary>
    /// <param name="play">Plays one game by its number. It draws chance only from sources that it has seeded, and ends soon once it is cancelled.</param>
    /// <param name="timing">That of the game: threads can't look for it in the scene.</param>
    public BotBatch(int games, int threads, ZSegmentConfig timing, Func<int, CancellationToken, T> play)
    {
        _play = play;
        _results = new T[games];
        _threads = new Thread[Math.Clamp(threads, 1, Math.Max(1, games))];
        for (var i = 0; i < _threads.Length; i++)
        {
            _threads[i] = new(() => Work(timing)) { IsBackground = true, Name = "bot" };
            _threads[i].Start();
        }
    }

    public int Count => _results.Length;

    /// <summary>How many games are over.</summary>
    public int Done => Volatile.Read(ref _done);

    /// <summary>Nothing runs any more: all games were played, or the batch was broken off.</summary>
    public bool IsFinished => !Array.Exists(_threads, thread => thread.IsAlive);

    /// <summary>Waits for the end and answers the results. An error in a game comes out here.</summary>
    /// <param name="progress">Hears now and then how many games are over.</param>
    public T[] Wait(Action<int>? progress = null)
    {
        foreach (var thread in _threads)
        {
            while (!thread.Join(progress is null ? Timeout.Infinite : 100))
                progress!(Done);
        }
        if (_fault is { } fault)
            ExceptionDispatchInfo.Throw(fault);
        _cancel.Token.ThrowIfCancellationRequested();
        return _results;
    }

    /// <summary>Breaks off what still runs; no thread is left behind.</summary>
    public void Dispose()
    {
        _cancel.Cancel();
        foreach (var thread in _threads)
            thread.Join();
        _cancel.Dispose();
    }

    private void Work(ZSegmentConfig timing)
    {
        ZRulesPerThread.Current.timing = timing;
        try
        {
            while (!_cancel.IsCancellationRequested && Interlocked.Increment(ref _begun) - 1 is var game && game < _results.Length)
            {
                _results[game] = _play(game, _cancel.Token);
                Interlocked.Increment(ref _done);
            }
        }
        catch (Exception e)
        {
            _fault = e;
            _cancel.Cancel();
        }
    }
}

/// <summary>How many threads play games at once.</summary>
public static class BotThreads
{
    /// <summary>Nothing else matters.</summary>
    public static int All => Environment.ProcessorCount;

    /// <summary>One core is left to the window.</summary>
    public static int BesideWindow => Math.Max(1, Environment.ProcessorCount - 1);
}
