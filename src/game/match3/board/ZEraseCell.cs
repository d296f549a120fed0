namespace ZMatch3;

/// <summary>
/// One cell of the board: a stack of elements and what they add up to. The sums are kept up to date by
/// <see cref="Set"/> and <see cref="Remove"/>; after an element was switched on or off, call <see cref="UpdateState"/>.
/// </summary>
public sealed class ZEraseCell
{
    private const int LayerCount = (int)ZElementLayer.COUNT;

    // Bits of the layers that decide how a cell may move, and of those that can lie over the ground.
    private const int MoveLayers = (1 << ((int)ZElementLayer.OBJECT + 1)) - 1;
    private const int CoverLayers = MoveLayers & ~(1 << (int)ZElementLayer.NULL);

    private readonly ZEraseElement?[] _elements = new ZEraseElement?[LayerCount * (int)ZCellShape.COUNT];
    private readonly ZEraseElement _empty;

    // Which layers have an element in the centre.
    private int _filled;

    public ZEraseCell(int x, int y)
    {
        coordinate = new(x, y);
        _empty = ZEraseElementFactory.Create(ZElementName.EMPTY, null, ZCellShape.CENTER);
        _empty.SetCoordinate(coordinate);
        UpdateState();
    }

    public ZCoordinate coordinate { get; }

    /// <summary>How many running rule steps hold the cell.</summary>
    public int BlockCount { get; set; }
    public bool IsBlocked => BlockCount > 0;

    /// <summary>Drop steps that the cell still waits before it takes a piece.</summary>
    public int DropDelay { get; set; }

    /// <summary>Planes on their way to the cell.</summary>
    public int rocketTarget { get; set; }
    public bool IsRocketTarget => rocketTarget > 0;
    public bool IsSwapping { get; set; }

    /// <summary>Grass once grown never leaves.</summary>
    public bool hasJam { get; private set; }
    public bool canSpreadJam { get; private set; }
    public bool canDrop { get; private set; }
    public bool canSwap { get; private set; }
    public bool canShuffle { get; private set; }
    public bool exploreBlock { get; private set; }
    public bool isFrozen { get; private set; }
    public bool hideObject { get; private set; }

    /// <summary>The OBJECT slot holds a normal piece.</summary>
    public bool HasNormalElement => piece?.group == ZElementGroup.NORMAL;

    /// <summary>Something here keeps sand from spreading to the cell.</summary>
    public bool HasSpreadBlockElement
    {
        get
        {
            for (var left = _filled & ~(1 << (int)ZElementLayer.NULL); left != 0; left &= left - 1)
            {
                var e = _elements[BitOperations.TrailingZeroCount(left)]!;
                if (e.isActive && e.SpreadBlock)
                    return true;
            }
            return false;
        }
    }

    /// <summary>What falls, matches or stands here, below whatever covers it.</summary>
    public ZEraseElement? piece => Get(ZElementLayer.OBJECT, ZCellShape.CENTER);

    /// <summary>The piece, or the cell's own EMPTY element.</summary>
    public ZEraseElement pieceOrEmpty => piece ?? _empty;

    public ZEraseElement? Get(ZElementLayer layer, ZCellShape shape) => _elements[(int)layer + (int)shape * LayerCount];

    /// <summary>The element in the slot, or the cell's own EMPTY element.</summary>
    public ZEraseElement GetOrEmpty(ZElementLayer layer, ZCellShape shape) => Get(layer, shape) ?? _empty;

    public void Set(ZElementLayer layer, ZEraseElement element)
    {
        element.SetCurrentCell(this);
        _elements[(int)layer + (int)element.shape * LayerCount] = element;
        if (element.shape == ZCellShape.CENTER)
            _filled |= 1 << (int)layer;

        if (element.name == ZElementName.JAM)
            hasJam = true;
        if (layer <= ZElementLayer.OBJECT && element.isActive)
        {
            isFrozen |= element.frozen;
            hideObject |= element.hide_object;
            canDrop &= element.canDrop;
            canSwap &= element.canSwap;
            canShuffle &= element.canShuffle;
        }
        canSpreadJam = CheckCanCreateJam(GetTopElement(ZElementLayer.OBJECT));
        exploreBlock = CheckExploreBlock();
    }

