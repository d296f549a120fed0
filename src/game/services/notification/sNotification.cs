namespace ZNotification;

/// <summary>A planned notification, as the device gets it.</summary>
public sealed class sNotification
{
    /// <summary>Its place in the plan.</summary>
    public int id;

    /// <summary>When it is due: Unix seconds of the device's own clock.</summary>
    public long endTime;
    public string title = "";
    public string text = "";
}
