using System.Text;

namespace ZMatch3Editor;

/// <summary>
/// The level editor: a scene of its own without the game's runtime root. It draws all its panels itself and plays levels
/// with the game's own logic. Each panel has a file.
/// </summary>
public sealed partial class ZEditorEraseDialog : ZGameDialogBase, IGui
{
    public enum EditorMode { Edit, Play }

    /// <summary>What the right panel shows.</summary>
    public enum Editor { Basic, Drops, AI }

    private const float TipDelay = 0.1f, PanelWidth = 330, Margin = 14;

    /// <summary>A level file to begin with, by its name or path.</summary>
    public static string? StartLevel { get; set; }

    private readonly GuiList<Editor> _mainMenu = new();
    private readonly List<string> _reported = [];
    private ZEditorEraseMapController? _mapController;
    private EditorMode _mode;
    private Gui _gui = null!;
    private bool _inited;

    // The first one is on the screen.
    private readonly Queue<(string Text, Action<bool>? Callback)> _tips = [];
    private bool _tipAnswered;

    /// <summary>Where the board is drawn.</summary>
    [Authored] public RectNode? mapArea { get; set; }

    /// <summary>The letters of the panels; none: the system's own.</summary>
    [Authored] public Font? uiSkin { get; set; }

    /// <summary>A file is being chosen: nothing else is drawn meanwhile.</summary>
    public bool showGui { get; private set; } = true;
    public EditorMode mode => _mode;

    /// <summary>The question or message on the screen; empty if there is none.</summary>
    public string tip => _tips.TryPeek(out var shown) ? shown.Text : "";
    public ZEditorEraseMapController mapController => _mapController!;

    protected override void OnStart()
    {
        ZEraseManager.Instance.MarkEditor();
        Host.Current.FrameRate = 60;
        ZTableManager.Instance.LoadTables("Tables/0");
        // The sounds answer to the level, so they listen first.
        new SceneObject(nameof(ZAudioLogic)).Add<ZAudioLogic>();
        new SceneObject(nameof(ZEraseLogic)).Add<ZEraseLogic>();
        ZRawImageManager.Instance.Init();
        ZLocalizationManager.Instance.Init();
        ZGameSettings.Instance.Init();
        ZGameSettings.Instance.SilenceMusic();
        ZLocalizationManager.Instance.CurrentLang = "EN";
        // Levels are built behind its curtain.
        ZUIManager.Instance.LoadPrefabToFront("Dialogs/Common_Prompt_Layer");
        GetEventComp().Send(EditorPreLoadSound.Create());
        InitUI();
        _mapController = new(mapArea!);
        StartNew();
        _inited = true;
        Log.Written += HandleException;
        Host.Current.MayClose = MayClose;
        if (StartLevel is { } level)
            LoadFile(File.Exists(level) ? Path.GetFullPath(level) : Path.Combine(GameLevels, level + ".json"));
        StartLevel = null;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Log.Written -= HandleException;
        CancelBots();
    }

    private void InitUI()
    {
        var events = GetEventComp();
        events.Listen<EraseAction>(e =>
        {
            // A touch that turns out to be a tap has painted the cell where it began.
            if (e.eventType is ZEraseActionType.SLIDE || e.eventType is ZEraseActionType.TAP && Input.Touches.Count == 0)
                OnTouch(e.coordinate);
        });
        // Beside the board. A stroke that comes back elsewhere has passed none of the cells in between.
        events.Listen<InvalidAction>(_ => _wasBeside = true);
        events.Listen<EraseWaitForInput>(_ => OnWaitForInput());
        events.Listen<EraseGameFinish>(e =>
        {
            var startsOver = (e.option & ZEraseExitOption.RESTART) != 0;
            BackToEdit();
            if (startsOver)
                this.Delay(0, TryPlay);
        });
        // A level that is only tried is never continued.
        events.Listen<EraseTryContinueGame>(e => e.callback(false));
        events.Listen<EditorLoadLevel>(e => LoadOldLevel(e.fileName));
        _mainMenu.Add("Basic", Editor.Basic, false, "");
        _mainMenu.Add("Drops", Editor.Drops, false, "");
        _mainMenu.Add("Bot", Editor.AI, false, "");
    }

    public void SetMode(EditorMode mode)
    {
        _mode = mode;
        mapController.eraseMapBoard.Object.Active = mode == EditorMode.Edit;
    }

    /// <summary>Asks a question, or only tells something when nobody waits for an answer. It waits until the one on the
    /// screen is answered.</summary>
    public void ShowTip(string tip, Action<bool>? callback)
    {
        if (!_tips.Any(waiting => waiting.Text == tip))
            _tips.Enqueue((tip, callback));
    }

    public void OnGui(Gui gui)
    {
        if (!_inited || !showGui)
            return;
        _gui = gui;
        if (uiSkin is not null)
            gui.Font = uiSkin;
        gui.Enabled = _tips.Count == 0;
        if (_mode == EditorMode.Play)
            PlayUI();
        else
            EditUI();
        gui.Enabled = true;
        if (_tips.Count > 0)
            gui.Window(new(560, 440, 800, 0), tip, DoTip);
        else if (gui.Pressed(Key.F5) || _mode == EditorMode.Play && gui.Pressed(Key.Escape))
            PlayOrReturn();
    }

    private void EditUI()
    {
        ShowFaults();
        using (_gui.Area(new(Margin, Margin, 1920 - PanelWidth - Margin * 3, 0)))
        {
            FileBar();
            ItemMenu();
        }
        using (_gui.Area(new(1920 - PanelWidth - Margin, Margin, PanelWidth, 1080 - Margin * 2)))
        using (_gui.Column(boxed: true))
        {
            _mainMenu.currentIndex = _gui.Bar(_mainMenu.names, _mainMenu.currentIndex);
            switch (_mainMenu.GetId())
            {
                case Editor.Basic: BasicInfo(); break;
                case Editor.Drops: DropInfo(); break;
                case Editor.AI: AIInfo(); break;
            }
            _gui.Flex();
            ControlMenu();
        }
    }

    private void DoTip()
    {
        _gui.Space(10);
        using var _ = _gui.Row();
        _gui.Flex();
        var isQuestion = _tips.Peek().Callback is not null;
        if (_gui.Button("OK", 120))
            AnswerTip(true);
        if (isQuestion && _gui.Button("NO", 120) || _gui.Pressed(Key.Escape))
            AnswerTip(false);
    }

    private void AnswerTip(bool answer)
    {
        if (_tipAnswered)
            return;
        _tipAnswered = true;
        this.Delay(TipDelay, () =>
        {
            _tipAnswered = false;
            _tips.Dequeue().Callback?.Invoke(answer);
        });
    }

    /// <summary>Keeps the last error in a file and shows it, each message once.</summary>
    private void HandleException(string condition, string stackTrace, LogKind type)
    {
        if (type != LogKind.Exception)
            return;
        var file = Path.Combine(Files.Data, "error.log");
        File.WriteAllText(file, condition + "\n" + stackTrace, new UTF8Encoding(true));
        if (_reported.Contains(condition))
            return;
        _reported.Add(condition);
        Files.Open(file);
    }
}
