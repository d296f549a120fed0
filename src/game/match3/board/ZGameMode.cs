namespace ZMatch3;

/// <summary>The kind of play a level was started for.</summary>
public enum ZGameMode
{
    NORMAL,
    MASTER,
    TREASURE,
}

/// <summary>What limits a page: a number of moves or of seconds.</summary>
public enum ZMapMode
{
    MOVE,
    TIME,
}
