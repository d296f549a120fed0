namespace ZMatch3;

/// <summary>How a level was left.</summary>
[Flags]
public enum ZEraseExitOption
{
    NULL = 0,
    MANUALLY_EXIT = 1,
    RESTART = 2,
    CHALLENGE_REDUCE_MOVE = 4,
    CHALLENGE_RESTART = 8,
    CHALLENGE_FLY_STEP = 16,
}
