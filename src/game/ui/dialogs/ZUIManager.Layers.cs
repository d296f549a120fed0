namespace Orvane;

// Where dialogs lie on the canvas, and what lies between them.
public sealed partial class ZUIManager
{
    public enum DialogParentType
    {
        ROOT = 0,
        CONTENT = 1,
        TOP = 2,
    }

    public enum UIResolutionType
    {
        DEFAULT = 0,
        SQUARE = 1,
    }

    /// <summary>Templates of their own for screens of some shape: those whose name ends in the suffix.</summary>
    public sealed class UIResolution
    {
        public string name { get; set; } = "";
        public UIResolutionType type { get; set; }
        public float minAspectRatio { get; set; }
        public float maxAspectRatio { get; set; }
        public string suffix { get; set; } = "";
    }

    private const float ShownAlpha = 120f / 255;
    private const float ScreenWidth = 1920, ScreenHeight = 1080;

    // Its second press comes sooner.
    private const float DoubleClick = 0.4f;

    private UIResolution? _currentUIResolution;
    private ZIntroDialog? _introDialog;
    private Image? _maskLayerImage;
    private Tween? _maskFade;

    /// <summary>Parent of the ordinary dialogs, of the mask and of the blocker.</summary>
    [Authored] public Node? contentTrans { get; set; }
    /// <summary>Parent of top dialogs and of all that lies over the dialogs.</summary>
    [Authored] public Node? topUITrans { get; set; }
    /// <summary>Dims what lies below the top dialog.</summary>
    [Authored] public SceneObject? maskLayer { get; set; }
    /// <summary>Catches all touches while a dialog closes or <see cref="HoldInput"/> wants it.</summary>
    [Authored] public SceneObject? transMaskLayer { get; set; }
    [Authored] public UIResolution[] uiResolutions { get; set; } = [];

    /// <summary>The part of the canvas that no bezel hides.</summary>
    public Rect safeArea { get; private set; }

    protected override void OnCreate()
    {
        maskLayer ??= new SceneObject("mask", Object, rect: true);
        transMaskLayer ??= new SceneObject("blocker", Object, rect: true);
        contentTrans ??= maskLayer.Node.Parent!;
        topUITrans ??= maskLayer.Node.Parent!;
        maskLayer.Active = false;
        transMaskLayer.Active = false;
        for (var i = contentTrans.Children.Count - 1; i >= 0; i--)
        {
            var child = contentTrans.Children[i].Object;
            if (child != maskLayer && child != transMaskLayer)
                child.Destroy();
        }
        const float aspect = ScreenWidth / ScreenHeight;
        _currentUIResolution = Array.Find(uiResolutions, one => one.minAspectRatio <= aspect && aspect <= one.maxAspectRatio);
        Log.Info("[UIManager] use resolution " + (_currentUIResolution?.type ?? UIResolutionType.DEFAULT));
    }

