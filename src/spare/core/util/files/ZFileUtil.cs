using System.Text;

namespace Orvane;

public enum ENCODE_TYPE
{
    UTF8 = 0,
    DEFAULT = 1,
    UTF8BOM = 2,
}

/// <summary>Finds, reads, writes, copies and deletes files. A file is replaced only once the new one is complete.</summary>
public static class ZFileUtil
{
    private static readonly UTF8Encoding _utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>The matching files of a folder, then those of its subfolders.</summary>
    public static List<FileInfo> SearchFiles(string path, string searchPattern) => SearchFiles(path, [], searchPattern) ?? [];

    /// <summary>The same without the folders whose full name holds one of the texts; none when the first is such a folder.</summary>
    public static List<FileInfo>? SearchFiles(string path, string[] exceptPaths, string searchPattern)
    {
        var folder = new DirectoryInfo(path);
        if (exceptPaths.Any(folder.FullName.Contains))
            return null;
        var files = folder.GetFiles(searchPattern).ToList();
        foreach (var inner in folder.GetDirectories())
            files.AddRange(SearchFiles(inner.FullName, exceptPaths, searchPattern) ?? []);
        return files;
    }

    /// <summary>The same without the files whose full name ends with one of the texts.</summary>
    public static List<FileInfo>? SearchFiles(string path, string[] exceptPaths, string searchPattern, string[] exceptFiles)
    {
        var files = SearchFiles(path, exceptPaths, searchPattern);
        files?.RemoveAll(file => exceptFiles.Any(file.FullName.EndsWith));
        return files;
    }

    public static List<FileInfo> SearchFiles(string path, string[] exceptFiles) => SearchFiles(path, [], "*", exceptFiles) ?? [];

    /// <summary>The names of the files directly in a folder that hold the text.</summary>
    public static List<string> SearchSimilarityFiles(string path, string similarityName) =>
        [.. new DirectoryInfo(path).GetFiles().Select(file => file.Name).Where(name => name.Contains(similarityName))];

    public static bool CheckFileExits(string path) => File.Exists(path);

    /// <summary>Makes a folder, or the one that a file will stand in.</summary>
    public static void MakeDirs(string path, bool pathIsFile = false)
    {
        var folder = pathIsFile ? Path.GetDirectoryName(path) : path;
        if (!string.IsNullOrEmpty(folder))
            Directory.CreateDirectory(folder);
    }

    public static void SaveFile(string path, string fileName, byte[] datas) => SaveFile(Joined(path, fileName), datas);

    public static void SaveFile(string filePath, byte[] datas) => Files.Replace(filePath, datas);

    public static void DelFile(string filePath)
    {
        if (File.Exists(filePath))
            File.Delete(filePath);
    }

    public static void DelFile(string path, string fileName) => DelFile(Joined(path, fileName));

    public static byte[]? LoadFile(string path, string fileName)
    {
        var file = Joined(path, fileName);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    public static void CopyFile(string srcPath, string destPath, string fileName) =>
        CopyFile(Joined(srcPath, fileName), Joined(destPath, fileName));

    public static void CopyFile(string srcPath, string destPath)
    {
        Log.Info("outPutFilePath===" + destPath);
        Log.Info("inPutFilePath===" + srcPath);
        if (Path.GetFullPath(srcPath) != Path.GetFullPath(destPath))
            Files.Replace(destPath, File.ReadAllBytes(srcPath));
    }

    /// <summary>Copies a folder with everything in it, but for files whose new path ends with one of the texts. Into itself it is refused.</summary>
    public static void DirectoryCopy(string sourceDirName, string destDirName, string[]? exceptFiles, bool overWrite)
    {
        ZPath.RefuseInside(sourceDirName, destDirName);
        Directory.CreateDirectory(destDirName);
        foreach (var file in new DirectoryInfo(sourceDirName).GetFiles())
        {
            var target = Path.Combine(destDirName, file.Name);
            if (exceptFiles is null || !exceptFiles.Any(target.EndsWith))
                file.CopyTo(target, overWrite);
        }
        foreach (var folder in new DirectoryInfo(sourceDirName).GetDirectories())
            DirectoryCopy(folder.FullName, Path.Combine(destDirName, folder.Name), exceptFiles, overWrite);
    }

    public static string? ReadString(string filePath, ENCODE_TYPE encodeType) =>
        File.Exists(filePath) ? File.ReadAllText(filePath, encodeType == ENCODE_TYPE.DEFAULT ? Encoding.Default : Encoding.UTF8) : null;

    public static void WriteString(string filePath, string content, ENCODE_TYPE encodeType)
    {
        var encoding = encodeType switch
        {
            ENCODE_TYPE.DEFAULT => Encoding.Default,
            ENCODE_TYPE.UTF8BOM => Encoding.UTF8,
            _ => _utf8,
        };
        Files.Replace(filePath, [.. encoding.GetPreamble(), .. encoding.GetBytes(content)]);
    }

    private static string Joined(string path, string fileName) => ZPath.GetRegularPath(Path.Combine(path, fileName));
}
