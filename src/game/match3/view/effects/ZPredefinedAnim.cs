namespace ZMatch3;

/// <summary>The effects of one board.</summary>
public sealed class ZPredefinedAnim(ZEraseMapBoard? mapBoard)
{
    private readonly ZEraseMapBoard? _mapBoard = mapBoard;

    public ZAnimationPlayer? player => _mapBoard?.animPlayer;
}
