using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The player's walk through the treasure world: 15 steps, four chests and a bonus that grows with each win.</summary>
public sealed class ZOrvaneTreasureData(ZUserData record) : ZUserDataPart<ZOrvaneTreasureData>(record)
{
    private const int BonusPerStep = 20;

    [ZUserDataField(IsCount = true)] private int _level;
    [ZUserDataField] private List<int> _levelsSelected = [];
    [ZUserDataField] private List<int> _chest = [];
    [ZUserDataField(IsCount = true)] private int _rewardRate;
    [ZUserDataField] private int _tempReduceRewardRate;
    [ZUserDataField] private bool _isPopStart;
    [ZUserDataField] private int _recordLevelScore;
    [ZUserDataField] private Dictionary<string, int> _recordTargetLevels = [];
    [ZUserDataField(IsCount = true)] private int _openTime;
    [ZUserDataField(IsCount = true)] private int _failedCount;
    [ZUserDataField] private float _oldProtectRate;
    [ZUserDataField] private string _recordTargets = "";

    /// <summary>The current step, 1 to 15; 16 once all are won.</summary>
    public int level { get => _level; set => Store(ref _level, value); }

    /// <summary>The main level chosen for each step so far.</summary>
    public List<int> levelsSelected => _levelsSelected;

    /// <summary>What a chest pays now, in percent of its drop.</summary>
    public int rewardRate => _rewardRate + 100;

    /// <summary>The event's start dialog was shown.</summary>
    public bool isPopStart { get => _isPopStart; set => Store(ref _isPopStart, value); }

    /// <summary>How often the event has opened for this player.</summary>
    public int openTime => _openTime;
    public int failedCount => _failedCount;
    public float oldProtectRate => _oldProtectRate;

    /// <summary>The event opened anew: back to step 1, all chests closed.</summary>
    public void Open()
    {
        _level = 1;
        _openTime++;
        _chest.Clear();
        _rewardRate = 0;
        _isPopStart = false;
        _recordLevelScore = 0;
        _levelsSelected.Clear();
        _recordTargetLevels.Clear();
        userData.NotifyDataChange();
    }

    /// <summary>Chooses the level of a step, when all steps before it have theirs.</summary>
    public void GenerateLevel(int step)
    {
        if (_levelsSelected.Count >= step)
            return;
        if (ZTreasureLevels.Draw(step, userData.GetLevel(), _levelsSelected, userData.m3UserData.IsTargetUnlocked) is not (> 0 and var level))
            return;
        _levelsSelected.Add(level);
        userData.NotifyDataChange();
    }

    /// <summary>An attempt starts and puts part of the bonus at stake.</summary>
    public void PlayLevel(float protectRate)
    {
        _tempReduceRewardRate = BonusPerStep;
        _oldProtectRate = protectRate;
        userData.NotifyDataChange();
    }

    public void PassLevel()
    {
        _failedCount = 0;
        _oldProtectRate = 0;
        _level++;
        _rewardRate += BonusPerStep;
        _tempReduceRewardRate = 0;
        _recordLevelScore = 0;
        _recordTargetLevels.Clear();
        userData.NotifyDataChange();
    }

    public void FailedLevel()
    {
        LoseStake();
        userData.NotifyDataChange();
    }

    public void RecordFail() => Store(ref _failedCount, _failedCount + 1);

    /// <summary>A chest pays once and takes the bonus with it.</summary>
    public void OpenChest(int chestIndex)
    {
        _rewardRate = 0;
        _chest.Add(chestIndex);
        userData.NotifyDataChange();
    }

    public bool HaveClaimed(int chestIndex) => _chest.Contains(chestIndex);

    /// <summary>The target score of the current step; 0 until it was computed first for what the level asks for.</summary>
    public int GetLevelScore(string targets = "") => targets == _recordTargets ? Math.Max(0, _recordLevelScore) : 0;

    public void SaveLevelScore(int score, string targets = "")
    {
        _recordTargets = targets;
        Store(ref _recordLevelScore, score);
    }

    /// <summary>The target's level when the step's score was computed; 0 for none.</summary>
    public int GetTargetLevel(string target) => _recordTargetLevels.GetValueOrDefault(target);

    public void SaveTargetsLevel(Dictionary<string, int> targets)
    {
        foreach (var (target, targetLevel) in targets)
            _recordTargetLevels[target] = targetLevel;
        userData.NotifyDataChange();
    }

    public void DebugSetLevel(int level)
    {
        _level = level;
        _recordLevelScore = 0;
        _recordTargetLevels.Clear();
        var chest = level switch { <= 3 => 1, <= 6 => 2, <= 10 => 3, <= 15 => 4, _ => 0 };
        _chest.RemoveAll(opened => opened == chest);
        userData.NotifyDataChange();
    }

    public void DebugResetChest()
    {
        _chest.Clear();
        userData.NotifyDataChange();
    }

    /// <summary>An attempt that was running when the game ended counts as lost, once.</summary>
    public override void FromJson(JsonObject? json)
    {
        base.FromJson(json);
        if (json is not null && _tempReduceRewardRate > 0)
            FailedLevel();
    }

    private void LoseStake()
    {
        _rewardRate = Math.Max(0, _rewardRate - Math.Max(0, _tempReduceRewardRate));
        _tempReduceRewardRate = 0;
    }
}
