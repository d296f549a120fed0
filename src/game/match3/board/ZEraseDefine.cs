namespace ZMatch3;

/// <summary>Names and numbers that the whole match-3 shares.</summary>
public static partial class ZEraseDefine
{
    public const int CELL_SIZE = 128;
    public const int DEFAULT_MAP_W = 11;
    public const int DEFAULT_MAP_H = 9;

    /// <summary>Room in board units between the pages of a level laid out side by side.</summary>
    public const int GRID_MAP_GAP = 600;

    public const int SWAP_DELAY_SEG = 30;
    public const int elementLayerStep = 50;
    public const int Default_Drop_COUNT = 10;
    public const int Special_DropCfg_Count = 3;
    public const int UISpriteScale = 100;
    public const int ROPE_COUNT = 10;

    /// <summary>The eggs of a full dish.</summary>
    public const int MAX_DISH_COUNT = 4;

    public const int mapWidthInPixel = DEFAULT_MAP_W * CELL_SIZE;
    public const int mapHeightInPixel = DEFAULT_MAP_H * CELL_SIZE;

    /// <summary>How far a hint enlarges a piece.</summary>
    public static readonly float NORMAL_SCALE = 1.05f;

    /// <summary>The scene layer of the board's objects.</summary>
    public static readonly string M3_Layer = "UI";

    // Sorting layers, back to front.
    public const string ORDER_LAYER_DEFAULT = "Default";
    public const string ORDER_LAYER_GROUND = "Ground";
    public const string ORDER_LAYER_ELEMENT = "Element";
    public const string ORDER_LAYER_EFFECT = "Effect";
    public const string ORDER_LAYER_GAMEUI = "GameUI";
    public const string ORDER_LAYER_UPONGAMEUI = "UponGameUI";
    public const string ORDER_LAYER_UI = "UI";

    public const string FX_SpritePath = "Match3/Effects/Textures/";
    public const string FX_MaterialPath = "Match3/Effects/Materials/";

    public const string fx_dj_daodan_boom = "fx_dj_daodan_boom";
    public const string fx_dj_daodan = "fx_dj_daodan";
    public const string fx_dj_daodan_b = "fx_dj_daodan_b";
    public const string fx_dj_dingshi = "fx_dj_dingshi";

    /// <summary>The four neighbours, in the order in which scans walk them.</summary>
    public static readonly ZDirection[] ALL_DIRS = [ZDirection.LEFT, ZDirection.RIGHT, ZDirection.TOP, ZDirection.BOTTOM];

    /// <summary>The cell itself, then its eight neighbours clockwise from the left one.</summary>
    public static readonly ZDirection[] ALL_DIRS_BOX =
    [
        ZDirection.NONE, ZDirection.LEFT, ZDirection.LEFT_TOP, ZDirection.TOP, ZDirection.RIGHT_TOP,
        ZDirection.RIGHT, ZDirection.RIGHT_BOTTOM, ZDirection.BOTTOM, ZDirection.LEFT_BOTTOM,
    ];

    /// <summary>The names of the colour numbers 1 to 6.</summary>
    public static readonly string[] colorDesc = ["blue", "yellow", "white", "green", "red", "purple"];

    /// <summary>The colours of a cake in the order of its towels; a colourless hit takes the last one left.</summary>
    public static readonly int[] towelColors = [5, 2, 3, 4, 1, 6];

    private static readonly ZLvTarget[] sortedTargets =
    [
        ZLvTarget.NORMAL_A, ZLvTarget.NORMAL_B, ZLvTarget.NORMAL_C, ZLvTarget.NORMAL_D, ZLvTarget.NORMAL_E, ZLvTarget.NORMAL_F,
        ZLvTarget.BREAD, ZLvTarget.BUBBLE, ZLvTarget.HANOI, ZLvTarget.HONEY, ZLvTarget.WOOD, ZLvTarget.MOUSE,
        ZLvTarget.DIAMOND, ZLvTarget.JAM, ZLvTarget.BALLOON, ZLvTarget.COIN, ZLvTarget.TIRE, ZLvTarget.GADFLY,
        ZLvTarget.PLANT, ZLvTarget.STATUE, ZLvTarget.JEWELRY_BOX, ZLvTarget.SAND, ZLvTarget.COLLECTION,
    ];

    public static string GetColorDesc(int color) => colorDesc[Math.Clamp(color, 1, colorDesc.Length) - 1];
    public static int[] GetTowelColors() => towelColors;
    public static string GetRocketFxByColor(int color) => color < 0 ? fx_dj_daodan : fx_dj_dingshi;

    /// <summary>The order in which the targets of a level are shown.</summary>
    public static ZLvTarget[] GetSortedTargets() => sortedTargets;

    /// <summary>The coins that a special piece left over in the bonus time is worth.</summary>
    public static int MagicToCoin(ZElementName name) => IsSpecialElement(name) ? 5 : 0;

    /// <summary>The coins that an energy item left over in the bonus time is worth.</summary>
    public static int EnergyToCoin() => 5;

    /// <summary>The straight direction of a drag; an exact diagonal counts as vertical.</summary>
    public static ZDirection MakeDirection(Vector2 from, Vector2 to)
    {
        var d = to - from;
        if (Math.Abs(d.X) > Math.Abs(d.Y))
            return d.X < 0 ? ZDirection.LEFT : ZDirection.RIGHT;
        return d.Y < 0 ? ZDirection.BOTTOM : ZDirection.TOP;
    }

    public static Vector2 DirectionToVec(ZDirection direction) => new(
        (direction & ZDirection.LEFT) != 0 ? -1 : (direction & ZDirection.RIGHT) != 0 ? 1 : 0,
        (direction & ZDirection.TOP) != 0 ? 1 : (direction & ZDirection.BOTTOM) != 0 ? -1 : 0);
}
