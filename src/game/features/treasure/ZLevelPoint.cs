namespace Orvane;

/// <summary>A stepping stone of the treasure trail: won, next, or still ahead.</summary>
public sealed class ZLevelPoint : ZComponentBase
{
    // Numbers and their rims, by the light that a stone lies in.
    private static readonly Color _bright = new(1, 0.99f, 0.89f), _dull = new(0.9f, 0.886f, 0.8f);
    private static readonly Color _wonRim = new(0.184f, 0.353f, 0.133f), _nowRim = new(0.541f, 0.247f, 0.047f), _aheadRim = new(0.29f, 0.302f, 0.251f);

    /// <summary>Bobs the marker over the next stone.</summary>
    [Authored] public ClipPlayer ani { get; set; } = null!;
    [Authored] public SceneObject nowFlag { get; set; } = null!;
    [Authored] public Image levelFlag { get; set; } = null!;
    [Authored] public Label levelLabel { get; set; } = null!;
    [Authored] public Outline levelOutline { get; set; } = null!;
    /// <summary>The step on the map, from 1.</summary>
    [Authored] public int level { get; set; }

    [Authored] public Sprite? won { get; set; }
    [Authored] public Sprite? now { get; set; }
    [Authored] public Sprite? ahead { get; set; }
    /// <summary>The light in which a stone lies that is still ahead.</summary>
    [Authored] public Color aheadColor { get; set; } = new(1, 1, 1);

    public void Init()
    {
        var current = ZOrvaneTreasureHelper.OrvaneTreasureData.level;
        levelLabel.Text = level.ToString();
        nowFlag.Active = current == level;
        levelFlag.Sprite = current > level ? won : current == level ? now : ahead;
        levelFlag.Color = current < level ? aheadColor : new(1, 1, 1);
        levelLabel.Color = current < level ? _dull : _bright;
        levelOutline.Color = current > level ? _wonRim : current == level ? _nowRim : _aheadRim;
        if (current == level)
            ani.Play("Ani_updown");
        else
            ani.Stop();
    }

    public void OnLevel() => GetEventComp().Send(ClickOrvaneTreasureLevelPoint.Create(level));

    protected override void OnStart() => GetEventComp().Listen<DebugOrvaneTreasureLevel>(_ => Init());

    protected override void OnEnable() => Init();
}
