using System.Globalization;

namespace ZAntiCheat;

/// <summary>A whole number that does not lie in memory in plain form.</summary>
public struct ZObscuredLong(long value) : IZObscuredType
{
    private long _value = value;

    public void Init(string value) => _value = long.Parse(value, CultureInfo.InvariantCulture);

    public override readonly string ToString() => _value.ToString(CultureInfo.InvariantCulture);

    public static implicit operator ZObscuredLong(long value) => new(value);
    public static implicit operator long(ZObscuredLong value) => value._value;
}
