namespace Orvane;

/// <summary>
/// Static state that belongs to one run of the game: made on first use, and anew when the process starts another
/// game, as each test does.
/// </summary>
public sealed class PerRun<T>(Func<T> make)
{
    private int _run = -1;
    private T _value = default!;

    public T Value
    {
        get
        {
            var run = Host.Run;
            if (_run == run)
                return _value;
            _run = run;
            return _value = make();
        }
        set
        {
            _run = Host.Run;
            _value = value;
        }
    }
}
