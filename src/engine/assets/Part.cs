using System.Xml;

namespace Orvane.Engine;

/// <summary>An element of a content file that knows where it stands.</summary>
internal sealed class Part(string name, string file, int line)
{
    public readonly record struct Entry(string Name, string Value, string File, int Line)
    {
        public string Where => $"{File}:{Line}";
    }

    public string Name { get; } = name;
    public string Where => $"{file}:{line}";
    public List<Entry> Entries { get; private init; } = [];
    public List<Part> Parts { get; private init; } = [];

    public string? this[string entry]
    {
        get
        {
            foreach (var e in Entries)
            {
                if (e.Name == entry)
                    return e.Value;
            }
            return null;
        }
    }

    /// <summary>Whether a file holds what its name promises; if not, after one line in the log.</summary>
    public bool Is(string expected)
    {
        if (Name == expected)
            return true;
        Log.Error($"{Where}: {Name} stands where {expected} belongs");
        return false;
    }

    /// <summary>None after one line in the log if the file is no sound XML.</summary>
    public static Part? Read(string path, string file)
    {
        try
        {
            using var reader = XmlReader.Create(path, new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true, IgnoreProcessingInstructions = true, DtdProcessing = DtdProcessing.Prohibit });
            reader.MoveToContent();
            return ReadElement(reader, file);
        }
        catch (XmlException e)
        {
            Log.Error($"{file}:{e.LineNumber}: {e.Message}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file}: {e.Message}");
        }
        return null;
    }

    private static Part ReadElement(XmlReader reader, string file)
    {
        var place = (IXmlLineInfo)reader;
        var part = new Part(reader.Name, file, place.LineNumber);
        var empty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
            part.Entries.Add(new Entry(reader.Name, reader.Value, file, place.LineNumber));
        if (empty)
            return part;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                part.Parts.Add(ReadElement(reader, file));
            else
                Log.Error($"{file}:{place.LineNumber}: text \"{reader.Value.Trim()}\" between the elements");
        }
        return part;
    }

    /// <summary>This element changed by another: its entries win, its inner objects of the same name and components of
    /// the same class change the ones here, and all others are added.</summary>
    public Part ChangedBy(Part other)
    {
        var changed = new Part(Name, file, line) { Entries = [.. Entries], Parts = [.. Parts] };
        foreach (var entry in other.Entries)
        {
            if (entry.Name == "like")
                continue;
            changed.Entries.RemoveAll(old => Members.Plain(old.Name) == Members.Plain(entry.Name));
            changed.Entries.Add(entry);
        }
        // A second one of the same name or class changes the second one here.
        var taken = new HashSet<Part>();
        var isComponent = Name != "Object";
        foreach (var inner in other.Parts)
        {
            var at = isComponent ? -1 : changed.Parts.FindIndex(old => !taken.Contains(old) && old.Name == inner.Name && (inner.Name != "Object" || old["name"] == inner["name"]));
            var result = at < 0 ? inner : changed.Parts[at].ChangedBy(inner);
            taken.Add(result);
            // The records of a component are replaced as a whole.
            if (isComponent)
                changed.Parts.RemoveAll(old => !taken.Contains(old) && Members.Plain(old.Name) == Members.Plain(inner.Name));
            if (at < 0)
                changed.Parts.Add(result);
            else
                changed.Parts[at] = result;
        }
        return changed;
    }
}
