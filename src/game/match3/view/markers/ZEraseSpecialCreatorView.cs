namespace ZMatch3;

/// <summary>The mark over a cell where special pieces drop: shows up to three of them.</summary>
public sealed class ZEraseSpecialCreatorView : ZEraseBaseView
{
    // Round pieces lean a little.
    private const float LEAN = 35;

    // Laid out for one, two and three pictures.
    [Authored] public SpriteView[] items1 { get; set; } = [];
    [Authored] public SpriteView[] items2 { get; set; } = [];
    [Authored] public SpriteView[] items3 { get; set; } = [];

    /// <summary>Holds all of them.</summary>
    [Authored] public SceneObject itemRoot { get; set; } = null!;

    public void Init(ZElementName[] eles)
    {
        var shown = Array.FindAll(eles, kind => !ZEraseDefine.IsNormalElement(kind));
        if (SetupDisplay(shown.Length) is not { } items)
            return;
        for (var i = 0; i < items.Length && i < shown.Length; i++)
        {
            if (shown[i] is >= ZElementName.BOMB and <= ZElementName.SQUARE_ERASE)
                items[i].Node.LocalAngle += LEAN;
            items[i].Sprite = ZEraseManager.Instance.GetElementResource(shown[i]);
        }
    }

    /// <summary>The pictures for so many kinds, switched on.</summary>
    public SpriteView[]? SetupDisplay(int count)
    {
        foreach (var item in itemRoot.Below<SpriteView>(inactive: true))
            item.Object.Active = false;
        var items = count switch { <= 0 => null, 1 => items1, 2 => items2, _ => items3 };
        foreach (var item in items ?? [])
            item.Object.Active = true;
        return items;
    }
}
