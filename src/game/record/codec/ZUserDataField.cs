namespace Orvane;

/// <summary>Marks a field that is saved, under its own name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ZUserDataField : Attribute
{
    /// <summary>A number, or a map of numbers, of things that the player has or did: what a file holds below 0 is read as 0.</summary>
    public bool IsCount { get; init; }
}
