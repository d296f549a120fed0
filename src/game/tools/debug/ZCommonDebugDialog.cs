using ZSettingEvents;

namespace Orvane;

/// <summary>
/// The panel of a development run, over everything: what the game knows about itself, its log, and commands that change
/// the player's record, the clock and the running level. F10 opens and closes it; the game goes on behind it.
/// </summary>
public sealed partial class ZCommonDebugDialog : ZComponentBase
{
    private const string Template = "Dialogs/Common_Debug_Dialog";
    private const string GroupKey = "debug_group";

    private readonly OrderedDictionary<GMGroupKind, GMGroup> _gmGroups = [];
    private int _currentGroup;

    /// <summary>All but the control that opens it.</summary>
    [Authored] public SceneObject panel { get; set; } = null!;
    [Authored] public SceneObject scrollInfo { get; set; } = null!;
    [Authored] public Label logLabel { get; set; } = null!;
    [Authored] public SceneObject logView { get; set; } = null!;
    [Authored] public Label logText { get; set; } = null!;

    /// <summary>What the last command has to say.</summary>
    [Authored] public Label answer { get; set; } = null!;
    [Authored] public Node gridGroup { get; set; } = null!;
    [Authored] public GridLayout gridBtns { get; set; } = null!;
    [Authored] public Button buttonTemplate { get; set; } = null!;
    [Authored] public InputField iptTemplate { get; set; } = null!;

    /// <summary>Hides the panel with its control. It must not be switched off: it would no longer hear the key.</summary>
    [Authored] public CanvasGroup visibility { get; set; } = null!;

    /// <summary>Puts the panel over all dialogs.</summary>
    public static void Load()
    {
        if (ZUIManager.Instance.Object.Above<Canvas>() is not { } canvas)
            return;
        ZResourceManager.Instance.CreateAsync<SceneObject>(Template, true, copy =>
        {
            if (copy is null)
                return;
            copy.Active = true;
            copy.Node.SetParent(canvas.Node);
        });
    }

    /// <summary>Opens the panel, or closes it.</summary>
    public void OnShow()
    {
        panel.Active = !panel.Active;
        if (panel.Active)
            UpdateHandle();
    }

    public void AddButton(GMGroupKind groupKind, string buttonName, Action callback) => Group(groupKind).uiItemList.Add(GMUIItem.CreateButton(buttonName, callback));

    /// <summary>A field and a button that reads it.</summary>
    public void AddInput(GMGroupKind groupKind, string placeholderText, string buttonName, Action<string> callback) =>
        Group(groupKind).uiItemList.Add(GMUIItem.CreateInput(placeholderText, "", buttonName, "", (text, _) => callback(text), null));

    /// <summary>Up to two fields and two buttons, each of which reads both fields.</summary>
    public void AddInput(
        GMGroupKind groupKind, string placeholderText1, string buttonName1, string placeholderText2, string buttonName2,
        Action<string, string> callback1, Action<string, string>? callback2) =>
        Group(groupKind).uiItemList.Add(GMUIItem.CreateInput(placeholderText1, placeholderText2, buttonName1, buttonName2, callback1, callback2));

    protected override void OnCreate()
    {
        panel.Active = false;
        buttonTemplate.Object.Active = false;
        iptTemplate.Object.Active = false;
        ShowLog(false);
        answer.Text = "";
        AddFirstLines();
        ListenToEvents();
        AddInputs();
        AddCommonButtons();
        AddLevelButtons();
        AddTreasureButtons();
        _currentGroup = Math.Clamp(KeyValueStore.GetInt(GroupKey), 0, _gmGroups.Count - 1);
        ShowGmGroup();
        Log.Written += HandleException;
        CommonUtils.Repeat(Object, 1, UpdateHandle);
    }

    protected override void OnFrame()
    {
        if (!Input.Pressed(Key.F10))
            return;
        // Hidden for a picture, it comes back as it was.
        if (visibility.Alpha == 0)
            visibility.Alpha = 1;
        else
            OnShow();
    }

    protected override void OnDestroy() => Log.Written -= HandleException;

    private void ListenToEvents()
    {
        var events = GetEventComp();
        events.Listen<DebugSetValue>(e => SetLine(e.key, e.value));
        events.Listen<DebugAdminResponse>(e => SetLine(e.cmd, e.resp));
        events.Listen<CurrentLanguage>(e => SetLine("lang", e.lang));
        events.Listen<SocialProps.Friends>(e => SetLine("friends", string.Join(", ", e.list.Select(static friend => $"{friend.name} at level {friend.level}"))));
        events.Listen<DebugLog>(static e => ZDebugLogger.Instance.HandleLog(e.log, "", LogKind.Info));
        events.Listen<DebugEnable>(e => visibility.Alpha = e.enable ? 1 : 0);
        events.Listen<SetUserForCapScreen>(_ => MakeRichPlayer());
    }

    private GMGroup Group(GMGroupKind kind)
    {
        if (!_gmGroups.TryGetValue(kind, out var group))
            _gmGroups.Add(kind, group = new GMGroup(kind.ToString()));
        return group;
    }

    /// <summary>A command says what it has done, or why it did nothing.</summary>
    private void Tell(string text)
    {
        answer.Text = text;
        Log.Info(text);
    }
}
