/*
 * Shows what happens to board obstacles such as icebergs, mouse holes, bubble machines, jars,
 * clams, ropes and strawberry plants when the rules change them. The public methods take an
 * element whose data the rules have already settled, and show nothing while _isEmptyAnim is set.
 * Some hand back their steps as animations; others start their effects themselves and answer null,
 * so null does not mean that nothing is on show. Steps that run later may find the element's view
 * gone, so the longer ones keep the view's use from the time of the call and ask whether it is
 * over. Sounds, effects, score popups and the release of views go through helpers shared with the
 * rest of the class.
 */
namespace ZMatch3;

// Obstacles with a life of their own.
public sealed partial class ZPredefinedAnim
{
    /// <summary>
    /// FREEZE_TIME is both the life of the ice effect and the time it follows its piece; the two
    /// must stay equal, or the coat would stop following before it is gone.
    /// </summary>
    private const float FRUIT_BURST_SCALE = 1.3f, FREEZE_TIME = 2;

    /// <summary>An iceberg freezes a cell over.</summary>
    public IEraseAnim? Iceberg(ZEraseElement e, ZCoordinate co)
    {
        if (_isEmptyAnim)
            return null;
        if (e.elementView?.Object.Get<ClipPlayer>() is { } iceberg)
            iceberg.Play("Iceberg_Trigger");
        PlayAudio("m_ice_make");
        // The coat belongs to the piece, which may fall before it has closed.
        var piece = _eraseMap?.GetPiece(co);
        FxWithDuration("FX_ice_berg", co, FREEZE_TIME, 0, fx => fx.Node.DoFollow(piece, FREEZE_TIME));
        return null;
    }

    public IEraseAnim? FlapActive(ZEraseElement e, bool active)
    {
        if (!_isEmptyAnim)
            (e.elementView as ZEraseFlapView)?.SetActive(active);
        return null;
    }

    /// <summary>The hole's view follows its element.</summary>
    public IEraseAnim? SyncMouseHoleState(ZEraseElement e, bool force) => OnMouseHole(e, view => view.SyncState(force));

    /// <summary>The gopher moves on.</summary>
    public IEraseAnim? MouseHoleRefresh(ZEraseElement e) => OnMouseHole(e, view => view.Refresh());

    /// <summary>
    /// The action runs when the steps do, not at the call. An element without a mouse hole view
    /// gives null, so there is nothing to play.
    /// </summary>
    private ZTweenAnim? OnMouseHole(ZEraseElement e, Action<ZEraseMouseHoleView> action)
    {
        if (_isEmptyAnim || e.elementView is not ZEraseMouseHoleView view)
            return null;
        // A view that starts something new drops what was still to come.
        var steps = new Sequence();
        steps.Call(() => action(view)).On(view.Node);
        return Anim(steps);
    }

    public IEraseAnim? MouseCollect(ZEraseElement e)
    {
        if (_isEmptyAnim || e.elementView is not ZEraseMouseHoleView view)
            return null;
        // Unlike the two methods above, this acts on the view at once and leaves no steps to the
        // caller.
        view.Collect();
        ShowScoreHUD(e.coordinate, ScoreOf(ZElementName.MOUSE));
        return null;
    }

