namespace ZMatch3;

/// <summary>One cell of a rope: its lock at an end, or a piece of cord. Ropes may cross.</summary>
public sealed class ZEraseRopeElement(ZElementName name, string? param, ZCellShape shape) : ZEraseElement(name, param, shape)
{
    /// <summary>Where this cell lies in one rope.</summary>
    public readonly record struct RopeCellInfo(int ropeIndex, int ropeCellIndex, bool isEnd, bool isFirst);

    /// <summary>One cell of a rope that is being cut.</summary>
    public struct EraseRope
    {
        public bool isHead;
        public int ropeIndex;
        public int ropeCellIndex;
        public int animationType;
        public ZEraseRopeElement e;
    }

    public int ropeColor { get; private set; }

    /// <summary>The ropes of the board, shared by all rope elements; cut ropes leave it.</summary>
    public List<ZEraseMapData.RopeData> ropeList { get; private set; } = [];
    public ZEraseMapBase? map { get; private set; }
    public Dictionary<int, RopeCellInfo> ropeCellInfos { get; private set; } = [];
    public ZEraseRopeElement? left { get; private set; }
    public ZEraseRopeElement? right { get; private set; }
    public ZEraseRopeElement? top { get; private set; }
    public ZEraseRopeElement? bottom { get; private set; }

    /// <summary>Some rope runs through this cell.</summary>
    public bool InRope => ropeList.Exists(rope => rope.ropeCells.Contains(coordinate));

    public void Init(int color, List<ZEraseMapData.RopeData> ropes, ZEraseMapBase map)
    {
        ropeColor = color;
        ropeList = ropes;
        this.map = map;
        left = Neighbour(ZDirection.LEFT);
        right = Neighbour(ZDirection.RIGHT);
        top = Neighbour(ZDirection.TOP);
        bottom = Neighbour(ZDirection.BOTTOM);

        ropeCellInfos.Clear();
        foreach (var rope in ropes)
        {
            var index = rope.ropeCells.IndexOf(coordinate);
            if (index >= 0)
                ropeCellInfos[rope.ropeIndex] = new(rope.ropeIndex, index, index == rope.ropeCells.Count - 1, index == 0);
        }
    }

    /// <summary>Takes the place of another rope element.</summary>
    public void Init(ZEraseRopeElement other)
    {
        ropeColor = other.ropeColor;
        ropeList = other.ropeList;
        map = other.map;
        ropeCellInfos = other.ropeCellInfos;
        left = other.left;
        right = other.right;
        top = other.top;
        bottom = other.bottom;
    }

    /// <summary>The ropes that no other lock than this one holds.</summary>
    public List<ZEraseMapData.RopeData> GetRopeWithHead() => ropeList.FindAll(rope => !rope.ropeCells.Exists(
        co => co != coordinate && RopeAt(co)?.group == ZElementGroup.ROPE_HEAD));

    public override bool CanHandleMsgExt(string msg, int color) => color == 0 || color == ropeColor;

    private ZEraseRopeElement? Neighbour(ZDirection direction) => RopeAt(coordinate + direction);

    private ZEraseRopeElement? RopeAt(ZCoordinate co) => map?.GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) as ZEraseRopeElement;
}
