namespace Orvane.Engine;

/// <summary>Cuts what lies below its object to its rectangle, for the eye and for touches.</summary>
public sealed class Mask : Component
{
}
