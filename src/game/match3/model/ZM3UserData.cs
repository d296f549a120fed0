/*
 * Keeps two tables of numbers by string key and carries them to and from JSON; a newly unlocked
 * target is reported to the owning user data.
 */
using System.Text.Json.Nodes;

namespace ZMatch3;

/// <summary>The player's progress in the levels: boosters, stars and improved targets.</summary>
public sealed class ZM3UserData(ZUserData userData) : IJsonUserData
{
    private readonly ZUserDataSerializer<ZM3UserData> _serializer = new();

    [ZUserDataField] private Dictionary<string, ZObscuredInt> _booster = [];
    [ZUserDataField] private Dictionary<string, ZObscuredInt> _targetUnlock = [];

    public Dictionary<string, ZObscuredInt> booster => _booster;
    public Dictionary<string, ZObscuredInt> targetUnlock => _targetUnlock;

    public void UnlockTarget(string target)
    {
        // TryAdd leaves an existing entry alone and returns false, so unlocking a target twice
        // raises no second change notice.
        if (_targetUnlock.TryAdd(target, 1))
            userData.NotifyDataChange();
    }

    public JsonObject ToJson() => _serializer.ToJson(this);

    public void FromJson(JsonObject? json)
    {
        if (json is not null)
            _serializer.FromJson(this, json);
    }
}
