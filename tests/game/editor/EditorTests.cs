/*
 * Works the level editor through `Designer`. One test sends the level files through loading and
 * saving and compares the texts. The other goes the way of a user, from drawing through playing
 * and judging to saving, and reads the written file at the end. Its steps build on each other, and
 * the host is moved on between them so that the editor can react.
 */
namespace Orvane.Game.Tests.Editor;

public class EditorTests
{
    [Fact]
    public void Every_level_file_that_is_opened_and_saved_stays_the_same_byte_for_byte()
    {
        using var designer = new Designer();
        var wrong = new List<string>();
        // One editor takes all files in turn, so anything left over from the level before would
        // show up as a difference.
        foreach (var file in Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Levels"), "*.json"))
        {
            var text = File.ReadAllText(file);
            designer.Editor.Load(ZEraseMapData.FromJson(text));
            var saved = designer.Editor.Save().ToJson();
            // Differences are collected, so one run names all the files concerned. The report
            // shows the first line found on one side only; if lines are just reordered or
            // repeated, both sides stay empty, but the file is still listed.
            if (saved != text)
                wrong.Add($"{Path.GetFileName(file)}: {text.Split('\n').Except(saved.Split('\n')).FirstOrDefault()} <> {saved.Split('\n').Except(text.Split('\n')).FirstOrDefault()}");
        }
        Assert.Equal([], wrong);
        Assert.Empty(designer.Game.Errors);
    }

    [Fact]
    public void Somebody_draws_a_level_plays_it_lets_the_bot_judge_it_and_saves_it()
    {
        using var folder = new TempFolder();
        using var designer = new Designer();
        // Has to be set before saving, so that 201.json lands in the temporary folder.
        KeyValueStore.Set("LEVEL_PATHS", folder.Path);
        designer.Host.Play(0.3f);

        designer.Type("Width", "8");
        designer.Type("Height", "7\n");
        designer.Click("No cell");
        // The four corners of a board of 8 by 7, counted from 0.
        designer.Paint((0, 0));
        designer.Paint((7, 0));
        designer.Paint((0, 6));
        designer.Paint((7, 6));
        designer.Click("Wood", "Wood 2");
        // A quick hand leaves out the cells between.
        designer.Paint((2, 3), (5, 3));
        designer.Click("Ground", "Ice 1");
        designer.Paint((1, 1), (6, 1));
        // Two targets in place of the two colours that a new level asks for.
        designer.Click("Colours");
        designer.Host.Click("Ice", number: 1);
        designer.Host.Click("Wood", number: 1);
        // The targets count the painted cells: ice from x 1 to 6 is 6, wood from 2 to 5 is 4.
        Assert.True(designer.Host.Shows("6") && designer.Host.Shows("4"));

        designer.Host.Press(Key.F5);
        designer.Game.Until(() => ZEraseManager.Instance.eraseController is { isWaitingForInput: true }, 120);
        designer.Click("Manual");
        designer.Host.Play(1);
        // The test makes no move itself, so fewer than 20 left means that the game plays on its
        // own after the click.
        Assert.True(ZEraseManager.Instance.eraseController!.eraseRuntime.moveLeft < 20);
        designer.Host.Press(Key.Escape);
        designer.Host.Play(0.1f);
        Assert.True(designer.Host.Shows("Wood"));

        designer.Click("Bot");
        designer.Type("Games", "60");
        designer.Judge();
        var easy = designer.Won(60);
        designer.Click("Basic");
        designer.Host.Click("Time", field: true);
        designer.Host.Type("6");
        designer.Click("Bot");
        designer.Judge();
        // With the limit at 6 the bot must win fewer games than before. That also demands at least
        // one win in the first round.
        Assert.InRange(designer.Won(60), 0, easy - 1);

        designer.Click("Save");
        // The question for the name needs a step to appear before it can be typed into.
        designer.Host.Step();
        designer.Host.Type("201\n");
        designer.Host.Step();
        designer.Host.Step();
        var page = ZEraseMapData.FromJson(File.ReadAllText(Path.Combine(folder.Path, "201.json")));
        Assert.Equal((8, 7, 6), (page.width, page.height, page.limit));
        // Ice is saved under the name "SAND". Sorting makes the order of the targets irrelevant.
        Assert.Equal([("SAND", 6), ("WOOD", 4)], page.targets.Select(t => (t.name, t.count)).Order());
        Assert.Empty(ZLevelCheck.Faults(page));
        Assert.True(designer.Host.Shows("201.json"));
        Assert.Empty(designer.Game.Errors);
    }
}
