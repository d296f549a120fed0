namespace Orvane;

// The boosters that act before the first move: chosen here, placed on the board when the level starts.
public abstract partial class ZStartDialogBase
{
    private static readonly Vector2 _highlightSize = new(176);

    private readonly List<ZPreBoosterItem> boosterItemList = [];
    private List<ZTableBooster.Entry> preBoosterList = [];
    private bool initedBooster;

    /// <summary>Hidden; each slot is a copy of it.</summary>
    [Authored] public ZPreBoosterItem? boosterTemplate { get; set; }
    [Authored] public Node? boosterGrid { get; set; }
    [Authored] public BoosterHighlightCfg[] introHighlights { get; set; } = [];

    /// <summary>Makes the slots, or brings them up to date.</summary>
    public void UpdateBoosters()
    {
        if (boosterTemplate is null || boosterGrid is null)
            return;
        if (!initedBooster)
        {
            preBoosterList = [.. ZTableManager.Instance.GetBooster().entries
                .Where(booster => booster.Id.StartsWith("pre", StringComparison.Ordinal)).OrderBy(booster => booster.Order)];
            boosterTemplate.Object.Active = false;
        }
        for (var i = 0; i < preBoosterList.Count; i++)
        {
            if (boosterItemList.Count <= i)
                boosterItemList.Add(MakeSlot());
            var slot = boosterItemList[i];
            slot.UpdateUI(preBoosterList[i]);
            if (initedBooster)
                continue;
            foreach (var highlight in introHighlights)
            {
                if (highlight.boosterName == preBoosterList[i].Id)
                    ZIntroHelper.AddIntroToBooster(slot.button, highlight, _highlightSize);
            }
        }
        initedBooster = true;
    }

    /// <summary>The chosen boosters that the player still has. They are taken when the level has placed them.</summary>
    public string[] GetUsedBoosters() => [.. boosterItemList.Where(slot => slot.selected && slot.count > 0).Select(slot => slot.boosterId)];

    /// <summary>For the buttons of all slots.</summary>
    public void OnClickBooster()
    {
        GetEventComp().Send(PlayAudio.Create("ui_click_booster"));
        if (boosterItemList.Find(slot => slot.button.Object == Input.Selected) is not { } clicked)
            return;
        clicked.ani.Play("UI_Game_Start_booster_click");
        if (!clicked.isUnlocked)
        {
            clicked.TellUnlockLevel();
        }
        else if (clicked.count > 0)
        {
            clicked.selected = !clicked.selected;
            UpdateBoosters();
        }
        else
        {
            clicked.Buy(_ =>
            {
                clicked.ani.Play("UI_Game_Start_booster_num");
                clicked.selected = true;
                UpdateBoosters();
            });
        }
    }

    private ZPreBoosterItem MakeSlot()
    {
        var slot = boosterTemplate!.Object.Copy(boosterGrid!.Object);
        slot.Active = true;
        return slot.Get<ZPreBoosterItem>()!;
    }
}
