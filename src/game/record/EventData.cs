namespace Orvane;

/// <summary>What is known of one live event that has ever been open.</summary>
public sealed class EventData(ZUserData record) : ZUserDataPart<EventData>(record)
{
    [ZUserDataField] private int _eventId;
    [ZUserDataField] private int _state;
    [ZUserDataField] private int _uniqueId;
    [ZUserDataField] private bool _isForNewer;
    [ZUserDataField] private int _startTime;
    [ZUserDataField] private int _begunRun;

    public int eventId { get => _eventId; set => Store(ref _eventId, value); }

    /// <summary>1 open, 0 closed.</summary>
    public int state { get => _state; set => Store(ref _state, value); }

    /// <summary>Which run it is: the date of its start as yyyymmdd.</summary>
    public int uniqueId { get => _uniqueId; set => Store(ref _uniqueId, value); }

    /// <summary>The run that the event's feature was told of last. Another one may have been opened before there was a feature.</summary>
    public int begunRun { get => _begunRun; set => Store(ref _begunRun, value); }

    /// <summary>It is open, and its feature knows.</summary>
    public bool isRunning => _state == 1 && _begunRun == _uniqueId;

    /// <summary>The run was opened by the player reaching the event's level.</summary>
    public bool isForNewer { get => _isForNewer; set => Store(ref _isForNewer, value); }

    /// <summary>Server time in Unix seconds at which a newcomer's run began; -1 for a run by the calendar.</summary>
    public int StartTime { get => _startTime; set => Store(ref _startTime, value); }
}
