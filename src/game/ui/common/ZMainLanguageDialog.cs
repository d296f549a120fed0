/*
 * Fills a grid with a button for each supported language and switches the game's language on a
 * tap. UpdateUI queues the buttons already in the grid, GetLanguageButton hands them out and
 * copies the template once they run out, and InitLanguageBtn wires each one anew. SelectLanguage
 * stores the choice, redraws the list and closes, which brings back the settings dialog.
 */
namespace Orvane;

/// <summary>The languages of the game, the machine's own first.</summary>
public sealed class ZMainLanguageDialog : ZGameDialogBase
{
    private readonly Queue<Button> _pools = [];

    [Authored] public SceneObject languageGrid { get; set; } = null!;
    [Authored] public Button languageBtn { get; set; } = null!;

    protected override void OnStart() => UpdateUI();

    public void UpdateUI()
    {
        // Buttons left in the queue by an earlier pass would otherwise be queued twice.
        _pools.Clear();
        foreach (var child in languageGrid.Node.Children)
            if (child.Object.Get<Button>() is { } button)
                _pools.Enqueue(button);
        var current = ZLocalizationManager.Instance.CurrentLang;
        var system = ZPlatformUtils.Instance.GetSystemLanguage();
        // True sorts above false and the sort is stable, so the other languages keep their order.
        foreach (var (code, name) in ZGameConfig.LanguageSupported.OrderByDescending(language => Same(language.Key, system)))
            InitLanguageBtn(GetLanguageButton(), name, code, Same(code, current));
    }

    public Button GetLanguageButton()
    {
        if (_pools.TryDequeue(out var button))
            return button;
        var copy = languageBtn.Object.Copy(languageGrid);
        copy.Active = true;
        return copy.Get<Button>()!;
    }

    public void InitLanguageBtn(Button btn, string languageName, string languageCode, bool isSelected)
    {
        // A reused button still has the handler of its former language, and one tap would run
        // both.
        btn.Click.Clear();
        btn.Click.Add(() => SelectLanguage(languageCode));
        if (btn.Node.Find("Text")?.Object.Get<Label>() is { } label)
            label.Text = languageName;
        if (btn.Node.Find("Selected") is { } selected)
            selected.Object.Active = isSelected;
    }

    public void SelectLanguage(string languageCode)
    {
        // A tap on the language in use leaves the dialog open.
        if (isClosing || ZGameSettings.Instance.currentLanguage == languageCode)
            return;
        ZGameSettings.Instance.currentLanguage = languageCode;
        GetEventComp().Send(PromptShowTip.Create(ZLocalizationManager.Instance.Translate("TID_UI_CHANGE_LANGUAGE_SUCCESS")));
        UpdateUI();
        OnClose();
    }

    /// <summary>The settings, which only hid, come back.</summary>
    public override void OnClose() => ZUIManager.Instance.PopDialog(this, static () =>
    {
        var dialogs = ZUIManager.Instance;
        (dialogs.FindDialogByName("Main_Setting_Dialog") ?? dialogs.FindDialogByName("Main_Setting_IOs_Dialog"))?.Appear(null);
    });

    /// <summary>
    /// Only case is ignored: "en-US" equals "en-us", but not "en".
    /// </summary>
    private static bool Same(string a, string b) => string.Equals(a, b, StringComparison.InvariantCultureIgnoreCase);
}
