namespace ZMatch3;

public static partial class ZPatternUtil
{
    /// <summary>A shape, as the offsets of its other pieces from one of them.</summary>
    public sealed class PatternSet(PatternName name, bool fixCenter, bool checkExtension, params ZCoordinate[] template)
    {
        public readonly PatternName name = name;
        public readonly ZCoordinate[] template = template;
        public readonly bool fixCenter = fixCenter;

        /// <summary>Lines of three that run through one of its pieces join the match.</summary>
        public readonly bool checkExtension = checkExtension;
    }

    /// <summary>
    /// Which cells shield a place from an explosion: the rows of <see cref="template"/> are sets of cells that
    /// shield together, as seen from an explosion to the lower left. (0, 0) fills up short rows.
    /// </summary>
    public sealed class ExploreBlockSet(int x, int y, ZCoordinate[,] template)
    {
        /// <summary>Columns apart, and one.</summary>
        public readonly int x = x;

        /// <summary>Rows apart, and one.</summary>
        public readonly int y = y;
        public readonly ZCoordinate[,] template = template;
    }

    private static ZCoordinate C(int x, int y) => new(x, y);

    // In order of priority, which is not the order of the names.
    private static readonly PatternSet[] _patterns =
    [
        new(PatternName.FIVE_ONE_LINE, false, true, C(0, 1), C(0, 2), C(0, 3), C(0, 4)),
        new(PatternName.FIVE_ONE_LINE, false, true, C(1, 0), C(2, 0), C(3, 0), C(4, 0)),
        new(PatternName.L_STYLE, true, true, C(-2, 0), C(-1, 0), C(0, -1), C(0, -2)),
        new(PatternName.L_STYLE, true, true, C(1, 0), C(2, 0), C(0, 1), C(0, 2)),
        new(PatternName.L_STYLE, true, true, C(1, 0), C(2, 0), C(0, -1), C(0, -2)),
        new(PatternName.L_STYLE, true, true, C(-2, 0), C(-1, 0), C(0, 1), C(0, 2)),
        new(PatternName.T_STYLE, true, true, C(-1, 0), C(1, 0), C(0, -1), C(0, -2)),
        new(PatternName.T_STYLE, true, true, C(1, 0), C(2, 0), C(0, 1), C(0, -1)),
        new(PatternName.T_STYLE, true, true, C(0, 1), C(0, 2), C(-1, 0), C(1, 0)),
        new(PatternName.T_STYLE, true, true, C(-2, 0), C(-1, 0), C(0, 1), C(0, -1)),
        new(PatternName.CROSS_STYLE, true, true, C(-1, 0), C(1, 0), C(0, 1), C(0, -1)),
        new(PatternName.FOUR_ONE_LINE_V, false, true, C(0, 1), C(0, 2), C(0, 3)),
        new(PatternName.FOUR_ONE_LINE_H, false, true, C(1, 0), C(2, 0), C(3, 0)),
        new(PatternName.SQUARE, false, true, C(1, 0), C(0, 1), C(1, 1)),
        new(PatternName.THREE, false, false, C(1, 0), C(2, 0)),
        new(PatternName.THREE, false, false, C(0, 1), C(0, 2)),
    ];

    // Every place that a piece can have in a line of three.
    private static readonly PatternSet[] _extensionPatterns =
    [
        new(PatternName.THREE, false, false, C(0, 1), C(0, 2)),
        new(PatternName.THREE, false, false, C(0, -1), C(0, 1)),
        new(PatternName.THREE, false, false, C(0, -1), C(0, -2)),
        new(PatternName.THREE, false, false, C(1, 0), C(2, 0)),
        new(PatternName.THREE, false, false, C(-1, 0), C(1, 0)),
        new(PatternName.THREE, false, false, C(-1, 0), C(-2, 0)),
    ];

    // The same, and every corner of a square.
    private static readonly PatternSet[] _easyPatterns =
    [
        .. _extensionPatterns,
        new(PatternName.SQUARE, false, false, C(1, 0), C(0, 1), C(1, 1)),
        new(PatternName.SQUARE, false, false, C(-1, 0), C(0, 1), C(-1, 1)),
        new(PatternName.SQUARE, false, false, C(0, -1), C(1, -1), C(1, 0)),
        new(PatternName.SQUARE, false, false, C(-1, 0), C(-1, -1), C(0, -1)),
    ];

    private static readonly ExploreBlockSet[] _explorePatterns =
    [
        new(2, 2, new[,] { { C(0, 1), C(1, 0) } }),
        new(2, 3, new[,] { { C(0, 1) }, { C(1, 1) } }),
        new(3, 2, new[,] { { C(1, 0) }, { C(1, 1) } }),
        new(3, 3, new[,] { { C(1, 0), C(0, 1) }, { C(1, 1), C(0, 0) }, { C(2, 1), C(1, 2) } }),
        new(2, 4, new[,] { { C(0, 1), C(0, 0) }, { C(1, 2), C(0, 0) }, { C(1, 1), C(0, 2) } }),
        new(4, 2, new[,] { { C(1, 0), C(0, 0) }, { C(2, 1), C(0, 0) }, { C(1, 1), C(2, 0) } }),
    ];
}
