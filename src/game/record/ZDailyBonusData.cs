namespace Orvane;

/// <summary>How far the player is in the seven days of the login bonus.</summary>
public sealed class ZDailyBonusData(ZUserData record) : ZUserDataPart<ZDailyBonusData>(record)
{
    public const int Max_Day = 7;

    private const int RewardSets = 4;

    [ZUserDataField] private int _currentDay;
    [ZUserDataField] private int _rewardDay;
    [ZUserDataField] private int _index;

    /// <summary>The day that can be claimed, 1 to 7; 0 until the bonus is unlocked.</summary>
    public int currentDay => _currentDay;

    /// <summary>The last day claimed in this cycle.</summary>
    public int rewardDay => _rewardDay;

    /// <summary>The set of rewards of this cycle, 0 to 3.</summary>
    public int index => _index;

    /// <summary>Its dialog has opened by itself on this game day.</summary>
    public bool hasPoppedUp
    {
        get => KeyValueStore.GetInt(PoppedKey) > 0;
        set => KeyValueStore.Set(PoppedKey, value ? 1 : 0);
    }

    private string PoppedKey => "dailybonusKey" + _currentDay;

    public bool HasNewReward() => _rewardDay < _currentDay;

    /// <summary>Today's reward is claimed.</summary>
    public void GetReward()
    {
        _rewardDay = _currentDay;
        userData.NotifyDataChange();
    }

    /// <summary>A new game day: on to the next day when today's reward was claimed, else the same day waits.</summary>
    public void RefreshReward()
    {
        KeyValueStore.Delete(PoppedKey);
        if (_rewardDay == Max_Day)
        {
            _rewardDay = 0;
            _index = SharedRandom.Range(0, RewardSets);
            _currentDay = 1;
        }
        else if (_rewardDay == _currentDay)
        {
            _currentDay++;
        }
        else
        {
            return;
        }
        userData.NotifyDataChange();
    }
}
