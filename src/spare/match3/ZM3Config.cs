namespace ZMatch3;

/// <summary>Says of a setting of the board where it belongs and what it does.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class ZM3Config(string group, string description) : Attribute
{
    public string group { get; } = group;
    public string description { get; } = description;
}
