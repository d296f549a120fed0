namespace ZMatch3;

/// <summary>Knows where the tile of a corner lies in a ground's picture.</summary>
public interface IUVAdapter
{
    /// <param name="x">Column of the corner.</param>
    /// <param name="y">Row of the corner.</param>
    /// <param name="id">Corner of the tile: 0 lower left, 1 lower right, 2 upper left, 3 upper right.</param>
    /// <param name="index">Which of the four cells round the corner are filled.</param>
    Vector2 GetUV(int x, int y, int id, int index);
}

/// <summary>The chequered floor: two sets of 4 × 4 tiles, one for each parity of the corner.</summary>
public sealed class ZUVGroundAdapter : IUVAdapter
{
    private const float border = 0.005f;

    // A corner without cells shows a bare patch of the picture.
    private static readonly Vector2[] empty = [new(0.05f, 0.05f), new(0.055f, 0.05f), new(0.05f, 0.055f), new(0.055f, 0.055f)];

    public Vector2 GetUV(int x, int y, int id, int index)
    {
        if (index is < 1 or > 15)
            return empty[id];
        var row = index / 4 + ((x + y) % 2 == 0 ? 4 : 0);
        return ZTile.Corner(new(index % 4 * 0.25f, row * 0.125f), new(0.25f, 0.125f), border, id);
    }
}

/// <summary>The ground of elements: 4 × 4 tiles, or 4 × 5 where filled corners vary.</summary>
public sealed class ZUVElementAdapter(bool hasDecoration) : IUVAdapter
{
    private const int FULL = 15;
    private const float border = 0.01f;

    private readonly ZConsistentRandom _rand = new(0);

    public Vector2 GetUV(int x, int y, int id, int index)
    {
        index &= FULL;
        if (index == FULL && hasDecoration)
        {
            // The same corner always looks the same.
            _rand.SetSeed(x + y + 10000);
            index += _rand.Range(0, 4);
        }
        var height = hasDecoration ? 0.2f : 0.25f;
        return ZTile.Corner(new(index % 4 * 0.25f, index / 4 * height), new(0.25f, height), border, id);
    }
}

internal static class ZTile
{
    /// <summary>A corner of a tile, a little inside so that nothing of its neighbours shows.</summary>
    public static Vector2 Corner(Vector2 tile, Vector2 size, float border, int id) => id is < 0 or > 3
        ? new(1, 0)
        : new(tile.X + ((id & 1) == 0 ? border : size.X - border), tile.Y + (id < 2 ? border : size.Y - border));
}
