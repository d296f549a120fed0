namespace Orvane;

/// <summary>Column numbers of the rule tables by the names that the rules use.</summary>
public static partial class ZGameTools
{
    private static readonly Dictionary<string, int> _msgColumns = ColumnsOf<ZTableM3Msg._ID>();
    private static readonly Dictionary<string, int> _swapColumns = ColumnsOf<ZTableM3Swap._ID>();

    /// <summary>The column of a message in the message table.</summary>
    public static int GetMsgEnumByString(string key) => _msgColumns[key];

    /// <summary>The column of an element group in the swap table.</summary>
    public static int GetSwapEnumByString(string key) => _swapColumns[key];

    private static Dictionary<string, int> ColumnsOf<T>() where T : struct, Enum
    {
        var columns = new Dictionary<string, int>();
        foreach (var column in Enum.GetValues<T>())
        {
            var name = column.ToString();
            if (name.StartsWith("ID_"))
                columns[name["ID_".Length..].ToLowerInvariant()] = Convert.ToInt32(column);
        }
        return columns;
    }
}
