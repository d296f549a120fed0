namespace ZMatch3;

// Carrying out what the rules answer.
public sealed partial class ZEraseFlow
{
    /// <summary>Ticks until a level that has just been won may end: its score is still flying to the bar.</summary>
    private const uint ScoreFlyDelay = 120;

    private readonly HashSet<ZCoordinate> _neighbors = [];

    /// <summary>An empty response. Whoever takes one lets it go through <see cref="PlayAndSchedule"/> or gives it back to the pool.</summary>
    internal static ZEraseMsgResponse NewResponse() => ZErasePool.Instance.Get<ZEraseMsgResponse>();

    /// <summary>Carries a response out, puts its new messages on the timeline and lets it go.</summary>
    internal void PlayAndSchedule(ZEraseMsgResponse rsp, List<ZEraseElement>? created = null)
    {
        PlayRsp(rsp, created);
        InsertMsgsToTimeline(rsp.patterns);
        ZErasePool.Instance.Put(rsp);
    }

    /// <summary>Carries a response out that brings no new messages, and lets it go.</summary>
    internal void PlayAndRelease(ZEraseMsgResponse rsp)
    {
        PlayRsp(rsp);
        ZErasePool.Instance.Put(rsp);
    }

    /// <summary>One match segment for each message, in order.</summary>
    public void InsertMsgsToTimeline(List<ZEraseMsg> msgs)
    {
        foreach (var msg in msgs)
            _timelineExecutor.InsertMatchSegment(this, msg);
    }

    /// <summary>Changes the board as the response says. Its messages are left to the caller.</summary>
    /// <param name="created">Takes the elements made, in order.</param>
    public void PlayRsp(ZEraseMsgResponse rsp, List<ZEraseElement>? created = null)
    {
        using var _ = ZRuleClock.Count(ZRuleClock.Work.Messages);
        _changes++;
        _eraseRuntime.IncreaseSpecial(rsp.genSpecial, isInBonusMode);
        if (rsp.power != 0 && !isInBonusMode && IsPowerUnlocked())
            _eraseRuntime.IncreasePower(rsp.power);

        foreach (var block in rsp.blockCells)
            _timelineExecutor.InsertCellBlockSegment(this, block.co, block.segCount, 0);
        foreach (var target in rsp.rocketTarget)
            _timelineExecutor.InsertRocketTargetSegment(this, target.co, target.segCount);

        foreach (var e in rsp.erases)
            Erase(rsp, e);
        foreach (var name in rsp.targets)
            AddLevelScore(rsp, name, false);
        foreach (var gen in rsp.gens)
            Generate(rsp, gen, created);
        foreach (var modify in rsp.modifies)
            Modify(rsp, modify, created);

        var goal = _eraseRuntime.goal;
        if (rsp.levelScore > 0 && !goal.IsCoinGoal)
        {
            var finished = goal.IsTargetFinished();
            _eraseRuntime.IncreaseLevelScore(rsp.levelScore);
            if (!finished && goal.IsTargetFinished())
                _timelineExecutor.InsertScoreFlySegment(ScoreFlyDelay);
        }
        foreach (var anim in rsp.anims)
            Play(anim);
    }

    private bool IsPowerUnlocked() =>
        debugEnergyItem || (_eraseRuntime.extraMapData?.playerLevel ?? 0) >= (ZEraseDefine.GameConfig?.PlaneUnlockLevel ?? 0);

    private void Erase(ZEraseMsgResponse rsp, ZEraseElement e)
    {
        // An earlier response of the same tick may have taken it.
        if (_eraseMap.GetElement(e.coordinate, e.layer, e.shape) != e)
            return;
        AddLevelScore(rsp, e.name, false);

        if (e.group == ZElementGroup.NORMAL)
        {
            if (ZPatternHelper.EnergyBomb(_eraseMap, e) is { } charge)
                _timelineExecutor.InsertMatchSegment(this, charge);
            CollectSubscriptElement(e);
            _eraseRuntime.EraseNormal();
        }
        else if (isInBonusMode && ZEraseDefine.IsSpecialElement(e.group))
        {
            _eraseRuntime.IncreaseBonus(e.name);
            if (isWatched)
                ZEventManager.Instance.Send(EraseMagicExplore.Create(e, _eraseRuntime.goal.IsCoinGoal));
        }

        if (e.layer == ZElementLayer.OBJECT)
            _timelineExecutor.InsertMatchSegment(this, ZPatternHelper.CreateEraseMsg(ZEraseDefine.MSG_OBJECT_LEVEL_ERASE, e.coordinate));
        _eraseMap.RemoveElement(e.coordinate, e.layer, e.shape);
        if (!e.canDrop)
            _eraseMap.DirtyMapDrop();
    }

    private void Generate(ZEraseMsgResponse rsp, in ZEraseMsgResponse.GenData gen, List<ZEraseElement>? created)
    {
        if (gen.canGenerate is not null && !gen.canGenerate(_eraseMap, gen.co))
            return;
        var e = ZEraseElementFactory.Create(gen.name, null, ZCellShape.CENTER);
        if (_eraseMap.GetElement(gen.co, e.layer, e.shape)?.name == gen.name)
            return;

        Place(e, gen.co);
        AddLevelScore(rsp, gen.name, true);
        gen.callback?.Invoke(e);
        rsp.Animate(gen.generateAnim is not null ? gen.generateAnim(e, gen.animDelay) : _predefinedAnim.SimpleGen(e, gen.animDelay));
        created?.Add(e);
    }

