namespace Orvane.Engine;

public sealed class Sequence : Tween
{
    public Sequence Append(Tween t) => throw new NotImplementedException();
    public Sequence Join(Tween t) => throw new NotImplementedException();
    public Sequence Insert(float at, Tween t) => throw new NotImplementedException();
    public Sequence Wait(float seconds) => throw new NotImplementedException();
    public Sequence Call(Action action) => throw new NotImplementedException();
}
