/*
 * Stores a float as its bits XORed with a key and then byte-swapped, and gives the number back
 * through conversions, comparison and formatting. The nested Cipher does the arithmetic and holds
 * the key for new values, while the Hidden field carries each value's own key and seal. Reads go
 * through Read, which checks the seal, reports a mismatch and still returns the revealed number;
 * Equals compares without that check.
 */
using System.Buffers.Binary;
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A float that never lies in memory in plain form. Use it like a float.</summary>
public struct ZObscuredFloat : IZObscuredType, IFormattable, IEquatable<ZObscuredFloat>, IComparable<ZObscuredFloat>, IComparable<float>, IComparable
{
    private Hidden<float, int, int, Cipher> _hidden;

    public ZObscuredFloat(float value) => _hidden.Set(value);

    public void Init(float value) => this = new ZObscuredFloat(value);
    /// <summary>
    /// The parameterless ToString uses the invariant culture too, so text such as 1.5 reads back
    /// under any locale; malformed text throws.
    /// </summary>
    public void Init(string value) => Init(float.Parse(value, CultureInfo.InvariantCulture));
    public void SetValue(string value) => Init(value);

    public static int Encrypt(float value) => Cipher.Hide(value, Cipher.Key);
    public static int Encrypt(float value, int key) => Cipher.Hide(value, key);
    public static float Decrypt(int value) => Cipher.Reveal(value, Cipher.Key);
    public static float Decrypt(int value, int key) => Cipher.Reveal(value, key);

    /// <summary>Brings a hidden form that version 1 made (without a byte order of its own) to version 2.</summary>
    public static int MigrateEncrypted(int encrypted, byte fromVersion, byte toVersion) =>
        fromVersion < 2 && toVersion == 2 ? BinaryPrimitives.ReverseEndianness(encrypted) : encrypted;

    /// <summary>
    /// Touches no existing value: each keeps the key it was hidden under until ApplyNewCryptoKey or
    /// GetEncrypted moves it to this one.
    /// </summary>
    public static void SetNewCryptoKey(int newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public int GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(int encrypted) => _hidden.SetEncrypted(encrypted);
    public float GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredFloat(float value) => new(value);
    public static implicit operator float(ZObscuredFloat value) => value._hidden.Read();

    public static ZObscuredFloat operator ++(ZObscuredFloat value)
    {
        // Change keeps the value's own key. From 16777216 upwards a float is too coarse for the
        // added 1 to alter it.
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredFloat operator --(ZObscuredFloat value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredFloat other && Equals(other);
    /// <summary>
    /// Compares the plain numbers, so values under different keys can be equal; NaN equals NaN
    /// here, unlike with ==.
    /// </summary>
    public bool Equals(ZObscuredFloat obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredFloat other) => CompareTo(other._hidden.Read());
    public int CompareTo(float other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<float, int, int>
    {
        public static int Key { get; set; } = 0x1F83D9AB;
        /// <summary>
        /// With the initial key, 1f has the bits 0x3F800000, XOR gives 0x2003D9AB and the swap
        /// 0xABD90320. Reveal must undo the swap before the XOR.
        /// </summary>
        public static int Hide(float plain, int key) => BinaryPrimitives.ReverseEndianness(BitConverter.SingleToInt32Bits(plain) ^ key);
        public static float Reveal(int hidden, int key) => BitConverter.Int32BitsToSingle(BinaryPrimitives.ReverseEndianness(hidden) ^ key);
        public static int NewKey() => SharedRandom.Range(100000, 999999);
    }
}
