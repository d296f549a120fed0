namespace ZMatch3;

/// <summary>
/// The timing of the rules and of the views that follow them, set once for the game in the settings object
/// "SegmentConsts"; what it leaves out keeps the value given here. A tick is one step of the timeline.
/// </summary>
public sealed class ZSegmentConfig : Component
{
    /// <summary>Seconds of one tick.</summary>
    public float SecPerSeg => Clock.FixedStep;

    // Erasing: how long cells stay blocked, in ticks.
    [Authored] public uint Normal_Element_Erase_Seg { get; set; } = 20; // after a normal piece
    [Authored] public uint Common_Element_Erase_Seg { get; set; } = 10; // after anything else
    [Authored] public uint Common_Element_Hold_Seg { get; set; } = 20; // what a removed cover frees stays out of matches

    // Boosters and shuffle, in ticks.
    [Authored] public int Common_Pre_Booster_Seg { get; set; } = 10; // between two booster pieces placed
    [Authored] public uint Hammer_Animation_Seg { get; set; } = 70; // until the hammer hits
    [Authored] public uint Shuff_Animation_Wait_Seg { get; set; } = 40;
    [Authored] public uint Shuff_Animation_Seg { get; set; } = 100;

    // The square special and its planes, in ticks.
    [Authored] public uint Square_Erase_Delay { get; set; } = 10;
    [Authored] public uint Square_Double_Erase_Delay { get; set; } = 10; // two of them combined
    [Authored] public uint Square_Plane_Seg { get; set; } = 100; // flight of a plane
    [Authored] public float Square_Plane_Launch_Wait { get; set; } = 0.5f; // seconds before take-off
    [Authored] public uint Square_Plane_Min_Explore_Interval_Seg { get; set; } = 10; // least gap between two landings

    // Forming special pieces, in ticks.
    [Authored] public uint Combine_Special_Seg { get; set; } = 15; // the pattern's cells stay blocked
    [Authored] public uint Combine_Special_Block_Seg { get; set; } = 15; // the cell where it forms

    // What grows over cells, in ticks.
    [Authored] public uint JAM_GEN_PRE_SEG { get; set; } = 2; // jam comes this much earlier than the hit it rides on
    [Authored] public uint JAM_GEN_SEG { get; set; } = 36;
    [Authored] public uint SPREAD_GEN_SEG { get; set; } = 8;
    [Authored] public uint HONEY_GEN_SEG { get; set; } = 8;

    // Things that fly to a cell; ticks, flights in ticks per cell.
    [Authored] public uint Collection_Fly_Seg { get; set; } = 6;
    [Authored] public uint Collection_Min_Block_Seg { get; set; } = 15; // the cell that it left
    [Authored] public uint Collection_Replace_Block { get; set; } = 15; // added to the flight
    [Authored] public uint Bubble_Fly_Seg { get; set; } = 6;

    // Ropes, in seconds.
    [Authored] public float Rope_Delay_One_Cell { get; set; } // for each cell from the head

    // Falling: board units (128 a cell) and drop steps.
    [Authored] public int FALL_INIT_SPEED { get; set; } = 30;
    [Authored] public int FALL_MAX_SPEED { get; set; } = 110;
    [Authored] public int FALL_ACCELERATION { get; set; } = 30;
    [Authored] public uint FALL_INTERVAL { get; set; } = 2; // ticks of a drop step

    // The landing bounce of views.
    [Authored] public uint FALL_DECELERATION { get; set; } = 30;
    [Authored] public float FALL_INERTIA { get; set; } = 80;
    [Authored] public float FALL_BOUNCE { get; set; } = 10;
    [Authored] public float FALL_BOUNCE_HEIGHT { get; set; } = 2;

    // Lines, in ticks.
    [Authored] public uint LINE_ERASE_GAP_SEG { get; set; } = 3; // from cell to cell
    [Authored] public uint LINE_ERASE_WAIT_SEG { get; set; } = 12;
    [Authored] public uint LINE_ERASE_MIN_BLOCK_SEG { get; set; } = 20;
    [Authored] public float LINE_ERASE_EFFECT_REMOVE_DELAY { get; set; } = 0.1f; // seconds
    [Authored] public int LINE_ERASE_EFFECT_OUT { get; set; } = 30; // cells beyond the board where a line ends
    [Authored] public uint LINE_ERASE_THREE_WAIT_SEG { get; set; } = 5;
    [Authored] public uint LINE_ERASE_THREE_INTERVAL { get; set; } = 20; // before the columns follow the rows

