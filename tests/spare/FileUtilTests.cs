/*
 * Checks the file and folder helpers against real files in a temporary folder, which is made anew
 * for each test and removed by Dispose. The tests look less at the calls than at what lies on disk
 * afterwards: the old file after a failed copy, no target after a refused one, no empty folders
 * after a clean-up.
 */
namespace Orvane.Spare.Tests;

/// <summary>Files are never lost on the way.</summary>
public sealed class FileUtilTests : IDisposable
{
    private readonly TempFolder _temp = new();
    private string Folder => _temp.Path;

    public void Dispose() => _temp.Dispose();

    [Fact]
    public void A_failed_write_keeps_the_old_file()
    {
        var file = Path.Combine(Folder, "save");
        ZFileUtil.WriteString(file, "old", ENCODE_TYPE.UTF8BOM);
        // 0xEF is the first byte of the UTF-8 byte order mark. Reading the file as plain UTF8
        // below must still give "old", without the mark.
        Assert.Equal(0xEF, File.ReadAllBytes(file)[0]);
        Assert.Throws<FileNotFoundException>(() => ZFileUtil.CopyFile(Path.Combine(Folder, "missing"), file));
        ZFileUtil.CopyFile(file, file);
        Assert.Equal("old", ZFileUtil.ReadString(file, ENCODE_TYPE.UTF8));
        // Only "save" is found, so neither the failed copy nor the copy onto itself left a second
        // file behind.
        Assert.Equal(["save"], ZFileUtil.SearchSimilarityFiles(Folder, ""));
    }

    [Fact]
    public void A_folder_is_copied_with_all_in_it_but_never_into_itself()
    {
        var from = Path.Combine(Folder, "a");
        ZFileUtil.SaveFile(Path.Combine(from, "inner"), "x.txt", [1]);
        ZFileUtil.SaveFile(from, "y.log", [2]);
        Assert.Throws<IOException>(() => ZPath.CopyFolder(from, Path.Combine(from, "copy")));
        // The slash at the end must not hide that the target lies inside the source.
        Assert.Throws<IOException>(() => ZFileUtil.DirectoryCopy(from + "/", Path.Combine(from, "copy"), null, true));
        Assert.False(Directory.Exists(Path.Combine(from, "copy")));
        ZPath.CopyFolder(from, from + "/");
        // "ab" begins with the same letters as "a" but lies beside it, so comparing bare path
        // beginnings would refuse this copy wrongly.
        ZPath.CopyFolder(from, Path.Combine(Folder, "ab"));
        Assert.Equal([1], ZFileUtil.LoadFile(Path.Combine(Folder, "ab", "inner"), "x.txt"));
        Assert.Equal(["x.txt", "x.txt"], ZFileUtil.SearchFiles(Folder, ["y.log"]).Select(file => file.Name));
    }

    [Fact]
    public void Only_folders_without_any_file_go()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "a", "b", "c"));
        ZFileUtil.SaveFile(Path.Combine(Folder, "a", "d"), "kept", [1]);
        Assert.False(ZPath.RemoveEmptyDirectory(Path.Combine(Folder, "a")));
        // "b" goes together with the empty "c" in it. "d" holds a file and stays, which is why the
        // call returns false for "a".
        Assert.Equal([Path.Combine(Folder, "a", "d")], Directory.GetDirectories(Path.Combine(Folder, "a")));
        Assert.Equal("file:///data/a.txt", ZPath.GetRemotePath("/data", "a.txt"));
    }
}
