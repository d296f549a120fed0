namespace ZMatch3;

/// <summary>The shape of a match. A lower value is the stronger one where one must be chosen.</summary>
public enum PatternName
{
    NONE,
    FIVE_ONE_LINE,
    FOUR_ONE_LINE_H,
    FOUR_ONE_LINE_V,
    L_STYLE,
    T_STYLE,
    CROSS_STYLE,
    SQUARE,
    THREE,
    COUNT,
}
