namespace Orvane;

/// <summary>A chest, from plain wood to gold, or a pot of the mushroom ring. All of them wait and open alike.</summary>
public sealed class ZChest : ZComponentBase
{
    public enum Look
    {
        /// <summary>Not earned yet.</summary>
        Shut,
        /// <summary>Shut, but impatient: it can be opened.</summary>
        Ready,
        /// <summary>Open, with all that lies in it.</summary>
        Full,
        Empty,
    }

    /// <summary>How long it takes to open; then is the time to hand out what it holds.</summary>
    public const float OpenSeconds = 0.75f;

    private const string ReadyClip = "chest_full", OpenClip = "chest_open";

    private int _kind = 1;
    private Look _look;

    [Authored] public Image body { get; set; } = null!;
    [Authored] public Image lid { get; set; } = null!;
    /// <summary>The lid, thrown back.</summary>
    [Authored] public Image back { get; set; } = null!;
    [Authored] public SceneObject loot { get; set; } = null!;
    [Authored] public Image glow { get; set; } = null!;
    [Authored] public SceneObject sparks { get; set; } = null!;

    /// <summary>The folder with its pictures: a body, a lid and a lid thrown back for each kind.</summary>
    [Authored] public string pictures { get; set; } = "UI/Chest";

    /// <summary>From 1 on.</summary>
    [Authored]
    public int kind
    {
        get => _kind;
        set
        {
            _kind = value;
            if (body is not null)
                Dress();
        }
    }

    [Authored]
    public Look look
    {
        get => _look;
        set
        {
            _look = value;
            if (body is not null)
                Pose();
        }
    }

    /// <summary>Opens it; afterwards it stands there full.</summary>
    public void Open()
    {
        _look = Look.Full;
        Object.Get<ClipPlayer>()?.Play(OpenClip);
    }

    protected override void OnCreate() => Dress();

    // Switched off, it has lost its clip.
    protected override void OnEnable() => Pose();

    private void Dress()
    {
        body.Sprite = Assets.Load<Sprite>($"{pictures}/body-{_kind}");
        lid.Sprite = Assets.Load<Sprite>($"{pictures}/lid-{_kind}");
        back.Sprite = Assets.Load<Sprite>($"{pictures}/open-{_kind}");
    }

    private void Pose()
    {
        // Ended first: a clip leaves its last pose behind.
        var player = Object.Get<ClipPlayer>();
        player?.Stop();
        var open = _look is Look.Full or Look.Empty;
        CommonUtils.Normalize(body.Node.Parent!);
        lid.Object.Active = !open;
        back.Object.Active = open;
        loot.Active = _look == Look.Full;
        lid.Node.LocalScale = back.Node.LocalScale = loot.Node.LocalScale = Vector3.One;
        glow.Object.Active = _look is Look.Ready or Look.Full;
        sparks.Active = false;
        if (_look == Look.Ready)
            player?.Play(ReadyClip);
    }
}
