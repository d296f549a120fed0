/*
 * Plays small boards frame by frame and compares what the views and effects show with what the map
 * holds. A test writes its board as text, starts it through PlayedBoard, makes a move or calls an
 * effect directly, and lets time pass with Play or Settle. Effects are found by name among the
 * children of the current grid's effectRoot, and sounds by listening for PlayAudio. The last tests
 * share the rows of AtWork and the helper Begin to interrupt a move halfway, once by skipping the
 * effects and once by destroying the board.
 */
namespace Orvane.Game.Tests;

/// <summary>Boards played with all their effects.</summary>
public class EffectTests
{
    // The longest effects, those of a felled nest among them, are over by then.
    private const float Aftermath = 3.2f;

    /// <summary>Random moves on boards with everything that can stand on one; whatever the frame rate, each piece ends with its one view on its cell.</summary>
    [Theory]
    [InlineData(30, 100)]
    [InlineData(60, 200)]
    [InlineData(144, 300)]
    public void After_each_chain_the_screen_shows_the_board(int frameRate, int seed)
    {
        // The same number feeds the page, the board and the choice of moves, so that a failing
        // game can be repeated.
        for (var game = seed; game < seed + 2; game++)
        {
            using var board = new PlayedBoard(frameRate, () => RandomPages.Make(game), game);
            var random = new Random(game);
            // A game that is decided or offers its bonus takes no more moves.
            for (var move = 0; move < 4 && board.Won is null && !board.IsBonusOffered; move++)
            {
                // Settle does not wait for the last effects, so the check of one move stands here,
                // at the head of the next round.
                board.Play(Aftermath);
                BoardViews.AssertAtRest(board.Map, board.Board);
                Assert.Empty(board.Game.Errors);
                var hints = board.Map.GetAllHintMoves();
                var hint = hints[random.Next(hints.Count)];
                // A hint of one cell without a pattern is a special piece that goes off by a
                // double tap; the others are swaps. Both calls must report that the move was
                // accepted.
                Assert.True(hint.cos.Count == 1 && hint.patternName == PatternName.NONE ? board.Flow.DoubleTap(hint.cos[0]) : board.Flow.Swap(hint.from, hint.to));
                board.Settle();
            }
        }
    }

    [Theory]
    [InlineData("[-] c", 30)]
    [InlineData("[-] c", 60)]
    [InlineData("[-] c", 144)]
    [InlineData("[-] (*)", 30)]
    [InlineData("[-] (*)", 144)]
    public void A_piece_bursts_as_the_rocket_passes(string launch, int frameRate)
    {
        using var board = PlayedBoard.Start($"""
            a b c d e a b c d
            {launch} d e a b c d e
            d e a c b d a b c
            """, frameRate: frameRate);
        // The pieces are remembered before the move, because afterwards their cells may be empty
        // or hold others. Columns 0 and 1 are left out, being the launch itself.
        var row = Enumerable.Range(2, 7).ToDictionary(x => x, x => board.Map.GetElement(new(x, 1), ZElementLayer.OBJECT, ZCellShape.CENTER)!);
        board.Begin();
        // Time goes on one frame at a time, so a burst is noticed in the frame in which it
        // happens.
        for (var time = 0f; row.Count > 0 && time < 2; time += board.FrameTime)
        {
            board.Play(board.FrameTime);
            foreach (var (x, piece) in row.ToArray())
            {
                // A piece that has burst no longer belongs to a cell.
                if (piece.currentCell is not null)
                    continue;
                row.Remove(x);
                // Rockets may fly both ways, and the one furthest to the right is the one that
                // passes these pieces.
                var rocket = board.Board.currentMapGrid.effectRoot.Children.Where(fx => fx.Object.Name == "fx_dj_daodan").Max(fx => fx.LocalPosition.X);
                // Taking off 0.5 turns a position into a column: the middle of column 3 is at 3.5
                // cells. The rocket may be 1.5 columns off, which leaves room for the distance
                // flown in one long frame.
                Assert.InRange(rocket / ZEraseDefine.CELL_SIZE - 0.5f, x - 1.5f, x + 1.5f);
            }
        }
        // The loop also ends after 2 seconds, so pieces that never burst are found here.
        Assert.Empty(row);
    }

