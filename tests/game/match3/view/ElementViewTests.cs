/*
 * Shows one board with the kinds and states listed in AllKinds and tries what their views go
 * through: clips, effects, release and use again. After playing clips or reusing views, tests let
 * time pass and have BoardViews.AssertAtRest compare the board with its map; one compares drawn
 * pictures instead. Views come from ZEraseElementPool and return to it, so several tests check
 * that nothing begun in one use is felt in the next. The clips themselves are started by name and
 * priority through PlayAnimation.
 */
namespace Orvane.Game.Tests;

public sealed class ElementViewTests : IDisposable
{
    // Every kind that a level can show, and the states that have a look of their own.
    private const string AllKinds = """
        gadfly4 gadfly4 iceberg iceberg bubblemachine bubblemachine a b c d e
        gadfly4 gadfly4 iceberg iceberg bubblemachine bubblemachine f a b c d
        a b c d e f - | * @ +
        A B C D E F coin balloon ball matchbomb diamond:ice1
        d:ice1 e:ice2 f:jelly1 a:jelly2 b:jelly3 c:cirrus1 d:cirrus2 e:cirrus3 f:bubble a:honey honeyjar
        a:wood1 b:wood2 c:wood3 d:wood4 tire tire2 hanoi1 hanoi2 hanoi3 stone1 stone2
        bulb1 bulb2 giftbox1 giftbox2 giftbox3 statue1 statue2 statue3 jambag1 jambag2 jambag3
        shell1 shell2 shell3 jewelrybox1 jewelrybox2 spreadsandjar1 spreadsandjar2 a:sand1 b:sand2 c:sand3 d:spreadsand
        collection1 collection2 collection3 collection1gen1 collection2gen2 breadmachine gadfly1 b:flap(True) c:flap(False) f:jam e:ropehead1
        dish(4) dish(1) rainbowcake(127) rainbowcake(33) mousehole(1) mousehole a:colorbox1(3) b:colorbox3(6) f:jam a:jam e:ropebody
        """;

    /// <summary>
    /// The rope must lie on the cells of ropehead1 and ropebody, the last ones in the two lowest
    /// rows of the text.
    /// </summary>
    private readonly ShownBoard _shown = new(AllKinds, page =>
        page.ropeList.Add(new() { ropeIndex = 0, color = 5, ropeCells = [new(10, 1), new(10, 0)] }));

    public void Dispose() => _shown.Dispose();

    /// <summary>
    /// Searches the board at each reading, so it gives the views of that moment, even after a
    /// refill.
    /// </summary>
    private IEnumerable<ZEraseElementView> Views => _shown.Board.currentMapGrid.elementRoot.Object.Below<ZEraseElementView>();

    [Fact]
    public void Every_kind_has_its_view_and_the_clips_effects_and_sounds_of_its_settings()
    {
        _shown.Game.Host.Play(0.6f);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);

        var warnings = new List<string>();
        // Listens only from here on, so messages from building the board do not count.
        Log.Written += Note;
        var settings = Assets.Load<Template>("Match3/Prefabs/ElementConfig")!.Get<ZElementConfig>()!.elementConfigs;
        Assert.NotEmpty(settings);
        foreach (var item in settings)
        {
            // Enum.Parse throws for a name that the enum lacks, and Same compares references, not
            // just the text.
            Assert.Same(item.eleName, ZEraseConfig.elementConfig.GetConfig(Enum.Parse<ZElementName>(item.eleName)).eleName);
            foreach (var clip in (string[])[item.tap_anim, item.erase_anim])
            {
                // An empty name means that the kind has no such clip; effects and sounds below
                // follow the same rule.
                if (clip.Length == 0)
                    continue;
                // Only kinds that stand on the board have views to try, so a new kind needs a
                // place in AllKinds to have its clips checked.
                foreach (var view in Views.Where(v => v.Object.Name == item.eleName))
                    Assert.True(view.PlayAnimation(clip, 0) > 0, $"{item.eleName} has no clip \"{clip}\"");
                _shown.Game.Host.Step();
            }
            foreach (var fx in (string[])[item.tap_fx, item.erase_fx])
                Assert.True(fx.Length == 0 || Assets.Load<Template>(ZEraseElementPool.FX_PATH + fx) is not null, $"{item.eleName} has no effect \"{fx}\"");
            Assert.True(item.erase_sound.Length == 0 || Assets.Load<AudioClip>("Audios/en/" + item.erase_sound) is not null, $"{item.eleName} has no sound \"{item.erase_sound}\"");
        }
        Log.Written -= Note;
        Assert.Empty(warnings);

