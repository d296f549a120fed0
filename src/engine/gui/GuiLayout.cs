/*
 * Turns the tree of controls built for a frame into rectangles, in four passes over each root:
 * natural widths from the leaves up, real widths from the root down, natural heights up, places
 * down. The order matters, since a label's height and a bar's rows depend on the width they really
 * got. Each pass leaves its results in the items' own fields, where the next one reads them.
 * Arrange runs them all for a root with a fixed place; ArrangeBelow needs the opener to have its
 * place already.
 */
namespace Orvane.Engine;

/// <summary>Gives the controls of a group their places: widths from the outside in, then heights from the inside out.</summary>
internal sealed class GuiLayout(GuiTexts texts)
{
    public const float Line = 30, Gap = 4, Padding = 8, Inset = 10, Picture = 26, ScrollBar = 12;

    public void Arrange(GuiItem root, float x, float y, float width, float height)
    {
        MeasureWidth(root);
        SetWidth(root, width);
        MeasureHeight(root);
        // A root becomes higher than asked when its content needs it, but its width stays as
        // given.
        Place(root, x, y, Math.Max(height, root.NaturalH));
    }

    /// <summary>A list stands under what opened it, or as far up as it must to be seen whole.</summary>
    public void ArrangeBelow(GuiItem list, GuiItem opener)
    {
        // Measured ahead of Arrange, because the width handed over depends on it. Arrange at 0, 0
        // only serves to learn W and H, from which the real place follows: on a picture 1080 high,
        // a list of 200 under an opener that ends at 1000 starts at 880, not at 1002.
        MeasureWidth(list);
        Arrange(list, 0, 0, Math.Max(opener.W, list.NaturalW), 0);
        Place(list, Math.Min(opener.X, Screen.Width - list.W), Math.Max(0, Math.Min(opener.Y + opener.H + 2, Screen.Height - list.H)), list.H);
    }

    /// <summary>Labels longer than their place go on in another line.</summary>
    public TextLayout LabelText(GuiItem label)
    {
        var text = texts.Lay(label.Text, 0, label.Bold);
        return text.Width <= label.W + 0.5f ? text : texts.Lay(label.Text, label.W, label.Bold);
    }

    private static float PaddingOf(GuiItem item) => item.Boxed ? Padding : 0;
    private static float InnerWidth(GuiItem item) => item.W - PaddingOf(item) * 2 - (item.Kind == GuiKind.Scroll ? ScrollBar : 0);
    private static float Limited(float size, float most) => most > 0 ? Math.Min(size, most) : size;

    private void MeasureWidth(GuiItem item)
    {
        // Starts one gap below zero, as n children have n - 1 gaps; the Math.Max further down
        // catches the -4 of an empty group.
        float sum = -Gap, most = 0;
        for (var child = item.FirstChild; child is not null; child = child.Next)
        {
            MeasureWidth(child);
            sum += child.NaturalW + Gap;
            most = Math.Max(most, child.NaturalW);
        }
        var width = item.Kind switch
        {
            _ when item.Width > 0 => item.Width,
            GuiKind.Row or GuiKind.Bar => Math.Max(0, sum) + PaddingOf(item) * 2,
            GuiKind.Column => most + PaddingOf(item) * 2,
            GuiKind.Scroll => most + PaddingOf(item) * 2 + ScrollBar,
            GuiKind.Space => item.Parent!.Kind == GuiKind.Row ? item.Value : 0,
            GuiKind.Flex => 0,
            GuiKind.Label => texts.Lay(item.Text, 0, item.Bold).Width + 2,
            GuiKind.Toggle => texts.Lay(item.Text).Width + Line,
            GuiKind.Button => texts.Lay(item.Text).Width + Inset * 2 + (item.Picture is null ? 0 : Picture + Gap),
            GuiKind.Box => texts.Lay(item.Text, 0, true).Width + Inset * 2,
            _ => 60,
        };
        // The limit also cuts a width that was asked for outright.
        item.NaturalW = Limited(width, item.MaxWidth);
    }

    private static void SetWidth(GuiItem item, float width)
    {
        item.W = width;
        if (!item.IsGroup)
            return;
        var inner = InnerWidth(item);
        if (item.Kind == GuiKind.Bar)
        {
            BreakBar(item, inner);
            return;
        }
        var share = inner;
        if (item.Kind == GuiKind.Row)
        {
            // One gap is added because the loop takes one off for each child, the first included.
            // With 300 inside, one child of 100 and two that grow, 304 - 104 - 4 - 4 leaves 192,
            // so 96 for each.
            var (left, growing) = (inner + Gap, 0);
            for (var child = item.FirstChild; child is not null; child = child.Next)
            {
                left -= Gap + (child.GrowsWide ? 0 : child.NaturalW);
                growing += child.GrowsWide ? 1 : 0;
            }
            share = growing > 0 ? Math.Max(0, left) / growing : 0;
        }
        for (var child = item.FirstChild; child is not null; child = child.Next)
            SetWidth(child, child.GrowsWide ? Limited(share, child.MaxWidth) : Math.Min(inner, child.NaturalW));
    }

