namespace Orvane;

/// <summary>A place where flying rewards land.</summary>
public abstract class ZUserResourceTarget : ZComponentBase
{
    private const float EffectSeconds = 1;

    private ParticleView? _addEffect;
    private int _hitCount;

    /// <summary>Where exactly; the object itself when not set.</summary>
    [Authored] public SceneObject? flyTarget { get; set; }
    [Authored] public bool isTarget { get; set; } = true;

    public virtual SceneObject GetFlyTarget() => flyTarget.Exists() ? flyTarget : Object;

    /// <summary>Sparks where a reward has arrived. Another arrival keeps them going.</summary>
    public virtual void PlayAddEffect(Vector3 position)
    {
        if (Removed) return;
        if (!_addEffect.Exists())
        {
            if (Assets.Load<Template>("Prefabs/FX/Fx_ADD")?.Copy(Object) is not { } copy) return;
            copy.Node.LocalScale = Vector3.One;
            _addEffect = copy.Get<ParticleView>();
        }
        if (_addEffect is not { } effect) return;
        effect.Node.Position = position;
        effect.Object.Active = true;
        effect.Clear();
        effect.Play();
        var hit = ++_hitCount;
        this.Delay(EffectSeconds, () =>
        {
            if (hit == _hitCount) effect.Object.Active = false;
        });
    }
}
