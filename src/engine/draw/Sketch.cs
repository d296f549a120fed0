using SkiaSharp;

namespace Orvane.Engine;

/// <summary>What a picture shows where. Two of them tell which part has changed, without a look at any pixel.</summary>
internal sealed class Sketch
{
    private static readonly SKRect everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    // Things in the order in which they are drawn.
    private readonly List<(int Look, SKRect Place)> things = new(1024);
    private HashCode look;
    private SKRect place;

    /// <summary>A new picture begins.</summary>
    public void Begin()
    {
        things.Clear();
        (look, place) = (default, SKRect.Empty);
    }

    /// <summary>The next thing begins.</summary>
    public void Next()
    {
        things.Add((look.ToHashCode(), place));
        (look, place) = (default, SKRect.Empty);
    }

    /// <summary>The thing looks otherwise when this changes.</summary>
    public void Note<T>(T what) => look.Add(what);

    /// <summary>It shows in these pixels.</summary>
    public void Reach(SKRect pixels) => place = Join(place, pixels);

    /// <summary>All that is drawn afterwards may look otherwise when the thing changes.</summary>
    public void ReachAll() => place = everywhere;

    /// <summary>Finds the parts in which pixels may differ from an earlier picture.</summary>
    public void Compare(Sketch earlier, List<SKRect> parts)
    {
        parts.Clear();
        var (now, then) = (things, earlier.things);
        // What is new or gone stands between what has stayed.
        var (same, all) = (0, Math.Max(now.Count, then.Count));
        if (now.Count != then.Count)
            while (same < Math.Min(now.Count, then.Count) && now[^(same + 1)].Look == then[^(same + 1)].Look)
                same++;
        for (var i = 0; i < all - same; i++)
        {
            var (isNow, wasThen) = (i < now.Count - same, i < then.Count - same);
            if (isNow && wasThen && now[i].Look == then[i].Look)
                continue;
            if (isNow)
                Add(parts, now[i].Place);
            if (wasThen)
                Add(parts, then[i].Place);
        }
    }

    // What overlaps is one part.
    private static void Add(List<SKRect> parts, SKRect place)
    {
        if (place.IsEmpty)
            return;
        for (var i = 0; i < parts.Count; i++)
        {
            if (!parts[i].IntersectsWith(place))
                continue;
            place = Join(parts[i], place);
            parts.RemoveAt(i);
            i = -1;
        }
        parts.Add(place);
    }

    private static SKRect Join(SKRect a, SKRect b) => a.IsEmpty ? b
        : new(Math.Min(a.Left, b.Left), Math.Min(a.Top, b.Top), Math.Max(a.Right, b.Right), Math.Max(a.Bottom, b.Bottom));
}
