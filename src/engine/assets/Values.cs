/*
 * Turns text from content into typed values. Read chooses by type and hands vectors, rectangles,
 * colours and curves to readers of their own; numbers are parsed in the invariant culture, so that
 * a file reads alike under any regional setting. Text that doesn't fit ends in a FormatException
 * that quotes it. CanRead answers beforehand for the same types, so a type added to one has to be
 * added to the other.
 */
using System.Globalization;
using System.Numerics;

namespace Orvane.Engine;

/// <summary>Values as they are written in content.</summary>
internal static class Values
{
    /// <summary>
    /// The comma separates just as a space does: "1, 2" and "1 2" are the same two numbers, and
    /// "1,5" is 1 and 5, not one and a half.
    /// </summary>
    private static readonly char[] blanks = [' ', '\t', '\r', '\n', ','];

    /// <summary>Whether a value of the type is one text: a number, a vector, the path of an asset.</summary>
    public static bool CanRead(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal) || type == typeof(Vector2) || type == typeof(Vector3)
            || type == typeof(Vector4) || type == typeof(Color) || type == typeof(Rect) || type == typeof(Curve) || Importers.All.ContainsKey(type);
    }

    /// <summary>Throws a <see cref="FormatException"/> that tells what is wrong.</summary>
    public static object? Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return text;
        // Empty text means no asset and gives null; a path that yields nothing throws.
        if (Importers.All.ContainsKey(type))
            return text.Length == 0 ? null : Host.Current.Assets.Load(text, type, quiet: true) ?? throw new FormatException($"no {type.Name} at \"{text}\"");
        // Enum.TryParse also takes the number of a value, or several names joined by commas.
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out var value) ? value : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(bool))
            return bool.TryParse(text, out var yes) ? yes : throw new FormatException($"\"{text}\" is neither true nor false");
        if (type == typeof(Color))
            return ReadColor(text);
        if (type == typeof(Curve))
            return ReadCurve(text);
        if (type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Rect))
            return ReadVector(text, type);
        try
        {
            // Here come the remaining primitives and decimal. "300" for a byte overflows, and the
            // catch turns that into the same FormatException that "abc" gets.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            throw new FormatException($"\"{text}\" is no {type.Name}");
        }
    }

    public static float[] ReadNumbers(string text)
    {
        // Empty text has no parts and gives an empty array, not an error; ReadVector then refuses
        // it by its count.
        var parts = text.Split(blanks, StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"\"{parts[i]}\" is no number");
        }
        return numbers;
    }

    /// <summary>A single number stands for both, as of a scale or a range.</summary>
    public static Vector2 ReadVector2(string text) => (Vector2)ReadVector(text, typeof(Vector2));

    private static object ReadVector(string text, Type type)
    {
        var n = ReadNumbers(text);
        // n[^1] is the last number, so "2" gives (2, 2) and "2 3" gives (2, 3).
        if (type == typeof(Vector2) && n.Length is 1 or 2)
            return new Vector2(n[0], n[^1]);
        if (type == typeof(Vector3) && n.Length is 2 or 3)
            return new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0);
        if (type == typeof(Vector4) && n.Length is 1 or 4)
            return n.Length == 1 ? new Vector4(n[0]) : new Vector4(n[0], n[1], n[2], n[3]);
        if (type == typeof(Rect) && n.Length == 4)
            return new Rect(n[0], n[1], n[2], n[3]);
        throw new FormatException($"\"{text}\" has {n.Length} numbers, too few or many for a {type.Name}");
    }

    /// <summary>"#rrggbb" or "#rrggbbaa".</summary>
    public static Color ReadColor(string text) =>
        Color.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour like #ffcc00 or #ffcc0080");

    /// <summary>
    /// Points are parted at blanks before the colon is looked at: "0:0 0.5:1" is two points, while
    /// "0 : 1" fails at its first part.
    /// </summary>
    private static Curve ReadCurve(string text)
    {
        var parts = text.Split(blanks, StringSplitOptions.RemoveEmptyEntries);
        var points = new Vector2[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var pair = ReadNumbers(parts[i].Replace(':', ' '));
            if (pair.Length != 2)
                throw new FormatException($"\"{parts[i]}\" is no point like 0.5:1");
            points[i] = new Vector2(pair[0], pair[1]);
            // X has to rise strictly, so "0:0 0:1" is refused.
            if (i > 0 && points[i].X <= points[i - 1].X)
                throw new FormatException($"the points of \"{text}\" don't go forward");
        }
        return new Curve(points);
    }
}
