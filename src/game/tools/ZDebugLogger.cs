namespace Orvane;

/// <summary>Keeps the last lines of the log for the debug panel.</summary>
public sealed class ZDebugLogger : Singleton<ZDebugLogger>
{
    public void Init() { }
}
