using System.Globalization;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// How many changes each device has made to this save. Two copies of it tell which one is newer, or that both went on.
/// </summary>
public sealed class ZUserVersionMap(ZUserData userData) : IJsonUserData
{
    public enum RecordMergeResult
    {
        None = 0,
        UseServer = 1,
        UseLocal = 2,
        Conflict = 3,
    }

    private Dictionary<string, int> _records = [];

    /// <summary>One more change made on this device.</summary>
    public void IncreaseVersion()
    {
        var clientId = userData.GetClientId();
        if (!string.IsNullOrEmpty(clientId))
            _records[clientId] = Saturating.Add(GetVersion(clientId), 1);
    }

    public int GetVersion(string key) => _records.GetValueOrDefault(key);

    /// <summary>Asked of the local copy, given the server's.</summary>
    public RecordMergeResult GetMergeResult(ZUserVersionMap other)
    {
        if (!other._records.Any(record => GetVersion(record.Key) < record.Value))
            return RecordMergeResult.UseLocal;
        var clientId = userData.GetClientId();
        return other.GetVersion(clientId) < GetVersion(clientId) ? RecordMergeResult.Conflict : RecordMergeResult.UseServer;
    }

    /// <summary>Makes this copy newer than both on every device, so that the next comparison prefers it.</summary>
    public void ResolveConflict(ZUserVersionMap other)
    {
        var newest = _records.Values.Concat(other._records.Values).DefaultIfEmpty().Max();
        foreach (var clientId in _records.Keys.Union(other._records.Keys).ToArray())
            _records[clientId] = Saturating.Add(newest, 1);
    }

    /// <summary>Nothing when no change was ever counted.</summary>
    public JsonObject? ToJson()
    {
        if (_records.Count == 0)
            return null;
        var json = new JsonObject();
        foreach (var (clientId, version) in _records)
            json.Add(clientId, version);
        return json;
    }

    public void FromJson(JsonObject? json)
    {
        var records = new Dictionary<string, int>();
        foreach (var (clientId, version) in json ?? [])
            records[clientId] = int.TryParse(version?.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : 0;
        _records = records;
    }
}
