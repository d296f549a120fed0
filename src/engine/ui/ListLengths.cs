namespace Orvane.Engine;

/// <summary>How much room each item of a long list takes, and where it begins. Sums over halves of halves make both
/// questions cheap for any number of items.</summary>
internal sealed class ListLengths
{
    private float[] lengths = [];
    // Entry i holds the sum of the (i & -i) lengths that end with number i, counted from 1.
    private double[] sums = [0];

    public int Count { get; private set; }

    public float this[int index]
    {
        get => lengths[index];
        set
        {
            var more = (double)value - lengths[index];
            lengths[index] = value;
            for (var i = index + 1; i <= Count; i += i & -i)
                sums[i] += more;
        }
    }

    /// <summary>Keeps what is known; what comes in addition has the given length.</summary>
    public void Resize(int count, float length)
    {
        if (count > lengths.Length)
        {
            Array.Resize(ref lengths, count);
            Array.Resize(ref sums, count + 1);
        }
        for (var i = Count; i < count; i++)
            lengths[i] = length;
        Count = count;
        for (var i = 1; i <= count; i++)
            sums[i] = lengths[i - 1];
        for (var i = 1; i <= count; i++)
        {
            var above = i + (i & -i);
            if (above <= count)
                sums[above] += sums[i];
        }
    }

    /// <summary>Where an item begins: the sum of all before it.</summary>
    public double Before(int index)
    {
        var sum = 0.0;
        for (var i = index; i > 0; i -= i & -i)
            sum += sums[i];
        return sum;
    }

    /// <summary>The item that lies at a place; the first or last one for places beyond the ends.</summary>
    public int At(double place)
    {
        var index = 0;
        for (var step = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Count + 1); step > 0; step >>= 1)
        {
            if (index + step > Count || sums[index + step] > place)
                continue;
            index += step;
            place -= sums[index];
        }
        return Math.Clamp(index, 0, Math.Max(0, Count - 1));
    }
}
