namespace ZMatch3;

/// <summary>The player's progress in the levels: boosters, stars, improved targets, wins and failures.</summary>
/// <remarks>The names of the saved fields are the keys of the save file.</remarks>
public sealed class ZM3UserData(ZUserData record) : ZUserDataPart<ZM3UserData>(record)
{
    private const int MaxTargetLevel = 30;
    private const int MasterLevelsKept = 50;
    private const int ScoresKept = 50;

    [ZUserDataField(IsCount = true)] private Dictionary<string, ZObscuredInt> _booster = [];
    [ZUserDataField(IsCount = true)] private Dictionary<int, int> _levelStarDic = [];
    [ZUserDataField] private Dictionary<string, bool> _boosterUnlock = [];
    [ZUserDataField(IsCount = true)] private Dictionary<string, ZObscuredInt> _targetUnlock = [];
    [ZUserDataField] private int _failLevel;
    [ZUserDataField(IsCount = true)] private int _winCount;
    [ZUserDataField(IsCount = true)] private int _failedCount;
    [ZUserDataField] private bool _openProtectLevel;
    [ZUserDataField] private List<int> _masterLevels = [];
    [ZUserDataField(IsCount = true)] private int _masterLevelPassed;
    [ZUserDataField] private int _masterFailedLevel;
    [ZUserDataField(IsCount = true)] private int _left0MoveNum;
    [ZUserDataField(IsCount = true)] private int _quickPassLevelNum;
    [ZUserDataField] private bool _isHintEnable = true;
    [ZUserDataField] private bool _showUpgradeTip;

    // The goal of the player's current level outlives the run: improving before the next attempt must help. It holds
    // for these targets only, so that a level that was changed since gets a new one.
    [ZUserDataField] private int _goalLevel;
    [ZUserDataField] private int _goalScore;
    [ZUserDataField] private string _goalTargets = "";

    // Handed out by the tutorial, for this run only.
    private readonly Dictionary<string, ZObscuredInt> _tempBooster = [];

    // Target scores of this run, the oldest first.
    private readonly OrderedDictionary<int, (int Score, string Targets)> _levelScores = [];

    /// <summary>A booster's id and by how much its count changed.</summary>
    public event Action<string, int>? BoosterChangeEvent;

    public Dictionary<string, ZObscuredInt> booster => _booster;
    public Dictionary<string, ZObscuredInt> tempBooster => _tempBooster;

    /// <summary>The improvement levels of the unlocked targets, by target name.</summary>
    public Dictionary<string, ZObscuredInt> targetUnlock => _targetUnlock;

    /// <summary>The master levels passed last, oldest first.</summary>
    public List<int> masterLevels => _masterLevels;

    /// <summary>Failures since the current level was last won.</summary>
    public int failedCount { get => _failedCount; set => _failedCount = value; }
    public int masterLevelPassed => _masterLevelPassed;
    public int masterFailedLevel { get => _masterFailedLevel; set => Store(ref _masterFailedLevel, value); }

    /// <summary>Wins with no move left.</summary>
    public int left0MoveNum { get => _left0MoveNum; set => Store(ref _left0MoveNum, value); }
    public int quickPassLevelNum => _quickPassLevelNum;
    public bool isHintEnable { get => _isHintEnable; set => Store(ref _isHintEnable, value); }

    /// <summary>The player wants no more hints about weak targets.</summary>
    public bool showUpgradeTip { get => _showUpgradeTip; set => Store(ref _showUpgradeTip, value); }

    /// <summary>Normal levels drop easier pieces after repeated failures.</summary>
    public bool openProtectLevel { get => _openProtectLevel; set => _openProtectLevel = value; }

    /// <summary>The player's own and those that the tutorial has lent.</summary>
    public int GetBoosterCount(string booster) => GetBoosterCount(booster, false) + GetBoosterCount(booster, true);

    public int GetBoosterCount(string booster, bool isTemp) =>
        (isTemp ? _tempBooster : _booster).TryGetValue(booster, out var count) ? count : 0;

    /// <summary>Spends temporary boosters first. False, and nothing spent, when the player has too few.</summary>
    public bool CostBooster(string booster, int count)
    {
        if (count <= 0)
            return true;
        var temporary = Math.Max(0, GetBoosterCount(booster, true));
        if (count < temporary)
        {
            _tempBooster[booster] = temporary - count;
        }
        else
        {
            var rest = count - temporary;
            var owned = GetBoosterCount(booster, false);
            if (owned < rest)
                return false;
            _tempBooster.Remove(booster);
            if (rest > 0)
            {
                _booster[booster] = owned - rest;
                Save();
            }
        }
        BoosterChangeEvent?.Invoke(booster, -count);
        return true;
    }

    public void AddBoosterCount(string booster, int count)
    {
        _booster[booster] = GetBoosterCount(booster, false) + count;
        Save();
        BoosterChangeEvent?.Invoke(booster, count);
    }

