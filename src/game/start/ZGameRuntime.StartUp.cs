/*
 * Takes the program from its first callbacks to a login dialog with the game loaded behind it.
 * OnCreate settles the version numbers, OnStart opens the dialog, and after a delay InitGame fills
 * the InitTask queue and starts the routine that works through it. Each OnInitStep method is a
 * task, and the queue moves on only once that task is marked done, at once or from a callback.
 * Three handlers bring the queue's progress, end or failure to the dialog. Steps leave results in
 * shared state such as UserData, so their order in InitGame matters.
 */
using ZSocial;

namespace Orvane;

// How the game starts: tables before their readers, the player's record before the logic components, the settings
// before those who listen to them.
public sealed partial class ZGameRuntime
{
    /// <summary>The login dialog shows for so long before the work begins.</summary>
    private const float LoginDialogTime = 2.5f;

    /// <summary>
    /// Each type becomes one task in this order, after the other steps. GetLogic finds a component
    /// only once it has been made, so one that looks up another during its own making must stand
    /// below it. AddLogicActive casts to ZLogicBase, so an entry of another kind stops the
    /// start-up.
    /// </summary>
    private static readonly Type[] _logicTypes =
    [
        typeof(ZSkillLogic),
        typeof(ZAudioLogic),
        typeof(ZLoginLogic),
        typeof(ZAdLogic),
        typeof(ZIosIdfaLogic),
        typeof(ZGameLogic),
        typeof(ZUserDataLogic),
        typeof(ZEraseLogic),
        typeof(ZEraseGameLogic),
        typeof(ZEraseMasterLogic),
        typeof(ZEraseTreasureLogic),
        typeof(ZDropLogic),
        typeof(ZSocialLogic),
        typeof(ZTarImproveLogic),
        typeof(ZNewFeatureLogic),
        typeof(ZPopDialogLogic),
        typeof(ZDailyBonusLogic),
        typeof(ZBagLogic),
        typeof(ZOwlShopLogic),
        typeof(ZDailyTaskLogic),
        typeof(ZLevelChestLogic),
        typeof(ZIntroLogic),
        typeof(ZDialogTransitionLogic),
        typeof(ZRatingLogic),
        typeof(ZEventControlLogic),
        typeof(ZEventMushroomLogic),
        typeof(ZOrvaneTreasureLogic),
        typeof(ZNotificationLogic),
        typeof(ZNetCheckLogic),
    ];

    protected override void OnCreate()
    {
        var state = _state.Value;
        state.GameChannel = ZGameChannel.GetGameChannel();
        if (state.GameChannel is { } channel)
        {
            // Set before the start-up steps run: ZGameSettings builds its version key from
            // NativeVersion to decide whether the stored language counts. Without a channel the
            // defaults of ZGameConfig stay.
            ZGameConfig.AppVersion = channel.appVersion;
            ZGameConfig.NativeVersion = channel.androidBuildVersion;
        }
        Log.ErrorsOnly = ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_PRODUCTION;
        ZRawImageManager.Instance.Init();
        ZPlatformUtils.Instance.ClearNotifications();
        state.InterState = new InternetConnectionState();
    }

    protected override void OnStart()
    {
        ZPlatformUtils.Instance.NeverSleep();
        ZMainThreadRunner.Init();
        ZSocialManager.Instance.Init([]);
        CreateLoginDialog();
    }

    public void CreateLoginDialog()
    {
        ZUIManager.Instance.PushDialog("Main_Login_Dialog");
        ReadAhead();
        this.Delay(LoginDialogTime, InitGame);
    }

    /// <summary>
    /// Reads in the background, while the login dialog shows, what makes most work: the queue and the home screen find it
    /// done.
    /// </summary>
    private static void ReadAhead()
    {
        Assets.LoadAsync<Template>(ZOrvaneSceneLogic.BACKGROUND_MAP_PATH);
        Assets.LoadAsync<Template>("Dialogs/Main_Home_Dialog");
        Assets.LoadAsync<Template>("Dialogs/Common_Prompt_Layer");
        Assets.LoadAsync<Template>("Dialogs/Image_Prompt_Layer");
        Assets.LoadAsync<SpriteAtlas>("Match3/Texture/elements");
    }

    /// <summary>Fills the start-up queue and starts it.</summary>
    public void InitGame()
    {
        ZTableManager.Instance.AddLoadTableTasks("Tables/0");
        InitTask.AddTask(OnInitStepTime, 1);
        InitTask.AddTask(OnInitStepQuality, 1);
        InitTask.AddTask(OnInitStepLocalization, 1);
        InitTask.AddTask(OnInitStepLoadUserData, 1);
        InitTask.AddTask(OnInitStepPromptLayer, 1);
        InitTask.AddTask(OnInitStepImagePromptLayer, 1);
        InitTask.AddTask(OnInitStepDebug, 1);
        InitTask.AddTask(OnInitStepAudio, 1);
        InitTask.AddTask(OnInitStepTracking, 1);
        InitTask.AddTask(OnInitStepAnalytics, 1);
        InitTask.AddTask(OnInitStepPreloadWorld, 1);
        InitTask.AddTask(OnInitStepSettings, 1);
        AddLogicTasks();

        InitTask.onProgressEvent += UpdateLoadingUI;
        InitTask.onFinishEvent += _OnLoadingFinished;
        InitTask.onFailEvent += OnLoadingFailed;
        // One look at the queue a frame: the frames follow each other as fast as they can until it is empty.
        Host.Current.Paced = false;
        StartRoutine(InitTask.Execute());
    }

