using System.Text;

namespace Orvane.Engine;

/// <summary>What an importer gets. Importers may run on a background thread.</summary>
/// <param name="Path">Address below "Resources/", without extension.</param>
/// <param name="FullPath">The file itself (of an atlas: the folder).</param>
internal readonly record struct AssetFile(string Path, string FullPath)
{
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    /// <summary>As it is named in the log.</summary>
    public string ShortName => Path + System.IO.Path.GetExtension(FullPath);
    public byte[] Bytes() => File.ReadAllBytes(FullPath);
    public string Text() => File.ReadAllText(FullPath, Encoding.UTF8);

    /// <summary>What the folder's sprites.json says of this picture.</summary>
    public PictureSettings Picture => Host.Current.Assets.Pictures.Of(Path);
}
