/*
 * Builds a clip, unchangeable from outside, out of a parsed part. Import is the way in for asset
 * files, and Read does the work for any part it is given. Read takes the plain entries first, then
 * the inner Track and Call parts, and works out a missing length last, since that needs both
 * lists.
 */
using System.Globalization;

namespace Orvane.Engine;

/// <summary>How nodes below a player change over time.</summary>
public sealed class Clip
{
    /// <summary>
    /// Number is null when the part has no "arg".
    /// </summary>
    internal readonly record struct Call(float At, string Name, int? Number);

    public string Name { get; private init; } = "";
    public float Length { get; private init; }
    public bool Loop { get; private init; }
    internal Track[] Tracks { get; private init; } = [];

    /// <summary>By time.</summary>
    internal Call[] Calls { get; private init; } = [];

    /// <summary>
    /// Answers null when nothing could be read or the root is no Clip.
    /// </summary>
    internal static object? Import(AssetFile file) =>
        Part.Read(file.FullPath, file.ShortName) is { } root && root.Is("Clip") ? Read(root, file.Name) : null;

    /// <summary>What is wrong in it is one line in the log with its place; the rest is read.</summary>
    internal static Clip Read(Part part, string name = "")
    {
        // Zero or less counts as not given: with tracks ending at 1.5 and 2 and a call at 2.5, the
        // length becomes 2.5; with neither it stays 0.
        float length = 0;
        var loop = false;
        var tracks = new List<Track>();
        var calls = new List<Call>();
        foreach (var entry in part.Entries)
        {
            try
            {
                if (entry.Name == "length")
                    length = (float)Values.Read(entry.Value, typeof(float))!;
                else if (entry.Name == "loop")
                    loop = (bool)Values.Read(entry.Value, typeof(bool))!;
                else if (entry.Name == "name")
                    name = entry.Value;
                else
                    throw new FormatException($"a clip has no {entry.Name}");
            }
            catch (FormatException e)
            {
                Log.Error($"{entry.Where}: {e.Message}");
            }
        }
        foreach (var inner in part.Parts)
        {
            // The try is inside the loop, so a bad part costs only itself.
            try
            {
                if (inner.Name == "Track")
                    tracks.Add(Track.Read(inner));
                else if (inner.Name == "Call")
                    calls.Add(ReadCall(inner));
                else
                    throw new FormatException($"a clip has no {inner.Name}");
            }
            catch (FormatException e)
            {
                Log.Error($"{inner.Where}: {e.Message}");
            }
        }
        // Without a length it ends with its last key.
        if (length <= 0)
            length = tracks.Select(t => t.LastTime).Concat(calls.Select(c => c.At)).DefaultIfEmpty().Max();
        // The sort is stable: calls at the same time keep their order in the file.
        return new Clip { Name = name, Length = length, Loop = loop, Tracks = [.. tracks], Calls = [.. calls.OrderBy(c => c.At)] };
    }

    private static Call ReadCall(Part part)
    {
        var name = part["name"] ?? throw new FormatException("a Call needs a name");
        var at = part["at"] is { } time ? (float)Values.Read(time, typeof(float))! : 0;
        // "3" gives 3 and a missing "arg" null, but "3.5" throws, and Read then leaves out the
        // whole call.
        int? number = part["arg"] is { } arg ? int.TryParse(arg, NumberStyles.Integer, CultureInfo.InvariantCulture, out var n) ? n : throw new FormatException($"\"{arg}\" is no whole number") : null;
        return new Call(at, name, number);
    }
}