    /// <summary>The bubble machine is hit; with targets it sends each a bubble.</summary>
    /// <param name="delay">Seconds of each bubble's flight.</param>
    public IEraseAnim? BubbleMachineErase(ZEraseElement e, ZEraseMap map, ZEraseElement?[]? bubbleTargets, out float[]? delay)
    {
        // Set before the first return, so the caller gets its array even when nothing is shown.
        // Its times stay 0 then, as they do for targets that are null.
        delay = bubbleTargets is null ? null : new float[bubbleTargets.Length];
        if (_isEmptyAnim)
            return null;
        if (e.elementView is ZEraseBubbleMachineView view)
        {
            var (level, use) = (e.GetCommonValue(ZEraseElement.CommonIntKey.LEVEL), view.use);
            if (level == 3)
            {
                // At level 3 the new look waits for the end of the clip, and the level is read
                // afresh then, because a further hit may have changed it. At other levels the look
                // changes together with the clip.
                view.PlayAnimation("BubbleMachine_Trigger2", 0, () =>
                {
                    // It may have been hit again meanwhile.
                    if (!use.IsOver)
                        view.ShowLevel(e.GetCommonValue(ZEraseElement.CommonIntKey.LEVEL));
                });
            }
            else
            {
                PlayAudio("m_bubblemaker_water");
                view.PlayAnimation("BubbleMachine_Trigger1", 0);
                view.ShowLevel(level);
            }
        }
        if (bubbleTargets is null)
            return null;
        PlayAudio("m_bubblemaker_bubble");
        var cells = e.GetCoordinates();
        // Bubbles leave from the machine's cells in turn and start over when there are more
        // targets than cells: with 4 cells, target 5 starts from cell 5 % 4 = 1.
        for (var i = 0; i < bubbleTargets.Length; i++)
        {
            if (bubbleTargets[i] is { } target)
                delay![i] = ThrowBubble(e, cells[i % cells.Length], target);
        }
        return null;
    }

    private float ThrowBubble(ZEraseElement machine, ZCoordinate from, ZEraseElement target)
    {
        // Ticks of flight turned into seconds. The effect lives that long, but the flight inside
        // it ends LANDING earlier, so the target is tapped before the bubble disappears.
        var time = ThrowTicks(from, target.coordinate, Timing.Bubble_Fly_Seg) * Timing.SecPerSeg;
        FxWithDuration(FLY, from, time, 0, fx =>
        {
            var copy = fx.Get<ZEraseFlyElement>()!;
            copy.SetElement(Loose(ZElementName.BUBBLE, machine));
            copy.FlyUpWithDuration(time - LANDING, 256, Board);
            PlayAudio("m_drop_jump");
            // A target with a view is chased, since it may move during the flight; without one the
            // bubble heads for the cell that the target has now.
            var flight = target.elementView is not null
                ? fx.Node.DoElementChase(target, time - LANDING)
                : fx.Node.DOLocalMove(target.coordinate.ToMapPosition(), time - LANDING);
            // The cell is read on arrival, so the tap shows where the target is by then.
            flight.OnDone(() => PlayElementTap(target.coordinate));
        });
        return time;
    }

    public IEraseAnim[]? SpreadSandJarErase(ZEraseElement e, List<ZCoordinate>? cos) =>
        _isEmptyAnim ? null : Anims(BreakJar(e, "m3_spread_sand", "FX_guojiang_A"));

    public IEraseAnim[]? HoneyJarErase(ZEraseElement e, List<ZCoordinate>? cos) =>
        _isEmptyAnim ? null : Anims(BreakJar(e, "m3_honey_jar", ZEraseConfig.elementConfig.GetConfig(e.name).erase_fx));

    /// <summary>
    /// The jar's view is released in the callback that receives the effect, so the jar does not
    /// vanish ahead of its burst.
    /// </summary>
    private Sequence BreakJar(ZEraseElement e, string soundName, string fxName) => Steps(() =>
    {
        PlayAudio(soundName);
        FxWithDuration(fxName, e.coordinate, 1.5f, 0, _ => ReleaseElementView(e));
    });

    /// <summary>A hit opens a clam.</summary>
    public IEraseAnim[]? ShellOpen(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        var config = ZEraseConfig.elementConfig.GetConfig(oldElement.name);
        // Two waits in a row: the effect comes after delay, the new view erase_delay later. The
        // sound belongs to the opening and not to the effect, which is where ModifyElementTween
        // has it.
        return Anims(Steps().Wait(delay).Call(() => FxWithDuration(config.erase_fx, newElement.coordinate, 2)).Wait(config.erase_delay).Call(() =>
        {
            (ReplaceView(oldElement, newElement) as ZEraseShellView)?.PlayOpen();
            if (config.erase_anim.Length > 0)
                PlayElementAnim(newElement, config.erase_anim, config.anim_pass);
            PlayAudio(config.erase_sound);
        }));
    }

