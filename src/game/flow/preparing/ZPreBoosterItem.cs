namespace Orvane;

/// <summary>The slot of one booster on the dialogs before a level.</summary>
public sealed class ZPreBoosterItem : ZComponentBase
{
    private const string SeenKey = "booster";
    private const float UnlockSeconds = 1.6f, SettleSeconds = 0.5f;

    [Authored] public Button button { get; set; } = null!;
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label num { get; set; } = null!;
    /// <summary>None left: a click buys more.</summary>
    [Authored] public SceneObject buy { get; set; } = null!;
    [Authored] public SceneObject locked { get; set; } = null!;
    [Authored] public SceneObject choose { get; set; } = null!;
    [Authored] public ClipPlayer ani { get; set; } = null!;

    public string boosterId { get; private set; } = "";
    public bool selected { get; set; }

    public int count => ZGameRuntime.UserData.m3UserData.GetBoosterCount(boosterId);

    public void UpdateUI(ZTableBooster.Entry booster)
    {
        boosterId = booster.Id;
        icon.Sprite = ZResourceManager.Instance.CreateSync<Sprite>(booster.Resource);
        if (!ZGameRuntime.UserData.m3UserData.IsBoosterUnlocked(boosterId))
        {
            selected = false;
            choose.Active = false;
            ani.Play("UI_Game_Start_booster_lock");
            return;
        }
        var key = SeenKey + ZGameRuntime.UserData.GetUserId() + boosterId;
        var seen = KeyValueStore.GetInt(key) != 0;
        KeyValueStore.Set(key, 1);
        num.Text = "x" + count;
        num.Object.Active = count > 0;
        if (!seen && count > 0)
        {
            selected = false;
            buy.Active = false;
            ani.Play("UI_Game_Start_booster_unlock");
            DoAnimation(UnlockSeconds);
            TellWhenDone(UnlockSeconds);
        }
        else
        {
            buy.Active = count == 0;
            locked.Active = false;
            TellWhenDone(SettleSeconds);
        }
        GetEventComp().Send(PlayBoosterUnlockAnimation.Create(boosterId));
        choose.Active = selected;
    }

    /// <summary>Takes no clicks for a while.</summary>
    public void DoAnimation(float duration)
    {
        button.Interactable = false;
        this.Delay(duration, () => button.Interactable = true);
    }

    protected override void OnStart() => GetEventComp().Listen<BoosterChange>(e =>
    {
        if (e.boosterId != boosterId || ZTableManager.Instance.GetBoosterByID(boosterId) is not { } booster)
            return;
        if (e.changeCount > 0)
            ani.Play("UI_game_booster_add");
        UpdateUI(booster);
    });

    private void TellWhenDone(float seconds)
    {
        var id = boosterId;
        this.Delay(seconds, () => GetEventComp().Send(BoosterUnlockAnimationDone.Create(id)));
    }
}
