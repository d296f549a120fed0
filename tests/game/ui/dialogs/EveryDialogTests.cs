/*
 * Opens each dialog layout of the game in turn, lets it animate, and looks for missing texts,
 * labels that overflow, logged problems and parts that come back from closing at another scale.
 * The faults are gathered in one list and reported together at the end, so one faulty dialog does
 * not hide the next. A separate test asks LayoutCheck for dialogs that have no layout.
 */
namespace Orvane.Game.Tests;

/// <summary>Every dialog there is, opened, closed and opened again with its sample data, in both languages.</summary>
public sealed class EveryDialogTests
{
    [Fact]
    public void Every_dialog_that_the_code_opens_has_a_layout() => Assert.Empty(LayoutCheck.FindMissing(GameRun.Content));

    [Theory]
    [InlineData("en")]
    [InlineData("zh")]
    public void Dialogs_open_close_and_open_again_with_nothing_missing(string language)
    {
        using var game = new GameRun("", language: language);
        var faults = new List<string>();
        // Note and ChangeLanguage read this, so a message logged while a dialog is handled carries
        // its name.
        var current = "";
        // The event would keep this listener after the test, so the finally block takes it off,
        // also when a dialog throws.
        Log.Written += Note;
        try
        {
            foreach (var file in Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Dialogs"), "*.xml").Order())
            {
                current = Path.GetFileNameWithoutExtension(file);
                var shown = ZStage.Show("Dialogs/" + current);
                game.Host.Play(0.6f);
                faults.AddRange(LayoutCheck.Unanswered(shown).Select(fault => $"{current}: {fault}"));
                foreach (var label in shown.Below<Label>())
                {
                    if (label.Text.StartsWith("TID_", StringComparison.Ordinal))
                        faults.Add($"{current}: {label.Text} has no text");
                    if (StandsOver(label))
                        faults.Add($"{current}: \"{label.Text}\" is larger than its place: {label.PreferredWidth} x {label.PreferredHeight} on {((RectNode)label.Node).Size}");
                }
                if (language == "zh")
                    ChangeLanguage(shown);
                if (shown.Get<ZGameDialogBase>() is { } dialog)
                {
                    // Taken before InitAnimation and the closing, to compare after the second
                    // opening: a direct child at 1 that comes back at 0.85 is a fault, one at 0.95
                    // is not.
                    var laidOut = shown.Node.Children.Select(static part => (part, part.LocalScale.Y)).ToArray();
                    dialog.InitAnimation();
                    dialog.Disappear(null, false);
                    game.Host.Play(0.5f);
                    dialog.Appear(null);
                    game.Host.Play(0.6f);
                    foreach (var (part, scale) in laidOut)
                        if (Math.Abs(part.LocalScale.Y - scale) > 0.1f)
                            faults.Add($"{current}: the scale of {part.Object.Name} is {scale} in the layout, but {part.LocalScale.Y} once it has opened");
                }
                shown.Destroy();
                // One step under the old name, so that what is logged as the dialog goes is put
                // down to it and not to the next.
                game.Host.Step();
            }
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));

        static bool StandsOver(Label label)
        {
            // Half a unit of slack: in a place 100 wide, a line of 100.4 fits and one of 101 does
            // not. A label that wraps is judged by its height, another by its width.
            var place = ((RectNode)label.Node).Size + new Vector2(0.5f);
            return label.Text.Length > 0 && (label.Wrap ? label.PreferredHeight > place.Y : label.PreferredWidth > place.X);
        }

        // Opened in Chinese, an open dialog turns English at once, to the last word; only the languages keep their names.
        void ChangeLanguage(SceneObject shown)
        {
            ZLocalizationManager.Instance.CurrentLang = "EN";
            // No step is run after the change, so labels must have their new text by the end of
            // the assignment. Characters from U+2E80 on count as Chinese, except the ideographic
            // space U+3000.
            foreach (var label in shown.Below<Label>())
                if (label.Text.Any(static c => c is >= '\u2e80' and not '\u3000') && !ZGameConfig.LanguageSupported.ContainsValue(label.Text))
                    faults.Add($"{current}: \"{label.Text}\" on {label.Object.Name} stays Chinese");
        }

        void Note(string text, string stack, LogKind kind)
        {
            if (kind != LogKind.Info)
                faults.Add($"{current}: {text}");
        }
    }
}
