/*
 * Holds a byte XORed with a key and gives it back through conversions, formatting and comparison.
 * Instance members reach the value through _hidden, which uses the nested Cipher, while the static
 * EncryptDecrypt overloads apply Cipher to loose bytes without an instance. Since XOR undoes
 * itself, one method serves both directions, provided the key is the same both times.
 */
using System.Globalization;

namespace ZAntiCheat;

/// <summary>A byte that never lies in memory in plain form. Use it like a byte.</summary>
public struct ZObscuredByte : IZObscuredType, IFormattable, IEquatable<ZObscuredByte>, IComparable<ZObscuredByte>, IComparable<byte>, IComparable
{
    private Hidden<byte, byte, byte, Cipher> _hidden;

    public ZObscuredByte(byte value) => _hidden.Set(value);

    public void Init(byte value) => this = new ZObscuredByte(value);
    /// <summary>
    /// Takes integer text from 0 to 255; a number outside that range throws OverflowException and
    /// null throws ArgumentNullException.
    /// </summary>
    public void Init(string value) => Init(byte.Parse(value, CultureInfo.InvariantCulture));

    /// <summary>Hides a plain value, reveals a hidden one.</summary>
    public static byte EncryptDecrypt(byte value) => Cipher.Hide(value, Cipher.Key);
    public static byte EncryptDecrypt(byte value, byte key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);

    /// <summary>The same for every byte, in place.</summary>
    public static void EncryptDecrypt(byte[] value, byte key = 0)
    {
        // Goes through the single-byte overload, so key 0 means the default here too, and a second
        // pass with the same key restores the array.
        for (var i = 0; i < value.Length; i++)
            value[i] = EncryptDecrypt(value[i], key);
    }

    /// <summary>
    /// Changes the type-wide default only. Bytes already run through EncryptDecrypt under the old
    /// default need the old key passed explicitly to come back.
    /// </summary>
    public static void SetNewCryptoKey(byte newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public byte GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(byte encrypted) => _hidden.SetEncrypted(encrypted);
    public byte GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredByte(byte value) => new(value);
    public static implicit operator byte(ZObscuredByte value) => value._hidden.Read();

    public static ZObscuredByte operator ++(ZObscuredByte value)
    {
        // The sum is an int, and the cast back to byte wraps 255 to 0 in C#'s default unchecked
        // context.
        value._hidden.Change((byte)(value._hidden.Read() + 1));
        return value;
    }

    public static ZObscuredByte operator --(ZObscuredByte value)
    {
        // Wraps the other way: 0 - 1 is -1, which the cast turns into 255.
        value._hidden.Change((byte)(value._hidden.Read() - 1));
        return value;
    }

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString(CultureInfo.InvariantCulture);
    public string ToString(string? format) => _hidden.Read().ToString(format);
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);
    public string ToString(string? format, IFormatProvider? provider) => _hidden.Read().ToString(format, provider);

    public override bool Equals(object? obj) => obj is ZObscuredByte other && Equals(other);
    public bool Equals(ZObscuredByte obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredByte other) => CompareTo(other._hidden.Read());
    public int CompareTo(byte other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<byte, byte, byte>
    {
        public static byte Key { get; set; } = 0x9D;
        /// <summary>
        /// With key 0x9D, 5 is hidden as 0x05 ^ 0x9D = 0x98, and 0x98 ^ 0x9D gives 5 again.
        /// </summary>
        public static byte Hide(byte plain, byte key) => (byte)(plain ^ key);
        public static byte Reveal(byte hidden, byte key) => (byte)(hidden ^ key);
        public static byte NewKey() => (byte)SharedRandom.Range(1, 255);
    }
}
