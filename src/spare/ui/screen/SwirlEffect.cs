namespace Orvane;

/// <summary>A change of scene that turns a picture of the old one into a swirl and lets it fade.</summary>
public sealed class SwirlEffect : Component
{
    private double _beginTime;
    private bool _start;
    private Material? _swirlMaterial;
    private Texture? _picture;

    public static SwirlEffect? Instance { get; private set; }

    /// <summary>Covers the screen; its material has the effect "swirl".</summary>
    [Authored] public Image bg { get; set; } = null!;
    [Authored] public Curve radiusCurve { get; set; } = null!;
    [Authored] public Curve angleCurve { get; set; } = null!;

    /// <summary>The first callback comes while the swirl covers the screen, the second when it has gone.</summary>
    public void BeginSwirl(Action? swirlIn, Action? swirlOut)
    {
        _picture = CaptureCamera();
        _swirlMaterial = bg.Material;
        bg.Sprite = new Sprite(_picture, new Rect(0, 0, _picture.Width, _picture.Height), new Vector2(0.5f), 1);
        Object.Active = true;
        _start = true;
        _beginTime = Clock.Time;
        this.Delay(0.7f, swirlIn);
        this.Delay(1.5f, () => bg.FadeTo(0, 0.5f).OnDone(() =>
        {
            swirlOut?.Invoke();
            Object.Active = false;
            _start = false;
            bg.Sprite = null;
            _picture?.Dispose();
            _swirlMaterial?.Set("_Angle", 0);
            _swirlMaterial?.Set("_Radius", 0);
            bg.Color = new Color(1, 1, 1);
        }));
    }

    public Texture CaptureCamera() => ZUICamera.Instance.UICamera!.Draw(1920, 1080);

    protected override void OnCreate()
    {
        Instance = this;
        Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (!_start)
            return;
        var t = (float)(Clock.Time - _beginTime);
        _swirlMaterial?.Set("_Angle", angleCurve.At(t));
        _swirlMaterial?.Set("_Radius", radiusCurve.At(t));
    }
}
