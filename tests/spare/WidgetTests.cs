/*
 * Checks template widgets by building them under one canvas, advancing the game through its host
 * and reading back text, sprites or click counts. xUnit constructs the class anew for each test
 * case, so the game and canvas are never shared between cases, and Dispose ends that case's game.
 */
namespace Orvane.Spare.Tests;

/// <summary>Small helpers of templates: counters, typed texts, dots, covers.</summary>
public sealed class WidgetTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly SceneObject _canvas = new("Canvas", null, rect: true);

    /// <summary>
    /// The 1920 by 1080 size puts the canvas centre at (960, 540), the point the touch test taps.
    /// </summary>
    public WidgetTests()
    {
        ((RectNode)_canvas.Node).Size = new Vector2(1920, 1080);
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _game.Dispose();

    private SceneObject Box(SceneObject parent, float width = 100, float height = 100)
    {
        var box = new SceneObject("box", parent, rect: true);
        ((RectNode)box.Node).Size = new Vector2(width, height);
        return box;
    }

    /// <summary>
    /// Times keep the two largest units: 3725 is 1 hour, 2 minutes and 5 seconds, and the 5 seconds
    /// are dropped.
    /// </summary>
    [Theory]
    [InlineData(NumberAnim.IncType.TIME, 90001, "1D 1H")]
    [InlineData(NumberAnim.IncType.TIME, 3725, "1H 2M")]
    [InlineData(NumberAnim.IncType.TIME, 125, "2M 5S")]
    [InlineData(NumberAnim.IncType.TIME, 0, "0S")]
    [InlineData(NumberAnim.IncType.VALUE, 1234, "1,234")]
    [InlineData(NumberAnim.IncType.VALUEwithMAX, 1234, "1,234 / 100,000")]
    public void A_number_is_written_as_its_kind_wants(NumberAnim.IncType type, double value, string text) =>
        Assert.Equal(text, new NumberAnim(type, "#,##0", 0, 100000, value).ToString());

    [Theory]
    [InlineData(NumberAnim.IncMode.EXP)]
    [InlineData(NumberAnim.IncMode.NORMAL)]
    public void A_number_ends_on_its_target_within_its_bounds_and_says_so_once(NumberAnim.IncMode mode)
    {
        var number = new NumberAnim(NumberAnim.IncType.VALUE, "0", 0, 100, 98);
        var ends = new List<object?>();
        number.SetIncMode(mode);
        number.SetReceiver(ends.Add, "done");
        // 150 lies above the maximum, so the run from 98 must stop at 100.
        number.ChangeTo(150);
        for (var i = 0; i < 60; i++)
        {
            _game.Host.Step();
            number.Update();
        }
        // Assert.Single fails if the receiver was called on any later update as well.
        Assert.Equal((100, "done"), (number.Current(), Assert.Single(ends)));
        // The delta counts from 100, and the target moves at once, without an Update.
        number.ChangeDelta(-30);
        Assert.Equal(70, number.Target());
    }

    [Fact]
    public void A_text_types_itself_out()
    {
        var label = Box(_canvas).Add<Label>();
        label.Text = "sixteen letters!";
        var writer = label.Object.Add<WriteTextEffect>();
        _game.Host.Play(1);
        // About half of the 16 letters after the first Play, so the further 1.2 is enough for the
        // rest.
        Assert.InRange(label.Text.Length, 7, 9);
        _game.Host.Play(1.2f);
        Assert.Equal("sixteen letters!", label.Text);
        var done = 0;
        label.Text = "again";
        writer.StartWrite(() => done++);
        _game.Host.Play(1);
        Assert.Equal(("again", 1), (label.Text, done));
    }

    [Fact]
    public void Page_dots_come_and_go_and_one_is_lit()
    {
        var picture = new Texture(8, 8, new Color(1, 1, 1));
        Sprite on = new(picture, new Rect(0, 0, 8, 8), Vector2.Zero, 1), off = new(picture, new Rect(0, 0, 8, 8), Vector2.Zero, 1);
        var holder = Box(_canvas);
        // Held inactive until icon and sprites are assigned, so activation finds them set.
        holder.Active = false;
        var dots = holder.Add<ZPageIndicator>();
        (dots.icon, dots.enableSprite, dots.disableSprite) = (Box(holder).Add<Image>(), on, off);
        holder.Active = true;
        dots.count = 3;
        dots.index = 0;
        dots.count = 5;
        Assert.Equal("x----", Shown());
        dots.index = 1;
        // Index 1 still fits a count of 2, so the same dot must be lit after growing to 4.
        dots.count = 2;
        dots.count = 4;
        Assert.Equal("-x--", Shown());
        // Five children against four characters from Shown: one child stays that Below does not
        // report.
        Assert.Equal(5, holder.Node.Children.Count);

        // Both sprites are built from equal values, so only the instance tells a lit dot from an
        // unlit one.
        string Shown() => string.Concat(holder.Below<Image>().Select(dot => dot.Sprite == on ? 'x' : '-'));
    }

    [Fact]
    public void A_cover_with_a_hole_lets_touches_through_there_alone()
    {
        // Wider than the 100-unit hole, so the second tap, 100 right of centre, hits the button's
        // area but not the hole.
        var below = Box(_canvas, 400).Add<Button>();
        below.Object.Add<Image>();
        var clicks = 0;
        below.Click.Add(() => clicks++);
        var cover = Box(_canvas, 1920, 1080);
        cover.Add<Image>();
        cover.Add<ZMaskArea>().maskArea = (RectNode)Box(_canvas).Node;
        _game.Host.Step();
        _game.Host.Tap(new Vector2(960, 540));
        _game.Host.Tap(new Vector2(1060, 540));
        Assert.Equal(1, clicks);
    }
}
