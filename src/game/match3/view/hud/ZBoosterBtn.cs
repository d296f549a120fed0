/*
 * Runs one booster from the click to its end. OnClick decides between telling the unlock level,
 * buying, arming and putting back. StartBooster sets the state here, in the dialog and in the
 * controller, and FinishBooster undoes it; shuffling goes through both in one call. Init has to
 * come first, since it supplies the dialog and the table row.
 */
namespace ZMatch3;

/// <summary>A booster beside the board: a click arms it for a tap on the board.</summary>
public sealed class ZBoosterBtn : ZBoosterSlot
{
    private const float MaskAlpha = 0.6f, MaskFade = 0.15f;

    private ZEraseGameDialog? dialog;
    private bool isEditor;

    /// <summary>Dims the button while another booster is armed.</summary>
    [Authored] public SceneObject mask { get; set; } = null!;

    public bool boosterButtonPressed { get; private set; }

    protected override string lockClip => "UI_game_booster_lock";
    protected override string unlockClip => "UI_game_booster_unlock";
    protected override float unlockSeconds => 1.9f;

    public void Init(ZEraseGameDialog dialog, ZTableBooster.Entry? entry, bool isEditor)
    {
        if (entry is null)
            return;
        this.dialog = dialog;
        this.isEditor = isEditor;
        SetBooster(entry);
        SetUsing(false);
        UpdateBooster();
    }

    /// <summary>Shows how many there are; in the level editor any number.</summary>
    public void UpdateBooster()
    {
        if (entry is null)
            return;
        // The editor reads neither the player's count nor the unlock state.
        if (isEditor)
        {
            locked.Active = false;
            ShowCount(SharedRandom.Range(1, 10));
        }
        else if (ShowState())
        {
            TellTutorial(unlockSeconds);
        }
    }

    public void OnClick()
    {
        if (entry is null || !button.Interactable || dialog?.controller is not { } controller)
            return;
        // Stands before the controller's check, so a locked booster tells its level even when
        // boosters cannot be used just then.
        if (!isEditor && !isUnlocked)
        {
            dialog.TellUnlockLevel(entry.UnlockLevel);
            return;
        }
        if (!controller.CanUserBooster())
            return;
        GetEventComp().Send(PlayAudio.Create("ui_click_booster"));
        // With none left a click leads to the shop; otherwise a second click puts the armed
        // booster back.
        if (!isEditor && count <= 0)
            BuyBooster();
        else if (boosterButtonPressed)
            FinishBooster();
        else
            Arm();
    }

    private void Arm()
    {
        // Only a click opens the guide page; a direct call of StartBooster does not.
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
            // The others stay armed until FinishBooster, which also resumes the game.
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
        // Shuffling finishes in the same call that started its click clip, and the idle clip would
        // replace that at once.
        if (boosterId != ZEraseDefine.BOOSTER_IN_SHUFFLE)
            ani.Play("UI_game_booster_idle");
        boosterButtonPressed = false;
        SetUsing(false);
        UpdateBooster();
        dialog!.SetMaskDisable();
        // SetMaskDisable looks at this id only after its delay. Empty, it lets the mask go; if
        // another booster was armed meanwhile, the mask stays.
        dialog.boosterId = "";
        dialog.controller?.OnEndBooster();
        dialog.SetOtherBoosterMask(boosterId, false);
        dialog.SetBoosterGuidePage(entry!, false);
        Resume();
    }

    public void SetMask(bool enable)
    {
        var shade = mask.Get<Image>()!;
        // The button below takes clicks at once, while it still lights up.
        shade.Touchable = enable;
        // Switches on at once but not off: the shade must stay active while it fades to 0, and
        // OnDone hides it after 0.15 seconds.
        mask.Active |= enable;
        Tween.KillTarget(shade);
        shade.FadeTo(enable ? MaskAlpha : 0, MaskFade).OnDone(() => mask.Active = enable);
    }

    public void SetUsing(bool isUsing) => choose.Active = isUsing;
    public void Pause(bool disableInput) => dialog?.controller?.Pause(disableInput);
    public void Resume() => dialog?.controller?.Resume();

    protected override void OnStart() => GetEventComp().Listen<BoosterChange>(e =>
    {
        if (e.boosterId == boosterId)
            UpdateBooster();
    });

    /// <summary>
    /// Runs only after a purchase. Clicking again arms the booster if the count is now above zero;
    /// shuffling, which would happen at once, waits for a click of the player.
    /// </summary>
    private void BuyBooster() => Buy(gems =>
    {
        if (boosterId != ZEraseDefine.BOOSTER_IN_SHUFFLE)
            OnClick();
        dialog?.runtime?.CostGemInGame(gems);
    });
}
