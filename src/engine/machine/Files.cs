namespace Orvane.Engine;

public static class Files
{
    public static string Content => throw new NotImplementedException();
    public static string ReadOnly => throw new NotImplementedException();
    public static string Data => throw new NotImplementedException();
    public static void Replace(string path, byte[] bytes, bool keepOld = false) => throw new NotImplementedException();
    public static void Open(string pathOrAddress) => throw new NotImplementedException();
}
