namespace ZMatch3;

/// <summary>The stacked places of one cell, from the top down.</summary>
public enum ZElementLayer
{
    NULL,
    FLAP,
    ROPE,
    JELLY,
    CIRRUS,
    WOOD,
    ICE,
    BUBBLE,

    /// <summary>The pieces that match and fall.</summary>
    OBJECT,

    /// <summary>The ground below the pieces.</summary>
    SAND,
    COUNT,
}

/// <summary>The slot of an element within its layer of a cell. Every element made so far takes the centre.</summary>
public enum ZCellShape
{
    CENTER,
    WEST,
    SOUTH,
    COUNT,
}
