namespace ZMatch3;

public enum ZEraseDropType
{
    /// <summary>A fall inside the board.</summary>
    NORMAL = 0,

    /// <summary>A new piece entering above its cell.</summary>
    GENERATE = 1,

    /// <summary>A fall across a gap of the board.</summary>
    AIR = 2,

    /// <summary>A jump through a worm hole.</summary>
    TRANS = 3,
}

/// <summary>
/// The way that a piece's view has still to fall. The board queues a leg for every cell that the piece moves;
/// the falling of views plays them and takes them off. While a leg is queued the chain does not end.
/// </summary>
public sealed class ZDropInfo
{
    public sealed class Move
    {
        public ZEraseDropType dropType;
        public ZCoordinate from;
        public ZCoordinate to;

        /// <summary>AIR and TRANS: 1 leaving, 2 entering. GENERATE: 1 for a piece of a special creator. Else 0.</summary>
        public int state;

        /// <summary>The view has started this leg.</summary>
        public bool triggered;

        internal Move? next;
    }

    // The records of finished legs are used again: pieces come and go by the hundred.
    private static Stack<Move> spare => ZRulesPerThread.Current.spareLegs;

    private Move? _current, _last;

    /// <summary>Where the view is, in board units.</summary>
    public Vector2 position { get; set; }

    /// <summary>Of the view, in board units a second.</summary>
    public float fallingSpeed { get; set; }

    public bool hasMove => _current is not null;

    public bool isGen => _current is { dropType: ZEraseDropType.GENERATE };

    /// <summary>The first leg; valid until it is finished.</summary>
    public Move? currentMove => _current;

    public void AddDrop(ZCoordinate from, ZCoordinate to, int state, ZEraseDropType dropType)
    {
        var move = spare.TryPop(out var done) ? done : new Move();
        move.dropType = dropType;
        move.from = from;
        move.to = to;
        move.state = state;
        move.triggered = false;
        if (_current is null)
            _current = move;
        else
            _last!.next = move;
        _last = move;
    }

    public void finishCurrentMove()
    {
        if (_current is not { } done)
            return;
        _current = done.next;
        done.next = null;
        spare.Push(done);
    }

    public void Clear()
    {
        while (_current is not null)
            finishCurrentMove();
    }
}
