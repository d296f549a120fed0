namespace Orvane.Game.Tests.Editor;

public class EditorTests
{
    [Fact]
    public void Every_level_file_that_is_opened_and_saved_stays_the_same_byte_for_byte()
    {
        using var designer = new Designer();
        var wrong = new List<string>();
        foreach (var file in Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Levels"), "*.json"))
        {
            var text = File.ReadAllText(file);
            designer.Editor.Load(ZEraseMapData.FromJson(text));
            var saved = designer.Editor.Save().ToJson();
            if (saved != text)
                wrong.Add($"{Path.GetFileName(file)}: {text.Split('\n').Except(saved.Split('\n')).FirstOrDefault()} <> {saved.Split('\n').Except(text.Split('\n')).FirstOrDefault()}");
        }
        Assert.Equal([], wrong);
        Assert.Empty(designer.Game.Errors);
    }

    [Fact]
    public void Picture()
    {
        using var designer = new Designer("175");
        designer.Host.Play(1f);
        var i = 0;
        foreach (var layer in new[] { "Ground", "Vine", "Honey", "Ice", "Wood", "Bubble", "Flap", "Rope", "Wormhole", "Weights", "Other" })
        {
            designer.Click(layer);
            designer.Save($"/tmp/L{i++}.png");
        }
        designer.Click("Pieces");
        foreach (var group in new[] { "Colours", "Specials", "Colour bombs", "Collectables", "Nest", "Mouse", "Towels", "Jam bag", "Coloured plank" })
        {
            designer.Click(group);
            designer.Save($"/tmp/L{i++}.png");
        }
        designer.Host.Click("Other", number: 1);
        designer.Save($"/tmp/L{i++}.png");
        designer.Click("Load");
        designer.Host.Play(0.2f);
        designer.Save($"/tmp/L{i++}.png");
        designer.Click("Cancel");
        designer.Host.Press(Key.F5);
        designer.Host.Play(2.5f);
        designer.Save($"/tmp/L{i++}.png");
        File.WriteAllText("/tmp/e.txt", string.Join("\n", designer.Game.Errors));
    }
}
