/*
 * Checks helpers that work on plain values, with no game running: parsing, text search, hashing,
 * packing, near equality, queues, a pool and comparers. Each test stands alone and shares no state
 * with the others. Many of the inputs are edge cases, such as empty, repeated or malformed values.
 */
using System.Collections;
using System.Net;
using DevCore;

namespace Orvane.Spare.Tests;

/// <summary>Helpers that need no scene.</summary>
public class CommonUtilsTests
{
    /// <summary>
    /// A name that doesn't fit gives the default and throws nothing.
    /// </summary>
    [Fact]
    public void A_text_that_is_no_name_gives_the_default() => Assert.Equal(ZLvTarget.COIN, CommonUtils.TryParseEnum("normal_a", ZLvTarget.COIN, true));

    [Fact]
    public void Groups_of_numbers_are_read()
    {
        var groups = new List<List<int>>();
        CommonUtils.SplitStringToIdArrays(groups, "(1, 2)(3,4)", ',', '(', ')');
        Assert.Equal([[1, 2], [3, 4]], groups);
        // The list is emptied first, so the groups from before are gone. The x is skipped, and the
        // empty brackets add no group.
        CommonUtils.SplitStringToIdArrays(groups, "(1,x)()", ',', '(', ')');
        Assert.Equal([[1]], groups);
    }

    /// <summary>
    /// 0 and o count as one letter, and so do 1, l and i. Matches may overlap, and a pattern longer
    /// than the text has none.
    /// </summary>
    [Theory]
    [InlineData("g00d", "good", new[] { 0 })]
    [InlineData("aaaa", "aa", new[] { 0, 1, 2 })]
    [InlineData("1li1l", "li1", new[] { 0, 1, 2 })] // a table made for exact letters loses one of these
    [InlineData("a", "ab", new int[0])]
    public void Look_alike_letters_are_found(string text, string pattern, int[] places) => Assert.Equal(places, CommonUtils.KMPSearch(text, pattern));

    [Fact]
    public void A_pattern_knows_where_it_begins_anew()
    {
        var table = new int[7];
        CommonUtils.LongestPrefixSuffix("aabaaab", table);
        // Each number is the length of the longest beginning that also ends there. At the last
        // letter "aab" both opens and closes the text, which gives 3.
        Assert.Equal([0, 1, 0, 1, 2, 2, 3], table);
    }

    [Fact]
    public void Hashes_never_change()
    {
        Assert.Equal((5381u, 177604u, 193415941u), (CommonUtils.HashString(""), CommonUtils.HashString("a"), CommonUtils.HashString("abc")));
        // Agrees with the hash above, as 193415941 leaves 1 when divided by 4.
        Assert.Equal(1, CommonUtils.GroupByString("abc", 4));
    }

    [Fact]
    public void Bytes_survive_packing()
    {
        foreach (var data in new[] { Array.Empty<byte>(), new byte[5000], [1, 2, 3] })
            Assert.Equal(data, CommonUtils.DecompressToArray(CommonUtils.CompressToArray(data)));
    }

    [Fact]
    public void Numbers_and_vectors_are_nearly_equal_or_not()
    {
        // A third argument of 2 gives the end value 10 and doesn't run past it.
        Assert.Equal((5f, 10f), (CommonUtils.CircBoth(0, 10, 0.5f, 0.5f), CommonUtils.CircBoth(0, 10, 2, 0.5f)));
        // A rough distance in whole numbers: 6 where the exact one is 5. The sign is dropped and
        // 3.9 is cut to 3.
        Assert.Equal((6, 3), (CommonUtils.FastDistance(3, 4), CommonUtils.FastDistance(-3.9f, 0)));
        // A large negative part must not pass for a small one.
        Assert.False(CommonUtils.NearlyVectorZero(new(-5, 0, 0)));
        Assert.True(CommonUtils.FloatEqual(1, 1.0000005f) && !CommonUtils.FloatApproximateEqual(1, 1.02f));
    }

    [Fact]
    public void Greatest_and_smallest_come_first()
    {
        // Made for 4 but given 11 numbers, so it has to grow.
        var greatest = new PriorityQueue<int>(4);
        var smallest = new ZPriorityQueue<int>(Comparer<int>.Default);
        int[] numbers = [5, 3, 8, 1, 9, 2, 7, 7, 0, 6, 4];
        foreach (var number in numbers)
        {
            greatest.Push(number);
            smallest.push(number);
        }
        // A callback that throws in the middle must leave the queue whole, which the checks below
        // confirm.
        Assert.Throws<InvalidOperationException>(() => smallest.forEach(number =>
        {
            if (number == 4)
                throw new InvalidOperationException();
        }));
        smallest.remove(8);

        Assert.Equal(numbers.Order().Where(n => n != 8), smallest.toArray());
        // Each pop happens while the assertion reads the sequence. The queue is empty after that,
        // so the last line expects an exception.
        Assert.Equal(numbers.OrderDescending(), numbers.Select(_ => greatest.Pop()));
        Assert.Equal(10, smallest.size());
        Assert.Throws<InvalidOperationException>(() => greatest.Pop());
    }

    [Fact]
    public void A_pool_never_gives_one_object_to_two()
    {
        var destroyed = 0;
        var pool = new EasyPool<object>(2, () => new object(), _ => { }, _ => destroyed++);
        object first = new(), second = new();
        pool.Push([first, first, second, new object()]);
        // The pool holds two. The repeated object is passed over and takes no place, so only the
        // fourth is destroyed; had it been kept, second would have been destroyed as well.
        Assert.Equal(1, destroyed);
        Assert.Same(first, pool.Pop());
        Assert.Same(second, pool.Pop());
        // The pool is empty by now and makes a new object.
        Assert.NotSame(first, pool.Pop());
    }

    [Fact]
    public void Comparers_follow_their_types()
    {
        // One comparer gives 1 and the other the difference, 5 - 3 = 2, so callers should go by
        // the sign alone.
        Assert.Equal((1, 2), (IntComparer.Instance.Compare(5, 3), ByteComparer.Instance.Compare(5, 3)));
        // Two NaN sort as equal but are not equal, just as with double itself.
        Assert.True(DoubleComparer.Instance.Compare(double.NaN, double.NaN) == 0 && !DoubleComparer.Instance.Equals(double.NaN, double.NaN));
        // Null sorts before any number, whereas a value of another type is refused with an
        // exception.
        Assert.Equal(-1, ((IComparer)IntComparer.Instance).Compare(null, 3));
        Assert.Equal("InvalidArgumentForComparison", Assert.Throws<ArgumentException>(() => ((IComparer)IntComparer.Instance).Compare(3, "3")).Message);
        // The address decides before the port, so port 80 on the lower address still comes first.
        Assert.True(IPEndPointComparer.Instance.Compare(new(IPAddress.Parse("::1"), 80), new(IPAddress.Parse("::2"), 1)) < 0);
        Assert.False(ProcessComparer.Instance.Equals(null, System.Diagnostics.Process.GetCurrentProcess()));
    }
}
