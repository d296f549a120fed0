/*
 * Measures the rules of the game without a window, in three ways: moves a second of one endless
 * game, the time to judge many levels on all cores, and faults in random games. The tables are
 * loaded first, as all three play with them. SpeedGame drives the first: it lets the board settle,
 * asks the bot for a move and plays it, with the watch stopped while the bot thinks.
 */
using System.Diagnostics;
using Orvane.Game.Tests;
using ZMatch3Editor;

namespace Orvane.Benchmarks;

/// <summary>How fast and how reliably boards are played without a screen.</summary>
internal static class RulesBench
{
    private const int Games = 10_000;
    private const int WarmUpMoves = 3_000;
    private const int Moves = 20_000;

    public static IEnumerable<Row> Measure()
    {
        GameTables.Load();
        yield return Speed();
        yield return Judging();
        yield return Reliability();
    }

    private static Row Speed()
    {
        ZEraseRandom.Seed(1);
        var game = new SpeedGame(EndlessLevel.Make(1, 1, 1, 1, 1, 1));
        // The same game plays on afterwards. Play sets its own watch and tick count back, but not
        // ZRuleClock, hence the Reset below.
        game.Play(WarmUpMoves);
        ZRuleClock.Reset();
        var seconds = game.Play(Moves);
        var perSecond = Moves / seconds;
        Console.WriteLine($"  share of the time: {ZRuleClock.Report(seconds)}; {game.ticksPlayed / Moves} ticks a move");
        return new("bot moves on 9 x 9 cells", perSecond, 5000, "/s", AtLeast: true);
    }

    /// <summary>What somebody waits for who judges all levels anew.</summary>
    private static Row Judging()
    {
        const int Levels = 67, EachLevel = 100;
        var files = new LevelFiles(ContentFolder.Find());
        // Read before the watch starts, so loading the levels is not timed.
        var pages = files.Choose([$"1-{Levels}"]).ConvertAll(level => (level.Number, Page: files.Read(level.Name)));
        var watch = Stopwatch.StartNew();
        // A game's number holds both level and try: game 250 is try 50 on the page with index 250
        // / 100 = 2. There must be a page for each of the 67 levels, or the index runs over.
        using var batch = new BotBatch<JudgedResult>(Levels * EachLevel, BotThreads.All, files.Timing, (game, cancel) =>
            JudgedGame.Play(pages[game / EachLevel].Page, pages[game / EachLevel].Number, isCareless: false, seed: 1, number: game % EachLevel, cancel));
        batch.Wait();
        return new($"{Levels * EachLevel} games of the careful bot, all cores", watch.Elapsed.TotalSeconds, 7, "s");
    }

    private static Row Reliability()
    {
        var faults = 0;
        var moves = 0;
        for (var seed = 0; seed < Games; seed++)
        {
            // Null means a game without fault. Seeds run from 0 to 9,999, so each run tries the
            // same seeds, and with 0 promised a single fault breaks it.
            if (RandomGame.Play(seed, out var game) is { } fault)
            {
                faults++;
                Console.WriteLine("  " + fault);
            }
            moves += game.moves;
            if ((seed + 1) % 2000 == 0)
                Console.WriteLine($"  {seed + 1} games, {moves} moves");
        }
        return new($"faults in {Games} random games", faults, 0, "");
    }

    /// <summary>The bot plays on and on; only the rules are timed, not its thinking.</summary>
    private sealed class SpeedGame : ZHeadlessGame
    {
        private readonly ZBotAI _ai = new(false);
        private readonly Stopwatch _rules = new();
        private bool _isStarted;

        public SpeedGame(ZEraseMapData page) : base(page, null, null) { }

        public int ticksPlayed { get; private set; }

        /// <summary>The seconds that the rules took.</summary>
        public double Play(int moves)
        {
            // Only the first call begins the game; later ones go on with the board as it was left.
            if (!_isStarted)
            {
                Begin();
                _ai.Init(_eraseFlow);
                _isStarted = true;
            }
            _rules.Reset();
            ticksPlayed = 0;
            for (var move = 0; move < moves; move++)
            {
                // This settles what the move before has set off. The last move of a call is
                // settled by the next call, so the measured run begins with the end of the warm-up
                // and leaves its own last move open.
                _rules.Start();
                while (!IsReady)
                {
                    _eraseFlow.timeline.Tick();
                    ticksPlayed++;
                }
                // Both clocks stand still while the bot thinks, and go on before its move is
                // played.
                ZRuleClock.IsRunning = false;
                _rules.Stop();
                var next = _ai.GetMove()!;
                _rules.Start();
                ZRuleClock.IsRunning = true;
                if (next.type == ZBotAI.AIMoveType.TAP)
                    _eraseFlow.DoubleTap(next.coFrom);
                else
                    _eraseFlow.Swap(next.coFrom, next.coTo);
                // This tick is timed but not counted in ticksPlayed, which holds only those spent
                // waiting for the board.
                _eraseFlow.timeline.Tick();
                _rules.Stop();
            }
            ZRuleClock.IsRunning = false;
            return _rules.Elapsed.TotalSeconds;
        }
    }
}
