namespace Orvane;

public static class SparePackaged
{
    private static readonly List<string> _assetNames = [];

    extension(CommonUtils)
    {
        /// <summary>Names found by the last <see cref="GetStreamingAssetNames"/>.</summary>
        public static List<string> assetNameList => _assetNames;

        /// <summary>Notes the names of the files in a folder of the game's own files.</summary>
        public static void GetStreamingAssetNames(string path)
        {
            _assetNames.Clear();
            if (Directory.Exists(path))
                _assetNames.AddRange(Directory.GetFiles(path).Select(file => Path.GetFileName(file)));
            Log.Info($"ZResourceManager GetStreamingAssetNames count:{_assetNames.Count}");
        }

        public static bool IsFileExistInStreamingAssetsPath(string filePath) => File.Exists(filePath);

        public static byte[] ReadFileFromStreamingAssetsPath(string filePath) => File.ReadAllBytes(filePath);

        /// <summary>False too when the machine names no country.</summary>
        public static bool IsInTheCountry(string countryCode) =>
            ZPlatformUtils.Instance.GetCountryCode() is { Length: > 0 } country && country.Equals(countryCode, StringComparison.OrdinalIgnoreCase);
    }
}
