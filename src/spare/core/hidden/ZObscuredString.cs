/*
 * Holds a text as the bytes of its XOR-scrambled characters, next to the key that scrambled them
 * and a hash over both. Set and SetEncrypted write these fields together and seal them last;
 * InternalDecrypt checks the seal, reports a mismatch to ZAntiCheatManager and restores the text.
 * The static default key serves new texts, while an object keeps its own key until it is re-keyed.
 */
using System.Runtime.InteropServices;

namespace ZAntiCheat;

/// <summary>A text that never lies in memory in plain form. No text at all reads back as the empty one.</summary>
public sealed class ZObscuredString
    : IZObscuredType, IEquatable<ZObscuredString>, IComparable<ZObscuredString>, IComparable<string>, IComparable
{
    /// <summary>
    /// Default for the class; changing it leaves existing objects readable, as they keep
    /// currentCryptoKey.
    /// </summary>
    private static string cryptoKey = "k7Rq";

    private string? currentCryptoKey;
    private byte[]? hiddenValue;
    private bool inited;
    private int _seal;

    public ZObscuredString() { }
    public ZObscuredString(string? value) => Init(value);

    /// <summary>The number of characters, known without reading the text.</summary>
    public int Length => (hiddenValue?.Length ?? 0) / 2;

    public void Init(string? value) => Set(value, cryptoKey);

    /// <summary>Scrambles a plain text, restores a scrambled one.</summary>
    public static string EncryptDecrypt(string? value, string? key = null)
    {
        if (string.IsNullOrEmpty(value))
            return "";
        if (string.IsNullOrEmpty(key))
            key = cryptoKey;
        return string.Create(value.Length, (value, key), static (result, from) =>
        {
            // The key repeats along the text: with a four-character key, characters 0 and 4 meet
            // the same key character.
            for (var i = 0; i < result.Length; i++)
                result[i] = (char)(from.value[i] ^ from.key[i % from.key.Length]);
        });
    }

    public static byte[] InternalEncrypt(string? value, string? key = null) => GetBytes(EncryptDecrypt(value, key));

    public static byte[] GetBytes(string str) => MemoryMarshal.AsBytes(str.AsSpan()).ToArray();
    public static string GetString(byte[] bytes) => new(MemoryMarshal.Cast<byte, char>(bytes));

    public static bool ArraysEquals(byte[]? a1, byte[]? a2) =>
        ReferenceEquals(a1, a2) || (a1 is not null && a2 is not null && a1.AsSpan().SequenceEqual(a2));

    /// <summary>
    /// The new key needs at least one character, since EncryptDecrypt takes positions modulo its
    /// length.
    /// </summary>
    public static void SetNewCryptoKey(string newKey) => cryptoKey = newKey;

    public void ApplyNewCryptoKey()
    {
        // The text is read under the old key before Set replaces it. An object not yet set has a
        // null key, so it also comes through here and gets its bytes.
        if (currentCryptoKey != cryptoKey)
            Set(InternalDecrypt(), cryptoKey);
    }

    public void RandomizeCryptoKey() =>
        Set(InternalDecrypt(), SharedRandom.Range(int.MinValue, int.MaxValue).ToString());

    /// <summary>The text scrambled under the default key, which becomes the object's own.</summary>
    public string GetEncrypted()
    {
        ApplyNewCryptoKey();
        return GetString(hiddenValue!);
    }

    public void SetEncrypted(string encrypted)
    {
        // An existing key is kept, so the incoming text must have been scrambled under that key.
        if (string.IsNullOrEmpty(currentCryptoKey))
            currentCryptoKey = cryptoKey;
        hiddenValue = GetBytes(encrypted);
        inited = true;
        _seal = Seal();
    }

    public string GetDecrypted() => InternalDecrypt();

    public static implicit operator ZObscuredString?(string? value) => value is null ? null : new(value);
    public static implicit operator string?(ZObscuredString? value) => value?.InternalDecrypt();

    public static bool operator ==(ZObscuredString? a, ZObscuredString? b)
    {
        if (ReferenceEquals(a, b))
            return true;
        if (a is null || b is null)
            return false;
        // Under one key equal bytes mean equal texts, so nothing is decrypted; different keys
        // force a comparison of the plain texts.
        return a.currentCryptoKey == b.currentCryptoKey
            ? ArraysEquals(a.hiddenValue, b.hiddenValue)
            : a.InternalDecrypt() == b.InternalDecrypt();
    }

    public static bool operator !=(ZObscuredString? a, ZObscuredString? b) => !(a == b);

    public override bool Equals(object? obj) => obj is ZObscuredString other && this == other;
    public bool Equals(ZObscuredString? value) => value is not null && this == value;
    public bool Equals(ZObscuredString? value, StringComparison comparisonType) =>
        value is not null && string.Equals(InternalDecrypt(), value.InternalDecrypt(), comparisonType);

    public int CompareTo(ZObscuredString? other) => CompareTo(other?.InternalDecrypt());
    public int CompareTo(string? other) => string.Compare(InternalDecrypt(), other, StringComparison.CurrentCulture);
    public int CompareTo(object? obj) => InternalDecrypt().CompareTo(obj);

    /// <summary>
    /// Depends on the text, so do not call Init on an object while it serves as a dictionary key.
    /// </summary>
    public override int GetHashCode() => InternalDecrypt().GetHashCode();
    public override string ToString() => InternalDecrypt();

    private string InternalDecrypt()
    {
        // An object made without a text becomes the empty one on first read, which also gives
        // hiddenValue its array.
        if (!inited)
            Set("", cryptoKey);
        else if (_seal != Seal())
            ZAntiCheatManager.Report();
        return EncryptDecrypt(GetString(hiddenValue!), currentCryptoKey);
    }

    private void Set(string? value, string key)
    {
        currentCryptoKey = key;
        hiddenValue = InternalEncrypt(value, key);
        inited = true;
        // Must come after the key and the bytes, because Seal hashes both.
        _seal = Seal();
    }

    private int Seal()
    {
        // HashCode is seeded per process, so a seal is valid only within the running process and
        // must not be stored.
        var hash = new HashCode();
        hash.Add(currentCryptoKey);
        hash.AddBytes(hiddenValue);
        return hash.ToHashCode();
    }
}
