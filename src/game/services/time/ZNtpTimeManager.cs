namespace NTP;

/// <summary>Asks network time servers for the time and sets the game clock by it.</summary>
public sealed class ZNtpTimeManager
{
    public void GetNTPTimeAsync() { }
}