    public void AddLogicTasks()
    {
        // Without the type's name, the log and a failure message would show the name of the
        // lambda's method.
        foreach (var type in _logicTypes)
            InitTask.AddTask(task => OnInitStepAddLogic(task, type), 1, type.Name);
    }

    /// <summary>
    /// The queue fills the second half of the bar: 0 gives 0.5, 0.25 gives 0.625 and 1 gives 1.
    /// </summary>
    public void UpdateLoadingUI(float progress)
    {
        var dialog = ZMainLoginDialog.Instance;
        if (dialog.Exists())
            dialog.SetLoadingProgress(0.5f + 0.5f * progress);
    }

    private void _OnLoadingFinished()
    {
        Host.Current.Paced = true;
        GetEventComp().Send(LoadingFinish.Create());
        GetEventComp().Send(IapInit.Create());
        var dialog = ZMainLoginDialog.Instance;
        if (dialog.Exists())
            dialog.StartAuth();
    }

    /// <summary>
    /// Pacing has to return here too, since the finish event doesn't come while the failed task
    /// stays in the queue.
    /// </summary>
    private void OnLoadingFailed(string text)
    {
        Host.Current.Paced = true;
        var dialog = ZMainLoginDialog.Instance;
        if (dialog.Exists())
            dialog.ShowFailure(text);
    }

    private void OnInitStepTime(InitTask task)
    {
        ZNewTimeUtils.GetNtpTime();
        task.Done();
    }

    /// <summary>
    /// These components can hear what later steps send, since they listen as soon as AddLogicActive
    /// returns.
    /// </summary>
    private void OnInitStepQuality(InitTask task)
    {
        AddLogicActive(typeof(ZQualityLogic));
        AddLogicActive(typeof(ZOrvaneSceneLogic));
        task.Done();
    }

    private void OnInitStepLocalization(InitTask task)
    {
        ZLocalizationManager.Instance.Init();
        task.Done();
    }

    private void OnInitStepLoadUserData(InitTask task)
    {
        // Assigned before the read, so the static property already holds the new record while
        // LoadFromLocal runs.
        UserData = new ZUserData();
        try
        {
            ZUserDataLogic.LoadFromLocal(UserData);
        }
        catch (UnreadableSaveException error)
        {
            // A new game would push the old one aside. The settings come up later than this.
            ZLocalizationManager.Instance.CurrentLang = ZGameSettings.GetSavedLanguage();
            // The log gets the error's message, the player the translated text with the file's
            // name; that text relies on the localization step before this one.
            task.Fail(error.Message, ZLocalizationManager.Instance.Translate("TID_UI_SAVE_CLOSED", error.FileName));
            // Without Done the task stays at the head in the Doing state: the routine keeps
            // looking at it, but no later step runs. Other exceptions leave this method for
            // InitTask.Run, which reports their message and ends the routine.
            return;
        }
        task.Done();
        GetEventComp().Send(StartLoading.Create());
    }

    private void OnInitStepPromptLayer(InitTask task)
    {
        ZUIManager.Instance.LoadPrefabToFront("Dialogs/Common_Prompt_Layer");
        task.Done();
    }

    private void OnInitStepImagePromptLayer(InitTask task)
    {
        ZUIManager.Instance.LoadPrefabToFront("Dialogs/Image_Prompt_Layer");
        task.Done();
    }

    private void OnInitStepDebug(InitTask task)
    {
        if (Host.Current.Development)
        {
            ZDebugLogger.Instance.Init();
            ZCommonDebugDialog.Load();
        }
        task.Done();
    }

    private void OnInitStepAudio(InitTask task)
    {
        var audio = new ZAudioManager(Object);
        _state.Value.AudioManager = audio;
        // The task stays open until the callback has prepared the lobby music; the steps after it
        // wait that long.
        audio.PreloadAudioAsync(ZAudioManager.PlayType.Lobby, () =>
        {
            audio.PrepareMusic(ZAudioManager.PlayType.Lobby);
            task.Done();
        });
    }

    private void OnInitStepTracking(InitTask task)
    {
        ZTrackingManager.Instance.Init();
        task.Done();
    }

    private void OnInitStepAnalytics(InitTask task)
    {
        AddLogicActive(typeof(ZNewUserFunnelLogic));
        AddLogicActive(typeof(ZBILogic));
        task.Done();
    }

    /// <summary>
    /// The event carries task.Done along, and the queue waits here until a receiver calls it.
    /// </summary>
    private void OnInitStepPreloadWorld(InitTask task) => GetEventComp().Send(PreLoadOrvane.Create(task.Done));

    private void OnInitStepSettings(InitTask task)
    {
        ZGameSettings.Instance.Init();
        task.Done();
    }

    private void OnInitStepAddLogic(InitTask task, Type type)
    {
        AddLogicActive(type);
        task.Done();
    }
}
