/*
 * Builds a fresh list of the channels on every lookup and searches it from the top, so a changed
 * result never reaches the next lookup.
 */
namespace Orvane;

/// <summary>A way by which the game reaches its players, with the version it hands out.</summary>
public sealed class ZGameChannel
{
    public enum Channel
    {
        None = 0,
        Oppo = 1,
        XiaoMi = 2,
        TapTap = 3,
        HaoYou = 4,
    }

    public Channel channel;
    public string packageId = "";
    public int androidBuildVersion;
    public string appVersion = "";

    public static ZGameChannel Create(Channel channel, string packageId, int version) => new()
    {
        channel = channel,
        packageId = packageId,
        androidBuildVersion = version,
        appVersion = "1.0." + version,
    };

    public static List<ZGameChannel> GetAllGameChannels() =>
    [
        Create(Channel.TapTap, ZGameConfig.AppId, 3),
        Create(Channel.HaoYou, ZGameConfig.AppId, 3),
    ];

    /// <summary>The channel of this build.</summary>
    public static ZGameChannel? GetGameChannel() => GetGameChannel(Channel.TapTap);

    /// <summary>
    /// None, Oppo and XiaoMi have no entry in the list, so they give null.
    /// </summary>
    public static ZGameChannel? GetGameChannel(Channel channel) => GetAllGameChannels().Find(c => c.channel == channel);

    /// <summary>
    /// Both entries carry the same package id, so ZGameConfig.AppId gives the first one, TapTap;
    /// another id gives null.
    /// </summary>
    public static ZGameChannel? GetGameChannelByPackageId(string packageId) => GetAllGameChannels().Find(c => c.packageId == packageId);
}
