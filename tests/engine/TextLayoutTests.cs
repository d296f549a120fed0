/*
 * Checks how TextLayout breaks lines, reads marks and places links and carets, and how a Label
 * takes its height from it. Make lays a text out at size 20, and Width and Lines turn the result
 * into widths and line counts. A width of 0 lays the text out without wrapping, which gives the
 * yardstick for the other tests.
 */
namespace Orvane.Engine.Tests;

/// <summary>Widths are measured in letters of the font at hand, so that any installed font will do.</summary>
[Collection("host")]
public sealed class TextLayoutTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private static float Width(string text) => Make(text, 0).Width;
    /// <summary>
    /// Counts lines by dividing the height, so it holds only for texts that stay at size 20.
    /// </summary>
    private static int Lines(TextLayout layout) => (int)MathF.Round(layout.Height / (20 * TextLayout.LineHeight));
    private static TextLayout Make(string text, float width, bool marks = true)
    {
        var layout = new TextLayout();
        layout.Lay(text, Font.Default, 20, false, width, 0, marks);
        return layout;
    }

    /// <summary>
    /// The middle text sets the room, with 1 added against rounding. Empty lines and a final line
    /// break count; a word too long for the room is not split. An opening 《 may not end a line: 消除
    /// / 《三 / 个》棋 / 子 makes 4. A digit stays with the character after it: 再走 / 5步过 / 关 makes 3.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", 2)]
    [InlineData("one two three", "one two three", 1)]
    [InlineData("one two three", "one", 3)]
    [InlineData("one\ntwo", "one two three", 2)]
    [InlineData("one\n\ntwo\n", "one two three", 4)]
    [InlineData("unbreakable", "un", 1)]
    [InlineData("消除三个棋子", "消除三", 2)]
    [InlineData("消除三个，棋子", "消除三个", 2)]
    [InlineData("消除《三个》棋子", "消除《", 4)]
    [InlineData("a消b除", "a消", 2)]
    [InlineData("再走5步过关", "再走过", 3)]
    public void Lines_break_at_blanks_and_between_Chinese_characters(string text, string fits, int lines) =>
        Assert.Equal(lines, Lines(Make(text, Width(fits) + 1)));

    [Fact]
    public void A_known_Chinese_word_stays_on_one_line()
    {
        LineBreaks.Keep("机会 一串");
        // Room for three characters would give 还有机 / 会过关, two lines. Keeping 机会 together makes it
        // 还有 / 机会过 / 关.
        Assert.Equal(3, Lines(Make("还有机会过关", Width("还有机") + 1)));
    }

    [Fact]
    public void A_closing_mark_never_begins_a_line()
    {
        // Width is that of the widest line. Were the comma alone on the second line, it would be
        // four characters instead of three.
        var layout = Make("消除三个，", Width("消除三个") + 1);
        // The comma takes the characters before it along.
        Assert.Equal(Width("三个，"), layout.Width, 0.5f);
    }

    /// <summary>
    /// Filling each line to the brim would leave "five" alone below; the even break is "one two
    /// three" / "four five". In the other texts the break goes to the end of the sentence though
    /// more words would fit.
    /// </summary>
    [Theory]
    [InlineData("one two three four five", "one two three four", "one two three")]
    [InlineData("If you leave now, this try is lost. Leave anyway?", "If you leave now, this try is lost. Leave", "If you leave now, this try is lost.")]
    [InlineData("现在离开，这一关就白玩了。真的要走吗？", "现在离开，这一关就白玩了。真的要走", "现在离开，这一关就白玩了。")]
    public void A_broken_text_has_even_lines_and_pauses_where_the_reader_does(string text, string fits, string longest) =>
        Assert.Equal(Width(longest), Make(text, Width(fits) + 1).Width, 0.5f);

    /// <summary>
    /// What is no known mark is shown as written and so takes up width: unknown names, colours that
    /// are not hexadecimal, and marks without their partner. The expected text is measured with
    /// marks switched off.
    /// </summary>
    [Theory]
    [InlineData("a<color=#ff0000>b</color>c", "abc")]
    [InlineData("a<color=#ff000080>b<a href=x>c</a></color>", "abc")]
    [InlineData("<b>a</b>", "<b>a</b>")]
    [InlineData("a < b > c", "a < b > c")]
    [InlineData("<color=red>a</color>", "<color=red>a</color>")]
    [InlineData("<color=#ff0000>a", "<color=#ff0000>a")]
    [InlineData("a</size>", "a</size>")]
    public void Only_the_known_marks_are_marks(string text, string shown) =>
        Assert.Equal(Make(shown, 0, marks: false).Width, Make(text, 0).Width, 0.1f);

    [Fact]
    public void Colours_sizes_and_links_reach_as_far_as_their_marks()
    {
        var layout = Make("go <a href=rules><color=#00ff00>there</color></a> now", 0);
        // Two entries suffice although plain text stands on both sides of the green word.
        Assert.Equal([null, new Color(0, 1, 0)], layout.Parts.Select(p => p.Color));
        Assert.Equal("rules", layout.LinkAt(new(Width("go th"), 10)));
        Assert.Null(layout.LinkAt(new(Width("go"), 10)));
        // Size 40 is twice the base size of 20, so c counts double.
        Assert.Equal(Width("ab") + Width("c") * 2, Make("ab<size=40>c</size>", 0).Width, 0.5f);
    }

    [Fact]
    public void A_label_knows_its_height_at_once_and_fits_its_node()
    {
        var label = stage.Rect("text", 1000, 10).Add<Label>();
        (label.FontSize, label.Wrap, label.Text) = (20, true, "one two three");
        // Read before any step, so the height has to be worked out on demand. The node is then
        // narrowed to the longest word, which puts each of the three words on its own line.
        var line = label.PreferredHeight;
        ((RectNode)label.Node).Size = new(Width("three") + 2, 10);
        Assert.Equal(line * 3, label.PreferredHeight, 0.1f);
        // Fit changes the node only with the next step; PreferredHeight alone leaves its size as
        // it is.
        label.Fit = true;
        stage.Host.Step();
        Assert.Equal(line * 3, ((RectNode)label.Node).Size.Y, 0.1f);
    }

    [Fact]
    public void Carets_stand_between_the_letters()
    {
        // Indices count UTF-16 units: the emoji takes 2 and 3, c is 4, and 5 is the end of the
        // text. A point just left of the end of b gives the nearer caret, 2.
        var layout = Make("ab😀c", 0, marks: false);
        Assert.Equal(0, layout.CaretAt(0));
        Assert.Equal(Width("ab"), layout.CaretAt(2), 0.5f);
        Assert.Equal(layout.Width, layout.CaretAt(5), 0.1f);
        Assert.Equal(2, layout.IndexAt(Width("ab") - 1));
    }
}
