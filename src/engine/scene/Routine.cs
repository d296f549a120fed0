namespace Orvane.Engine;

public sealed class Routine
{
    public bool Running => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
