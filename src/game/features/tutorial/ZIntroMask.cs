namespace Orvane;

/// <summary>
/// Dims the screen and leaves holes over what the player should see: cells of the board, a control. Touches pass only
/// where it allows them.
/// </summary>
public sealed class ZIntroMask : TouchFilter
{
    private const int MaxHoles = 4;
    private const float Nothing = 0.001f;
    private const float ShownAlpha = 0.5f, HiddenAlpha = 0.01f, FadeSeconds = 0.15f;

    /// <summary>So long after it was hidden nothing of it is seen any more.</summary>
    public const float GoneSeconds = 0.2f;

    private readonly Vector4[] _rectList = new Vector4[MaxHoles + 1];
    private List<Vector4>? _highLightCoordList;
    private List<Rect> _coordRectList = [];
    private RectNode? _maskTransform, _dot;
    private Rect _maskRect;
    private float _canvasCellSize;
    private Rect _followed;
    private Node? _canvas;
    private Image? _image;
    private Material? _material;
    private bool _isVisible = true;

    /// <summary>Catches touches, but for the places below.</summary>
    [Authored] public bool IsBlockTouch { get; set; } = true;

    /// <summary>Touches pass here.</summary>
    public RectNode? TouchableArea { get; set; }

    /// <summary>Without an area they pass in these parts of the canvas.</summary>
    public List<Rect>? TouchableWorldRects { get; set; }

    /// <summary>Frames the highlighted control.</summary>
    [Authored] public RectNode? highlightBorder { get; set; }

    /// <summary>The highlighted cells on the canvas.</summary>
    public List<Rect> coordRectList => _coordRectList;

    /// <summary>How large a cell of the board is on the canvas; 0 until cells were highlighted.</summary>
    public float canvasCellSize => _canvasCellSize;

    /// <summary>The highlighted control. Its hole and frame follow it.</summary>
    public RectNode? MaskTransform
    {
        get => _maskTransform;
        set
        {
            _maskTransform = value;
            _dot = value?.Object.Below<Image>(inactive: true).FirstOrDefault(image => image.Object.Name == "badge")?.Node as RectNode;
            SetHighlightRect(_followed = GetMaskRectUnderCanvas());
        }
    }

    /// <summary>Highlighted parts of the board, in cells: x, y, width, height.</summary>
    public List<Vector4>? highLightCoordList
    {
        get => _highLightCoordList;
        set
        {
            _highLightCoordList = value;
            _coordRectList = GetCoordRects();
            SetMask();
        }
    }

    public void AddHighLightCoord(List<Vector4> coords) => highLightCoordList = [.. _highLightCoordList ?? [], .. coords];

    public void SetHighlightRect(Rect rect)
    {
        _maskRect = rect;
        SetMask();
    }

    /// <summary>Lets a soft light fall on who speaks.</summary>
    public void Light(RectNode? speaker)
    {
        if (_isVisible)
            _material?.Set("_Spotlight", speaker is not null && CommonUtils.GetRelativeBoundRect(_canvas!, speaker) is var place
                ? [new(place.X, place.Y, place.Width, place.Height)] : []);
    }

    /// <summary>Fades in or out, with the holes that it has then. A hidden mask still catches touches.</summary>
    public void SetMaskVisible(bool val)
    {
        if (_image is not { } image || !val && !_isVisible)
            return;
        _isVisible = val;
        SetMask();
        Tween.KillTarget(image);
        // Slowly at first: when a step follows another at once the screen stays dark.
        image.FadeTo(val ? ShownAlpha : HiddenAlpha, FadeSeconds).Eased(val ? Ease.OutQuad : Ease.InQuad).Named("screen_fade_tween");
    }

    public override bool Catches(Vector2 screenPoint)
    {
        if (!IsBlockTouch)
            return false;
        if (TouchableArea is { } area && area.Object.Exists())
            return !area.Contains(screenPoint);
        if (TouchableWorldRects is not { } rects || _canvas is null || Camera.Main is not { } camera)
            return true;
        var point = _canvas.ToLocal(camera.ToWorld(screenPoint));
        foreach (var rect in rects)
        {
            if (point.X >= rect.X && point.Y >= rect.Y && point.X <= rect.X + rect.Width && point.Y <= rect.Y + rect.Height)
                return false;
        }
        return true;
    }

