using System.Numerics;

namespace Orvane.Engine;

/// <summary>Lets somebody choose a file or folder, with the controls of the GUI. The answer comes once; none when they
/// changed their mind.</summary>
public static class FilePicker
{
    private static FileWindow? window;
    private static int run;

    /// <summary>An existing file.</summary>
    /// <param name="extension">"json"</param>
    public static void Open(string title, string folder, string extension, Action<string?> done) => Ask(new(title, folder, "*." + extension, null, done));

    /// <summary>A file to write; one that exists is asked for twice.</summary>
    public static void Save(string title, string folder, string name, Action<string?> done) =>
        Ask(new(title, folder, "*" + Path.GetExtension(name), name, done));

    public static void Folder(string title, string folder, Action<string?> done) => Ask(new(title, folder, null, null, done));

    /// <summary>As if somebody had changed their mind.</summary>
    public static void Cancel()
    {
        if (!IsOpen)
            return;
        var shown = window;
        window = null;
        shown!.Cancel();
    }

    /// <summary>One is on the screen.</summary>
    internal static bool IsOpen => window is not null && run == Host.Run;

    internal static void Show(Gui gui)
    {
        if (!IsOpen)
            return;
        var shown = window;
        // The answer may open another one.
        if (shown!.Show(gui) && window == shown)
            window = null;
    }

    private static void Ask(FileWindow next)
    {
        // Whoever waits for the former one is told.
        Cancel();
        (window, run) = (next, Host.Run);
    }
}
