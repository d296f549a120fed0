/*
 * Keeps finished tutorials as a list of names that the serializer saves and loads; changes made in
 * play or by the debug methods are reported to the owning record.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The tutorials this player has finished, in the order they finished.</summary>
public sealed class ZIntroData(ZUserData userData) : IJsonUserData
{
    private readonly ZUserDataSerializer<ZIntroData> _serializer = new();

    /// <summary>
    /// Holds enum names, not numbers: reordering IntroName is harmless, but renaming a member makes
    /// its tutorial count as unfinished in old saves.
    /// </summary>
    [ZUserDataField] private List<string> _finishedIntroList = [];

    public void FinishIntro(IntroName introName)
    {
        if (IsIntroFinished(introName))
            return;
        _finishedIntroList.Add(introName.ToString());
        userData.NotifyDataChange();
        // Sent after the name is added, so a listener that calls IsIntroFinished already gets
        // true.
        ZEventManager.Instance?.Send(EndIntro.Create(introName));
    }

    public bool IsIntroFinished(IntroName introName) => _finishedIntroList.Contains(introName.ToString());

    /// <summary>
    /// Sends no EndIntro, unlike FinishIntro.
    /// </summary>
    public void DebugFinishAllIntro()
    {
        foreach (var introName in Enum.GetNames<IntroName>())
        {
            if (!_finishedIntroList.Contains(introName))
                _finishedIntroList.Add(introName);
        }
        userData.NotifyDataChange();
    }

    public void DebugClearData()
    {
        _finishedIntroList.Clear();
        userData.NotifyDataChange();
    }

    public JsonObject ToJson() => _serializer.ToJson(this);

    public void FromJson(JsonObject? json)
    {
        // Without saved data the list stays as it is.
        if (json is not null)
            _serializer.FromJson(this, json);
    }
}
