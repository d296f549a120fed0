namespace ZMatch3Editor;

/// <summary>One row of a drop list: what drops and how often, "0" for never.</summary>
public struct DropCfgItem(string name, ZElementName type, string weight)
{
    public string name = name;
    public ZElementName type = type;
    public string weight = weight;
}
