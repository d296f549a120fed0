namespace ZMatch3;

// What a swap would bring, found without making it: looking for a move asks for hundreds of them.
public static partial class ZPatternUtil
{
    /// <summary>One of the two pieces would stand in a line of three or a square once they have changed places.</summary>
    public static bool MakesEasyPattern(ZEraseMap map, ZCoordinate a, ZCoordinate b)
    {
        var p = PieceToMatch(map, a);
        var q = PieceToMatch(map, b);
        return (p is not null && StandsIn(map, p, b, a, q)) || (q is not null && StandsIn(map, q, a, b, p));
    }

    // Pieces that can be swapped are never frozen, nor is the cell where they go.
    private static ZEraseElement? PieceToMatch(ZEraseMap map, ZCoordinate co) =>
        map.GetPiece(co) is { canMatch: true } e ? e : null;

    private static bool StandsIn(ZEraseMap map, ZEraseElement piece, ZCoordinate at, ZCoordinate left, ZEraseElement? partner)
    {
        var look = new Look(map, piece, left, partner);
        bool west = look.IsAt(at.x - 1, at.y), east = look.IsAt(at.x + 1, at.y);
        if ((west && (east || look.IsAt(at.x - 2, at.y))) || (east && look.IsAt(at.x + 2, at.y)))
            return true;
        bool south = look.IsAt(at.x, at.y - 1), north = look.IsAt(at.x, at.y + 1);
        if ((south && (north || look.IsAt(at.x, at.y - 2))) || (north && look.IsAt(at.x, at.y + 2)))
            return true;
        return (west && south && look.IsAt(at.x - 1, at.y - 1)) || (west && north && look.IsAt(at.x - 1, at.y + 1))
            || (east && south && look.IsAt(at.x + 1, at.y - 1)) || (east && north && look.IsAt(at.x + 1, at.y + 1));
    }

    /// <summary>Pieces that match the moved one; the cell that it left holds its partner.</summary>
    private readonly ref struct Look(ZEraseMap map, ZEraseElement piece, ZCoordinate left, ZEraseElement? partner)
    {
        private readonly ZElementGroup _group = piece.group;
        private readonly int _color = piece.color;

        public bool IsAt(int x, int y)
        {
            var other = x == left.x && y == left.y ? partner
                : map.GetCell(x, y) is { isFrozen: false } cell ? cell.piece : null;
            return other is not null && other.color == _color && other.group == _group && other.canMatch;
        }
    }
}
