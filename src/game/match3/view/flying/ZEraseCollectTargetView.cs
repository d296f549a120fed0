namespace ZMatch3;

/// <summary>A copy of a piece that plays a clip where it was collected and then dissolves into a trail.</summary>
public sealed class ZEraseCollectTargetView : Component
{
    private const int ORDER = 100;
    private const float DISSOLVE_TIME = 0.15f;

    [Authored] public Node iconRoot { get; set; } = null!;

    /// <summary>Shown while it flies.</summary>
    [Authored] public SceneObject tailRoot { get; set; } = null!;
    [Authored] public SpriteView mainIcon { get; set; } = null!;
    [Authored] public SpriteView shadowIcon { get; set; } = null!;

    /// <summary>0 to 255.</summary>
    [Authored] public float shadowAlpha { get; set; } = 50;

    /// <param name="e">The piece.</param>
    /// <param name="spriteRender">Its picture on the board, whose place it takes; without it the piece's table picture is shown.</param>
    public void Init(ZEraseElement e, SpriteView? spriteRender)
    {
        Reset();
        if (spriteRender is null)
        {
            mainIcon.Sprite = shadowIcon.Sprite = ZEraseFlyElement.PictureOf(e);
            SetSortingOrder(ZEraseDefine.ORDER_LAYER_EFFECT, ORDER);
            return;
        }
        Node.Position = spriteRender.Node.Position;
        Node.Angle = spriteRender.Node.Angle;
        Node.LocalScale = Vector3.One;
        mainIcon.Sprite = shadowIcon.Sprite = spriteRender.Sprite;
        mainIcon.SortingLayer = shadowIcon.SortingLayer = spriteRender.SortingLayer;
        mainIcon.SortingOrder = spriteRender.SortingOrder;
        shadowIcon.SortingOrder = spriteRender.SortingOrder - 1;
    }

    public void Reset()
    {
        StopTweens();
        CommonUtils.Normalize(mainIcon.Node);
        CommonUtils.Normalize(shadowIcon.Node);
        mainIcon.Color = new Color(1, 1, 1);
        shadowIcon.Color = new(0, 0, 0, shadowAlpha / 255);
        tailRoot.Active = false;
        iconRoot.Object.Active = true;
        CommonUtils.Normalize(iconRoot);
    }

    public void SetSortingOrder(string layer, int order)
    {
        mainIcon.SortingLayer = shadowIcon.SortingLayer = layer;
        mainIcon.SortingOrder = order;
        shadowIcon.SortingOrder = order - 1;
    }

    /// <summary>For clips: from here on the copy lies over the interface.</summary>
    public void OnChangeLayer() => mainIcon.SortingLayer = shadowIcon.SortingLayer = ZEraseDefine.ORDER_LAYER_GAMEUI;

    /// <summary>Answers the clip's length; without a clip the callback comes at once.</summary>
    public float PlayAnimation(string? name, Action? callback = null)
    {
        if (string.IsNullOrEmpty(name))
        {
            callback?.Invoke();
            return 0;
        }
        var player = Object.Get<ClipPlayer>() ?? Object.Add<ClipPlayer>();
        if ((player.Get(name) ?? Assets.Load<Clip>(ZEraseElementView.ANIMATION_PATH + name)) is not { } clip)
        {
            callback?.Invoke();
            return 0;
        }
        player.Add(clip, name);
        player.Play(name);
        this.Delay(clip.Length, callback);
        return clip.Length;
    }

    public Vector3 GetTargetPosition() => mainIcon.Node.Position;

    /// <summary>The picture shrinks away where it is; from now on moving the node moves the trail.</summary>
    public void StartFly()
    {
        var (main, shadow) = (mainIcon.Node.Position, shadowIcon.Node.Position);
        Node.Position = main;
        mainIcon.Node.Position = main;
        shadowIcon.Node.Position = shadow;
        tailRoot.Active = true;
        iconRoot.ScaleTo(Vector3.Zero, DISSOLVE_TIME);
        mainIcon.FadeTo(0, DISSOLVE_TIME);
        shadowIcon.FadeTo(0, DISSOLVE_TIME);
    }

    protected override void OnDisable() => StopTweens();

    private void StopTweens()
    {
        Tween.KillTarget(iconRoot);
        Tween.KillTarget(mainIcon);
        Tween.KillTarget(shadowIcon);
    }
}