    [Theory]
    [InlineData("+", "fx_shizi_baozha")]
    [InlineData("a", "fx_tihuan_baozha")]
    public void A_plane_lands_just_before_its_target_bursts(string sender, string hit)
    {
        using var board = PlayedBoard.Start($"""
            a b c d e a b c d
            b c d e {sender} b c d e
            c d b a c b d a b
            d e c b d c e b c
            """);
        if (sender == "+")
        {
            Assert.True(board.Flow.DoubleTap(new(4, 2)));
        }
        else
        {
            // The energy has to be filled before the item can be triggered.
            board.Runtime.IncreasePower(9999);
            Assert.True(ZStableUtil.TriggerEnergyItem(board.Flow));
        }
        // Holds, for each cell hit, the piece that stood there and the time when the effect was
        // first seen.
        var targets = new Dictionary<ZCoordinate, (ZEraseElement Piece, float Landed)>();
        // Goes on until at least one plane has landed and the pieces at all places hit are gone.
        // The range check inside ends a wait that would last beyond 4 seconds.
        for (var time = 0f; targets.Count == 0 || targets.Values.Any(target => target.Piece.currentCell is not null); time += board.FrameTime)
        {
            Assert.InRange(time, 0, 4);
            board.Play(board.FrameTime);
            foreach (var fx in board.Board.currentMapGrid.effectRoot.Children.Where(fx => fx.Object.Name == hit))
            {
                var cell = new ZCoordinate((int)(fx.LocalPosition.X / ZEraseDefine.CELL_SIZE), (int)(fx.LocalPosition.Y / ZEraseDefine.CELL_SIZE));
                // The effect stays for several frames, and TryAdd keeps the piece and time of the
                // first.
                targets.TryAdd(cell, (board.Map.GetElement(cell, ZElementLayer.OBJECT, ZCellShape.CENTER)!, time));
            }
            // The hit must be seen before its piece goes, and the piece must go within 0.15
            // seconds of it.
            Assert.All(targets.Values, target => Assert.True(target.Piece.currentCell is null || time - target.Landed < 0.15f));
        }
    }

    [Fact]
    public void Scores_of_a_cell_follow_each_other()
    {
        using var board = PlayedBoard.Start("""
            a b c d
            b c d a
            b a c d
            """);
        var sparks = () => board.Board.currentMapGrid.effectRoot.Children.Count(fx => fx.Object is { Name: "fx_add_score", Active: true });
        // The score of 0 shows nothing, so this cell has three to show, one after the other. The
        // other cell does not wait for them: 2 are seen at first, then 3, then 4.
        foreach (var score in new[] { 5, 0, 7, 9 })
            board.Effects.ShowScoreHUD(new ZCoordinate(1, 1), score);
        board.Effects.ShowScoreHUD(new ZCoordinate(2, 1), 3);
        board.Play(0.1f);
        Assert.Equal(2, sparks());
        board.Play(0.35f);
        Assert.Equal(3, sparks());
        board.Play(0.35f);
        Assert.Equal(4, sparks());
        board.Play(3);
        Assert.Equal(0, sparks());
    }

    /// <summary>What the plane brings goes off on the lock and takes its view, but not its points.</summary>
    [Theory]
    [InlineData("-")]
    [InlineData("|")]
    [InlineData("*")]
    public void A_lock_opened_by_what_a_plane_brings_shows_its_points(string brought)
    {
        using var board = PlayedBoard.Start($"""
            a b c d e a b c d
            b c d [+] ({brought}) b c d e
            c d b a c b d a b
            d e c b d c e b c
            e a d c a d c e a
            b a:ropehead1 c:ropebody d b a e c b
            """, targets: "ROPE_HEAD 9", setUp: page => page.ropeList.Add(new() { color = 6, ropeCells = [new(1, 0), new(2, 0)] }));
        board.Begin();
        // Waits for the first points of the level, which must come within 6 seconds, and then
        // looks for their effect a moment later.
        for (var time = 0f; board.Runtime.levelScore == 0; time += board.FrameTime)
        {
            Assert.InRange(time, 0, 6);
            board.Play(board.FrameTime);
        }
        board.Play(0.2f);
        Assert.Contains(board.Board.currentMapGrid.effectRoot.Children, fx => fx.Object is { Name: "fx_add_score", Active: true });
    }

