using System.Globalization;

namespace Orvane;

/// <summary>The game's texts in the player's language.</summary>
public sealed class ZLocalizationManager : Singleton<ZLocalizationManager>
{
    public const string DEFAULT_LANG = "CHS";

    private string _currentLang = DEFAULT_LANG;

    /// <summary>The language, a code such as "CHS"; one that is not supported becomes "CHS".</summary>
    public string CurrentLang
    {
        get => _currentLang;
        set
        {
            var lang = ZGameConfig.LanguageSupported.ContainsKey(value) ? value : DEFAULT_LANG;
            if (lang == _currentLang) return;
            _currentLang = lang;
            ZTableManager.Instance.LoadStringTable("Tables/0");
        }
    }

    /// <summary>How numbers are written in the current language.</summary>
    public CultureInfo CurrentCulture => CultureInfo.GetCultureInfo(_currentLang == "CHS" ? "zh-CN" : "en-US");

    public void Init() { }

    /// <summary>The text of an id, or the id itself when it has none.</summary>
    public string Translate(string textCode) =>
        ZTableManager.Instance.GetStringByID(textCode)?.Value is { Length: > 0 } text ? text.Replace("\\n", "\n") : textCode;

    public string Translate(string textCode, params object[] param) => string.Format(Translate(textCode), param);
}
