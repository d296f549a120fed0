namespace Orvane;

/// <summary>Lets touches through to what lies below.</summary>
public sealed class ZEventPass : TouchFilter
{
    public override bool Catches(Vector2 screenPoint) => false;
}
