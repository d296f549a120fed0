using System.Numerics;

namespace Orvane.Engine;

public sealed class ParticleView : Renderer
{
    public bool Emitting { get; set; }
    public float Rate { get; set; }
    public bool Loop { get; set; }
    public float Duration { get; set; }
    public float Delay { get; set; }
    public Vector2 Lifetime { get; set; }
    public Material? TrailMaterial { get; set; }
    public bool IsPlaying => throw new NotImplementedException();
    public void Emit(int count) => throw new NotImplementedException();
    public void Play(bool below = true) => throw new NotImplementedException();
    public void Pause(bool below = true) => throw new NotImplementedException();
    public void Stop(bool below = true) => throw new NotImplementedException();
    public void Clear(bool below = true) => throw new NotImplementedException();
}
