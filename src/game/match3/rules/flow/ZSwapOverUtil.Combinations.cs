/*
 * Fills a move's response for a swap of two special pieces; nothing here touches the board, the
 * response only collects erasures, messages, animations, blocks and score. The handlers share one
 * signature: `patterns` is added to the response next to the combination's own messages, and every
 * effect is centred on the cell of `from`. Colour combinations go through TurnColor, a square with
 * a line or bomb through SquareCombo, and planes through SendPlane, whose delay also times what
 * happens at the landing. Area lists are worked out first, because jam, animations and the choice
 * of plane targets are derived from them.
 */
namespace ZMatch3;

// Two special pieces combined.
public static partial class ZSwapOverUtil
{
    /// <summary>
    /// Hits the row and the column through `from`; with the LineLine skill a normal bomb blast is
    /// added at the same centre.
    /// </summary>
    private static void LineCross(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        var hasJam = ZPatternHelper.HasJamsInElements(map, from, to);
        resp.SwapIrreversible().SpecialSwap().Pattern(patterns).Erase(to).Erase(from);
        resp.Pattern(ZPatternHelper.EraseH(map, from.coordinate, out var left, out var right, hasJam, ignoreCenter: false, isBooster: false));
        // The row above already includes the centre, so the column leaves it out. With `from` at
        // (4,4), only the row message covers (4,4); otherwise that cell would be hit by both
        // lines.
        resp.Pattern(ZPatternHelper.EraseV(map, from.coordinate, out var up, out var down, hasJam, ignoreCenter: true, isBooster: false));

        // Stays null without the skill, which is also how the animation step below knows that
        // there is no blast to show.
        List<ZCoordinate>? blast = null;
        if (IsSkillUnlock(bundle, SkillType.LineLine))
        {
            blast = ZMapPickUtil.Bomb(bundle, from.coordinate, isBombImprove: false, ignoreCenter: false);
            resp.Pattern(ZPatternHelper.EraseBomb(map, from.coordinate, blast, hasJam));
        }
        resp.Animate(bundle.predefinedAnim.LineCross(from, to, left, right, up, down));
        if (blast is not null)
            resp.Animate(bundle.predefinedAnim.BombErase(from, blast, false));
        resp.AddScore("stripeStripe");
    }

    /// <summary>
    /// The cells reported by EraseThreeLine are needed for the edges of the animation, so that call
    /// comes first. No jam flag is worked out here: the jam message is built from the map and the
    /// centre alone.
    /// </summary>
    private static void LineBomb(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        resp.SwapIrreversible().SpecialSwap().Pattern(patterns).Erase(to).Erase(from);
        resp.Pattern(ZPatternHelper.EraseThreeLine(map, from.coordinate, out var cells));
        resp.Pattern(ZPatternHelper.CreateJamThreeLine(map, from.coordinate));
        resp.Animate(bundle.predefinedAnim.ThreeLineErase(from, to, ZMapPickUtil.GetThreeLineEdges(map, cells, from.coordinate)));
        resp.AddScore("stripeBomb");
    }

    /// <summary>
    /// TurnColor doesn't set whether the swap is reversible, so each colour handler has to do it
    /// before the call. A line is reversible here; a bomb and a square are not.
    /// </summary>
    private static void LineColor(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.SwapReversible();
        TurnColor(ZEraseDefine.MSG_MAGIC_TURN_LINE, "stripeMagic", from, to, patterns, bundle, resp);
    }

    private static void BombColor(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.SwapIrreversible();
        TurnColor(ZEraseDefine.MSG_MAGIC_TURN_BOMB, "bombMagic", from, to, patterns, bundle, resp);
    }

    private static void SquareColor(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.SwapIrreversible();
        TurnColor(ZEraseDefine.MSG_MAGIC_TURN_SQUARE, "squareMagic", from, to, patterns, bundle, resp);
    }

