namespace ZMatch3;

// What the player does. Whether an action is allowed at all is decided before it comes here.
public sealed partial class ZEraseFlow
{
    /// <summary>Swaps two neighbouring cells, or refuses. A swap that leads to nothing is taken back and costs no move.</summary>
    public bool Swap(ZCoordinate cf, ZCoordinate ct)
    {
        if (!hasMoveLeft || !_eraseMap.CanSwap(cf, ct))
            return false;
        _timelineExecutor.InsertSwapSegment(this, cf, ct);
        return true;
    }

    /// <summary>The swap segment knows what the swap leads to; only a valid one ends the wait for input.</summary>
    public void DoSwap(bool valid)
    {
        if (valid)
            StopWaiting();
    }

    /// <summary>Tap to swap: the first tap selects a cell, a tap beside it swaps the two. True when it swapped.</summary>
    public bool SingleTap(ZCoordinate c)
    {
        if (_eraseMap.GetCell(c) is not { } cell)
        {
            lastTapCoordinate = ZCoordinate.invalid;
            _predefinedAnim.HideTapEffect();
            return false;
        }
        if (lastTapCoordinate.IsConnect(c) && _eraseMap.CanSwap(lastTapCoordinate, c))
        {
            var swapped = Swap(lastTapCoordinate, c);
            lastTapCoordinate = ZCoordinate.invalid;
            _predefinedAnim.HideTapEffect();
            return swapped;
        }
        lastTapCoordinate = cell.canSwap ? c : ZCoordinate.invalid;
        _predefinedAnim.ShowTapEffect(c, cell.canSwap);
        return false;
    }

    /// <summary>Sets off the piece in the cell, if it can be set off. One that a wave is about to hit goes off without a move.</summary>
    public bool DoubleTap(ZCoordinate c)
    {
        if (!hasMoveLeft || TargetOf(c, ZEraseDefine.MSG_DOUBLE_TAP) is not { } target || target.isHeld
            // Pieces that a colour clearer has turned wait for their turn.
            || _eraseMap.GetCell(c)!.IsBlocked)
            return false;
        StopWaiting();
        _timelineExecutor.InsertDoubleTapSegment(this, target);
        return true;
    }

    /// <summary>Uses a booster on a cell, or refuses; shuffling needs no cell.</summary>
    public bool UseBooster(string id, ZCoordinate co)
    {
        switch (id)
        {
            case ZEraseDefine.BOOSTER_IN_ONE_ERASE: return Spade(co);
            case ZEraseDefine.BOOSTER_IN_LINE_ERASE_H: return LineEraseH(co);
            case ZEraseDefine.BOOSTER_IN_LINE_ERASE_V: return LineEraseV(co);
            case ZEraseDefine.BOOSTER_IN_BOMB_SET: return BoomSet(co);
            case ZEraseDefine.BOOSTER_IN_SHUFFLE: return Shuffle();
            default:
                Log.Error($"nobody knows what the booster \"{id}\" does");
                return false;
        }
    }

    /// <summary>The hammer hits one cell.</summary>
    public bool Spade(ZCoordinate co)
    {
        if (TargetOf(co, ZEraseDefine.MSG_SPADE_TAP) is null)
            return false;
        StopWaiting();

        var config = ZEraseConfig.segConfig;
        var delay = config.Hammer_Animation_Seg;
        if (_predefinedAnim.Hammer(co, config.SecPerSeg * delay) is { } anim)
            _timelineExecutor.InsertAnimSegment(this, [anim]);
        _timelineExecutor.InsertMatchSegment(this, ZPatternHelper.SpadeTapPattern(co, delay));

        var cell = _eraseMap.GetCell(co)!;
        if (_eraseRuntime.goal.HasTarget(ZLvTarget.JAM) && !cell.hasJam && cell.canSpreadJam)
            _timelineExecutor.InsertMatchSegment(this, ZPatternHelper.CreateJamPattern([co], co, delay));
        return true;
    }

    /// <summary>The piece in the cell turns into a bomb.</summary>
    public bool BoomSet(ZCoordinate co)
    {
        if (TargetOf(co, ZEraseDefine.MSG_BOOMSET_TAP) is null)
            return false;
        StopWaiting();
        _timelineExecutor.InsertMatchSegment(this, ZPatternHelper.BoomSetTapPattern(co));
        return true;
    }

    /// <summary>Clears the row of the cell.</summary>
    public bool LineEraseH(ZCoordinate co)
    {
        if (TargetOf(co, ZEraseDefine.MSG_LINE_ERASE) is not { } target)
            return false;
        var hasJam = ZMapPickUtil.SameLineHHasJam(_eraseMap, co);
        StopWaiting();
        var rsp = NewResponse();
        rsp.Pattern(ZPatternHelper.EraseH(_eraseMap, co, out var left, out var right, hasJam, ignoreCenter: false, isBooster: true));
        rsp.Animate(_predefinedAnim.LineHErase(target, left, right, -1, removeView: false, hasBomb: true, ZEraseDefine.fx_dj_daodan_boom));
        PlayAndSchedule(rsp);
        return true;
    }

