using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// Immediate mode: who wants a control calls it in each frame, and its answer tells what was done with it. Places are in
/// units of the picture, but count from the upper left corner, y down.
/// </summary>
public sealed partial class Gui
{
    private readonly GuiTexts texts = new();
    private readonly GuiLayout layout;
    private readonly GuiPainter painter;

    // Controls of this frame and of the last one; the objects are used again and again.
    private List<GuiItem> items = [], before = [];
    private readonly Dictionary<int, GuiItem> known = [];
    private int count;

    // By layer, so that windows stay the same whatever lies below them.
    private readonly int[] roots = new int[3];
    private GuiItem? group;

    internal Gui()
    {
        layout = new(texts);
        painter = new(texts, layout);
    }

    /// <summary>False: controls are drawn but don't react.</summary>
    public bool Enabled { get; set; } = true;

    public Font Font { get => texts.Font; set => texts.Font = value; }

    /// <summary>A column with a place of its own.</summary>
    public Group Area(Rect place) => Root(GuiKind.Column, 0, place);

    /// <summary>Controls side by side.</summary>
    /// <param name="stretch">It takes the whole width that there is.</param>
    public Group Row(bool boxed = false, float maxWidth = 0, float maxHeight = 0, bool stretch = true) =>
        Open(GuiKind.Row, boxed, maxWidth, maxHeight, stretch);

    /// <summary>Controls one below the other.</summary>
    public Group Column(bool boxed = false, float maxWidth = 0, float maxHeight = 0, bool stretch = true) =>
        Open(GuiKind.Column, boxed, maxWidth, maxHeight, stretch);

    /// <summary>A column that takes the height that is left, and is moved by the wheel where it needs more.</summary>
    public Group Scroll(ref Vector2 position)
    {
        var opened = Open(GuiKind.Scroll, false, 0, 0, true);
        var item = group!;
        if (known.TryGetValue(item.Id, out var last))
            position.Y = Math.Clamp(position.Y, 0, Math.Max(0, last.Content - last.H));
        if (acting && scrolled.Id == item.Id)
        {
            position.Y += scrolled.Way;
            scrolled = default;
            used = true;
        }
        item.Value = position.Y;
        return opened;
    }

    public void Space(float units) => Add(GuiKind.Space).Value = units;

    /// <summary>Takes the room that is left.</summary>
    public void Flex() => Add(GuiKind.Flex);

    /// <param name="width">0: as wide as the text; one that finds no room goes on in another line.</param>
    public void Label(string text, float width = 0) => Add(GuiKind.Label, text).Width = width;

    /// <summary>The heading of what follows.</summary>
    public void Box(string caption)
    {
        var item = Add(GuiKind.Box, caption);
        (item.Stretch, item.Bold) = (true, true);
    }

    /// <summary>True once for each click.</summary>
    public bool Button(string text, float width = 0, float maxWidth = 0, Sprite? picture = null)
    {
        var item = Add(GuiKind.Button, text);
        (item.Width, item.MaxWidth, item.Picture) = (width, maxWidth, picture);
        return Clicked(item);
    }

    public bool Toggle(bool on, string text, float width = 0)
    {
        var item = Add(GuiKind.Toggle, text);
        item.Width = width;
        return item.On = Clicked(item) ? !on : on;
    }

    /// <summary>Buttons of which one is chosen; those that don't fit into a row go on in another.</summary>
    /// <param name="pictures">Shown beside the names.</param>
    public int Bar(IReadOnlyList<string> names, int chosen, bool stretch = true, float maxWidth = 0, IReadOnlyList<Sprite?>? pictures = null)
    {
        // Only with the whole width can it tell where to break.
        using var _ = Open(GuiKind.Bar, false, maxWidth, 0, stretch || group?.Kind != GuiKind.Row);
        group!.On = stretch;
        for (var i = 0; i < names.Count; i++)
        {
            var item = Add(GuiKind.Button, names[i]);
            item.Picture = pictures?[i];
            if (Clicked(item))
                chosen = i;
            item.On = i == chosen;
        }
        return chosen;
    }

