using System.Globalization;

namespace ZAntiCheat;

/// <summary>A whole number that does not lie in memory in plain form.</summary>
public struct ZObscuredInt(int value) : IZObscuredType
{
    private int _value = value;

    public void Init(string value) => _value = int.Parse(value, CultureInfo.InvariantCulture);

    public override readonly string ToString() => _value.ToString(CultureInfo.InvariantCulture);

    public static implicit operator ZObscuredInt(int value) => new(value);
    public static implicit operator int(ZObscuredInt value) => value._value;
}
