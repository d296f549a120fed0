namespace Orvane;

/// <summary>Marks a field that is saved, under its own name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ZUserDataField : Attribute;
