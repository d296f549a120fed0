using System.Numerics;

namespace Orvane.Engine;

/// <summary>The window of <see cref="FilePicker"/>: a folder, what it holds, and a name. What is typed narrows the list.</summary>
internal sealed class FileWindow
{
    // In place of a folder: what lies above them all on Windows.
    private const string Drives = "";
    private static readonly Rect place = new(410, 110, 1100, 860);

    private readonly string title;
    private readonly string? pattern;
    private readonly bool saves;
    private readonly Action<string?> done;
    private readonly Action content;
    private readonly List<string> folders = [], files = [], shown = [];

    private Gui gui = null!;
    private string folder = "", name, fault = "", shownFor = "";
    private Vector2 position;
    private bool isNew = true, isDone;
    private string? answer, replaces;

    /// <param name="pattern">Which files are shown; none: folders alone.</param>
    /// <param name="name">Proposed for a file to write; none: an existing one is asked for.</param>
    public FileWindow(string title, string folder, string? pattern, string? name, Action<string?> done)
    {
        (this.title, this.pattern, this.done, content) = (title, pattern, done, ShowContent);
        saves = name is not null;
        this.name = name ?? "";
        Enter(Directory.Exists(folder) ? folder : Directory.GetCurrentDirectory());
    }

    /// <summary>True when it has been answered.</summary>
    public bool Show(Gui onto)
    {
        gui = onto;
        gui.Window(place, title, content);
        if (gui.Pressed(Key.Escape))
            isDone = true;
        if (isDone)
            Safely.Call(done, answer);
        return isDone;
    }

    public void Cancel() => Safely.Call(done, null);

    private void ShowContent()
    {
        using (gui.Row())
        {
            if (gui.Button("Up", 60) && (Path.GetDirectoryName(folder) ?? (OperatingSystem.IsWindows() ? Drives : null)) is { } above)
                Enter(above);
            gui.Label(folder);
        }
        using (gui.Scroll(ref position))
        {
            var into = gui.Bar(folders, -1, stretch: false);
            if (into >= 0)
                Enter(Path.Combine(folder, folders[into].TrimEnd('/')));
            Narrow();
            var file = gui.Bar(shown, -1, stretch: false);
            if (file >= 0 && saves)
                name = shown[file];
            else if (file >= 0)
                Answer(shown[file]);
        }
        if (fault.Length > 0)
            gui.Label(fault);
        using (gui.Row())
        {
            if (pattern is null)
                gui.Flex();
            else
            {
                if (isNew)
                    gui.EditNext();
                name = gui.Field(name);
            }
            isNew = false;
            if (gui.Button(pattern is null ? "Choose" : saves ? replaces == name ? "Replace" : "Save" : "Open", 120))
                Choose();
            if (gui.Button("Cancel", 120))
                isDone = true;
        }
    }

    private void Choose()
    {
        if (folder == Drives)
            fault = "Choose a drive";
        else if (pattern is null)
            Answer("");
        else if (!saves)
        {
            // What is typed is a name without its extension as well, or narrows the list to one.
            var typed = files.Find(f => f == name || Path.GetFileNameWithoutExtension(f) == name) ?? (shown.Count > 0 && name.Length > 0 ? shown[0] : null);
            if (typed is null)
                fault = "Choose a file";
            else
                Answer(typed);
        }
        else if (name.Trim().Length == 0 || name.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0)
            fault = "This is no name for a file";
        else
        {
            // Nobody sees a space at the end, and no level is found by it.
            name = name.Trim();
            // "my.level" has no extension either: the list would never show it.
            if (!name.EndsWith(pattern[1..], StringComparison.OrdinalIgnoreCase))
                name += pattern[1..];
            if (File.Exists(Path.Combine(folder, name)) && replaces != name)
                (replaces, fault) = (name, $"{name} exists already. Replace it?");
            else
                Answer(name);
        }
    }

    private void Answer(string file) => (answer, isDone) = (Path.TrimEndingDirectorySeparator(Path.Combine(folder, file)), true);

    private void Enter(string next)
    {
        try
        {
            var inside = next == Drives ? Directory.GetLogicalDrives() : Directory.GetDirectories(next).Select(d => Path.GetFileName(d) + "/").Where(d => !d.StartsWith('.'));
            var found = pattern is null || next == Drives ? [] : Directory.GetFiles(next, pattern).Select(f => Path.GetFileName(f)).ToList();
            var order = StringComparer.Create(System.Globalization.CultureInfo.InvariantCulture, System.Globalization.CompareOptions.NumericOrdering);
            inside = [.. inside.Order(order)];
            folders.Clear();
            folders.AddRange(inside);
            files.Clear();
            files.AddRange(found.OrderBy(Path.GetFileNameWithoutExtension, order));
            (folder, fault, position, shownFor) = (next == Drives ? Drives : Path.GetFullPath(next), "", default, "\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            fault = e.Message;
        }
    }

    private void Narrow()
    {
        var wanted = saves ? "" : name;
        if (shownFor == wanted)
            return;
        shownFor = wanted;
        shown.Clear();
        // Those that begin with it come first: "7" is level 7 and not 17.
        shown.AddRange(files.Where(f => f.StartsWith(wanted, StringComparison.OrdinalIgnoreCase)));
        shown.AddRange(files.Where(f => !f.StartsWith(wanted, StringComparison.OrdinalIgnoreCase) && f.Contains(wanted, StringComparison.OrdinalIgnoreCase)));
    }
}