    [Theory]
    [InlineData("a", "c", "m3_normal_erase")]
    [InlineData("matchbomb", "c", "m3_normal_erase")]
    [InlineData("a", "c:ropehead2", "m_wood")]
    [InlineData("a", "c:ropehead1", "m_wood")]
    public void A_match_is_heard_and_so_is_the_lock_that_it_opens(string piece, string beside, string sound)
    {
        // The swap brings the marked piece down between its two likes, so the match at columns 0
        // to 2 ends right beside the cell at (3, 1).
        using var board = PlayedBoard.Start($"""
            b c b d e
            c [{piece}] c b d
            {piece} (b) {piece} {beside} e
            d c e d b
            """, setUp: page => page.ropeList.Add(new() { color = 1, ropeCells = [new(3, 1)] }));
        var sounds = new List<string>();
        // Listening begins before the move, so that its first sound is not missed.
        board.Board.input.GetEventComp().Listen<PlayAudio>(e => sounds.Add(e.audioName));
        board.Begin().Play(0.5f);
        Assert.Contains(sound, sounds);
    }

    [Fact]
    public void An_effect_shorter_than_a_long_frame_does_not_stay()
    {
        using var board = PlayedBoard.Start("""
            a b c d
            b c d a
            b a c d
            """);
        foreach (var duration in new[] { 0.05f, 0, -1 })
            board.Effects.FxWithDuration("fx_ts_B", new(1, 1), duration, 0.01f);
        // This one step is longer than the longest of the three durations, so the effects begin
        // and run out within a single frame.
        board.Game.Host.Step(0.1f);
        board.Play(0.5f);
        Assert.Empty(board.Board.currentMapGrid.effectRoot.Children);
    }

    /// <summary>Hints lift pieces over their neighbours and swell them; whatever ends a hint, they are as before.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.79f)]
    [InlineData(2.5f)]
    public void A_hint_leaves_no_trace(float shown)
    {
        using var board = PlayedBoard.Start("""
            a b c [-] a
            b c d (*) b
            c a b e c
            a b [a] c d
            d a (c) a b
            """, drops: "a b c d e");
        // Reads the sprites anew at each call, so the lists before and after can be compared in
        // order.
        var orders = () => board.Board.currentMapGrid.elementRoot.Object.Below<SpriteView>().Select(sprite => sprite.SortingOrder).ToList();
        var before = orders();
        // Three cells make a plain match, the kind that HintNormal shows.
        var hint = board.Map.GetAllHintMoves().First(move => move.cos.Count == 3);
        board.Effects.HintNormal(hint.cos, hint.from, hint.to, false, true);
        board.Play(shown);
        board.Effects.HideHint();
        board.Play(2.2f);
        BoardViews.AssertAtRest(board.Map, board.Board);
        Assert.Equal(before, orders());

        board.Effects.HintSpecial([new(3, 4), new(3, 3)], new(3, 4), new(3, 3));
        board.Play(shown);
        board.Effects.HideHint();
        // A move follows at once, so the pieces are played with while the hint has only just been
        // taken away.
        board.Begin().Settle().Play(2);
        BoardViews.AssertAtRest(board.Map, board.Board);
        Assert.Empty(board.Game.Errors);
    }

