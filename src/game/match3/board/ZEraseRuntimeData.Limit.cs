namespace ZMatch3;

/// <summary>Moves and time, and what is left of them in the bonus time.</summary>
public sealed partial class ZEraseRuntimeData
{
    public void AddMove(int move, bool sync)
    {
        _moveLeft += move;
        if (sync)
            MoveChange();
    }

    public void AddTime(int time, bool sync)
    {
        _timeLeft += time;
        if (sync)
            MoveChange();
    }

    /// <summary>
    /// A move was made. Once half of the limit is gone the level counts as a failure, whatever its outcome, so that nobody
    /// escapes one by leaving.
    /// </summary>
    public void DoMove()
    {
        if (mode == ZMapMode.TIME)
            return;
        _moveLeft = Math.Max(moveLeft - 1, 0);
        _moveUsed++;
        if (!IsRecordedFail && GetMoveOrTimeProcess() <= 0.5f)
            RecordFail();
        MoveChange();
    }

    private void RecordFail()
    {
        if (gameMode == ZGameMode.NORMAL && !_isEditor)
        {
            IsRecordedFail = true;
            ZGameRuntime.UserData.m3UserData.RecordFail();
        }
        else if (gameMode == ZGameMode.TREASURE)
        {
            IsRecordedFail = true;
            ZGameRuntime.UserData.orvaneTreasureData.RecordFail();
        }
    }

    /// <summary>Takes moves or seconds away, but never the last one.</summary>
    public void CostMoveOrTime(int value)
    {
        if (mode == ZMapMode.TIME)
        {
            _timeLeft = Math.Max(1, timeLeft - value);
        }
        else
        {
            var left = Math.Max(1, moveLeft - value);
            _moveUsed += moveLeft - left;
            _moveLeft = left;
        }
        MoveChange();
    }

    public void DecreaseTime(float dt)
    {
        if (mode != ZMapMode.TIME)
            return;
        var left = timeLeft - dt;
        // Just below zero, so that the limit counts as reached.
        _timeLeft = left <= 0 ? -0.000001f : left;
        MoveChange();
    }

    public bool IsLimitReached() => mode == ZMapMode.TIME ? timeLeft <= 0 : moveLeft <= 0;
    public bool IsLevelEnded() => hasEnded || IsLimitReached();

    /// <summary>The share of the limit that is left.</summary>
    public float GetMoveOrTimeProcess() => (mode == ZMapMode.TIME ? timeLeft : moveLeft) / Math.Max(1, mapData.limit);

    public void RecordLevelSuccess()
    {
        if (mode == ZMapMode.TIME)
            successTimeLeft = (int)timeLeft;
        else
            successMoveLeft = moveLeft;
    }

    /// <summary>A coin-level may be continued by video three times, a level with moves once.</summary>
    public bool canWatchRv() => watchedRvTimes < (mode == ZMapMode.TIME ? 3 : 1);

    /// <summary>How many pieces the bonus time may still turn into special ones. A treasure level has none.</summary>
    public int GetBonusStep() =>
        gameMode == ZGameMode.TREASURE ? 0 :
        mode == ZMapMode.TIME ? (int)MathF.Round(timeLeft / Bonus_Time_Scale, MidpointRounding.ToEven) : moveLeft;

    public void DoBonusOnce()
    {
        if (gameMode == ZGameMode.TREASURE)
            return;
        if (mode == ZMapMode.TIME)
            _timeLeft = Math.Max(0, timeLeft - Bonus_Time_Scale);
        else
            _moveLeft = Math.Max(moveLeft - 1, 0);
        MoveChange();
    }

    public void IncreaseBonus(ZElementName elementName)
    {
        if (gameMode != ZGameMode.TREASURE)
            _bonusCoin += ZEraseDefine.MagicToCoin(elementName);
    }

    public void IncreaseEnergyBonus()
    {
        if (gameMode != ZGameMode.TREASURE)
            _bonusCoin += ZEraseDefine.EnergyToCoin();
    }

    /// <summary>Wins the page, or ends its time.</summary>
    public void DebugFinish()
    {
        if (mode == ZMapMode.TIME)
            _timeLeft = 0;
        else
            goal.DebugFinishGoal();
    }
}
