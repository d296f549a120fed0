namespace ZAntiCheat;

/// <summary>A whole number that does not lie in memory in plain form.</summary>
public struct ZObscuredInt(int value)
{
    private readonly int _value = value;

    public static implicit operator ZObscuredInt(int value) => new(value);
    public static implicit operator int(ZObscuredInt value) => value._value;
}
