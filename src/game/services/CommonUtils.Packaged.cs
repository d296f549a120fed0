namespace Orvane;

// Files that come with the game, and the player's country.
public static partial class CommonUtils
{
    /// <summary>Names found by the last <see cref="GetStreamingAssetNames"/>.</summary>
    public static readonly List<string> assetNameList = [];

    /// <summary>Notes the names of the files in a folder of the game's own files.</summary>
    public static void GetStreamingAssetNames(string path)
    {
        assetNameList.Clear();
        if (Directory.Exists(path))
            assetNameList.AddRange(Directory.GetFiles(path).Select(file => Path.GetFileName(file)));
        Log.Info($"ZResourceManager GetStreamingAssetNames count:{assetNameList.Count}");
    }

    public static bool IsFileExistInStreamingAssetsPath(string filePath) => File.Exists(filePath);

    public static byte[] ReadFileFromStreamingAssetsPath(string filePath) => File.ReadAllBytes(filePath);

    /// <summary>False too when the machine names no country.</summary>
    public static bool IsInTheCountry(string countryCode) =>
        ZPlatformUtils.Instance.GetCountryCode() is { Length: > 0 } country && country.Equals(countryCode, StringComparison.OrdinalIgnoreCase);
}
