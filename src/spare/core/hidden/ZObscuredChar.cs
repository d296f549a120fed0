/*
 * Holds a char as its UTF-16 code XORed with a 16-bit key. The instance side reads and writes
 * through _hidden with the nested Cipher, and the static EncryptDecrypt does the same masking on
 * loose chars. Both directions are the same XOR, so a hidden char comes back only under the key
 * that hid it.
 */
namespace ZAntiCheat;

/// <summary>A char that never lies in memory in plain form. Use it like a char.</summary>
public struct ZObscuredChar : IZObscuredType, IEquatable<ZObscuredChar>, IComparable<ZObscuredChar>, IComparable<char>, IComparable
{
    private Hidden<char, char, char, Cipher> _hidden;

    public ZObscuredChar(char value) => _hidden.Set(value);

    public void Init(char value) => this = new ZObscuredChar(value);
    /// <summary>
    /// The text must be exactly one UTF-16 unit long; an empty or longer one throws
    /// FormatException, and null throws ArgumentNullException.
    /// </summary>
    public void Init(string value) => Init(char.Parse(value));
    public void SetValue(string value) => Init(value);

    /// <summary>Hides a plain value, reveals a hidden one.</summary>
    public static char EncryptDecrypt(char value) => Cipher.Hide(value, Cipher.Key);
    /// <summary>
    /// Key 0 selects the current default, because XOR with 0 would return the char unchanged.
    /// </summary>
    public static char EncryptDecrypt(char value, char key) => Cipher.Hide(value, key == 0 ? Cipher.Key : key);

    public static void SetNewCryptoKey(char newKey) => Cipher.Key = newKey;
    public void ApplyNewCryptoKey() => _hidden.ApplyNewCryptoKey();
    public void RandomizeCryptoKey() => _hidden.RandomizeCryptoKey();

    /// <summary>The hidden form under the type's default key, which becomes the value's own.</summary>
    public char GetEncrypted() => _hidden.GetEncrypted();
    public void SetEncrypted(char encrypted) => _hidden.SetEncrypted(encrypted);
    public char GetDecrypted() => _hidden.Read();

    public static implicit operator ZObscuredChar(char value) => new(value);
    public static implicit operator char(ZObscuredChar value) => value._hidden.Read();

    public static ZObscuredChar operator ++(ZObscuredChar value)
    {
        value._hidden.Change((char)(value._hidden.Read() + 1));
        return value;
    }

    public static ZObscuredChar operator --(ZObscuredChar value)
    {
        value._hidden.Change((char)(value._hidden.Read() - 1));
        return value;
    }

    /// <summary>
    /// Hashes the plain char, so the same char gives the same hash whatever key hides it.
    /// </summary>
    public override int GetHashCode() => _hidden.Read().GetHashCode();
    public override string ToString() => _hidden.Read().ToString();
    public string ToString(IFormatProvider? provider) => _hidden.Read().ToString(provider);

    public override bool Equals(object? obj) => obj is ZObscuredChar other && Equals(other);
    public bool Equals(ZObscuredChar obj) => _hidden.Equals(obj._hidden);
    public int CompareTo(ZObscuredChar other) => CompareTo(other._hidden.Read());
    public int CompareTo(char other) => _hidden.Read().CompareTo(other);
    /// <summary>
    /// Expects a boxed plain char; null sorts before any char, and another type throws
    /// ArgumentException.
    /// </summary>
    public int CompareTo(object? obj) => _hidden.Read().CompareTo(obj);

    private readonly struct Cipher : IHidingCipher<char, char, char>
    {
        public static char Key { get; set; } = '\u7C4D';
        /// <summary>
        /// 'A' (0x0041) under key 0x7C4D is stored as 0x7C0C.
        /// </summary>
        public static char Hide(char plain, char key) => (char)(plain ^ key);
        public static char Reveal(char hidden, char key) => (char)(hidden ^ key);
        public static char NewKey() => (char)SharedRandom.Range(1, 65535);
    }
}
