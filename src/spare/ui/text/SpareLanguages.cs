/*
 * Adds number formatting in the current culture and the naming of language bundles to
 * ZLocalizationManager.
 */
namespace Orvane;

public static class SpareLanguages
{
    extension(ZLocalizationManager texts)
    {
        public static string LOCALIZE_BUNDLE_PFX => "localize_";
        // No decimals here and two below, without grouping of thousands: 1234.5 becomes "1234.50"
        // where the decimal sign is a point.
        public static string TEXT_INTEGER_FORMAT_SPECIFIER => "F0";
        public static string TEXT_DECIMAL_FORMAT_SPECIFIER => "F2";

        public static string FormatInt(float num) => num.ToString(ZLocalizationManager.TEXT_INTEGER_FORMAT_SPECIFIER, ZLocalizationManager.Instance.CurrentCulture);

        public static string FormatDecimal(float num) => num.ToString(ZLocalizationManager.TEXT_DECIMAL_FORMAT_SPECIFIER, ZLocalizationManager.Instance.CurrentCulture);

        // The language is put in lower case: "EN" gives "localize_en".
        public string GetCurrentLanBundleName() => ZLocalizationManager.LOCALIZE_BUNDLE_PFX + texts.CurrentLang.ToLowerInvariant();

        // True for any language, without a lookup.
        public bool IsLangBundleLoaded(string lang) => true;
    }
}
