namespace Orvane;

/// <summary>Skills that help at the start of a level, if they are lucky.</summary>
public abstract class ZChanceSkill(ZTableSkill.Entry cfg, int overrideCount) : ZSkillBase(cfg, overrideCount)
{
    protected bool Roll() => SharedRandom.Range(0, 100) < Total;
}

/// <summary>Extra moves at the start of a level.</summary>
public sealed class ZPreMoveSkill(ZTableSkill.Entry cfg, int overrideCount) : ZChanceSkill(cfg, overrideCount)
{
    private const int Moves = 2;

    public int GetMove() => Roll() ? Moves : 0;
}

/// <summary>Extra seconds at the start of a level against the clock.</summary>
public sealed class ZPreTimeSkill(ZTableSkill.Entry cfg, int overrideCount) : ZChanceSkill(cfg, overrideCount)
{
    private const int Seconds = 15;

    public int GetTime() => Roll() ? Seconds : 0;
}

/// <summary>A free booster on the board at the start of a level.</summary>
public sealed class ZPreBoosterSkill(ZTableSkill.Entry cfg, int overrideCount) : ZChanceSkill(cfg, overrideCount)
{
    private static readonly string[] _boosterPool = ["line_v", "line_h", "square_erase", "color_erase", "bomb"];
    private static readonly int[] _boosterWeight = [20, 20, 20, 5, 10];

    private Dictionary<ZCoordinate, ZElementName> _replaceDic = [];

    /// <summary>The cells that became boosters at this level's start, and what they became.</summary>
    public Dictionary<ZCoordinate, ZElementName> replaceDic { get => _replaceDic; set => _replaceDic = value; }

    public List<string> GetBoosters() => Roll() ? [CommonUtils.RandomElementByWeight(_boosterPool, _boosterWeight)] : [];
}
