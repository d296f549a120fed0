/*
 * Stores an int XORed with a key and lets it take part in arithmetic, comparison and formatting
 * through implicit conversions. The nested Cipher holds the key that new values get; the Hidden
 * field keeps the key each value was really hidden under, so changing the type's key leaves
 * existing values readable.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>An int that never lies in memory in plain form. Use it like an int.</summary>
public struct ZObscuredInt : IZObscuredType, IFormattable, IEquatable<ZObscuredInt>, IComparable<ZObscuredInt>, IComparable<int>, IComparable
{
    private Hidden<int, int, int, Cipher> _hidden;

    public ZObscuredInt(int value) => _hidden.Set(value);

    public void Init(int value) => this = new ZObscuredInt(value);
    public void Init(string value) => Init(int.Parse(value, CultureInfo.InvariantCulture));

    public static int Encrypt(int value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 stands for the type's current key, here and in the matching Decrypt, since XOR with 0
    /// would return the plain number.
    /// </summary>
    public static int Encrypt(int value, int key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);
    public static int Decrypt(int value) => Cipher.Reveal(value, Cipher.Key);
    public static int Decrypt(int value, int key) => Cipher.Reveal(value, key == 0 ? Cipher.Key : key);

    public static void SetNewCryptoKey(int newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public int GetEncrypted() => _hidden.GetEncrypted();
    /// <summary>
    /// The hidden form must have been made with the key this value already holds, or with the
    /// type's key if it holds none; otherwise it reveals a different number. The seal is renewed,
    /// so no report follows.
    /// </summary>
    public void SetEncrypted(int encrypted) => _hidden.SetEncrypted(encrypted);
    public int GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredInt(int value) => new(value);
    /// <summary>
    /// The operand is a copy, so when a value was never set, the zero that Read hides goes into the
    /// copy and the variable stays unset.
    /// </summary>
    public static implicit operator int(ZObscuredInt value) => value._hidden.Read();

    public static ZObscuredInt operator ++(ZObscuredInt value)
    {
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredInt operator --(ZObscuredInt value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    /// <summary>
    /// Hashes the plain number, so equal values under different keys get the same hash.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredInt other && Equals(other);
    public bool Equals(ZObscuredInt obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredInt other) => CompareTo(other._hidden.Read());
    public int CompareTo(int other) => _hidden.Read().CompareTo(other);
    /// <summary>
    /// Null sorts before every value and a boxed int is compared; other types throw.
    /// </summary>
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<int, int, int>
    {
        public static int Key { get; set; } = 0x3A6D19C7;
        /// <summary>
        /// XOR undoes itself: 5 under the initial key becomes 0x3A6D19C2, and the same key turns
        /// that back into 5.
        /// </summary>
        public static int Hide(int plain, int key) => plain ^ key;
        public static int Reveal(int hidden, int key) => hidden ^ key;
        /// <summary>
        /// Zero is drawn again, because SetEncrypted takes a zero key to mean that the value has
        /// none yet.
        /// </summary>
        public static int NewKey() => HiddenKeys.NonZero(int.MinValue, int.MaxValue);
    }
}
