/*
 * Ties a TextEditing, which holds the text, caret and selection, to a Label that only mirrors
 * them. Presses and drags turn a screen point into a text index and move the caret; Show copies
 * the state to the label late in each frame.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>A line of text that the player edits.</summary>
public class InputField : Component, IEdited, IPointerDown, IBeginDrag, IDrag
{
    private readonly TextEditing editing;

    public InputField() => editing = new() { Changed = RaiseChanged };

    /// <summary>A change, by hand or by code, raises <see cref="Changed"/>.</summary>
    public string Text
    {
        get => editing.Text;
        set
        {
            // Made one line before it is compared, so that a text which differs only in what
            // OneLine changes raises nothing. Null counts as empty.
            value = TextEditing.OneLine(value ?? "");
            if (editing.Text == value)
                return;
            editing.Set(value);
            RaiseChanged();
        }
    }

    public Label? Label { get; set; }

    /// <summary>Shown as long as there is no text.</summary>
    public Label? Placeholder { get; set; }

    public event Action<string>? Changed;

    /// <summary>By Enter, or because something else was touched.</summary>
    public event Action<string>? Ended;

    /// <summary>The label follows the text here.</summary>
    protected override void OnLateFrame() => Show();

    protected void RaiseChanged() => Safely.Call(Changed, Text);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        // The label must hold the current text and shift before the point is measured against it.
        Show();
        editing.MoveTo(IndexAt(e.Position), select: false);
    }

    void IBeginDrag.OnBeginDrag(PointerEvent e) { }

    void IDrag.OnDrag(PointerEvent e) => editing.MoveTo(IndexAt(e.Position), select: true);

    TextEditing IEdited.Editing => editing;
    bool IEdited.Live => Live;
    bool IEdited.LetsKeysThrough => false;

    Rect IEdited.Place
    {
        get
        {
            // Moved by the middle of the screen: with the middle at (960, 540), a left edge at
            // -100 becomes 860.
            var place = Node is RectNode node ? node.Rect.Transformed(node.Matrix) : default;
            return place with { X = place.X + Screen.Middle.X, Y = place.Y + Screen.Middle.Y };
        }
    }

    void IEdited.End(bool entered)
    {
        // A removed field ends silently.
        if (!Removed)
            Safely.Call(Ended, Text);
    }

    private int IndexAt(Vector2 screenPoint)
    {
        // A matrix that can't be inverted, as with a scale of 0, also gives the beginning.
        if (Label is null || Text.Length == 0 || !Matrix3x2.Invert(Label.Node.Matrix, out var back))
            return 0;
        // From screen to world to the label's own space, then measured from the left end of its
        // text.
        var at = Vector2.Transform(Screen.ToWorld(screenPoint), back);
        return Label.Layout.IndexAt(at.X - Label.TextStart);
    }

    private void Show()
    {
        if (Placeholder is not null)
            Placeholder.Enabled = Text.Length == 0;
        if (Label is null)
            return;
        Label.Plain = true;
        Label.Text = Text;
        // Without the focus neither selection nor caret is drawn.
        Label.Selection = Host.Current.Pointer.Focus == this ? editing.Selection : null;
        // Comes after the text is set, as it measures the new layout to shift it.
        Label.ShowCaret(editing.Caret);
    }
}
