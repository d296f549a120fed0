namespace Orvane.Engine;

public static class Machine
{
    public static long Uptime => throw new NotImplementedException();
    public static int MemoryMb => throw new NotImplementedException();
    public static int MaxTexture => throw new NotImplementedException();
    public static string Model => throw new NotImplementedException();
    public static bool Online => throw new NotImplementedException();
    public static string Language => throw new NotImplementedException();
    public static string Country => throw new NotImplementedException();
    public static string Clipboard { get; set; } = null!;
    public static DateTime UtcNow => throw new NotImplementedException();
}
