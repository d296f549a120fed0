namespace Orvane;

/// <summary>Lets what lies on a panel come up piece by piece when its dialog opens, the last piece last.</summary>
public sealed class ZPanelEntrance : Component
{
    private const float First = 0.08f, Next = 0.04f, Length = 0.2f, From = 0.8f;

    private static readonly Func<float, float> _ease = Ease.OutBack();

    private readonly List<(Node Node, Vector3 Scale)> _pieces = [];
    private double _start;

    /// <summary>Parts that belong to the frame and stay with it.</summary>
    [Authored] public Node[] still { get; set; } = [];

    protected override void OnStart()
    {
        foreach (var child in Node.Children)
            if (child.Object.Active && !still.Contains(child))
                _pieces.Add((child, child.LocalScale));
        _start = Clock.Time;
        Place();
    }

    protected override void OnFrame() => Place();

    private void Place()
    {
        var since = (float)(Clock.Time - _start) - First;
        foreach (var (node, scale) in _pieces)
        {
            node.LocalScale = scale * (From + (1 - From) * _ease(Math.Clamp(since / Length, 0, 1)));
            since -= Next;
        }
        if (since + Next >= Length)
            Enabled = false;
    }
}
