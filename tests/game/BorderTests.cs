using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>
/// Levels are played without a picture, thousands of moves a second: that ends with the first view that a rule knows. And
/// what serves all rooms can serve none that it needs.
/// </summary>
public partial class BorderTests
{
    private static readonly string _source = Path.Combine(GameRun.Content, "../src/game");

    [Fact]
    public void The_board_and_its_rules_know_no_view_and_no_dialog() =>
        Know(Code("match3/board", "match3/level", "match3/rules"), "match3/play", "match3/view", "ui", "flow");

    [Fact]
    public void What_all_rooms_share_knows_none_of_them() =>
        Know(Code("core"), [.. Directory.GetDirectories(_source).Select(room => Path.GetFileName(room)!).Except(["core", "bin", "obj"])]);

    private static void Know(IEnumerable<(string Name, string Text)> code, params string[] beyond)
    {
        var own = code.ToList();
        // Some classes have a part on each side.
        var foreign = Types(Code(beyond)).Where(type => type.StartsWith('Z')).Except(Types(own)).ToHashSet();
        Assert.True(foreign.Count > 100 && own.Count > 30);
        Assert.Empty(from file in own
                     from word in Word().Matches(file.Text).Select(word => word.Value).Distinct()
                     where foreign.Contains(word)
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
