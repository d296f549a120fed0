namespace Orvane;

/// <summary>Coins that come in quickly, one after another, climb a scale as a run of matches does.</summary>
public sealed class ZCoinSounds
{
    private static readonly string[] _steps = ["m3_target_collect", .. Enumerable.Range(2, 5).Select(step => $"m3_target_collect_{step}")];

    private int _step;
    private double _last = double.NegativeInfinity;

    /// <summary>For the coin that comes in now. Those of one moment sound together, as one.</summary>
    public string Next()
    {
        var pause = Clock.Time - _last;
        if (pause > ZEraseFlow.ComboMaxInterval)
            _step = 0;
        else if (pause > 0)
            _step = Math.Min(_step + 1, _steps.Length - 1);
        _last = Clock.Time;
        return _steps[_step];
    }
}
