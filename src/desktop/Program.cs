using System.Runtime.InteropServices;
using Orvane.Engine;
using SDL;
using ZMatch3Editor;

namespace Orvane.Desktop;

internal static partial class Program
{
    private static int Main(string[] words)
    {
        if (OperatingSystem.IsWindows())
            UseTerminal();
        try
        {
            var arguments = Arguments.Read(words);
            if (arguments.HelpWanted)
                Console.WriteLine(Arguments.Help);
            else if (arguments.Check)
                return Check(ContentFolder.Find()) ? 0 : 1;
            else if (arguments.Bot is { } levels)
                return PlayLevels(levels, arguments) ? 0 : 1;
            else if (arguments.Rules is { } tests)
                return RunRuleTests(tests) ? 0 : 1;
            else if (arguments.CaptureAll is { } folder)
                new Captures(arguments, ContentFolder.Find()).TakeAll(folder);
            else if (arguments.Capture is { } file)
                new Captures(arguments, ContentFolder.Find()).Take(arguments.Stage, file);
            else
                return Show(arguments) ? 0 : 1;
            return 0;
        }
        catch (Exception e) when (e is ArgumentException or IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    // A program with a window of its own gets no terminal from Windows: it writes into the one that it was started from.
    private static void UseTerminal()
    {
        const int parent = -1;
        AttachConsole(parent);
        // Else Windows writes "?" for every letter that its old programs lack.
        Console.OutputEncoding = System.Text.Encoding.UTF8;
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);

    private static bool Check(string content)
    {
        var isSound = ContentCheck.Run(content).Write(Console.Out);
        // Levels are built from the tables.
        if (!isSound)
            return false;
        return Tell("levels", new LevelFiles(content).FindFaults()) & Tell("layouts", FindLayoutFaults(content));
    }

    private static bool Tell(string what, IEnumerable<string> found)
    {
        var count = 0;
        foreach (var fault in found)
        {
            Console.WriteLine(fault);
            count++;
        }
        Console.WriteLine(count == 0 ? $"The {what} are sound." : $"{count} faults in {what}.");
        return count == 0;
    }

    private static List<string> FindLayoutFaults(string content)
    {
        using var data = new TrialFolder(null);
        using var host = new HeadlessHost(new HostOptions("", content, data.Path, false, "en"));
        return LayoutCheck.FindFaults(host, content);
    }

    private static bool PlayLevels(IReadOnlyList<string> levels, Arguments arguments) =>
        new BotRun(new LevelFiles(ContentFolder.Find()), Console.Out, Console.IsErrorRedirected ? null : Console.Error).Play(levels, arguments.Games, arguments.Seed);

    private static bool RunRuleTests(string folder)
    {
        _ = new LevelFiles(ContentFolder.Find());
        return RuleTestRun.Run(folder, Console.Out);
    }

    /// <summary>False when the game can't start. Who opened it with a click sees no terminal: it is told in a window as well.</summary>
    private static unsafe bool Show(Arguments arguments)
    {
        try
        {
            Play(arguments);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Orvane", WordsFor(e, BoxHasAllLetters ? arguments.Language ?? Machine.Language : "en"), null);
            return false;
        }
    }

    // On Linux zenity shows the window. Where it is missing X11 does, with Latin letters alone.
    private static bool BoxHasAllLetters => !OperatingSystem.IsLinux()
        || (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => File.Exists(Path.Combine(folder, "zenity")));

    private static string WordsFor(Exception cause, string language)
    {
        try
        {
            return ZRefusal.Tell(cause, ContentFolder.Find(), language);
        }
        catch (Exception)
        {
            // The content is what is missing, and the texts with it.
            return cause.Message;
        }
    }

    private static void Play(Arguments arguments)
    {
        // Who looks at a template may be playing meanwhile.
        using var trial = arguments.Stage is not null ? new TrialFolder(arguments.Data) : null;
        using var host = new DesktopHost(new HostOptions(FirstSceneOf(arguments), ContentFolder.Find(), trial?.Path ?? arguments.Data ?? PlayersFolder.Of(arguments.Editor, arguments.Development),
            arguments.Development, arguments.Language));
        if (arguments.Size is { } size)
            host.SetWindow(size.Width, size.Height);
        ZGameRuntime.StartLevel = arguments.Level;
        ZEditorEraseDialog.StartLevel = arguments.EditedLevel;
        if (arguments.Stage is { } template)
            ZStage.Show(template);
        host.Loop();
    }

    /// <summary>One template stands alone; a level that was asked for needs no splash.</summary>
    public static string FirstSceneOf(Arguments arguments) => arguments.Stage is not null ? "" : arguments.Editor ? "Editor" : arguments.Level > 0 ? "Main" : "Splash";
}
