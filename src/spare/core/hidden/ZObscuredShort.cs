/*
 * Holds a short XORed with a 16-bit key. An instance hands its work to _hidden, which is given the
 * nested Cipher for masking and for keys, while the static EncryptDecrypt overloads use Cipher on
 * loose shorts. Hiding and revealing are one operation, so running it twice under one key returns
 * the starting value.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A short that never lies in memory in plain form. Use it like a short.</summary>
public struct ZObscuredShort : IZObscuredType, IFormattable, IEquatable<ZObscuredShort>, IComparable<ZObscuredShort>, IComparable<short>, IComparable
{
    private Hidden<short, short, short, Cipher> _hidden;

    public ZObscuredShort(short value) => _hidden.Set(value);

    /// <summary>
    /// Overwrites the whole struct, so the hidden state it had before is discarded.
    /// </summary>
    public void Init(short value) => this = new ZObscuredShort(value);
    public void Init(string value) => Init(short.Parse(value, CultureInfo.InvariantCulture));
    public void SetValue(string value) => Init(value);

    /// <summary>Hides a plain value, reveals a hidden one.</summary>
    public static short EncryptDecrypt(short value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 is replaced by the default, because XOR with 0 would hand the value back unmasked.
    /// </summary>
    public static short EncryptDecrypt(short value, short key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);

    /// <summary>
    /// Alters only the type's default; a loose short masked before the call must be restored with
    /// the previous key.
    /// </summary>
    public static void SetNewCryptoKey(short newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public short GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(short encrypted) => _hidden.SetEncrypted(encrypted);
    public short GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredShort(short value) => new(value);
    public static implicit operator short(ZObscuredShort value) => value._hidden.Read();

    public static ZObscuredShort operator ++(ZObscuredShort value)
    {
        // The int sum is cut to 16 bits, so 32767 steps to -32768 in the default unchecked
        // context. The parameter is a struct copy, so the result reaches the caller's variable
        // only through the return value.
        value._hidden.Change((short)(value._hidden.Read() + 1));
        return value;
    }

    public static ZObscuredShort operator --(ZObscuredShort value)
    {
        // Likewise -32768 steps down to 32767.
        value._hidden.Change((short)(value._hidden.Read() - 1));
        return value;
    }

    /// <summary>
    /// Taken from the plain number, so re-keying a value does not change its hash.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredShort other && Equals(other);
    public bool Equals(ZObscuredShort obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredShort other) => CompareTo(other._hidden.Read());
    public int CompareTo(short other) => _hidden.Read().CompareTo(other);
    /// <summary>
    /// Expects a boxed plain short or null, which sorts first; other types throw ArgumentException.
    /// </summary>
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<short, short, short>
    {
        public static short Key { get; set; } = 0x2E6B;
        /// <summary>
        /// With key 0x2E6B, 100 (0x0064) is stored as 0x2E0F, which is 11791.
        /// </summary>
        public static short Hide(short plain, short key) => (short)(plain ^ key);
        public static short Reveal(short hidden, short key) => (short)(hidden ^ key);
        public static short NewKey() => (short)HiddenKeys.NonZero(-32768, 32767);
    }
}
