/*
 * Appends each report as one JSON object to a file, so that a developer can read what a run has
 * sent. The overrides only choose an event name and gather fields; Write adds the time and the
 * name and does the output. Init has to run first, since it sets the path and decides whether
 * anything is written. The inherited _disable flag stops all output, from the start or after the
 * first failed write.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// Writes what a development run reports into "analytics.jsonl" in the player's folder, a line an event. Each run begins
/// with a line "run".
/// </summary>
public sealed class ZTrackingProviderFile : ZTrackingProvider
{
    public const string FileName = "analytics.jsonl";

    private static readonly JsonSerializerOptions _readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private string _path = "";

    public override string Name => "File";

    public override void Init()
    {
        // Flag and path must both be set before the first Write below. With analytics off, not
        // even the "run" line is written.
        _disable = !ZQualityHelper.enableAnalytics;
        _path = Path.Combine(Files.Data, FileName);
        Write("run", new()
        {
            ["version"] = ZGameConfig.AppVersion,
            ["level"] = ZGameRuntime.UserData.GetLevel(),
            ["device"] = ZPlatformUtils.Instance.GetUUID(),
        });
    }

    public override void LogEvent(string name) => Write(name, []);
    public override void LogEvent(string name, string label) => Write(name, new() { ["label"] = label });
    public override void LogEvent(string name, Dictionary<string, string> param) => Write(name, FieldsOf(param));

    public override void LogEvent(string name, Dictionary<string, string> param, int value)
    {
        var fields = FieldsOf(param);
        // Setting by key replaces a "value" that the caller's parameters may already hold, where
        // Add would throw.
        fields["value"] = value;
        Write(name, fields);
    }

    public override void LogBusinessEvent(
        string currencyCode, int cents, string packageName, string itemId, string slot, string receipt, string signature) => Write("purchase", new()
        {
            ["currency"] = currencyCode,
            ["cents"] = cents,
            ["package"] = packageName,
            ["items"] = itemId,
            ["slot"] = slot,
            ["receipt"] = receipt,
            ["signature"] = signature,
        });

    /// <summary>
    /// The direction is told by the event's name, not by the sign of the amount: 5 spent is a
    /// "cost" with amount 5.
    /// </summary>
    public override void LogResourceEvent(bool add, string currency, float amount, ResourceSlot slot1, string slot2) => Write(add ? "add" : "cost", new()
    {
        ["currency"] = currency,
        ["item"] = slot2,
        ["amount"] = amount,
        ["slot"] = slot1.ToString(),
    });

    public override void LogProgression(ProgressState state, int level, bool useBooster, int shuffCount) => Write("level", new()
    {
        ["state"] = state.ToString(),
        ["level"] = level,
        ["booster"] = useBooster,
        ["shuffles"] = shuffCount,
    });

    public override void LogErrorEvent(string slot, string error) => Write("error", new() { ["slot"] = slot, ["error"] = error });
    public override void LevelUp(int level) => Write("levelUp", new() { ["level"] = level });
    public override void Pause(bool paused) => Write(paused ? "pause" : "resume", []);

    /// <summary>
    /// Values stay text in the file: a level of 12 that comes this way is written as "12" in
    /// quotes, while LevelUp writes a bare 12.
    /// </summary>
    private static JsonObject FieldsOf(Dictionary<string, string> param) =>
        new(param.Select(static field => KeyValuePair.Create(field.Key, (JsonNode?)field.Value)));

    private void Write(string name, JsonObject fields)
    {
        if (_disable)
            return;
        // Time and name are put in front, so each line starts alike whatever its fields are.
        // Insert throws on a key that is there already, so no field may be called "time" or
        // "event".
        fields.Insert(0, "time", Machine.UtcNow.ToString("yyyy-MM-ddTHH:mm:ssZ"));
        fields.Insert(1, "event", name);
        try
        {
            // The file is opened and closed for each line, so what was reported stays there if the
            // game crashes afterwards.
            File.AppendAllText(_path, fields.ToJsonString(_readable) + "\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Besides ending the output, this makes IsDisabled true before the manager asks, so a
            // funnel step that couldn't be written isn't marked as done on account of this
            // provider. Other kinds of exceptions go on to the caller.
            _disable = true;
            Log.Error($"{_path} can't be written, nothing more is reported in this run: {e.Message}");
        }
    }
}
