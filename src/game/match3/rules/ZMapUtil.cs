namespace ZMatch3;

/// <summary>A value for each place of a board. Places off the board answer the value that the grid began with.</summary>
public sealed class ZMapUtil<T>
{
    private readonly T[] _cells;
    private readonly int _width;
    private readonly int _height;
    private readonly T _initValue;

    public ZMapUtil(int w, int h, T initValue)
    {
        _width = w;
        _height = h;
        _initValue = initValue;
        _cells = new T[w * h];
        Clear(initValue);
    }

    public int width => _width;
    public int height => _height;

    public bool IsInMap(int x, int y) => (uint)x < (uint)_width && (uint)y < (uint)_height;

    public T Get(int x, int y) => IsInMap(x, y) ? _cells[x + y * _width] : _initValue;

    public void Set(int x, int y, T v)
    {
        if (IsInMap(x, y))
            _cells[x + y * _width] = v;
    }

    public void Clear(T v) => Array.Fill(_cells, v);
}