    /// <summary>Every piece of a colour turns into the partner's kind and goes off.</summary>
    private static void TurnColor(string turnMsg, string score, ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns,
        ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        var effects = bundle.predefinedAnim;
        (var magic, var other) = MagicAndOther(from, to);
        // `magic` and `other` tell the roles, `from` and `to` the direction of the swap. If `to`
        // is the magic piece, it is still handled as `magic`, while the rays start at `from`. Only
        // `other` gets a normal erase animation, as MagicErase below shows the magic piece.
        resp.SpecialSwap().Pattern(patterns).Erase(magic).Erase(other).Animate(effects.NormalErase(other, 0, false, 1));
        resp.Pattern(ZPatternHelper.MagicTurnSpecial(turnMsg, map, from, other, ZPatternHelper.HasJamsInElements(map, from, to),
            out var targets, out var delays, out var flyTimes, out var rayFinishTime, out var triggerFinishTime, out var color));
        // No wave of their own hits the ground below the two.
        var ground = ZPatternHelper.CreateEraseMsg(ZEraseDefine.MSG_SAME_COLOR_ERASE, [magic.coordinate, other.coordinate], rayFinishTime, 0);
        // A fresh id gives this hit a group of its own, apart from the messages of the turning
        // pieces.
        ground.group_id = ZPatternHelper.GetUniqueId();
        resp.Pattern(ground);
        // The ground is hit when the rays finish, but both cells stay blocked until the turned
        // pieces have been triggered.
        resp.Animate(effects.MagicErase(from, magic, targets, delays, flyTimes, rayFinishTime, color, turnMsg))
            .BlockCell(magic.coordinate, (int)triggerFinishTime)
            .BlockCell(other.coordinate, (int)triggerFinishTime)
            .AddScore(score);
    }

    private static void SuperBomb(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        // Read once and used for both the area and the animation, so that what is shown matches
        // what is hit.
        var improved = ZMsgUtil.IsBombImproved(bundle);
        var area = ZMapPickUtil.SuperBomb(bundle, from.coordinate, improved);
        resp.SwapReversible().SpecialSwap().Pattern(patterns).Erase(from).Erase(to)
            .Animate(bundle.predefinedAnim.SuperBombErase(from, to, area, improved));
        resp.Pattern(ZPatternHelper.EraseSuperBomb(map, from.coordinate, area, ZPatternHelper.HasJamsInElements(map, from, to)));
        resp.AddScore("bombBomb");
    }

    /// <summary>
    /// One area serves both the erase and the jam message, so jam can't be laid over a different
    /// set of cells than the one hit.
    /// </summary>
    private static void FullScreen(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        var area = ZMapPickUtil.FullScreen(map);
        resp.SwapReversible().SpecialSwap().Pattern(patterns).Erase(from).Erase(to).Animate(bundle.predefinedAnim.FullScreenErase(from, to));
        resp.Pattern(ZPatternHelper.EraseFullScreen(area, from.coordinate));
        resp.Pattern(ZPatternHelper.CreateJamFullScreen(area, from.coordinate, ZPatternHelper.HasJamsInElements(map, from, to)));
        resp.AddScore("magicMagic");
    }

