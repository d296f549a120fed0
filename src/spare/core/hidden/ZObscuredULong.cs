/*
 * Keeps a ulong XORed with a key and turns it back into plain form when it is read. Instance
 * members work through the one Hidden field, to which the private Cipher supplies the key and the
 * XOR as a type argument. The default key is static, so all instances share it, while the static
 * Encrypt and Decrypt work on bare numbers and need no instance.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A ulong that never lies in memory in plain form. Use it like a ulong.</summary>
public struct ZObscuredULong : IZObscuredType, IFormattable, IEquatable<ZObscuredULong>, IComparable<ZObscuredULong>, IComparable<ulong>, IComparable
{
    private Hidden<ulong, ulong, ulong, Cipher> _hidden;

    public ZObscuredULong(ulong value) => _hidden.Set(value);

    public void Init(ulong value) => this = new ZObscuredULong(value);
    /// <summary>
    /// Parsing comes before the assignment, so a text that is null, malformed or out of range
    /// throws and leaves the old value in place.
    /// </summary>
    public void Init(string value) => Init(ulong.Parse(value, CultureInfo.InvariantCulture));

    public static ulong Encrypt(ulong value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// A key of 0 selects the default key, since XOR with 0 would return the value unchanged.
    /// Encrypt(5, 3) gives 6, and Decrypt(6, 3) gives 5 again.
    /// </summary>
    public static ulong Encrypt(ulong value, ulong key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);
    public static ulong Decrypt(ulong value) => Cipher.Reveal(value, Cipher.Key);
    public static ulong Decrypt(ulong value, ulong key) => Cipher.Reveal(value, key == 0 ? Cipher.Key : key);

    /// <summary>
    /// Replaces the shared default and touches no instance itself. A number hidden earlier by
    /// Encrypt(value) then needs the old key, passed to Decrypt(value, key).
    /// </summary>
    public static void SetNewCryptoKey(ulong newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public ulong GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(ulong encrypted) => _hidden.SetEncrypted(encrypted);
    public ulong GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredULong(ulong value) => new(value);
    public static implicit operator ulong(ZObscuredULong value) => value._hidden.Read();

    public static ZObscuredULong operator ++(ZObscuredULong value)
    {
        // The parameter is a copy; the caller's variable changes when the returned struct is
        // assigned back to it. In an unchecked context ulong.MaxValue wraps to 0.
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredULong operator --(ZObscuredULong value)
    {
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    /// <summary>
    /// Hashes the plain number, so the key has no influence on it. Changing the value while it
    /// serves as a dictionary key would make the entry unfindable.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredULong other && Equals(other);
    public bool Equals(ZObscuredULong obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredULong other) => CompareTo(other._hidden.Read());
    public int CompareTo(ulong other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<ulong, ulong, ulong>
    {
        public static ulong Key { get; set; } = 0xBB67AE8584CAA73B;
        public static ulong Hide(ulong plain, ulong key) => plain ^ key;
        public static ulong Reveal(ulong hidden, ulong key) => hidden ^ key;
        public static ulong NewKey() => (ulong)SharedRandom.Range(1, int.MaxValue);
    }
}
