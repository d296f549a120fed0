namespace Orvane;

/// <summary>
/// Base of every dialog. <see cref="ZUIManager"/> makes it from its template and drives its life through the virtual
/// operations; a dialog that wants to go calls <see cref="OnClose"/>.
/// </summary>
public abstract class ZGameDialogBase : ZComponentBase
{
    private const float CoverSeconds = 0.12f;

    private bool _isIgnoreMask;
    private bool _isPushed;
    private bool _isCovered;
    private string _openAnimName = "";
    private string _closeAnimName = "";
    private SceneObject? _flyFx;
    private Action? _finishClosing;
    private Tween? _coverFade;

    /// <summary>Closed for good: the last of the three.</summary>
    public event Action? ClosedEvent;
    /// <summary>No longer to be seen. Also comes when the dialog only hides.</summary>
    public event Action? DisappearEvent;
    /// <summary>Fully open.</summary>
    public event Action? AppearEvent;

    // The template's share.
    [Authored] public Clip? openAnim { get; set; }
    [Authored] public Clip? closeAnim { get; set; }
    [Authored] public ButtonSound openSound { get; set; } = ButtonSound.Open;
    [Authored] public ButtonSound closeSound { get; set; } = ButtonSound.Close;
    [Authored] public DialogTypes dialogType { get; set; }
    [Authored] public bool isFullScreen { get; set; }
    /// <summary>Lies on the top layer, over the ordinary dialogs.</summary>
    [Authored] public bool isTopUI { get; set; }
    /// <summary>Whether the stack tells the bus that this dialog opens.</summary>
    [Authored] public bool sendPushEvent { get; set; } = true;
    /// <summary>Opening this dialog ends the flight of a reward to the dialog below.</summary>
    [Authored] public bool hideFlyFx { get; set; } = true;

    /// <summary>The dim mask never lies right below this dialog.</summary>
    [Authored]
    public bool isIgnoreMask
    {
        get => _isIgnoreMask;
        set
        {
            if (_isIgnoreMask == value)
                return;
            _isIgnoreMask = value;
            if (dialogManager.Exists())
                dialogManager.ResetOrder();
        }
    }

    public ZUIManager? dialogManager { get; set; }
    /// <summary>The name under which it was pushed, without the folder.</summary>
    public string dialogName { get; set; } = "";
    public ZUIManager.UIResolutionType resolutionType { get; set; }
    /// <summary>For whoever opens the dialog, to find it in this state again.</summary>
    public string dialogParam { get; set; } = "";
    public bool isClosing { get; private set; }
    public bool isPushed => _isPushed;
    /// <summary>The back key goes on to the dialog below.</summary>
    public virtual bool isPassBackButtonEvent => false;

    /// <summary>Opens the dialog and answers for how long its clip plays; the callback follows then.</summary>
    public virtual float OnPush(Action? callback)
    {
        InitAnimation();
        _isPushed = true;
        isClosing = false;
        Play(openSound);
        return Appear(callback);
    }

    /// <summary>Closes and destroys the dialog and answers for how long its clip plays; the callback follows then.</summary>
    public virtual float OnPop(Action? callback)
    {
        _isPushed = false;
        ForceDestroyFlyFx();
        Play(closeSound);
        return Disappear(callback, true);
    }

    /// <summary>Another dialog comes above this one, or it is about to close.</summary>
    public virtual void OnLoseTop() { }

    /// <summary>It was opened, or the one above it has closed.</summary>
    public virtual void OnBecomeTop(bool fromPush) { }

    /// <summary>Presses the first back button, if it is one that can be pressed now.</summary>
    public virtual void OnBackKey()
    {
        var back = Node.Children.SelectMany(child => child.Object.Below<ZBackButton>(inactive: true)).FirstOrDefault();
        if (back is not null && back.IsValid() && back.Object.Get<Button>() is { Interactable: true } button)
            button.Click.Invoke();
    }

    public virtual void SetVisible(bool b)
    {
        Object.Active = b;
        OnVisible(b);
    }

