/*
 * Checks the obscured value types by putting plain values in and reading them back, through text,
 * through Encrypt and Decrypt, and by comparison. The numeric types must also behave like plain
 * ones when never set, when they overflow and when they are compared. The last test builds masked
 * numbers by hand and lets ZCustomDecrypt turn them back into text.
 */
using ZXOREncryption;

namespace Orvane.Spare.Tests;

/// <summary>The hidden values that no record keeps behave like the plain ones, too.</summary>
public class HiddenValueTests
{
    [Fact]
    public void A_value_never_set_is_a_zero_like_any_other()
    {
        ZObscuredBool no = default;
        Assert.False(no);
        ZObscuredDecimal nothing = default;
        Assert.Equal(0m, (decimal)nothing);
    }

    [Fact]
    public void A_written_value_is_read_back_whatever_the_culture()
    {
        var culture = Thread.CurrentThread.CurrentCulture;
        try
        {
            Thread.CurrentThread.CurrentCulture = new System.Globalization.CultureInfo("sv-SE"); // another minus, a decimal comma
            Assert.Equal(-2.5, (double)RoundTrip<ZObscuredDouble>(-2.5));
            Assert.Equal(-2.5m, (decimal)RoundTrip<ZObscuredDecimal>(-2.5m));
            Assert.True(RoundTrip<ZObscuredBool>(true));
            Assert.Equal('ö', (char)RoundTrip<ZObscuredChar>('ö'));
        }
        finally
        {
            // The culture belongs to the thread, which may run other tests later, so it is put
            // back even when an assertion fails.
            Thread.CurrentThread.CurrentCulture = culture;
        }

        static T RoundTrip<T>(T value) where T : struct, IZObscuredType
        {
            var read = default(T);
            read.Init(value.ToString()!);
            return read;
        }
    }

    [Fact]
    public void Small_numbers_wrap_and_equal_ones_are_equal_however_written()
    {
        ZObscuredByte full = 255;
        // 255 + 1 is 256, which does not fit into a byte and wraps to 0 instead of throwing.
        full++;
        Assert.Equal(0, (byte)full);
        // A decimal keeps its number of places, so 1.0m and 1.00m differ in their bits. Equality
        // has to go by the number.
        ZObscuredDecimal one = 1.0m, sameOne = 1.00m;
        Assert.True(one.Equals(sameOne));
        Assert.Equal(1.25m, ZObscuredDecimal.Decrypt(ZObscuredDecimal.Encrypt(1.25m)));
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("", "")]
    [InlineData("猫 🐾 cat", "猫 🐾 cat")]
    public void Texts_hide_too(string? plain, string read)
    {
        var text = new ZObscuredString(plain);
        // Null is read back as an empty text of length 0. Length counts UTF-16 units, so the paw
        // takes two and the third text has 8.
        Assert.Equal((read, read.Length), (text.ToString(), text.Length));
        Assert.True(text == new ZObscuredString(read) && text is not null);
        Assert.DoesNotContain("cat", text.GetEncrypted());
    }

    [Fact]
    public void Texts_kept_as_numbers_are_read()
    {
        // The numbers of "Hello": each is four letters, lowest first, under a mask that the number before it gives.
        var data = new List<int> { 7 };
        foreach (var letters in new[] { "Hell", "o" })
        {
            var value = 0;
            // Goes from the last letter to the first, so the first ends up in the lowest byte:
            // "Hell" becomes 0x6C6C6548, and "o" becomes 0x6F with the upper bytes zero.
            for (var i = letters.Length - 1; i >= 0; i--)
                value = value << 8 | letters[i];
            // The mask comes from the previous number as it is stored, already masked, so the
            // numbers can be read only in order from the first. For 7 it is 6569865, the whole
            // part of |sin 7| * 10000000.
            data.Add(value ^ (int)Math.Abs(Math.Sin(data[^1]) * 10000000));
        }
        // The numbers are followed by a closing 0. [3, 0] reads as an empty text, while a list
        // that ends otherwise, or has nothing in it, is refused with an exception.
        Assert.Equal("Hello", ZCustomDecrypt.CustomDecrypt([.. data, 0]));
        Assert.Equal("", ZCustomDecrypt.CustomDecrypt([3, 0]));
        Assert.Throws<ArgumentException>(() => ZCustomDecrypt.CustomDecrypt([3, 4]));
        Assert.Throws<ArgumentException>(() => ZCustomDecrypt.CustomDecrypt([]));
    }
}
