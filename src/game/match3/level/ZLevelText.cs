using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ZMatch3;

/// <summary>
/// Writes level files so that people can read them and their changes: a line for each setting, each drop list and each row
/// of the board, the lowest row first. Drop lists without an entry are left out at the end.
/// </summary>
internal sealed class ZLevelText
{
    private readonly StringBuilder _text = new();
    private readonly int _width;

    private ZLevelText(int width) => _width = Math.Max(1, width);

    public static string Write(ZEraseMapData page)
    {
        var writer = new ZLevelText(page.width);
        var settings = JsonSerializer.SerializeToNode(page, ZEraseMapData.format)!.AsObject();
        DropEmptyEnd(settings[nameof(page.creators)]!.AsArray());
        DropEmptyEnd(settings[nameof(page.prePlacedElement)]!.AsArray());
        writer.AddRecord(settings, "\n  ", writer.AddSetting);
        return writer._text.Append('\n').ToString();
    }

    private static void DropEmptyEnd(JsonArray lists)
    {
        while (lists.Count > 0 && lists[^1]![nameof(ZEraseMapData.CreatorData.elements)] is JsonArray { Count: 0 })
            lists.RemoveAt(lists.Count - 1);
    }

    private void AddSetting(string key, JsonNode? value)
    {
        if (key == nameof(ZEraseMapData.layers))
            AddList(value!.AsArray(), 1, "\n    ", layer => AddRecord(layer!.AsObject(), "", AddRows));
        else if (key == nameof(ZEraseMapData.creators))
            AddList(value!.AsArray(), 1, "\n    ", Add);
        else
            Add(value);
    }

    private void AddRows(string key, JsonNode? value)
    {
        if (value is JsonArray cells)
            AddList(cells, _width, "\n      ", Add);
        else
            Add(value);
    }

    private void Add(JsonNode? value)
    {
        if (value is JsonObject record)
            AddRecord(record, "", (_, inner) => Add(inner));
        else if (value is JsonArray list)
            AddList(list, int.MaxValue, "", Add);
        else
            _text.Append(value?.ToJsonString(ZEraseMapData.format) ?? "null");
    }

    /// <param name="line">What begins each entry's line; empty: all stand in one.</param>
    private void AddRecord(JsonObject record, string line, Action<string, JsonNode?> add)
    {
        _text.Append('{');
        var count = 0;
        foreach (var (key, value) in record)
        {
            Separate(count++, 1, line);
            _text.Append('"').Append(key).Append("\": ");
            add(key, value);
        }
        _text.Append(line.Length > 0 ? "\n}" : "}");
    }

    private void AddList(JsonArray list, int perLine, string line, Action<JsonNode?> add)
    {
        _text.Append('[');
        for (var i = 0; i < list.Count; i++)
        {
            Separate(i, perLine, line);
            add(list[i]);
        }
        // The end stands below the line that began the list.
        _text.Append(line.Length > 0 && list.Count > 0 ? line[..^2] : "").Append(']');
    }

    private void Separate(int index, int perLine, string line)
    {
        if (index > 0)
            _text.Append(',');
        if (line.Length > 0 && index % perLine == 0)
            _text.Append(line);
        else if (index > 0)
            _text.Append(' ');
    }
}