    public virtual void OnVisible(bool isVisible) { }

    /// <summary>Fades out while another pop-up lies above, and in again with the end of that.</summary>
    public void SetCovered(bool covered)
    {
        if (_isCovered == covered)
            return;
        _isCovered = covered;
        _coverFade?.Kill();
        var group = Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        group.Whole = true;
        _coverFade = Tween.Run(group, group.Alpha, covered ? 0 : 1, CoverSeconds, static (faded, alpha) => faded.Alpha = alpha).On(group);
    }

    public virtual float Appear(Action? callback)
    {
        SetVisible(true);
        return PlayClip(_openAnimName, () =>
        {
            callback?.Invoke();
            OnAppearFinished();
        });
    }

    /// <summary>
    /// Hides the dialog behind its close clip, and destroys it if asked to. The end always comes, once: with the clip,
    /// or at once when the dialog is switched off or destroyed before.
    /// </summary>
    public virtual float Disappear(Action? callback, bool needDestroy)
    {
        FinishClosing();
        isClosing = true;
        _finishClosing = () =>
        {
            if (needDestroy)
                Object.Destroy();
            isClosing = false;
            // Should one of them fail, the others still hear of it: the stack would block every touch for good.
            try
            {
                OnDisappearFinished();
            }
            finally
            {
                try
                {
                    callback?.Invoke();
                }
                finally
                {
                    CallCloseEvent();
                }
            }
        };
        var player = Object.Active ? Object.Get<ClipPlayer>() : null;
        if (_closeAnimName == "" || player?.Get(_closeAnimName) is null)
        {
            FinishClosing();
            return 0;
        }
        var length = player.Play(_closeAnimName);
        var finish = _finishClosing;
        ((Component?)dialogManager ?? this).Delay(length, () =>
        {
            if (_finishClosing == finish)
                FinishClosing();
        });
        return length;
    }

    /// <summary>Somebody wants the dialog to go: its close button, the back key, a tap beside it.</summary>
    public virtual void OnClose() => CloseDialog();

    public virtual void OnAppearFinished() => AppearEvent?.Invoke();

    public virtual void OnDisappearFinished() => DisappearEvent?.Invoke();

    public virtual void InitForIntro(object param) { }

    /// <summary>Opened by the go button of a daily task.</summary>
    public virtual void InitForDailyTask() { }

    /// <summary>Opened as a source of an item, whose id is given.</summary>
    public virtual void InitForBag(object param) { }

    public void CloseDialog() => ZUIManager.Instance.PopDialog(this);

    public void CallCloseEvent() => ClosedEvent?.Invoke();

    public void PlaySound(string name) => GetEventComp().Send(PlayAudio.Create(name));

    /// <summary>The reward that now flies to a counter of this dialog.</summary>
    public void SetFlyFx(SceneObject fx) => _flyFx = fx;

    public void ForceDestroyFlyFx()
    {
        if (_flyFx.Exists())
            _flyFx.Destroy();
        _flyFx = null;
    }

    public void InitAnimation()
    {
        _openAnimName = InitAnimClip(openAnim);
        _closeAnimName = InitAnimClip(closeAnim);
    }

    /// <summary>Makes a clip playable by name; none has no name.</summary>
    public string InitAnimClip(Clip? clip)
    {
        if (clip is null)
            return "";
        var player = Object.Get<ClipPlayer>() ?? Object.Add<ClipPlayer>();
        player.Add(clip);
        return clip.Name;
    }

    protected override void OnDisable() => FinishClosing();

    protected override void OnDestroy() => FinishClosing();

    private void FinishClosing()
    {
        var finish = _finishClosing;
        _finishClosing = null;
        if (dialogManager is null || dialogManager.Exists())
            finish?.Invoke();
    }

    private float PlayClip(string clipName, Action done)
    {
        if (clipName != "")
            return PlayAnimation(clipName, done);
        done();
        return 0;
    }

    private void Play(ButtonSound sound)
    {
        if (sound != ButtonSound.None)
            GetEventComp().Send(PlayAudio.Create(sound));
    }
}
