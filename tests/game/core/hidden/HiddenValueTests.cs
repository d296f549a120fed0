/*
 * Compares `ZObscuredInt` and `ZObscuredFloat` with plain numbers in counting, comparing, hashing
 * and formatting, and looks at their raw bytes through `Memory`. Further tests send values through
 * text with `ToString` and `Init`, and through their hidden form. The last one scrambles a whole
 * save with `EncryptDecrypt`, where the same call also undoes the work. The tests share no state,
 * and the one that changes the thread's culture puts it back.
 */
using System.Runtime.InteropServices;
using ZXOREncryption;

namespace Orvane.Game.Tests;

/// <summary>Hidden values behave like the plain ones and show nothing of them in memory.</summary>
public class HiddenValueTests
{
    /// <summary>
    /// Taken by reference to see the variable's own bytes. `AsBytes` throws for a struct that
    /// contains references.
    /// </summary>
    private static byte[] Memory<T>(ref T value) where T : struct => MemoryMarshal.AsBytes(new Span<T>(ref value)).ToArray();

    [Fact]
    public void A_hidden_int_counts_like_an_int()
    {
        ZObscuredInt value = int.MinValue;
        // Wraps round without an overflow exception.
        value--;
        Assert.Equal(int.MaxValue, (int)value);
        value = 41;
        value++;
        // `Equals(42)` converts the number to the hidden type first, while a boxed int is another
        // type and so not equal. `CompareTo` does accept a boxed int.
        Assert.True(value == 42 && value > 41 && value.Equals(42) && !value.Equals((object)42));
        Assert.Equal((0, 42.GetHashCode(), "42", "0042"), (value.CompareTo((object)42), value.GetHashCode(), value.ToString(), value.ToString("D4")));
        Assert.Throws<ArgumentException>(() => value.CompareTo((object)"42"));
    }

    [Fact]
    public void The_plain_value_is_nowhere_in_memory()
    {
        ZObscuredInt value = 0x12345678;
        var plain = BitConverter.GetBytes(0x12345678);
        Assert.True(Memory(ref value).AsSpan().IndexOf(plain) < 0);
    }

    /// <summary>
    /// A default struct has run no conversion, yet it must equal a zero that was assigned, in both
    /// directions and with the same hash.
    /// </summary>
    [Fact]
    public void A_value_never_set_is_a_zero_like_any_other()
    {
        ZObscuredInt never = default, zero = 0;
        Assert.True(never.Equals(zero) && zero.Equals(never));
        Assert.Equal(zero.GetHashCode(), never.GetHashCode());
        ZObscuredFloat noTime = default;
        Assert.Equal(0f, (float)noTime);
    }

    [Fact]
    public void The_save_reads_back_what_it_wrote_whatever_the_culture()
    {
        var culture = Thread.CurrentThread.CurrentCulture;
        try
        {
            Thread.CurrentThread.CurrentCulture = new System.Globalization.CultureInfo("sv-SE"); // another minus, a decimal comma
            Assert.Equal(-12, (int)RoundTrip<ZObscuredInt>(-12));
            Assert.Equal(-2.5f, (float)RoundTrip<ZObscuredFloat>(-2.5f));
        }
        finally
        {
            Thread.CurrentThread.CurrentCulture = culture;
        }

        // The constraint to struct lets `Init` change `read` itself and not a boxed copy.
        static T RoundTrip<T>(T value) where T : struct, IZObscuredType
        {
            var read = default(T);
            read.Init(value.ToString()!);
            return read;
        }
    }

    [Fact]
    public void A_text_that_is_no_number_leaves_the_value_alone()
    {
        ZObscuredInt value = 7;
        Assert.Throws<FormatException>(() => value.Init(""));
        // This is 2^32 + 7. Cut to 32 bits it would give the 7 already held, so only the exception
        // tells the difference.
        Assert.Throws<OverflowException>(() => value.Init("4294967303"));
        Assert.Equal(7, (int)value);
    }

    [Fact]
    public void Hidden_forms_move_between_values()
    {
        ZObscuredInt from = 99, to = default;
        to.SetEncrypted(from.GetEncrypted());
        Assert.Equal(99, (int)to);
        Assert.Equal(99, ZObscuredInt.Decrypt(ZObscuredInt.Encrypt(99, 5), 5));
        Assert.Equal(1.25f, ZObscuredFloat.Decrypt(ZObscuredFloat.Encrypt(1.25f, 0), 0));
    }

    /// <summary>
    /// As with plain floats, `Equals` takes two NaN as equal though == does not, and NaN sorts
    /// below negative infinity.
    /// </summary>
    [Fact]
    public void Odd_floats_compare()
    {
        ZObscuredFloat none = float.NaN, alsoNone = float.NaN;
        Assert.True(none.Equals(alsoNone) && none.CompareTo(float.NegativeInfinity) < 0);
    }

    [Fact]
    public void A_scrambled_save_survives_the_file()
    {
        // The range runs from U+0001 to U+D7FF, just below the surrogates. UTF-8 can't carry half
        // a surrogate pair, so scrambling must not leave one.
        var save = "{\"name\":\"Łukasz 🦉 猫\",\"coins\":\"120\"}\0" + string.Concat(Enumerable.Range(1, 0xD7FF).Select(c => (char)c));
        var scrambled = EncryptorDecryptor.EncryptDecrypt(save);
        Assert.DoesNotContain("coins", scrambled);
        var file = System.Text.Encoding.UTF8.GetBytes(scrambled);
        Assert.Equal(save, EncryptorDecryptor.EncryptDecrypt(System.Text.Encoding.UTF8.GetString(file)));
    }
}