    [Fact]
    public void A_rocket_stopped_in_the_first_column_lights_up_nothing_beyond()
    {
        using var board = PlayedBoard.Start("""
            a b c d e
            b c d a b
            b a c d e
            """);
        board.Play(0.5f);
        // The flight aims 30 cells beyond the board, but the last cell to be hit is the one it
        // starts from. Only that cell may flash.
        board.Effects.RocketLineH(new(0, 1), new(-30, 1), new(0, 1), 0, -1)!.Play();
        board.Effects.RocketLineV(new(2, 0), new(2, 0), new(2, -30), 0, -1)!.Play();
        board.Play(0.6f);
        var lit = board.Board.currentMapGrid.effectRoot.Children.Where(fx => fx.Object is { Name: "fx_cell_flash", Active: true }).Select(fx => fx.LocalPosition);
        // Sorted by x, the flash of the horizontal rocket in column 0 comes before that of the
        // vertical one in column 2.
        Assert.Equal([new ZCoordinate(0, 1).ToMapPosition(), new ZCoordinate(2, 0).ToMapPosition()], lit.Select(place => new Vector2(place.X, place.Y)).OrderBy(place => place.X));
    }

    [Fact]
    public void Rockets_fly_along_the_line_that_was_hit_in_a_large_piece()
    {
        using var board = PlayedBoard.Start("""
            a b c d e a
            b c bubblemachine bubblemachine a b
            b a bubblemachine bubblemachine e d
            c d b a c b
            """);
        // The machine covers rows 1 and 2, and the hit is on the upper one. Rockets sent from the
        // middle of the piece would fly half a cell too low.
        Assert.True(board.Flow.LineEraseH(new(3, 2)));
        board.Play(0.4f);
        var rockets = board.Board.currentMapGrid.effectRoot.Children.Where(fx => fx.Object.Name.StartsWith("fx_dj_daodan")).ToList();
        Assert.Equal(3, rockets.Count);
        Assert.All(rockets, rocket => Assert.Equal(new ZCoordinate(3, 2).ToMapPosition().Y, rocket.LocalPosition.Y, 0.1f));
    }

    [Fact]
    public void Numbers_beyond_what_there_is_do_no_harm()
    {
        using var board = PlayedBoard.Start("""
            a b c bubblemachine bubblemachine
            b c d bubblemachine bubblemachine
            b a c d e
            """);
        ZEraseElement At(int x, int y) => board.Map.GetElement(new(x, y), ZElementLayer.OBJECT, ZCellShape.CENTER)!;
        board.Board.animPlayer.AddAnim(board.Effects.MagicErase(At(0, 0), At(0, 0), [new(1, 1)], [5], [5], 20, 9, null));
        var targets = Enumerable.Range(0, 5).Select(x => (ZEraseElement?)At(x, 0)).ToArray();
        board.Effects.BubbleMachineErase(At(3, 1), board.Map, targets, out var delays);
        // The delays lie between 0.7 and 1 second, with 0.01 to spare for rounding.
        Assert.All(delays!, delay => Assert.InRange(delay, 0.69f, 1.01f));

        // A skill's piece whose marker has not come.
        var old = At(2, 2);
        // Leaves the old piece with its view but without a cell, while the bomb has the cell and
        // no view yet. The replacement below has to pass over from one to the other.
        board.Map.RemoveElement(old.coordinate, old.layer, old.shape);
        var bomb = ZEraseElementFactory.Create(ZElementName.BOMB, null, ZCellShape.CENTER);
        board.Map.SetElement(new(2, 2), bomb, true);
        board.Board.animPlayer.AddAnim(board.Effects.PreBoosterSkillReplace(old, bomb, 0));
        board.Play(2);
        // Piece and view must point at each other, and the old piece must have let go of its own.
        Assert.Same(bomb, bomb.elementView!.element);
        Assert.Null(old.elementView);
        Assert.Empty(board.Game.Errors);
    }

    // A special piece, two of them together, or one that sets off what stands beside it.
    private static readonly string[] _atWork =
    [
        "c b [-] a d e c",
        "c b [*] a d e c",
        "c b [@] (a) d e c",
        "c b [-] (*) d e c",
        "c b [+] (+) d e c",
        "c b [@] (*) d e c",
        "[-] giftbox1 collection1gen1 dish(4) rainbowcake(15) breadmachine gadfly1",
        "[-] mousehole(1) statue1 honeyjar spreadsandjar1 A jambag1",
        """
        c bubblemachine bubblemachine d iceberg iceberg b
        [-] bubblemachine bubblemachine b iceberg iceberg a
        """,
    ];

