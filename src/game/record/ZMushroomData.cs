namespace Orvane;

/// <summary>The player's mushrooms and rewards in the running mushroom event.</summary>
public sealed class ZMushroomData(ZUserData record) : ZUserDataPart<ZMushroomData>(record)
{
    [ZUserDataField(IsCount = true)] private ZObscuredInt _mushroomCount = 0;
    [ZUserDataField(IsCount = true)] private ZObscuredInt _mushroomTotalCount = 0;
    [ZUserDataField] private List<int> _claimedRewards = [];
    [ZUserDataField] private bool _isBoughtIap;
    [ZUserDataField] private bool _isPopStart;
    [ZUserDataField] private bool _is1223DebugMakeUp;

    /// <summary>Mushrooms held, to be spent on rewards.</summary>
    public int mushroomCount => _mushroomCount;

    /// <summary>Mushrooms collected since the event opened.</summary>
    public int mushroomTotalCount => _mushroomTotalCount;
    public bool isBoughtIap => _isBoughtIap;

    /// <summary>The event's start dialog was shown.</summary>
    public bool isPopStart { get => _isPopStart; set => Store(ref _isPopStart, value); }

    /// <summary>Mushrooms that lay in the bag were converted.</summary>
    public bool is1223DebugMakeUp { get => _is1223DebugMakeUp; set => Store(ref _is1223DebugMakeUp, value); }

    /// <summary>The event opened anew.</summary>
    public void Open()
    {
        _isPopStart = false;
        DebugReset();
    }

    public void AddMushroomCount(ZObscuredInt count)
    {
        _mushroomCount = Math.Max(0, Saturating.Add(_mushroomCount, count));
        _mushroomTotalCount = Math.Max(0, Saturating.Add(_mushroomTotalCount, count));
        userData.NotifyDataChange();
    }

    public void SetMushroomCount(int count)
    {
        _mushroomCount = count;
        userData.NotifyDataChange();
    }

    public bool IsRewardClaimed(int id) => _claimedRewards.Contains(id);

    /// <summary>Pays for a reward of the ladder, which starts over after its last one. False with too few mushrooms.</summary>
    public bool ClaimedReward(int rewardId)
    {
        var tables = ZTableManager.Instance;
        if (tables.GetMushroomByID(rewardId) is not { } reward || mushroomCount < reward.MushroomCount)
            return false;
        _mushroomCount = mushroomCount - reward.MushroomCount;
        if (!_claimedRewards.Contains(rewardId))
            _claimedRewards.Add(rewardId);
        if (rewardId == tables.GetMushroom().entries[^1].Id)
            _claimedRewards.Clear();
        userData.NotifyDataChange();
        return true;
    }

    public void BuyIap() => Store(ref _isBoughtIap, true);

    public void DebugReset()
    {
        _claimedRewards.Clear();
        _isBoughtIap = false;
        _mushroomCount = 0;
        _mushroomTotalCount = 0;
        userData.NotifyDataChange();
    }
}
