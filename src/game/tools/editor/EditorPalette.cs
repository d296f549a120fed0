/*
 * Pairs the tools of a list with the pictures that stand for them, picked by PictureOf and kept
 * after the first reading.
 */
namespace ZMatch3Editor;

/// <summary>A row of tools with their pictures.</summary>
public sealed class EditorPalette(GuiList<ZElementName> list)
{
    /// <summary>
    /// Filled once, in the order of list.items; tools added to the list later get no picture here.
    /// </summary>
    private Sprite?[]? _pictures;

    public GuiList<ZElementName> list { get; } = list;
    public ZElementName current => list.GetId();
    public Sprite?[] pictures => _pictures ??= [.. list.items.Select(PictureOf)];

    /// <summary>A part of the board's larger pictures.</summary>
    public static Sprite? Part(string name) => Assets.Load<Sprite>("Match3/Texture/parts/" + name);

    /// <summary>
    /// Arms are tried from the top, so EMPTY under another name than "Delete" reaches the last one.
    /// Rope heads need a whole number as their value, or int.Parse throws. COLOR_BOX1 gives
    /// box_blue_1.
    /// </summary>
    private static Sprite? PictureOf(GuiList<ZElementName>.Item tool) => tool.id switch
    {
        ZElementName.EMPTY when tool.name == "Delete" => null,
        // Their views are put together from several pictures.
        ZElementName.JAM => ZEraseManager.Instance.GetElementSprite("JAM"),
        ZElementName.DISH => Part("nest_front"),
        ZElementName.BREAD_MACHINE => Part("pond"),
        ZElementName.BUBBLE_MACHINE => Part("bubble_machine_0"),
        ZElementName.GADFLY_4 => Part("strawberry_tree"),
        ZElementName.ROPE_BODY => Part("rope_knot"),
        ZElementName.ROPE_HEAD1 or ZElementName.ROPE_HEAD2 => Part("lock_" + ZEraseDefine.GetColorDesc(int.Parse(tool.value))),
        >= ZElementName.COLOR_BOX1 and <= ZElementName.COLOR_BOX3 => Part($"box_blue_{tool.id - ZElementName.COLOR_BOX1 + 1}"),
        _ => ZEraseManager.Instance.GetElementResource(tool.id),
    };
}