    /// <summary>A button with the chosen name, which opens the list of all.</summary>
    public int Choice(IReadOnlyList<string> names, int chosen, float width = 0)
    {
        var opener = Add(GuiKind.Button, (uint)chosen < (uint)names.Count ? names[chosen] : "");
        (opener.Width, opener.Opens) = (width, true);
        if (Clicked(opener))
            open = opener.Id;
        if (open != opener.Id)
            return chosen;
        using var _ = Root(GuiKind.Column, 2, default);
        (group!.Boxed, group.Opener) = (true, opener);
        for (var i = 0; i < names.Count; i++)
        {
            var item = Add(GuiKind.Button, names[i]);
            (item.Stretch, item.On) = (true, i == chosen);
            if (!Clicked(item))
                continue;
            chosen = i;
            open = 0;
        }
        return chosen;
    }

    /// <summary>Shows a share from 0 to 1.</summary>
    public void Slider(float value)
    {
        var item = Add(GuiKind.Slider);
        (item.Stretch, item.Value) = (true, Math.Clamp(value, 0, 1));
    }

    /// <summary>Gives the text back as it is being edited. Enter presses the next button of the same row or column.</summary>
    /// <param name="width">0: all there is.</param>
    public string Field(string text, float width = 0)
    {
        var item = Add(GuiKind.Field);
        (item.Width, item.Stretch) = (width, width <= 0);
        item.Text = text;
        if (editsNext)
        {
            editsNext = false;
            edited.Begin(item, 0);
            Host.Current.Pointer.Edit(edited);
        }
        return item.Text = Edit(item, text);
    }

    /// <summary>Lies over everything and reacts even while the rest does not. It grows with what it holds.</summary>
    public void Window(Rect place, string title, Action content)
    {
        using var _ = Root(GuiKind.Column, 1, place);
        var others = Enabled;
        Enabled = group!.Boxed = true;
        Add(GuiKind.Label, title).Bold = true;
        content();
        Enabled = others;
    }

    /// <summary>The key went down in this frame, also while a text was being edited: the text counts already.</summary>
    public bool Pressed(Key key)
    {
        if (!acting || !Input.Pressed(key))
            return false;
        return used = true;
    }

    /// <summary>Ends a group of controls.</summary>
    public readonly struct Group : IDisposable
    {
        private readonly Gui gui;
        private readonly GuiItem? outer;

        internal Group(Gui gui, GuiItem? outer) => (this.gui, this.outer) = (gui, outer);

        public void Dispose() => gui.group = outer;
    }

    private Group Root(GuiKind kind, int layer, Rect place)
    {
        var outer = group;
        group = null;
        var item = Next(kind, layer);
        (item.X, item.Y, item.Width, item.H) = (place.X, place.Y, place.Width, place.Height);
        group = item;
        return new(this, outer);
    }

    private Group Open(GuiKind kind, bool boxed, float maxWidth, float maxHeight, bool stretch)
    {
        var outer = group;
        var item = Add(kind);
        (item.Boxed, item.MaxWidth, item.MaxHeight, item.Stretch) = (boxed, maxWidth, maxHeight, stretch);
        group = item;
        return new(this, outer);
    }

    private GuiItem Add(GuiKind kind, string text = "")
    {
        // Who asks for a control outside any area gets the whole picture.
        if (group is null)
            Root(GuiKind.Column, 0, new(0, 0, Screen.Width, Screen.Height));
        var item = Next(kind, 0);
        item.Text = text;
        return item;
    }

    private GuiItem Next(GuiKind kind, int layer)
    {
        if (count == items.Count)
            items.Add(new());
        var item = items[count++];
        item.Begin(kind, group, layer, group is null ? roots[layer]++ : 0);
        item.Enabled = Enabled;
        return item;
    }
}
