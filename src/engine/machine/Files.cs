namespace Orvane.Engine;

/// <summary>Where files lie, and how they are written without ever losing the old ones.</summary>
public static class Files
{
    /// <summary>The game's own files: "Resources/", "M3UnitTest/".</summary>
    public static string Content => Host.Current.ContentFolder;

    /// <summary>Files that come with the game and are no assets: "OldLevels/".</summary>
    public static string ReadOnly => Host.Current.ContentFolder;

    /// <summary>The player's folder.</summary>
    public static string Data => Host.Current.DataFolder;

    /// <summary>Writes a file beside the old one and then swaps them: whatever happens, one of both is whole.</summary>
    /// <param name="keepOld">Leaves the former file as name + ".bak".</param>
    public static void Replace(string path, byte[] bytes, bool keepOld = false)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        var beside = path + ".new";
        using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        for (var tries = 1; !Swap(beside, path, keepOld, mayFail: OperatingSystem.IsWindows() && tries < 10); tries++)
            Thread.Sleep(10);
    }

    // Windows moves no file that another program holds open, as virus scanners and backups do for a moment.
    private static bool Swap(string beside, string path, bool keepOld, bool mayFail)
    {
        try
        {
            if (keepOld && File.Exists(path))
                File.Replace(beside, path, path + ".bak", ignoreMetadataErrors: true);
            else
                File.Move(beside, path, overwrite: true);
            return true;
        }
        catch (Exception e) when (mayFail && e is (IOException or UnauthorizedAccessException))
        {
            return false;
        }
    }

    /// <summary>Keeps every other game out of a player's folder, until the answer is disposed or the process dies: two of them
    /// would write over each other's files.</summary>
    /// <exception cref="FolderInUseException">Another game is in it.</exception>
    internal static IDisposable Occupy(string folder)
    {
        var path = Path.Combine(folder, "lock");
        try
        {
            // The system holds the lock, not the file: it may stay behind.
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        // What the systems answer when somebody else holds it: Linux, macOS, Windows.
        catch (IOException e) when (e.HResult is 11 or 35 or unchecked((int)0x80070020))
        {
            throw new FolderInUseException(folder);
        }
    }

    /// <summary>Shows a file, folder, http, https or mailto address with the system's own program.</summary>
    public static void Open(string pathOrAddress)
    {
        var address = Uri.TryCreate(pathOrAddress, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";
        if (address || File.Exists(pathOrAddress) || Directory.Exists(pathOrAddress))
        {
            Host.Current.OpenOutside(address ? uri!.AbsoluteUri : Path.GetFullPath(pathOrAddress));
            return;
        }
        Log.Error($"can't open \"{pathOrAddress}\": neither a file nor an address");
    }
}
