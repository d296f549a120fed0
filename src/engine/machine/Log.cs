using System.Collections.Concurrent;

namespace Orvane.Engine;

public enum LogKind { Info, Warning, Error, Assert, Exception }

/// <summary>Lines about the run. Errors and notes also go to "log.txt" in the player's folder. May be called from any thread.</summary>
public static class Log
{
    private const long LongestFile = 1 << 19;
    private static readonly Lock fileLock = new();
    private static readonly string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
    // Lines of other threads wait here for the main thread, where the listeners live.
    private static readonly ConcurrentQueue<(string Text, string Stack, LogKind Kind)> waiting = new();
    private static readonly HashSet<string> told = [];
    private static string? file;
    private static int mainThread;
    private static bool telling;

    /// <summary>Drops infos and warnings, as a production run does.</summary>
    public static bool ErrorsOnly { get; set; }

    /// <summary>Message, stack, kind; on the main thread. What a listener logs itself doesn't call it again.</summary>
    public static event Action<string, string, LogKind>? Written;

    public static void Info(string text) => Write(text, null, LogKind.Info);

    /// <summary>
    /// An info that also a player's run keeps, as it answers what he may ask us: rare, and nothing that tells who he is.
    /// </summary>
    public static void Note(string text)
    {
        Keep(text, "");
        Info(text);
    }

    public static void Warning(string text) => Write(text, null, LogKind.Warning);
    public static void Error(string text) => Write(text, null, LogKind.Error);
    public static void Error(Exception e) => Write($"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "", LogKind.Exception);

    /// <summary>A warning that would come again and again.</summary>
    internal static void WarnOnce(string text)
    {
        if (IsNews(text))
            Warning(text);
    }

    /// <summary>An error that would come again with each use of what is broken.</summary>
    public static void ErrorOnce(string text)
    {
        if (IsNews(text))
            Error(text);
    }

    private static bool IsNews(string text)
    {
        lock (told)
            return told.Add(text);
    }

    private static void Write(string text, string? stack, LogKind kind)
    {
        var failure = kind > LogKind.Warning;
        if (ErrorsOnly && !failure)
            return;
        // A stack is worth its price only where something went wrong and somebody looks at it.
        stack ??= failure && Written is not null ? Environment.StackTrace : "";
        if (failure)
            Keep(text, kind == LogKind.Exception ? stack : "");
        Print(text, kind == LogKind.Exception ? stack : "", kind);
        if (mainThread == 0 || Environment.CurrentManagedThreadId == mainThread)
            Tell(text, stack, kind);
        else
            waiting.Enqueue((text, stack, kind));
    }

    private static void Tell(string text, string stack, LogKind kind)
    {
        if (telling)
            return;
        telling = true;
        try
        {
            Written?.Invoke(text, stack, kind);
        }
        catch (Exception e)
        {
            Keep($"{e.GetType().Name} in a listener of the log: {e.Message}", e.StackTrace ?? "");
        }
        telling = false;
    }

    /// <summary>Hands on what other threads have logged.</summary>
    internal static void Deliver()
    {
        while (waiting.TryDequeue(out var line))
            Tell(line.Text, line.Stack, line.Kind);
    }

    /// <summary>From now on this is the main thread, and errors go to this folder.</summary>
    internal static void Begin(string dataFolder)
    {
        mainThread = Environment.CurrentManagedThreadId;
        file = Path.Combine(dataFolder, "log.txt");
    }

    /// <summary>The run is over, and with it all who listened.</summary>
    internal static void End()
    {
        Deliver();
        Written = null;
        told.Clear();
        ErrorsOnly = false;
        mainThread = 0;
        file = null;
    }

    private static void Print(string text, string stack, LogKind kind)
    {
        try
        {
            Host.Existing?.Print(text, stack, kind);
        }
        catch (Exception)
        {
            // The output may be a file on a full disk. Whoever logs something has trouble enough.
        }
    }

    private static void Keep(string text, string stack)
    {
        if (file is not { } path)
            return;
        var line = $"{Machine.UtcNow:yyyy-MM-dd HH:mm:ss} {text}\n{(stack.Length > 0 ? stack + "\n" : "")}";
        // The path of a player's folder has his name in it.
        if (home.Length > 1)
            line = line.Replace(home, "~", StringComparison.Ordinal);
        try
        {
            lock (fileLock)
            {
                // An error that comes every frame must not fill the disk.
                if (new FileInfo(path) is { Exists: true, Length: > LongestFile })
                    File.Move(path, path + ".old", overwrite: true);
                File.AppendAllText(path, line);
            }
        }
        catch (Exception)
        {
            // Whatever keeps the file from growing must not end the game; the host shows the line too.
        }
    }
}
