namespace ZMatch3;

// Pictures, clips and the glow.
public partial class ZEraseElementView
{
    /// <summary>The clips that any view of the board may play.</summary>
    internal const string ANIMATION_PATH = "Match3/Animations/";
    private const string OUTLINE = "outLine";

    private int _playingAnimPriority = -1;
    private SceneObject? _outLine;
    private SpriteView? _outLineRender;

    /// <summary>The order of the element's layer in the board's pictures.</summary>
    protected static int OrderOf(ZEraseElement element) => ZEraseDefine.ElementLayerToOrder(element.layer, false);

    /// <summary>Shows the picture that the element's table row names; hides the renderer if there is none.</summary>
    public void SetElementImg(ZEraseElement element, SpriteView? sprite)
    {
        if (sprite is null)
            return;
        sprite.SortingOrder = OrderOf(element);
        var picture = ZEraseManager.Instance.GetElementResource(element.name);
        if (picture is not null)
            sprite.Sprite = picture;
        sprite.Enabled = picture is not null;
    }

    /// <summary>Shows the item that a normal piece carries; hides the renderer on anything else.</summary>
    public void SetSubscriptImg(ZEraseElement element, SpriteView? sprite)
    {
        if (sprite is null)
            return;
        var picture = ZEraseDefine.IsNormalElement(element.name)
            ? ZResourceManager.Instance.CreateSync<Sprite>(ZEraseManager.Instance.GetSubscriptElementIcon())
            : null;
        sprite.SortingOrder = ZEraseDefine.ElementLayerToOrder(element.layer - 1, false);
        sprite.Sprite = picture;
        sprite.Enabled = picture is not null;
    }

    /// <summary>
    /// Plays a clip of the view or of the board, unless one of higher priority plays. Answers its length, 0 when it did
    /// not begin; the callback comes in any case.
    /// </summary>
    public float PlayAnimation(string animationName, int priority, Action? callback = null)
    {
        var player = Object.Get<ClipPlayer>() ?? Object.Add<ClipPlayer>();
        var isPlaying = player.IsPlaying;
        if (isPlaying && priority < _playingAnimPriority)
        {
            Log.Info("Play element anim occurred higher priority anim playing!");
            callback?.Invoke();
            return 0;
        }
        if ((player.Get(animationName) ?? Assets.Load<Clip>(ANIMATION_PATH + animationName)) is not { } clip)
        {
            callback?.Invoke();
            return 0;
        }
        if (isPlaying)
        {
            player.Stop();
            Reset();
        }
        player.Add(clip, animationName);
        player.Play(animationName);
        _playingAnimPriority = priority;
        this.Delay(clip.Length, callback);
        return clip.Length;
    }

    /// <summary>Lets particles of the template burst. They lie on an object that is switched off until then.</summary>
    protected static void PlayParticles(ParticleView particles)
    {
        particles.Object.Active = false;
        particles.Object.Active = true;
    }

    /// <summary>Lets the piece glow; answers the glow's renderer.</summary>
    public SpriteView? ShowOutLine()
    {
        if (_outLine.Exists())
            return _outLineRender;
        _outLine = ZEraseElementPool.Instance.GetFx(OUTLINE, GetOutLineParent() ?? root);
        CommonUtils.Normalize(_outLine.Node);
        _outLineRender = _outLine.Get<SpriteView>();
        if (_outLineRender is null)
            return null;
        var kind = element.name.ToString();
        _outLineRender.Sprite = Assets.Load<Sprite>(ZEraseDefine.FX_SpritePath + kind);
        _outLineRender.Material = Assets.Load<Material>(ZEraseDefine.FX_MaterialPath + "glow_" + kind.ToLowerInvariant());
        _outLineRender.Color = new Color(1, 1, 1);
        _outLineRender.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        FixOutLineOrder(0);
        return _outLineRender;
    }

    public void HideOutLine()
    {
        if (_outLine is not null)
            ZEraseElementPool.Instance.PutFx(OUTLINE, _outLine);
        _outLine = null;
        _outLineRender = null;
    }

    /// <summary>0 or less: just below the piece.</summary>
    public void FixOutLineOrder(int order)
    {
        if (_outLineRender is not null)
            _outLineRender.SortingOrder = order > 0 ? order : OrderOf(element) - 1;
    }

    /// <summary>Lifts the piece over the interface, slightly transparent.</summary>
    public void SetToSpecialElement()
    {
        foreach (var sprite in Object.Below<SpriteView>())
        {
            sprite.SortingLayer = ZEraseDefine.ORDER_LAYER_GAMEUI;
            sprite.Color = new(1, 1, 1, 0.8f);
        }
    }
}
