namespace ZMatch3;

/// <summary>A step between neighbouring cells; a diagonal is the sum of its two parts.</summary>
[Flags]
public enum ZDirection : byte
{
    NONE = 0,
    LEFT = 1,
    RIGHT = 2,
    TOP = 16,
    BOTTOM = 32,
    LEFT_TOP = LEFT | TOP,
    RIGHT_TOP = RIGHT | TOP,
    LEFT_BOTTOM = LEFT | BOTTOM,
    RIGHT_BOTTOM = RIGHT | BOTTOM,
}
