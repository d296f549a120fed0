namespace Orvane.Engine;

public sealed class Curve
{
    public float At(float x) => throw new NotImplementedException();
}
