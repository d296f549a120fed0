/*
 * Defines the properties of the board's elements, keyed by ZElementName instead of a number. Read
 * turns a row into an Entry, which parses group and layer into enums and keeps the rules for
 * swapping, dropping, erasing and spreading as raw ints. An Entry does not turn these into
 * booleans, so each reader has to apply the test for exactly 1 itself.
 */
namespace Orvane;

/// <summary>What each kind of board element is and allows. A flag is set only by exactly 1.</summary>
public sealed class ZTableM3Element() : ZTable<ZElementName, ZTableM3Element.Entry>("m3_element", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_element.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_GROUP = "group", KEY_LAYER = "layer", KEY_WIDTH = "width",
        KEY_HEIGHT = "height", KEY_LEVEL = "level", KEY_ERASE_COLOR = "erase_color", KEY_PREFAB = "prefab",
        KEY_RESOURCE = "resource", KEY_GROUND_LAYER = "ground_layer", KEY_CAN_SWAP = "can_swap",
        KEY_CAN_DROP = "can_drop", KEY_CAN_SHUFFLE = "can_shuffle", KEY_CAN_ERASE = "can_erase",
        KEY_FROZEN = "frozen", KEY_EXPLORE_BLOCK = "explore_block", KEY_SPREAD_JAM = "spread_jam",
        KEY_SPREAD_BLOCK = "spread_block", KEY_HIDE_OBJECT = "hide_object",
        KEY_HIDE_LOWER_LAYER_APPEAR = "hide_lower_layer_appear", KEY_PASS_SAME_LEVEL_MSG = "pass_same_level_msg",
        KEY_PASS_NEIGHBOR_MSG = "pass_neighbor_msg", KEY_CAN_MATCH = "can_match";

    /// <summary>
    /// The numbers follow the order of the KEY_ constants: ID_CAN_SWAP is 11, ID_EXPLORE_BLOCK is
    /// 16 and ID_CAN_MATCH is 23, which makes MAX_RECORD 24.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_GROUP, ID_LAYER, ID_WIDTH, ID_HEIGHT, ID_LEVEL, ID_ERASE_COLOR, ID_PREFAB, ID_RESOURCE,
        ID_GROUND_LAYER, ID_CAN_SWAP, ID_CAN_DROP, ID_CAN_SHUFFLE, ID_CAN_ERASE, ID_FROZEN, ID_EXPLORE_BLOCK,
        ID_SPREAD_JAM, ID_SPREAD_BLOCK, ID_HIDE_OBJECT, ID_HIDE_LOWER_LAYER_APPEAR, ID_PASS_SAME_LEVEL_MSG,
        ID_PASS_NEIGHBOR_MSG, ID_CAN_MATCH,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// The initialisers run from top to bottom, and before the base constructor receives the row,
    /// so they can rely on the row alone and not on anything the base class sets up.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<ZElementName>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public ZElementGroup Group { get; } = row.Enum<ZElementGroup>(KEY_GROUP);
        public ZElementLayer Layer { get; } = row.Enum<ZElementLayer>(KEY_LAYER);
        public int Width { get; } = row.Int(KEY_WIDTH);
        public int Height { get; } = row.Int(KEY_HEIGHT);
        public int Level { get; } = row.Int(KEY_LEVEL);
        /// <summary>1 to 6, below 1 none.</summary>
        public int EraseColor { get; } = row.Int(KEY_ERASE_COLOR);
        public string Prefab { get; } = row.Text(KEY_PREFAB);
        public string Resource { get; } = row.Text(KEY_RESOURCE);
        /// <summary>
        /// Stays text, unlike Layer, which is parsed into a ZElementLayer.
        /// </summary>
        public string GroundLayer { get; } = row.Text(KEY_GROUND_LAYER);
        /// <summary>
        /// Compare with 1 rather than testing for nonzero: a cell of 2 leaves the flag unset,
        /// although 2 is a meaningful value in ExploreBlock.
        /// </summary>
        public int CanSwap { get; } = row.Int(KEY_CAN_SWAP);
        public int CanDrop { get; } = row.Int(KEY_CAN_DROP);
        public int CanShuffle { get; } = row.Int(KEY_CAN_SHUFFLE);
        public int CanErase { get; } = row.Int(KEY_CAN_ERASE);
        public int Frozen { get; } = row.Int(KEY_FROZEN);
        /// <summary>2 stops blasts, 1 leaves it to the next layer, 0 lets them through.</summary>
        public int ExploreBlock { get; } = row.Int(KEY_EXPLORE_BLOCK);
        public int SpreadJam { get; } = row.Int(KEY_SPREAD_JAM);
        public int SpreadBlock { get; } = row.Int(KEY_SPREAD_BLOCK);
        public int HideObject { get; } = row.Int(KEY_HIDE_OBJECT);
        /// <summary>
        /// A flag of its own beside HideObject; setting one does not set the other.
        /// </summary>
        public int HideLowerLayerAppear { get; } = row.Int(KEY_HIDE_LOWER_LAYER_APPEAR);
        public int PassSameLevelMsg { get; } = row.Int(KEY_PASS_SAME_LEVEL_MSG);
        public int PassNeighborMsg { get; } = row.Int(KEY_PASS_NEIGHBOR_MSG);
        public int CanMatch { get; } = row.Int(KEY_CAN_MATCH);
    }
}
