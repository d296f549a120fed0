namespace Orvane;

/// <summary>A small sample scene: insects come in from the sides for ever.</summary>
public sealed class Main : Component
{
    [Authored] public uint toSpawn { get; set; } = 8;

    /// <summary>What crawls, each with a <see cref="Bug"/>.</summary>
    [Authored] public Template[] bugs { get; set; } = [];

    protected override void OnStart() => StartRoutine(Spawn());

    private IEnumerator<Wait> Spawn()
    {
        while (bugs.Length > 0)
        {
            bugs[SharedRandom.Range(0, bugs.Length)].Copy();
            yield return Wait.Seconds(SharedRandom.Range(0f, 1f));
        }
    }
}
