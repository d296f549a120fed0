namespace ZMatch3;

/// <summary>
/// On every effect from the pool: tells one use from the next. Note <see cref="useNumber"/> when an effect is taken;
/// a later step that finds another number must leave the effect alone.
/// </summary>
public sealed class ZPooledFx : Component
{
    private ZNodeLooks? _looks;

    public int useNumber { get; private set; }

    protected override void OnCreate() => _looks = new(Node);

    public void Park()
    {
        useNumber++;
        _looks?.Restore();
    }
}