        void Note(string text, string stack, LogKind kind)
        {
            if (kind != LogKind.Info)
                warnings.Add(text);
        }
    }

    [Fact]
    public void A_piece_that_stays_is_at_rest_when_its_clip_is_over()
    {
        // Two rounds: first the clips of a tap, then those of an erasure that the piece survives.
        // Survived gives an empty name for the rest, and they are passed over.
        foreach (var clipOf in (Func<ZElementCfgItem, int, string>[])[(item, _) => item.tap_anim, Survived])
        {
            foreach (var view in Views)
            {
                if (clipOf(ZEraseConfig.elementConfig.GetConfig(view.element.name), view.element.level) is { Length: > 0 } clip)
                    view.PlayAnimation(clip, 0);
            }
            _shown.Game.Host.Play(1);
            BoardViews.AssertAtRest(_shown.Map, _shown.Board);
        }

        // What lies under a cover, and what comes after a level is lost, plays the clip of the erasure and stays.
        static string Survived(ZElementCfgItem item, int level) => item.anim_pass || level > 1 ? item.erase_anim : "";
    }

    /// <summary>Tapped right after it was hit: nothing of the broken-off clip stays on the piece.</summary>
    [Fact]
    public void A_clip_that_breaks_off_another_leaves_nothing_of_it()
    {
        foreach (var view in Views)
        {
            var config = ZEraseConfig.elementConfig.GetConfig(view.element.name);
            if (config.tap_anim.Length == 0)
                continue;
            // The strawberry tree is given a clip by name here, in place of the one in its
            // settings.
            view.PlayAnimation(view is ZEraseStrawberryTreeView ? "StrawberryTree_ani" : config.erase_anim, 0);
        }
        // Short enough that the clips are broken off midway by the taps below.
        _shown.Game.Host.Play(0.15f);
        foreach (var view in Views)
            view.PlayAnimation(ZEraseConfig.elementConfig.GetConfig(view.element.name).tap_anim, 0);
        _shown.Game.Host.Play(1);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);
    }

    [Fact]
    public void A_view_that_is_used_again_looks_like_a_new_one()
    {
        var fresh = Picture();
        // What effects may leave behind: pale, turned, lifted, in the middle of a clip.
        foreach (var view in Views)
        {
            // The dish has its own clip for going away; the others share one.
            view.PlayAnimation(view.element.name == ZElementName.DISH ? "Nest_Disappear" : "pop_out", 0);
            view.DoAlpha(1, 0.2f, 0.3f);
            view.ChangeRenderOrder(ZEraseDefine.ORDER_LAYER_EFFECT, 7, false);
            view.root.LocalAngle = 40;
            view.anchor.LocalScale = new(0.3f);
            view.Node.LocalScale = new(1.2f);
            foreach (var sprite in view.Object.Below<SpriteView>())
                sprite.Color = sprite.Color with { A = 0.5f };
            if (view.element.group == ZElementGroup.NORMAL)
                view.ShowOutLine();
        }
        _shown.Game.Host.Play(0.15f);
        // Fills the board from the same map again, so the picture must equal the first one byte
        // for byte.
        _shown.Board.ReFillElements(_shown.Map);
        _shown.Game.Host.Step();
        Assert.Equal(fresh, Picture());
    }

    // Idle motions begin anew with each use; sparks never look the same twice.
    private byte[] Picture()
    {
        // Holes are put in step and sparks switched off, since both would make two pictures of the
        // same board differ.
        foreach (var hole in Views.OfType<ZEraseMouseHoleView>())
            hole.SyncState(true);
        foreach (var particles in _shown.Board.Object.Below<ParticleView>(inactive: true))
            particles.Enabled = false;
        _shown.Game.Host.Play(1);
        using var picture = _shown.Game.Host.Draw(1280, 720);
        return picture.ToPng();
    }

    [Fact]
    public void Nothing_started_for_one_use_reaches_the_next()
    {
        var piece = _shown.Piece(0, 7);
        var view = piece.elementView!;
        // Stands for the present use of the view only, and is over as soon as the view is
        // released.
        var use = view.use;
        var calls = 0;
        view.PlayAnimation("piece_squash", 0, () => calls++);
        view.Delay(0.1f, () => calls++);
        view.DoAlpha(1, 0, 0.5f);
        view.DoBounce(0, 10);
        view.body!.AddForce(new(0, 400), 0.1f);
        Assert.False(use.IsOver);

        view.Release(true);
        // Without its old view the piece has to be given one by the pool.
        piece.view = null;
        Assert.True(use.IsOver);
        // It must be the very same view, or the checks below would say nothing about use again.
        Assert.Same(view, _shown.Board.CreateElement(piece));
        // Longer than the delay, the fade and the push started above, so whatever survived the
        // release would show by now.
        _shown.Game.Host.Play(1);
        Assert.Equal(0, calls);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);
    }

    [Fact]
    public void What_is_given_back_twice_or_after_the_end_serves_nobody_twice()
    {
        var pool = ZEraseElementPool.Instance;
        var root = _shown.Board.currentMapGrid.effectRoot;
        var fx = pool.GetFx("fx_cell_flash", root);
        var use = fx.Get<ZPooledFx>()!.useNumber;
        pool.PutFx("fx_cell_flash", fx);
        // Giving back twice must not put the effect into the pool twice, or the next two requests
        // would share one object.
        pool.PutFx("fx_cell_flash", fx);
        var (first, second) = (pool.GetFx("fx_cell_flash", root), pool.GetFx("fx_cell_flash", root));
        Assert.Same(fx, first);
        Assert.NotSame(first, second);
        // The number changes with each use, which tells a later user from an earlier one.
        Assert.NotEqual(use, fx.Get<ZPooledFx>()!.useNumber);

        var view = _shown.Piece(0, 7).elementView!;
        view.Release(true);
        // Release has already given the view back, so this is the second time for it too.
        pool.Put(view, "Plain");
        Assert.Same(view, pool.Get("Plain", root));
        Assert.NotSame(view, pool.Get("Plain", root));

        pool.PutFx("fx_cell_flash", first);
        pool.Clear();
        _shown.Game.Host.Step();
        // The pool was cleared with this effect in it, and giving it back once more must not make
        // the pool hand out a removed object.
        pool.PutFx("fx_cell_flash", first);
        Assert.False(pool.GetFx("fx_cell_flash", root).Removed);
    }

    [Fact]
    public void A_clip_gives_way_only_to_one_of_at_least_its_priority()
    {
        var view = _shown.Piece(0, 7).elementView!;
        var done = 0;
        Assert.True(view.PlayAnimation("piece_squash", 2) > 0);
        _shown.Game.Host.Step();
        // Priority 1 is below the 2 of the running clip: the clip is refused with length 0, but
        // its callback runs at once, so nobody waits in vain.
        Assert.Equal(0, view.PlayAnimation("Normal_rock", 1, () => done++));
        Assert.Equal(1, done);
        // An equal priority is enough to take over.
        Assert.True(view.PlayAnimation("Normal_rock", 2, () => done++) > 0);
        // A clip that does not exist also gives 0 and calls back at once, whatever its priority.
        Assert.Equal(0, view.PlayAnimation("no such clip", 3, () => done++));
        Assert.Equal(2, done);
        _shown.Game.Host.Play(0.5f);
        // The third call is the end of Normal_rock, which the unknown clip did not break off.
        Assert.Equal(3, done);
    }
}
