using System.Numerics;
using System.Text;

namespace Orvane.Engine;

/// <summary>A line of text that the player edits.</summary>
public class InputField : Component, IPointerDown, IBeginDrag, IDrag
{
    private string text = "";
    // The selection lies between them; what is typed comes in at the caret.
    private int anchor, caret;
    private double shownSince;

    /// <summary>A change, by hand or by code, raises <see cref="Changed"/>.</summary>
    public string Text
    {
        get => text;
        set
        {
            value = OneLine(value ?? "");
            if (text == value)
                return;
            text = value;
            anchor = caret = Math.Min(caret, text.Length);
            RaiseChanged();
        }
    }

    public Label? Label { get; set; }

    /// <summary>Shown as long as there is no text.</summary>
    public Label? Placeholder { get; set; }

    public event Action<string>? Changed;

    /// <summary>By Enter, or because something else was touched.</summary>
    public event Action<string>? Ended;

    internal bool Focused => Host.Current.Pointer.Focus == this;

    /// <summary>The label follows the text here.</summary>
    protected override void OnLateFrame() => Show();

    protected void RaiseChanged() => Safely.Call(Changed, text);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        Show();
        anchor = caret = IndexAt(e.Position);
        shownSince = Clock.RealTime;
    }

    void IBeginDrag.OnBeginDrag(PointerEvent e) { }

    void IDrag.OnDrag(PointerEvent e) => caret = IndexAt(e.Position);

    internal void End() => Safely.Call(Ended, text);

    /// <summary>"\b" takes away, other control characters do nothing.</summary>
    internal void Type(string typed)
    {
        foreach (var rune in typed.EnumerateRunes())
        {
            if (rune.Value == '\b')
                Erase(back: true);
            else if (!Rune.IsControl(rune))
                Insert(rune.ToString());
        }
    }

    internal void Press(TextKey key, bool select)
    {
        shownSince = Clock.RealTime;
        switch (key)
        {
            case TextKey.Left:
                MoveTo(select || anchor == caret ? Before(caret) : Math.Min(anchor, caret), select);
                break;
            case TextKey.Right:
                MoveTo(select || anchor == caret ? After(caret) : Math.Max(anchor, caret), select);
                break;
            case TextKey.Home:
                MoveTo(0, select);
                break;
            case TextKey.End:
                MoveTo(text.Length, select);
                break;
            case TextKey.Delete:
                Erase(back: false);
                break;
            case TextKey.SelectAll:
                (anchor, caret) = (0, text.Length);
                break;
            case TextKey.Copy or TextKey.Cut when anchor != caret:
                Machine.Clipboard = text[Math.Min(anchor, caret)..Math.Max(anchor, caret)];
                if (key == TextKey.Cut)
                    Insert("");
                break;
            case TextKey.Paste:
                Insert(OneLine(Machine.Clipboard));
                break;
        }
    }

    private void MoveTo(int index, bool select)
    {
        caret = index;
        if (!select)
            anchor = index;
    }

    private void Erase(bool back)
    {
        if (anchor == caret)
            anchor = back ? Before(caret) : After(caret);
        if (anchor != caret)
            Insert("");
    }

    // In place of the selection.
    private void Insert(string part)
    {
        var (from, to) = (Math.Min(anchor, caret), Math.Max(anchor, caret));
        var changed = string.Concat(text.AsSpan(0, from), part, text.AsSpan(to));
        anchor = caret = from + part.Length;
        shownSince = Clock.RealTime;
        if (changed == text)
            return;
        text = changed;
        RaiseChanged();
    }

    private int Before(int index) => index > 1 && char.IsLowSurrogate(text[index - 1]) ? index - 2 : Math.Max(0, index - 1);
    private int After(int index) => index + 1 < text.Length && char.IsHighSurrogate(text[index]) ? index + 2 : Math.Min(text.Length, index + 1);

    private int IndexAt(Vector2 screenPoint)
    {
        if (Label is null || text.Length == 0 || !Matrix3x2.Invert(Label.Node.Matrix, out var back))
            return 0;
        var at = Vector2.Transform(Screen.ToWorld(screenPoint), back);
        return Label.Layout.IndexAt(at.X - Label.TextStart);
    }

    private void Show()
    {
        if (Placeholder is not null)
            Placeholder.Enabled = text.Length == 0;
        if (Label is null)
            return;
        Label.Plain = true;
        Label.Text = text;
        var lit = (Clock.RealTime - shownSince) % 1 < 0.5;
        Label.Selection = Focused ? new(anchor, caret, lit) : null;
        Label.ShowCaret(caret);
    }

    private static string OneLine(string text) => text.Contains('\n') || text.Contains('\r') ? text.ReplaceLineEndings(" ") : text;
}