    /// <summary>Clears the column of the cell.</summary>
    public bool LineEraseV(ZCoordinate co)
    {
        if (TargetOf(co, ZEraseDefine.MSG_LINE_ERASE) is not { } target)
            return false;
        var hasJam = ZMapPickUtil.SameLineVHasJam(_eraseMap, co);
        StopWaiting();
        var rsp = NewResponse();
        rsp.Pattern(ZPatternHelper.EraseV(_eraseMap, co, out var up, out var down, hasJam, ignoreCenter: false, isBooster: true));
        rsp.Animate(_predefinedAnim.LineVErase(target, up, down, -1, removeView: false, hasBomb: true, ZEraseDefine.fx_dj_daodan_boom));
        PlayAndSchedule(rsp);
        return true;
    }

    public bool Shuffle()
    {
        if (!_eraseMap.CheckAndShuffle(true))
            return false;
        ZStableUtil.ShuffleAnimation(this);
        StopWaiting();
        return true;
    }

    /// <summary>Puts booster pieces on the board: those chosen before the level, dearest first, or those of a continue.</summary>
    /// <param name="except">Cells to leave alone.</param>
    /// <param name="boosterBeside">The pieces stand next to each other where they can.</param>
    /// <param name="placed">Gets the items of which at least one piece has found a place.</param>
    public bool ReplaceBoosterItems(bool isPreBooster, string[]? items, List<ZCoordinate>? except, bool boosterBeside, ICollection<string>? placed = null)
    {
        if (items is null || items.Length == 0)
            return false;
        if (isPreBooster)
            items = [.. items.OrderByDescending(id => ZTableManager.Instance.GetBoosterByID(id)?.Buy1Price ?? 0)];

        (string Item, ZElementName Name)[] pieces = [.. items.SelectMany(id => ZEraseDefine.BoosterToElements(id).Select(name => (id, name)))];
        if (pieces.Length == 0)
            return false;
        if (boosterBeside)
            ZEraseRandom.ArrayShuffle(pieces);
        if (_eraseMap.FindItemReplace([.. pieces.Select(p => p.Name)], except, boosterBeside) is not { } cells)
            return false;

        var config = ZEraseConfig.segConfig;
        var rsp = NewResponse();
        for (var i = 0; i < cells.Count; i++)
        {
            var delay = i * config.Common_Pre_Booster_Seg;
            placed?.Add(pieces[i].Item);
            rsp.Modify(PieceAt(cells[i]), pieces[i].Name, config.SecPerSeg * delay, _predefinedAnim.ModifyBooster);
            rsp.BlockCell(cells[i], delay);
        }
        PlayAndRelease(rsp);
        return true;
    }

    /// <summary>Where the boosters that skills give before a play will stand; none when there are none.</summary>
    public Dictionary<ZCoordinate, ZElementName>? GetPreBoosterSkillReplaceCoordinate(List<string>? boosters, List<ZCoordinate>? except)
    {
        if (boosters is null || boosters.Count == 0)
            return null;
        ZElementName[] names = [.. boosters.SelectMany(ZEraseDefine.BoosterToElements)];
        if (_eraseMap.FindItemReplace(names, except, false) is not { Count: > 0 } cells)
            return null;

        var places = new Dictionary<ZCoordinate, ZElementName>();
        for (var i = 0; i < cells.Count; i++)
            places[cells[i]] = names[i];
        return places;
    }

    public void PreBoosterSkillReplace(Dictionary<ZCoordinate, ZElementName> replaceDic)
    {
        var rsp = NewResponse();
        var k = 0;
        foreach ((var chosen, var name) in replaceDic)
        {
            // A board that fills itself has moved on since: an animal that came to stand there doesn't give way.
            var co = PieceAt(chosen).group is ZElementGroup.NORMAL or ZElementGroup.EMPTY ? chosen : _eraseMap.FindItemReplace([name], null, false)?[0];
            if (co is { } place)
                rsp.Modify(PieceAt(place), name, k++ * 0.2f, _predefinedAnim.PreBoosterSkillReplace);
        }
        PlayAndRelease(rsp);
    }

    private void StopWaiting()
    {
        _isWaitingForInput = false;
        _cascadeRounds = 0;
    }

    private ZEraseElement? TargetOf(ZCoordinate co, string msg) => _eraseMap.GetCell(co)?.MsgTarget(msg, 0);

    private ZEraseElement PieceAt(ZCoordinate co) => _eraseMap.GetCell(co)!.pieceOrEmpty;
}
