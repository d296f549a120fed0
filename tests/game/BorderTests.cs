/*
 * Reads the game's source as text and fails when a folder names types or members of folders it
 * must not depend on. Code loads the files, Types and Members collect what they declare by
 * pattern, and Know compares the two sides. Because the patterns go by layout, they rely on types
 * starting at the margin and members being indented by four spaces.
 */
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

    /// <summary>
    /// The other rooms are read from the disk, so a new folder is covered without a change here.
    /// </summary>
    [Fact]
    public void What_all_rooms_share_knows_none_of_them() =>
        Know(Code("core"), [.. Directory.GetDirectories(_source).Select(room => Path.GetFileName(room)!).Except(["core", "bin", "obj"])]);

    private static void Know(IEnumerable<(string Name, string Text)> code, params string[] beyond)
    {
        var own = code.ToList();
        var there = Code(beyond).ToList();
        // Types declared on both sides are taken out here, since their own half may name them; the
        // loop below looks at their members instead.
        var foreign = Types(there).Where(type => type.StartsWith('Z')).Except(Types(own)).ToHashSet();
        // If a folder moved or a pattern stopped matching, empty sets would pass every check
        // below; these floors make that fail.
        Assert.True(foreign.Count > 100 && own.Count > 30);
        Assert.Empty(from file in own
                     from word in Word().Matches(file.Text).Select(word => word.Value).Distinct()
                     where foreign.Contains(word)
                     select $"{file.Name} knows {word}");

        // Of a class with a part on each side, what the other side has added is as foreign.
        foreach (var half in Types(own).Intersect(Types(there)))
        {
            var added = Members(there, half).Except(Members(own, half)).ToHashSet();
            // A member counts when written after the class name, or bare in a file that declares a
            // part of the class. After another name, as in x.Drop, it is passed over, since the
            // text doesn't tell the type of x.
            Assert.Empty(from file in own
                         let inside = Types([file]).Contains(half)
                         from Match call in Call().Matches(file.Text)
                         where added.Contains(call.Groups[2].Value) && (call.Groups[1].Value == half || inside && call.Groups[1].Value == "")
                         select $"{file.Name} knows {half}.{call.Groups[2].Value}");
        }
    }

    /// <summary>
    /// Takes the members of whole files, so those of a neighbour type in the same file are
    /// included.
    /// </summary>
    private static IEnumerable<string> Members(IEnumerable<(string Name, string Text)> code, string type) =>
        code.Where(file => Types([file]).Contains(type)).SelectMany(file => MemberName().Matches(file.Text)).Select(member => member.Groups[1].Value);

    /// <summary>
    /// Comments and quoted texts are cut out first, so a mere mention is no dependency.
    /// </summary>
    private static IEnumerable<(string Name, string Text)> Code(params string[] rooms) =>
        from room in rooms
        from file in Directory.GetFiles(Path.Combine(_source, room), "*.cs", SearchOption.AllDirectories)
        select (Path.GetFileName(file), CommentOrText().Replace(File.ReadAllText(file), ""));

    private static IEnumerable<string> Types(IEnumerable<(string Name, string Text)> code) =>
        code.SelectMany(file => TypeName().Matches(file.Text)).Select(type => type.Groups[1].Value);

    [GeneratedRegex(@"^(?:public|internal)[\w ]* (?:class|struct|enum|interface|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex TypeName();

    [GeneratedRegex(@"^    (?:public|internal|protected|private)[^=(\n]*?(\w+)(?:<\w+>)?(?: =|\(|;|\n)", RegexOptions.Multiline)]
    private static partial Regex MemberName();

    /// <summary>
    /// The first group is the name before the dot and is empty for a bare word; a word after a dot
    /// never counts as bare.
    /// </summary>
    [GeneratedRegex(@"(?:\b(\w+)\.|(?<![.\w]))(\w+)\b")]
    private static partial Regex Call();

    [GeneratedRegex(@"\b[A-Z]\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"//.*|""[^""\n]*""")]
    private static partial Regex CommentOrText();
}
