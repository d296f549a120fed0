using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// Energy comes back point by point up to a maximum. The start of the running period is kept twice: as server time,
/// which is saved and catches up what was earned while the game was closed, and as the machine's uptime, which drives
/// the recovery during a run and which no change of the clock can move.
/// </summary>
public sealed class EnergyData : JsonUserData
{
    private const long NeverStarted = -1;

    /// <summary>A period runs, but began without a valid time; the first valid one is filled in.</summary>
    private const long StartUnknown = 0;

    private readonly ZUserData _userData;
    private ZObscuredInt _curValue = 0;
    private long _cdStart = NeverStarted;
    private int _cdStartBySystemUpTime;
    private ZObscuredInt _maxValue = 0;
    private ZObscuredInt _recoverCd = 0;
    private ZObscuredInt _dailyRewardId = 0;
    private ZObscuredInt _buyTimes = 0;

    public EnergyData(ZUserData userData)
    {
        _userData = userData;
        var config = ZGameRuntime.TableGameConfig;
        _maxValue = config.MaxEnergy;
        _curValue = config.MaxEnergy;
        _recoverCd = Math.Max(1, config.PerEnergyRecoverCd);
    }

    public int curValue => _curValue;

    public bool isFullEnergy => curValue >= maxValue;

    public bool isEmptyEnergy => curValue <= 0;

    public bool isEnoughForLevel => curValue >= ZGameRuntime.TableGameConfig.M3EnterEnergy;

    public int maxValue
    {
        get => _maxValue;
        set
        {
            if (value == maxValue)
                return;
            var wasFull = isFullEnergy;
            _maxValue = value;
            if (wasFull && !isFullEnergy)
                StartPeriod();
            _userData.NotifyDataChange();
            _userData.NotifyEnergyMaxValueChanged();
        }
    }

    /// <summary>Seconds per point, at least 1.</summary>
    public int recoverCd
    {
        get => _recoverCd;
        set
        {
            value = Math.Max(1, value);
            if (value == recoverCd)
                return;
            _recoverCd = value;
            _userData.NotifyDataChange();
        }
    }

    public long cdStart
    {
        get => _cdStart;
        set
        {
            _cdStart = value;
            _userData.NotifyDataChange();
        }
    }

    public int cdStartBySystemUpTime => _cdStartBySystemUpTime;

    /// <summary>The game day on which the daily energy was claimed last.</summary>
    public int dailyRewardId
    {
        get => _dailyRewardId;
        set
        {
            _dailyRewardId = value;
            _userData.NotifyDataChange();
        }
    }

    /// <summary>Energy purchases on this game day.</summary>
    public int buyTimes
    {
        get => _buyTimes;
        set
        {
            _buyTimes = value;
            _userData.NotifyDataChange();
        }
    }

