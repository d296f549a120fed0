/*
 * Keeps a ushort XORed with a key, and gives it back in plain form through conversions, comparison
 * and formatting. Hidden does the storing, and Cipher tells it the key and how to hide and reveal.
 * XOR undoes itself, so the static EncryptDecrypt serves both directions, provided the same key is
 * used each time.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A ushort that never lies in memory in plain form. Use it like a ushort.</summary>
public struct ZObscuredUShort : IZObscuredType, IFormattable, IEquatable<ZObscuredUShort>, IComparable<ZObscuredUShort>, IComparable<ushort>, IComparable
{
    private Hidden<ushort, ushort, ushort, Cipher> _hidden;

    public ZObscuredUShort(ushort value) => _hidden.Set(value);

    /// <summary>
    /// Replaces the whole struct, so nothing of the earlier hidden state is carried over.
    /// </summary>
    public void Init(ushort value) => this = new ZObscuredUShort(value);
    public void Init(string value) => Init(ushort.Parse(value, CultureInfo.InvariantCulture));

    /// <summary>Hides a plain value, reveals a hidden one.</summary>
    public static ushort EncryptDecrypt(ushort value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// A key of 0 selects the default key. With key 3, 5 becomes 6, and a second call with 6 and
    /// key 3 returns 5.
    /// </summary>
    public static ushort EncryptDecrypt(ushort value, ushort key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);

    public static void SetNewCryptoKey(ushort newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public ushort GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(ushort encrypted) => _hidden.SetEncrypted(encrypted);
    public ushort GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredUShort(ushort value) => new(value);
    public static implicit operator ushort(ZObscuredUShort value) => value._hidden.Read();

    public static ZObscuredUShort operator ++(ZObscuredUShort value)
    {
        // The sum is an int and has to be cast back; in an unchecked context 65535 + 1 = 65536
        // becomes 0.
        value._hidden.Change((ushort)(value._hidden.Read() + 1));
        return value;
    }

    public static ZObscuredUShort operator --(ZObscuredUShort value)
    {
        // Likewise 0 - 1 = -1 becomes 65535 in an unchecked context.
        value._hidden.Change((ushort)(value._hidden.Read() - 1));
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Without a provider the current culture applies, unlike the plain ToString(), which is fixed
    /// to the invariant one.
    /// </summary>
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    /// <summary>
    /// A boxed plain ushort is not equal here, even with the same number, because the pattern
    /// accepts the obscured type alone.
    /// </summary>
    public override bool Equals(object? obj) => obj is ZObscuredUShort other && Equals(other);
    public bool Equals(ZObscuredUShort obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredUShort other) => CompareTo(other._hidden.Read());
    public int CompareTo(ushort other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<ushort, ushort, ushort>
    {
        public static ushort Key { get; set; } = 0xC3A5;
        public static ushort Hide(ushort plain, ushort key) => (ushort)(plain ^ key);
        public static ushort Reveal(ushort hidden, ushort key) => (ushort)(hidden ^ key);
        /// <summary>
        /// Starting at 1 keeps out 0, which would leave values unhidden. The upper bound fits into
        /// 16 bits, so the cast can't turn a key into 0.
        /// </summary>
        public static ushort NewKey() => (ushort)SharedRandom.Range(1, 32767);
    }
}
