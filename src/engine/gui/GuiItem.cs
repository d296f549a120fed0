namespace Orvane.Engine;

internal enum GuiKind { Row, Column, Scroll, Bar, Space, Flex, Label, Box, Button, Toggle, Slider, Field }

/// <summary>One control or group of a frame. Places have y down, from the upper left corner of the picture.</summary>
internal sealed class GuiItem
{
    // Per kind, how many the group holds already: equal ones are told apart by their place among each other.
    private readonly int[] counts = new int[(int)GuiKind.Field + 1];

    public GuiKind Kind { get; private set; }

    /// <summary>The same in each frame.</summary>
    public int Id { get; private set; }
    public GuiItem? Parent { get; private set; }
    public GuiItem? FirstChild { get; private set; }
    public GuiItem? Next { get; private set; }

    /// <summary>The scroll view that cuts it off.</summary>
    public GuiItem? Cut { get; private set; }

    /// <summary>Higher ones lie above: 0 the tools, 1 a window, 2 a list that popped up.</summary>
    public int Layer { get; private set; }

    public string Text = "";
    public Sprite? Picture;
    public bool Boxed, Stretch, Enabled, On, Bold;

    /// <summary>A button that opens a list.</summary>
    public bool Opens;

    /// <summary>Of a list that popped up.</summary>
    public GuiItem? Opener;

    // What was asked for; 0: as it comes.
    public float Width, MaxWidth, MaxHeight;

    /// <summary>Of a slider its share, of a scroll view the way its content is moved up.</summary>
    public float Value;

    public float X, Y, W, H;

    // On the way to its place: what it needs, and whether it takes more.
    public float NaturalW, NaturalH;
    public bool GrowsDown;

    /// <summary>Height of what a scroll view holds.</summary>
    public float Content;

    private GuiItem? lastChild;

    public bool GrowsWide => Kind == GuiKind.Flex || Stretch && Width <= 0;
    public bool IsGroup => Kind <= GuiKind.Bar;

    /// <summary>Reacts to the pointer.</summary>
    public bool IsControl => Kind is GuiKind.Button or GuiKind.Toggle or GuiKind.Field;

    public void Begin(GuiKind kind, GuiItem? parent, int layer, int rootNumber)
    {
        (Kind, Parent, Layer) = (kind, parent, parent?.Layer ?? layer);
        (FirstChild, lastChild, Next, Picture, Text) = (null, null, null, null, "");
        (Boxed, Stretch, Enabled, On, Bold, Opens, Opener) = (false, false, true, false, false, false, null);
        (Width, MaxWidth, MaxHeight, Value, Content) = (0, 0, 0, 0, 0);
        Array.Clear(counts);
        Cut = parent?.Kind == GuiKind.Scroll ? parent : parent?.Cut;
        Id = HashCode.Combine(parent?.Id ?? layer, kind, parent is null ? rootNumber : parent.counts[(int)kind]++);
        if (parent is null)
            return;
        if (parent.lastChild is null)
            parent.FirstChild = this;
        else
            parent.lastChild.Next = this;
        parent.lastChild = this;
    }

    public bool Contains(float x, float y) => x >= X && x < X + W && y >= Y && y < Y + H && (Cut is null || Cut.Contains(x, y));
}
