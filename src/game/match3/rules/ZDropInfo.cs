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
    }

    // One leg is the rule: pieces are moved on when the last one is done, and boards without a view clear each at once.
    private Move? _current;
    private Queue<Move>? _later;

    // The record of the last leg is used again.
    private Move? _spare;

    /// <summary>Where the view is, in board units.</summary>
    public Vector2 position { get; set; }

    /// <summary>Of the view, in board units a second.</summary>
    public float fallingSpeed { get; set; }

    public bool hasMove => _current != null;

    public bool isGen => _current is { dropType: ZEraseDropType.GENERATE };

    /// <summary>The first leg; valid until it is finished.</summary>
    public Move? currentMove => _current;

    public void AddDrop(ZCoordinate from, ZCoordinate to, int state, ZEraseDropType dropType)
    {
        Move move = _spare ?? new Move();
        _spare = null;
        move.dropType = dropType;
        move.from = from;
        move.to = to;
        move.state = state;
        move.triggered = false;
        if (_current == null) _current = move;
        else (_later ??= new Queue<Move>()).Enqueue(move);
    }

    public void finishCurrentMove()
    {
        _spare = _current ?? _spare;
        _current = null;
        _later?.TryDequeue(out _current);
    }

    public void Clear()
    {
        _later?.Clear();
        finishCurrentMove();
    }
}
