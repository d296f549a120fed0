using System.Numerics;

namespace Orvane.Engine;

/// <summary>What an importer gets. Importers may run on a background thread.</summary>
/// <param name="Path">Address below "Resources/", without extension.</param>
/// <param name="FullPath">The file itself (of an atlas: the folder).</param>
internal readonly record struct AssetFile(string Path, string FullPath)
{
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
    public byte[] Bytes() => File.ReadAllBytes(FullPath);
    public string Text() => File.ReadAllText(FullPath);
    /// <summary>What the folder's sprites.json says of this picture.</summary>
    public PictureSettings Picture => throw new NotImplementedException();
}

/// <param name="Pivot">Shares of the size, from the lower left.</param>
/// <param name="Border">Left, bottom, right, top, in units of the file.</param>
internal readonly record struct PictureSettings(float Density, Vector2 Pivot, Vector4 Border);
