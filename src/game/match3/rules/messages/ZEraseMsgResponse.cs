namespace ZMatch3;

/// <summary>
/// What should happen to the board. Reactions only write it down here; the move flow carries it out in one step.
/// Every builder answers the response itself, so calls can be chained, and ignores what is missing.
/// </summary>
public sealed partial class ZEraseMsgResponse : IEraseReusableItem
{
    private readonly List<IEraseAnim> _anims = [];
    private readonly List<ZEraseMsg> _patterns = [];
    private readonly List<ZEraseElement> _erases = [];
    private readonly List<ModifyData> _modifies = [];
    private readonly List<GenData> _gens = [];
    private readonly List<BlockCellData> _blockCells = [];
    private readonly List<RocketTargetData> _rocketTarget = [];
    private readonly List<ZElementName> _collectTarget = [];
    private readonly Dictionary<ZElementName, int> _scoreDistribution = [];
    private int _power;
    private int _levelScore;
    private int _genSpecial;
    private SwapType _swapType;
    private bool _isSpecialSwap;

    public List<IEraseAnim> anims => _anims;

    /// <summary>New messages; whoever made the response puts them on the timeline.</summary>
    public List<ZEraseMsg> patterns => _patterns;

    /// <summary>Elements to remove, each once.</summary>
    public List<ZEraseElement> erases => _erases;

    /// <summary>Elements to replace by another kind.</summary>
    public List<ModifyData> modifies => _modifies;

    /// <summary>Elements to create.</summary>
    public List<GenData> gens => _gens;

    public List<BlockCellData> blockCells => _blockCells;

    /// <summary>Cells where a plane lands.</summary>
    public List<RocketTargetData> rocketTarget => _rocketTarget;

    /// <summary>Items collected for the goal, an entry for each.</summary>
    public List<ZElementName> targets => _collectTarget;

    /// <summary>Points for the power meter.</summary>
    public int power => _power;

    public int levelScore => _levelScore;

    /// <summary>Special pieces formed by matches.</summary>
    public int genSpecial => _genSpecial;

    /// <summary>How many elements of each kind scored.</summary>
    public Dictionary<ZElementName, int> scoreDistribution => _scoreDistribution;

    public SwapType swapType => _swapType;

    /// <summary>Two special pieces were combined.</summary>
    public bool isSpecialSwap => _isSpecialSwap;

    public ZEraseMsgResponse Animate(IEraseAnim? anim)
    {
        if (anim is not null)
            _anims.Add(anim);
        return this;
    }

    public ZEraseMsgResponse Animate(IEraseAnim?[]? anims)
    {
        if (anims is not null)
        {
            foreach (var anim in anims)
                Animate(anim);
        }
        return this;
    }

    public ZEraseMsgResponse Erase(ZEraseElement e)
    {
        if (!_erases.Contains(e))
            _erases.Add(e);
        return this;
    }

    public ZEraseMsgResponse AddLevelScore(ZElementName eleName, int levelScore)
    {
        if (levelScore <= 0)
            return this;
        _levelScore += levelScore;
        _scoreDistribution[eleName] = _scoreDistribution.GetValueOrDefault(eleName) + 1;
        return this;
    }

    /// <summary>Creates an element, once for each kind and cell.</summary>
    /// <param name="canGenerate">Asked when the entry is carried out; "no" skips it.</param>
    /// <param name="generateAnim">Builds the appear animation; none: the plain one.</param>
    /// <param name="callback">Runs on the element right after it was placed.</param>
    public ZEraseMsgResponse Gen(ZCoordinate co, ZElementName name, float delay, CanGenerate? canGenerate = null,
        GenElement? generateAnim = null, Action<ZEraseElement>? callback = null)
    {
        foreach (var gen in _gens)
        {
            if (gen.name == name && gen.co == co)
                return this;
        }
        _gens.Add(new GenData
        {
            co = co,
            name = name,
            animDelay = delay,
            canGenerate = canGenerate,
            generateAnim = generateAnim,
            callback = callback,
        });
        return this;
    }

    /// <summary>Replaces an element by another kind, once for each element and kind.</summary>
    /// <param name="onModify">Builds the change animation; none: the one of the element's view settings.</param>
    /// <param name="callback">Runs on the new element.</param>
    public ZEraseMsgResponse Modify(ZEraseElement e, ZElementName n, float delay, ModifyElement? onModify = null,
        Action<ZEraseElement>? callback = null)
    {
        if (!ContainModifyData(e, n))
            _modifies.Add(new ModifyData { element = e, toName = n, animDelay = delay, onModify = onModify, callback = callback });
        return this;
    }

