/*
 * Chooses among ready-made children by name, once at the component's start and again at each
 * language change. The subscription lasts from the start to destruction.
 */
namespace Orvane;

/// <summary>Shows the child that was made for the player's language: the one whose name begins with its code.</summary>
public sealed class ZLocalizationImageRoot : ZComponentBase
{
    public void OnLanguageChange(string lang)
    {
        var match = Node.Children.FirstOrDefault(child => IsFor(child.Object.Name.ToUpperInvariant(), lang));
        // For a language without a child of its own, the children stay as they are.
        if (match is null)
            return;
        foreach (var child in Node.Children)
            child.Object.Active = child == match;
    }

    protected override void OnStart()
    {
        var texts = ZLocalizationManager.Instance;
        texts.LanguageChangeEvent += OnLanguageChange;
        OnLanguageChange(ZLocalizationManager.IsInited ? texts.CurrentLang : ZGameSettings.GetSavedLanguage());
    }

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
    }

    /// <summary>
    /// CH also begins CHS, so a child named CHS_TITLE has to be kept from passing for CH.
    /// </summary>
    private static bool IsFor(string name, string lang) => name.StartsWith(lang) && !(lang == "CH" && name.StartsWith("CHS"));
}
