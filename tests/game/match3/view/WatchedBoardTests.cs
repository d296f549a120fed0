/*
 * Checks what a running board tells its surroundings, using a proxy for IEraseEffects that writes
 * down the names of the calls. In the first test the listeners on the event bus write into the
 * same list, so the order between effects and events can be compared. The others check that a
 * bot's trial moves cause no calls, and that the chain of matches stands still while pieces have
 * falls left to play.
 */
using System.Reflection;
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>What the rules ask to be shown, and what the rest of the game hears of a board that is on the screen.</summary>
public class WatchedBoardTests
{
    /// <summary>Notes every call and shows nothing.</summary>
    public class Notes : DispatchProxy
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// Questions that are answered with a bool get false and aren't noted, so the lists hold
        /// only the other calls.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            if (method!.ReturnType == typeof(bool))
                return false;
            Calls.Add(method.Name);
            foreach (var parameter in method.GetParameters())
            {
                // An out parameter has a by-reference type, so its element type is the real one.
                // Value types get their default; references stay null.
                if (parameter.IsOut && parameter.ParameterType.GetElementType() is { IsValueType: true } type)
                    args![parameter.Position] = Activator.CreateInstance(type);
            }
            return null;
        }
    }

    [Fact]
    public void The_screen_is_told_each_step_and_the_bus_its_end()
    {
        using var run = GameRun.Empty();
        var effects = DispatchProxy.Create<IEraseEffects, Notes>();
        var calls = ((Notes)effects).Calls;
        var bus = ZGameEventComponent.Create(new SceneObject("listener"));
        // Listening begins before the game starts, or the first wait for input would be missed.
        bus.Listen<EraseSwapFinish>(_ => calls.Add("-- swap finished"));
        bus.Listen<GameMatchAnimDone>(_ => calls.Add("-- match done"));
        bus.Listen<GameMatchWaitForInput>(_ => calls.Add("-- waits"));
        var game = BoardGame.Start("""
            a [b] a c
            c (a) d *
            """, effects: effects, player: new SceneObject("board").Add<ZAnimationPlayer>());
        Assert.Equal(["-- waits"], calls);

        calls.Clear();
        game.Move();
        // The swap puts a third a into the top row: two calls for the swap, then one erase for
        // each of the three pieces. What follows depends on the refill, so only the end is
        // checked.
        Assert.Equal(["Swap", "Swap", "-- swap finished", "NormalErase", "NormalErase", "NormalErase"], calls[..6]);
        Assert.Equal("-- waits", calls[^1]);

        calls.Clear();
        game.Swap(0, 0, 1, 0);
        // This swap makes no match, so the pieces go there and back, and the list ends without a
        // match or a new wait.
        Assert.Equal(["Swap", "Swap", "SwapEffect", "Swap", "Swap", "-- swap finished"], calls);
    }

    [Fact]
    public void Of_the_moves_that_a_bot_tries_out_nothing_is_shown()
    {
        var effects = DispatchProxy.Create<IEraseEffects, Notes>();
        var calls = ((Notes)effects).Calls;
        var game = BoardGame.Start("""
            a [b] a c
            c (a) d *
            + @   b -
            """, effects: effects);
        var bot = new ZBotAI(successMode: false);
        bot.Init(game.Flow);
        Assert.NotNull(bot.GetMove());
        Assert.Empty(calls);
        // A real move is noted, which shows that the empty list before it wasn't due to effects
        // that were never connected.
        game.Move();
        Assert.NotEmpty(calls);
    }

    [Fact]
    public void The_chain_waits_until_the_views_have_fallen()
    {
        var game = BoardGame.Start("""
            ball ball ball *
            a    b    a    c
            c    a    d    b
            """, falls: true, drops: "ball", effects: DispatchProxy.Create<IEraseEffects, Notes>());
        Assert.True(game.Flow.Swap(new(1, 1), new(1, 0)));
        // The swap completes a row of three a, and the balls above have to fall. Nobody plays
        // those falls here, so the board must still be busy after any number of these ticks.
        for (var tick = 0; tick < 1000; tick++)
            game.Flow.timeline.Tick();
        Assert.False(game.Flow.isWaitingForInput);

        // Stands in for the views that have landed. The map is already full by now; only the
        // queued falls held it up.
        foreach (var cell in game.Map.cells)
            cell!.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)!.dropInfo.Clear();
        game.Settle().Shows("""
            ball ball ball *
            ball ball ball c
            c    b    d    b
            """);
    }
}
