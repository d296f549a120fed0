namespace Orvane;

/// <summary>What a product of the store is. Tables write the names.</summary>
public enum IapItemType
{
    gem = 0,
    package = 1,
    beginner = 2,
    mushroom = 3,
}
