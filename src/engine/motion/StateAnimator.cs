namespace Orvane.Engine;

public sealed class StateAnimator : Component
{
    public void Play(string state) => throw new NotImplementedException();
    public void Set(string parameter, bool value) => throw new NotImplementedException();
    public void Set(string parameter, int value) => throw new NotImplementedException();
}
