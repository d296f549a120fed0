namespace Orvane;

// The columns of the rule tables.
public static partial class ZGameTools
{
    private static readonly Dictionary<string, int> _m3MsgEnumMap = [];
    private static readonly Dictionary<string, int> _m3SwapEnumMap = [];

    /// <summary>The column of a message in the message table.</summary>
    public static int GetMsgEnumByString(string key) => GetColumn<ZTableM3Msg._ID>(_m3MsgEnumMap, key);

    /// <summary>The column of a partner's group in the swap table.</summary>
    public static int GetSwapEnumByString(string key) => GetColumn<ZTableM3Swap._ID>(_m3SwapEnumMap, key);

    private static int GetColumn<T>(Dictionary<string, int> known, string key) where T : struct, Enum
    {
        if (!known.TryGetValue(key, out var column))
            known.Add(key, column = Convert.ToInt32(CommonUtils.ParseEnum<T>(("id_" + key).ToUpperInvariant())));
        return column;
    }
}
