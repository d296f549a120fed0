namespace Orvane.Engine;

public sealed class Mask : Component
{
}
