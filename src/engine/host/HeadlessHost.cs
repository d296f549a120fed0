using System.Numerics;

namespace Orvane.Engine;

public sealed class HeadlessHost : Host
{
    private DateTime utcNow;

    public HeadlessHost(HostOptions o) : base(o) => throw new NotImplementedException();
    public void Step(float seconds = 1f / 60) => throw new NotImplementedException();
    public void Play(float seconds) => throw new NotImplementedException();
    public Texture Draw(int width, int height) => throw new NotImplementedException();
    public void Press(Vector2 at) => throw new NotImplementedException();
    public void Move(Vector2 to) => throw new NotImplementedException();
    public void Release() => throw new NotImplementedException();
    public void Tap(Vector2 at) => throw new NotImplementedException();
    public void Tap(string objectName) => throw new NotImplementedException();
    public void Press(Key key) => throw new NotImplementedException();
    public void Type(string text) => throw new NotImplementedException();
    public new DateTime UtcNow { get => utcNow; set => utcNow = value; }
    public void Sleep(double seconds) => throw new NotImplementedException();
    public void Pause(bool paused) => throw new NotImplementedException();
    internal override void Present() { }
}