    public bool HasEnergyReward() =>
        ZNewTimeUtils.isTimeValid && dailyRewardId != ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());

    /// <summary>
    /// Seconds of rest until there are so many points. Up-time jumps when the machine has slept: the answer stays between
    /// nothing and the whole wait.
    /// </summary>
    public int SecondsUntil(int points)
    {
        var whole = Math.Max(0, points - curValue) * recoverCd;
        return _cdStartBySystemUpTime <= 0 ? whole : Math.Clamp(_cdStartBySystemUpTime + whole - ZNewTimeUtils.GetSystemUpTime(), 0, whole);
    }

    /// <summary>In local time, by the machine's clock; nothing when no period was ever started.</summary>
    public DateTime? energyFullDateTime
    {
        get
        {
            if (isFullEnergy)
                return Machine.UtcNow.ToLocalTime();
            if (_cdStartBySystemUpTime <= 0)
                return null;
            var full = _cdStartBySystemUpTime + (long)(maxValue - curValue) * recoverCd;
            return Machine.UtcNow.AddSeconds(full - ZNewTimeUtils.GetSystemUpTime()).ToLocalTime();
        }
    }

    /// <summary>
    /// What is granted may pass the maximum, and a negative grant takes; what recovers stops at the maximum and moves the
    /// period on.
    /// </summary>
    public void IncreaseEnergy(int delta, bool fromCd)
    {
        if (fromCd)
        {
            var gained = Math.Min(delta, Math.Max(0, maxValue - curValue));
            _curValue = curValue + gained;
            if (_cdStart > 0)
                _cdStart += (long)recoverCd * gained;
            if (_cdStartBySystemUpTime > 0)
                _cdStartBySystemUpTime += recoverCd * gained;
        }
        else
        {
            var wasFull = isFullEnergy;
            _curValue = Math.Max(0, Saturating.Add(curValue, delta));
            if (wasFull && !isFullEnergy)
                StartPeriod();
        }
        NotifyValue();
    }

    /// <summary>Spends nothing when there is too little.</summary>
    public void DecreaseEnergy(int delta)
    {
        if (delta < 0 || curValue < delta)
            return;
        var wasFull = isFullEnergy;
        _curValue = curValue - delta;
        if (wasFull && !isFullEnergy)
            StartPeriod();
        NotifyValue();
    }

    /// <summary>Adds the points that came due while the game runs. Asked twice a second.</summary>
    public void Recover()
    {
        FillStart();
        if (isFullEnergy || _cdStartBySystemUpTime <= 0)
            return;
        var due = (ZNewTimeUtils.GetSystemUpTime() - _cdStartBySystemUpTime) / recoverCd;
        if (due > 0)
            IncreaseEnergy(due, fromCd: true);
    }

    /// <summary>Adds the points earned by server time, also those of the time the game was closed.</summary>
    public void FixEnergy()
    {
        FillStart();
        if (_cdStart <= 0 || !ZNewTimeUtils.isTimeValid)
            return;
        var elapsed = ZNewTimeUtils.GetServerTime() - _cdStart;
        if (elapsed < 0)
        {
            // The time was wrong when the period began.
            elapsed = 0;
            cdStart = ZNewTimeUtils.GetServerTime();
        }
        var due = (int)Math.Min(int.MaxValue, elapsed / recoverCd);
        var rest = (int)(elapsed % recoverCd);
        if (due > 0)
            IncreaseEnergy(due, fromCd: true);
        _cdStartBySystemUpTime = Math.Max(1, ZNewTimeUtils.GetSystemUpTime() - rest);
    }

    /// <summary>Starts a period that was never started: a save of another device may come without one.</summary>
    public void FixEnergyCd()
    {
        if (_cdStart < 0 && !isFullEnergy)
            _cdStart = ZNewTimeUtils.GetServerTime();
    }

    protected override JsonObject Write() => new()
    {
        ["curValue"] = curValue,
        ["cdStart"] = _cdStart,
        ["maxValue"] = maxValue,
        ["recoverCd"] = recoverCd,
        ["dailyRewardId"] = dailyRewardId,
        ["buyTimes"] = buyTimes,
    };

    protected override void Read(JsonObject json)
    {
        _curValue = json["curValue"].ToCount();
        _cdStart = json["cdStart"].ToLong(_cdStart);
        _maxValue = json["maxValue"].ToCount();
        var saved = json["recoverCd"].ToInt();
        _recoverCd = saved > 0 ? saved : Math.Max(1, ZGameRuntime.TableGameConfig.PerEnergyRecoverCd);
        _dailyRewardId = json["dailyRewardId"].ToCount();
        _buyTimes = json["buyTimes"].ToCount();
        _cdStartBySystemUpTime = Math.Max(1, ZNewTimeUtils.GetSystemUpTime());
    }

    private void StartPeriod()
    {
        _cdStartBySystemUpTime = Math.Max(1, ZNewTimeUtils.GetSystemUpTime());
        _cdStart = ZNewTimeUtils.isTimeValid ? ZNewTimeUtils.GetServerTime() : StartUnknown;
    }

    private void FillStart()
    {
        if (_cdStart == StartUnknown && ZNewTimeUtils.isTimeValid)
            cdStart = ZNewTimeUtils.GetServerTime();
    }

    private void NotifyValue()
    {
        _userData.NotifyDataChange();
        _userData.NotifyEnergyDataChanged();
    }
}
