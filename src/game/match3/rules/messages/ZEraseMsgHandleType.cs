namespace ZMatch3;

/// <summary>What an element does with a message that reaches its cell.</summary>
public enum ZEraseMsgHandleType
{
    /// <summary>Leaves it to the layers below.</summary>
    PASS,

    /// <summary>Stops it: nobody in the cell reacts.</summary>
    IGNORE,

    /// <summary>Takes it.</summary>
    DEAL,
}
