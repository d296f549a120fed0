namespace Orvane;

/// <summary>The bubble that tells what an item is. The next dialog closes it, and the next touch anywhere, which counts where it lands.</summary>
public sealed class ZItemInfo : ZComponentBase
{
    // Chinese paragraphs begin two signs from the edge.
    private const string DoubleSpace = "\u3000\u3000";
    private const float CloseSeconds = 0.33f;

    private ZCommonItem? _owner;
    private bool _isClosing;

    [Authored] public Node root { get; set; } = null!;
    [Authored] public Label nameLabel { get; set; } = null!;
    [Authored] public Label descLabel { get; set; } = null!;
    [Authored] public ClipPlayer? itemInfoAnimation { get; set; }

    /// <summary>Opens at a place, to the left when contrary.</summary>
    public void Init(int itemId, Vector3 position, bool contrary, ZCommonItem? owner)
    {
        ZLocalizeLabel.SetText(nameLabel, ZGameTools.GetItemTitle(itemId) ?? "");
        var desc = ZGameTools.GetItemDesc(itemId) ?? "";
        if (ZLocalizationManager.Instance.CurrentLang == "CHS")
            desc = DoubleSpace + desc.Replace("\n", "\n" + DoubleSpace);
        ZLocalizeLabel.SetText(descLabel, desc);
        Node.Position = position;
        // The frame is mirrored, its texts are mirrored back.
        var scale = new Vector3(contrary ? -1 : 1, 1, 1);
        root.LocalScale = descLabel.Node.LocalScale = nameLabel.Node.LocalScale = scale;
        _owner = owner;
        _isClosing = false;
        itemInfoAnimation?.Play("form_mid_open");
        GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
    }

    public void Close()
    {
        if (_isClosing || !Object.Active)
            return;
        _isClosing = true;
        itemInfoAnimation?.Play("form_mid_close");
        GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
        var owner = _owner;
        this.Delay(CloseSeconds, () =>
        {
            if (owner.Exists())
                owner.CloseItemInfo();
            // The same touch may have opened it for another item.
            if (_isClosing)
                Object.Active = false;
        });
    }

    protected override void OnFrame()
    {
        // What it explains may go by itself, with its dialog.
        if (_owner is { Removed: true })
            Object.Active = false;
        else if (Input.Touches is [{ Phase: TouchPhase.Began }])
            Close();
    }
}
