namespace Orvane.Engine;

public sealed class Clip
{
    public string Name => throw new NotImplementedException();
    public float Length => throw new NotImplementedException();
    public bool Loop => throw new NotImplementedException();
}