    /// <summary>A clam that nobody hit closes again.</summary>
    public IEraseAnim[]? ShellClose(ZEraseElement oldElement, ZEraseElement newElement, float delay) => _isEmptyAnim ? null
        : Anims(Steps().Wait(delay).Call(() =>
        {
            (ReplaceView(oldElement, newElement) as ZEraseShellView)?.PlayClose();
            PlayAudio("m3_shell_close");
        }));

    /// <summary>A rope is cut at one of its cells.</summary>
    /// <param name="ropeIndex">The rope; others may run through the cell.</param>
    /// <param name="erase">None does: the cell is free.</param>
    public IEraseAnim? RopeErase(ZEraseRopeElement? e, int ropeIndex, bool erase, float delay)
    {
        if (_isEmptyAnim || e is null)
            return null;
        var view = e.elementView as ZEraseRopeView;
        // Taken now, because the view may be released, and serve another element, before the delay
        // is over.
        var use = view?.use;
        return Anim(Steps().Wait(delay).Call(() =>
        {
            // The rope must leave the cell's data before the redraws below, which are to show what
            // remains after the cut.
            e.ropeCellInfos.Remove(ropeIndex);
            // The cords to the left and down belong to the views there.
            Redraw(e.bottom);
            Redraw(e.left);
            // Only a lock that goes for good scores, and it does so before the check of the view,
            // so the points appear even when the view has already been taken.
            var isLock = erase && e.group == ZElementGroup.ROPE_HEAD;
            if (isLock)
                ShowScoreHUD(e.coordinate, ScoreOf(e.name));
            // The rocket or bomb that a plane brings to a lock has taken its view already.
            if (view is null || use is not { IsOver: false })
                return;
            // DoErase answers how long the cut takes to show. A cell that is now free keeps its
            // view for that time; one with other ropes is redrawn at once and keeps it.
            var time = view.DoErase();
            if (!erase)
            {
                view.UpdateRopeView(e, false);
                return;
            }
            if (isLock)
            {
                PlayAudio("m_wood");
                // Colours 1 to 6 pick effects 0 to 5; anything outside is drawn to the nearest
                // end, so 0 gives effect 0 and 9 gives effect 5.
                FxWithDuration($"Fx_rope_{Math.Clamp(e.ropeColor, 1, 6) - 1}", e.coordinate, time);
            }
            DoTweenDelay(() => ReleaseElementView(e), time);
        }));
    }

    private static void Redraw(ZEraseRopeElement? rope)
    {
        if (rope?.elementView is ZEraseRopeView view)
            view.UpdateRopeView(rope, false);
    }

    public IEraseAnim? GadflyBeHit(ZEraseGadflyElement e)
    {
        if (!_isEmptyAnim)
            (e.elementView as ZEraseGadflyView)?.PlayBeHit(e.hpCount);
        return null;
    }

    /// <summary>A strawberry plant or tree is cleared away.</summary>
    public IEraseAnim? GadflyDeath(ZEraseGadflyElement e)
    {
        if (_isEmptyAnim)
            return null;
        // Of a tree, the middle of its cells.
        var place = (e.elementView as ZEraseGadflyView)?.main.Position ?? Board.Coordinate2WordPos(e.coordinate, e.width, e.height);
        // Place and score are settled before Vanish, whose last step releases the view that the
        // place comes from. A score of 0 shows no popup.
        var score = FruitScore(e.name);
        // The burst is added behind the steps of Vanish, so it follows the shrinking and the
        // release.
        Vanish(e).Call(() => FxWithDuration(e.name == ZElementName.GADFLY_4 ? "fx_gadfly_xc2" : "fx_gadfly_xc", e.coordinate, 2, 0, fx =>
        {
            Put(fx, place);
            ShowScoreHUD(place, score);
        }));
        return null;
    }

