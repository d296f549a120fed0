namespace Orvane;

/// <summary>Path texts, always with "/", and whole folders.</summary>
public static class ZPath
{
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(path))]
    public static string? GetRegularPath(string? path) => path?.Replace('\\', '/');

    public static string? GetCombinePath(params string[] path) => path.Length == 0 ? null : GetRegularPath(Path.Combine(path));

    /// <summary>The path as an address; one that has a scheme stays as it is.</summary>
    public static string? GetRemotePath(params string[] path)
    {
        var combined = GetCombinePath(path);
        if (combined is null || combined.Contains("://"))
            return combined;
        return "file:///" + combined.TrimStart('/');
    }

    /// <summary>Removes a folder that holds no file at any depth. True when it is gone.</summary>
    public static bool RemoveEmptyDirectory(string directoryName)
    {
        if (string.IsNullOrEmpty(directoryName))
            throw new ArgumentException("Directory name is invalid.");
        try
        {
            if (!Directory.Exists(directoryName))
                return false;
            var left = 0;
            foreach (var folder in Directory.GetDirectories(directoryName))
                if (!RemoveEmptyDirectory(folder))
                    left++;
            if (left > 0 || Directory.GetFiles(directoryName).Length > 0)
                return false;
            Directory.Delete(directoryName);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Copies a folder with everything in it. A target inside the source would never end and is refused.</summary>
    public static void CopyFolder(string srcPath, string tarPath)
    {
        if (Path.GetRelativePath(srcPath, tarPath) == ".")
            return;
        RefuseInside(srcPath, tarPath);

        Directory.CreateDirectory(srcPath);
        Directory.CreateDirectory(tarPath);
        CopyFile(srcPath, tarPath);
        foreach (var folder in Directory.GetDirectories(srcPath))
            CopyFolder(folder, tarPath + "/" + Path.GetFileName(folder));
    }

    internal static void RefuseInside(string srcPath, string tarPath)
    {
        // Compares as the system does, with and without a slash at the end.
        var way = Path.GetRelativePath(srcPath, tarPath);
        if (!Path.IsPathRooted(way) && way.Split(Path.DirectorySeparatorChar)[0] != "..")
            throw new IOException($"Can't copy the folder {srcPath} into itself.");
    }

    /// <summary>Copies a file, or the files directly in a folder. What is there is replaced.</summary>
    public static void CopyFile(string srcPath, string tarPath)
    {
        if (!Directory.Exists(srcPath))
        {
            ZFileUtil.CopyFile(srcPath, tarPath);
            return;
        }
        foreach (var file in Directory.GetFiles(srcPath))
            ZFileUtil.CopyFile(file, tarPath + "/" + Path.GetFileName(file));
    }
}
