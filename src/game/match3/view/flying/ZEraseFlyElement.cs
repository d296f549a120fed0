namespace ZMatch3;

/// <summary>A copy of a piece that flies to a counter: it rises and sways above its shadow while its node is moved.</summary>
public sealed class ZEraseFlyElement : Component
{
    private const int ORDER = 1000;

    // So long a towel stays among the others on its cake.
    private const float TOWEL_TIME = 0.15f;

    // Later copies lie over earlier ones.
    private static readonly PerRun<int> staticOrder = new(static () => 0);

    [Authored] public Node? mainRoot { get; set; }
    [Authored] public Node? shadowRoot { get; set; }
    [Authored] public SpriteView mainIcon { get; set; } = null!;
    [Authored] public SpriteView shadowIcon { get; set; } = null!;

    /// <summary>A new level counts from the start.</summary>
    public static void ResetOrder() => staticOrder.Value = 0;

    /// <summary>What is seen of a piece on its way: of a container what it held, of a towel its colour.</summary>
    internal static Sprite? PictureOf(ZEraseElement e) => e.name == ZElementName.TOWEL
        ? ZEraseManager.Instance.GetElementSprite(e.resource + (RainBowColor)(1 << e.GetCommonValue(ZEraseElement.CommonIntKey.COLOR)))
        : e.group switch
        {
            ZElementGroup.STATUE => ZEraseManager.Instance.GetElementSprite("STATUE_DIAMOND"),
            ZElementGroup.JEWELRY_BOX => ZEraseManager.Instance.GetElementSprite("JEWELRY"),
            _ => ZEraseManager.Instance.GetElementResource(e.name),
        };

    public void SetElement(ZEraseElement e)
    {
        if (e.name == ZElementName.TOWEL)
        {
            var color = e.GetCommonValue(ZEraseElement.CommonIntKey.COLOR);
            SetPicture(PictureOf(e));
            SetSortingOrder(ZEraseDefine.ORDER_LAYER_ELEMENT, ZEraseDefine.ElementLayerToOrder(ZElementLayer.OBJECT, false) + TowelOrder(color));
            this.Delay(TOWEL_TIME, () => SetSortingOrder(ZEraseDefine.ORDER_LAYER_GAMEUI, ORDER));
        }
        else
        {
            SetPicture(PictureOf(e));
            SetSortingOrder(ZEraseDefine.ORDER_LAYER_GAMEUI, ORDER);
        }
        CommonUtils.Normalize(mainIcon.Node);
        CommonUtils.Normalize(shadowIcon.Node);
        InitRoot();
    }

    public void SetElement(Sprite? sprite)
    {
        InitRoot();
        SetPicture(sprite);
        SetSortingOrder(ZEraseDefine.ORDER_LAYER_GAMEUI, ORDER);
    }

    /// <summary>Shows the item that the piece carried.</summary>
    public void SetSubscriptElement(ZEraseElement e) =>
        SetElement(ZResourceManager.Instance.CreateSync<Sprite>(ZEraseManager.Instance.GetSubscriptElementIcon()));

    public void SetSortingOrder(string layer, int order)
    {
        mainIcon.SortingLayer = shadowIcon.SortingLayer = layer;
        mainIcon.SortingOrder = order + staticOrder.Value++;
        shadowIcon.SortingOrder = order - 1;
    }

    public void InitRoot()
    {
        if (mainRoot is not null)
            CommonUtils.Normalize(mainRoot);
        if (shadowRoot is not null)
            CommonUtils.Normalize(shadowRoot);
    }

    /// <summary>The way to a counter: up with a sway, larger in the middle, level again at the end.</summary>
    public void TargetFlyUpWithDuration(float duration, float height, ZEraseMapBoard mapBoard, bool rotate)
    {
        shadowRoot?.DOLocalMove(Vector2.Zero, duration);
        mainRoot?.DOLocalMove(Vector2.Zero, duration);
        var curve = ZEraseConfig.segConfig.flyTargetHeightCurve;
        Tween.Run(0f, 1f, duration, t =>
        {
            var h = (curve?.At(t) ?? 4 * t * (1 - t)) * height;
            Lift(h, 1 + h / 256, 1 - h / 750);
            if (!rotate)
                return;
            var angle = t < 0.33f ? float.Lerp(6, 10, t / 0.33f) : t < 0.8f ? float.Lerp(10, -6, (t - 0.33f) / 0.47f) : float.Lerp(-6, 0, (t - 0.8f) / 0.2f);
            if (mainRoot is not null)
                mainRoot.LocalAngle = angle;
            if (shadowRoot is not null)
                shadowRoot.LocalAngle = angle;
        }).On(mainIcon.Node);
    }

    /// <summary>A plain arc.</summary>
    public void FlyUpWithDuration(float duration, float height, ZEraseMapBoard mapBoard) =>
        Tween.Run(0f, 1f, duration, t =>
        {
            var h = 4 * height * t * (1 - t);
            Lift(h, 1 + h / 1000, 1 - h / 1500);
        }).On(mainIcon.Node);

    private void Lift(float height, float size, float shadowSize)
    {
        mainIcon.Node.LocalScale = new(size, size, 0);
        mainIcon.Node.LocalPosition = new(0, height, 0);
        shadowIcon.Node.LocalScale = new(shadowSize, shadowSize, 0);
    }

    private void SetPicture(Sprite? sprite) => mainIcon.Sprite = shadowIcon.Sprite = sprite;

    private static int TowelOrder(int color)
    {
        var orders = ZEraseDefine.GetTowelColors();
        return orders[Math.Clamp(color, 1, orders.Length) - 1];
    }

    // Its time may be over in the middle of a motion.
    protected override void OnDisable()
    {
        Tween.KillTarget(mainIcon.Node);
        if (mainRoot is not null)
            Tween.KillTarget(mainRoot);
        if (shadowRoot is not null)
            Tween.KillTarget(shadowRoot);
    }
}
