namespace ZMatch3;

/// <summary>A bomb that each erased piece of its colour charges.</summary>
public sealed class ZEraseEnergyBombElement(ZElementName name, string? param, ZCellShape shape) : ZEraseElement(name, param, shape)
{
    /// <summary>Charges left until it explodes.</summary>
    public int energy { get; set; } = ZEraseDefine.GameConfig?.M3EnergyBombCapacity ?? 0;
}

/// <summary>A nest with up to four eggs.</summary>
public sealed class ZEraseDishElement : ZEraseElement
{
    public ZEraseDishElement(ZElementName name, string? param, ZCellShape shape) : base(name, param, shape)
    {
        if (int.TryParse(param, out var count))
        {
            dishCount = count;
            return;
        }
        dishCount = ZEraseDefine.MAX_DISH_COUNT;
        this.param = dishCount.ToString();
    }

    public int dishCount { get; set; }
}

/// <summary>A cake that holds one towel of each colour of its set.</summary>
public sealed class ZEraseRainbowCakeElement : ZEraseElement
{
    private readonly int _initialColors;

    public ZEraseRainbowCakeElement(ZElementName name, string? param, ZCellShape shape) : base(name, param, shape)
    {
        // The set always holds the bit of "no colour": an empty one must not look like a cake that was never hit.
        int.TryParse(param, out var colors);
        _initialColors = colors | (int)RainBowColor.None;
        this.param = _initialColors.ToString();
    }

    /// <summary>The bits of the colours it still holds, with <see cref="RainBowColor.None"/>; only that one when it is done.</summary>
    public int colors
    {
        get => GetCommonValue(CommonIntKey.COLOR) is var left and not 0 ? left : _initialColors;
        set => SetCommonValue(CommonIntKey.COLOR, value | (int)RainBowColor.None);
    }

    /// <summary>The towels that it still holds: one of each colour.</summary>
    public int towelCount => BitOperations.PopCount((uint)(colors & ~(int)RainBowColor.None));

    public bool isDone => colors == (int)RainBowColor.None;

    public override bool CanHandleMsgExt(string msg, int color) => color == 0 || (colors & (1 << color)) != 0;
}

/// <summary>The last step of a shell takes no hits: all shells leave together.</summary>
public sealed class ZEraseShellElement(ZElementName name, string? param, ZCellShape shape) : ZEraseElement(name, param, shape)
{
    public override bool CanHandleMsgExt(string msg, int color) => name != ZElementName.SHELL1;
}

/// <summary>Planks that only their own colour, or a colourless hit, breaks.</summary>
public sealed class ZEraseColorBoxElement : ZEraseElement
{
    public ZEraseColorBoxElement(ZElementName name, string? param, ZCellShape shape) : base(name, param, shape)
    {
        int.TryParse(param, out var number);
        woodColor = number;
    }

    public int woodColor { get; }

    public override bool CanHandleMsgExt(string msg, int color) => color == 0 || color == woodColor;
}

/// <summary>A trapdoor that covers its cell while active and turns over every few moves.</summary>
public sealed class ZEraseFlapElement : ZEraseElement
{
    public ZEraseFlapElement(ZElementName name, string? param, ZCellShape shape) : base(name, param, shape)
    {
        currentRound = ZPlayedLevel.current?.eraseFlow?.operationRound ?? 0;
        isActive = !bool.TryParse(param, out var active) || active;
    }

    /// <summary>The move of its last turn.</summary>
    public int currentRound { get; set; }
}

/// <summary>A hole that gophers look out of.</summary>
public sealed class ZEraseMouseHoleElement(ZElementName name, string? param, ZCellShape shape) : ZEraseElement(name, param, shape)
{
    public enum HoleState
    {
        MOUSE,
        EMPTY,
        WAIT,
    }

    public HoleState holeState { get; private set; } = param == "1" ? HoleState.MOUSE : HoleState.EMPTY;

    public void SetHoleState(HoleState state) => holeState = state;

    public override bool CanHandleMsgExt(string msg, int color) => holeState == HoleState.MOUSE;
}

/// <summary>A strawberry plant with as many hits as its level.</summary>
public sealed class ZEraseGadflyElement : ZEraseElement
{
    public ZEraseGadflyElement(ZElementName name, string? param, ZCellShape shape) : base(name, param, shape) => hpCount = level;

    public int hpCount { get; set; }
}
