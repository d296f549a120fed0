namespace Orvane;

/// <summary>Gives an image the picture that was drawn for the player's language, or the one for all.</summary>
public sealed class ZLocalizationImage : ZComponentBase
{
    private Image? _image;
    private string _spritePath = "";

    /// <summary>A base name, an underscore and any ending, such as "title_chs".</summary>
    [Authored] public string imageName { get; set; } = "";

    public void OnLanguageChange(string lang)
    {
        if (_image is null)
            return;
        var baseName = imageName.Split('_')[0];
        var paths = new List<string> { "Localize/common/" + baseName, PathIn(lang) };
        if (lang != ZLocalizationManager.DEFAULT_LANG)
            paths.Add(PathIn(ZLocalizationManager.DEFAULT_LANG));
        foreach (var path in paths)
        {
            if (ZRawImageManager.Instance.GetSprite(path) is not { } sprite)
                continue;
            var old = _spritePath;
            _spritePath = path;
            _image.OverrideSprite = sprite;
            if (_image.Node is RectNode node)
                node.Size = sprite.Size;
            // Given back only now: the old picture is shown until the new one stands.
            if (old != "")
                ZRawImageManager.Instance.PutSprite(old);
            return;
        }

        string PathIn(string code) => $"Localize/{code.ToLowerInvariant()}/{baseName}_{code.ToLowerInvariant()}";
    }

    protected override void OnStart()
    {
        _image = Object.Get<Image>();
        ZLocalizationManager.Instance.LanguageChangeEvent += OnLanguageChange;
        OnLanguageChange(ZGameSettings.Instance.GetCurrentLanguage());
    }

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
        if (_image is null)
            return;
        _image.Sprite = null;
        _image.OverrideSprite = null;
        if (_spritePath != "")
            ZRawImageManager.Instance?.PutSprite(_spritePath);
    }
}
