namespace ZMatch3;

/// <summary>
/// Filled cells drawn as one shape: a tile on every corner of the grid shows how the four cells around it meet.
/// </summary>
public sealed class ZEraseGroundMesh : Component
{
    // Which of the four cells round a corner are filled.
    private const int UPPER_RIGHT = 8, UPPER_LEFT = 4, LOWER_RIGHT = 2, LOWER_LEFT = 1;

    private IUVAdapter? _uvAdapter;
    private int _width, _height, _size;
    private Vector2[] _uvBuffer = [];
    private int[] _uvIndex = [];
    private MeshView? _meshRender;

    private MeshView meshRender => _meshRender ??= Object.Get<MeshView>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has no mesh to draw");

    /// <summary>Makes the mesh of a page with no cell filled.</summary>
    /// <param name="width">Cells.</param>
    /// <param name="height">Cells.</param>
    /// <param name="size">Board units of a cell.</param>
    /// <param name="uvAdapter">Where a corner's tile lies in the picture.</param>
    public void InitMap(int width, int height, int size, IUVAdapter uvAdapter)
    {
        _size = size;
        _uvAdapter = uvAdapter;
        _width = width + 1;
        _height = height + 1;
        _uvIndex = new int[_width * _height];
        _uvBuffer = new Vector2[_uvIndex.Length * 4];

        var vertices = new Vector2[_uvBuffer.Length];
        var triangles = new int[_uvIndex.Length * 6];
        for (var q = 0; q < _uvIndex.Length; q++)
        {
            var corner = new Vector2(q % _width - 0.5f, q / _width - 0.5f) * _size;
            var first = q * 4;
            vertices[first] = corner;
            vertices[first + 1] = corner + new Vector2(_size, 0);
            vertices[first + 2] = corner + new Vector2(0, _size);
            vertices[first + 3] = corner + new Vector2(_size);
            ReadOnlySpan<int> order = [0, 2, 3, 0, 3, 1];
            for (var i = 0; i < order.Length; i++)
                triangles[q * 6 + i] = first + order[i];
        }
        meshRender.SetShape(vertices, triangles);
        CleanMesh();
        UpdateMesh();
    }

    /// <summary>Fills a cell of the page or empties it; <see cref="UpdateMesh"/> shows it.</summary>
    public void SetPiece(int x, int y, bool hasPiece)
    {
        SetBit(x, y, UPPER_RIGHT, hasPiece);
        SetBit(x + 1, y, UPPER_LEFT, hasPiece);
        SetBit(x, y + 1, LOWER_RIGHT, hasPiece);
        SetBit(x + 1, y + 1, LOWER_LEFT, hasPiece);
    }

    private void SetBit(int x, int y, int value, bool on)
    {
        if (on)
            AddPiece(x, y, value);
        else
            RemovePiece(x, y, value);
    }

    public void AddPiece(int x, int y, int value) => UpdateUV(x, y, _uvIndex[x + y * _width] | value);

    public void RemovePiece(int x, int y, int value)
    {
        var mask = _uvIndex[x + y * _width];
        if ((mask & value) != 0)
            UpdateUV(x, y, mask - value);
    }

    public void UpdateUV(int x, int y, int v)
    {
        var q = x + y * _width;
        _uvIndex[q] = v;
        for (var id = 0; id < 4; id++)
            _uvBuffer[q * 4 + id] = _uvAdapter!.GetUV(x, y, id, v);
    }

    public void UpdateMesh() => meshRender.SetUv(_uvBuffer);

    public void CleanMesh()
    {
        for (var q = 0; q < _uvIndex.Length; q++)
            UpdateUV(q % _width, q / _width, 0);
    }

    /// <summary>Which cells round a corner are filled, as bits.</summary>
    internal int MaskOf(int x, int y) => _uvIndex[x + y * _width];

    public void SetSorting(string name, int order)
    {
        meshRender.SortingLayer = name;
        meshRender.SortingOrder = order;
    }

    public void SetAlpha(float alpha) => meshRender.Fade = alpha;
}
