namespace ZNotification;

/// <summary>A planned notification, as the device gets it.</summary>
public sealed class sNotification
{
    public int id;
    public int seqId;
    /// <summary>When it is due: seconds of the device's own clock.</summary>
    public long endTime;
    public long seconds;
    public string title = "";
    public string text = "";
    public int intervalSeconds;
    public string extra = "";
}