    // A plant disappears more quickly than a matched piece, a tree into the middle of its cells.
    private Sequence Vanish(ZEraseElement e)
    {
        const float time = 0.15f;
        var steps = Steps();
        if (e.elementView is { } view)
        {
            // Append puts the shrinking in line and Join lets the slide run beside it, so both
            // take 0.15 seconds together. Without a view only the release remains.
            steps.Append(view.Grow(Vector3.Zero, time).Eased(vanish));
            if (e.width > 1)
                steps.Join(view.Slide(Board.Coordinate2Pos(e.coordinate, e.width, e.height), time).Eased(vanish));
        }
        return steps.Call(() => ReleaseElementView(e));
    }

    // 0 where nobody counts them.
    private int FruitScore(ZElementName name) => HasTarget(ZLvTarget.GADFLY) ? ScoreOf(name) : 0;

    /// <summary>A strawberry is picked; its plant has already lost the hit.</summary>
    public IEraseAnim? EraseStrawberry(ZEraseGadflyElement e)
    {
        if (_isEmptyAnim)
            return null;
        // A tree loses one fruit and may stay; any other plant goes whole with its strawberry.
        if (e.name == ZElementName.GADFLY_4)
        {
            PickFromTree(e);
            return null;
        }
        Vanish(e).Call(() =>
        {
            FxWithDuration("fx_gadfly_xc", e.coordinate, 2, 0, fx => fx.Node.LocalScale = new(FRUIT_BURST_SCALE));
            ShowScoreHUD(e.coordinate, FruitScore(e.name));
            PlayAudio("m3_strawberry");
        });
        return null;
    }

    private void PickFromTree(ZEraseGadflyElement e)
    {
        // The hits left after this one are also the index of the picked fruit: a tree that drops
        // from 4 to 3 loses fruit 3, and fruit 0 is the last.
        var (left, view) = (e.hpCount, e.elementView as ZEraseStrawberryTreeView);
        var use = view?.use;
        // Where the fruit hangs and how large it is are read before the steps take it off the
        // tree. Without a view the burst falls back to the element's cell at scale 1.
        var place = view?.GetFruit(left)?.Position ?? Board.Coordinate2WordPos(e.coordinate);
        var scale = view?.GetScale(left) ?? 1;
        var steps = Steps(() =>
        {
            OnTree(tree => tree.ActiveChild(left));
            FxWithDuration("fx_gadfly_xc", e.coordinate, 2, 0, fx =>
            {
                Put(fx, place);
                fx.Node.LocalScale = new(scale);
            });
            // A fruit from a tree counts as a GADFLY_1, not as the tree's own kind.
            ShowScoreHUD(place, FruitScore(ZElementName.GADFLY_1));
            PlayAudio("m3_strawberry");
        });
        // That was the last fruit, so the tree goes too: its clip starts after 0.1 seconds, its
        // layer changes 0.2 later, and the view is released 2 seconds after that. Idle must come
        // before the release, as OnTree does nothing once the use is over.
        if (left <= 0)
        {
            steps.Wait(0.1f).Call(() =>
            {
                PlayAudio("m3_tree_disappear");
                OnTree(tree => tree.PlayAnimation("Nest_Disappear", 0));
            }).Wait(0.2f).Call(() => OnTree(tree => tree.ChangeTreeLayerToEffect())).Wait(2).Call(() =>
            {
                OnTree(tree => tree.Idle());
                ReleaseElementView(e);
            });
            return;
        }
        steps.Call(() =>
        {
            OnTree(tree =>
            {
                tree.treeAnimation.Enabled = false;
                tree.PlayAnimation("StrawberryTree_ani", 0);
            });
            PlayAudio("m3_tree");
        }).Wait(0.95f).Call(() => OnTree(tree => tree.Idle()));

        // Guards the tree steps: when the view has been released meanwhile they are skipped, while
        // sounds and scores in the same sequence still come.
        void OnTree(Action<ZEraseStrawberryTreeView> action)
        {
            if (view is not null && use is { IsOver: false })
                action(view);
        }
    }
}
