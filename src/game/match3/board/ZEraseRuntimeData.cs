namespace ZMatch3;

/// <summary>The changing state of one played level, from its start until it is left.</summary>
public sealed partial class ZEraseRuntimeData
{
    public enum State
    {
        INIT,
        RUNNING,
        ENDED,
    }

    /// <summary>The seconds of a page with a time limit that count as one step of the bonus time.</summary>
    public const int Bonus_Time_Scale = 3;

    private readonly bool[] _introCellFinished;
    private readonly bool _isEditor;
    private State _state;
    private ZObscuredInt _levelId;
    private ZObscuredFloat _timeLeft;
    private ZObscuredInt _moveLeft;
    private ZObscuredInt _moveUsed;
    private ZObscuredInt _bonusCoin;
    private ZObscuredInt _powerValue;

    public ZEraseRuntimeData(
        int levelId, ZEraseMapData[] mapDatas, string[]? usedItems, ZEraseMapExtraData? extraMapData, ZGameMode gameMode, bool isEditor)
    {
        UUID = ZPlatformUtils.GenUUID(10);
        _levelId = levelId;
        this.mapDatas = mapDatas;
        this.usedItems = usedItems;
        this.extraMapData = extraMapData;
        this.gameMode = gameMode;
        _isEditor = isEditor;
        _introCellFinished = new bool[mapDatas.Length];
        usedBooster = usedItems is { Length: > 0 };
        LoadPage(0);
        // It would be won before the first move.
        if (!isEditor && !goal.IsCoinGoal && goal.targetLevelScore <= 0)
            throw new InvalidOperationException($"level {levelId} asks for nothing: its row or those of its targets are missing");
    }

    /// <summary>Moves or time changed.</summary>
    public event Action? MoveChangeEvent;
    public event Action? PowerValueUpdateEvent;

    public string UUID { get; }

    /// <summary>The device's uptime in seconds when the first page started.</summary>
    public int startTime { get; private set; }

    /// <summary>The device's uptime in seconds when the level ended.</summary>
    public int endTime { get; private set; }
    public ZGameMode gameMode { get; }

    /// <summary>The pages in the order of play; the last is the main page.</summary>
    public ZEraseMapData[] mapDatas { get; }
    public ZEraseMapExtraData? extraMapData { get; }
    public ZEraseGoal goal { get; } = new();

    /// <summary>The boosters chosen before the level.</summary>
    public string[]? usedItems { get; }
    public int levelId { get => _levelId; set => _levelId = value; }
    public int currentPage { get; private set; }
    public int totalPage => mapDatas.Length;
    public ZEraseMapData mapData => mapDatas[currentPage];
    public ZMapMode mode => mapData.mode;
    public bool isInMainPage => currentPage == mapDatas.Length - 1;
    public bool HasNextPage => !isInMainPage;
    public bool hasEnded => _state == State.ENDED;

    /// <summary>The rest of the bonus time is computed without display: no change is announced.</summary>
    public bool isSkip { get; set; }
    public int ContinueTimes { get; private set; }
    public int watchedRvTimes { get; private set; }
    public int rvFailedTimes { get; set; }
    public int goldMultiply { get; set; } = 1;
    public float timeLeft => _timeLeft;
    public int moveLeft => _moveLeft;

    /// <summary>Moves spent over all pages.</summary>
    public int moveUsed => _moveUsed;
    public int levelScore => goal.levelScore;
    public int powerValue => _powerValue;

    /// <summary>The power at which the plane starts.</summary>
    public int fullPower => extraMapData?.skillData.GetSkill(SkillType.Power) is ZPowerSkill skill
        ? skill.GetMaxPower()
        : ZGameRuntime.TableGameConfig.PlaneInitPower;

    /// <summary>Coins earned in the bonus time.</summary>
    public int BonusCoin => _bonusCoin;
    public int gemCost { get; private set; }
    public int successMoveLeft { get; private set; }
    public int successTimeLeft { get; private set; }
    public int autoShuffCount { get; private set; }
    public ZEraseStatistics EraseStatisticsData { get; private set; } = new();
    public bool usedBooster { get; set; }

    /// <summary>The level already counts as a failure.</summary>
    public bool IsRecordedFail { get; set; }
    public bool hasSubscriptElement => extraMapData is { subscriptItemId: > 0, subscriptPercent: > 0 };

    public void increaseContinueTimes() => ContinueTimes++;
    public void increaseWatchedRvTimes() => watchedRvTimes++;
    public void CostGemInGame(int value) => gemCost += value;
    public void AutoShuff() => autoShuffCount++;
    public void EraseNormal() => EraseStatisticsData.erasedNormalCount++;
    public void CollectSubscriptElement() => EraseStatisticsData.subscriptElementCount++;

    /// <summary>Special pieces came onto the board.</summary>
    public void IncreaseSpecial(int n, bool isBonusTime)
    {
        if (isBonusTime)
            EraseStatisticsData.genSpecialCountInBonus += n;
        else
            EraseStatisticsData.genSpecialCountNotInBonus += n;
    }

    public void MoveChange()
    {
        if (!isSkip)
            MoveChangeEvent?.Invoke();
    }

    public void PowerChange()
    {
        if (!isSkip)
            PowerValueUpdateEvent?.Invoke();
    }

    public void LoadPage(int p)
    {
        if ((uint)p >= (uint)mapDatas.Length)
            return;
        currentPage = p;
        goal.Load(mapData, extraMapData, this);
        _moveLeft = mapData.limit;
        _timeLeft = mapData.limit;
        if (extraMapData is not null && isInMainPage && !goal.IsCoinGoal)
            _moveLeft = Math.Max(1, moveLeft + extraMapData.moveDelta);
        _bonusCoin = 0;
        _powerValue = 0;
        EraseStatisticsData = new();
        MoveChange();
        PowerChange();
    }

    public bool NextPage()
    {
        if (isInMainPage)
            return false;
        LoadPage(currentPage + 1);
        return true;
    }

    public void Start()
    {
        _state = State.RUNNING;
        if (currentPage == 0)
            startTime = ZNewTimeUtils.GetSystemUpTime();
    }

    public void Continue() => _state = State.RUNNING;

    public void End()
    {
        if (isInMainPage)
            endTime = ZNewTimeUtils.GetSystemUpTime();
        _state = State.ENDED;
    }

    public void IncreaseLevelScore(int score)
    {
        if (score > 0)
            goal.levelScore += score;
    }

    public void IncreasePower(int delta)
    {
        _powerValue += delta;
        PowerChange();
    }

    public void ClearPower()
    {
        _powerValue = 0;
        PowerChange();
    }

    /// <summary>The page's tutorial cells for the generator of that name; handed out once.</summary>
    public ZCoordinate[]? GetAndFinishIntroCell(string key)
    {
        if (key != mapData.introCellKey || _introCellFinished[currentPage])
            return null;
        _introCellFinished[currentPage] = true;
        return mapData.introCells.Count > 0 ? [.. mapData.introCells] : null;
    }
}

/// <summary>What happened on the current page.</summary>
public sealed class ZEraseStatistics
{
    public int genSpecialCountNotInBonus;
    public int genSpecialCountInBonus;
    public int erasedNormalCount;

    /// <summary>The pieces that brought score, by target.</summary>
    public readonly int[] scored = new int[(int)ZLvTarget.COUNT];
    public ZObscuredInt subscriptElementCount;
}
