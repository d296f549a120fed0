namespace Orvane.Engine;

/// <summary>Texts of the GUI, laid out when they first appear and kept as long as they are in use.</summary>
internal sealed class GuiTexts
{
    public const float Size = 18;
    private const int KeptFrames = 300;

    private readonly Dictionary<(string Text, int Width, bool Bold), Entry> known = [];

    private sealed class Entry
    {
        public readonly TextLayout Layout = new();
        public int Used;
    }

    // Looked up when there is something to write: players never see this, and the search takes longer than the rest of a host.
    public Font Font { get => field ??= Font.Default; set; }

    /// <param name="width">Where lines are broken; 0: nowhere.</param>
    public TextLayout Lay(string text, float width = 0, bool bold = false)
    {
        var key = (text, (int)width, bold);
        if (!known.TryGetValue(key, out var entry))
        {
            known[key] = entry = new Entry();
            entry.Layout.Lay(text, Font, Size, bold, width, 0, marks: false);
        }
        entry.Used = Clock.Frame;
        return entry.Layout;
    }

    /// <summary>Now and then.</summary>
    public void ForgetUnused()
    {
        if (Clock.Frame % KeptFrames != 0)
            return;
        foreach (var (key, entry) in known)
        {
            if (Clock.Frame - entry.Used < KeptFrames)
                continue;
            entry.Layout.Dispose();
            known.Remove(key);
        }
    }
}
