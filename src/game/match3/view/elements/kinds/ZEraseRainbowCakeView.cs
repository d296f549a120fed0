namespace ZMatch3;

/// <summary>A stand with one towel of each colour that it still needs.</summary>
public sealed class ZEraseRainbowCakeView : ZEraseElementView
{
    private ZTemplateOrders? sortingOrders;
    private Vector3[] places = [];

    /// <summary>Blue, yellow, white, green, red, purple.</summary>
    [Authored] public SpriteView[] colorSprites { get; set; } = [];

    /// <summary>In the same order.</summary>
    [Authored] public ParticleView[] effects { get; set; } = [];

    /// <summary>Its children are the towels, each in its place: the first ones are filled first.</summary>
    [Authored] public Node towelParent { get; set; } = null!;
    [Authored] public ClipPlayer animation { get; set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        sortingOrders = new(Object.Below<SpriteView>());
        places = [.. towelParent.Children.Select(towel => towel.LocalPosition)];
    }

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        sortingOrders!.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
        UpdateColor(true);
    }

    /// <summary>Shows the towels that the element still holds.</summary>
    public void UpdateColor(bool fixTowelPosition)
    {
        var colors = element.GetCommonValue(ZEraseElement.CommonIntKey.COLOR);
        if (colors == 0 && !int.TryParse(element.param, out colors))
            return;
        for (var i = 0; i < colorSprites.Length; i++)
            colorSprites[i].Enabled = (colors & (int)RainBowColor.Blue << i) != 0;
        if (fixTowelPosition)
            FixTowelPosition();
    }

    /// <summary>Moves the towels that are left together.</summary>
    public void FixTowelPosition()
    {
        var place = 0;
        foreach (var towel in towelParent.Children)
        {
            if (towel.Object.Get<SpriteView>() is { Enabled: true })
                towel.LocalPosition = places[place++];
        }
    }

    public void PlayFx(int eraseColor) => PlayParticles(effects[eraseColor - 1]);
    public Vector3 GetTowelPosition(int eraseColor) => colorSprites[eraseColor - 1].Node.Position;
    public void PlayAnimation(string animationName) => animation.Play(animationName);
}
