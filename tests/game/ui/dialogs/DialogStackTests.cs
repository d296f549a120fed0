/*
 * Runs ZUIManager on small layouts written to a temporary folder and checks the order of its
 * calls, the input blocker and the dimming mask. Each layout carries a RecordedDialog, which adds
 * its callbacks to one static list; listeners for the stack's events and the tests' own callbacks
 * add to the same list, so it shows how they interleave. The opening clip lasts 0.2 seconds and
 * the closing one 0.1, and the times that the tests play are chosen around these.
 */
using ZUIEvents;

namespace Orvane.Game.Tests;

/// <summary>A dialog that writes down what the stack does with it.</summary>
public sealed class RecordedDialog : ZGameDialogBase
{
    /// <summary>
    /// Static because the layouts create the dialogs and the tests need one list across them. It
    /// outlives a test, so the constructor of the tests empties it.
    /// </summary>
    public static List<string> Calls { get; } = [];

    protected override void OnCreate()
    {
        AppearEvent += () => Note("appeared");
        DisappearEvent += () => Note("disappeared");
        ClosedEvent += () => Note("closed");
    }

    public override float OnPush(Action? callback)
    {
        // Noted before the base call, so that whatever the base sets off is listed after it.
        Note("push");
        return base.OnPush(callback);
    }

    /// <summary>
    /// The push itself already calls OnBecomeTop, so a test sets this once PushDialog has returned;
    /// the failure then comes when the dialog above is popped.
    /// </summary>
    public bool FailsOnTop { get; set; }

    public override float OnPop(Action? callback)
    {
        Note("pop");
        return base.OnPop(callback);
    }

    public override void OnLoseTop() => Note("loses top");
    /// <summary>
    /// Does not call the base, so the key is written down and this override closes nothing.
    /// </summary>
    public override void OnBackKey() => Note("back key");
    public override void OnBecomeTop(bool fromPush)
    {
        // Written before the throw, so a failing call is in the list as well.
        Note(fromPush ? "opens on top" : "is top again");
        if (FailsOnTop)
            throw new InvalidOperationException();
    }

    private void Note(string what) => Calls.Add($"{dialogName}: {what}");
}

public sealed class DialogStackTests : IDisposable
{
    private readonly TempFolder _content = new();
    private readonly GameRun _game;
    private readonly ZUIManager _dialogs;

    public DialogStackTests()
    {
        var folder = Directory.CreateDirectory(Path.Combine(_content.Path, "Resources", "Dialogs")).FullName;
        File.WriteAllText(Path.Combine(folder, "open.clip"), """<Clip length="0.2"><Track set="scale" keys="0:0 0.2:1"/></Clip>""");
        File.WriteAllText(Path.Combine(folder, "close.clip"), """<Clip length="0.1"><Track set="scale" keys="0:1 0.1:0"/></Clip>""");
        // Without clips these open and close with no time played.
        foreach (var name in new[] { "Plain1", "Plain2", "Plain3" })
            Write(name, "");
        foreach (var name in new[] { "Clip1", "Clip2" })
            Write(name, """openAnim="Dialogs/open" closeAnim="Dialogs/close" dialogType="Popup" """);
        // Has an opening clip but no closing one, and is the one layout here with isIgnoreMask;
        // the test that pushes it expects the mask gone once it has opened.
        Write("Rewards", """openAnim="Dialogs/open" isIgnoreMask="true" """);
        _game = new GameRun("", _content.Path);
        _dialogs = ZUIManager.Instance;
        var events = ZGameEventComponent.Create(new SceneObject("listener"));
        events.Listen<DialogPush>(e => RecordedDialog.Calls.Add($"event push {e.dialogName}"));
        events.Listen<DialogPushFinish>(e => RecordedDialog.Calls.Add($"event pushed {e.dialogName}"));
        events.Listen<DialogPop>(e => RecordedDialog.Calls.Add($"event pop {e.dialogName}"));
        events.Listen<DialogPopFinish>(e => RecordedDialog.Calls.Add($"event popped {e.dialogName}"));
        events.Listen<MainDialogPlayAppear>(_ => RecordedDialog.Calls.Add("event home appears"));
        RecordedDialog.Calls.Clear();

        void Write(string name, string attributes) => File.WriteAllText(Path.Combine(folder, name + ".xml"),
            $"""<Object name="{name}" size="100 100"><RecordedDialog {attributes} openSound="None" closeSound="None"/></Object>""");
    }

    public void Dispose()
    {
        // The game goes first, as it was given the folder that goes next.
        _game.Dispose();
        _content.Dispose();
    }

