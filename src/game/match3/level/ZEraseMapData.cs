namespace ZMatch3;

/// <summary>One page of a level, as a level file holds it. The field names are the keys of the file.</summary>
public sealed partial class ZEraseMapData
{
    public const int MAP_VERSION = 3;

    public int version = MAP_VERSION;
    public int width = ZEraseDefine.DEFAULT_MAP_W;
    public int height = ZEraseDefine.DEFAULT_MAP_H;

    /// <summary>What <see cref="limit"/> counts.</summary>
    public ZMapMode mode = ZMapMode.MOVE;

    /// <summary>Moves, or seconds in a page with a time limit.</summary>
    public int limit = 25;
    public List<LayerData> layers = [];

    /// <summary>Per column, the kinds that its highest generator drops first.</summary>
    public List<PrePlaceList> prePlacedElement = [];

    /// <summary>Drop lists. The first one also fills random cells.</summary>
    public List<CreatorData> creators = [];

    /// <summary>What an opened gift box gives.</summary>
    public CreatorData? magicBoxCreator;

    /// <summary>Jam bags that may still drop; -1 for no limit.</summary>
    public int jamBagCountLimit = -1;

    /// <summary>The cells where new pieces enter.</summary>
    public List<GenPos> genPositions = [];
    public List<Target> targets = [];
    public CollectionTarget collectionTarget = new();

    /// <summary>Pieces leave the board at "from" and come back at "to".</summary>
    public List<CoordinatePair> wormHole = [];

    /// <summary>Where booster pieces are placed.</summary>
    public ItemBoosterConfig itemBoosterConfig = new();

    /// <summary>Which cells planes may pick.</summary>
    public ItemBoosterConfig cellWeightConfig = new() { normal = 10, special1 = 1 };

    /// <summary>Where animals that burst from dens land.</summary>
    public ItemBoosterConfig collectionWeightConfig = new() { normal = 10, special1 = 1 };

    /// <summary>Where gifts land.</summary>
    public ItemBoosterConfig giftBoxWeightConfig = new() { normal = 10, special1 = 1 };

    /// <summary>Cells kept free for the tutorial.</summary>
    public List<ZCoordinate> introCells = [];

    /// <summary>Which generator uses the tutorial's cells first.</summary>
    public string? introCellKey;
    public List<RopeData> ropeList = [];

    /// <summary>Gophers that should be out.</summary>
    public int mouseRefreshCount;

    /// <summary>One layer of the board; the arrays hold cell (x, y) at x + y × width.</summary>
    public sealed class LayerData
    {
        public string layer = "";
        public List<string> elements = [];
        public List<string?> eleParams = [];

        public List<ZElementName> GetElements() => ParseKinds(elements);
    }

    public sealed class PrePlaceList
    {
        public List<string> elements = [];

        public List<ZElementName> GetElements() => ParseKinds(elements);
    }

    public sealed class CreatorData
    {
        public List<KeyValue> elements = [];
        public CreatorType creatorType;
    }

    /// <summary>A kind and its weight; for jelly the chance in percent of that coat on a new piece.</summary>
    public sealed class KeyValue
    {
        public string k = "";
        public int v;
    }

    public sealed class GenPos
    {
        public int x;
        public int y;
        public int creator;
    }

    public sealed class Target
    {
        public string name = "";
        public int count;

        /// <summary>The level editor counted the target on the board.</summary>
        public bool autoCount;
    }

    /// <summary>The animals to bring down.</summary>
    public sealed class CollectionTarget
    {
        public bool isTarget;

        /// <summary>The most animals that appear.</summary>
        public int total;

        /// <summary>Animals wanted on the board.</summary>
        public int min;
        public List<string> elements = [];

        /// <summary>Generator cells that may bring animals.</summary>
        public List<ZCoordinate> genPos = [];

        /// <summary>Where animals leave.</summary>
        public List<ZCoordinate> collectPos = [];
    }

    public sealed class CoordinatePair
    {
        public ZCoordinate from;
        public ZCoordinate to;
    }

    /// <summary>A weight for every cell, with two lists of exceptions; the second one wins.</summary>
    public sealed class ItemBoosterConfig
    {
        public int normal;
        public int special1;
        public int special2;
        public List<ZCoordinate> special1Cells = [];
        public List<ZCoordinate> special2Cells = [];

        public ZMapUtil<int> MakeGrid(int width, int height)
        {
            var grid = new ZMapUtil<int>(width, height, normal);
            foreach (var co in special1Cells)
                grid.Set(co.x, co.y, special1);
            foreach (var co in special2Cells)
                grid.Set(co.x, co.y, special2);
            return grid;
        }
    }

    public sealed class RopeData
    {
        public int ropeIndex;

        /// <summary>Colour 1 to 6 of the matches that open the rope's lock; 0 when only rockets, bombs and planes do.</summary>
        public int color;

        /// <summary>From the first cell to the last.</summary>
        public List<ZCoordinate> ropeCells = [];
    }

    /// <summary>Files of older formats read like the present one.</summary>
    public void VersionFix()
    {
        if (version < MAP_VERSION)
            version = MAP_VERSION;
    }

    /// <summary>The kinds named in the first layer entry of that name, or none.</summary>
    public List<string>? GetLayer(ZElementLayer layer)
    {
        var name = layer.ToString();
        return layers.Find(l => l.layer == name)?.elements;
    }

    /// <summary>The kind in the OBJECT layer; NULL off the board.</summary>
    public ZElementName GetElement(ZCoordinate coordinate)
    {
        var kinds = GetLayer(ZElementLayer.OBJECT);
        return kinds is not null && coordinate.IsInBox(width, height)
            ? ZNames<ZElementName>.Parse(kinds[coordinate.x + coordinate.y * width])
            : ZElementName.NULL;
    }

    public bool IsCoinLevel() => targets.Exists(t => t.name == nameof(ZLvTarget.COIN));

    private static List<ZElementName> ParseKinds(List<string> names) => names.ConvertAll(ZNames<ZElementName>.Parse);
}

/// <summary>How the cells of a drop list are shown: special ones are marked with what they drop.</summary>
public enum CreatorType
{
    Default,
    Special,
}
