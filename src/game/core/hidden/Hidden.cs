namespace ZAntiCheat;

/// <summary>How one plain type is hidden.</summary>
internal interface IHidingCipher<TPlain, TKey, THidden>
{
    /// <summary>The key of every new value.</summary>
    static abstract TKey Key { get; set; }
    static abstract TKey NewKey();
    static abstract THidden Hide(TPlain plain, TKey key);
    static abstract TPlain Reveal(THidden hidden, TKey key);
}

/// <summary>
/// What the hidden value types share: the hidden form, its key and a seal that breaks when either is altered in memory.
/// Storage that is all zero is a value that was never set; it reads as zero.
/// </summary>
internal struct Hidden<TPlain, TKey, THidden, TCipher> : IEquatable<Hidden<TPlain, TKey, THidden, TCipher>>
    where TPlain : struct, IEquatable<TPlain>
    where TKey : struct, IEquatable<TKey>
    where THidden : struct
    where TCipher : IHidingCipher<TPlain, TKey, THidden>
{
    private TKey currentCryptoKey;
    private THidden hiddenValue;
    private bool inited;
    private int _seal;

    public void Set(TPlain plain) => Set(plain, TCipher.Key);

    /// <summary>A new value under the key that is there.</summary>
    public void Change(TPlain plain) => Set(plain, currentCryptoKey);

    public TPlain Read()
    {
        if (!inited)
            Set(default);
        else if (_seal != Seal())
            ZAntiCheatManager.Report();
        return TCipher.Reveal(hiddenValue, currentCryptoKey);
    }

    public void ApplyNewCryptoKey()
    {
        if (!currentCryptoKey.Equals(TCipher.Key))
            Set(Read());
    }

    public void RandomizeCryptoKey() => Set(Read(), TCipher.NewKey());

    public THidden GetEncrypted()
    {
        ApplyNewCryptoKey();
        return hiddenValue;
    }

    public void SetEncrypted(THidden encrypted)
    {
        if (currentCryptoKey.Equals(default))
            currentCryptoKey = TCipher.Key;
        hiddenValue = encrypted;
        inited = true;
        _seal = Seal();
    }

    public readonly bool Equals(Hidden<TPlain, TKey, THidden, TCipher> other) => Plain().Equals(other.Plain());

    private readonly TPlain Plain() => inited ? TCipher.Reveal(hiddenValue, currentCryptoKey) : default;

    private readonly int Seal() => HashCode.Combine(currentCryptoKey, hiddenValue);

    private void Set(TPlain plain, TKey key)
    {
        currentCryptoKey = key;
        hiddenValue = TCipher.Hide(plain, key);
        inited = true;
        _seal = Seal();
    }
}

internal static class HiddenKeys
{
    /// <summary>0 is no key: it would hide nothing.</summary>
    public static int NonZero(int from, int below)
    {
        int key;
        do
            key = SharedRandom.Range(from, below);
        while (key == 0);
        return key;
    }
}
