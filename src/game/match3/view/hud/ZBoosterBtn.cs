namespace ZMatch3;

/// <summary>A booster beside the board: how many there are, and a click arms it for a tap on the board.</summary>
public sealed class ZBoosterBtn : ZComponentBase
{
    private const string SeenKey = "booster";
    private const float UnlockTime = 1.9f;

    private ZTableBooster.Entry? entry;
    private ZEraseGameDialog? dialog;
    private Sprite? origin;
    private bool isEditor;
    private bool isAnimationPlaying;

    [Authored] public Button button { get; set; } = null!;
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public SceneObject locked { get; set; } = null!;

    /// <summary>There is none left, but more can be bought.</summary>
    [Authored] public SceneObject buy { get; set; } = null!;
    [Authored] public Label num { get; set; } = null!;
    [Authored] public SceneObject choose { get; set; } = null!;
    [Authored] public ClipPlayer ani { get; set; } = null!;

    /// <summary>Dims the button while another booster is armed.</summary>
    [Authored] public SceneObject mask { get; set; } = null!;

    public string boosterId { get; private set; } = "";
    public bool boosterButtonPressed { get; private set; }

    public void Init(ZEraseGameDialog dialog, ZTableBooster.Entry? entry, bool isEditor)
    {
        if (entry is null)
            return;
        this.dialog = dialog;
        this.entry = entry;
        this.isEditor = isEditor;
        boosterId = entry.Id;
        SetUsing(false);
        UpdateBooster();
    }

    /// <summary>Shows how many there are. A booster that is seen unlocked for the first time shows that too.</summary>
    public void UpdateBooster()
    {
        if (entry is null)
            return;
        icon.OverrideSprite = origin ??= ZResourceManager.Instance.CreateSync<Sprite>(entry.Resource);
        if (isEditor)
        {
            locked.Active = false;
            ShowCount(SharedRandom.Range(1, 10));
            return;
        }

        var count = HeldCount();
        var isUnlocked = ZGameRuntime.UserData.m3UserData.IsBoosterUnlocked(boosterId);
        if (!isUnlocked)
        {
            num.Text = count > 0 ? $"x{count}" : "";
            ani.Play("UI_game_booster_lock");
            return;
        }
        var key = SeenKey + ZGameRuntime.UserData.GetUserId() + boosterId;
        var isFirst = KeyValueStore.GetInt(key) == 0;
        if (isFirst)
            KeyValueStore.Set(key, 1);
        if (isFirst && count > 0)
            PlayUnlock(count);
        else
            ShowCount(count);
    }

    private void ShowCount(int count)
    {
        num.Text = count > 0 ? $"x{count}" : "";
        num.Object.Active = count > 0;
        buy.Active = count <= 0;
    }

    private void PlayUnlock(int count)
    {
        num.Text = $"x{count}";
        buy.Active = false;
        ani.Stop();
        ani.Play("UI_game_booster_unlock");
        SetPlaying(true);
        var events = GetEventComp();
        events.Send(PlayBoosterUnlockAnimation.Create(boosterId));
        this.Delay(UnlockTime, () =>
        {
            SetPlaying(false);
            events.Send(BoosterUnlockAnimationDone.Create(boosterId));
        });
    }

    private void SetPlaying(bool isPlaying)
    {
        isAnimationPlaying = isPlaying;
        button.Interactable = !isPlaying;
    }

    private int HeldCount() => ZGameRuntime.UserData.m3UserData.GetBoosterCount(boosterId);

    public void OnClick()
    {
        if (isAnimationPlaying || entry is null || dialog?.controller is not { } controller)
            return;
        if (!isEditor && !ZGameRuntime.UserData.m3UserData.IsBoosterUnlocked(boosterId))
        {
            dialog.TellUnlockLevel(entry.UnlockLevel);
            return;
        }
        if (!controller.CanUserBooster())
            return;
        GetEventComp().Send(PlayAudio.Create("ui_click_booster"));
        if (!isEditor && HeldCount() <= 0)
            BuyBooster(boosterId);
        else if (boosterButtonPressed)
            FinishBooster();
        else
            Arm();
    }

    private void Arm()
    {
        dialog!.SetBoosterGuidePage(entry!, true);
        StartBooster(0);
    }

    /// <summary>Arms the booster. Shuffling needs no cell and happens at once.</summary>
    public void StartBooster(int itemIndex)
    {
        var controller = dialog!.controller!;
        ani.Play("UI_game_booster_select");
        boosterButtonPressed = true;
        SetUsing(true);
        dialog.SetBoosterMask();
        dialog.boosterId = boosterId;
        controller.OnBooster(boosterId, itemIndex);
        dialog.SetOtherBoosterMask(boosterId, true);
        if (boosterId != ZEraseDefine.BOOSTER_IN_SHUFFLE)
        {
            Pause(false);
            return;
        }
        ani.Play("UI_game_booster_click");
        if (controller.BoosterTapElement(ZCoordinate.zero, out _))
            GetEventComp().Send(UseBoosterItemDone.Create(true, boosterId));
        FinishBooster();
    }

    public void FinishBooster()
    {
        if (boosterId != ZEraseDefine.BOOSTER_IN_SHUFFLE)
            ani.Play("UI_game_booster_idle");
        boosterButtonPressed = false;
        SetUsing(false);
        UpdateBooster();
        dialog!.SetMaskDisable();
        dialog.boosterId = "";
        dialog.controller?.OnEndBooster();
        dialog.SetOtherBoosterMask(boosterId, false);
        dialog.SetBoosterGuidePage(entry!, false);
        Resume();
    }

    public void SetMask(bool enable) => mask.Active = enable;
    public void SetUsing(bool isUsing) => choose.Active = isUsing;
    public void Pause(bool disableInput) => dialog?.controller?.Pause(disableInput);
    public void Resume() => dialog?.controller?.Resume();

    protected override void OnStart() => GetEventComp().Listen<BoosterChange>(e =>
    {
        if (e.boosterId == boosterId)
            UpdateBooster();
    });

    private void BuyBooster(string id)
    {
        var shop = (ZBuyBoosterDialog)ZUIManager.Instance.PushDialog("Game_Buy_Booster_Dialog");
        shop.Init(id, (success, costGem) =>
        {
            if (!success)
                return;
            if (id != ZEraseDefine.BOOSTER_IN_SHUFFLE)
                OnClick();
            dialog?.runtime?.CostGemInGame(costGem);
        });
    }
}
