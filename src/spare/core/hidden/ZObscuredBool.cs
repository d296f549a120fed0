/*
 * Keeps a bool as a masked integer and turns it back on demand. Instance members work through the
 * _hidden field, whose Hidden type is given the nested Cipher for the key, the masking and the
 * unmasking. The static Encrypt and Decrypt go to Cipher directly and touch no instance. The
 * implicit conversions hide on the way in and read on the way out, so callers can assign and test
 * it as a plain bool.
 */
namespace ZAntiCheat;

/// <summary>A bool that never lies in memory in plain form. Use it like a bool.</summary>
public struct ZObscuredBool : IZObscuredType, IEquatable<ZObscuredBool>, IComparable<ZObscuredBool>, IComparable<bool>, IComparable
{
    private Hidden<bool, byte, int, Cipher> _hidden;

    public ZObscuredBool(bool value) => _hidden.Set(value);

    public void Init(bool value) => this = new ZObscuredBool(value);
    public void Init(string value) => Init(bool.Parse(value));

    public static int Encrypt(bool value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 stands for the current default key, so a form made with it needs that same default to
    /// be in force when it is decrypted.
    /// </summary>
    public static int Encrypt(bool value, byte key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);
    public static bool Decrypt(int value) => Cipher.Reveal(value, Cipher.Key);
    public static bool Decrypt(int value, byte key) => Cipher.Reveal(value, key == 0 ? Cipher.Key : key);

    public static void SetNewCryptoKey(byte newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public int GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(int encrypted) => _hidden.SetEncrypted(encrypted);
    public bool GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredBool(bool value) => new(value);
    public static implicit operator bool(ZObscuredBool value) => value._hidden.Read();

    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString();

    public override bool Equals(object? obj) => obj is ZObscuredBool other && Equals(other);
    public bool Equals(ZObscuredBool obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredBool other) => CompareTo(other._hidden.Read());
    public int CompareTo(bool other) => _hidden.Read().CompareTo(other);
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<bool, byte, int>
    {
        private const int TrueMark = 0xB6, FalseMark = 0x4F;

        public static byte Key { get; set; } = 0xD1;
        /// <summary>
        /// Under key 0xD1, true becomes 0xB6 ^ 0xD1 = 0x67 and false becomes 0x4F ^ 0xD1 = 0x9E.
        /// </summary>
        public static int Hide(bool plain, byte key) => (plain ? TrueMark : FalseMark) ^ key;
        /// <summary>
        /// Only the false mark under this key reads as false; any other number gives true.
        /// </summary>
        public static bool Reveal(int hidden, byte key) => hidden != (FalseMark ^ key);
        public static byte NewKey() => (byte)SharedRandom.Range(1, 150);
    }
}