    protected override void OnStart()
    {
        if (contentTrans!.Parent is not RectNode canvas)
            return;
        var area = ZPlatformUtils.Instance.GetSafeArea();
        var size = canvas.Size;
        var scale = new Vector2(size.X / ScreenWidth, size.Y / ScreenHeight);
        safeArea = new Rect(area.X * scale.X, area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
        var top = size.Y - safeArea.Y - safeArea.Height;
        var inner = new Vector2(safeArea.Width, safeArea.Height);
        (contentTrans as RectNode)?.Inset(new Vector2(safeArea.X, top), inner);
        (topUITrans as RectNode)?.Inset(new Vector2(safeArea.X, top), inner);
        // Both masks cover the whole canvas, though their parent is smaller.
        var corner = new Vector2(-1 - safeArea.X, -1 - top);
        (maskLayer!.Node as RectNode)?.Inset(corner, size + new Vector2(2));
        (transMaskLayer!.Node as RectNode)?.Inset(corner, size + new Vector2(2));
    }

    /// <summary>A copy of a template on the layer that it belongs to, and which variant of it was found.</summary>
    public T? LoadPrefab<T>(string name, DialogParentType ptype, bool isTop, out UIResolutionType resolutionType) where T : class
    {
        resolutionType = UIResolutionType.DEFAULT;
        Template? template = null;
        if (_currentUIResolution is { suffix.Length: > 0 } variant && (template = Assets.Load<Template>(name + variant.suffix)) is not null)
            resolutionType = variant.type;
        template ??= Assets.Load<Template>(name);
        if (template is null)
            return null;
        if (isTop || template.Get<ZGameDialogBase>() is { isTopUI: true })
            ptype = DialogParentType.TOP;
        var copy = template.Copy((ptype == DialogParentType.CONTENT ? contentTrans : topUITrans)!.Object);
        return typeof(T) == typeof(SceneObject) ? (T)(object)copy : copy.Get<T>();
    }

    /// <summary>Makes a dialog without opening it.</summary>
    public ZGameDialogBase? LoadDialog(string name, bool isTop)
    {
        var dialog = LoadPrefab<ZGameDialogBase>("Dialogs/" + name, DialogParentType.CONTENT, isTop, out var variant);
        if (dialog is null)
        {
            Log.Warning($"Dialog load {name} failed");
            return null;
        }
        dialog.dialogManager = this;
        dialog.dialogName = name;
        dialog.resolutionType = variant;
        return dialog;
    }

    /// <summary>Puts a copy of a template over all dialogs; it is none of them.</summary>
    public SceneObject? LoadPrefabToFront(string name)
    {
        var copy = LoadPrefab<SceneObject>(name, DialogParentType.TOP, true, out _);
        if (copy is null)
            Log.Warning($"Dialog load {name} failed");
        return copy;
    }

    /// <summary>The tutorial's dialog, in front of everything.</summary>
    public ZIntroDialog? CreateIntroDialog()
    {
        if (_introDialog.Exists())
            return _introDialog;
        if (LoadPrefabToFront("Prefabs/Intro/Intro_Dialog") is not { } copy)
            return null;
        copy.Node.SetParent(Node);
        return _introDialog = copy.Get<ZIntroDialog>();
    }

    /// <summary>Puts dialogs, mask and blocker in order: the mask under the highest dialog that wants one.</summary>
    public void ResetOrder()
    {
        var mask = maskLayer!;
        if (_dialogs.Count < 2)
        {
            mask.Active = false;
            return;
        }
        var m = _dialogs.FindLastIndex(dialog => !dialog.isIgnoreMask);
        var p = Math.Max(m, 0);
        for (var i = 0; i < p; i++)
            _dialogs[i].Node.Index = i;
        mask.Active = m > 0;
        mask.Node.Index = p;
        for (var i = p; i < _dialogs.Count; i++)
            _dialogs[i].Node.Index = i + 1;
        // A closing dialog is off the stack but still there: nothing of it may answer a touch again.
        transMaskLayer!.Node.Index = _holds > 0 ? int.MaxValue : _dialogs.Count + 1;
    }

    public Image? GetMaskLayerImage() => _maskLayerImage ??= maskLayer!.Get<Image>();

    /// <summary>A pop-up lies above: other pop-ups fade out below it, and the edges of home slide away.</summary>
    public bool IsCovered(ZGameDialogBase dialog) => _dialogs.FindLastIndex(IsPanel) > _dialogs.IndexOf(dialog);

    /// <summary>A panel that another one covers would stick out behind it.</summary>
    private void ShowTopPopup()
    {
        foreach (var dialog in _dialogs)
        {
            if (IsPanel(dialog))
                dialog.SetCovered(IsCovered(dialog));
        }
    }

    private static bool IsPanel(ZGameDialogBase dialog) => dialog is { dialogType: DialogTypes.Popup, isFullScreen: false };

    /// <summary>
    /// No touch and no key gets through for a moment: whoever still clicks in a hurry mustn't answer what he hasn't seen.
    /// </summary>
    public void HoldInput(float seconds = DoubleClick)
    {
        BlockInput();
        this.Delay(seconds, ReleaseInput);
    }

    private void BlockInput()
    {
        _holds++;
        transMaskLayer!.Active = true;
        transMaskLayer.Node.Index = int.MaxValue;
    }

    private void ReleaseInput()
    {
        if (--_holds == 0)
            transMaskLayer!.Active = false;
    }

    /// <summary>Lets the mask go with the dialog above it.</summary>
    public void FadeMaskOut(float seconds) => FadeMask(ShownAlpha, 0, seconds);

    /// <summary>One fade at a time, the newest; whatever happens the mask ends as it is shown.</summary>
    private void FadeMask(float from, float to, float seconds)
    {
        if (GetMaskLayerImage() is not { } image)
            return;
        _maskFade?.Kill();
        SetAlpha(image, from);
        _maskFade = Tween.Run(from, to, seconds, alpha => SetAlpha(image, alpha))
            .On(image).Named("screen_fade_tween").OnDone(() => SetAlpha(image, ShownAlpha));
    }

    private static void SetAlpha(Image image, float alpha) => image.Color = image.Color with { A = alpha };
}
