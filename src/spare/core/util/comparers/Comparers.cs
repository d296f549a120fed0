/*
 * Provides ready comparers for sorting and hashing, each reached through the Instance it inherits
 * from DefaultComparer. Those built on NaturalComparer leave the work to the value type's own
 * methods, while the rest write out Compare, Equals and GetHashCode themselves. Untyped calls pass
 * through the base class, which settles nulls before the typed methods here run.
 */
using System.Diagnostics;
using System.Net;

namespace DevCore;

// One comparer per common value type. They box nothing.

public sealed class IntComparer : NaturalComparer<int, IntComparer>;
public sealed class UintComparer : NaturalComparer<uint, UintComparer>;
public sealed class LongComparer : NaturalComparer<long, LongComparer>;
public sealed class UlongComparer : NaturalComparer<ulong, UlongComparer>;
public sealed class DecimalComparer : NaturalComparer<decimal, DecimalComparer>;
/// <summary>
/// DateTime compares ticks and ignores Kind, so 10:00 UTC and 10:00 local time count as equal.
/// </summary>
public sealed class DateTimeComparer : NaturalComparer<DateTime, DateTimeComparer>;
public sealed class TimeSpanComparer : NaturalComparer<TimeSpan, TimeSpanComparer>;
public sealed class GuidComparer : NaturalComparer<Guid, GuidComparer>;

public sealed class ByteComparer : DefaultComparer<byte, ByteComparer>
{
    /// <summary>
    /// Bytes are widened to int, so the difference can't overflow; 0 and 255 give -255. Callers may
    /// rely on the sign alone. The same subtraction on int or long values could wrap and reverse
    /// the order.
    /// </summary>
    public override int Compare(byte x, byte y) => x - y;
    public override bool Equals(byte x, byte y) => x == y;
    public override int GetHashCode(byte obj) => obj;
}

public sealed class SbyteComparer : DefaultComparer<sbyte, SbyteComparer>
{
    public override int Compare(sbyte x, sbyte y) => x - y;
    public override bool Equals(sbyte x, sbyte y) => x == y;
    public override int GetHashCode(sbyte obj) => obj;
}

public sealed class ShortComparer : DefaultComparer<short, ShortComparer>
{
    /// <summary>
    /// The extreme case, -32768 - 32767 = -65535, still fits easily into an int.
    /// </summary>
    public override int Compare(short x, short y) => x - y;
    public override bool Equals(short x, short y) => x == y;
    public override int GetHashCode(short obj) => obj;
}

public sealed class UshortComparer : DefaultComparer<ushort, UshortComparer>
{
    public override int Compare(ushort x, ushort y) => x - y;
    public override bool Equals(ushort x, ushort y) => x == y;
    public override int GetHashCode(ushort obj) => obj;
}

public sealed class SingleComparer : DefaultComparer<float, SingleComparer>
{
    /// <summary>
    /// CompareTo gives NaN a fixed place before all numbers, which keeps sorting consistent; a
    /// difference cast to int would also lose fractions.
    /// </summary>
    public override int Compare(float x, float y) => x.CompareTo(y);
    public override bool Equals(float x, float y) => x == y;
    public override int GetHashCode(float obj) => obj.GetHashCode();
}

public sealed class DoubleComparer : DefaultComparer<double, DoubleComparer>
{
    public override int Compare(double x, double y) => x.CompareTo(y);
    public override bool Equals(double x, double y) => x == y;
    public override int GetHashCode(double obj) => obj.GetHashCode();
}

/// <summary>
/// Within DevCore this name hides System.StringComparer, which has to be written in full there.
/// </summary>
public sealed class StringComparer : DefaultComparer<string, StringComparer>
{
    /// <summary>
    /// The order follows the current culture and can differ between machines, while Equals below
    /// compares ordinally. Null comes first.
    /// </summary>
    public override int Compare(string? x, string? y) => string.Compare(x, y, StringComparison.CurrentCulture);
    public override bool Equals(string? x, string? y) => x == y;
    public override int GetHashCode(string obj) => obj.GetHashCode();
}

/// <summary>By address, whatever its length, then by port.</summary>
public sealed class IPEndPointComparer : DefaultComparer<IPEndPoint, IPEndPointComparer>
{
    public override int Compare(IPEndPoint? x, IPEndPoint? y)
    {
        var order = Math.Sign(x!.Address.GetAddressBytes().AsSpan().SequenceCompareTo(y!.Address.GetAddressBytes()));
        return order != 0 ? order : x.Port.CompareTo(y.Port);
    }

    public override bool Equals(IPEndPoint? x, IPEndPoint? y) => object.Equals(x, y);
    public override int GetHashCode(IPEndPoint obj) => obj.GetHashCode();
}

/// <summary>By process id; a missing process comes first.</summary>
public sealed class ProcessComparer : DefaultComparer<Process, ProcessComparer>
{
    /// <summary>
    /// Reading Id throws InvalidOperationException when the Process object has no process attached.
    /// </summary>
    public override int Compare(Process? x, Process? y) => Comparer<int?>.Default.Compare(x?.Id, y?.Id);
    public override bool Equals(Process? x, Process? y) => x?.Id == y?.Id;
    public override int GetHashCode(Process obj) => obj.GetHashCode();
}
