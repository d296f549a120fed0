namespace Orvane;

/// <summary>
/// Static state that belongs to one run of the game: made on first use, and anew when the process starts another
/// game, as each test does. Several threads may ask for it.
/// </summary>
public sealed class PerRun<T>(Func<T> make)
{
    private volatile int _run = -1;
    private T _value = default!;

    public T Value
    {
        get => _run == Host.Run ? _value : Make();
        set
        {
            _value = value;
            _run = Host.Run;
        }
    }

    private T Make()
    {
        // One lock for all: the values of some ask for others.
        lock (PerRunLock.Making)
        {
            var run = Host.Run;
            if (_run == run)
                return _value;
            // The mark last: whoever sees it may read the value.
            _value = make();
            _run = run;
            return _value;
        }
    }
}

internal static class PerRunLock
{
    public static readonly Lock Making = new();
}
