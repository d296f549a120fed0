/*
 * Holds an sbyte XORed with a key of the same type. Reads, steps, formatting and comparison go
 * through _hidden, which uses the nested Cipher, and the static EncryptDecrypt masks loose values
 * without an instance. The same call hides and reveals, so the caller must keep track of which
 * form a loose value is in and which key made it.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A sbyte that never lies in memory in plain form. Use it like a sbyte.</summary>
public struct ZObscuredSByte : IZObscuredType, IFormattable, IEquatable<ZObscuredSByte>, IComparable<ZObscuredSByte>, IComparable<sbyte>, IComparable
{
    private Hidden<sbyte, sbyte, sbyte, Cipher> _hidden;

    public ZObscuredSByte(sbyte value) => _hidden.Set(value);

    public void Init(sbyte value) => this = new ZObscuredSByte(value);
    /// <summary>
    /// Accepts -128 to 127; text for a number outside that throws OverflowException, and text that
    /// is no integer throws FormatException.
    /// </summary>
    public void Init(string value) => Init(sbyte.Parse(value, CultureInfo.InvariantCulture));
    public void SetValue(string value) => Init(value);

    /// <summary>Hides a plain value, reveals a hidden one.</summary>
    public static sbyte EncryptDecrypt(sbyte value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 selects the current default key.
    /// </summary>
    public static sbyte EncryptDecrypt(sbyte value, sbyte key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);

    /// <summary>
    /// Sets the default used from now on by the static methods; a loose value hidden earlier still
    /// needs its old key.
    /// </summary>
    public static void SetNewCryptoKey(sbyte newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public sbyte GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(sbyte encrypted) => _hidden.SetEncrypted(encrypted);
    public sbyte GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredSByte(sbyte value) => new(value);
    public static implicit operator sbyte(ZObscuredSByte value) => value._hidden.Read();

    public static ZObscuredSByte operator ++(ZObscuredSByte value)
    {
        // Computed as int and cast back, so 127 + 1 becomes -128 in the default unchecked context.
        value._hidden.Change((sbyte)(value._hidden.Read() + 1));
        return value;
    }

    public static ZObscuredSByte operator --(ZObscuredSByte value)
    {
        // Here -128 - 1 becomes 127 in the same way.
        value._hidden.Change((sbyte)(value._hidden.Read() - 1));
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Without a provider the current culture applies, unlike the parameterless ToString, which is
    /// invariant.
    /// </summary>
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredSByte other && Equals(other);
    public bool Equals(ZObscuredSByte obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredSByte other) => CompareTo(other._hidden.Read());
    public int CompareTo(sbyte other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<sbyte, sbyte, sbyte>
    {
        public static sbyte Key { get; set; } = 0x5B;
        /// <summary>
        /// Both operands widen to int with their sign, so the XOR stays within sbyte and the cast
        /// loses nothing: -1 ^ 0x5B is -92, and -92 ^ 0x5B is -1.
        /// </summary>
        public static sbyte Hide(sbyte plain, sbyte key) => (sbyte)(plain ^ key);
        public static sbyte Reveal(sbyte hidden, sbyte key) => (sbyte)(hidden ^ key);
        /// <summary>
        /// The bounds span 0, a key that would leave the value unmasked, so the draw goes through
        /// HiddenKeys.NonZero.
        /// </summary>
        public static sbyte NewKey() => (sbyte)HiddenKeys.NonZero(-128, 127);
    }
}