    /// <summary>
    /// The steps build on each other: Plain1 opens, Clip1 opens above it, Plain2 is inserted
    /// between them and popped, then Clip1 is popped, and the two pops of what is not open leave
    /// Plain1 alone. Moving a step changes the expected lines of those after it.
    /// </summary>
    [Fact]
    public void The_stack_drives_its_dialogs_in_a_fixed_order()
    {
        Step("push without clips", () => _dialogs.PushDialog("Plain1", () => Note("done")));
        // 0.3 seconds outlast the opening clip of 0.2, so "appeared" falls into this step and not
        // into the next.
        Step("push with clips", () => _dialogs.PushDialog("Clip1", () => Note("done")), 0.3f);
        Step("insert below", () => _dialogs.InsertDialogBelow(_dialogs.GetTop()!, "Plain2"));
        Step("pop in the middle", () => _dialogs.PopDialog("Plain2", () => Note("done")));
        Step("pop with clips", () => _dialogs.PopDialog("Clip1", () => Note("done")), 0.2f);
        // The callback runs though nothing is popped, so a caller that waits for it can go on.
        Step("pop what is not open", () => _dialogs.PopDialog((ZGameDialogBase?)null, () => Note("done")));
        Step("pop a name that is not open", () => _dialogs.PopDialog("Clip1", () => Note("done")));
        Step("clear till one", () =>
        {
            _dialogs.PushDialog("Clip1");
            _dialogs.PushDialog("Plain3");
            // Drops the lines of the two pushes, so that the step shows the clearing alone.
            RecordedDialog.Calls.Clear();
            _dialogs.ClearDialogsTillLevel(1);
        }, 0.3f);
        Step("clear all", _dialogs.ClearDialogs);

        // In a pop, the dialog hears "pop" and "disappeared", the one below is told if it becomes
        // top, then come the caller's callback, the finish event and "closed". Clearing sends
        // neither pop event, and there Clip1 disappears after Plain1 is top again, because its
        // clip takes 0.1 seconds. ReplaceLineEndings lets the literal match the joined text when
        // the source is saved with other line ends.
        Assert.Equal("""
            == push without clips
            Plain1: opens on top
            event push Plain1
            Plain1: push
            event pushed Plain1
            done
            Plain1: appeared
            == push with clips
            Plain1: loses top
            Clip1: opens on top
            event push Clip1
            Clip1: push
            event pushed Clip1
            done
            Clip1: appeared
            == insert below
            Plain1: loses top
            Clip1: is top again
            event push Plain2
            Plain2: push
            event pushed Plain2
            Plain2: appeared
            == pop in the middle
            event pop Plain2
            Plain2: pop
            Plain2: disappeared
            Clip1: is top again
            done
            event popped Plain2
            Plain2: closed
            == pop with clips
            Clip1: loses top
            event pop Clip1
            Clip1: pop
            Clip1: disappeared
            Plain1: is top again
            done
            event popped Clip1
            Clip1: closed
            == pop what is not open
            done
            == pop a name that is not open
            done
            == clear till one
            Plain3: pop
            Plain3: disappeared
            Plain3: closed
            Clip1: pop
            Plain1: is top again
            event home appears
            Clip1: disappeared
            Clip1: closed
            == clear all
            Plain1: pop
            Plain1: disappeared
            Plain1: closed
            """.ReplaceLineEndings("\n"), string.Join("\n", _steps));
    }

    [Theory]
    [InlineData("switched off")]
    [InlineData("destroyed")]
    [InlineData("heard by somebody who fails")]
    public void A_dialog_that_goes_during_its_close_clip_still_closes_once(string how)
    {
        _dialogs.PushDialog("Plain1");
        var dialog = _dialogs.PushDialog("Clip1");
        _game.Host.Play(0.3f);
        var closed = 0;
        _dialogs.PopDialog(dialog, () => closed++);
        Assert.True(_dialogs.transMaskLayer!.Active);
        // The dialog goes while its clip still runs. A close that relied on the clip reaching its
        // end would leave the blocker up and the callback waiting.
        if (how == "destroyed")
            dialog.Object.Destroy();
        else if (how == "switched off")
            dialog.Object.Active = false;
        else
            dialog.DisappearEvent += static () => throw new InvalidOperationException();
        // Five times the length of the closing clip, so a second callback would show in the count
        // too.
        _game.Host.Play(0.5f);
        Assert.Equal(1, closed);
        Assert.False(_dialogs.transMaskLayer.Active);
    }

    [Fact]
    public void A_dialog_that_fails_when_it_is_top_again_can_still_be_touched()
    {
        ((RecordedDialog)_dialogs.PushDialog("Plain1")).FailsOnTop = true;
        var dialog = _dialogs.PushDialog("Clip1");
        _game.Host.Play(0.3f);
        // Plain1 throws when this pop makes it top again; the blocker must come down all the same,
        // or it would keep touches from Plain1.
        _dialogs.PopDialog(dialog);
        _game.Host.Play(0.5f);
        Assert.False(_dialogs.transMaskLayer!.Active);
    }

