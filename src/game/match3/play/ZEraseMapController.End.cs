namespace ZMatch3;

// How a level ends: won, lost, continued, or left.
public sealed partial class ZEraseMapController
{
    /// <summary>The page is decided.</summary>
    public void EraseEnd(bool success)
    {
        Log.Note($"level {eraseRuntime.levelId} is decided: {Cause(success)}, {eraseRuntime.goal.levelScore} of {eraseRuntime.goal.targetLevelScore} points");
        HideHintEffect();
        HideTapEffect();
        Send(GameMatchWaitForInput.Create());
        if (success && eraseRuntime.HasNextPage)
        {
            ZUIManager.Instance.PushDialog("Game_image_Next_Page_Dialog").ClosedEvent += WhilePlayed(NextPage);
            return;
        }
        _isDecidedWon = success;
        if (_isSkipping)
        {
            _state = State.ENDED;
            return;
        }
        if (!success || _state != State.BONUS_TIME && eraseRuntime.goal.IsCoinGoal)
            TryContinueGame(() => EndLevel(success));
        else
            EndLevel(success);
    }

    private string Cause(bool success) => success ? "won"
        : !eraseRuntime.IsLimitReached() ? "no possible move"
        : eraseRuntime.mode == ZMapMode.TIME ? "no time left" : "no moves left";

    private void EndLevel(bool success)
    {
        if (success && _state != State.BONUS_TIME)
            ShowLevelSuccess(WhilePlayed(() => FinishGame(success)));
        else
            FinishGame(success);
        _state = State.ENDED;
    }

    /// <summary>Celebrates; the callback follows when the dialog has opened.</summary>
    public void ShowLevelSuccess(Action callback)
    {
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        _gameUI.ShowOver(true);
        ((ZGameSuccessDialog)ZUIManager.Instance.PushDialog("Game_Success_Dialog")).Init(this, callback);
    }

    public void FinishGame(bool success)
    {
        if (ZUIManager.Instance.GetTop() is ZGameSuccessDialog dialog)
            dialog.Finish(() => ExitMap(success, ZEraseExitOption.NULL));
        else
            ExitMap(success, ZEraseExitOption.NULL);
    }

    /// <summary>Reports the end of the level, once.</summary>
    public void ExitMap(bool success, ZEraseExitOption option)
    {
        if (!isPlayed)
            return;
        _hasFinishGame = true;
        if (!success)
        {
            _gameUI.ShowOver(false);
            MapDisappear(null);
            Send(EraseGameFinish.Create(eraseRuntime, false, option));
            return;
        }
        ZUIManager.Instance.PopDialog(_gameUI);
        MapDisappear(() =>
        {
            if (isHeld)
                ReportWin(option);
        });
    }

    /// <summary>The player leaves the level or starts it anew. The last chain may have won it while he was asked: then it stays won.</summary>
    public void EndGame(ZEraseExitOption option)
    {
        if (isWon)
            return;
        _eraseFlow.ForceEndGame();
        ExitMap(false, option);
    }

    public void MapDisappear(Action? callback)
    {
        var grid = _eraseMapBoard.currentMapGrid;
        grid.effectRoot.Object.Active = false;
        foreach (var view in grid.elementRoot.Object.Below<ZEraseElementView>())
            _animPlayer.AddAnim(_predefinedAnim.Disappear(view, _appearAnimTime));
        FadeGround(1, 0, _appearAnimTime).OnDone(() =>
        {
            grid.elementRoot.Object.Active = false;
            callback?.Invoke();
        });
    }

    /// <summary>Offers to go on. The callback comes when the player declines; otherwise <see cref="Continue"/> follows.</summary>
    public void TryContinueGame(Action? callback) => Send(EraseTryContinueGame.Create(eraseRuntime, continuePlay =>
    {
        if (!continuePlay && isPlayed)
            callback?.Invoke();
    }));

    /// <summary>The level goes on with moves or seconds that it has already got.</summary>
    public void Continue(string[]? boosters, bool boosterBeside, bool isMove, int moveAdd)
    {
        _state = State.INIT;
        _isDecidedWon = false;
        eraseRuntime.Continue();
        _eraseFlow.Continue();
        _eraseFlow.ReplaceBoosterItems(false, boosters, null, boosterBeside);
        continueProtectTime = _predefinedAnim.AddMoveOrTime(isMove, moveAdd);
    }
}
