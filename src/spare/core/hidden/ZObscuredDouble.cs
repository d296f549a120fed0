/*
 * Holds a double as a long made by XORing its raw bits with a key and then reversing the byte
 * order. Instance members read and write through _hidden with the nested Cipher; the static
 * Encrypt and Decrypt run Cipher on loose values. Hidden forms from before the byte reversal must
 * pass through MigrateEncrypted before they are decrypted or handed to SetEncrypted.
 */
using System.Buffers.Binary;
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A double that never lies in memory in plain form. Use it like a double.</summary>
public struct ZObscuredDouble : IZObscuredType, IFormattable, IEquatable<ZObscuredDouble>, IComparable<ZObscuredDouble>, IComparable<double>, IComparable
{
    private Hidden<double, long, long, Cipher> _hidden;

    public ZObscuredDouble(double value) => _hidden.Set(value);

    public void Init(double value) => this = new ZObscuredDouble(value);
    /// <summary>
    /// Reads invariant text, so "1,5" is 15, the comma being a group separator.
    /// </summary>
    public void Init(string value) => Init(double.Parse(value, CultureInfo.InvariantCulture));
    public void SetValue(string value) => Init(value);

    public static long Encrypt(double value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// The key is taken as given, 0 included, so Decrypt must receive the very same number.
    /// </summary>
    public static long Encrypt(double value, long key) => Cipher.Hide(value, key);
    public static double Decrypt(long value) => Cipher.Reveal(value, Cipher.Key);
    public static double Decrypt(long value, long key) => Cipher.Reveal(value, key);

    /// <summary>Brings a hidden form that version 1 made (without a byte order of its own) to version 2.</summary>
    public static long MigrateEncrypted(long encrypted, byte fromVersion, byte toVersion) =>
        fromVersion < 2 && toVersion == 2 ? BinaryPrimitives.ReverseEndianness(encrypted) : encrypted;

    public static void SetNewCryptoKey(long newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public long GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(long encrypted) => _hidden.SetEncrypted(encrypted);
    public double GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredDouble(double value) => new(value);
    public static implicit operator double(ZObscuredDouble value) => value._hidden.Read();
    /// <summary>
    /// Widening is exact but shows the float's own rounding: 0.1f arrives as about 0.10000000149.
    /// </summary>
    public static explicit operator ZObscuredDouble(ZObscuredFloat value) => new((float)value);

    public static ZObscuredDouble operator ++(ZObscuredDouble value)
    {
        // From 2^53 upwards neighbouring doubles lie more than 1 apart, so adding 1 can leave the
        // value as it was.
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredDouble operator --(ZObscuredDouble value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredDouble other && Equals(other);
    public bool Equals(ZObscuredDouble obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredDouble other) => CompareTo(other._hidden.Read());
    /// <summary>
    /// Follows double.CompareTo, which puts NaN below every number and equal to itself.
    /// </summary>
    public int CompareTo(double other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<double, long, long>
    {
        public static long Key { get; set; } = 0x5BE0CD19137E2179;
        /// <summary>
        /// For 1.0 the bits 0x3FF0000000000000 XOR the key 0x5BE0CD19137E2179 give
        /// 0x6410CD19137E2179, stored reversed as 0x79217E1319CD1064.
        /// </summary>
        public static long Hide(double plain, long key) => BinaryPrimitives.ReverseEndianness(BitConverter.DoubleToInt64Bits(plain) ^ key);
        /// <summary>
        /// Undoes Hide in the opposite order: the bytes must be turned back before the key lines up
        /// with them.
        /// </summary>
        public static double Reveal(long hidden, long key) => BitConverter.Int64BitsToDouble(BinaryPrimitives.ReverseEndianness(hidden) ^ key);
        public static long NewKey() => SharedRandom.Range(100000, 999999);
    }
}
