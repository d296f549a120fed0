using System.Numerics;

namespace Orvane.Engine;

public sealed class HeadlessHost : Host
{
    public HeadlessHost(HostOptions o) => throw new NotImplementedException();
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
    public DateTime UtcNow { get; set; }
    public void Sleep(double seconds) => throw new NotImplementedException();
    public void Pause(bool paused) => throw new NotImplementedException();
}
