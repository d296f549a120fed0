namespace Orvane;

/// <summary>How many videos the player watched, and until when no interstitial is shown.</summary>
public sealed class ZAdData(ZUserData record) : ZUserDataPart<ZAdData>(record)
{
    private const int IdfaRewardSeconds = 86400;

    [ZUserDataField(IsCount = true)] private Dictionary<string, ZObscuredInt> _watchVideoTimes = [];
    [ZUserDataField] private bool _isReward0Cpa = false;
    [ZUserDataField(IsCount = true)] private int _watchDiamondRvTimes;
    [ZUserDataField] private bool _isReceivedIdfaReward;
    [ZUserDataField] private int _freeAdEndTime;
    [ZUserDataField(IsCount = true)] private int _rvCount;
    [ZUserDataField(IsCount = true)] private int _rvInterCount = 0;
    [ZUserDataField(IsCount = true)] private int _interCount;

    /// <summary>Free-gem videos ever watched.</summary>
    public int watchDiamondRvTimes { get => _watchDiamondRvTimes; set => Store(ref _watchDiamondRvTimes, value); }
    public bool isReceivedIdfaReward { get => _isReceivedIdfaReward; set => Store(ref _isReceivedIdfaReward, value); }

    /// <summary>Server time in Unix seconds until which no interstitial is shown; 0 for none.</summary>
    public int freeAdEndTime => _freeAdEndTime;
    public bool isReward0Cpa => _isReward0Cpa;
    public int rvCount => _rvCount;
    public int rvInterCount => _rvInterCount;
    public int interCount => _interCount;

    /// <summary>Counts one video of a place today.</summary>
    public void WatchVideo(string slot)
    {
        _watchVideoTimes[slot] = GetWatchTimes(slot) + 1;
        ZEventManager.Instance?.Send(RvWatchTimesChanged.Create());
        userData.NotifyDataChange();
    }

    public int GetWatchTimes(string slot) => _watchVideoTimes.TryGetValue(slot, out var times) ? times : 0;

    public bool CanWatch(string slot, int max) => GetWatchTimes(slot) < max;

    public void PlayAd(AdType type)
    {
        if (type == AdType.REWARDVIDEO)
            Store(ref _rvCount, _rvCount + 1);
        else if (type == AdType.INTERSTITIAL)
            Store(ref _interCount, _interCount + 1);
    }

    /// <summary>One day without interstitials for the tracking permission.</summary>
    public void ClaimIDFAReward()
    {
        _freeAdEndTime = (int)ZNewTimeUtils.GetServerTime() + IdfaRewardSeconds;
        isReceivedIdfaReward = true;
    }

    public void ClearIDFAData()
    {
        _freeAdEndTime = 0;
        isReceivedIdfaReward = false;
    }

    /// <summary>A new day: every place counts from 0 again.</summary>
    public void Clear()
    {
        _watchVideoTimes.Clear();
        userData.NotifyDataChange();
        ZEventManager.Instance?.Send(RvWatchTimesChanged.Create());
    }
}
