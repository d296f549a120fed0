using System.Collections.Concurrent;

namespace Orvane;

// The columns of the rule tables.
public static partial class ZGameTools
{
    // Games without a screen ask on several threads.
    private static readonly ConcurrentDictionary<string, int> _m3MsgEnumMap = new();
    private static readonly ConcurrentDictionary<string, int> _m3SwapEnumMap = new();

    /// <summary>The column of a message in the message table.</summary>
    public static int GetMsgEnumByString(string key) => GetColumn<ZTableM3Msg._ID>(_m3MsgEnumMap, key);

    /// <summary>The column of a partner's group in the swap table.</summary>
    public static int GetSwapEnumByString(string key) => GetColumn<ZTableM3Swap._ID>(_m3SwapEnumMap, key);

    private static int GetColumn<T>(ConcurrentDictionary<string, int> known, string key) where T : struct, Enum =>
        known.GetOrAdd(key, static name => Convert.ToInt32(CommonUtils.ParseEnum<T>(("id_" + name).ToUpperInvariant())));
}
