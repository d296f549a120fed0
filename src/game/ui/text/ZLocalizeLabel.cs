namespace Orvane;

/// <summary>Keeps a text label in the player's language. Screens show texts through <see cref="SetText(Component, string)"/>.</summary>
public sealed class ZLocalizeLabel : Component
{
    public enum ParamType
    {
        NONE = 0,
        INT = 1,
        FLOAT = 2,
        STRING = 3,
        OBJECTS = 4,
    }

    private const float SmallestShare = 0.7f;

    private ParamType _paramType;
    private Label? _label;
    private float _fontSize;
    private int _intParam;
    private float _floatParam;
    private string _stringParam = "";
    private object?[] _objectsParam = [];

    /// <summary>The text id.</summary>
    [Authored] public string? orgText { get; set; }

    /// <summary>Shows the text of an id, or any other text as it is, on the label of the component's object.</summary>
    public static ZLocalizeLabel SetText(Component comp, string text) => Set(comp, text, ParamType.NONE, _ => { });

    public static ZLocalizeLabel SetText(Component comp, string text, int param) =>
        Set(comp, text, ParamType.INT, label => label._intParam = param);

    public static ZLocalizeLabel SetText(Component comp, string text, float param) =>
        Set(comp, text, ParamType.FLOAT, label => label._floatParam = param);

    /// <param name="param">The id of another text, or any text.</param>
    public static ZLocalizeLabel SetText(Component comp, string text, string param) =>
        Set(comp, text, ParamType.STRING, label => label._stringParam = param);

    public static ZLocalizeLabel SetText(Component comp, string text, object?[] param) =>
        Set(comp, text, ParamType.OBJECTS, label => label._objectsParam = param);

    public static ZLocalizeLabel GetOrCreate(Component comp, string text)
    {
        var label = comp.Object.Get<ZLocalizeLabel>() ?? comp.Object.Add<ZLocalizeLabel>();
        label.orgText = text;
        return label;
    }

    public void UpdateText()
    {
        // An object that has not been active yet gets here before its creation hook.
        _label ??= Object.Get<Label>();
        if (_label is null || orgText is null)
            return;
        var texts = ZLocalizationManager.Instance;
        if (texts.CurrentFont is { } font && _label.Font != font)
        {
            _label.Font = font;
            _label.Bold = false;
        }
        _label.Text = _paramType switch
        {
            ParamType.INT => texts.Translate(orgText, _intParam),
            ParamType.FLOAT => texts.Translate(orgText, _floatParam),
            ParamType.STRING => texts.Translate<string>(orgText, texts.Translate(_stringParam)),
            ParamType.OBJECTS => texts.Translate(orgText, _objectsParam),
            _ => texts.Translate(orgText),
        };
        FitPlace(_label);
    }

    public void OnLanguageChange(string lang) => UpdateText();

    protected override void OnCreate()
    {
        orgText = orgText?.Trim();
        ZLocalizationManager.Instance.LanguageChangeEvent += OnLanguageChange;
        UpdateText();
    }

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
    }

    /// <summary>A line that is too long for its place is written smaller, within reason.</summary>
    private void FitPlace(Label label)
    {
        if (_fontSize == 0)
            _fontSize = label.FontSize;
        label.FontSize = _fontSize;
        if (label.Wrap || label.Node is not RectNode { Size.X: > 0 and var room })
            return;
        var length = label.PreferredWidth;
        if (length > room)
            label.FontSize = _fontSize * Math.Max(room / length, SmallestShare);
    }

    private static ZLocalizeLabel Set(Component comp, string text, ParamType type, Action<ZLocalizeLabel> store)
    {
        var label = GetOrCreate(comp, text);
        label._paramType = type;
        store(label);
        label.UpdateText();
        return label;
    }
}
