namespace ZMatch3;

/// <summary>The shape of a match. The lower value is the stronger one where one must be chosen; the lower-case name is the message that it sends.</summary>
public enum PatternName
{
    NONE = 0,
    FIVE_ONE_LINE = 1,
    FOUR_ONE_LINE_H = 2,
    FOUR_ONE_LINE_V = 3,
    L_STYLE = 4,
    T_STYLE = 5,
    CROSS_STYLE = 6,
    SQUARE = 7,
    THREE = 8,
    COUNT,
}

/// <summary>A match found on the board.</summary>
public sealed class ZErasePattern
{
    public PatternName name;

    /// <summary>In the order in which the pieces joined.</summary>
    public ZCoordinate[] elements = [];

    /// <summary>Where a special piece made by the match appears.</summary>
    public ZCoordinate center;
}

/// <summary>A move that can be shown to the player.</summary>
public sealed class HintMove
{
    public PatternName patternName;
    public ZCoordinate from;
    public ZCoordinate to;

    /// <summary>The cells to highlight.</summary>
    public List<ZCoordinate> cos = [];
    public int weight;
}
