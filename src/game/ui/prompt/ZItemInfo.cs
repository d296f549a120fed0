namespace Orvane;

/// <summary>The bubble that tells what an item is. One tap anywhere closes it.</summary>
public sealed class ZItemInfo : ZComponentBase
{
    private const string DoubleSpace = "\u3000\u3000";
    private const float CloseSeconds = 0.33f;

    private ZCommonItem? _owner;

    [Authored] public Node root { get; set; } = null!;
    [Authored] public Label nameLabel { get; set; } = null!;
    [Authored] public Label descLabel { get; set; } = null!;
    [Authored] public ClipPlayer? itemInfoAnimation { get; set; }

    /// <summary>Opens at a place, to the left when contrary.</summary>
    public void Init(int itemId, Vector3 position, bool contrary, ZCommonItem? owner)
    {
        ZLocalizeLabel.SetText(nameLabel, ZGameTools.GetItemTitle(itemId) ?? "");
        ZLocalizeLabel.SetText(descLabel, DoubleSpace + ZGameTools.GetItemDesc(itemId));
        Node.Position = position;
        // The frame is mirrored, its texts are mirrored back.
        var scale = new Vector3(contrary ? -1 : 1, 1, 1);
        root.LocalScale = descLabel.Node.LocalScale = nameLabel.Node.LocalScale = scale;
        _owner = owner;
        itemInfoAnimation?.Play("form_mid_open");
        GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
    }

    /// <summary>What it explains may go by itself, with its dialog.</summary>
    protected override void OnFrame()
    {
        if (_owner is { Removed: true })
            Object.Active = false;
    }

    public void OnMask()
    {
        itemInfoAnimation?.Play("form_mid_close");
        GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
        this.Delay(CloseSeconds, () =>
        {
            Object.Active = false;
            if (_owner.Exists())
                _owner.CloseItemInfo();
        });
    }
}
