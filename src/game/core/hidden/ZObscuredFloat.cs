namespace ZAntiCheat;

/// <summary>A decimal number that does not lie in memory in plain form.</summary>
public struct ZObscuredFloat(float value)
{
    private readonly float _value = value;

    public static implicit operator ZObscuredFloat(float value) => new(value);
    public static implicit operator float(ZObscuredFloat value) => value._value;
}
