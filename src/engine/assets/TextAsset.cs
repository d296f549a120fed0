using System.Text;

namespace Orvane.Engine;

/// <summary>A file as it is, read anew by each load.</summary>
public sealed class TextAsset
{
    private string? text;

    internal TextAsset(byte[] bytes) => Bytes = bytes;

    /// <summary>UTF-8, with or without a byte-order mark.</summary>
    public string Text => text ??= Decode();
    public byte[] Bytes { get; }

    internal static object? Import(AssetFile file) => new TextAsset(file.Bytes());

    private string Decode()
    {
        var mark = Encoding.UTF8.Preamble;
        return Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(mark) ? Bytes.AsSpan(mark.Length) : Bytes);
    }
}