    // Bombs, in ticks.
    [Authored] public uint BOMB_ERASE_MIN_BLOCK_SEG { get; set; } = 30;
    [Authored] public uint BOMB_ERASE_DELAY { get; set; } = 10;
    [Authored] public uint BOMB_ERASE_GAP_SEG { get; set; } = 5; // from ring to ring
    [Authored] public uint BOMB_ERASE_SUPER_BOMB_DELAY { get; set; } = 20;

    // Colour erase, in ticks.
    [Authored] public uint MAGIC_ERASE_FIRST_RAY { get; set; } = 60; // the piece turns until its first ray leaves
    [Authored] public uint MAGIC_ERASE_RAY_DELAY { get; set; } = 30;
    [Authored] public uint MAGIC_ERASE_RAY_INTERVAL { get; set; } = 5;
    [Authored] public uint MAGIC_ERASE_RAY_SPEED { get; set; } = 30; // board units a tick
    [Authored] public uint MAGIC_ERASE_RAY_MAX_SEG { get; set; } = 12;
    [Authored] public uint MAGIC_ERASE_MIN_BLOCK_SEG { get; set; } = 30;
    [Authored] public uint MAGIC_ERASE_FINISH_DELAY_SEG { get; set; } = 20;

    // Two colour erases combined, in ticks.
    [Authored] public uint FULLSCREEN_DELAY { get; set; }
    [Authored] public uint FULLSCREEN_ERASE_INTERVAL { get; set; } = 2; // from ring to ring
    [Authored] public uint FULLSCREEN_ERASE_BLOCK { get; set; } = 15;

    // Obstacles, in ticks.
    [Authored] public uint SHELL_ERASE_MIN_BLOCK_SEG { get; set; } = 12;
    [Authored] public uint DIAMOND_ERASE_MIN_BLOCK_SEG { get; set; } = 12;

    // Bonus time, in ticks.
    [Authored] public uint BONUS_MODE_EXPLORE_INTERVAL { get; set; } = 15; // between two special pieces going off

    // Moves and flights of views.
    [Authored] public uint SWAP_SEG { get; set; } = 10; // ticks
    [Authored] public float PRE_BOOSTER_FLY { get; set; } = 0.6f; // seconds

    // How blasts push the views around them: areas in cells, speeds and waits in seconds.
    [Authored] public int PUSH_ELA_RATIO { get; set; } = 70;
    [Authored] public int PUSH_FRC_RATIO { get; set; } = 600;
    [Authored] public int PUSH_MAX_SPEED { get; set; } = 400;
    [Authored] public int PUSH_BOMB_AREA { get; set; } = 5;
    [Authored] public int PUSH_BOMB_FORCE { get; set; } = 80;
    [Authored] public float PUSH_BOMB_SPEED { get; set; } = 0.5f;
    [Authored] public int PUSH_DOUBLE_BOMB_AREA { get; set; } = 7;
    [Authored] public float PUSH_DOUBLE_BOMB_WAIT { get; set; } = 0.3f;
    [Authored] public float PUSH_LINE_SPEED { get; set; } = 0.07f;
    [Authored] public int PUSH_LINE_AREA { get; set; } = 1;
    [Authored] public int PUSH_LINE_FORCE { get; set; } = 300;
    [Authored] public float PUSH_LINE_DELAY { get; set; } = 0.3f;
    [Authored] public int PUSH_3x3SQUARE_AREA { get; set; } = 4;
    [Authored] public int PUSH_3x3SQUARE_FORCE { get; set; } = 130;
    [Authored] public int PUSH_SQUARE_FORCE { get; set; } = 80;
    [Authored] public int PUSH_THREE_LINE_AREA { get; set; } = 2;
    [Authored] public float PUSH_THREE_LINE_DELAY { get; set; } = 0.1f;

    /// <summary>Height over time of what flies to a target: up and down again.</summary>
    [Authored] public Curve? flyTargetHeightCurve { get; set; }

    // These change nothing. How long a score flies, for one, stands in ZFlyingScore.
    [Authored] public uint HONEY_ERASE_MIN_BLOCK_SEG { get; set; } = 20;
    [Authored] public uint BONUS_MODE_TURN_INTERVAL { get; set; } = 4;
    [Authored] public float SCORE_FLY_DURATION { get; set; } = 0.8f;
}
