/*
 * Puts a ZPopDialogLogic over a table made for the test, sends PopCondition for one moment and
 * compares the order of what follows. The queue asks with TryPopDialog row by row, and a listener
 * answers through the event's trigger with the dialog it opened, or with null. The constructor's
 * listeners note in _seen when the queue begins, ends and finishes, and the tests' listeners add
 * to the same list. Start has to run before the condition is sent, since it makes both the rows
 * and the component.
 */
namespace Orvane.Game.Tests;

/// <summary>Which dialogs open by themselves, one after the other, when the player comes home.</summary>
public sealed class PopUpQueueTests : IDisposable
{
    private const ZPopDialogLogic.PopCondition Moment = ZPopDialogLogic.PopCondition.m3_pass;

    private readonly TempFolder _content = new();
    private readonly GameRun _game;
    private readonly List<string> _seen = [];

    public PopUpQueueTests()
    {
        // Apart from the home dialog, which lies below the others, each layout is named like an
        // event in the rows, so a listener can push a dialog by its eventType.
        foreach (var name in new[] { "Main_Home_Dialog", "new_feature", "daily_bonus", "m3_clear" })
            _content.Write($"Resources/Dialogs/{name}.xml", $"""<Object name="{name}" size="100 100"><ZMainQuitDialog openSound="None" closeSound="None"/></Object>""");
        _game = new GameRun("", _content.Path);
        ZUIManager.Instance.PushDialog("Main_Home_Dialog");
        Listen<PopEnterOrExitCondition>(e => e.isEnter ? "begins" : "ends");
        Listen<PopDialogsFinish>(_ => "finished");
    }

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    [Theory]
    // Nobody has anything to show.
    [InlineData("new_feature 0, daily_bonus 0", "", "begins|new_feature?|daily_bonus?|ends|finished")]
    // Each waits for the one before it to close.
    [InlineData("new_feature 0, daily_bonus 0", "new_feature daily_bonus", "begins|new_feature?|closes new_feature|daily_bonus?|closes daily_bonus|ends|finished")]
    // One that may be eaten is left out after another, and offered if there was none.
    [InlineData("new_feature 0, daily_bonus 2, m3_clear 0", "new_feature daily_bonus m3_clear", "begins|new_feature?|closes new_feature|m3_clear?|closes m3_clear|ends|finished")]
    [InlineData("new_feature 0, daily_bonus 2", "daily_bonus", "begins|new_feature?|daily_bonus?|closes daily_bonus|ends|finished")]
    // One that eats is the last: the queue hands back at once and has finished when it closes.
    [InlineData("new_feature 1, daily_bonus 0", "new_feature daily_bonus", "begins|new_feature?|ends|closes new_feature|finished")]
    [InlineData("", "", "begins|ends")]
    public void The_rows_of_a_moment_are_offered_in_their_order(string rows, string shown, string expected)
    {
        Start(rows);
        Listen<TryPopDialog>(e =>
        {
            // Noted before trigger, so that whatever trigger sets off is listed after the
            // question.
            _seen.Add(e.eventType + "?");
            e.trigger(shown.Contains(e.eventType.ToString()) ? ZUIManager.Instance.PushDialog(e.eventType.ToString()) : null);
            return null;
        });
        ZEventManager.Instance.Send(PopCondition.Create(Moment));
        // One dialog left means home alone. Closing the top one may open the next within the call,
        // so the count and the top are read anew in each round.
        while (ZUIManager.Instance.GetDialogCount() > 1)
        {
            _seen.Add("closes " + ZUIManager.Instance.GetTop()!.dialogName);
            ZUIManager.Instance.GetTop()!.OnClose();
        }
        Assert.Equal(expected, string.Join('|', _seen));
        Assert.False(ZPopDialogLogic.ShowingPopDialog);
    }

    [Fact]
    public void Who_answers_later_holds_the_queue_and_who_forbids_it_is_passed_over()
    {
        Start("new_feature 0, daily_bonus 0, m3_clear 0");
        Action<ZGameDialogBase?>? later = null;
        var asked = 0;
        Listen<PopQueryPrevent>(e =>
        {
            // The query comes before a row is offered, so the second one is for daily_bonus, which
            // then gets no TryPopDialog.
            if (++asked == 2)
                e.prevent();
            return null;
        });
        Listen<TryPopDialog>(e =>
        {
            // The first row, new_feature, holds the queue and has its trigger kept for later. When
            // m3_clear is offered, it neither answers nor holds, and the queue goes on past it.
            if (later is null)
                e.holdQueue();
            later ??= e.trigger;
            return e.eventType + "?";
        });
        ZEventManager.Instance.Send(PopCondition.Create(Moment));
        Assert.Equal(["begins", "new_feature?"], _seen);
        // The answer comes from outside the event; null opens nothing and lets the held queue go
        // on.
        later!(null);
        Assert.Equal(["begins", "new_feature?", "m3_clear?", "ends", "finished"], _seen);
    }

    [Fact]
    public void A_level_that_begins_ends_the_queue()
    {
        Start("new_feature 0, daily_bonus 0");
        Listen<TryPopDialog>(e =>
        {
            e.trigger(ZUIManager.Instance.PushDialog(e.eventType.ToString()));
            return e.eventType + "?";
        });
        ZEventManager.Instance.Send(PopCondition.Create(Moment));
        var shown = ZUIManager.Instance.GetTop()!;
        // With home gone, closing new_feature must not offer daily_bonus: the queue ends without
        // PopDialogsFinish and no dialog is left open.
        ZUIManager.Instance.PopDialog("Main_Home_Dialog");
        shown.OnClose();
        Assert.Equal(["begins", "new_feature?", "ends"], _seen);
        Assert.Equal(0, ZUIManager.Instance.GetDialogCount());
    }

    /// <summary>Makes the queue of a table with these rows: an event and how it eats.</summary>
    private void Start(string rows)
    {
        // The place in the text gives id and order: "new_feature 1, daily_bonus 0" becomes ids 1
        // and 2, orders 0 and 1, with eat 1 and 0. An empty text gives a table without rows.
        var table = rows.Split(", ", StringSplitOptions.RemoveEmptyEntries)
            .Select((row, i) => $$"""{"id":{{i + 1}},"condition":"{{Moment}}","event":"{{row.Split(' ')[0]}}","eat":{{row.Split(' ')[1]}},"order":{{i}}}""");
        ZTableManager.Instance.LoadOneTable("pop_dialog", $"[{string.Join(',', table)}]");
        new SceneObject("queue").Add<ZPopDialogLogic>();
    }

    /// <summary>
    /// The text that a listener returns is added after it has run; null adds nothing, which suits
    /// listeners that write to _seen themselves or have nothing to tell.
    /// </summary>
    private void Listen<T>(Func<T, string?> note) where T : ZGameEvent => ZEventManager.Instance.Listen<T>(e =>
    {
        if (note(e) is { } text)
            _seen.Add(text);
    });
}