    private static void SquareLineH(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        SquareLine(ZEraseDefine.MSG_SQUARE_LINE_H, from, to, patterns, bundle, resp);

    private static void SquareLineV(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        SquareLine(ZEraseDefine.MSG_SQUARE_LINE_V, from, to, patterns, bundle, resp);

    private static void SquareLine(string msg, ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // The answer about the skill is dropped, since the score is the same with and without it.
        SquareCombo(msg, SkillType.LineSquare, from, to, patterns, bundle, resp);
        resp.AddScore("squareStripe");
    }

    private static void SquareBomb(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (SquareCombo(ZEraseDefine.MSG_SQUARE_BOMB, SkillType.BombSquare, from, to, patterns, bundle, resp))
            resp.AddScore("squareStripe");
        resp.AddScore("squareBomb");
    }

    /// <summary>
    /// A square and a line or bomb: the first plane carries the partner's effect, the extra ones only themselves. With the
    /// skill the partner also goes off where it stands; answers whether the play has it.
    /// </summary>
    private static bool SquareCombo(string msg, SkillType skill, ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns,
        ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // The number of leading planes that carry the partner's effect. With a rocket count of 2,
        // three targets are asked for: index 0 gets `msg`, 1 and 2 get a single-cell hit.
        const int carriers = 1;
        var map = bundle.eraseMap;
        var config = ZEraseConfig.segConfig;
        var effects = bundle.predefinedAnim;
        var hasSkill = IsSkillUnlock(bundle, skill);
        var hasJam = ZPatternHelper.HasJamsInElements(map, from, to);
        (var square, var other) = from.name == ZElementName.SQUARE_ERASE ? (from, to) : (to, from);
        var block = (int)config.Normal_Element_Erase_Seg;

        resp.SwapReversible().SpecialSwap()
            .Erase(from).Animate(effects.SmallCrossErase(from)).Animate(effects.NoEffectErase(square, true))
            .Erase(to).Animate(effects.NormalErase(other, 0, false, 1))
            .BlockCell(from.coordinate, block).BlockCell(to.coordinate, block)
            .Pattern(patterns);
        resp.Pattern(ZPatternHelper.EraseSquare(map, from, out var area, config.Square_Erase_Delay));
        // The two swapped cells join the area before it is used, so that the jam and the target
        // choice below both take them into account.
        area.Add(from.coordinate);
        area.Add(to.coordinate);
        // May be null. The loop below reads that as "no jam", and then no plane brings any to its
        // target.
        var jamArea = ZPatternHelper.CreateJamArea(map, from.coordinate, 0, area, hasJam);
        resp.Pattern(jamArea);

        var targets = ZMapPickUtil.GetRocketTarget(bundle.runtime, map, hasJam,
            carriers + ZEraseDefine.GetRocketCount(bundle.runtime), [.. area]);
        // Runs over the targets found, not the number asked for; with none, no plane flies, and
        // the skill effect below still happens.
        for (var i = 0; i < targets.Length; i++)
        {
            var target = targets[i];
            var delay = SendPlane(from, target, bundle, resp);
            resp.RocketTarget(target, delay);
            // Jam arrives one tick before the hit: with a delay of 30 it is laid at 29 and the
            // cell is hit at 30. The delay is unsigned, so it has to be at least 1 here.
            if (jamArea is not null && map.GetCell(target)!.canSpreadJam)
                resp.Pattern(ZPatternHelper.CreateJamPattern([target], target, delay - 1));
            resp.Pattern(i < carriers
                ? ZPatternHelper.SquareCombPattern([target], target, msg, delay)
                : ZPatternHelper.EraseSquareSquare_SingleCell(target, delay));
        }
        // Goes off at once on the cell of `from`, even when the partner is `to`.
        if (hasSkill)
            resp.Pattern(ZPatternHelper.SquareCombPattern([from.coordinate], from.coordinate, msg, 0));
        return hasSkill;
    }

    private static void SuperSquare(ZEraseElement from, ZEraseElement to, List<ZEraseMsg> patterns, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        const int planes = 3;
        var map = bundle.eraseMap;
        // Shared by the blast and its jam, so that both reach the area on the same tick.
        var blastDelay = ZEraseConfig.segConfig.Square_Double_Erase_Delay;
        var effects = bundle.predefinedAnim;
        var hasJam = ZPatternHelper.HasJamsInElements(map, from, to);

        resp.SwapReversible().SpecialSwap().Pattern(patterns)
            .Erase(from).Animate(effects.Square3x3Erase(from)).Animate(effects.NoEffectErase(from, true))
            .Erase(to).Animate(effects.NoEffectErase(to, true));
        resp.Pattern(ZPatternHelper.EraseSquareSquare(map, from, out var area, blastDelay));
        var jamArea = ZPatternHelper.CreateJamArea(map, from.coordinate, blastDelay, area, hasJam);
        resp.Pattern(jamArea);

        // Three planes plus the play's rocket count. All of them hit a single cell, as there is no
        // partner effect to carry.
        var targets = ZMapPickUtil.GetRocketTarget(bundle.runtime, map, hasJam,
            planes + ZEraseDefine.GetRocketCount(bundle.runtime), [.. area]);
        foreach (var target in targets)
        {
            var delay = SendPlane(from, target, bundle, resp);
            resp.Pattern(ZPatternHelper.EraseSquareSquare_SingleCell(target, delay));
            if (jamArea is not null && map.GetCell(target)!.canSpreadJam)
                resp.Pattern(ZPatternHelper.CreateJamPattern([target], target, delay));
        }
        resp.AddScore("squareSquare");
    }

    /// <summary>Answers the ticks until the plane lands.</summary>
    private static uint SendPlane(ZEraseElement from, ZCoordinate target, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Asks for the next delay as seen from the current tick, so call this once for each plane
        // and reuse the answer for its hit and jam.
        var delay = ZPatternHelper.GetNextRocketDelay(bundle.timeline.CurrentTick());
        // The animation wants seconds, the messages ticks: at 0.02 seconds a tick, a delay of 30
        // is a flight of 0.6 seconds.
        resp.Animate(bundle.predefinedAnim.FlyPlane(from, "fx_cross_extra", ZEraseConfig.segConfig.SecPerSeg * delay, target, bundle));
        return delay;
    }

    /// <summary>
    /// A play without extra map data counts as having no skills.
    /// </summary>
    private static bool IsSkillUnlock(ZEraseFlow bundle, SkillType skill) =>
        bundle.runtime.extraMapData?.skillData.IsSkillUnlock(skill) ?? false;
}
