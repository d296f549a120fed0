namespace Orvane;

/// <summary>A data table that cannot be read; the message names the table and the place.</summary>
public sealed class ZTableException(string message) : IOException(message)
{
    public static ZTableException ErrorReader(string format, params object[] args) => new(string.Format(format, args));
}
