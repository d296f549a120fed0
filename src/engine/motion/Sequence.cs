namespace Orvane.Engine;

/// <summary>Tweens and calls on one time line. What is due in one frame comes in its order, however long the frame.</summary>
public sealed class Sequence : Tween
{
    private sealed class Item(double start, Tween? tween, Action? action)
    {
        public readonly double Start = start;
        public readonly Tween? Tween = tween;
        public readonly Action? Action = action;
        public bool Begun;

        public double NextStop(double at)
        {
            if (!Begun) return Start;
            double next = Start + (Tween?.NextStop() ?? double.PositiveInfinity);
            return next > at ? next : double.PositiveInfinity;
        }

        public void StepTo(double at)
        {
            if (at < Start - Clock.Tolerance) return;
            bool first = !Begun;
            Begun = true;
            if (first) Safely.Call(Action);
            Tween?.StepTo(Math.Max(0, at - Start));
        }
    }

    // By start; those of the same start as they were added.
    private readonly List<Item> items = [];
    private double end, lastStart;
    private double at;
    private int round;

    public Sequence() : base(0, null, null) { }

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween t) => Add(end, t);

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween t) => Add(lastStart, t);

    public Sequence Insert(float at, Tween t)
    {
        double keep = lastStart;
        Add(at, t);
        lastStart = keep;
        return this;
    }

    public Sequence Wait(float seconds)
    {
        lastStart = end;
        end += seconds;
        return this;
    }

    public Sequence Call(Action action)
    {
        lastStart = end;
        Put(new Item(end, null, action));
        return this;
    }

    private Sequence Add(double start, Tween t)
    {
        t.Inside = true;
        lastStart = start;
        end = Math.Max(end, start + t.End);
        Put(new Item(start, t, null));
        return this;
    }

    private void Put(Item item)
    {
        int place = items.Count;
        while (place > 0 && items[place - 1].Start > item.Start) place--;
        items.Insert(place, item);
    }

    internal override float Length => (float)end;

    internal override double NextStop()
    {
        if (!Alive) return double.PositiveInfinity;
        // The inner moments of an eased sequence lie elsewhere in time: only its end is kept in order.
        if (OwnEase != null) return End;
        double next = end;
        foreach (Item item in items) next = Math.Min(next, item.NextStop(at));
        return Delay + round * end + next;
    }

    private protected override void MoveTo(double local, bool last)
    {
        while (true)
        {
            bool lastRound = Loops >= 0 && round >= Loops - 1;
            double inside = last && lastRound ? end : Math.Min(local - round * end, end);
            if (OwnEase != null && end > 0) inside = end * OwnEase((float)(inside / end));
            MoveItems(inside);
            if (lastRound || !Alive || local < (round + 1) * end - Clock.Tolerance) return;
            round++;
            RewindItems();
            // An endless loop without length has one round a frame.
            if (end <= Clock.Tolerance) return;
        }
    }

    private void MoveItems(double to)
    {
        do
        {
            double stop = to;
            foreach (Item item in items) stop = Math.Min(stop, Math.Max(at, item.NextStop(at)));
            // A callback may add to the sequence or kill it.
            for (int i = 0; i < items.Count && Alive; i++) items[i].StepTo(stop);
            at = stop;
        }
        while (at < to && Alive);
    }

    private void RewindItems()
    {
        at = 0;
        for (int i = items.Count - 1; i >= 0; i--)
        {
            if (items[i].Begun) items[i].Tween?.Rewind();
            items[i].Begun = false;
        }
    }

    internal override void Rewind()
    {
        base.Rewind();
        round = 0;
        RewindItems();
    }
}
