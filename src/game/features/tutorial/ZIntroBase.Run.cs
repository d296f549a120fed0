namespace Orvane;

// A step on its way: prepared while something still opens, shown, held after the player's move, ended.
public partial class ZIntroBase
{
    private const float TapGap = 0.5f;

    private ZIntroDialog? _introDialog;
    private double _lastTapTime = double.NegativeInfinity;
    private bool _executed, _finished;

    /// <summary>The player has made the move; the step ends when the board has come to rest.</summary>
    public bool isHeld { get; private set; }

    /// <summary>Its words and hand are on the screen, or have been.</summary>
    public bool isExecuted => _executed;

    /// <summary>Takes every touch from now on, and shows nothing yet.</summary>
    public void Prepare()
    {
        _executed = _finished = isHeld = false;
        _introDialog = _introDialog.Exists() ? _introDialog : ZUIManager.Instance.CreateIntroDialog();
        _introDialog?.Prepare(this);
    }

    public virtual void Execute()
    {
        var dialogs = ZUIManager.Instance;
        if (isFirstStep && topDialogName == "Main_Home_Dialog" && dialogs.FindDialogByName("Main_Login_Dialog") is null)
            dialogs.ClearDialogsTillLevel(1);
        GetEventComp().Send(EraseSetActionAllowed.Create(
            allowDrag ? ZEraseActionType.DRAG : ZEraseActionType.NONE, allowTap ? ZEraseActionType.TAP : ZEraseActionType.NONE,
            allowDoubleTap ? ZEraseActionType.DOUBLE_TAP : ZEraseActionType.NONE, allowSlide ? ZEraseActionType.SLIDE : ZEraseActionType.NONE));
        _executed = true;
        if (showDelay == 0)
        {
            InitIntroDialog();
            return;
        }
        // Who knows what to do need not wait for the hand.
        _introDialog?.LetThrough(stepName);
        this.Delay(showDelay, InitIntroDialog);
    }

    /// <summary>Shows the step, unless it has ended before its time.</summary>
    public void InitIntroDialog()
    {
        if (!_finished && _introDialog.Exists())
            _introDialog.Init(this);
    }

    /// <summary>Shows the step wherever the game is, whatever must hold for it.</summary>
    public void DebugExecute()
    {
        Prepare();
        InitIntroDialog();
    }

    /// <summary>The player asks for the end of the step. Two taps that follow each other closely are one.</summary>
    public bool CanFinish()
    {
        if (Clock.Time - _lastTapTime < TapGap)
            return false;
        _lastTapTime = Clock.Time;
        return _executed && (!tapContinue || _introDialog.Exists() && !_introDialog.TryFinishMsgAnimation());
    }

    /// <param name="maskStay">The move is made, and the board is still busy with it.</param>
    public void Finish(bool maskStay)
    {
        if (_finished)
            return;
        isHeld = maskStay;
        _finished = !maskStay;
        if (_introDialog.Exists())
            _introDialog.IntroStepFinish(this, maskStay);
    }

    /// <summary>The cell that the hand points at.</summary>
    public Vector2 GetCellCoordinate()
    {
        if (handCellCoordinate.X >= 0 || handCellCoordinate.Y >= 0)
            return handCellCoordinate;
        var found = false;
        int column = 0, row = 0;
        foreach (var area in clickableCoords)
        {
            for (var i = 0; i < area.Z; i++)
            {
                for (var j = 0; j < area.W; j++)
                {
                    var (x, y) = ((int)area.X + i, (int)area.Y + j);
                    if (found && !IsBetter(x, y, column, row))
                        continue;
                    (found, column, row) = (true, x, y);
                }
            }
        }
        return found ? new(column, row) : handCellCoordinate;
    }

    // A move to the left begins at the right, one upward at the bottom.
    private bool IsBetter(int x, int y, int column, int row)
    {
        if (x != column)
            return handAnim == HandAnim.MoveLeft ? x > column : x < column;
        return handAnim == HandAnim.MoveUp ? y < row : y > row;
    }
}
