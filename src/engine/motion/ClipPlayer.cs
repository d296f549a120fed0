namespace Orvane.Engine;

public sealed class ClipPlayer : Component
{
    public Clip? Get(string name) => throw new NotImplementedException();
    public void Add(Clip clip, string? name = null) => throw new NotImplementedException();
    public Clip? Auto { get; set; }
    public float Play(string name) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
}
