/*
 * Draws a frame's list of controls onto a pen, using item geometry that is already computed. Draw
 * moves the origin to the top left corner and goes through the items once per layer, handing each
 * visible one to DrawItem, which picks the shape by kind. Items measure Y downward while
 * rectangles are drawn with Y upward, so PlaceOf flips them. Draw must set the shared pen before a
 * helper runs. The one thing written back is the sideways shift of the edited field.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws the controls of a frame.</summary>
internal sealed class GuiPainter(GuiTexts texts, GuiLayout layout)
{
    public const float FieldInset = 8;
    private const float Round = 5;

    private static readonly Color panel = new(0.13f, 0.15f, 0.18f, 0.97f), edge = new(0.3f, 0.34f, 0.4f);
    private static readonly Color button = new(0.25f, 0.29f, 0.35f), under = new(0.32f, 0.37f, 0.45f), chosen = new(0.2f, 0.5f, 0.42f);
    private static readonly Color field = new(0.07f, 0.08f, 0.1f), caption = new(0.2f, 0.23f, 0.28f), marked = new(0.3f, 0.6f, 1, 0.45f);
    private static readonly Color ink = new(0.93f, 0.94f, 0.96f), faint = new(0.62f, 0.67f, 0.74f);

    private Pen pen = null!;

    public void Draw(Pen onto, List<GuiItem> items, int count, GuiEdited edited, int held, int below)
    {
        if (count == 0)
            return;
        pen = onto;
        pen.MoveTo(Matrix3x2.CreateTranslation(-Screen.Middle.X, Screen.Middle.Y));
        // Layer 0 is painted first and 2 last, so higher layers cover lower ones whatever their
        // order in the list. An item with another layer number is not drawn.
        for (var layer = 0; layer <= 2; layer++)
        {
            GuiItem? cut = null;
            pen.Canvas.Save();
            for (var i = 0; i < count; i++)
            {
                var item = items[i];
                if (item.Layer != layer)
                    continue;
                // A clip can only be narrowed, so changing it means restoring the unclipped state
                // and saving that again. Neighbours with the same Cut share one clip.
                if (item.Cut != cut)
                {
                    pen.Canvas.Restore();
                    pen.Canvas.Save();
                    cut = item.Cut;
                    if (cut is not null)
                        pen.Clip(PlaceOf(cut));
                }
                // Skips items wholly above or below their clipping area; those that only touch its
                // edge are still drawn.
                if (cut is not null && (item.Y > cut.Y + cut.H || item.Y + item.H < cut.Y))
                    continue;
                // Groups keep full strength even when disabled.
                pen.Fade = item.Enabled || item.IsGroup ? 1 : 0.45f;
                DrawItem(item, edited, item.Id == held, item.Id == below && item.Enabled);
            }
            pen.Canvas.Restore();
        }
        pen.Fade = 1;
    }

    /// <summary>
    /// The rectangle's Y is its lower edge: an item at Y 10 with H 30 gives -40.
    /// </summary>
    private static Rect PlaceOf(GuiItem item) => new(item.X, -item.Y - item.H, item.W, item.H);

    private void DrawItem(GuiItem item, GuiEdited edited, bool isHeld, bool isBelow)
    {
        var place = PlaceOf(item);
        switch (item.Kind)
        {
            case GuiKind.Row or GuiKind.Column when item.Boxed:
                if (item.Layer > 0)
                    pen.Round(new(place.X - 1, place.Y - 1, place.Width + 2, place.Height + 2), Round + 1, edge);
                pen.Round(place, Round, panel);
                break;
            case GuiKind.Scroll:
                DrawScrollBar(item, isHeld || isBelow);
                break;
            case GuiKind.Label:
                Write(layout.LabelText(item), item.X, item, ink);
                break;
            case GuiKind.Box:
                pen.Round(place, Round, caption);
                Write(texts.Lay(item.Text, 0, true), item.X + GuiLayout.Inset, item, ink);
                break;
            case GuiKind.Slider:
                pen.Round(place with { Y = place.Y + place.Height / 2 - 4, Height = 8 }, 4, field);
                // At least 8 wide, twice the corner radius, so that a small value still shows a
                // round end: 200 * 0.01 gives 2, drawn as 8. Zero draws no filled part.
                if (item.Value > 0)
                    pen.Round(new(place.X, place.Y + place.Height / 2 - 4, Math.Max(8, place.Width * item.Value), 8), 4, chosen);
                break;
            case GuiKind.Button:
                // Held wins over switched on, which wins over hovered.
                pen.Round(place, Round, isHeld ? edge : item.On ? chosen : isBelow ? under : button);
                DrawCaption(item);
                break;
            case GuiKind.Toggle:
                var box = new Rect(item.X + 2, place.Y + (item.H - 20) / 2, 20, 20);
                pen.Round(box, 4, isBelow ? under : button);
                if (item.On)
                    pen.Round(new(box.X + 4, box.Y + 4, 12, 12), 3, ink);
                Write(texts.Lay(item.Text), item.X + GuiLayout.Line, item, ink);
                break;
            case GuiKind.Field:
                DrawField(item, place, edited, isBelow);
                break;
        }
    }

    private void DrawCaption(GuiItem item)
    {
        var text = texts.Lay(item.Text);
        var picture = item.Picture is null ? 0 : GuiLayout.Picture + (item.Text.Length > 0 ? GuiLayout.Gap : 0);
        // Centres picture and text together, with 14 kept for the arrow: W 120 and text 50 with an
        // arrow start at 28. Content that is too wide starts at 4 and runs over to the right.
        var x = item.X + Math.Max(4, (item.W - text.Width - picture - (item.Opens ? 14 : 0)) / 2);
        if (item.Picture is { } sprite)
        {
            // The longer side becomes GuiLayout.Picture and the proportions stay.
            var size = sprite.Size * (GuiLayout.Picture / Math.Max(sprite.Size.X, sprite.Size.Y));
            pen.Picture(sprite, new(x + (GuiLayout.Picture - size.X) / 2, -item.Y - item.H / 2 - size.Y / 2, size.X, size.Y), Color.White);
        }
        Write(text, x + picture, item, ink);
        if (!item.Opens)
            return;
        // A small arrow down.
        for (var i = 0; i < 5; i++)
            pen.Fill(new(item.X + item.W - 20 + i, -item.Y - item.H / 2 + 2 - i, 10 - i * 2, 1), faint);
    }

    private void DrawField(GuiItem item, Rect place, GuiEdited edited, bool isBelow)
    {
        var isEdited = edited.Id == item.Id;
        pen.Round(place, Round, isEdited ? chosen : isBelow ? under : edge);
        var inside = new Rect(place.X + 1, place.Y + 1, place.Width - 2, place.Height - 2);
        pen.Round(inside, Round - 1, field);
        var text = texts.Lay(item.Text);
        pen.Canvas.Save();
        pen.Clip(inside);
        var x = item.X + FieldInset;
        if (isEdited)
        {
            var selection = edited.Editing.Selection;
            var (caret, anchor) = (text.CaretAt(selection.Caret), text.CaretAt(selection.Anchor));
            var room = item.W - FieldInset * 2;
            // Moves the text only as far as needed to keep the caret visible. With room 100 and
            // caret and text width 150, a Shift of 0 becomes 50; if the text shrinks to 60, it
            // returns to 0. Math.Clamp throws if its lower bound exceeds the upper, so the caret
            // must not lie beyond text.Width.
            edited.Shift = Math.Clamp(edited.Shift, caret - room, Math.Max(0, Math.Min(caret, text.Width - room)));
            x -= edited.Shift;
            if (caret != anchor)
                pen.Fill(new(x + Math.Min(caret, anchor), place.Y + 4, Math.Abs(caret - anchor), place.Height - 8), marked);
            else if (selection.Lit)
                pen.Fill(new(x + caret - 1, place.Y + 5, 2, place.Height - 10), ink);
        }
        Write(text, x, item, ink);
        pen.Canvas.Restore();
    }

    private void DrawScrollBar(GuiItem item, bool isLit)
    {
        // Also keeps the divisor below above zero.
        if (item.Content <= item.H)
            return;
        var height = Math.Max(24, item.H * item.H / item.Content);
        // Value is the scrolled distance, from 0 to Content - H. With H 200, Content 800 and Value
        // 300 the handle is 50 high and begins 75 down, halfway along its 150 of travel.
        var y = item.Y + (item.H - height) * item.Value / (item.Content - item.H);
        pen.Round(new(item.X + item.W - 8, -item.Y - item.H, 6, item.H), 3, field);
        pen.Round(new(item.X + item.W - 8, -y - height, 6, height), 3, isLit ? faint : edge);
    }

    /// <summary>
    /// Centres the text vertically, or starts at the item's top if it is taller. Y is passed
    /// unflipped here, unlike for rectangles.
    /// </summary>
    private void Write(TextLayout text, float x, GuiItem item, Color color) =>
        pen.Text(text, new(x, item.Y + Math.Max(0, (item.H - text.Height) / 2)), color, 0, default, 0, false);
}
