namespace Orvane.Engine;

public enum LogKind { Info, Warning, Error, Assert, Exception }

public static class Log
{
    public static bool ErrorsOnly { get; set; }
    public static event Action<string, string, LogKind>? Written { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public static void Info(string text) => throw new NotImplementedException();
    public static void Warning(string text) => throw new NotImplementedException();
    public static void Error(string text) => throw new NotImplementedException();
    public static void Error(Exception e) => throw new NotImplementedException();
}