    /// <summary>
    /// Makes each text above a case of its own for the theories that name AtWork.
    /// </summary>
    public static TheoryData<string> AtWork => [.. _atWork];

    /// <summary>
    /// Sets the rows into a page seven cells wide and makes the marked move. The entry of two lines
    /// makes the page one row taller. Targets of 99 are far above what the page holds, so the level
    /// is not won while its effects are being watched.
    /// </summary>
    private static PlayedBoard Begin(string rows)
    {
        var board = PlayedBoard.Start($"""
            a b c d e a b
            b c d e a c c
            d a:ice2 e c b d:jelly1 a
            {rows}
            e d c b a e d
            a c e d b c a
            """, drops: "a b c d e", targets: "PLANT 99, TOWEL 99, BREAD 99, GADFLY 99, MOUSE 99, STATUE 99, JAM 99, COLLECTION 99",
            setUp: page => page.magicBoxCreator = new() { elements = [new() { k = nameof(ZElementName.BOMB), v = 1 }] });
        // Places without a cell are null in this list.
        foreach (var cell in board.Map.cells)
        {
            // The next hit makes it blow its bubbles.
            if (cell?.Get(ZElementLayer.OBJECT, ZCellShape.CENTER) is { name: ZElementName.BUBBLE_MACHINE } machine)
                machine.SetCommonValue(ZEraseElement.CommonIntKey.LEVEL, 1);
        }
        return board.Begin();
    }

    [Theory, MemberData(nameof(AtWork))]
    public void Skipped_in_the_middle_effects_end_at_once_and_in_silence(string rows)
    {
        // Both moments need a board of their own, because the first one is changed by being
        // interrupted.
        foreach (var moment in new[] { 0.4f, 1.5f })
        {
            using var board = Begin(rows);
            board.Play(moment);
            // Setting this clears the running effects at once: the checks below follow without a
            // frame between.
            board.Effects.isEmptyAnim = true;
            var grid = board.Board.currentMapGrid;
            Assert.Empty(grid.effectRoot.Children);
            // Hidden views are looked at too. A view whose piece has another one, or none, would
            // be a leftover of a broken-off effect.
            Assert.All(grid.elementRoot.Object.Below<ZEraseElementView>(inactive: true), view => Assert.Same(view, view.element.elementView));

            var sounds = new List<string>();
            // Listening starts only after the skip, so sounds made before it do not count.
            board.Board.input.GetEventComp().Listen<PlayAudio>(e => sounds.Add(e.audioName));
            board.Settle().Play(1.5f);
            // Pieces that were falling may still land.
            Assert.DoesNotContain(sounds, sound => sound != "m3_drop");
            Assert.Empty(grid.effectRoot.Children);
            Assert.Empty(board.Game.Errors);
        }
    }

    [Theory, MemberData(nameof(AtWork))]
    public void A_level_left_in_the_middle_leaves_nothing_behind(string rows)
    {
        foreach (var moment in new[] { 0.4f, 1.5f })
        {
            using var board = Begin(rows);
            board.Play(moment);
            // The pieces in play go with the board, but those waiting in the pool do not, so the
            // pool is cleared as well.
            board.Board.Object.DestroyNow();
            ZEraseElementPool.Instance.Clear();
            // A short while for the removal to take effect before anything is counted.
            board.Play(0.1f);
            var sounds = 0;
            // The board's own event component went with the board, so a new object does the
            // listening.
            ZGameEventComponent.Create(new SceneObject("listener")).Listen<PlayAudio>(_ => sounds++);
            board.Play(2);
            Assert.Equal(0, sounds);
            Assert.Empty(ZEraseElementPool.Instance.Node.Children);
            Assert.Empty(board.Game.Errors);
        }
    }
}