    public ZEraseElement? Remove(ZElementLayer layer, ZCellShape shape)
    {
        var slot = (int)layer + (int)shape * LayerCount;
        var element = _elements[slot];
        if (element is null)
            return null;
        element.SetCurrentCell(null);
        _elements[slot] = null;
        if (shape == ZCellShape.CENTER)
            _filled &= ~(1 << (int)layer);
        UpdateState();
        return element;
    }

    public void UpdateState()
    {
        canDrop = canSwap = canShuffle = true;
        isFrozen = hideObject = false;
        for (var left = _filled; left != 0; left &= left - 1)
        {
            var layer = BitOperations.TrailingZeroCount(left);
            var e = _elements[layer]!;
            if (!e.isActive)
                continue;
            isFrozen |= e.frozen;
            hideObject |= e.hide_object;
            if (layer > (int)ZElementLayer.OBJECT)
                continue;
            canDrop &= e.canDrop;
            canSwap &= e.canSwap;
            canShuffle &= e.canShuffle;
        }
        canSpreadJam = CheckCanCreateJam(GetTopElement(ZElementLayer.OBJECT));
        exploreBlock = CheckExploreBlock();
    }

    /// <summary>The topmost active element down to the given layer.</summary>
    public ZEraseElement? GetTopElement(ZElementLayer endLayer) => TopOf(LayersDownTo(endLayer));

    public ZEraseElement? GetTopElementExceptBubble(ZElementLayer endLayer) =>
        TopOf(LayersDownTo(endLayer) & ~(1 << (int)ZElementLayer.BUBBLE));

    private static int LayersDownTo(ZElementLayer endLayer) => ((1 << ((int)endLayer + 1)) - 1) & ~(1 << (int)ZElementLayer.NULL);

    private ZEraseElement? TopOf(int layers)
    {
        for (var left = _filled & layers; left != 0; left &= left - 1)
        {
            var e = _elements[BitOperations.TrailingZeroCount(left)]!;
            if (e.isActive)
                return e;
        }
        return null;
    }

    /// <summary>The element that takes a message here, or none: the first that neither passes nor stops it.</summary>
    public ZEraseElement? MsgTarget(string msg, int color) => MsgTarget(ZMsgUtil.Column(msg), color);

    public ZEraseElement? MsgTarget(ZEraseMsg msg) => MsgTarget(msg.column, msg.color);

    private ZEraseElement? MsgTarget(int column, int color)
    {
        for (var left = _filled; left != 0; left &= left - 1)
        {
            var e = _elements[BitOperations.TrailingZeroCount(left)]!;
            if (!e.isActive)
                continue;
            switch (ZMsgUtil.MsgHandleType(e, column, color))
            {
                case ZEraseMsgHandleType.IGNORE: return null;
                case ZEraseMsgHandleType.DEAL: return e;
            }
        }
        return ZMsgUtil.MsgHandleType(_empty, column, color) == ZEraseMsgHandleType.DEAL ? _empty : null;
    }

    /// <summary>Explosions stop here: the first element from the top that has an opinion decides.</summary>
    public bool CheckExploreBlock()
    {
        for (var left = _filled & CoverLayers; left != 0; left &= left - 1)
        {
            var e = _elements[BitOperations.TrailingZeroCount(left)]!;
            if (e.isActive && e.exploreBlock != 1)
                return e.exploreBlock == 2;
        }
        return false;
    }

    public bool CheckCanCreateJam(ZEraseElement? top) => top?.SpreadJam ?? true;
}
