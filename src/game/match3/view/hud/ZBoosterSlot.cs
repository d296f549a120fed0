namespace ZMatch3;

/// <summary>
/// The slot of one booster: locked, with the number that the player has, or with a sign that more can be bought. One that
/// is seen unlocked for the first time shows that too.
/// </summary>
public abstract class ZBoosterSlot : ZComponentBase
{
    /// <summary>Seconds until a lock that opens is heard: the last note falls on what comes out.</summary>
    public const float UnlockSoundAfter = 0.4f;

    private const string SeenKey = "booster";

    [Authored] public Button button { get; set; } = null!;
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label num { get; set; } = null!;

    /// <summary>None left: a click buys more.</summary>
    [Authored] public SceneObject buy { get; set; } = null!;
    [Authored] public SceneObject locked { get; set; } = null!;

    /// <summary>Marks the booster that was chosen.</summary>
    [Authored] public SceneObject choose { get; set; } = null!;
    [Authored] public ClipPlayer ani { get; set; } = null!;

    public ZTableBooster.Entry? entry { get; private set; }
    public string boosterId => entry?.Id ?? "";
    public int count => ZGameRuntime.UserData.m3UserData.GetBoosterCount(boosterId);
    public bool isUnlocked => ZGameRuntime.UserData.m3UserData.IsBoosterUnlocked(boosterId);

    protected abstract string lockClip { get; }
    protected abstract string unlockClip { get; }

    /// <summary>While it is being unlocked the slot takes no clicks.</summary>
    protected abstract float unlockSeconds { get; }

    /// <summary>Sells more of the booster. The action follows a purchase, with the gems paid.</summary>
    public void Buy(Action<int> bought) =>
        ((ZBuyBoosterDialog)ZUIManager.Instance.PushDialog("Game_Buy_Booster_Dialog")).Init(boosterId, (success, gems) =>
        {
            if (success && this.Exists())
                bought(gems);
        });

    /// <summary>Tells from which level on there is this booster.</summary>
    public void TellUnlockLevel() =>
        GetEventComp().Send(PromptShowTip.Create(ZLocalizationManager.Instance.Translate("TID_CODE_UNLOCK_ITEM", entry?.UnlockLevel)));

    protected void SetBooster(ZTableBooster.Entry booster)
    {
        entry = booster;
        icon.Sprite = ZResourceManager.Instance.CreateSync<Sprite>(booster.Resource);
    }

    /// <summary>Shows the player's booster, and answers whether it is being unlocked now.</summary>
    protected bool ShowState()
    {
        if (!isUnlocked)
        {
            num.Text = count > 0 ? $"x{count}" : "";
            ani.Play(lockClip);
            return false;
        }
        var key = SeenKey + ZGameRuntime.UserData.GetUserId() + boosterId;
        var isFirst = KeyValueStore.GetInt(key) == 0;
        KeyValueStore.Set(key, 1);
        ShowCount(count);
        if (!isFirst || count == 0)
        {
            locked.Active = false;
            return false;
        }
        ani.Stop();
        ani.Play(unlockClip);
        this.Delay(UnlockSoundAfter, () => GetEventComp().Send(PlayAudio.Create("ui_feature_unlock")));
        button.Interactable = false;
        this.Delay(unlockSeconds, () => button.Interactable = true);
        return true;
    }

    protected void ShowCount(int count)
    {
        num.Text = $"x{count}";
        num.Object.Active = count > 0;
        buy.Active = count <= 0;
    }

    /// <summary>The tutorial follows a slot from its first sight until it stands still.</summary>
    protected void TellTutorial(float seconds)
    {
        var (events, id) = (GetEventComp(), boosterId);
        events.Send(PlayBoosterUnlockAnimation.Create(id));
        this.Delay(seconds, () => events.Send(BoosterUnlockAnimationDone.Create(id)));
    }
}