    [Fact]
    public void The_blocker_stays_until_the_last_of_two_closing_dialogs_has_gone()
    {
        _dialogs.PushDialog("Plain1");
        _dialogs.PushDialog("Clip1");
        _dialogs.PushDialog("Clip2");
        _game.Host.Play(0.3f);
        _dialogs.PopDialog("Clip2");
        _game.Host.Play(0.05f);
        _dialogs.PopDialog("Clip1");
        // Clip2 is done at 0.10 seconds and Clip1, popped at 0.05, at 0.15. Now it is 0.11, so one
        // of them still closes; after the next 0.1 it is 0.21 and both are gone.
        _game.Host.Play(0.06f);
        Assert.True(_dialogs.transMaskLayer!.Active);
        _game.Host.Play(0.1f);
        Assert.False(_dialogs.transMaskLayer.Active);
    }

    [Fact]
    public void No_touch_and_no_key_gets_past_a_closing_dialog_whatever_opens_meanwhile()
    {
        _dialogs.PushDialog("Plain1");
        var closing = _dialogs.PushDialog("Clip1");
        _game.Host.Play(0.3f);
        _dialogs.PopDialog(closing);
        _dialogs.PushDialog("Clip2");
        // The blocker must remain the last child, above the Clip2 that was pushed after it came
        // up.
        Assert.Equal(_dialogs.transMaskLayer!.Node, _dialogs.contentTrans!.Children[^1]);
        RecordedDialog.Calls.Clear();
        // The key comes while Clip1 closes and Clip2 opens, so neither may hear it; 0.3 seconds
        // later both clips are over and the same key reaches Clip2.
        _game.Host.Press(Key.Escape);
        _game.Host.Step();
        Assert.Empty(RecordedDialog.Calls);
        _game.Host.Play(0.3f);
        _game.Host.Press(Key.Escape);
        _game.Host.Step();
        Assert.Equal("Clip2: back key", RecordedDialog.Calls[^1]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_two_pop_ups_only_the_upper_one_is_seen(bool goesUnheard)
    {
        var home = _dialogs.PushDialog("Plain1");
        var lower = _dialogs.PushDialog("Clip1");
        var upper = _dialogs.PushDialog("Clip2");
        _game.Host.Play(0.5f);
        Assert.Equal((1, 0, 1), (Alpha(home), Alpha(lower), Alpha(upper)));
        // Clearing down to two dialogs removes the upper one without pop events, so showing the
        // lower one again must not depend on these.
        if (goesUnheard)
            _dialogs.ClearDialogsTillLevel(2);
        else
            _dialogs.PopDialog(upper);
        // Dimmed until the other has gone, it would light up at once.
        Assert.True(_dialogs.maskLayer!.Node.Index < lower.Node.Index);
        _game.Host.Play(0.5f);
        Assert.Equal(1, Alpha(lower));

        // A dialog without a CanvasGroup counts as fully visible.
        static float Alpha(ZGameDialogBase dialog) => dialog.Object.Get<CanvasGroup>()?.Alpha ?? 1;
    }

    [Fact]
    public void Rewards_that_follow_a_pop_up_at_once_leave_what_lies_below_dark()
    {
        var home = _dialogs.PushDialog("Plain1");
        _dialogs.PushDialog("Clip1");
        _game.Host.Play(0.3f);
        _dialogs.PopDialog("Clip1");
        _dialogs.PushDialog("Rewards");
        // Clip1 is still closing here and the mask stays on above the home dialog; 0.3 seconds
        // later Rewards has opened and the mask is off.
        Assert.True(_dialogs.maskLayer!.Active && _dialogs.maskLayer.Node.Index > home.Node.Index);
        Assert.Equal(_dialogs.transMaskLayer!.Node, _dialogs.contentTrans!.Children[^1]);
        _game.Host.Play(0.3f);
        Assert.False(_dialogs.maskLayer.Active);
    }

    [Fact]
    public void A_missing_template_changes_nothing()
    {
        _dialogs.PushDialog("Plain1");
        RecordedDialog.Calls.Clear();
        Assert.Throws<ArgumentException>(() => _dialogs.PushDialog("Nowhere"));
        Assert.Throws<ArgumentException>(() => _dialogs.InsertDialogBelow(_dialogs.GetTop()!, "Nowhere"));
        // The failure must come before the stack tells anyone: otherwise Plain1 would have noted
        // that it loses the top.
        Assert.Empty(RecordedDialog.Calls);
        Assert.Equal("Plain1\n", _dialogs.DumpUIStack());
    }

    private readonly List<string> _steps = [];

    private static void Note(string what) => RecordedDialog.Calls.Add(what);

    /// <summary>
    /// Clears the list, acts, lets time pass and then copies the list under a heading. The seconds
    /// must cover the clips of the action, since what is noted later is cleared by the next step.
    /// </summary>
    private void Step(string name, Action action, float seconds = 0)
    {
        RecordedDialog.Calls.Clear();
        action();
        _game.Host.Play(seconds);
        _steps.Add("== " + name);
        _steps.AddRange(RecordedDialog.Calls);
    }
}
