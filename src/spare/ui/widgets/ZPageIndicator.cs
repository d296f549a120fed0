namespace Orvane;

/// <summary>A dot for each page, the present one lit.</summary>
public sealed class ZPageIndicator : ZComponentBase
{
    private readonly List<Image> _iconList = [];
    private int _count;
    private int _index;

    /// <summary>The first dot, and the model of the others.</summary>
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Sprite? enableSprite { get; set; }
    [Authored] public Sprite? disableSprite { get; set; }

    public int count
    {
        get => _count;
        set
        {
            _count = value;
            UpdateIcons();
        }
    }

    public int index
    {
        get => _index;
        set
        {
            if (_index < _iconList.Count)
                _iconList[_index].Sprite = disableSprite;
            _iconList[value].Sprite = enableSprite;
            _index = value;
        }
    }

    public void UpdateIcons()
    {
        while (_iconList.Count < _count)
        {
            // The model may be the one that is lit.
            var dot = icon.Object.Copy(Object).Get<Image>()!;
            dot.Sprite = disableSprite;
            _iconList.Add(dot);
        }
        for (var i = 0; i < _iconList.Count; i++)
            _iconList[i].Object.Active = i < _count;
    }

    protected override void OnCreate()
    {
        if (Object.Get<RowLayout>() is { } layout)
            layout.Align = Align.Center;
        icon.Sprite = disableSprite;
        _iconList.Add(icon);
    }
}
