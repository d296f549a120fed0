using System.Diagnostics.CodeAnalysis;

namespace ZMatch3;

/// <summary>A cell of a board: column x from the left, row y from the bottom. Pieces fall from y + 1 to y.</summary>
[Serializable]
public struct ZCoordinate : IEquatable<ZCoordinate>, IEqualityComparer<ZCoordinate>
{
    public static readonly ZCoordinate zero = new(0, 0);

    /// <summary>The answer "no cell" of every lookup.</summary>
    public static readonly ZCoordinate invalid = new(-1, -1);

    public int x;
    public int y;

    public ZCoordinate(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public static ZCoordinate operator +(ZCoordinate a, ZDirection direction) => direction switch
    {
        ZDirection.LEFT => new(a.x - 1, a.y),
        ZDirection.RIGHT => new(a.x + 1, a.y),
        ZDirection.TOP => new(a.x, a.y + 1),
        ZDirection.BOTTOM => new(a.x, a.y - 1),
        ZDirection.LEFT_TOP => new(a.x - 1, a.y + 1),
        ZDirection.RIGHT_TOP => new(a.x + 1, a.y + 1),
        ZDirection.LEFT_BOTTOM => new(a.x - 1, a.y - 1),
        ZDirection.RIGHT_BOTTOM => new(a.x + 1, a.y - 1),
        _ => a,
    };

    public static ZCoordinate operator +(ZCoordinate a, ZCoordinate b) => new(a.x + b.x, a.y + b.y);
    public static ZCoordinate operator -(ZCoordinate a, ZCoordinate b) => new(a.x - b.x, a.y - b.y);
    public static ZCoordinate operator *(ZCoordinate a, int s) => new(a.x * s, a.y * s);
    public static bool operator ==(ZCoordinate a, ZCoordinate b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(ZCoordinate a, ZCoordinate b) => !(a == b);

    public readonly bool Equals(ZCoordinate other) => this == other;
    public override readonly bool Equals([NotNullWhen(true)] object? obj) => obj is ZCoordinate other && this == other;
    public override readonly int GetHashCode() => (x << 10) | y;

    public readonly bool Equals(ZCoordinate a, ZCoordinate b) => a == b;
    public readonly int GetHashCode(ZCoordinate a) => a.GetHashCode();

    public override readonly string ToString() => $"<{x},{y}>";

    /// <summary>The centre of the cell in board units.</summary>
    public readonly Vector2 ToMapPosition() => new((x + 0.5f) * ZEraseDefine.CELL_SIZE, (y + 0.5f) * ZEraseDefine.CELL_SIZE);

    public readonly bool IsInBox(int w, int h) => (uint)x < (uint)w && (uint)y < (uint)h;

    /// <summary>The two cells share an edge.</summary>
    public readonly bool IsConnect(ZCoordinate other) => Math.Abs(x - other.x) + Math.Abs(y - other.y) == 1;

    /// <summary>The direction of <paramref name="to"/> seen from <paramref name="from"/>, whatever the distance.</summary>
    public static ZDirection MakeDirection(ZCoordinate from, ZCoordinate to)
    {
        var horizontal = to.x > from.x ? ZDirection.RIGHT : to.x < from.x ? ZDirection.LEFT : ZDirection.NONE;
        var vertical = to.y > from.y ? ZDirection.TOP : to.y < from.y ? ZDirection.BOTTOM : ZDirection.NONE;
        return horizontal | vertical;
    }
}