    public void AddTempBooster(string booster, int n) => _tempBooster[booster] = GetBoosterCount(booster, true) + n;

    public void ClearBoosters()
    {
        var held = _booster.Keys.Union(_tempBooster.Keys).Select(id => (id, count: GetBoosterCount(id))).ToArray();
        _booster.Clear();
        _tempBooster.Clear();
        Save();
        foreach (var (id, count) in held)
            BoosterChangeEvent?.Invoke(id, -count);
    }

    public bool IsBoosterUnlocked(string booster) => _boosterUnlock.GetValueOrDefault(booster);

    public void UnlockBooster(string booster)
    {
        _boosterUnlock[booster] = true;
        Save();
    }

    public bool IsTargetUnlocked(string target) => _targetUnlock.ContainsKey(target);

    public void UnlockTarget(string target)
    {
        if (_targetUnlock.TryAdd(target, 1))
            Save();
    }

    /// <summary>1 while the target is locked.</summary>
    public int GetTargetLevel(string target) => _targetUnlock.TryGetValue(target, out var level) ? level : 1;

    public void ChangeTargetLevel(string target, int delta)
    {
        if (!_targetUnlock.TryGetValue(target, out var level))
            return;
        _targetUnlock[target] = Math.Clamp(level + delta, 1, MaxTargetLevel);
        Save();
    }

    public void ClearTargetLevel()
    {
        foreach (var target in _targetUnlock.Keys)
            _targetUnlock[target] = 1;
        Save();
    }

    /// <summary>The unlocked targets that this version knows; the others stay in the save.</summary>
    public List<ZLvTarget> GetTargetList()
    {
        var targets = new List<ZLvTarget>();
        foreach (var name in _targetUnlock.Keys)
        {
            if (ZNames<ZLvTarget>.TryParse(name, out var target))
                targets.Add(target);
        }
        return targets;
    }

    public int GetStarOfPassedLevel(int levelId) => _levelStarDic.GetValueOrDefault(levelId);

    /// <summary>True for a new best.</summary>
    public bool UpdateStarCount(int levelId, int starCount)
    {
        if (starCount <= GetStarOfPassedLevel(levelId))
            return false;
        _levelStarDic[levelId] = starCount;
        Save();
        return true;
    }

    /// <summary>The current level was won or lost; replays don't count.</summary>
    public void LevelFinish(int level, bool success)
    {
        if (level != userData.GetLevel() || level == userData.GetFinishedLevel())
            return;
        if (success)
            _failedCount = 0;
        _failLevel = success ? 0 : level;
        Save();
    }

    public bool IsLevelFailed(int level) => level == _failLevel;
    public void RecordFail() => Store(ref _failedCount, _failedCount + 1);
    public void IncreaseWinCount() => Store(ref _winCount, _winCount + 1);
    public void ClearComboWin() => Store(ref _winCount, 0);
    public int GetWinCount() => _winCount;
    public void IncreaseMasterPassed() => Store(ref _masterLevelPassed, _masterLevelPassed + 1);
    public void QuickPassLevel() => Store(ref _quickPassLevelNum, _quickPassLevelNum + 1);

    public void PassMasterLevel(int levelId)
    {
        if (_masterLevels.Contains(levelId))
            return;
        _masterLevels.Add(levelId);
        if (_masterLevels.Count > MasterLevelsKept)
            _masterLevels.RemoveAt(0);
        Save();
    }

    public void ClearMasterLevel()
    {
        _masterLevels.Clear();
        Save();
    }

    /// <summary>The target score that the level had when it was first asked for; 0 when it isn't known.</summary>
    /// <param name="targets">What the level asks for now.</param>
    public int GetLevelScore(ZGameMode gameMode, int levelId, string targets = "")
    {
        if (gameMode == ZGameMode.TREASURE)
            return userData.orvaneTreasureData.GetLevelScore(targets);
        if (gameMode != ZGameMode.NORMAL)
            return 0;
        if (levelId == _goalLevel && targets == _goalTargets)
            _levelScores.TryAdd(levelId, (_goalScore, targets));
        return _levelScores.TryGetValue(levelId, out var known) && known.Targets == targets ? known.Score : 0;
    }

    public void SaveLevelScore(ZGameMode gameMode, int levelId, int score, string targets = "")
    {
        if (gameMode == ZGameMode.TREASURE)
            userData.orvaneTreasureData.SaveLevelScore(score, targets);
        if (gameMode != ZGameMode.NORMAL)
            return;
        if (_levelScores.Count > ScoresKept)
        {
            var current = userData.GetLevel();
            _levelScores.RemoveAt(_levelScores.GetAt(0).Key == current ? 1 : 0);
        }
        _levelScores[levelId] = (score, targets);
        if (levelId == userData.GetLevel())
            (_goalLevel, _goalScore, _goalTargets) = (levelId, score, targets);
        Save();
    }

    private void Save() => userData.NotifyDataChange();
}
