/*
 * Moves several motions and calls as if they were one motion. The building methods place items by
 * start and stretch end, the length of one round. When the base class steps the whole, MoveTo
 * divides the time into rounds and MoveItems divides a round into stops at the starts and ends of
 * items, so a long frame keeps their order. NextStop offers the same stops to an outer sequence,
 * which makes nesting work. Release has to come before Forget, which empties the list.
 */
namespace Orvane.Engine;

/// <summary>What goes on behind a <see cref="Sequence"/>: motions and calls, each with its start.</summary>
internal sealed class TimeLine : Motion
{
    private readonly record struct Item(double Start, Motion? Motion, Action? Action, bool Begun = false)
    {
        public double NextStop(double at)
        {
            if (!Begun)
                return Start;
            // Only moments after the present one count; a motion that is over gives infinity and
            // no longer holds up the step.
            var next = Start + (Motion?.NextStop() ?? double.PositiveInfinity);
            return next > at ? next : double.PositiveInfinity;
        }
    }

    // By start; those of the same start as they were added.
    private readonly List<Item> items = [];
    private double end, lastStart;
    /// <summary>
    /// Time reached within the present round, which is counted from 0.
    /// </summary>
    private double at;
    private int round;

    public override float Length => (float)end;

    public override void Forget()
    {
        base.Forget();
        items.Clear();
        end = lastStart = at = 0;
        round = 0;
    }

    /// <summary>Ends the uses of all that is on it.</summary>
    public void Release(TweenList owner)
    {
        foreach (var item in items)
        {
            if (item.Motion is { } motion)
                owner.Release(motion);
        }
    }

    /// <summary>After everything so far.</summary>
    public void Append(Motion motion) => Add(end, motion);

    /// <summary>Together with what was appended last.</summary>
    public void Join(Motion motion) => Add(lastStart, motion);

    public void Insert(float at, Motion motion)
    {
        // An insertion doesn't change what Join refers to: after it, Join still starts with the
        // item appended last.
        var keep = lastStart;
        Add(at, motion);
        lastStart = keep;
    }

    public void Wait(float seconds)
    {
        // After 2 seconds of tweens and Wait(1), Join starts at 2 and Append at 3.
        lastStart = end;
        end += seconds;
    }

    public void Call(Action action)
    {
        lastStart = end;
        Put(new Item(end, null, action));
    }

    private void Add(double start, Motion motion)
    {
        if (motion.Loops < 0)
        {
            Log.Error("an endless tween can't be part of a sequence, which would never go on: it plays once");
            // Must come before End is read below, which would be infinite and make the sequence so
            // too.
            motion.Loops = 1;
        }
        motion.Inside = true;
        lastStart = start;
        end = Math.Max(end, start + motion.End);
        Put(new Item(start, motion, null));
    }

    private void Put(Item item)
    {
        // Searches from the back and stops at an equal start: a new 1 among 0, 1, 1, 2 goes in
        // before the 2.
        var place = items.Count;
        while (place > 0 && items[place - 1].Start > item.Start)
            place--;
        items.Insert(place, item);
    }

    public override double NextStop()
    {
        if (!Alive)
            return double.PositiveInfinity;
        // The inner moments of an eased sequence lie elsewhere in time: only its end is kept in order.
        if (Ease is not null)
            return End;
        var next = end;
        foreach (var item in items)
            next = Math.Min(next, item.NextStop(at));
        // From time within the round to time since the start: delay 1, length 2, round 1 and next
        // 0.5 give 3.5.
        return Delay + round * end + next;
    }

    private protected override void MoveTo(double local, bool last)
    {
        while (true)
        {
            // With length 2 and 3 loops, a step to 5 finishes rounds 0 and 1 and moves round 2 to
            // 1.
            var lastRound = Loops >= 0 && round >= Loops - 1;
            var inside = last && lastRound ? end : Math.Min(local - round * end, end);
            if (Ease is not null && end > 0)
                inside = end * Ease((float)(inside / end));
            MoveItems(inside);
            if (lastRound || !Alive || local < (round + 1) * end - Clock.Tolerance)
                return;
            round++;
            RewindItems();
            ShowStart();
            // An endless loop without length has one round a frame.
            if (Loops < 0 && end <= Clock.Tolerance)
                return;
        }
    }

    private void MoveItems(double to)
    {
        do
        {
            // With one tween from 0 to 1 and another from 1 to 2, a step from 0.5 to 2 stops at 1
            // first. An item added with a start already passed begins at the present time, since
            // the stop can't fall behind it. The body runs at least once, as an ease may also lead
            // back.
            var stop = to;
            foreach (var item in items)
                stop = Math.Min(stop, Math.Max(at, item.NextStop(at)));
            // A callback may add to the sequence or kill it.
            for (var i = 0; i < items.Count && Alive; i++)
                MoveItem(i, stop);
            at = stop;
        }
        while (at < to && Alive);
    }

    private void MoveItem(int index, double to)
    {
        var item = items[index];
        if (to < item.Start - Clock.Tolerance)
            return;
        if (!item.Begun)
        {
            // Stored before the action runs, which may insert items and so shift the index.
            items[index] = item with { Begun = true };
            Safely.Call(item.Action);
        }
        item.Motion?.StepTo(Math.Max(0, to - item.Start));
    }

    private void RewindItems()
    {
        at = 0;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Motion?.Rewind();
            items[i] = items[i] with { Begun = false };
        }
    }

    public override void ShowStart()
    {
        // Backwards, so that of several tweens on one value the earliest has the last word: with 0
        // to 1 and then 1 to 2, the value ends at 0.
        for (var i = items.Count - 1; i >= 0 && Alive; i--)
            items[i].Motion?.ShowStart();
    }

    private protected override void KillInside()
    {
        foreach (var item in items)
            item.Motion?.Kill(complete: false);
    }

    private protected override void RewindInside()
    {
        round = 0;
        RewindItems();
    }
}
