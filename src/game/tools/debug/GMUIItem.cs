namespace Orvane;

/// <summary>The tabs of the debug panel.</summary>
public enum GMGroupKind
{
    COMMON = 0,
    INPUT = 1,
    MATCH3 = 2,
    TREASURE = 3,
}

public enum GMUIType
{
    BUTTON = 0,
    INPUT_FIELD = 1,
}

/// <summary>One tab: its caption and its commands.</summary>
public sealed class GMGroup(string groupName)
{
    public string groupName { get; } = groupName;
    public List<GMUIItem> uiItemList { get; } = [];
}

/// <summary>One command: a button, or up to two fields with up to two buttons that read them.</summary>
public sealed class GMUIItem
{
    private GMUIItem() { }

    public GMUIType type { get; private init; }
    public string btnName { get; private init; } = "";

    /// <summary>Empty for no second button; likewise the second field.</summary>
    public string btnName2 { get; private init; } = "";
    public string placeText1 { get; private init; } = "";
    public string placeText2 { get; private init; } = "";
    public Action? btnCallback { get; private init; }
    public Action<string, string>? inputCallback1 { get; private init; }
    public Action<string, string>? inputCallback2 { get; private init; }

    /// <summary>How many places it takes on the panel.</summary>
    public int Places => type == GMUIType.BUTTON ? 1 : 2 + (placeText2 == "" ? 0 : 1) + (btnName2 == "" ? 0 : 1);

    public static GMUIItem CreateButton(string btnName, Action callback) => new() { btnName = btnName, btnCallback = callback };

    public static GMUIItem CreateInput(
        string placeText1, string placeText2, string btnName1, string btnName2, Action<string, string> callback1, Action<string, string>? callback2) => new()
        {
            type = GMUIType.INPUT_FIELD,
            placeText1 = placeText1,
            placeText2 = placeText2,
            btnName = btnName1,
            btnName2 = btnName2,
            inputCallback1 = callback1,
            inputCallback2 = callback2,
        };
}
