namespace Orvane.Engine;

/// <summary>An object that a <see cref="RecyclingList"/> shows in one place after the other.</summary>
public sealed class ListItem : Component
{
    /// <summary>Which item of the list it shows.</summary>
    public int Index { get; internal set; }

    /// <summary>For the one who fills it: whether the first-time work is done. The list never changes it.</summary>
    public bool SetUp { get; set; }

    /// <summary>Free room behind the item.</summary>
    public float Spacing { get; set; }

    /// <summary>Where it waits when it is not shown.</summary>
    internal Stack<ListItem>? Home { get; set; }
}