    /// <summary>The highlighted cells on the canvas; none without a board.</summary>
    public List<Rect> GetCoordRects() =>
        _canvas is null || _highLightCoordList is null || !ZEraseManager.Instance.IsInM3()
            ? [] : _highLightCoordList.ConvertAll(GetRectUnderCanvasByCoordinate);

    /// <summary>Fractions of x and y shift the hole by part of a cell.</summary>
    public Rect GetRectUnderCanvasByCoordinate(Vector4 coordArea)
    {
        // Each board has its own scale.
        _canvasCellSize = Coordinate2CanvasPos(new(2, 1)).X - Coordinate2CanvasPos(new(1, 1)).X;
        var (size, cell) = (_canvasCellSize, new Vector2(MathF.Truncate(coordArea.X), MathF.Truncate(coordArea.Y)));
        var centre = Coordinate2CanvasPos(cell);
        return new(centre.X + (coordArea.X - cell.X - 0.5f) * size, centre.Y + (coordArea.Y - cell.Y - 0.5f) * size,
            coordArea.Z * size, coordArea.W * size);
    }

    public Vector3 Coordinate2WorldPos(Vector2 coord) => ZEraseManager.Instance.GetWorldPosByCoordinate(coord);

    /// <summary>The highlighted control on the canvas.</summary>
    public Rect GetMaskRectUnderCanvas() => _canvas is null || _maskTransform is null || !_maskTransform.Object.Exists()
        ? default : CommonUtils.GetRelativeBoundRect(_canvas, _maskTransform);

    /// <summary>Cuts the holes anew: first cells, then the control.</summary>
    public void SetMask()
    {
        if (_material is null || !_isVisible)
            return;
        CutHoles();
        _material.Set("_RectArr", _rectList);
    }

    private void CutHoles()
    {
        Array.Clear(_rectList);
        var count = 0;
        foreach (var rect in _coordRectList)
        {
            if (count == MaxHoles)
                break;
            _rectList[count++] = new(rect.X, rect.Y, rect.Width, rect.Height);
        }
        if (_maskRect.Width <= Nothing || _maskRect.Height <= Nothing)
            return;
        _rectList[count] = new(_maskRect.X, _maskRect.Y, _maskRect.Width, _maskRect.Height);
        if (highlightBorder is null || _maskTransform is null)
            return;
        highlightBorder.Position = _canvas!.ToWorld(new(_maskRect.X + _maskRect.Width / 2, _maskRect.Y + _maskRect.Height / 2, 0));
        highlightBorder.Size = new(_maskRect.Width, _maskRect.Height);
    }

    protected override void OnCreate()
    {
        _canvas = Scene.Find("Canvas")?.Node;
        _image = Object.Get<Image>();
        // The holes are its own; others may use the same material.
        if (_image?.Material is { } material)
            _image.Material = _material = material.Copy();
        _maskRect = GetMaskRectUnderCanvas();
        _coordRectList = GetCoordRects();
        SetMask();
    }

    // Buttons still grow or slide in when their step begins.
    protected override void OnLateFrame()
    {
        if (_maskTransform is not null && GetMaskRectUnderCanvas() is var rect && rect != _followed)
            SetHighlightRect(_followed = rect);
        // The frame would cut the red dot of its control in half, so the dot is shown once more, on the frame.
        if (highlightBorder?.Find("dot") is not RectNode dot)
            return;
        dot.Object.Active = _dot is { Object.ActiveInTree: true };
        if (dot.Object.Active)
            (dot.Position, dot.LocalScale, dot.Size) = (_dot!.Position, _dot.Scale, _dot.Size);
    }

    private Vector3 Coordinate2CanvasPos(Vector2 coord) => _canvas!.ToLocal(Coordinate2WorldPos(coord));
}