    public bool ContainModifyData(ZEraseElement e, ZElementName n)
    {
        foreach (var modify in _modifies)
        {
            if (ReferenceEquals(modify.element, e) && modify.toName == n)
                return true;
        }
        return false;
    }

    public ZEraseMsgResponse Pattern(ZEraseMsg? msg)
    {
        if (msg is not null)
            _patterns.Add(msg);
        return this;
    }

    public ZEraseMsgResponse Pattern(ReadOnlySpan<ZEraseMsg> msgs)
    {
        _patterns.AddRange(msgs);
        return this;
    }

    public ZEraseMsgResponse Pattern(List<ZEraseMsg>? msgs)
    {
        if (msgs is not null)
            _patterns.AddRange(msgs);
        return this;
    }

    /// <summary>Pieces made by these messages let the waves pass that are given out from here on.</summary>
    public ZEraseMsgResponse IgnoreNextGroupIdBegin(List<ZEraseMsg>? msgs)
    {
        if (msgs is not null)
        {
            foreach (var msg in msgs)
                msg.ignore_begin = ZPatternHelper.GetCurrentId();
        }
        return this;
    }

    /// <summary>Ends the range that <see cref="IgnoreNextGroupIdBegin"/> began.</summary>
    public ZEraseMsgResponse IgnoreNextGroupIdEnd(List<ZEraseMsg>? msgs)
    {
        if (msgs is not null)
        {
            foreach (var msg in msgs)
                msg.ignore_end = ZPatternHelper.GetCurrentId();
        }
        return this;
    }

    public ZEraseMsgResponse SwapBack() => Swap(SwapType.INVALID);
    public ZEraseMsgResponse SwapReversible() => Swap(SwapType.REVERSIBLE);
    public ZEraseMsgResponse SwapIrreversible() => Swap(SwapType.IRREVERSIBLE);

    public ZEraseMsgResponse SpecialSwap()
    {
        _isSpecialSwap = true;
        return this;
    }

    /// <summary>Charges the paper plane as the power table says for the key. Score toward the goal is <see cref="AddLevelScore"/>.</summary>
    public ZEraseMsgResponse AddScore(string? m3ScoreKey)
    {
        if (m3ScoreKey is not null)
            _power += ZTableManager.Instance.GetM3PowerByID(m3ScoreKey)?.Power ?? 0;
        return this;
    }

    public ZEraseMsgResponse GenSpecial()
    {
        _genSpecial++;
        return this;
    }

    public ZEraseMsgResponse BlockCell(ZCoordinate co, int segCount)
    {
        _blockCells.Add(new BlockCellData { co = co, segCount = segCount });
        return this;
    }

    /// <summary>Keeps whatever comes to stand in the cell out of matches for a while.</summary>
    public ZEraseMsgResponse HoldElement(ZCoordinate co, uint segCount) => Pattern(ZPatternHelper.HoldElementMsg(co, segCount));

    public ZEraseMsgResponse Target(ZElementName name)
    {
        _collectTarget.Add(name);
        return this;
    }

    public ZEraseMsgResponse RocketTarget(ZCoordinate co, uint segCount)
    {
        _rocketTarget.Add(new RocketTargetData { co = co, segCount = segCount });
        return this;
    }

    /// <summary>The cells whose content this response will change by making or replacing elements, each once.</summary>
    public List<ZCoordinate> GetUnstableCoordinates()
    {
        var cells = new List<ZCoordinate>(_gens.Count + _modifies.Count);
        foreach (var gen in _gens)
        {
            if (!cells.Contains(gen.co))
                cells.Add(gen.co);
        }
        foreach (var modify in _modifies)
        {
            if (!cells.Contains(modify.element.coordinate))
                cells.Add(modify.element.coordinate);
        }
        return cells;
    }

    public void Reuse()
    {
        _anims.Clear();
        _patterns.Clear();
        _erases.Clear();
        _modifies.Clear();
        _gens.Clear();
        _blockCells.Clear();
        _rocketTarget.Clear();
        _collectTarget.Clear();
        _scoreDistribution.Clear();
        _power = _levelScore = _genSpecial = 0;
        _swapType = SwapType.INVALID;
        _isSpecialSwap = false;
    }

    private ZEraseMsgResponse Swap(SwapType type)
    {
        _swapType = type;
        return this;
    }
}
