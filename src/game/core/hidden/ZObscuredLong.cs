/*
 * Wraps a Hidden field so that a number can be counted, compared and formatted like a long while
 * its stored form is scrambled. A plain long enters through the constructor, which stores it and
 * then randomizes the key; operators and formatting get it back through _hidden.Read(). The nested
 * Cipher supplies the reversible transform and the shared default key, which the static Encrypt
 * and Decrypt apply to bare numbers.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A long that never lies in memory in plain form. Use it like a long. Each value has a key of its own.</summary>
public struct ZObscuredLong : IZObscuredType, IFormattable, IEquatable<ZObscuredLong>, IComparable<ZObscuredLong>, IComparable<long>, IComparable
{
    private Hidden<long, long, long, Cipher> _hidden;

    public ZObscuredLong(long value)
    {
        _hidden.Set(value);
        _hidden.RandomizeCryptoKey();
    }

    public void Init(long value) => this = new ZObscuredLong(value);
    public void Init(string value) => Init(long.Parse(value, CultureInfo.InvariantCulture));

    public static long Encrypt(long value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 selects the current default key, in Decrypt too, so 0 can't serve as a key itself.
    /// </summary>
    public static long Encrypt(long value, long key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);
    public static long Decrypt(long value) => Cipher.Reveal(value, Cipher.Key);
    public static long Decrypt(long value, long key) => Cipher.Reveal(value, key == 0 ? Cipher.Key : key);

    /// <summary>
    /// Numbers hidden earlier by Encrypt(value) then need the old key passed to Decrypt explicitly.
    /// </summary>
    public static void SetNewCryptoKey(long newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public long GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(long encrypted) => _hidden.SetEncrypted(encrypted);
    public long GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredLong(long value) => new(value);
    public static implicit operator long(ZObscuredLong value) => value._hidden.Read();

    /// <summary>
    /// The parameter is a copy of the struct, so the result reaches the caller's variable only
    /// through the return value.
    /// </summary>
    public static ZObscuredLong operator ++(ZObscuredLong value)
    {
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredLong operator --(ZObscuredLong value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    /// <summary>
    /// Hashes the plain number, because the hidden bits depend on the key as well.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredLong other && Equals(other);
    public bool Equals(ZObscuredLong obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredLong other) => CompareTo(other._hidden.Read());
    public int CompareTo(long other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<long, long, long>
    {
        public static long Key { get; set; } = 0x6A09E667F3BCC908;
        /// <summary>
        /// With plain 5 and key 3, the XOR gives 6 and the rotation 50331648; Reveal must undo them
        /// in reverse order, rotating back to 6 before 6 ^ 3 gives 5.
        /// </summary>
        public static long Hide(long plain, long key) => (long)BitOperations.RotateLeft((ulong)(plain ^ key), 23);
        public static long Reveal(long hidden, long key) => (long)BitOperations.RotateRight((ulong)hidden, 23) ^ key;
        public static long NewKey() => HiddenKeys.NonZero(int.MinValue, int.MaxValue);
    }
}