    // Buttons that don't fit go on in another row. Their places count from the bar's corner.
    private static void BreakBar(GuiItem bar, float inner)
    {
        var count = 0;
        for (var child = bar.FirstChild; child is not null; child = child.Next)
            count++;
        // On holds the stretch asked for in Gui.Bar. Only a bar that fits into one row is widened:
        // three buttons of 80 need 248, so with 308 each gets 20 more.
        var extra = bar.On && bar.NaturalW <= inner && count > 0 ? (inner - bar.NaturalW) / count : 0;
        float x = 0, y = 0;
        for (var child = bar.FirstChild; child is not null; child = child.Next)
        {
            var width = Math.Min(inner, child.NaturalW + extra);
            // The first button of a row never breaks, so one as wide as the bar leaves no empty
            // row above it. Half a unit is allowed for rounding in the shared width.
            if (x > 0 && x + width > inner + 0.5f)
                (x, y) = (0, y + Line + Gap);
            (child.X, child.Y, child.W) = (x, y, width);
            x += width + Gap;
        }
        // MeasureHeight can't sum this up from the children, which may share rows, and so keeps
        // it.
        bar.Content = count > 0 ? y + Line : 0;
    }

    private void MeasureHeight(GuiItem item)
    {
        float sum = -Gap, most = 0;
        var grows = false;
        for (var child = item.FirstChild; child is not null; child = child.Next)
        {
            MeasureHeight(child);
            sum += child.NaturalH + Gap;
            most = Math.Max(most, child.NaturalH);
            grows |= child.GrowsDown;
        }
        // Growth passes up through columns only, and a maximum height stops it.
        item.GrowsDown = item.MaxHeight <= 0 && (item.Kind is GuiKind.Flex or GuiKind.Scroll || item.Kind == GuiKind.Column && grows);
        item.Content = item.Kind == GuiKind.Bar ? item.Content : Math.Max(0, sum);
        var height = item.Kind switch
        {
            GuiKind.Row => most + PaddingOf(item) * 2,
            GuiKind.Column => item.Content + PaddingOf(item) * 2,
            GuiKind.Scroll => item.MaxHeight > 0 ? item.Content + PaddingOf(item) * 2 : Line * 3,
            GuiKind.Bar => item.Content,
            GuiKind.Space => item.Parent!.Kind == GuiKind.Row ? 0 : item.Value,
            GuiKind.Flex => 0,
            GuiKind.Slider => Line / 2,
            GuiKind.Label => Math.Max(Line, LabelText(item).Height),
            _ => Line,
        };
        item.NaturalH = Limited(height, item.MaxHeight);
    }

    private static void Place(GuiItem item, float x, float y, float height)
    {
        (item.X, item.Y, item.H) = (x, y, height);
        if (!item.IsGroup)
            return;
        var padding = PaddingOf(item);
        (x, y) = (x + padding, y + padding);
        var inner = height - padding * 2;
        switch (item.Kind)
        {
            case GuiKind.Bar:
                // Turns places relative to the bar into absolute ones by adding to them, so a
                // second Place without a new SetWidth would move the buttons twice.
                for (var child = item.FirstChild; child is not null; child = child.Next)
                    (child.X, child.Y, child.H) = (child.X + x, child.Y + y, Line);
                return;
            case GuiKind.Row:
                for (var child = item.FirstChild; child is not null; child = child.Next)
                {
                    Place(child, x, y, child.IsGroup ? inner : child.NaturalH);
                    x += child.W + Gap;
                }
                return;
            case GuiKind.Scroll:
                // Gui.Scroll could only clamp by the sizes of an earlier layout; here this one's
                // count. Content of 500 in a view of 200 moves up by 300 at most.
                y -= item.Value = Math.Clamp(item.Value, 0, Math.Max(0, item.Content - inner));
                break;
        }
        // What holds something needs the room more than a gap.
        var (growing, gaps) = (0, 0);
        for (var child = item.FirstChild; child is not null; child = child.Next)
        {
            growing += child.GrowsDown && child.IsGroup ? 1 : 0;
            gaps += child.GrowsDown && !child.IsGroup ? 1 : 0;
        }
        var left = item.Kind == GuiKind.Scroll ? 0 : Math.Max(0, inner - item.Content);
        for (var child = item.FirstChild; child is not null; child = child.Next)
        {
            // If any group grows, gaps get nothing; otherwise the gaps share what is left. The
            // divisor isn't 0 here, as the growing child itself was counted.
            var share = !child.GrowsDown || child.IsGroup != growing > 0 ? 0 : left / Math.Max(growing, growing > 0 ? 1 : gaps);
            Place(child, x, y, child.NaturalH + share);
            y += child.H + Gap;
        }
    }
}
