/*
 * Each of the three calls throws NotImplementedException at once, before it touches done, so a
 * caller gets neither a path nor null.
 */
namespace Orvane.Engine;

public static class FilePicker
{
    public static void Open(string title, string folder, string extension, Action<string?> done) => throw new NotImplementedException();
    public static void Save(string title, string folder, string name, Action<string?> done) => throw new NotImplementedException();
    public static void Folder(string title, string folder, Action<string?> done) => throw new NotImplementedException();
}
