/*
 * Runs one queue of pop-up offers for each PopCondition event. PopDialogs calls itself with the
 * next index, sending TryPopDialog for a row and going on when nobody answers, when the answer is
 * no dialog, or when the dialog shown has closed. Listeners hear PopEnterOrExitCondition at both
 * ends, and PopDialogsFinish through PopQueueEnd. Init must have filled the rows before the first
 * event.
 */
namespace Orvane;

/// <summary>
/// The queue of dialogs that open by themselves when the player comes home. It offers each row of the pop_dialog table
/// to the feature that owns it, and waits for the dialog shown to close before the next.
/// </summary>
public sealed partial class ZPopDialogLogic : ZLogicBase
{
    private static readonly PerRun<bool> _showingPopDialog = new(static () => false);
    private readonly Dictionary<PopCondition, List<ZTablePopDialog.Entry>> _popEvents = [];

    public static bool ShowingPopDialog
    {
        get => _showingPopDialog.Value;
        private set => _showingPopDialog.Value = value;
    }

    protected override void registerEvents()
    {
        Init();
        GetEventComp().Listen<GameEvents.PopCondition>(e =>
        {
            var condition = e.condition;
            GetEventComp().Send(PopEnterOrExitCondition.Create(condition, true));
            ShowingPopDialog = false;
            PopDialogs(condition, 0, false, () => GetEventComp().Send(PopEnterOrExitCondition.Create(condition, false)));
        });
    }

    public void Init()
    {
        var rows = ZTableManager.Instance.GetPopDialog()?.entries ?? [];
        // Every moment gets a list, if only an empty one, because PopDialogs and PopQueueEnd index
        // without a check. Rows of equal order keep their order in the table.
        foreach (var condition in Enum.GetValues<PopCondition>())
            _popEvents[condition] = [.. rows.Where(row => row.Condition == condition).OrderBy(row => row.Order)];
    }

    /// <summary>Makes the offer of one row and goes on from there.</summary>
    public void PopDialogs(PopCondition condition, int index, bool hasPopped, Action endCallBack)
    {
        // The tutorial, and a level that has begun, want the screen for themselves.
        if (ZIntroHelper.isLessonOn || hasPopped && !IsHome())
        {
            ShowingPopDialog = false;
            endCallBack();
            return;
        }
        var rows = _popEvents[condition];
        if (index >= rows.Count)
        {
            endCallBack();
            PopQueueEnd(condition);
            return;
        }
        var row = rows[index];
        // Tells whether the owner has taken over the queue. It must call trigger or holdQueue
        // during the send; otherwise the next row is offered at once. After holdQueue the queue
        // rests until trigger is called.
        var handled = false;
        // After a dialog has been shown, rows marked BeEaten are skipped: with rows NoEat,
        // BeEaten, NoEat, closing the first dialog leads straight to the third row.
        if (!hasPopped || (EatType)row.Eat != EatType.BeEaten)
        {
            var vetoed = false;
            GetEventComp().Send(PopQueryPrevent.Create(() => vetoed = true));
            if (vetoed)
            {
                Log.Info("pop dialog prevented");
            }
            else
            {
                Log.Info($"pop dialog {condition} {row.Event}, {index}");
                GetEventComp().Send(TryPopDialog.Create(condition, row.Event, index, Trigger, () => handled = true));
            }
        }
        if (!handled)
            PopDialogs(condition, index + 1, hasPopped, endCallBack);

        void Trigger(ZGameDialogBase? dialog)
        {
            // Set before going on, since an answer given during the send continues the queue from
            // here, and the check after the send would offer the next row a second time.
            handled = true;
            ShowingPopDialog = true;
            if (!dialog.Exists())
            {
                PopDialogs(condition, index + 1, hasPopped, endCallBack);
            }
            else if ((EatType)row.Eat == EatType.Eat)
            {
                // The remaining rows are dropped. The exit event goes out while this dialog is
                // still open; PopDialogsFinish waits until it disappears.
                dialog.DisappearEvent += () => PopQueueEnd(condition);
                endCallBack();
            }
            else
            {
                dialog.ClosedEvent += () => PopDialogs(condition, index + 1, true, endCallBack);
            }
        }
    }

    public void PopQueueEnd(PopCondition condition)
    {
        ShowingPopDialog = false;
        if (_popEvents[condition].Count > 0)
            GetEventComp().Send(PopDialogsFinish.Create(condition));
    }

    private static bool IsHome() =>
        ZUIManager.Instance.FindDialogByName("Main_Home_Dialog") is not null
        || ZUIManager.Instance.FindDialogByName("Main_Orvane_Treasure_Dialog") is not null;
}
