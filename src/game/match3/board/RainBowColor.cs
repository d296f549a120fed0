namespace ZMatch3;

/// <summary>The colours a rainbow cake still holds: colour number c is bit c.</summary>
[Flags]
public enum RainBowColor
{
    None = 1,
    Blue = 2,
    Yellow = 4,
    White = 8,
    Green = 16,
    Red = 32,
    Purple = 64,
}
