/*
 * Shows a box by switching on one sprite out of six lists, one list a colour and one entry a
 * level. InitElement goes through the whole table each time, which also switches off what an
 * earlier use left on.
 */
namespace ZMatch3;

/// <summary>Planks of one colour and strength.</summary>
public sealed class ZEraseColorBoxView : ZEraseElementView
{
    // One picture a level.
    [Authored] public SpriteView[] blues { get; set; } = [];
    [Authored] public SpriteView[] yellows { get; set; } = [];
    [Authored] public SpriteView[] whites { get; set; } = [];
    [Authored] public SpriteView[] greens { get; set; } = [];
    [Authored] public SpriteView[] reds { get; set; } = [];
    [Authored] public SpriteView[] purples { get; set; } = [];

    private SpriteView[][]? _colors;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        _colors ??= [blues, yellows, whites, greens, reds, purples];
        int.TryParse(element.param, out var color);
        for (var c = 0; c < _colors.Length; c++)
        {
            for (var level = 0; level < _colors[c].Length; level++)
            {
                var sprite = _colors[c][level];
                // Both count from 1: param "3" at level 2 shows whites[1]. A param that is no
                // number gives colour 0, which matches no list.
                sprite.Object.Active = c == color - 1 && level == element.level - 1;
                sprite.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
                sprite.SortingOrder = OrderOf(element);
            }
        }
    }
}
