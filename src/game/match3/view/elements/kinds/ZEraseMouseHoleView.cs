namespace ZMatch3;

/// <summary>A hole from which a gopher looks out now and then.</summary>
public sealed class ZEraseMouseHoleView : ZEraseElementView
{
    private const string SHOW = "MoleShow2", HIDE = "MoleHide", HIT = "MoleHit";
    private const float TURN_TIME = 0.333f, HIT_TIME = 0.8f, HIT_SOUND_TIME = 0.2f, REFRESH_PAUSE = 0.4f;

    private ZTemplateOrders? _originOrder;
    private bool _isShowing, _isPlayingAnimator;
    private double _endPlayTime;
    private Tween? _mouseAnimationTween;

    /// <summary>On the gopher, which is switched off while it is in.</summary>
    [Authored] public ClipPlayer mouseAnimation { get; set; } = null!;
    [Authored] public SpriteView leftArm { get; set; } = null!;
    [Authored] public SpriteView rightArm { get; set; } = null!;
    [Authored] public SpriteView head { get; set; } = null!;

    /// <summary>The gopher is out, or on its way.</summary>
    public bool isShowing => _isShowing;

    // Until what plays now is over.
    private float RestTime => _isPlayingAnimator ? Math.Max(0, (float)(_endPlayTime - Clock.Time)) : 0;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        FixElementOrder(element);
        _isShowing = false;
        PlayMouseAnimation(HIDE, TURN_TIME, false);
    }

    /// <summary>The hole lies on the floor, the gopher looks out over all pieces, but not through a closed trapdoor.</summary>
    public void FixElementOrder(ZEraseElement element)
    {
        _originOrder ??= new(root.Object.Below<SpriteView>(inactive: true));
        _originOrder.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, ZEraseDefine.ElementLayerToOrder(ZElementLayer.SAND, false));
        leftArm.SortingOrder = rightArm.SortingOrder = head.SortingOrder = ZEraseDefine.ElementLayerToOrder(ZElementLayer.FLAP, false) - 1;
    }

    /// <summary>Shows what the element says, once the gopher is done with what it does.</summary>
    public void SyncState(bool force)
    {
        Tween.KillTarget(Node);
        var hasMole = element is ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE };
        if (hasMole == _isShowing && !force)
            return;
        _isShowing = hasMole;
        new Sequence().Wait(RestTime).Call(() =>
        {
            PlayMouseAnimation(hasMole ? SHOW : HIDE, TURN_TIME, hasMole);
            if (hasMole)
                ZEventManager.Instance.Send(PlayAudio.Create("m3_mouse_lululu"));
        }).On(Node);
    }

    /// <summary>The gopher goes in; where the element has one, it looks out again.</summary>
    public void Refresh()
    {
        Tween.KillTarget(Node);
        new Sequence().Wait(RestTime).Call(() =>
        {
            if (!_isShowing)
                return;
            _isShowing = false;
            PlayMouseAnimation(HIDE, TURN_TIME, false);
        }).Wait(REFRESH_PAUSE).Call(() => SyncState(false)).On(Node);
    }

    /// <summary>The gopher is hit.</summary>
    public void Collect()
    {
        if (!_isShowing)
            return;
        _isShowing = false;
        // It may have been on its way out.
        Tween.KillTarget(Node);
        PlayMouseAnimation(HIT, HIT_TIME, false);
        new Sequence().Wait(HIT_SOUND_TIME).Call(() => ZEventManager.Instance.Send(PlayAudio.Create("m3_mouse_erase"))).On(Node);
    }

    /// <param name="stateName">The gopher's clip.</param>
    /// <param name="time">Its length.</param>
    /// <param name="moleHide">The gopher stays in sight afterwards.</param>
    public void PlayMouseAnimation(string stateName, float time, bool moleHide)
    {
        _mouseAnimationTween?.Kill();
        _isPlayingAnimator = true;
        _endPlayTime = Clock.Time + time;
        mouseAnimation.Object.Active = true;
        mouseAnimation.Play(stateName);
        _mouseAnimationTween = new Sequence().Wait(time).Call(() =>
        {
            mouseAnimation.Object.Active = moleHide;
            _isPlayingAnimator = false;
        });
    }

    // Out of sight it comes to its end at once.
    protected override void OnDisable() => _mouseAnimationTween?.Kill(complete: true);
}
