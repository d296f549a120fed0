namespace Orvane;

/// <summary>
/// What lies behind and before the treasure trail. The further away, the slower it passes; and from one stretch of the
/// way to the next the evening grows later.
/// </summary>
public sealed class ZTrailScenery : ZComponentBase
{
    /// <summary>Moves with the trail, but only by a share of its way.</summary>
    public sealed class Layer
    {
        public RectNode node { get; set; } = null!;
        public float share { get; set; }
    }

    /// <summary>The hour at which the player walks a stretch.</summary>
    public sealed class Hour
    {
        public Image sky { get; set; } = null!;
        public Image light { get; set; } = null!;
        /// <summary>What moves and glows there; at rest while nobody sees it.</summary>
        public SceneObject life { get; set; } = null!;
        /// <summary>The light on the far woods, and on the nearer ones.</summary>
        public Color far { get; set; } = new(1, 1, 1);
        public Color middle { get; set; } = new(1, 1, 1);
        /// <summary>Where the tree at the end of the trail stands, and how large it has grown.</summary>
        public Vector2 tree { get; set; }
        public float treeScale { get; set; }
    }

    // The next hour begins in the last quarter of a stretch.
    private const float Dusk = 0.75f;

    private float _shownAt = float.NaN;

    /// <summary>The trail itself, which the player drags.</summary>
    [Authored] public RectNode trail { get; set; } = null!;
    [Authored] public float stretchWidth { get; set; }
    [Authored] public Layer[] layers { get; set; } = [];
    /// <summary>One for each stretch.</summary>
    [Authored] public Hour[] hours { get; set; } = [];
    [Authored] public Image[] far { get; set; } = [];
    [Authored] public Image[] middle { get; set; } = [];
    [Authored] public Image tree { get; set; } = null!;

    protected override void OnEnable() => _shownAt = float.NaN;

    protected override void OnLateFrame()
    {
        var place = trail.AnchoredPosition.X;
        if (place == _shownAt)
            return;
        _shownAt = place;
        foreach (var layer in layers)
            layer.node.AnchoredPosition = layer.node.AnchoredPosition with { X = place * layer.share };
        // The middle of the screen, counted in stretches.
        var middleAt = Math.Clamp(-place / stretchWidth, 0, hours.Length);
        var now = Math.Min((int)middleAt, hours.Length - 1);
        var next = Math.Min(now + 1, hours.Length - 1);
        var dusk = next == now ? 0 : Math.Clamp((middleAt - now - Dusk) / (1 - Dusk), 0, 1);
        for (var i = 0; i < hours.Length; i++)
        {
            var seen = i == now ? 1 : i == next ? dusk : 0;
            Show(hours[i].sky, seen);
            // Lights lie one over the other: only both together give a whole one.
            Show(hours[i].light, i == now ? 1 - dusk : seen);
            hours[i].life.Active = Math.Abs(middleAt - i - 0.5f) < 1.2f;
        }
        Tint(far, Mix(hours[now].far, hours[next].far, dusk));
        Tint(middle, Mix(hours[now].middle, hours[next].middle, dusk));
        ShowTree(middleAt, now, next, dusk);
    }

    // It grows from the middle of one stretch to that of the next, and gives way to the real one.
    private void ShowTree(float middleAt, int now, int next, float dusk)
    {
        var at = Math.Clamp(middleAt - 0.5f, 0, hours.Length - 1);
        var from = hours[Math.Min((int)at, hours.Length - 2)];
        var to = hours[Math.Min((int)at, hours.Length - 2) + 1];
        var share = Math.Clamp(at - Math.Min((int)at, hours.Length - 2), 0, 1);
        var node = (RectNode)tree.Node;
        node.AnchoredPosition = Vector2.Lerp(from.tree, to.tree, share);
        node.LocalScale = new Vector3(float.Lerp(from.treeScale, to.treeScale, share));
        Show(tree, now == hours.Length - 1 ? 0 : next == hours.Length - 1 ? 1 - dusk : 1);
    }

    private static void Show(Image picture, float alpha)
    {
        picture.Object.Active = alpha > 0;
        picture.Color = picture.Color with { A = alpha };
    }

    private static void Tint(Image[] pictures, Color color)
    {
        foreach (var picture in pictures)
            picture.Color = color;
    }

    private static Color Mix(Color from, Color to, float share) =>
        new(float.Lerp(from.R, to.R, share), float.Lerp(from.G, to.G, share), float.Lerp(from.B, to.B, share));
}
