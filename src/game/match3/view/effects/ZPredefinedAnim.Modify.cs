namespace ZMatch3;

// Elements that turn into others in place: the old view goes, the new one comes.
public sealed partial class ZPredefinedAnim
{
    // A layer's change always takes so long, whatever delay is asked for.
    private const float LAYER_TIME = 0.3f;

    /// <summary>The top element of a cell and everything below it but the sand play a clip; answers the length of the last.</summary>
    public float PlayAnimToAllUnderLayer(ZEraseElement top, string animName)
    {
        var length = top.elementView?.PlayAnimation(animName, 0) ?? 0;
        for (var layer = top.layer + 1; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (_eraseMap?.GetElement(top.coordinate, layer, ZCellShape.CENTER)?.elementView is { } view)
                length = view.PlayAnimation(animName, 0);
        }
        return length;
    }

    // The clips of the element settings.
    private float PlayElementAnim(ZEraseElement element, string animName, bool pass) =>
        pass ? PlayAnimToAllUnderLayer(element, animName) : element.elementView?.PlayAnimation(animName, 0) ?? 0;

    // The new element's view in place of the old one's.
    private ZEraseElementView? ReplaceView(ZEraseElement oldElement, ZEraseElement newElement)
    {
        ReleaseElementView(oldElement);
        return CreateElementView(newElement);
    }

    /// <summary>By the settings of the old kind; what a change shows unless the rules ask for something else.</summary>
    public IEraseAnim[]? ModifyWithCfg(ZEraseElement oldElement, ZEraseElement newElement, float delay) => _isEmptyAnim
        ? null
        : Anims(ModifyElementTween(oldElement, newElement, delay, ZEraseConfig.elementConfig.GetConfig(oldElement.name)));

    public Sequence ModifyElementTween(ZEraseElement oldElement, ZEraseElement newElement, float logicDelay, ZElementCfgItem oldElementCfg) =>
        Steps().Wait(logicDelay).Call(() =>
        {
            FxWithDuration(oldElementCfg.erase_fx, newElement.coordinate, 2);
            PlayAudio(oldElementCfg.erase_sound);
        }).Wait(oldElementCfg.erase_delay).Call(() =>
        {
            ReplaceView(oldElement, newElement);
            if (oldElementCfg.erase_anim.Length > 0)
                PlayElementAnim(newElement, oldElementCfg.erase_anim, oldElementCfg.anim_pass);
        });

    /// <summary>Planks splinter in their colour.</summary>
    public IEraseAnim[]? ModifyColorBox(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        int.TryParse(oldElement.param, out var color);
        var config = ZEraseConfig.elementConfig.GetConfig(oldElement.name).Copy();
        config.erase_fx = WoodFx(oldElement.level, color);
        return Anims(ModifyElementTween(oldElement, newElement, delay, config));
    }

    public IEraseAnim[]? ModifyRopeHead(ZEraseElement oldElement, ZEraseElement newElement, float delay) =>
        ModifyWithFx(oldElement, newElement, WoodFx(oldElement.level, (oldElement as ZEraseRopeElement)?.ropeColor ?? 0), delay, "m_wood");

    private static string WoodFx(int level, int color) => $"fx_wood_{level}_{ZEraseDefine.GetColorDesc(color)}";

    /// <summary>A layer goes with a squash and an effect. The delay changes nothing.</summary>
    public IEraseAnim[]? ModifyWithFx(ZEraseElement oldElement, ZEraseElement newElement, string fxName, float delay, string soundName)
    {
        if (_isEmptyAnim)
            return null;
        return [.. DecreaseLayerModify(oldElement, newElement, LAYER_TIME)!, Anim(Steps(() =>
        {
            PlayAudio(soundName);
            FxWithDuration(fxName, oldElement.coordinate, 2, LAYER_TIME * 0.25f);
        }))];
    }

    /// <param name="delay">The time of the whole squash.</param>
    public IEraseAnim[]? DecreaseLayerModify(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        var (small, large) = (new Vector3(0.78f), new Vector3(1.08f));
        ZEraseElementView? view = null;
        return Anims(Steps(() => oldElement.elementView?.Grow(small, delay * 0.25f))
            .Wait(delay * 0.25f).Call(() =>
            {
                view = ReplaceView(oldElement, newElement);
                if (view is null)
                    return;
                view.Node.LocalScale = small;
                view.Grow(large, delay * 0.5f);
            })
            .Wait(delay * 0.5f).Call(() =>
            {
                if (view is not null && newElement.elementView == view)
                    view.Grow(Vector3.One, delay * 0.25f);
            }));
    }

    /// <summary>A special piece pops up where a plain one was.</summary>
    public IEraseAnim[]? ModifyBooster(ZEraseElement oldElement, ZEraseElement newElement, float delay) => _isEmptyAnim ? null
        : Anims(Steps().Wait(delay).Call(() =>
        {
            PlayAudio("m3_booster_replace");
            if (ReplaceView(oldElement, newElement) is { } view)
            {
                view.Node.LocalScale = Vector3.Zero;
                view.Grow(Vector3.One, 0.4f).Eased(Ease.OutBack(3));
            }
            FxWithDuration("fx_tihuan_baozha", oldElement.coordinate, 2);
        }));

    /// <summary>Something has landed on a piece and takes its place.</summary>
    public IEraseAnim[]? ModifyDirectly(ZEraseElement oldElement, ZEraseElement newElement, float delay) => _isEmptyAnim ? null
        : Anims(Steps().Wait(delay).Call(() => ReplaceView(oldElement, newElement)));
}
