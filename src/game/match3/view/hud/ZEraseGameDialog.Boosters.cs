namespace ZMatch3;

// The boosters beside the board. While one is armed, only the board can be touched.
public sealed partial class ZEraseGameDialog
{
    private const string GuideCloses = "UI_game_booster_guide_disappear";
    private static readonly Vector2 _highlightSize = new(176);

    private readonly List<ZBoosterBtn> boosterBtnList = [];

    [Authored] public Node boosterGrid { get; set; } = null!;

    /// <summary>Hidden button that is copied for each booster.</summary>
    [Authored] public SceneObject boosterTemplate { get; set; } = null!;
    [Authored] public ZBoosterGuidePage? guidePage { get; set; }

    /// <summary>Darkens the screen while a booster is armed.</summary>
    [Authored] public ZIntroMask mask { get; set; } = null!;

    /// <summary>What can be touched through it.</summary>
    [Authored] public RectNode maskArea { get; set; } = null!;
    [Authored] public BoosterHighlightCfg[] introHighlights { get; set; } = [];

    /// <summary>The armed booster; empty when none is.</summary>
    public string boosterId { get; set; } = "";

    public ZBoosterBtn? GetBoosterBtnById(string id) => boosterBtnList.Find(button => button.boosterId == id);

    // A further page finds the buttons that the first has made.
    private void InitBooster()
    {
        if (boosterBtnList.Count == 0)
        {
            boosterTemplate.Active = false;
            var rows = ZTableManager.Instance.GetBooster().entries.Where(row => row.Id.StartsWith("in", StringComparison.Ordinal)).OrderBy(row => row.Order);
            foreach (var row in rows)
                AddBooster(row);
            return;
        }
        foreach (var button in boosterBtnList)
            button.UpdateBooster();
    }

    private void AddBooster(ZTableBooster.Entry row)
    {
        var copy = boosterTemplate.Copy(boosterGrid.Object);
        copy.Node.LocalPosition = Vector3.Zero;
        copy.Active = true;
        var button = copy.Get<ZBoosterBtn>()!;
        boosterBtnList.Add(button);
        foreach (var highlight in introHighlights)
        {
            if (highlight.boosterName == row.Id)
                ZIntroHelper.AddIntroToBooster(button.button, highlight, _highlightSize);
        }
        button.Init(this, row, controller!.isEditor);
    }

    /// <summary>A booster is armed: everything but the board goes dark and takes no touch.</summary>
    public void SetBoosterMask()
    {
        // The board lies above this layer, so it stays bright.
        canvas.SortingLayer = ZEraseDefine.ORDER_LAYER_DEFAULT;
        var corners = controller!.eraseMapBoard.GetMapBoardRect();
        maskArea.Position = new((corners[0].X + corners[3].X) / 2, (corners[0].Y + corners[1].Y) / 2, 0);
        var size = maskArea.ToLocal(corners[2]) - maskArea.ToLocal(corners[0]);
        maskArea.Size = new(size.X, size.Y);
        mask.TouchableArea = maskArea;
        mask.IsBlockTouch = true;
        mask.Object.Active = true;
        mask.SetMaskVisible(true);
    }

    public void SetMaskDisable()
    {
        mask.IsBlockTouch = false;
        mask.SetMaskVisible(false);
        // The board stays in front until then, or it would go dark for a moment.
        this.Delay(ZIntroMask.GoneSeconds, () =>
        {
            if (boosterId != "")
                return;
            canvas.SortingLayer = ZEraseDefine.ORDER_LAYER_GAMEUI;
            mask.Object.Active = false;
        });
    }

    public void SetOtherBoosterMask(string id, bool enable)
    {
        foreach (var button in boosterBtnList)
        {
            if (button.boosterId != id)
                button.SetMask(enable);
        }
    }

    /// <summary>Tells what the armed booster does.</summary>
    public void SetBoosterGuidePage(ZTableBooster.Entry entry, bool enable)
    {
        if (!guidePage.Exists())
            return;
        var page = guidePage.Object;
        if (enable)
        {
            // Off and on again: it opens anew.
            page.Active = false;
            page.Active = true;
            guidePage.Init(entry);
        }
        else if (entry.Id == ZEraseDefine.BOOSTER_IN_SHUFFLE)
        {
            page.Active = false;
        }
        else
        {
            guidePage.PlayAnimation(GuideCloses, () => page.Active = false);
        }
    }

    /// <summary>The use of an armed booster has ended. A tip tells why nothing came of it.</summary>
    public void FinishBooster(string finishedBoosterId, bool success)
    {
        GetBoosterBtnById(finishedBoosterId)?.FinishBooster();
        if (success)
            return;
        var tip = finishedBoosterId switch
        {
            ZEraseDefine.BOOSTER_IN_ONE_ERASE or ZEraseDefine.BOOSTER_IN_LINE_ERASE_H or ZEraseDefine.BOOSTER_IN_LINE_ERASE_V => "TID_CODE_ONE_INCORRECT_USE",
            ZEraseDefine.BOOSTER_IN_BOMB_SET => "TID_CODE_BOMB_INCORRECT_USE",
            _ => "",
        };
        if (tip != "")
            CommonUtils.Prompt(tip);
    }

    /// <summary>The back key puts an armed booster back too, before it pauses the level.</summary>
    public override void OnBackKey()
    {
        if (boosterId != "")
            OnMask();
        else if (controller is not { isEditor: true })
            base.OnBackKey();
    }

    /// <summary>A touch beside the board puts the armed booster back.</summary>
    public void OnMask()
    {
        if (boosterId != "")
            FinishBooster(boosterId, true);
    }
}
