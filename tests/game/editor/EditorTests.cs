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
        using var designer = new Designer("45");
        designer.Host.Play(0.5f);
        designer.Save("/tmp/e1.png");
        Console.WriteLine(string.Join("\n", designer.Game.Errors));
        designer.Click("New");
        designer.Save("/tmp/e2.png");
        designer.Click("Drops");
        designer.Save("/tmp/e3.png");
        File.WriteAllText("/tmp/e.txt", string.Join("\n", designer.Game.Errors));
    }
}
