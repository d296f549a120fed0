/*
 * Opens one RewardBubble from its layout and follows it through showing, closing and placing. Play
 * moves time on, and its length decides whether a close is still due or done.
 */
namespace Orvane.Game.Tests;

/// <summary>The bubble that tells what a chest holds.</summary>
public sealed class RewardBubbleTests : IDisposable
{
    private readonly GameRun _game = new("");
    private readonly ZRewardBubble _bubble;

    public RewardBubbleTests()
    {
        _bubble = ZStage.Show("UI/Common/RewardBubble").Get<ZRewardBubble>()!;
        _game.Host.Play(0.5f);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Another_chest_takes_the_bubble_over_and_the_close_that_was_due_is_forgotten()
    {
        Show(2);
        _bubble.Close();
        _game.Host.Play(0.2f);
        // The close is still due after 0.2 seconds; showing for owner 3 must cancel it, or the
        // bubble would be gone half a second later.
        Show(3);
        _game.Host.Play(0.5f);
        Assert.True(_bubble.Object.Active);
        _game.Host.Tap(new Vector2(40, 40));
        _game.Host.Play(0.5f);
        Assert.False(_bubble.Object.Active);
        Show(3);
        Assert.True(_bubble.Object.Active);
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 300, true)]
    [InlineData(-900, 300, true)]
    [InlineData(880, -300, false)]
    public void It_stays_on_the_screen(float x, float y, bool below)
    {
        _bubble.Show(9, new Vector3(x, y, 0), new() { [1] = 1, [2] = 1, [3] = 1, [4] = 1, [11] = 1 });
        _game.Host.Play(0.5f);
        var panel = _bubble.panel;
        // The panel keeps half its width from both edges of a screen from -960 to 960, while the
        // tail stays within 1 of the given x, even at -900.
        Assert.InRange(panel.Position.X, -960 + panel.Size.X / 2, 960 - panel.Size.X / 2);
        Assert.Equal(below, panel.Position.Y < y);
        Assert.Equal(x, _bubble.tail.Position.X, 1f);
    }

    private void Show(int owner) => _bubble.Show(owner, Vector3.Zero, new() { [1] = 100 });
}
