using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>Levels are played without a picture, thousands of moves a second: that ends with the first view that a rule knows.</summary>
public partial class BorderTests
{
    private static readonly string _source = Path.Combine(GameRun.Content, "../src/game");

    // They lead the played level, and stand between the board and the screen.
    private static readonly string[] _between = ["ZEraseLogic", "ZEraseManager", "ZEraseMapController"];

    [Fact]
    public void The_board_and_its_rules_know_no_view_and_no_dialog()
    {
        var board = Code("match3/model", "match3/rules").Where(file => !_between.Any(file.Name.StartsWith)).ToList();
        // Some classes have a part on each side.
        var seen = Types(Code("match3/view", "ui", "screens")).Except(Types(board)).ToHashSet();
        Assert.True(seen.Count > 100 && board.Count > 100);
        Assert.Empty(from file in board
                     from word in Word().Matches(file.Text).Select(word => word.Value).Distinct()
                     where seen.Contains(word)
                     select $"{file.Name} knows {word}");
    }

    private static IEnumerable<(string Name, string Text)> Code(params string[] rooms) =>
        from room in rooms
        from file in Directory.GetFiles(Path.Combine(_source, room), "*.cs", SearchOption.AllDirectories)
        select (Path.GetFileName(file), CommentOrText().Replace(File.ReadAllText(file), ""));

    private static IEnumerable<string> Types(IEnumerable<(string Name, string Text)> code) =>
        code.SelectMany(file => TypeName().Matches(file.Text)).Select(type => type.Groups[1].Value);

    [GeneratedRegex(@"^(?:public|internal)[\w ]* (?:class|struct|enum|interface|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex TypeName();

    [GeneratedRegex(@"\b[A-Z]\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"//.*|""[^""\n]*""")]
    private static partial Regex CommentOrText();
}
