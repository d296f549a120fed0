using System.Globalization;

namespace Orvane;

/// <summary>Every text the player reads: text ids in, the words of the current language out.</summary>
public sealed class ZLocalizationManager : Singleton<ZLocalizationManager>
{
    public const string DEFAULT_LANG = "CHS";

    private static readonly PerRun<bool> _isInited = new(static () => false);

    private readonly Dictionary<string, string> _reverseLangMap = [];
    private readonly Dictionary<string, CultureInfo> _specificCultures = [];
    private string _currentLang = DEFAULT_LANG;

    /// <summary>Comes with the code each time a language is chosen, changed or not.</summary>
    public event Action<string>? LanguageChangeEvent;

    public static bool IsInited => _isInited.Value;

    /// <summary>How numbers are written for the player.</summary>
    public CultureInfo CurrentCulture { get; private set; } = CultureInfo.CurrentCulture;

    public Font? CurrentFont { get; private set; }

    /// <summary>The language, a code such as "CHS"; one that the game does not speak becomes "CHS".</summary>
    public string CurrentLang
    {
        get => _currentLang;
        set
        {
            var changed = _currentLang != value;
            _currentLang = IsLanguageSupported(value) ? value : DEFAULT_LANG;
            if (changed)
            {
                ZTableManager.Instance.LoadStringTable("Tables/0");
                UpdateStringTable();
                UpdateCurrentCulture(value);
                UpdateCurrentFont();
            }
            LanguageChangeEvent?.Invoke(_currentLang);
        }
    }

    public void Init()
    {
        foreach (var (system, game) in ZPlatformUtils.LangMap)
            _reverseLangMap[game] = system;
        UpdateCurrentFont();
        UpdateStringTable();
        InitSpecificCultures();
        _isInited.Value = true;
    }

    public bool IsLanguageSupported(string lang) => ZGameConfig.LanguageSupported.ContainsKey(lang);

    /// <summary>The text of an id; the id itself when it has none.</summary>
    public string Translate(string textCode) =>
        ZTableManager.Instance.GetStringByID(textCode)?.strCol[1] is { Length: > 0 } text ? text : textCode;

    /// <summary>The same with {0}, {1} … filled in; a text that does not fit its values shows without them.</summary>
    public string Translate(string textCode, params object?[] param)
    {
        var format = Translate(textCode);
        string text;
        try
        {
            text = string.Format(format, param);
        }
        catch (FormatException)
        {
            text = format;
        }
        return text.Length > 0 ? text : textCode;
    }

    public string Translate<T>(string textCode, T param) => Translate(textCode, [param]);

    /// <summary>Tables write a line break as a backslash and an n.</summary>
    public void UpdateStringTable()
    {
        foreach (var row in ZTableManager.Instance.GetString()?.entries ?? [])
            for (var column = 1; column < row.strCol.Length; column++)
                row.strCol[column] = row.strCol[column].Replace("\\n", "\n");
    }

    public bool UpdateCurrentCulture(string lang)
    {
        var known = _specificCultures.TryGetValue(lang, out var culture);
        if (known || _specificCultures.TryGetValue(DEFAULT_LANG, out culture))
            CurrentCulture = culture!;
        return known;
    }

    public void UpdateCurrentFont()
    {
        var lang = _currentLang;
        if (!ZGameConfig.FontByLanguage.TryGetValue(lang, out var font))
            ZGameConfig.FontByLanguage.TryGetValue(lang = DEFAULT_LANG, out font);
        CurrentFont = (font is null ? null : Assets.Load<Font>("Localize/common/" + font) ?? Assets.Load<Font>($"Localize/{lang.ToLowerInvariant()}/{font}"))
            ?? Font.Default;
        if (Assets.Load<TextAsset>("Localize/common/words") is { } words)
            LineBreaks.Keep(words.Text);
    }

    public void InitSpecificCultures()
    {
        foreach (var code in ZGameConfig.LanguageSupported.Keys)
        {
            try
            {
                _specificCultures[code] = CultureInfo.CreateSpecificCulture(ConvertForCulturesCreation(_reverseLangMap[code.ToUpperInvariant()]));
            }
            catch (Exception e) when (e is KeyNotFoundException or CultureNotFoundException)
            {
                Log.Error(e.Message);
            }
        }
        UpdateCurrentCulture(DEFAULT_LANG);
    }

    public static string ConvertForCulturesCreation(string lang) => lang == "zhs" ? "zh-CN" : "en";
}