    private void Modify(ZEraseMsgResponse rsp, in ZEraseMsgResponse.ModifyData modify, List<ZEraseElement>? created)
    {
        var element = modify.element;
        if (modify.toName == element.name)
            return;

        var co = element.coordinate;
        var old = _eraseMap.RemoveElement(co, element.layer, element.shape);
        if (old is { canDrop: false })
            _eraseMap.DirtyMapDrop();
        old ??= _eraseMap.GetCell(co)?.pieceOrEmpty ?? element;
        CollectSubscriptElement(old);

        // The next step of an obstacle keeps its colour or contents; anything else begins anew, above all without
        // an event mark that has just been collected.
        var sameThing = ZTableManager.Instance.GetM3ElementByID(modify.toName)?.Group == element.group && !element.HasSubscript;
        var e = ZEraseElementFactory.Create(modify.toName, sameThing ? element.param : null, element.shape);

        // The wave that hit the old one must not hit the new one again.
        e.InheritMsgMemory(element);
        Place(e, co);
        var anims = modify.onModify is not null
            ? modify.onModify(old, e, modify.animDelay)
            : _predefinedAnim.ModifyWithCfg(old, e, modify.animDelay);
        modify.callback?.Invoke(e);
        rsp.Animate(anims);
        created?.Add(e);
    }

    private void Place(ZEraseElement e, ZCoordinate co)
    {
        e.SetCoordinate(co);
        if (e.width == 1 && e.height == 1)
        {
            _eraseMap.SetElement(co, e, false);
        }
        else
        {
            foreach (var covered in e.GetCoordinates())
                _eraseMap.SetElement(covered, e, false);
        }
        if (!e.canDrop)
            _eraseMap.DirtyMapDrop();
    }

    /// <summary>What an element earns: a coin on a coin level, else score toward the target. Of things that are made only jam scores.</summary>
    public void AddLevelScore(ZEraseMsgResponse rsp, ZElementName eleName, bool isGen)
    {
        var goal = _eraseRuntime.goal;
        if (goal.IsCoinGoal)
        {
            if (!isGen && ZTargetHelper.GetTarget(eleName) == ZLvTarget.COIN)
                goal.CollectCoin(ZLvTarget.COIN);
            return;
        }
        if (isGen && !ZEraseDefine.IsGenGoal(eleName))
            return;
        var score = ZTargetHelper.GetElementLevelScore(eleName, _eraseRuntime);
        if (score > 0)
            _eraseRuntime.EraseStatisticsData.scored[(int)ZTargetHelper.GetTarget(eleName)]++;
        rsp.AddLevelScore(eleName, score);
    }

    /// <summary>The event item that a piece carries.</summary>
    public void CollectSubscriptElement(ZEraseElement element)
    {
        if (!element.HasSubscript)
            return;
        _eraseRuntime.CollectSubscriptElement();
        Play(_predefinedAnim.FlySubscript(element));
    }

    /// <summary>Hands a message to the element that takes it in each cell, and notes who is to be told of it.</summary>
    public void DealOnePattern(ZEraseMsg ptr, ZEraseMsgResponse rsp)
    {
        using var _ = ZRuleClock.Count(ZRuleClock.Work.Messages);
        var notifyNeighbor = ZMsgUtil.ShouldNotifyNeighbor(ptr.msg);
        var notifyOtherLevel = ZMsgUtil.ShouldNotifyOtherLv(ptr.msg);
        var color = 0;
        _neighbors.Clear();
        foreach (var co in ptr.elements)
        {
            if (_eraseMap.GetCell(co)?.MsgTarget(ptr) is not { } target)
                continue;
            ZMsgUtil.SendMsg(target, ptr, this, rsp);
            if (notifyOtherLevel && target.pass_same_level_msg)
                rsp.Pattern(ZPatternHelper.SameLevelPattern(co, ptr.group_id));
            if (!notifyNeighbor || !target.pass_neighbor_msg)
                continue;
            color = target.color;
            _neighbors.Add(co + ZDirection.TOP);
            _neighbors.Add(co + ZDirection.BOTTOM);
            _neighbors.Add(co + ZDirection.LEFT);
            _neighbors.Add(co + ZDirection.RIGHT);
        }
        if (_neighbors.Count > 0)
            rsp.Pattern(ZPatternHelper.NeighborPattern(_neighbors, ptr.group_id, color));
    }

    /// <summary>Counts a match of the present run of quick ones.</summary>
    public int Combo()
    {
        // Game time as the rules know it, so that a replay counts alike.
        var now = _timelineExecutor.CurrentTick() * ZEraseConfig.segConfig.SecPerSeg;
        _comboEraseRound = now - _lastComboTimestamp > ComboMaxInterval ? 1 : _comboEraseRound + 1;
        _lastComboTimestamp = now;
        return _comboEraseRound;
    }
}
