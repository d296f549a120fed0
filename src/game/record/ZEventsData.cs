/*
 * Keeps a list of EventData entries, found or added by event id, and turns it to and from JSON.
 * Each entry is built with the same userData, whether added in play or loaded.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The live events this player has met.</summary>
public sealed class ZEventsData(ZUserData userData) : JsonUserData
{
    /// <summary>
    /// The field's name is its JSON key, so after a rename older saves would load as empty.
    /// </summary>
    private List<EventData> _eventDataList = [];

    public EventData? GetEventData(int eventId)
    {
        foreach (var data in _eventDataList)
        {
            if (data.eventId == eventId)
                return data;
        }
        return null;
    }

    public EventData AddEventData(int eventId)
    {
        if (GetEventData(eventId) is { } known)
            return known;
        var data = new EventData(userData);
        _eventDataList.Add(data);
        data.eventId = eventId;
        return data;
    }

    protected override JsonObject Write()
    {
        var list = new JsonArray();
        foreach (var data in _eventDataList)
            list.Add(data.ToJson());
        return new JsonObject { [nameof(_eventDataList)] = list };
    }

    protected override void Read(JsonObject json)
    {
        var list = new List<EventData>();
        foreach (var node in json[nameof(_eventDataList)]?.AsArray() ?? [])
        {
            var data = new EventData(userData);
            data.FromJson(node?.AsObject());
            list.Add(data);
        }
        // Replaced only once all entries are read, so an exception midway keeps the old list.
        // Entries handed out earlier don't belong to the new one.
        _eventDataList = list;
    }
}
