namespace Orvane;

/// <summary>What the looks at the network have shown so far.</summary>
public sealed class InternetConnectionState
{
    public int successCount;
    public int failedCount;

    /// <summary>1 connected, 0 not, -1 not known yet.</summary>
    public int lastIsConnect = -1;
}
