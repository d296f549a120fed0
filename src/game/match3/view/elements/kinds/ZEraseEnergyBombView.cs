/*
 * Shows a bomb as a picture with a number on a separate canvas. Layer, order and alpha therefore
 * have to be passed on to both, which the overrides do. InitElement sets up the picture first,
 * since the canvas takes its layer and order from it; EnergyChanged then writes the charge.
 */
namespace ZMatch3;

/// <summary>A bomb with the charges that it still needs.</summary>
public sealed class ZEraseEnergyBombView : ZEraseElementView
{
    [Authored] public SpriteView icon { get; set; } = null!;
    [Authored] public Label num { get; set; } = null!;

    /// <summary>The number is a canvas of its own, right over the picture.</summary>
    [Authored] public Canvas numCanvas { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        icon.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, icon);
        numCanvas.SortingLayer = icon.SortingLayer;
        // An icon at order 20 puts the number at 21; ChangeRenderOrder keeps the same distance.
        numCanvas.SortingOrder = icon.SortingOrder + 1;
        EnergyChanged();
    }

    public void EnergyChanged()
    {
        if (element is ZEraseEnergyBombElement bomb)
            num.Text = bomb.energy.ToString();
    }

    public override void ChangeRenderOrder(string sortingLayerName, int order, bool ignoreOrder)
    {
        icon.SortingLayer = numCanvas.SortingLayer = sortingLayerName;
        // The layer has changed by now, but both orders stay, and with them the number's place
        // over the picture.
        if (ignoreOrder)
            return;
        icon.SortingOrder = order;
        numCanvas.SortingOrder = order + 1;
    }

    public override void OnDisappear(float duration) => num.FadeTo(0, duration);

    public override void SetAlpha(float alpha)
    {
        // InitElement comes through here with 1, so a reused view gets its number back after
        // OnDisappear faded it.
        base.SetAlpha(alpha);
        num.Color = num.Color with { A = alpha };
    }

    /// <summary>Where gained energy flies to.</summary>
    public Node GetFxPosition() => num.Node;
}
