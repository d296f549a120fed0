/*
 * Tries small interface components on a bare canvas of 1920 by 1080, built anew for each test. Box
 * makes the sized objects that the components are put on or that a row arranges, and the tests
 * then call the component, tap the screen or go through ZMenuButtonManager. Results are read from
 * positions, click counts and the active state of the marks.
 */
namespace Orvane.Game.Tests;

/// <summary>The small helpers of the templates: rows, buttons, marks.</summary>
public sealed class WidgetTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly SceneObject _canvas = new("Canvas", null, rect: true);

    public WidgetTests()
    {
        ((RectNode)_canvas.Node).Size = new Vector2(1920, 1080);
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A box is given a size but no place, and so lies in the middle of its parent. That is why a
    /// tap at (960, 540) hits a box on the canvas.
    /// </summary>
    private SceneObject Box(SceneObject parent, float width = 100, float height = 100)
    {
        var box = new SceneObject("box", parent, rect: true);
        ((RectNode)box.Node).Size = new Vector2(width, height);
        return box;
    }

    [Fact]
    public void A_row_stands_around_its_middle()
    {
        var row = Box(_canvas).Add<ZHorizonMidCenter>();
        row.space = 10;
        // A row without children has length 0, with no gap counted.
        Assert.Equal(0, row.Center());
        foreach (var width in new[] { 100, 200, 100 })
            Box(row.Object, width);
        // 100 + 200 + 100 and two gaps of 10 make 420. The row begins at -210, so the first middle
        // is -210 + 50 = -160 and the last is 160.
        Assert.Equal(420, row.Center());
        Assert.Equal([-160f, 0, 160], row.Node.Children.Select(child => child.LocalPosition.X));
        row.dir = ZHorizonMidCenter.Direction.Vertical;
        // Now the heights count: 3 * 100 + 20 = 320. The first child stands highest, at 160 - 50 =
        // 110.
        Assert.Equal(320, row.Center());
        Assert.Equal([110f, 0, -110], row.Node.Children.Select(child => child.LocalPosition.Y));
    }

    [Fact]
    public void A_button_that_cools_down_takes_one_click_and_is_free_again_when_it_comes_back()
    {
        var button = Box(_canvas).Add<Button>();
        button.Object.Add<Image>();
        button.Object.Add<ZButtonCoolDown>();
        var clicks = 0;
        button.Click.Add(() => clicks++);
        _game.Host.Step();
        // Three taps with no time played between them, of which only the first may count.
        for (var i = 0; i < 3; i++)
            _game.Host.Tap(new Vector2(960, 540));
        Assert.Equal(1, clicks);
        // Switching the button off and on again ends the cooling early, so the next tap counts
        // without any wait.
        button.Object.Active = false;
        button.Object.Active = true;
        _game.Host.Tap(new Vector2(960, 540));
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_menu_button_gets_the_marks_that_were_set_before_it_came()
    {
        const ZMenuButtonManager.MenuButtonId id = ZMenuButtonManager.MenuButtonId.Tent;
        var buttons = ZMenuButtonManager.Instance;
        // No button with this id exists yet. The manager has to remember both marks and hand them
        // over when one appears.
        buttons.SetVisible(id, true);
        buttons.SetNotify(id, true);
        var group = Box(_canvas).Add<ZNotifyParentButton>();
        group.goRedmark = Box(_canvas);
        group.goRedmark.Active = false;
        var old = Make();
        // Takes over the id from the button made just before it.
        var button = Make();
        Assert.True(button.Object.Active && button.goRedmark!.Active);
        // A mark handed over late lights the button but not its group. The group lights up only
        // when a mark is set while the button is there.
        Assert.False(group.goRedmark.Active);
        // The old one, going late, takes no mark from the new one.
        old.Object.DestroyNow();
        buttons.SetNotify(id, false);
        Assert.False(button.goRedmark.Active);
        buttons.SetNotify(id, true);
        Assert.True(group.goRedmark.Active);
        // Opening the group clears the group's own mark and leaves the one on the button inside.
        group.OnButtonClick();
        Assert.Equal((false, true), (group.goRedmark.Active, button.goRedmark.Active));
        buttons.SetVisible(id, false);
        Assert.False(button.Object.Active);

        ZNotifyButton Make()
        {
            var holder = Box(_canvas);
            // Kept inactive until id, mark and group are set, so that the button first comes to
            // life with all of them in place.
            holder.Active = false;
            var made = holder.Add<ZNotifyButton>();
            (made.id, made.goRedmark, made.parentButton) = (id, Box(holder), group);
            holder.Active = true;
            return made;
        }
    }
}
