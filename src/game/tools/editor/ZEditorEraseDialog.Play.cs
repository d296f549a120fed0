namespace ZMatch3Editor;

// Playing the edited level, by hand or by the bot.
public sealed partial class ZEditorEraseDialog
{
    /// <summary>How much faster time runs until the board waits for the first move.</summary>
    private const float Hurry = 5;

    private const int CarriedItem = ZMushroomHelper.COLLECT_ITEM_ID, CarriedPercent = 30;
    private static readonly string[] preItems = [ZEraseDefine.BOOSTER_PRE_DOUBLE_BOMB, ZEraseDefine.BOOSTER_PRE_LINE_ERASE, ZEraseDefine.BOOSTER_PRE_COLOR_ERASE];

    private readonly ZBotAI _ai = new(false);
    private bool _autoPlay, _debugEnergyItem, _leaves;

    private void PlayOrReturn()
    {
        if (_mode == EditorMode.Play)
            _leaves = true;
        else
            TryPlay();
    }

    private void TryPlay()
    {
        if (!TrySave(out var record) || HasFaults(record))
            return;
        SetMode(EditorMode.Play);
        PlayGame(record, GetUsedItems());
    }

    public void PlayGame(ZEraseMapData data, string[] usedItems)
    {
        ZUIManager.Instance.ClearDialogs();
        var extraData = MakeExtraData(data);
        if (_withSubscript)
            (extraData.subscriptItemId, extraData.subscriptPercent) = (CarriedItem, CarriedPercent);
        Clock.Scale = Hurry;
        GetEventComp().Send(EraseStartGame.CreateEditor(1, data, usedItems, extraData));
    }

    protected override void OnFrame()
    {
        UpdateBots();
        // A level that is still being built can't be left yet.
        if (_leaves && !Scene.Find(nameof(ZEraseLogic))!.Get<ZEraseLogic>()!.isStarting)
            BackToEdit();
    }

    private void BackToEdit()
    {
        _leaves = false;
        if (_mode == EditorMode.Edit)
            return;
        SetMode(EditorMode.Edit);
        ReturnEdit();
    }

    public void ReturnEdit()
    {
        Clock.Scale = 1;
        ZUIManager.Instance.ClearDialogs();
        GetEventComp().Send(PauseMusic.Create());
        GetEventComp().Send(EraseEndGame.Create());
    }

    private void OnWaitForInput()
    {
        if (_mode != EditorMode.Play)
            return;
        Clock.Scale = 1;
        ZEraseManager.Instance.eraseController!.eraseFlow.debugEnergyItem = _debugEnergyItem;
        if (_autoPlay)
            AIMove();
    }

    /// <summary>The bot makes a move in the played level, if that waits for one.</summary>
    public void AIMove()
    {
        if (ZEraseManager.Instance.eraseController is not { isWaitingForInput: true } level)
            return;
        _ai.Init(level.eraseFlow);
        if (_ai.GetMove() is not { } move)
            return;
        if (move.type == ZBotAI.AIMoveType.TAP)
            level.DoubleTap(move.coFrom);
        else
            level.Swap(move.coFrom, move.coTo);
    }

    /// <summary>The boosters that a test play begins with.</summary>
    public string[] GetUsedItems() => [.. preItems.Where((_, i) => _levelItems[i])];

    private void PlayUI()
    {
        // Above the level's own panels and the board there is just this much room.
        using var area = _gui.Area(new(2, 2, 700, 0));
        using var row = _gui.Row();
        if (_gui.Button("Back", 150))
            _leaves = true;
        if (_gui.Button(_autoPlay ? "Auto" : "Manual", 150))
        {
            _autoPlay = !_autoPlay;
            if (_autoPlay)
                AIMove();
        }
        if (!_gui.Button(_debugEnergyItem ? "Energy item: test" : "Energy item: normal"))
            return;
        _debugEnergyItem = !_debugEnergyItem;
        if (ZEraseManager.Instance.eraseController is { } level)
            level.eraseFlow.debugEnergyItem = _debugEnergyItem;
    }
}
