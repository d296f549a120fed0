/*
 * Holds a decimal as 128 bits XORed with a 64-bit key that is used twice. Instance members go
 * through _hidden, which is given the nested Cipher, and the static Encrypt and Decrypt use Cipher
 * on loose values. Inside, a hidden form is a UInt128; at the public surface it is reinterpreted
 * as a decimal, bit for bit, so it must go back through Decrypt or SetEncrypted before it means a
 * number again.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace ZAntiCheat;

/// <summary>A decimal that never lies in memory in plain form. Use it like a decimal.</summary>
public struct ZObscuredDecimal
    : IZObscuredType, IFormattable, IEquatable<ZObscuredDecimal>, IComparable<ZObscuredDecimal>, IComparable<decimal>, IComparable
{
    private Hidden<decimal, long, UInt128, Cipher> _hidden;

    public ZObscuredDecimal(decimal value) => _hidden.Set(value);

    public void Init(decimal value) => this = new ZObscuredDecimal(value);
    /// <summary>
    /// Parses with the invariant culture, where the point marks decimals and the comma only groups
    /// digits: "1.5" gives 1.5, but "1,5" gives 15.
    /// </summary>
    public void Init(string value) => Init(decimal.Parse(value, CultureInfo.InvariantCulture));
    public void SetValue(string value) => Init(value);

    // A hidden form travels as the decimal that has its bits.
    public static decimal Encrypt(decimal value) => Encrypt(value, Cipher.Key);
    /// <summary>
    /// The key is used exactly as given; 0 does not stand for the default here. The bit cast works
    /// because both types are 16 bytes, and the result may not be a valid decimal, so do no
    /// arithmetic on it.
    /// </summary>
    public static decimal Encrypt(decimal value, long key) => Unsafe.BitCast<UInt128, decimal>(Cipher.Hide(value, key));
    public static decimal Decrypt(decimal value) => Decrypt(value, Cipher.Key);
    public static decimal Decrypt(decimal value, long key) => Cipher.Reveal(Unsafe.BitCast<decimal, UInt128>(value), key);

    public static void SetNewCryptoKey(long newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public decimal GetEncrypted() => Unsafe.BitCast<UInt128, decimal>(_hidden.GetEncrypted());
    public void SetEncrypted(decimal encrypted) => _hidden.SetEncrypted(Unsafe.BitCast<decimal, UInt128>(encrypted));
    public decimal GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredDecimal(decimal value) => new(value);
    public static implicit operator decimal(ZObscuredDecimal value) => value._hidden.Read();
    /// <summary>
    /// Explicit because the value can change or fail: float to decimal keeps about seven
    /// significant digits, and NaN, infinity or a float beyond decimal's range throws
    /// OverflowException.
    /// </summary>
    public static explicit operator ZObscuredDecimal(ZObscuredFloat value) => new((decimal)(float)value);

    public static ZObscuredDecimal operator ++(ZObscuredDecimal value)
    {
        // Decimal arithmetic is always checked, so stepping past decimal.MaxValue throws
        // OverflowException instead of wrapping.
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredDecimal operator --(ZObscuredDecimal value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    /// <summary>
    /// Hashes the plain number, so 1.0 and 1.00 hash alike although their bits differ.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredDecimal other && Equals(other);
    public bool Equals(ZObscuredDecimal obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredDecimal other) => CompareTo(other._hidden.Read());
    public int CompareTo(decimal other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<decimal, long, UInt128>
    {
        public static long Key { get; set; } = 0x3C6EF372FE94F82B;
        public static UInt128 Hide(decimal plain, long key) => Unsafe.BitCast<decimal, UInt128>(plain) ^ Twice(key);
        public static decimal Reveal(UInt128 hidden, long key) => Unsafe.BitCast<UInt128, decimal>(hidden ^ Twice(key));
        public static long NewKey() => HiddenKeys.NonZero(int.MinValue, int.MaxValue);

        /// <summary>
        /// Repeats the key in the upper and lower 64 bits so that the mask covers the full decimal.
        /// Key 1, for example, flips the lowest bit of both halves.
        /// </summary>
        private static UInt128 Twice(long key) => new((ulong)key, (ulong)key);
    }
}
