/*
 * Holds a uint XORed with a 32-bit key. Instance members pass through _hidden, which is given the
 * nested Cipher; the static Encrypt and Decrypt apply Cipher to loose numbers. Conversions to and
 * from uint are implicit, while the one to ZObscuredInt is explicit because large values change
 * sign.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A uint that never lies in memory in plain form. Use it like a uint.</summary>
public struct ZObscuredUInt : IZObscuredType, IFormattable, IEquatable<ZObscuredUInt>, IComparable<ZObscuredUInt>, IComparable<uint>, IComparable
{
    private Hidden<uint, uint, uint, Cipher> _hidden;

    public ZObscuredUInt(uint value) => _hidden.Set(value);

    public void Init(uint value) => this = new ZObscuredUInt(value);
    /// <summary>
    /// Takes 0 to 4294967295 as invariant text; "-1" or a larger number throws OverflowException.
    /// </summary>
    public void Init(string value) => Init(uint.Parse(value, CultureInfo.InvariantCulture));

    public static uint Encrypt(uint value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 means the default at the time of the call, so if the default changes before Decrypt,
    /// the old key must be passed there by value.
    /// </summary>
    public static uint Encrypt(uint value, uint key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);
    public static uint Decrypt(uint value) => Cipher.Reveal(value, Cipher.Key);
    public static uint Decrypt(uint value, uint key) => Cipher.Reveal(value, key == 0 ? Cipher.Key : key);

    /// <summary>
    /// Replaces the default only; numbers returned earlier by Encrypt are not converted.
    /// </summary>
    public static void SetNewCryptoKey(uint newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public uint GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(uint encrypted) => _hidden.SetEncrypted(encrypted);
    public uint GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredUInt(uint value) => new(value);
    public static implicit operator uint(ZObscuredUInt value) => value._hidden.Read();
    /// <summary>
    /// Keeps the 32 bits and reads them as signed in the default unchecked context: 3000000000
    /// becomes -1294967296. The result is a new ZObscuredInt built from the plain number.
    /// </summary>
    public static explicit operator ZObscuredInt(ZObscuredUInt value) => new((int)value._hidden.Read());

    public static ZObscuredUInt operator ++(ZObscuredUInt value)
    {
        // At 4294967295 the sum wraps to 0 in the default unchecked context.
        value._hidden.Change(value._hidden.Read() + 1);
        return value;
    }

    public static ZObscuredUInt operator --(ZObscuredUInt value)
    {
        // At 0 the difference wraps to 4294967295.
        value._hidden.Change(value._hidden.Read() - 1);
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Formats by the current culture; pass a provider when the output must not vary between
    /// devices.
    /// </summary>
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredUInt other && Equals(other);
    public bool Equals(ZObscuredUInt obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredUInt other) => CompareTo(other._hidden.Read());
    public int CompareTo(uint other) => _hidden.Read().CompareTo(other);
    /// <summary>
    /// Works with a boxed plain uint; null sorts first and any other type throws ArgumentException.
    /// </summary>
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<uint, uint, uint>
    {
        public static uint Key { get; set; } = 0xB5297A4D;
        /// <summary>
        /// With key 0xB5297A4D, 1 is stored as 0xB5297A4C.
        /// </summary>
        public static uint Hide(uint plain, uint key) => plain ^ key;
        public static uint Reveal(uint hidden, uint key) => hidden ^ key;
        /// <summary>
        /// The range starts at 1, as key 0 would leave the number in plain form.
        /// </summary>
        public static uint NewKey() => (uint)SharedRandom.Range(1, int.MaxValue);
    }
}
