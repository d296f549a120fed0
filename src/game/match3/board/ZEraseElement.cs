using System.Runtime.CompilerServices;

namespace ZMatch3;

/// <summary>One piece or obstacle on the board.</summary>
public class ZEraseElement
{
    public sealed class ZEraseElementEqualComparer : IEqualityComparer<ZEraseElement>
    {
        public bool Equals(ZEraseElement? a, ZEraseElement? b) => ReferenceEquals(a, b) || a?.id == b?.id;
        public int GetHashCode(ZEraseElement e) => e.id;
    }

    /// <summary>The state slots through which the rules coordinate.</summary>
    public enum CommonIntKey
    {
        /// <summary>1 on the two pieces of the swap in progress.</summary>
        OPERATED,

        /// <summary>The last pattern search that claimed the piece.</summary>
        PATTERN_CHECK_TURN,

        /// <summary>1 while a running rule step holds the piece.</summary>
        MATCHING,
        FALLING,

        /// <summary>1 on a piece that a generator has just made.</summary>
        GENERATED_THIS_TURN,

        /// <summary>The tick in which the piece last landed; 0 when it has never fallen.</summary>
        FALL_ENDED,
        LEVEL,
        FALLING_SPEED,
        FALLING_LEN,

        /// <summary>The colours that a rainbow cake has left; 0 until the first is taken.</summary>
        COLOR,
        COUNT,
    }

    /// <summary>The event mark on a normal piece.</summary>
    public const string SUBSCRIPT = "SubscriptElement";

    public const int MSG_BUFFER_COUNT = 10;

    [InlineArray((int)CommonIntKey.COUNT)]
    private struct Slots
    {
        private int first;
    }

    [InlineArray(MSG_BUFFER_COUNT)]
    private struct GroupIds
    {
        private uint first;
    }

    public static readonly ZEraseElementEqualComparer EqualityComparer = new();

    private readonly ZDropInfo _dropInfo = new();
    private ZTableM3Element.Entry _data;
    private ZCoordinate[]? _coordinates;
    private Slots _values;
    private GroupIds _msgGroupIds;

    public ZEraseElement(ZElementName name, string? param, ZCellShape shape)
    {
        id = ZRulesPerThread.Current.nextElementId++;
        this.name = name;
        this.shape = shape;
        this.param = param;
        _data = Row(name);
        _values[(int)CommonIntKey.LEVEL] = _data.Level;
    }

    /// <summary>The presentation's view; cleared when it must make a new one.</summary>
    public object? view { get; set; }

    public int id { get; }
    public ZElementName name { get; private set; }
    public ZCellShape shape { get; }

    /// <summary>The text that the level file gives with the kind, or the event mark.</summary>
    public string? param { get; protected set; }

    /// <summary>An inactive element stays in its cell but nothing finds it. Update the cell after a change.</summary>
    public bool isActive { get; set; } = true;

    /// <summary>The cell the element was last stored in; none once removed.</summary>
    public ZEraseCell? currentCell { get; private set; }

    /// <summary>The lowest column and row that the element covers.</summary>
    public ZCoordinate coordinate { get; private set; }

    /// <summary>The falls that the view still has to play.</summary>
    public ZDropInfo dropInfo => _dropInfo;

    public ZTableM3Element.Entry cfg => _data;
    public ZElementGroup group => _data.Group;
    public ZElementLayer layer => _data.Layer;
    public int width => _data.Width;
    public int height => _data.Height;
    public int level => _data.Level;
    public int color => _data.EraseColor;
    public bool canMatch => _data.CanMatch == 1;
    public bool canDrop => _data.CanDrop == 1;
    public bool canSwap => _data.CanSwap == 1;
    public bool canShuffle => _data.CanShuffle == 1;
    public bool frozen => _data.Frozen == 1;
    public bool hide_object => _data.HideObject == 1;
    public bool hideLowerLayerAppear => _data.HideLowerLayerAppear == 1;

    /// <summary>2 stops explosions, 1 leaves it to the layer below, 0 lets them through.</summary>
    public int exploreBlock => _data.ExploreBlock;
    public bool SpreadJam => _data.SpreadJam == 1;
    public bool SpreadBlock => _data.SpreadBlock == 1;
    public bool pass_same_level_msg => _data.PassSameLevelMsg == 1;
    public bool pass_neighbor_msg => _data.PassNeighborMsg == 1;
    public string prefab => _data.Prefab ?? "";
    public string resource => _data.Resource ?? "";
    public string groundLayer => _data.GroundLayer ?? "";

    /// <summary>A normal piece that carries the event item.</summary>
    public bool HasSubscript => param == SUBSCRIPT && ZEraseDefine.IsNormalElement(name);

    /// <summary>A running rule step holds the piece.</summary>
    public bool isHeld => GetCommonValue(CommonIntKey.MATCHING) != 0;

    public string GetGroupString() => ZEraseDefine.GetGroupString(_data.Group);

    public void SetCurrentCell(ZEraseCell? cell) => currentCell = cell;

    public void SetCoordinate(ZCoordinate origin)
    {
        coordinate = origin;
        _coordinates = null;
    }

    /// <summary>The covered cells, column by column from the origin.</summary>
    public ZCoordinate[] GetCoordinates()
    {
        if (_coordinates is null)
        {
            _coordinates = new ZCoordinate[width * height];
            for (var i = 0; i < _coordinates.Length; i++)
                _coordinates[i] = new(coordinate.x + i / height, coordinate.y + i % height);
        }
        return _coordinates;
    }

    public int GetCommonValue(CommonIntKey key) => _values[(int)key];
    public void SetCommonValue(CommonIntKey key, int value) => _values[(int)key] = value;

    /// <summary>Turns the element into another kind in place. Its identity, state and cell stay.</summary>
    public void ReplaceElement(ZElementName newName)
    {
        if (newName == name)
            return;
        name = newName;
        _data = Row(newName);
        _coordinates = null;
        view = null;
    }

    /// <summary>
    /// The element has not answered a message of this group yet; it remembers the last ten. Group 0 is always answered.
    /// </summary>
    public bool HandleMsg(uint groupId)
    {
        if (groupId == 0)
            return true;
        for (var i = 0; i < MSG_BUFFER_COUNT; i++)
        {
            if (_msgGroupIds[i] == groupId)
                return false;
            if (_msgGroupIds[i] == 0)
            {
                _msgGroupIds[i] = groupId;
                return true;
            }
        }
        for (var i = 1; i < MSG_BUFFER_COUNT; i++)
            _msgGroupIds[i - 1] = _msgGroupIds[i];
        _msgGroupIds[MSG_BUFFER_COUNT - 1] = groupId;
        return true;
    }

    /// <summary>An element that takes another's place has answered what that one answered: one wave hits once.</summary>
    public void InheritMsgMemory(ZEraseElement old) => _msgGroupIds = old._msgGroupIds;

    /// <summary>The element deals with a message of this colour that its rule row does not ignore.</summary>
    public virtual bool CanHandleMsgExt(string msg, int color) => true;

    public override string ToString() => $"{name}{coordinate}";

    private static ZTableM3Element.Entry Row(ZElementName name) => ZTableManager.Instance.GetM3ElementByID(name)
        ?? throw new InvalidOperationException($"m3_element has no row for {name}");
}
