using System.Text;

namespace Orvane.Engine;

/// <summary>A line of text with what somebody does to it: typing, caret, selection, clipboard.</summary>
internal sealed class TextEditing
{
    private double shownSince;

    /// <summary>The text was edited.</summary>
    public Action? Changed { get; init; }

    public string Text { get; private set; } = "";

    /// <summary>What is typed comes in here.</summary>
    public int Caret { get; private set; }

    /// <summary>The selection lies between it and the caret.</summary>
    public int Anchor { get; private set; }

    public TextSelection Selection => new(Anchor, Caret, (Clock.RealTime - shownSince) % 1 < 0.5);

    /// <summary>Takes over another text; the caret stays where it can.</summary>
    public void Set(string text)
    {
        Text = text;
        Anchor = Caret = Math.Min(Caret, text.Length);
    }

    public void MoveTo(int index, bool select)
    {
        Caret = index;
        if (!select)
            Anchor = index;
        shownSince = Clock.RealTime;
    }

    /// <summary>"\b" takes away, other control characters do nothing.</summary>
    public void Type(string typed)
    {
        foreach (var rune in typed.EnumerateRunes())
        {
            if (rune.Value == '\b')
                Erase(back: true);
            else if (!Rune.IsControl(rune))
                Insert(rune.ToString());
        }
    }

    public void Press(TextKey key, bool select)
    {
        shownSince = Clock.RealTime;
        switch (key)
        {
            case TextKey.Left:
                MoveTo(select || Anchor == Caret ? Before(Caret) : Math.Min(Anchor, Caret), select);
                break;
            case TextKey.Right:
                MoveTo(select || Anchor == Caret ? After(Caret) : Math.Max(Anchor, Caret), select);
                break;
            case TextKey.Home:
                MoveTo(0, select);
                break;
            case TextKey.End:
                MoveTo(Text.Length, select);
                break;
            case TextKey.Delete:
                Erase(back: false);
                break;
            case TextKey.SelectAll:
                SelectAll();
                break;
            case TextKey.Copy or TextKey.Cut when Anchor != Caret:
                Machine.Clipboard = Text[Math.Min(Anchor, Caret)..Math.Max(Anchor, Caret)];
                if (key == TextKey.Cut)
                    Insert("");
                break;
            case TextKey.Paste:
                Insert(OneLine(Machine.Clipboard));
                break;
        }
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public static string OneLine(string text) => text.Contains('\n') || text.Contains('\r') ? text.ReplaceLineEndings(" ") : text;

    private void Erase(bool back)
    {
        if (Anchor == Caret)
            Anchor = back ? Before(Caret) : After(Caret);
        if (Anchor != Caret)
            Insert("");
    }

    // In place of the selection.
    private void Insert(string part)
    {
        var (from, to) = (Math.Min(Anchor, Caret), Math.Max(Anchor, Caret));
        var changed = string.Concat(Text.AsSpan(0, from), part, Text.AsSpan(to));
        Anchor = Caret = from + part.Length;
        shownSince = Clock.RealTime;
        if (changed == Text)
            return;
        Text = changed;
        Changed?.Invoke();
    }

    private int Before(int index) => index > 1 && char.IsLowSurrogate(Text[index - 1]) ? index - 2 : Math.Max(0, index - 1);
    private int After(int index) => index + 1 < Text.Length && char.IsHighSurrogate(Text[index]) ? index + 2 : Math.Min(Text.Length, index + 1);
}

/// <summary>What takes the keys while its text is edited.</summary>
internal interface IEdited
{
    TextEditing Editing { get; }

    /// <summary>It can still be edited.</summary>
    bool Live { get; }

    /// <summary>Function keys end the editing and do what they do elsewhere; else they do nothing.</summary>
    bool LetsKeysThrough { get; }

    /// <summary>In screen points.</summary>
    Rect Place { get; }

    /// <param name="entered">By Enter, not because something else was touched.</param>
    void End(bool entered);
}
