/*
 * Marks a node as a landing place for rewards and plays the arrival there. PlayAddEffect lets the
 * node jump and starts one particle effect, which is loaded at the first arrival and then used
 * again.
 */
namespace Orvane;

/// <summary>A place where flying rewards land.</summary>
public abstract class ZUserResourceTarget : ZComponentBase
{
    private const float EffectSeconds = 1;

    private ParticleView? _addEffect;
    private int _hitCount;
    /// <summary>
    /// Taken once, at the first jump. An arrival during a jump would otherwise read an enlarged
    /// scale as the resting one, and the node would stay too big.
    /// </summary>
    private Vector3? _restScale;

    /// <summary>Where exactly; the object itself when not set.</summary>
    [Authored] public SceneObject? flyTarget { get; set; }
    [Authored] public bool isTarget { get; set; } = true;

    public virtual SceneObject GetFlyTarget() => flyTarget.Exists() ? flyTarget : Object;

    /// <summary>A small jump, and sparks where a reward has arrived. Another arrival keeps them going.</summary>
    public virtual void PlayAddEffect(Vector3 position)
    {
        if (Removed)
            return;
        Jump(GetFlyTarget().Node);
        if (!_addEffect.Exists())
        {
            if (Assets.Load<Template>("Prefabs/FX/Fx_ADD")?.Copy(Object) is not { } copy)
                return;
            copy.Node.LocalScale = Vector3.One;
            _addEffect = copy.Get<ParticleView>();
        }
        if (_addEffect is not { } effect)
            return;
        effect.Node.Position = position;
        effect.Object.Active = true;
        effect.Clear();
        effect.Play();
        // Only the latest arrival may switch the sparks off: with hits at 0 and 0.6 seconds, the
        // timer at 1.0 finds a newer number and leaves them, and the one at 1.6 ends them.
        var hit = ++_hitCount;
        this.Delay(EffectSeconds, () =>
        {
            if (hit == _hitCount)
                effect.Object.Active = false;
        });
    }

    private void Jump(Node node)
    {
        var rest = _restScale ??= node.LocalScale;
        new Sequence().Append(node.ScaleTo(rest * 1.15f, 0.1f)).Append(node.ScaleTo(rest, 0.1f)).On(node);
    }
}
